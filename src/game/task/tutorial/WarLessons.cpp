// The lessons of the war fleets: one is formed, crewed and sent against the pirates' den, and when it has
// arrived it takes the den in a battle that cannot be lost.
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/SeaBattlePortData.h"
#include "battle/sea/ui/PortBattleSelectPanel.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/SeaCamera.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortBuildingBase.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/PortBuildingView.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldFTUETools.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/Lesson.h"
#include "game/task/tutorial/WarFleetGift.h"
#include "ui/fleet/BattleFleetAttackMgr.h"
#include "ui/fleet/BattleFleetInfoWidget.h"
#include "ui/fleet/BattleFleetMgrUI.h"
#include "ui/fleet/KeldFleetMgrPanel.h"
#include "ui/fleet/KeldFleetMgrUI.h"
#include "ui/fleet/WarshipCommandPanel.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/KeldMapWorldPanel.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/port/BuildingIndoorPanel.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"
#include "ui/trade/KeldWarshipWidget.h"
#include "ui/trade/WarshipRecruitDialog.h"
#include "ui/trade/WarshipRecruitWidget.h"

namespace KeldSea {

class FTUEEffect_029 : public Lesson {
  using Me = FTUEEffect_029;

 public:
  void Start() override {
    tLog::Log("<color=red>开启战舰队引导：FTUEEffect_029</color>", "", 3);
    WarFleetGift::ChartDen();
    Talk_("60045", &Me::WelcomeCaptain_);
    KeldBotInfo::me->OpenWarshipState();
    if (auto* list = FleetList_()) list->ForceShowEmpty();
  }

 private:
  static KeldWarshipWidget* FleetList_() { return KeldBotInfo::me->WarshipWidget.Get(); }
  static BattleFleetInfoWidget& Card_() { return Need_(Panel_<BattleFleetMgrPanel>().GetBFleetInfo(0)); }
  static KeldPortBuildingBase& Office_() {
    return *KeldPortMain::me->GetBuilding(PortBuildingCfg::BuildingCommand);
  }
  static WorldMapGrid& PirateSea_() {
    return Need_(Need_(Chart_().WorldPanel).GetMapGrid(KeldConfig::SouthSeaId));
  }
  static void OpenFleets_() {
    KeldFleetMgrUI::CreatMe(KeldUIManager::GetSceneUIRoot(), {})->OnlyOpenBattleFleetpanel();
  }
  static void CloseFleets_() { Panel_<KeldFleetMgrPanel>().ForceQuit(); }

  // --- Two captains and their fleet

  void WelcomeCaptain_() {
    const char* captain = gift_.GiveNextCaptain();
    if (!captain) return Talk_("60046", &Me::PointAtEmptySlot_);
    Need_(KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>(KeldUIManager::GetSceneUIRoot()))
        .InitGetRole(captain);
    Wait_(2, &Me::PointAtReturn_);
  }
  void PointAtReturn_() { Point_(Panel_<KeldGetRoleInfoPanel>().GetReturnBtn(), &Me::CloseWelcome_); }
  void CloseWelcome_() {
    Panel_<KeldGetRoleInfoPanel>().ForceClickQuit();
    WelcomeCaptain_();
  }
  void PointAtEmptySlot_() { Point_(Need_(FleetList_()).GetShipIno(0)->GetIconPos(), &Me::FormFleet_); }
  void FormFleet_() {
    if (!gift_.FormFleet()) return BreakOff_("nobody is free to command a ship of war");
    OpenFleets_();
    Talk_("60047", &Me::PointAtRecruit_);
  }
  void PointAtRecruit_() { Point_(Card_().GetRecruitBtn(), &Me::OpenRecruiting_); }
  void OpenRecruiting_() {
    RecruitDialog =
        WarshipRecruitDialog::CreatMe(KeldUIManager::GetSceneUIRoot(), Game().BattleFleet->BattleTeams.at(0));
    RecruitDialog->ExitCb = {&Panel_<BattleFleetMgrPanel>(), &BattleFleetMgrPanel::RefreshShow};
    RecruitDialog->chatObj->ForceTalkEnd();
    Need_(RecruitDialog->RecruitWidget).FTUESetMax();
    Point_(RecruitDialog->RecruitWidget->GetBtnConfirmPos(), &Me::Recruit_);
  }
  void Recruit_() {
    Need_(RecruitDialog).OnFTUERecruit();
    CloseFleets_();
    Talk_("60048", &Me::LookAtOffice_);
  }

