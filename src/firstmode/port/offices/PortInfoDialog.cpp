#include "firstmode/port/offices/PortInfoDialog.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/base/Random.h"
#include "firstmode/battle/records/DropManager.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/offices/OfficeCards.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static std::string MyNationName() {
  return GameConfig::NationDic.Get(MyFleetData().Nation);
}

PortInfoDialog::PortInfoDialog(SimpleCallback onExit)
    : BuildingDialog("港口总督", "1107", std::move(onExit)), portData(Global::portMain->PortData) {
  Say_(OneLine(IsOwnPort_() ? "nchat113" : "nchat112"), {this, &PortInfoDialog::OpenPortInfo});
}

bool PortInfoDialog::IsOwnPort_() const {
  return portData->nation != GameConfig::NationNon && portData->nation == MyFleetData().Nation;
}

void PortInfoDialog::OpenPortInfo() {
  PortInfoWidget::CreatMe(GetChatWidgetSpot())
      ->Init(*portData, {this, &PortInfoDialog::Kill}, {this, &PortInfoDialog::OnPortAttack},
             {this, &PortInfoDialog::OnPortInvest});
}

// --- Taking the port

void PortInfoDialog::OnPortAttack() {
  if (MyFleetData().Nation == GameConfig::NationNon) return EndWith_(Talk(NoNationTalk));
  if (IsOwnPort_()) {
    Talks talks = Talk(SameNationTalk, {MyNationName()});
    talks.at(1) = talks.at(1).GetMessageFormat({MyNationName()});
    return Interrupt_(talks);
  }
  // The first hit would end the voyage. Her companions without hands or hull just stay out of the battle.
  const auto flagship = MyFleetData().GetFlagShipData();
  if (flagship->CurSailorNum == 0) return EndWith_(Talk(UnmannedTalk));
  if (flagship->CurSta == 0) return EndWith_(Talk(WreckTalk));
  Ask_(Talk(AttackTalk, {MyNationName()}), {this, &PortInfoDialog::AttackConfirm},
       {this, &PortInfoDialog::Kill}, "确认");
}

void PortInfoDialog::AttackConfirm() {
  Kill();
  Global::Main->GameEvent->EnterPortBattle(GetRolyFleet_(), GameConfig::Royalfleet,
                                           {this, &PortInfoDialog::OnAttackSuccess}, {});
}

std::string PortInfoDialog::GetRolyFleet_() const {
  const std::string& rank = GameConfig::PortCfg[portData->PortID].Str("class");
  Texts guards;
  for (auto& [id, fleet] : GameConfig::NpcFleetCfg[GameConfig::Royalfleet])
    if (fleet.Str("rank") == rank && fleet.Str("nation") == portData->nation) guards.push_back(id);
  return Random::Game().OneOf(guards);
}

void PortInfoDialog::OnAttackSuccess() {
  GameUtils::GetMaterials(DropManager::GetAttackPortFriend(*portData), true);
  portData->SetNation(MyFleetData().Nation);
  PortMain& town = *Global::portMain;
  town.portUI->PortPanel->Show(*portData);  // it was filled under the old flag
  town.OnTalk();
  QuestDialog::CreateMe(Talk(AttackSuccessTalk, {MyNationName()}), true, {&town, &PortMain::OnTalkEnd});
}

// --- Investing

int PortInfoDialog::Investment_() const {
  return GameConfig::PortCfg[portData->PortID].Int("investment");
}

void PortInfoDialog::OnPortInvest() {
  if (IsOwnPort_())
    UIManager::MessageBoxChoice(Format(InvestChoiceHint, Investment_()),
                                {this, &PortInfoDialog::OnInvestConfirm});
  else
    UIManager::MessageBox(CannotInvestHint);
}

void PortInfoDialog::OnInvestConfirm() {
  if (MyFleetData().Gold < Investment_()) {
    UIManager::MessageBox(LackGoldHint, {this, &PortInfoDialog::Kill});
    return;
  }
  auto changes = DropManager::GetInvestPortFriend(*portData);
  changes.Set(GameConfig::GoldId, -Investment_());
  GameUtils::GetMaterials(changes, true);
  MyFleetData().SetInvestPort(portData->PortID);
  SetGolds();
  EndWith_(Talk(InvestSuccessTalk));
}
