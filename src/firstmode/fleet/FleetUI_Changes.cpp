// What the player changes from the fleet's screen: sailors and equipment.
#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Random.h"
#include "firstmode/fleet/EquipmentMgrPanel.h"
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/fleet/MarinerInfoPanel.h"
#include "firstmode/fleet/MarinerManagePanel.h"
#include "firstmode/fleet/RaiseCost.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/boxes/HintChoicePanelThree.h"
#include "ui/framework/talks/QuestDialog.h"

// --- Sailors

static void SayOneOf(const SailorData& sailor, const std::string& chat, SimpleCallback onEnd) {
  const std::string line = Random::Game().OneOf(GameConfig::NpcChatCfg.Get(chat));
  QuestDialog::CreateMe(GameUtils::SimpleTalkData(sailor.cfg.name, sailor.cfg.icon, line, "1"), true,
                        std::move(onEnd));
}

void FleetUI::OpenMarinerManagePanel() {
  marinersPanel = OpenPanel<MarinerManagePanel>();
  marinersPanel->Init("海员列表", MyFleetData().MySailors.Keys(), {this, &FleetUI::OnMarinerClick},
                      {this, &SeaSceneUIBase::ReduceDeepth});
  CoverHomePage_();
}

void FleetUI::OnMarinerClick(const std::string& mariner) {
  tLog::Log("点击了" + mariner);
  marinersPanel->Hide();
  marinerInfo = OpenPanel<MarinerInfoPanel>();
  marinerInfo->Init(mariner, {this, &FleetUI::OnMarinerFire}, {this, &FleetUI::OnMarinerStarlUp},
                    {this, &FleetUI::OnMrinerInfoExit});
  AddDeepth();
}

void FleetUI::OnMrinerInfoExit() {
  marinersPanel->CancelHide();
  ReduceDeepth();
}

void FleetUI::OnMarinerFire(const Sailor& sailor) {
  UIManager::MessageBoxChoice(FireSailorHint, {this, &FleetUI::OnMarinerFireConfirm, sailor});
}

// The home page is back behind his last words, and he has left his cabin there.
void FleetUI::OnMarinerFireConfirm(const Sailor& sailor) {
  Global::fleetMain->TakeOutSailor(sailor->id);
  MyFleetData().FireSailor(sailor->id);
  marinersPanel->Kill();
  ReduceDeepth();
  marinerInfo->Kill();
  ReduceDeepth();
  AddDeepth();
  SayOneOf(*sailor, FireTalk, {this, &SeaSceneUIBase::ReduceDeepth});
  tLog::Log(sailor->id + "解雇了");
}

void FleetUI::OnMarinerStarlUp(const Sailor& sailor) {
  if (!RaiseCost::Of(*sailor).Pay()) return;
  sailor->StarUp();
  MyFleetData().RefreshFleetData();  // his cabin, his ship, and with them the fleet's speed
  HeadUI->ShowGolds(MyFleetData().Gold);
  TeamInfoUI->Show();
  marinerInfo->Show();
  marinerInfo->Hide();
  SayOneOf(*sailor, StarUpTalk, {marinerInfo.Get(), &MarinerInfoPanel::CancelHide});
}

// --- Equipment

void FleetUI::OnEquipClick() {
  OnSlotClick(View_().shipData->SlotsOf(GameConfig::CannonSlot).at(0));
}

void FleetUI::OnSlotClick(const Slot& slot) {
  View_().isFreeze = true;
  curSlot = slot;
  hintChoice = UIManager::CreatePanel<HintChoicePanelThree>();
  hintChoice->Init(equipmentHint);
  hintChoice->SetBtn0("卸下", {this, &FleetUI::DischargeEquip, slot}, !slot->IsEmpty());
  hintChoice->SetBtn1("替换", {this, &FleetUI::OpenEquipPanel, slot}, true);
  hintChoice->SetCancelButton({this, &FleetUI::Unfreeze_}, true);
}

void FleetUI::Unfreeze_() {
  View_().isFreeze = false;
}

void FleetUI::DischargeEquip(const Slot& slot) {
  MyFleetData().RemoveEquip(*slot);
  hintChoice->Kill();
  Unfreeze_();
  RefreshShow();
  View_().RefreshShow();
}

void FleetUI::OpenEquipPanel(const Slot& slot) {
  hintChoice->Kill();
  std::vector<Equip> fitting;
  for (const Equip& piece : MyFleetData().EquipBag) {
    tLog::Log(piece->Id);
    if (slot->IsEquipFit(piece->Id)) fitting.push_back(piece);
  }
  const SimpleCallback goHome{this, &SeaSceneUIBase::ReduceDeepth};
  if (fitting.empty()) return void(QuestDialog::CreateMe(NoReplaceEquipTalk, true, goHome));
  equipmentMgr = OpenPanel<EquipmentMgrPanel>();
  equipmentMgr->Init(std::move(fitting), {this, &FleetUI::OnEquipWidgetClick},
                     {this, &FleetUI::OnEquipDestroy}, goHome);
  CoverHomePage_();
}

void FleetUI::OnEquipWidgetClick(const Equip& equip) {
  if (View_().shipData->Level < equip->Cfg.Int("e_level")) return void(UIManager::MessageBox(LackLevelHint));
  MyFleetData().SetEquip(*curSlot, equip);
  equipmentMgr->Kill();
  ReduceDeepth();
}

void FleetUI::OnEquipDestroy(const Equip& equip) {
  MyFleetData().RemoveEquipOutBag(equip);
}
