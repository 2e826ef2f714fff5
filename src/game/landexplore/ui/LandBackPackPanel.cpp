/*
 * Puts the player's backpack view into its window and passes the given callback to Kill when the
 * close button is pressed.
 */
#include "game/landexplore/ui/LandBackPackPanel.h"

#include "net/screens/KeldPlayerBackPack.h"

namespace KeldSea {

static const MadeFrom<LandBackPackPanel> backPackMade{"Prefab/KeldSeaMod/UI/LandExplore/LandBagPack"};

void LandBackPackPanel::Init(SimpleCallback closeCb) {
  btn_Close->SetClick({this, [this, closeCb] { Kill(closeCb); }});
  KeldPlayerBackPack::CreatMe(window_.Get());
}

}  // namespace KeldSea
