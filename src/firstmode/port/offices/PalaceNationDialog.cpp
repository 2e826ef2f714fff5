#include "firstmode/port/offices/PalaceNationDialog.h"

#include "config/GameConfig.h"
#include "engine/base/Random.h"
#include "firstmode/port/offices/OfficeCards.h"
#include "firstmode/port/offices/Reconciliation.h"
#include "firstmode/records/WorldData.h"

PalaceNationDialog::PalaceNationDialog(const NpcTalkStruct& king, SimpleCallback onExit)
    : BuildingDialog(king.name, king.icon, std::move(onExit)), portData(Global::GameWorldData->TownPort) {
  Say_(OneLine(KingChat, {king.name}), {this, &PalaceNationDialog::OpenNationInfo});
}

BuildingDialog::Talks PalaceNationDialog::KingLines_(const std::string& talkId) const {
  Talks talks = Talk(talkId);
  for (NpcTalkStruct& line : talks) line = line.ChangeNameIcon(curTalk.icon, curTalk.name);
  return talks;
}

void PalaceNationDialog::OpenNationInfo() {
  NationInfo = NationInfoWidget::CreatMe(GetChatWidgetSpot());
  NationInfo->Init(*portData, {this, &PalaceNationDialog::Kill}, {this, &PalaceNationDialog::OnJoinClick});
}

void PalaceNationDialog::OnJoinClick() {
  const FleetData& fleet = MyFleetData();
  if (Reconciliation::IsDue()) return MakeFriend();
  if (fleet.AllReputation() < MinRepution) return EndWith_(KingLines_(Random::Game().OneOf(LackRepuTalks)));
  if (fleet.Nation == portData->nation) return EndWith_(KingLines_(JoinSuccessTalk));
  Ask_(KingLines_(JoinNationTalk), {this, &PalaceNationDialog::OnJoinNationConfirm},
       {this, &PalaceNationDialog::Kill}, "确定", " 取消");
}

void PalaceNationDialog::MakeFriend() {
  Hide();
  const SimpleCallback goOn(this, [this] {
    NationInfo->Show(*portData);
    Show();
  });
  MakeHeld<Reconciliation>(curTalk, goOn, SimpleCallback(this, &PalaceNationDialog::Kill));
}

void PalaceNationDialog::OnJoinNationConfirm() {
  if (MyFleetData().Nation == GameConfig::NationNon) return JoinNationConfirm();
  Ask_(Talk(HasNationTalk), {this, &PalaceNationDialog::JoinNationConfirm},
       {this, &PalaceNationDialog::Kill});
}

void PalaceNationDialog::JoinNationConfirm() {
  FleetData& fleet = MyFleetData();
  if (fleet.Nation != GameConfig::NationNon) fleet.ExitNation();
  fleet.JoinNation(portData->nation);
  EndWith_(KingLines_(JoinSuccessTalk));
}
