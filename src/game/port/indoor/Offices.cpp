#include "game/port/indoor/Offices.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/DressRoom.h"
#include "engine/draw/Picture.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/Dressed.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/BuildingIndoorPanel.h"
#include "ui/port/KeldPortDefenseDialog.h"
#include "ui/port/KeldPortInvestDialog.h"
#include "ui/task/KeldAchRewardPanel.h"
#include "ui/task/fame/KeldAchieveRankDialog.h"

namespace KeldSea {

using Cfg = PortBuildingCfg;
static const MadeFrom<KeldCommandIndoor> madeCommand{KeldCommandIndoor::Res};
static const MadeFrom<KeldPalaceIndoor> madePalace{KeldPalaceIndoor::Res};
static const MadeFrom<KeldGovernmentIndoor> madeGovernment{KeldGovernmentIndoor::Res};
[[maybe_unused]] static const bool opensOffices =
    KleddBuildingIndoorMgr::Add<KeldCommandIndoor>(Cfg::BuildingCommand) &&
    KleddBuildingIndoorMgr::Add<KeldPalaceIndoor>(Cfg::BuildingPalace) &&
    KleddBuildingIndoorMgr::Add<KeldGovernmentIndoor>(Cfg::BuildingGovernment);

void OfficeIndoor::OnGuard_() {
  HidePanel_();
  KeldPortDefenseDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), KeldPortMain::me->portData,
                                 {this, &OfficeIndoor::OnDialogExit});
}

void OfficeIndoor::OnForce_(const std::string& icon, const std::string& name) {
  HidePanel_();
  KeldPortInvestDialog::CreatMe(icon, name, KeldPortMain::me->portData, {this, &OfficeIndoor::OnDialogExit},
                                KeldUIManager::GetSceneUIRoot());
}

// --- The player's office

void KeldCommandIndoor::Open() {
  BuildingIndoorBase::Open();
  btn_Tax->SetClick({this, &KeldCommandIndoor::OnGuard});
  btn_Mine->SetClick({this, &KeldCommandIndoor::OnForce});
  btn_King->SetClick({this, &KeldCommandIndoor::OnKing});
}

void KeldCommandIndoor::OnKing() {
  HidePanel_();
  KeldAchieveRankDialog::CreatMe({this, &KeldCommandIndoor::OnDialogExit}, KeldUIManager::GetSceneUIRoot());
}

bool KeldCommandIndoor::CheckRankUp_() {
  if (KeldAchieveTools::CheckAchieveUpgrade()) {
    const std::string& title = KeldConfig::KXRankCfg[KeldPlayerAchieveData::me->NextAchieve].Str("title");
    KeldUIManager::CreatNpcChat(KeldGameUtils::GetKXNpcTalk(RankUpTalk).GetMessageFormat({title}),
                                {this, &KeldCommandIndoor::ShowRankUpPanel_});
    return true;
  }
  if (!KeldAchieveTools::CheckAchieveComplete()) return false;
  KeldUIManager::CreatNpcChat(RankTipTalk);
  return true;
}

void KeldCommandIndoor::ShowRankUpPanel_() {
  Global::Main->soundMgr->PlaySound(SoundKey::KXGetFameTitle);
  if (auto* panel = KeldUIManager::CreatePanel<KeldAchRewardPanel>())
    panel->ReturnCallback = {this, &KeldCommandIndoor::RankUpFinish_};
}

void KeldCommandIndoor::RankUpFinish_() {
  KeldAchieveTools::SetAchieveDone();
}

// --- The palace

const Dic<std::string, std::string> KeldPalaceIndoor::NatoinGovernDic{{KeldConfig::NationIce, "npc001"},
                                                                      {KeldConfig::NationJpn, "npc002"},
                                                                      {KeldConfig::NationGod, "npc003"},
                                                                      {KeldConfig::NationFish, "npc004"}};

void KeldPalaceIndoor::Open() {
  BuildingIndoorBase::Open();
  btn_Tax->SetClick({this, &KeldPalaceIndoor::OnGuard});
  btn_Mine->SetClick({this, &KeldPalaceIndoor::OnForce});
  btn_Governor->SetClick({this, &KeldPalaceIndoor::OnGovernor});
  Furnish_();
}

void KeldPalaceIndoor::Update() {
  if (Nation_ == KeldPortMain::me->portData->Nation) return;
  Furnish_();
  if (indoorPanel) indoorPanel->RefreshShow();
}

// For whoever owns the port now. One that has changed hands is governed by nobody the player could see.
void KeldPalaceIndoor::Furnish_() {
  Nation_ = KeldPortMain::me->portData->Nation;
  GovernorId = NatoinGovernDic.Get(Nation_);
  static const Dic<std::string, std::pair<std::string, std::string>> halls{
      {"npc001", {"palace_ice", "_hood-gray_fur-blue"}},
      {"npc002", {"palace_jpn", "_bun-black_mail-red"}},
      {"npc003", {"palace_god", "_hood-white_mail-gold"}},
      {"npc004", {"office_reef", "_fish-blue_scale-blue"}}};
  const auto& [hall, uniform] = halls.Get(GovernorId, {"palace", "_cap-blue_mail-blue"});
  object()->Find<Picture>("room")->SetSprite("Sprite/Port/Indoor/" + hall);
  HangArms(*object(), KeldFactionTools::GetFactoinIcon(Nation_));
  object()->Find<Dressed>("guard0")->Wear("soldier" + uniform);
  object()->Find<Dressed>("guard1")->Wear("fat" + uniform);
  Object* governor = object()->Find("body/KingPos/figure");
  governor->SetActive(!GovernorId.empty());
  if (!GovernorId.empty())
    governor->Find<Dressed>("")->Wear(KeldConfig::KXIndoorNPCCfg[GovernorId].Str("anime"));
  btn_Governor->object()->SetActive(!GovernorId.empty());
}

void KeldPalaceIndoor::OnGovernor() {
  HidePanel_();
  const Row& governor = KeldConfig::KXIndoorNPCCfg[GovernorId];
  auto force = KeldWorldData::me->FactionMgr->GetFactionObj(Nation_);
  NpcTalkStruct talk =
      KeldFactionTools::GetPlayerFactionFriend(Nation_) == FactionFriend::Enemy && force
          ? KeldGameUtils::GetKXNpcTalk("fnchat352")
                .GetMessageFormat({KeldStrUtils::GetFactionFriendStr(Nation_),
                                   KeldStrUtils::GetFactionWarStateStr(force->WarState)})
          : KeldGameUtils::GetKXNpcTalk("fnchat354").GetMessageFormat({KeldStrUtils::GetNationName(Nation_)});
  KeldUIManager::CreatNpcChat(
      KeldNpcTalkStruct(talk.ChangeNameIcon(governor.Str("npcchatid"), governor.Str("name"))),
      {this, &KeldPalaceIndoor::OnDialogExit});
}

// --- The port authority

void KeldGovernmentIndoor::Open() {
  BuildingIndoorBase::Open();
  if (KeldPortMain::me->portData->IsMainPort())  // there the player's adjutant minds the office
    object()->Find<Dressed>("officer")->Wear("soldier_tail-black_coat-blue");
  btn_Governor->SetClick({this, &KeldGovernmentIndoor::OnGovernor});
  btn_Guard->SetClick({this, &KeldGovernmentIndoor::OnGuard});
}

}  // namespace KeldSea
