#include "game/sea/scene/KeldFloatingView.h"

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
    {"0", {"floating_box", "6601"}},   {"1", {"floating_box", "6101"}},
    {"2", {"floating_box", "6104"}},   {"3", {"floating_box_A", "6102"}},
    {"4", {"floating_box_A", "6103"}}, {"5", {"floating_box_A", nullptr}},
    {"6", {"floating_food", nullptr}}, {"7", {"floating_sailor", nullptr}},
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
  static constexpr const char *Food = "6001", *Morale = "6002", *Sailors = "6004";
  auto* kind = kinds.Find(data.Type);
  if (!kind) return;
  if (kind->material) {
    float rate = KeldFleetCaculator::CalFleetFloatingAdd() + 1;
    KeldGameUtils::GetMat(kind->material, RoundToInt(rate * static_cast<float>(ParseInt(data.Info))), true);
  } else if (data.Type == "5") {
    KeldSeaMain::me->myFleet->MeetPairte(std::make_shared<KeldNpcFleetData>("1", data.Info, "", data.Pos));
  } else if (data.Type == "6") {
    KeldGameUtils::GetMat(Food, ParseInt(data.Info), true);
  } else {
    KeldGameUtils::GetMats({{Sailors, ParseInt(data.Info)}, {Morale, SailorMoraleDrop}}, true);
  }
}

}  // namespace KeldSea
