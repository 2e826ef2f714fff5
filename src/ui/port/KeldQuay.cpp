/*
 * Builds the landing of a village and handles food, hiring, repairs and departure there. Open lays
 * out the harbour picture and the panel and ties the buttons to their methods. Supply goes in
 * steps: Needs_ finds what is missing, Affordable_ cuts it down to what the player can pay,
 * AskSupply_ shows the cost, and Supply_ pays and loads. The stocks themselves live in the
 * player's fleet data and in the port, so Refresh_ reads them afresh for the dots.
 */
#include "ui/port/KeldQuay.h"

#include "config/KeldConfig.h"
#include "core/StagioUtils.h"
#include "core/scenes/PreviewPortBG.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldPortCalculator.h"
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

// The village's own scene takes this place, whichever comes first.
[[maybe_unused]] static const bool hooked =
    KeldPortScene::NewVillageMain || KeldPortScene::NewVillageMain.Set([](auto village) -> std::shared_ptr<KeldSceneMainBase> {
      // The constructor just stores the port. Open creates ui_ and panel_, which Kill and Refresh_
      // use without a check, so it has to run before the quay is handed over.
      auto quay = MakeHeld<KeldQuay>(village);
      quay->Open();
      return quay;
    });

static const MadeFrom<KeldQuayPanel> made{KeldQuayPanel::Res};

struct KeldQuayUI : KeldSceneUIBase {};

static ExploreFleetData& Fleet() { return *KeldPlayerGameData::Me->FleetData; }

KeldQuay::KeldQuay(std::shared_ptr<KeldPortData> port) : port_(std::move(port)) {}
KeldQuay::~KeldQuay() = default;

void KeldQuay::Open() {
  std::string coast = KeldConfig::KXPortCfg[port_->PortId].Str("terrain");
  harbour_ = PreviewPortBG::CreateMe(coast);
  harbour_->object()->Find("ground")->Get<Picture>()->SetSprite(Resources::GetSprite("Sprite/Preview/village_" + coast));
  // The height follows the camera: at a size of 10 the harbour sits at 7.4 - 10 = -2.6.
  harbour_->SetPos(0, 7.4f - Camera::Main()->Size());  // its foot lies behind the buttons

  ui_ = MakeHeld<KeldQuayUI>();
  panel_ = StagioUtils::CreateObjBinding<KeldQuayPanel>(KeldQuayPanel::Res, ui_->UIRoot.Get());
  auto* head = KeldHeadInfo::CreatMe(panel_->Head.Get());
  head->InitPage("Sail");
  head->SetMail(true, KeldMailPanel::Open);
  panel_->txt_Name->SetText(port_->Name);
  panel_->txt_Place->SetText(KeldGameUtils::GetPortMapName(port_->PortId) + " · 村庄");
  panel_->txt_About->SetText(port_->Info);
  panel_->btn_Supply->SetClick({this, &KeldQuay::AskSupply_});
  panel_->btn_Repair->SetClick({this, &KeldQuay::Repair_});
  panel_->btn_Fleet->SetClick({this, &KeldQuay::OpenFleets_});
  panel_->btn_Save->SetClick([] { KeldGameEvent::Save([] { KeldUIManager::FloatingHint("航海日志记好了"); }); });
  panel_->btn_Sail->SetClick({this, &KeldQuay::Sail_});
  Refresh_();
}

void KeldQuay::NormalUpdate() {
  if (harbour_) harbour_->NpcUpdate();
}

void KeldQuay::Kill() { ui_->Kill(); }

void KeldQuay::Refresh_() {
  // The dot goes by what is missing, not by what can be paid, so it stays lit for a player without
  // gold.
  panel_->go_SupplyDot->SetActive(!Needs_().None());
  panel_->go_RepairDot->SetActive(KeldGameUtils::CheckExploreNeedRepair());
}

// --- Food and hands

KeldQuay::Needs KeldQuay::Needs_() const {
  Needs needs;
  needs.food = Fleet().FoodAmount.GetGap();
  // A gap of 12 sailors with 5 for hire counts as 5. The cost stays empty until SetCost_ fills it.
  needs.sailors = std::min(Fleet().GetSailorAmount().GetGap(), port_->CanGotSailorCount());
  return needs;
}

void KeldQuay::SetCost_(Needs& needs) const {
  needs.cost = {{KeldConfig::GoldID, KeldPortCalculator::CalculateFoodPrice(*port_, needs.food) +
                                         KeldPortCalculator::CalculateSailorPrice(*port_, needs.sailors)}};
}

// What the player can pay of it: somebody to steer, then food, then the other sailors.
KeldQuay::Needs KeldQuay::Affordable_() const {
  Needs all = Needs_(), bought;
  auto buy = [&](int Needs::* what, int most) {
    // Counts down from the full amount to the first total that can be paid; earlier picks are
    // priced in again each time. Say food costs 10, a sailor 30, and there are 105 gold, no crew
    // and a food gap of 12: one sailor takes 30, food settles at 7 for 100 in all, and no further
    // sailor fits.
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
  return bought;
}

void KeldQuay::AskSupply_() {
  Needs needs = Affordable_();
  // A full fleet also has nothing to buy, so this test must come first, or the player would hear
  // the words meant for an empty purse.
  if (Needs_().None()) KeldUIManager::CreatNpcChat("fnchat254");
  else if (needs.None()) KeldUIManager::CreatNpcChat("fnchat252");
  else KeldUIManager::MessageCostChoice(KeldGameUtils::GetKXNpcTalk("fnchat251").message, needs.cost,
                                        {this, &KeldQuay::Supply_});
}

void KeldQuay::Supply_() {
  // Worked out again on confirmation, so that payment and goods match the stocks and gold of this
  // moment.
  Needs needs = Affordable_();
  KeldGameUtils::UseMats(KeldGameUtils::ChangeUseMat(needs.cost), true);
  Fleet().SupplyFood(needs.food);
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

// --- Back to sea

void KeldQuay::Sail_() {
  // The first check that fails is the one the player hears about; the port is left when all four
  // pass.
  if (Fleet().IsEmpty()) KeldUIManager::CreatNpcChat("fnchat178");
  else if (!Fleet().GetFlagShipData()) KeldUIManager::CreatNpcChat("fnchat306");
  else if (!Fleet().IsCapFull()) KeldUIManager::FloatingHint("仍有船未分配船长");
  else if (!Fleet().CheckShipSailorArrange()) KeldUIManager::FloatingHint("仍有船未分配水手");
  else KeldGameEvent::ExitPort(port_);
}

}  // namespace KeldSea
