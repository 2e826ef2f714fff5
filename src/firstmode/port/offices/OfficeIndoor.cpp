#include "firstmode/port/offices/OfficeIndoor.h"

#include "config/GameConfig.h"
#include "core/views/DressRoom.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/offices/DiscoverReportDialog.h"
#include "firstmode/port/offices/PalaceNationDialog.h"
#include "firstmode/port/offices/PortInfoDialog.h"
#include "firstmode/port/offices/Reconciliation.h"
#include "firstmode/port/wharf/WharfIndoor.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"

static const MadeFrom<GovIndoor> madeGovIndoor{GovIndoor::ResPath};
static const MadeFrom<PalaceIndoor> madePalaceIndoor{PalaceIndoor::ResPath};

static OfficeIndoor* OpenOffice() {
  return dynamic_cast<OfficeIndoor*>(Global::portMain->IndoorView.Get());
}

bool GameEventManager::CheckMakeFriend_(Id) {
  return OpenOffice() && OpenOffice()->CheckMakeFriend();
}

bool GameEventManager::CheckFleetTitle_(Id buildId) {
  if (buildId == PortBuildBase::Wharf) return WharfIndoor::CheckFleetTitle();
  return OpenOffice() && OpenOffice()->CheckFleetTitle();
}

bool OfficeIndoor::CheckMakeFriend() {
  if (!Reconciliation::IsDue()) return false;
  OfferReconciliation_();
  return true;
}

bool OfficeIndoor::CheckFleetTitle() {
  const std::string& nation = Global::portMain->PortData->nation;
  if (nation != GameConfig::NationNon && nation != MyFleetData().Nation) return false;
  const int target = GameUtils::GetDueTitle();
  if (!target) return false;
  QuestDialog::CreateMe(BuildingDialog::Talk(GetTitleTalk(), {GameConfig::PrestCfg.Get(target).Str("name")}),
                        true, [target] { OnTalkEnd(target); });
  return true;
}

void OfficeIndoor::OnTalkEnd(int targetTitle) {
  FleetData& fleet = MyFleetData();
  GameUtils::Mats gifts;  // summed, so that each kind floats by once
  for (int title = fleet.FleetTitle + 1; title <= targetTitle; ++title)
    for (const std::string& gift : Split(GameConfig::PrestCfg.Get(title).Str("gift"), ';')) {
      const auto fields = Split(gift, ',');
      gifts[fields.at(0)] += ParseInt(fields.at(1));
    }
  GameUtils::GetMaterials(gifts, true);
  fleet.SetFleetTitle(targetTitle);
  GameUtils::RefreshFleetInfo();
}

// --- The government

GovIndoor* GovIndoor::CreateMe() {
  auto* room = StagioUtils::CreateObjBinding<GovIndoor>(ResPath);
  room->Open_("政府");
  HangArms(*room->object(), Global::portMain->PortData->nation);
  room->btnGovernor->SetClick({room, &GovIndoor::OnGovernorClick});
  room->btnGuard->SetClick({room, &GovIndoor::OnGuardClick});
  room->AddSpeaker_(room->GovernorT.Get(), "nchat111");
  room->AddSpeaker_(room->GuardT.Get(), "nchat110");
  room->SwitchTalk_();
  return room;
}

void GovIndoor::OnGovernorClick() {
  MakeHeld<PortInfoDialog>(PauseTalk_());
}

void GovIndoor::OnGuardClick() {
  MakeHeld<DiscoverReportDialog>(PauseTalk_());
}

void GovIndoor::OfferReconciliation_() {
  MakeHeld<Reconciliation>(std::nullopt, SimpleCallback(), SimpleCallback());
}

bool GovIndoor::IsGuardAsleep_() const {
  const float rounds = StagioUtils::GetAnimatorCurTime(GuardT->Get<Animator>());
  return rounds < 4 || rounds > 8;
}

std::string GovIndoor::GetRandomNpcTalk_(const Speaker& speaker) {
  const bool snores = speaker.figure.Get() == GuardT.Get() && IsGuardAsleep_();
  return IndoorBase::GetRandomNpcTalk_(snores ? Speaker{speaker.figure, "nchat115"} : speaker);
}

// --- The palace

PalaceIndoor* PalaceIndoor::CreateMe(const std::string& portId) {
  auto* room = StagioUtils::CreateObjBinding<PalaceIndoor>(ResPath);
  room->InitObj_(portId);
  room->SwitchTalk_();
  return room;
}

void PalaceIndoor::InitObj_(const std::string& portId) {
  struct Court {
    const char *king = "indoornpc1", *maid = nullptr;
  };
  static const Dic<std::string, Court> courts{{"32009", Court{}},
                                              {"32048", Court{"indoornpc2", "indoornpc6"}},
                                              {"32152", Court{"indoornpc3"}},
                                              {"32187", Court{"indoornpc4"}}};
  const Court court = courts.Get(portId);
  const Row& king = GameConfig::IndoorNpcCfg[court.king];
  king_ = {"", "", king.Str("name"), king.Str("npcchatid")};
  Open_("皇宫");
  HangArms(*object(), Global::portMain->PortData->nation);
  Place_(*KingPos, court.king, {this, &PalaceIndoor::OnKingClick})
      ->object()
      ->Find("shadow")
      ->SetActive(false);
  Place_(*MinisterPos, MinisterId, {this, &PalaceIndoor::OnGovernorClick})->Flip();
  if (court.maid) Place_(*MaidPos, court.maid, {})->Flip();
  AddSpeaker_(KingPos.Get(), PalaceNationDialog::KingChat);
  AddSpeaker_(MinisterPos.Get(), "nchat128");
}

InDoorNpc* PalaceIndoor::Place_(Object& pos, const std::string& id, SimpleCallback onClick) {
  InDoorNpc* npc = InDoorNpc::CreatMe(pos.Pos(), id, CabinState::Normal, &pos, 100);
  npc->SetScale(RoomFigureScale);
  if (onClick) pos.Find<Button>("UI/Name")->SetClick(onClick);
  npc->OnClickCallback = std::move(onClick);
  return npc;
}

std::string PalaceIndoor::GetRandomNpcTalk_(const Speaker& speaker) {
  return Format(IndoorBase::GetRandomNpcTalk_(speaker), king_.name);
}

void PalaceIndoor::OnKingClick() {
  MakeHeld<PalaceNationDialog>(king_, PauseTalk_());
}

void PalaceIndoor::OnGovernorClick() {
  MakeHeld<PalaceReportDialog>(PauseTalk_());
}

void PalaceIndoor::OfferReconciliation_() {
  const SimpleCallback resume = PauseTalk_();
  MakeHeld<Reconciliation>(king_, resume, resume);
}
