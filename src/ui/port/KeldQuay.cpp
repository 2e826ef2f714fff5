#include "ui/port/KeldQuay.h"

#include "config/KeldConfig.h"
#include "core/StagioUtils.h"
#include "core/scenes/PreviewPortBG.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPortCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/framework/KeldNpcTalkStruct.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/HudScreens.h"
#include "ui/map/KeldHeadInfo.h"
#include "ui/map/KeldMailPanel.h"
#include "ui/port/KeldQuayPanel.h"

namespace KeldSea {

// A town's or village's own scene takes these places, whichever comes first.
static std::shared_ptr<KeldQuay> Make(KeldPortScene::Port port) {
  auto quay = MakeHeld<KeldQuay>(port);
  quay->Open();
  return quay;
}
[[maybe_unused]] static const bool hooked =
    (KeldPortScene::NewPortMain ||
     KeldPortScene::NewPortMain.Set([](auto port) -> std::shared_ptr<KeldPortMainBase> { return Make(port); })) &&
    (KeldPortScene::NewVillageMain ||
     KeldPortScene::NewVillageMain.Set([](auto port) -> std::shared_ptr<KeldSceneMainBase> { return Make(port); }));

static const MadeFrom<KeldQuayPanel> made{KeldQuayPanel::Res};

struct KeldQuayUI : KeldSceneUIBase {};

static ExploreFleetData& Fleet() { return *KeldPlayerGameData::Me->FleetData; }

KeldQuay::KeldQuay(std::shared_ptr<KeldPortData> port) : port_(std::move(port)) {}
KeldQuay::~KeldQuay() = default;

void KeldQuay::Open() {
  std::string coast = KeldConfig::KXPortCfg[port_->PortId].Str("terrain");
  harbour_ = PreviewPortBG::CreateMe(coast);
  if (!port_->CheckBuildComplete())
    harbour_->object()->Find("ground")->Get<Picture>()->SetSprite(Resources::GetSprite("Sprite/Preview/village_" + coast));
  harbour_->SetPos(0, 7.4f - Camera::Main()->Size());  // its foot lies behind the buttons

  ui_ = MakeHeld<KeldQuayUI>();
  panel_ = StagioUtils::CreateObjBinding<KeldQuayPanel>(KeldQuayPanel::Res, ui_->UIRoot.Get());
  auto* head = KeldHeadInfo::CreatMe(panel_->Head.Get());
  head->InitPage("Sail");
  head->SetMail(true, KeldMailPanel::Open);
  panel_->txt_Name->SetText(port_->Name);
  panel_->txt_Place->SetText(KeldGameUtils::GetPortMapName(port_->PortId) + " · " +
                             (port_->CheckBuildComplete() ? "港口" : "村庄"));
  panel_->txt_About->SetText(port_->Info);
  panel_->btn_Supply->SetClick({this, &KeldQuay::AskSupply_});
  panel_->btn_Repair->SetClick({this, &KeldQuay::Repair_});
  panel_->btn_Fleet->SetClick({this, &KeldQuay::OpenFleets_});
  panel_->btn_Save->SetClick([] { KeldGameEvent::Save([] { KeldUIManager::FloatingHint("航海日志记好了"); }); });
  panel_->btn_Collect->SetClick({this, &KeldQuay::Collect_});
  panel_->btn_Collect->object()->SetActive(KeldGameUtils::IsMyForcePort(*port_));
  panel_->btn_Sail->SetClick({this, &KeldQuay::Sail_});
  Refresh_();
}

void KeldQuay::InitPreviewMod(SimpleCallback quitCb) {
  for (Button* button : {panel_->btn_Supply.Get(), panel_->btn_Repair.Get(), panel_->btn_Fleet.Get(),
                         panel_->btn_Save.Get(), panel_->btn_Collect.Get()})
    button->object()->SetActive(false);
  panel_->btn_Sail->SetLabel("返回");
  panel_->btn_Sail->SetClick(quitCb);
}

void KeldQuay::NormalUpdate() {
  if (harbour_) harbour_->NpcUpdate();
}

void KeldQuay::Kill() { ui_->Kill(); }

void KeldQuay::Refresh_() {
  panel_->go_SupplyDot->SetActive(!Needs_().None());
  panel_->go_RepairDot->SetActive(KeldGameUtils::CheckExploreNeedRepair());
  panel_->go_CollectDot->SetActive(KeldForceData::Me->CheckCollect(0));
}

// --- Supplies. A village has none for repairs at sea.

KeldQuay::Needs KeldQuay::Needs_() const {
  Needs needs;
  needs.food = Fleet().FoodAmount.GetGap();
  if (port_->CheckBuildComplete()) needs.supplies = Fleet().SupAmount.GetGap();
  needs.sailors = std::min(Fleet().GetSailorAmount().GetGap(), port_->CanGotSailorCount());
  return needs;
}

void KeldQuay::SetCost_(Needs& needs) const {
  needs.cost = {{KeldConfig::GoldID, 0}};
  if (needs.supplies > 0) needs.cost = KeldPortCalculator::CalculateConsumPrice(*port_, needs.supplies);
  needs.cost[KeldConfig::GoldID] += KeldPortCalculator::CalculateFoodPrice(*port_, needs.food) +
                                    KeldPortCalculator::CalculateSailorPrice(*port_, needs.sailors);
}

// What the player can pay of it: somebody to steer, then food, the other sailors, and supplies.
KeldQuay::Needs KeldQuay::Affordable_() const {
  Needs all = Needs_(), bought;
  SetCost_(bought);
  auto buy = [&](int Needs::* what, int most) {
    for (; most > 0; --most) {
      Needs more = bought;
      more.*what += most;
      SetCost_(more);
      if (KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(more.cost))) return void(bought = more);
    }
  };
  if (Fleet().GetSailorAmount().Cur == 0) buy(&Needs::sailors, std::min(all.sailors, 1));
  buy(&Needs::food, all.food);
  buy(&Needs::sailors, all.sailors - bought.sailors);
  buy(&Needs::supplies, all.supplies);
  return bought;
}

