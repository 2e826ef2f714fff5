// The talk with the president of the college. He takes one discovery at a time for research, or shows the
// technologies; what either costs and brings is in KeldTechTools.
#pragma once

#include "ui/port/TownDialog.h"

namespace KeldSea {

class CollegeDiscoveryWidget;
class KeldTalkChoice_Three;
class KeldTechPanel;
class RedDotControl;

class KeldCollegeDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat332", *DiscoveryTalk = "fnchat333",
                              *DiscoveryResearchTalk = "fnchat334", *HasResearchTalk = "fnchat335",
                              *NoDiscoveryTalk = "fnchat336";
  static KeldCollegeDialog* CreatMe(Object* parent, SimpleCallback exitCb);
  void SetExitCb(SimpleCallback cb) { QuitCb = std::move(cb); }
  void RefreshRedDot();

  Ref<KeldTalkChoice_Three> choice_Three;
  Ref<RedDotControl> DiscoveryDot, TechDot;
  Ref<CollegeDiscoveryWidget> collegeDiscovery;
  Ref<KeldTechPanel> TechPanel;

 private:
  void ShowChoice();
  bool CheckSupport();
  void SupportDis();
  void SupportExit();
  void DiscoveryResearch();
  void TechResearch();
  void OnTechExit();
};

}  // namespace KeldSea
