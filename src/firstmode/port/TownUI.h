// What the screens of a port and of a village have in common: the two bars, and the ways from them to the
// player's own page, the map and the fleet.
#pragma once

#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "ui/framework/SeaSceneUIBase.h"

class TownUI : public SeaSceneUIBase {
 public:
  Object* GetUIRootTransform() const { return UIRoot.Get(); }
  Object* GetHeadUITransform() const { return HeadUI->object(); }
  Object* GetBtnTransform() const { return TeamInfoUI->object(); }

  void OpenProtaInfo();
  void ProtaInfoExit() { ReduceDeepth(); }
  void OpenMapPanel();
  void OnMapExit();
  void OnFleetMgr();

  Ref<HeadPanel> HeadUI;
  Ref<TeamInfoPanel> TeamInfoUI;

 protected:
  TownUI(const char* rootName, SimpleCallback reload);  // reload brings the town back after the fleet's scene

 private:
  void Cover_();  // with the own page or the map; the task buttons are away until the screen is at home again

  SimpleCallback reload_;
};