void KeldQuay::AskSupply_() {
  bool isPort = port_->CheckBuildComplete();
  Needs needs = Affordable_();
  if (Needs_().None()) KeldUIManager::CreatNpcChat(isPort ? "fnchat253" : "fnchat254");
  else if (needs.None()) KeldUIManager::CreatNpcChat(isPort ? "fnchat250" : "fnchat252");
  else KeldUIManager::MessageCostChoice(KeldGameUtils::GetKXNpcTalk(isPort ? "fnchat249" : "fnchat251").message, needs.cost,
                                        {this, &KeldQuay::Supply_});
}

void KeldQuay::Supply_() {
  Needs needs = Affordable_();
  KeldGameUtils::UseMats(KeldGameUtils::ChangeUseMat(needs.cost), true);
  Fleet().SupplyFood(needs.food);
  Fleet().GetSupAmount(needs.supplies);
  if (needs.sailors > 0) {
    port_->SetGotSailor(needs.sailors);
    Fleet().AddSailors(needs.sailors);
  }
  Refresh_();
}

void KeldQuay::Repair_() {
  KeldFleetRepairPanel::OpenFor(Fleet().GetShips(), RepairType::ExploreInPort, "探险舰队修理", {this, &KeldQuay::Refresh_});
}

void KeldQuay::OpenFleets_() { HudScreens::FleetHub(ui_->UIRoot.Get(), {this, &KeldQuay::Refresh_}); }

// --- What the player's ports have yielded, at any of them

void KeldQuay::Collect_() {
  auto& force = *KeldForceData::Me;
  if (!force.CheckCollect(0)) return KeldUIManager::FloatingHint("仓库还空着，晚些再来");
  KeldGameUtils::GetMats({{KeldConfig::GoldID, force.GainGold()},
                          {KeldConfig::WoodId, force.GainWood()},
                          {KeldConfig::SilverId, force.GainSliver()},
                          {KeldConfig::CopperId, force.GainCopper()},
                          {KeldConfig::IronId, force.GainIron()}}, true);
  Refresh_();
}

// --- Back to sea

void KeldQuay::Sail_() {
  if (Fleet().IsEmpty()) KeldUIManager::CreatNpcChat("fnchat178");
  else if (!Fleet().GetFlagShipData()) KeldUIManager::CreatNpcChat("fnchat306");
  else if (!Fleet().IsCapFull()) KeldUIManager::FloatingHint("仍有船未分配船长");
  else if (!Fleet().CheckShipSailorArrange()) KeldUIManager::FloatingHint("仍有船未分配水手");
  else KeldGameEvent::ExitPort(port_);
}

}  // namespace KeldSea
