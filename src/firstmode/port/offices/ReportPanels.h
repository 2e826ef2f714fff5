// The screens on which discoveries are reported: the counts on the official's card, the list, one discovery,
// and the question about all at once. DiscoverReportDialog pays.
#pragma once

#include "config/IconPaths.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/screens/PagedPanel.h"

// What reporting brings in this port; friendship only where a nation rules.
struct DiscoveryAward {
  // Reads the nation of the open port, so the same ids can add up differently elsewhere.
  static DiscoveryAward Of(const std::vector<std::string>& discoveries);
  static bool IsPaidHere();  // in a neutral port to anybody, elsewhere to the nation's own
  // Expects texts called GoldNum, Reputation and Contribution under awardInfo; the last takes the
  // friendship.
  void Show(const Object& awardInfo) const;

  int gold = 0, reputation = 0, friendship = 0;
};

// Card with the numbers of reported and unreported discoveries. They are counted once, in Init, so
// a report made later does not change a card that is already up.
class DiscoveryReportWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Government/DiscoveryReportPanel";
  static DiscoveryReportWidget* CreatMe(Object* father) {
    return CreateAtSpot<DiscoveryReportWidget>(father);
  }
  using ViewObjBase::Init;
  // Cancelling also removes the card; reporting leaves that to the caller.
  void Init(SimpleCallback onCancel, SimpleCallback onReport);

 private:
  Child<Object> txt_Hint{this, "Tips"};
  Child<Text> txt_ReportedC{this, "InfoBG/ViewReportData"}, txt_NotReportC{this, "InfoBG/NotReportedData"};
  Child<Button> btnCancel{this, "CancelButton"}, btnReport{this, "ViewReportButton"};
};

// List of discoveries in pages, either all or the unreported ones. Init must come before LoadData,
// which can be called again to switch between the two views.
class DiscoveryReportPanel : public PagedPanel {
 public:
  // With 23 discoveries the pages hold the indexes 0 to 9, 10 to 19 and 20 to 22.
  static constexpr int PageCap = 10;
  static constexpr const char *NoDiscoveryHint = "暂无任何发现物",
                              *NoReportDiscoveryHint = "暂无未报告的发现物";
  using PanelBase::Init;
  void Init(SimpleCallback onDontReport, SimpleCallback onAll, SimpleCallback onAutoReport,
            SimpleCallback_String onItemClick, SimpleCallback onExit);
  void LoadData(std::vector<std::string> discoverys, bool isAll);  // and shows their first page
  void Kill(SimpleCallback cb = {}) override;

 private:
  // index counts through the whole of Discoverys, not within the page.
  void ShowCell_(Object& cell, size_t index) override;
  void OnTurned_() override;

  Child<Object> DiscoveryFather{this, "root/DiscoveryInfo/DiscoveryFather"};
  Child<Text> txt_Page{this, "root/DiscoveryInfo/PageNum"},
      txt_NoDiscoveryHint{this, "root/DiscoveryInfo/BlankTips"};
  Child<Button> btn_LastPage{this, "root/DiscoveryInfo/LeftPageTurnButton"},
      btn_Nextpage{this, "root/DiscoveryInfo/RightPageTurnButton"},
      btn_DontReport{this, "root/UnreportedButton"}, btn_All{this, "root/AllReportButton"},
      btn_AutoReport{this, "root/AutomaticReportButton"};
  // InitPages_ is told the size of this list, so change it through LoadData, or the pages no
  // longer match.
  std::vector<std::string> Discoverys;
  SimpleCallback_String ItemClickCallback;
  // Kill uses this without asking whether it is set, so Init must have run.
  Ref<ExitWidget> Exit;
};

// One discovery in full, with the award it would bring in this port. Either button closes the
// panel and hands its callback to Kill.
class DiscoveryInfoPanel : public PanelBase {
 public:
  static constexpr const char* IconPath = Icons::Discovery;
  using PanelBase::Init;
  void Init(const std::string& discovery, SimpleCallback onCancel, SimpleCallback_String onReport);

 private:
  Child<Image> img_Icon{this, "root/InfoBG/IconBG/Icon"};
  Child<Text> txt_Name{this, "root/InfoBG/InfoSubBG/Name"}, txt_Type{this, "root/InfoBG/InfoSubBG/TypeData"},
      txt_Info{this, "root/InfoBG/Introduce"};
  Child<Object> award_{this, "root/AwardInfo"};
  Child<Button> btn_Cancel{this, "root/cancelButton"}, btn_Report{this, "root/DiscoveryButton"};
};

// The question before everything is reported at once. Init gives the buttons their work and Show
// fills in the number and the total, so both calls are needed.
class AutoReportPanel : public PanelBase {
 public:
  static constexpr const char* Hint = "确定将{0}种尚未报告的发现物全部在这里进行报告吗?";
  using PanelBase::Init;
  void Init(SimpleCallback onCancel, SimpleCallback onReport);
  void Show(int count, const DiscoveryAward& award);

 private:
  Child<Text> txt_Info{this, "Introduce"};
  Child<Object> award_{this, "AwardInfo"};
  Child<Button> btn_Cancel{this, "CancelButton"}, btn_Report{this, "DiscoveryButton"};
};
