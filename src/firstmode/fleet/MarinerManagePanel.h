// The list of the player's sailors; those who are ready for a star come first. It can be narrowed to one job,
// and tells its owner who was tapped.
#pragma once

#include <string>
#include <vector>

#include "firstmode/fleet/FleetListPanel.h"
#include "firstmode/fleet/MarinerWidgets.h"

class MarinerManagePanel : public FleetListPanel {
 public:
  using Ids = std::vector<std::string>;
  static constexpr const char *CannntClassifyTalk = "80248", *ReadyForStar = "StarUp";

  using PanelBase::Init;
  void Init(const std::string& title, Ids mariners, SimpleCallback_String onSailorClick,
            SimpleCallback onExit);
  void Hide() { SetShown_(false); }
  void CancelHide();  // with what has changed meanwhile
  void Kill(SimpleCallback cb = {}) override;

 protected:
  void ShowCell_(Object& cell, size_t index) override;

 private:
  void Show() { ShowAgain_(CountOf(CurMariners)); }
  void SetShown_(bool isShown);
  static void SortMariners(Ids& mariners);
  Ids Matching_(const std::string& classify) const;
  void InitClassifyWidget();
  void ClassifyClick(const std::string& jobType);
  void RefreshClassify();

  Ids OriginMariners, CurMariners;
  std::string Classify;  // a job, ReadyForStar, or empty for all
  Ref<MarinerClassifyWidget> marinerClassify;
  Child<Text> txt_Tittle{this, "root/Title"};
};
