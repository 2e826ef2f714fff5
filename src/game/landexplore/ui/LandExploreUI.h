// The screens of a walk ashore. It owns the panel, and hands its three buttons on to the exploration.
#pragma once

#include "engine/base/Shared.h"
#include "ui/framework/KeldSceneUIBase.h"

namespace KeldSea {

class LandExploreData;
class LandExplorePanel;
class LandExploreTeamData;

class LandExploreUI : public KeldSceneUIBase {
 public:
  LandExploreUI(const LandExploreData& exploreData, Shared<LandExploreTeamData> teamData);
  void Kill() override;  // takes the landscape with it

  Object* GetViewSpot() const;
  void RefreshUI();
  void RefreshProcess(int index);
  void PlayProcess(int index, float seconds, SimpleCallback cb);
  void SetUIActive(bool active);

  Ref<LandExplorePanel> ExplorePanel;

 private:
  void OnExitExplore();
  void ExitExploreConfirm();
};

}  // namespace KeldSea
