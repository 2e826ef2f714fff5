// What the monkey has to know of this game: which buttons end it, and which states must not last.
#include <algorithm>

#include "engine/scene/Scenes.h"
#include "engine/script/Monkey.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "ui/fleet/interior/KeldFleetPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace {

bool IsSeaStill() {
  // The ship's interior is a sheet too, though the middle of the screen lies open there.
  return KeldSea::KeldSeaMain::me && KeldSea::KeldSeaMain::me->TimerPause &&
         !KeldSea::KeldUIManager::CheckPanel<KeldSea::KeldFleetPanel>();
}

bool IsInBattle() {
  return Scenes::Name().find("Battle") != std::string::npos;
}

[[maybe_unused]] const bool monkeyKnows =
    std::ranges::all_of(
        std::initializer_list<const char*>{"Setting/Account", "BgInfo/Change", "Button_Refuse", "BackHomeBtn",
                                           "ChangeAccountBtn"},
        Monkey::Spare) &&
    Monkey::Watch("the sea has stood still", IsSeaStill) && Monkey::Watch("a battle has lasted", IsInBattle);

}  // namespace
