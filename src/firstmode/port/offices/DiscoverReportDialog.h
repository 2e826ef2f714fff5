// Reporting discoveries for gold, reputation and a nation's friendship, to the government's guard or the
// palace's minister. Anybody may look through the lists; who may report is asked only when he does.
#pragma once

#include "firstmode/port/BuildingDialog.h"

class DiscoveryReportPanel;

class DiscoverReportDialog : public BuildingDialog {
 public:
  static constexpr const char *DiffNationTalk = "25027", *NoReportTalk = "25040";
  explicit DiscoverReportDialog(SimpleCallback onExit)
      : DiscoverReportDialog("侍卫", "1102", "nchat114", std::move(onExit)) {}

 protected:
  DiscoverReportDialog(std::string name, std::string icon, const char* chatKey, SimpleCallback onExit);
  virtual Talks Refusal_() const { return Talk(DiffNationTalk); }

 private:
  static Texts Discoveries_(bool reported);
  void OpenDiscoverWidget();
  void OnReportClick();
  void OnNoReportClick();
  void OnAllClick();
  void OnAutoClick();
  void OnDiscoveryItemClick(const std::string& disId);
  void ReportDiscovery(const std::string& disId) { Report_({disId}); }
  void ReportAllDiscovery() { Report_(Discoveries_(false)); }
  void Report_(const Texts& discoveries);
  void OnNoReport();

  Ref<DiscoveryReportPanel> discoveryReport;
};

class PalaceReportDialog : public DiscoverReportDialog {
 public:
  explicit PalaceReportDialog(SimpleCallback onExit)
      : DiscoverReportDialog("大臣", "1104", "nchat129", std::move(onExit)) {}

 private:
  Talks Refusal_() const override;
};
