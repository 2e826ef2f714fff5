// The lessons on the way to the first village: a course set on the chart, pirates before its shore, the
// repair after that fight, and the village built up.
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/SeaCamera.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/port/scene/KeldPortNPC.h"
#include "game/port/scene/KeldVillageMain.h"
#include "game/port/scene/KeldVillageView.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldScene.h"
#include "game/state/TheGame.h"
#include "game/task/KeldFTUETools.h"
#include "game/task/NewFTUEMgr.h"
#include "game/task/tutorial/Lesson.h"
#include "ui/fleet/ExploreFleetMgrInfoPanel.h"
#include "ui/fleet/KeldFleetRepairPanel.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapUIPanel.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/controls/MapPortControlPanel.h"
#include "ui/map/hud/KeldBotInfo.h"
#include "ui/port/LandVillageBuildDialog.h"

namespace KeldSea {

// The chart, and a course to the village.
class FTUEEffect_016 : public Lesson {
  using Me = FTUEEffect_016;

 public:
  void Start() override {
    if (auto course = MyFleet().NavigationData) {
      MyFleet().CancelNavigation();
      World().GetSeaById(course->MapID)->SetNavMark(nullptr);
    }
    Talk_("60013", &Me::PointAtMapButton_);
  }

 private:
  void PointAtMapButton_() { Point_(Need_(KeldBotInfo::me).btn_Map->object(), &Me::OpenChart_); }
  void OpenChart_() {
    KeldBotInfo::me->ForceClickMap();
    Talk_("60014", &Me::PointAtVillage_);
  }
  void PointAtVillage_() { PointAtPort_(KeldConfig::FirstVillage, &Me::ChooseVillage_); }
  void ChooseVillage_() {
    Chart_().Manager->OnPortClick(KeldConfig::FirstVillage);
    Point_(Panel_<MapPortControlPanel>().GetNavBtn(), &Me::SetCourse_);
  }
  void SetCourse_() {
    Panel_<MapPortControlPanel>().ForceClickNav();
    Talk_("60019", &Me::PointAtExit_);
  }
  void PointAtExit_() { Point_(Panel_<KeldMapUIPanel>().GetExitBtnPos(), &Me::CloseChart_); }
  void CloseChart_() {
    KeldMapManager::KillKeldMap();
    Talk_("60015", &Me::Complete);
  }
};

// A fight that cannot be lost, and a repair that costs nothing.
class FTUEEffect_025 : public Lesson {
  using Me = FTUEEffect_025;

 public:
  void Start() override {
    KeldSeaMain::me->myFleet->fleetView->StopMoving();
    Talk_("60037", &Me::Fight_);
  }

 private:
  static constexpr const char *Pirates = KeldConfig::Piratefleet, *Tollkeepers = "2701";

  void Fight_() {
    Hold_();
    auto enemy = std::make_shared<SeaBattleFleetData>(1, KeldConfig::KXNpcFleetCfg[Pirates][Tollkeepers]);
    Global::Main->LoadSeaBattle_Fleet(Pirates, enemy, Then_(&Me::ReturnToSea_), Then_(&Me::ReturnToSea_),
                                      true);
  }
  // Only a new touch of the pier leads into a port: the fleet comes back a little way off, and may put in at
  // once.
  void ReturnToSea_() {
    Game().SetPos(World().GetPortData(KeldConfig::FirstVillage)->ExitPos);
    KeldSceneTools::LoadingLastScene(Then_(&Me::TellOfDamage_));
  }
  void TellOfDamage_() {
    Guide_();
    KeldSeaMain::me->myFleet->SetCanEnterPort();
    Talk_("60038", &Me::PointAtFleetButton_);
  }
  void PointAtFleetButton_() {
    Need_(KeldBotInfo::me).OpenFleetState();
    Point_(KeldBotInfo::me->btn_Fleet->object(), &Me::OpenFleet_);
  }
  void OpenFleet_() {
    KeldBotInfo::me->ForceClickFleet();
    Point_(Panel_<ExploreFleetMgrInfoPanel>().GetRepairPos(), &Me::OpenRepair_);
  }
  void OpenRepair_() {
    Panel_<ExploreFleetMgrInfoPanel>().ForceClickRepair();
    Talk_("60039", &Me::PointAtRepairAll_);
  }
  void PointAtRepairAll_() { Point_(Panel_<KeldFleetRepairPanel>().GetRepairallPos(), &Me::Repair_); }
  void Repair_() {
    MyFleet().Repair();
    Panel_<KeldFleetRepairPanel>().ForceShowRepair();
    Complete();
  }
  void MakeUp_() override {
    KeldBotInfo::me->OpenFleetState();
    MyFleet().Repair();
    Complete();
  }
};

// The village is built up, for nothing.
class FTUEEffect_018 : public Lesson {
  using Me = FTUEEffect_018;

 public:
  void Start() override { Talk_("60020", &Me::LookAtElder_); }

 private:
  static KeldVillageView& Village_() { return Need_(KeldVillageMain::Me->villageView); }
  static KeldNPCView& Elder_() { return Need_(Village_().npcMgr->GetNpc("VillageHead")->npcView); }
  static LandVillageBuildDialog& Dialog_() { return Need_(KeldVillageMain::Me->BuildDialog); }

  void LookAtElder_() {
    Glide_(Village_().seaCamera->object(), Village_().LimitMove_(Elder_().GetPos()), 1.5f,
           &Me::PointAtElder_);
  }
  void PointAtElder_() { Point_(Elder_().GetBtn(), &Me::AskElder_); }
  void AskElder_() {
    Release_();
    KeldVillageMain::Me->OnBuildPortClick();
    Dialog_().TalkEndCb = Then_(&Me::PointAtOffer_);
  }
  void PointAtOffer_() {
    Dialog_().TalkEndCb = nullptr;
    Dialog_().npcChat->object()->SetActive(true);
    Point_(Need_(Dialog_().VillageBuild).GetBuildBtn(), &Me::ShowPlan_);
  }
  void ShowPlan_() {
    Dialog_().FTUEShowBuildWidget();
    Point_(Need_(Dialog_().buildWidget).GetBuildBtn(), &Me::Build_);
  }
  void Build_() {
    Release_();
    Dialog_().FTUEBuildVillage(Then_(&Me::Complete));
  }
};

[[maybe_unused]] static const bool hasFirstVoyage = KeldFTUETools::Add<FTUEEffect_016>(NewFTUEMgr::Step016) &&
                                                    KeldFTUETools::Add<FTUEEffect_025>(NewFTUEMgr::Step025) &&
                                                    KeldFTUETools::Add<FTUEEffect_018>(NewFTUEMgr::Step018);

}  // namespace KeldSea
