#include "game/sea/scene/KeldFloatingView.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/sea/KeldFloatingData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldFloatingView> madeBox{"Prefab/Environment/Floating/floating_box"},
    madeBoxA{"Prefab/Environment/Floating/floating_box_A"},
    madeFood{"Prefab/Environment/Floating/floating_food"},
    madeSailor{"Prefab/Environment/Floating/floating_sailor"};

// By kind: how it looks, and which material it holds; the others are treated by hand.
struct Drift {
  const char *look, *material;
};
static const Dic<std::string, Drift> kinds{
    {KeldConfig::Floating_Gold, {"floating_box", KeldConfig::GoldID}},
    {KeldConfig::Floating_Wood, {"floating_box", KeldConfig::WoodId}},
    {KeldConfig::Floating_Silver, {"floating_box", KeldConfig::SilverId}},
    {KeldConfig::Floating_Copper, {"floating_box_A", KeldConfig::CopperId}},
    {KeldConfig::Floating_Iron, {"floating_box_A", KeldConfig::IronId}},
    {KeldConfig::Floating_Battle, {"floating_box_A", nullptr}},
    {KeldConfig::Floating_Food, {"floating_food", nullptr}},
    {KeldConfig::Floating_Sailor, {"floating_sailor", nullptr}},
};

KeldFloatingView* KeldFloatingView::CreateMe(const Shared<KeldFloatingData>& data, Object* parent) {
  auto* kind = kinds.Find(data->Type);
  if (!kind) throw ParseError("nothing drifts here of the kind " + data->Type);
  auto* view = StagioUtils::CreateObjBinding<KeldFloatingView>(std::string(ResPath) + kind->look, parent);
  view->Data = data;
  view->SetPos(data->Pos);
  return view;
}

void KeldFloatingView::OnTriggerEnter(Collider& collision) {
  if (collision.object()->Tag() != "MyShip") return;
  tLog::Log("撞到了漂浮物，我是：" + Data->Type);
  Data->Looted();
  KillSelf();
  KeldGameEvent::OnPickFloating();
  KeldFloating::CreatMe(*Data);
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::Reward);
}

void KeldFloating::CreatMe(const KeldFloatingData& data) {
  auto* kind = kinds.Find(data.Type);
  if (!kind) return;
  if (kind->material) {
    float rate = KeldFleetCaculator::CalFleetFloatingAdd() + 1;
    KeldGameUtils::GetMat(kind->material, RoundToInt(rate * static_cast<float>(ParseInt(data.Info))), true);
  } else if (data.Type == KeldConfig::Floating_Battle) {
    KeldSeaMain::me->myFleet->MeetPairte(
        std::make_shared<KeldNpcFleetData>(KeldConfig::Piratefleet, data.Info, "", data.Pos));
  } else if (data.Type == KeldConfig::Floating_Food) {
    KeldGameUtils::GetMat(KeldConfig::FoodID, ParseInt(data.Info), true);
  } else {
    KeldGameUtils::GetMats(
        {{KeldConfig::SailorID, ParseInt(data.Info)}, {KeldConfig::MoraleID, SailorMoraleDrop}}, true);
  }
}

}  // namespace KeldSea