  // --- The governor's office

  void LookAtOffice_() {
    auto& town = *KeldPortMain::me->portView;
    Vector2 office = KeldPortMain::me->GetBuildingViewPos(PortBuildingCfg::BuildingCommand);
    Glide_(town.BuildPortCamera->object(), town.LimitMove_(office), 1, &Me::PointAtOffice_);
  }
  void PointAtOffice_() { Point_(Office_().buildingView->GetSFXPot(), &Me::EnterOffice_); }
  void EnterOffice_() {
    Talk_("60053", &Me::PointAtDoor_);
    KeldPortMain::me->EnterBuilding(&Office_());
  }
  void PointAtDoor_() { Point_(Panel_<BuildingIndoorPanel>().GetExitBtnPos(), &Me::LeaveOffice_); }
  void LeaveOffice_() {
    KeldPortMain::me->ExitBuilding();
    Talk_("60049", &Me::PointAtDispatch_);
  }

  // --- Against the den

  void PointAtDispatch_() {
    OpenFleets_();
    Point_(Card_().GetLeftBtn(), &Me::OpenChart_);
  }
  void OpenChart_() {
    Card_().ForceClickDispatch();
    Point_(PirateSea_().object(), &Me::ChooseSea_);
  }
  void ChooseSea_() {
    PirateSea_().ForceClick();
    PointAtPort_(KeldConfig::FirstPiratePort, &Me::ChooseDen_);
  }
  void ChooseDen_() {
    Need_(Chart_().GetFtuePortPos(KeldConfig::FirstPiratePort)).ForceClick();
    Point_(Panel_<WarshipCommandPanel>().GetATKBtn(), &Me::Attack_);
  }
  void Attack_() {
    tLog::Log("点击攻击赞贝宁", "", 3);
    KeldGameUtils::GetMat("6008", 2, false);
    Panel_<WarshipCommandPanel>().ForceClickATK();
    Need_(KeldNpcChat::Me).ForceTalkEnd();
    Point_(KeldNpcChat::Me->GetClosBtn(), &Me::SeeOff_);
  }
  void SeeOff_() {
    Need_(KeldNpcChat::Me).ForceClose();
    CloseFleets_();
    Talk_("60050", &Me::Complete);
  }

  void MakeUp_() override {
    gift_.GiveRest();
    Complete();
  }

  WarFleetGift gift_;
  Ref<WarshipRecruitDialog> RecruitDialog;
};

// It ends before its battle begins.
class FTUEEffect_031 : public Lesson {
  using Me = FTUEEffect_031;

 public:
  void Start() override { Then_ (&Me::PointAtAttack_)(); }

 private:
  void PointAtAttack_() {
    auto& attack = Need_(BattleFleetAttackMgr::Me);
    TargetPort = attack.TargetPlace;
    BattleTeam = Need_(attack.BattleSelectPanel).SelectTeam;
    Point_(attack.GetAtkBtn(), &Me::TellOfSiege_);
  }
  void TellOfSiege_() { Talk_("60051", &Me::Attack_); }
  void Attack_() {
    Need_(BattleFleetAttackMgr::Me).OnLoadBattle();
    Complete();
    Global::Main->LoadPortBattleScene_FTUE(
        BattleTeam, std::make_shared<SeaBattlePortData>(TargetPort),
        KeldSeaBattleTools::GetEnemyPortFleet(TargetPort),
        {this, &Me::Win_, World().GetPortData(KeldConfig::FirstPiratePort)->Nation}, {this, &Me::Lose_});
  }
  void Win_(const std::string& formerOwner) {
    KeldGameEvent::PortBattleWin(TargetPort, formerOwner, BattleTeam);
  }
  void Lose_() { KeldGameEvent::PortBattleLoss(TargetPort, BattleTeam); }

  std::string TargetPort;
  Shared<KeldBattleTeamData> BattleTeam;
};

[[maybe_unused]] static const bool hasWarLessons = KeldFTUETools::Add<FTUEEffect_029>(NewFTUEMgr::Step029) &&
                                                   KeldFTUETools::Add<FTUEEffect_031>(NewFTUEMgr::Step031);

}  // namespace KeldSea
