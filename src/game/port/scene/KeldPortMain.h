// The scene of a built port: the town with its buildings and people, the screens over it, the interior that
// the player is in, and the calendar, which moves on by a step each frame while no panel is open.
//
// A preview looks at a port of one's own from afar: nobody special stands about, and what needs the fleet is
// closed.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/scenes/KeldPortScene.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class BuildingIndoorBase;
class ForceTaskNpc;
class KeldPortBuildingBase;
class KeldPortUI;
class KeldPortView;
class KeldSaveNpc;
class KeldSideTaskNpc;
class KeldtPortNpcMgr;
class MaskPanel;
class PortExploreNpc;
class PortInfoNpc;

enum class KeldPortSceneMod { NormalMod = 0, PreviewMod = 1 };

class KeldPortMain : public KeldPortMainBase {
 public:
  static constexpr const char* ExploreFleetEmptyTalk = "fnchat368";
  inline static Single<KeldPortMain> me;

  explicit KeldPortMain(Shared<KeldPortData> port);
  ~KeldPortMain() override;
  void InitNormalMod() override;
  void InitPreviewMod(SimpleCallback quitCb) override;

  Shared<KeldPortData> portData;
  KeldPortSceneMod SceneMod = KeldPortSceneMod::NormalMod;
  Ref<KeldPortView> portView;
  Shared<KeldPortUI> PortUI;
  Shared<KeldtPortNpcMgr> npcMgr;
  Ref<PortInfoNpc> InfoNpc;
  Ref<ForceTaskNpc> ForceNpc;
  Ref<PortExploreNpc> ExploreNpc;
  Ref<KeldSaveNpc> SaveNpc;
  std::vector<Ref<KeldSideTaskNpc>> sideNpcs;
  Ref<Object> BuildingsRoot;
  std::vector<Shared<KeldPortBuildingBase>> Buildings;
  Ref<BuildingIndoorBase> BuildingIndoor;
  bool IsInBuilding = false, isFreze = false;
  Vector2 lasCmaeraPos;
  Ref<MaskPanel> maskPanel;

  void NormalUpdate() override;
  void ChangeNormalState() override;
  void ChangeGuideState() override;
  bool CheckSceneEmpty() override;
  void OnTimePause() override;
  void OnTimeContinue() override;
  void Kill() override;

  bool IsPreview() const { return SceneMod == KeldPortSceneMod::PreviewMod; }
  Shared<KeldPortBuildingBase> GetBuilding(const std::string& bId) const;
  Vector2 GetBuildingViewPos(const std::string& bid) const;
  void FrezeView(bool freze);

  // --- Buildings
  void EnterBuilding(KeldPortBuildingBase* building);
  void ExitBuilding();
  bool CheckPreEnterBuilding(KeldPortBuildingBase* building);
  void OnBuildingChangeState();
  void UpdateBuildingWorking();
  void OnDayEnd();

  // --- People (KeldPortMain_People.cpp)
  void PortNpcClick(std::string npcId);
  void OnInfoNpcClick();
  void ForceTaskNpcClick();
  void OnExploreNpcClick();
  void OpenExplorePanel();
  void EnterPortExplore();
  void OnSaveClick();
  void OnTaskNpcClick(KeldSideTaskNpc* npc);
  void UpdateForceNpcShow();
  void RefreshInfoNpcShow();
  void RefreshExploreNpcShow();
  void RefreshSaveNpc();
  void RefreshTaskNpc();

 private:
  void Open_();
  void ShowFleet_();
  void InitBuildings_();
  void InitSpecialNpcs_();
  void RefreshSpecialNpcs_();
};

}  // namespace KeldSea
