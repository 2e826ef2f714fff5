#include "battle/land/ui/LandTroopInfo.h"

#include "engine/base/Number.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const char* const TroopLabelRes = "Prefab/KeldSeaMod/UI/LandExplore/TroopLv";
static const MadeFrom<LandTroopInfo> troopLabelMade{TroopLabelRes};

LandTroopInfo* LandTroopInfo::CreatMe(Object* parent, const std::string& name, int level) {
  auto* me = CreateObjBinding<LandTroopInfo>(TroopLabelRes, parent);
  me->txt_Info->SetText(Format("{0}lv{1}", name, level));
  return me;
}

void LandTroopInfo::SetClick(SimpleCallback cb) {
  btn_Main->SetClick(std::move(cb));
  btn_Main->object()->SetActive(true);
  ground_->SetSprite("Sprite/Land/name-enemy");
  place_->SetPivot({1, 0.5f});
  place_->SetAt({});
}

void LandTroopInfo::SetCanvasLayer(const std::string& layerName) {
  object()->GetOrAdd<Canvas>()->SetWorld(layerName);
}

}  // namespace KeldSea
