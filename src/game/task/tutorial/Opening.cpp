// The lessons from the first sea to the first port of one's own. Each completes before it asks for the next
// scene, in which the next one then begins.
#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/ui/LandBattleEndPanel.h"
#include "battle/land/ui/LandBattleUI.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/MusicKey.h"
#include "core/SoundMgr.h"
#include "core/views/SeaCamera.h"
#include "engine/draw/Camera.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/port/scene/KeldPortView.h"
#include "game/port/scene/KeldVillageMain.h"
#include "game/port/scene/KeldVillageView.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/TheGame.h"
#include "game/task/KeldFTUETools.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/FTUECfg.h"
#include "game/task/tutorial/Lesson.h"
#include "ui/framework/boxes/BlackPlotPanel.h"
#include "ui/map/hud/KeldBotInfo.h"

namespace KeldSea {

// Welcome.
class FTUEEffect_001 : public Lesson {
 public:
  void Start() override {
    Talk_("60001", &FTUEEffect_001::Complete);
    KeldBotInfo::me->object()->SetActive(false);
  }
};

// The fleet finds its way home by itself.
class FTUEEffect_002 : public Lesson {
 public:
  void Start() override {
    fleet_ = KeldSeaMain::me->myFleet;
    fleet_->fleetView->SetAutoMove(KeldGameUtils::GetMainPortData()->Pos);
    fleet_->SetCanEnterPort();
    fleet_->fleetView->OnEnterPort = {this, &FTUEEffect_002::Arrive_};
    Hold_();
  }
  void Update() override { fleet_->MovingUpdate(); }
  void Complete() override {
    fleet_->fleetView->OnEnterPort = nullptr;
    Lesson::Complete();
  }

 private:
  void Arrive_(Shared<KeldPortData> port) {
    fleet_->fleetView->StopMoving();
    if (std::exchange(port_, std::move(port))) return;  // it has touched the shore before
    Talk_("60002", &FTUEEffect_002::GoAshore_);
  }
  void GoAshore_() {
    Complete();
    KeldGameEvent::EnterPort(port_, true, false);
  }

  Shared<KeldSeaFleet> fleet_;
  Shared<KeldPortData> port_;
};

// The village's cave, and a landing party to look into it.
class FTUEEffect_004 : public Lesson {
 public:
  void Start() override { Talk_("60003", &FTUEEffect_004::LookAtCave_); }

 private:
  static constexpr const char* BattleID = "ftue0001";
  static KeldVillageView& Village_() { return Need_(KeldVillageMain::Me->villageView); }

  void LookAtCave_() {
    auto& village = Village_();
    Glide_(village.seaCamera->object(), village.LimitMove_(village.GetHolePot()->Pos()), 1.5f,
           &FTUEEffect_004::TellOfCave_);
  }
  void TellOfCave_() { Talk_("60016", &FTUEEffect_004::PointAtCave_); }
  void PointAtCave_() { Point_(Village_().HoleView->GetBtn(), &FTUEEffect_004::SetOut_); }
  void SetOut_() {
    auto village = KeldGameUtils::GetMainPortData();
    World().SetExplorePort(village->PortId);
    village->SetExplored();
    auto party = std::make_shared<LandExploreTeamData>(std::make_shared<PairDataInt>(100, 100));
    party->SetBattleTeam(5, std::make_shared<LandExploreBattleTeam>(FTUECfg::FTUECap1, "s0083", 1, 10));
    party->SetBattleTeam(2, std::make_shared<LandExploreBattleTeam>(FTUECfg::FTUECap2, "s0099", 1, 10));
    party->RefreshData();
    MyFleet().LandTeam = party;
    Complete();
    KeldGameEvent::EnterFTUELandEvent(party, BattleID, 1);
  }
  void MakeUp_() override { SetOut_(); }  // the next lesson waits in the battle
};

// The first land battle: a look at both sides, the start, and a win however it went.
class FTUEEffect_005 : public Lesson {
 public:
  void Start() override {
    CameraTween = Tween::CameraSize(Camera::Main()->object(), 7, 1.5f);
    Battle_().battleUI->CameraStartMove();
    Wait_(1.5f, &FTUEEffect_005::LookAtEnemy_);
  }
  void Update() override {
    if (IsBattleEnd || !LandBattleMain::me || Battle_().Phase != BattlePhase::End) return;
    IsBattleEnd = true;
    Talk_("60005", &FTUEEffect_005::ShowResult_);
  }

 private:
  static LandBattleMain& Battle_() { return *LandBattleMain::me; }

  void LookAtEnemy_() {
    Glide_(Battle_().preCameraObj->object(), Battle_().battleView->GetArenaRightCenter(), 2,
           &FTUEEffect_005::TellOfEnemy_);
  }
  void TellOfEnemy_() { Talk_("60004", &FTUEEffect_005::LookAtLeader_); }
  void LookAtLeader_() {
    Glide_(Battle_().preCameraObj->object(), Need_(Battle_().GetFirstLeader()).GetPos(), 2,
           &FTUEEffect_005::TellOfStart_);
    Battle_().battleUI->CameraStartMove();
  }
  void TellOfStart_() { Talk_("60018", &FTUEEffect_005::PointAtStart_); }
  void PointAtStart_() {
    Battle_().battleUI->FocusOnLeftUI();
    Point_(Battle_().battleUI->GetStartPos(), &FTUEEffect_005::Fight_);
  }
  void Fight_() {
    Release_();
    Battle_().battleUI->OnStart();
  }
  void ShowResult_() {
    auto losses = Battle_().CountLosses();
    MyFleet().LandTeam->RefreshData();
    Global::Main->soundMgr->PlayMusic(MusicKey::BattleWin);
    LandBattleEndPanel::CreateMe(true, losses, Battle_().CountKills(), Then_(&FTUEEffect_005::GoHome_));
  }
  void GoHome_() {
    MyFleet().LandTeam = std::make_shared<LandExploreTeamData>(MyFleet().MoraleAmount);
    Complete();
    KeldGameEvent::EnterPort(KeldGameUtils::GetMainPortData(), true, false);
  }
  void MakeUp_() override { GoHome_(); }

  bool IsBattleEnd = false;
};

// A month passes, and the village is the player's first port.
class FTUEEffect_007 : public Lesson {
 public:
  void Start() override {
    auto& village = *KeldVillageMain::Me->villageView;
    Glide_(village.seaCamera->object(), village.LimitMove_(village.GetVillageHeadSpot()->Pos()), 1.5f,
           &FTUEEffect_007::TellOfPlan_);
  }

 private:
  void TellOfPlan_() { Talk_("60006", &FTUEEffect_007::LetAMonthPass_); }
  void LetAMonthPass_() {
    Need_(KeldUIManager::CreatePanel<BlackPlotPanel>())
        .PlayFadeIn("一个月后...", Then_(&FTUEEffect_007::FoundPort_));
  }
  void FoundPort_() {
    auto home = KeldGameUtils::GetMainPortData();
    KeldSeaDate::Me->JumpDays(30);
    home->SetBuild();
    home->SetNation(KeldForceData::Me->Nation);
    KeldForceData::Me->BuildData();
    Complete();
    KeldGameEvent::EnterPort(home, true, true);
  }
  void MakeUp_() override { FoundPort_(); }
};

[[maybe_unused]] static const bool hasOpening = KeldFTUETools::Add<FTUEEffect_001>(NewFTUEMgr::Step001) &&
                                                KeldFTUETools::Add<FTUEEffect_002>(NewFTUEMgr::Step002) &&
                                                KeldFTUETools::Add<FTUEEffect_004>(NewFTUEMgr::Step004) &&
                                                KeldFTUETools::Add<FTUEEffect_005>(NewFTUEMgr::Step005) &&
                                                KeldFTUETools::Add<FTUEEffect_007>(NewFTUEMgr::Step007);

}  // namespace KeldSea
