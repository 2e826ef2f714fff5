/*
 * Fills the screens for reporting discoveries and adds up what a report would earn. Nothing here
 * pays or marks a discovery as reported: the player's answers go out through the callbacks given
 * to each Init. Whether a discovery counts as reported is read from the fleet's Discovers, which
 * maps its id to a flag. For the list, Init sets up the buttons, LoadData supplies the ids, and
 * ShowCell_ draws one of them.
 */
#include "firstmode/port/offices/ReportPanels.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<DiscoveryReportWidget> madeDiscoveryReportWidget{DiscoveryReportWidget::ResPath};
static const MadeFrom<DiscoveryReportPanel> madeDiscoveryReportPanel{
    "Prefab/UI/Panel/Government/ReportDiscoveryPanel"};
static const MadeFrom<DiscoveryInfoPanel> madeDiscoveryInfoPanel{
    "Prefab/UI/Panel/Government/ReportInformationPanel"};
static const MadeFrom<AutoReportPanel> madeAutoReportPanel{
    "Prefab/UI/Panel/Government/AutomaticReportingPanel"};

static std::string GradeAndType(const Row& discovery) {
  return Format("{0}级{1}", discovery.Str("rare"), discovery.Str("type"));
}

// The award is looked up by the discovery's rare value and split at the commas into gold,
// reputation and friendship, in that order. Two discoveries worth 100,5,1 and 300,10,2 give 400
// gold, 15 reputation and, in a ruled port, 3 friendship. An empty list gives zeros.
DiscoveryAward DiscoveryAward::Of(const std::vector<std::string>& discoveries) {
  DiscoveryAward sum;
  const bool isRuled = Global::GameWorldData->TownPort->nation != GameConfig::NationNon;
  for (const std::string& id : discoveries) {
    const auto award =
        Split(GameConfig::DiscoveryAwardDic.Get(GameConfig::DiscoveryCfg[id].Str("rare")), ',');
    sum.gold += ParseInt(award.at(0));
    sum.reputation += ParseInt(award.at(1));
    if (isRuled) sum.friendship += ParseInt(award.at(2));
  }
  return sum;
}

bool DiscoveryAward::IsPaidHere() {
  const std::string& nation = Global::GameWorldData->TownPort->nation;
  return nation == GameConfig::NationNon || nation == MyFleetData().Nation;
}

void DiscoveryAward::Show(const Object& awardInfo) const {
  awardInfo.Find<Text>("GoldNum")->SetText(ToText(gold));
  awardInfo.Find<Text>("Reputation")->SetText(ToText(reputation));
  awardInfo.Find<Text>("Contribution")->SetText(ToText(friendship));
}

void DiscoveryReportWidget::Init(SimpleCallback onCancel, SimpleCallback onReport) {
  btnCancel->SetClick(std::move(onCancel));
  btnCancel->OnClick({this, &DiscoveryReportWidget::KillSelf});
  btnReport->SetClick(std::move(onReport));
  // The hint appears when a nation other than the player's own rules the port.
  txt_Hint->SetActive(!DiscoveryAward::IsPaidHere());
  int reported = 0, unreported = 0;
  for (auto& [id, isReported] : MyFleetData().Discovers) ++(isReported ? reported : unreported);
  txt_ReportedC->SetText(Format("{0}项", reported));
  txt_NotReportC->SetText(Format("{0}项", unreported));
}

// --- The list

void DiscoveryReportPanel::Init(SimpleCallback onDontReport, SimpleCallback onAll,
                                SimpleCallback onAutoReport, SimpleCallback_String onItemClick,
                                SimpleCallback onExit) {
  SetSortingOrder(40);
  btn_DontReport->SetClick(std::move(onDontReport));
  btn_All->SetClick(std::move(onAll));
  btn_AutoReport->SetClick(std::move(onAutoReport));
  ItemClickCallback = std::move(onItemClick);
  Exit = ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(),
                             {this, [this, onExit] { Kill(onExit); }});
}

// isAll chooses the marked button and the words for an empty list, and filters nothing: the caller
// must pass the ids that fit it.
void DiscoveryReportPanel::LoadData(std::vector<std::string> discoverys, bool isAll) {
  Discoverys = std::move(discoverys);
  btn_All->object()->Find("Choiced")->SetActive(isAll);
  btn_DontReport->object()->Find("Choiced")->SetActive(!isAll);
  txt_NoDiscoveryHint->SetText(!Discoverys.empty() ? "" : isAll ? NoDiscoveryHint : NoReportDiscoveryHint);
  InitPages_(*DiscoveryFather, "Discovery", PageCap, CountOf(Discoverys), *btn_LastPage, *btn_Nextpage);
  OnTurned_();
}

// curPage counts from 0, the text from 1. With 23 ids, curPage 2 logs 20<->22 and reads as page 3;
// min keeps the last index inside a page that is not full.
void DiscoveryReportPanel::OnTurned_() {
  tLog::Log(
      Format("{0}<->{1}", curPage * PageCap, std::min((curPage + 1) * PageCap, CountOf(Discoverys)) - 1));
  txt_Page->SetText(Discoverys.empty() ? "" : Format("{0}/{1}", curPage + 1, maxPage + 1));
}

void DiscoveryReportPanel::ShowCell_(Object& cell, size_t index) {
  const std::string& id = Discoverys[index];
  const Row& row = GameConfig::DiscoveryCfg[id];
  cell.Find<Image>("Icon")->SetSprite(DiscoveryInfoPanel::IconPath + id);
  cell.Find<Text>("DiscoveryName")->SetText(row.Str("name"));
  cell.Find<Text>("TypeName")->SetText(GradeAndType(row));
  cell.Find<Text>("ReportStatus")
      ->SetText(MyFleetData().Discovers.Get(id) ? "<color=#00FF00>已报告</color>"
                                                : "<color=#FF0000>未报告</color>");
  // The click keeps its own copy of the id, because the reference points into Discoverys, which
  // the next LoadData replaces.
  cell.Find<Button>("")->SetClick({this, [this, id] { ItemClickCallback(id); }});
}

// The exit widget was made on TeamInfoPanel's spot, not under this panel, so it is taken down here
// by hand.
void DiscoveryReportPanel::Kill(SimpleCallback cb) {
  PanelBase::Kill(std::move(cb));
  Exit->KillSelf();
}

// --- The questions

void DiscoveryInfoPanel::Init(const std::string& discovery, SimpleCallback onCancel,
                              SimpleCallback_String onReport) {
  SetSortingOrder(70);
  btn_Cancel->SetClick({this, &PanelBase::Kill, onCancel});
  // Kill is given a callback without arguments, so the id is packed into it here.
  btn_Report->SetClick(
      {this, &PanelBase::Kill, SimpleCallback([onReport, discovery] { onReport(discovery); })});
  // A discovery already reported can still be looked at, but not reported again.
  btn_Report->SetInteractable(!MyFleetData().Discovers.Get(discovery));
  const Row& row = GameConfig::DiscoveryCfg[discovery];
  img_Icon->SetSprite(IconPath + discovery);
  txt_Name->SetText(row.Str("name"));
  txt_Info->SetText(row.Str("info"));
  txt_Type->SetText(GradeAndType(row));
  DiscoveryAward::Of({discovery}).Show(*award_);
}

void AutoReportPanel::Init(SimpleCallback onCancel, SimpleCallback onReport) {
  SetSortingOrder(70);
  btn_Cancel->SetClick({this, &PanelBase::Kill, onCancel});
  btn_Report->SetClick({this, &PanelBase::Kill, onReport});
}

// The caller must see to it that count and award belong to the same discoveries.
void AutoReportPanel::Show(int count, const DiscoveryAward& award) {
  txt_Info->SetText(Format(Hint, count));
  award.Show(*award_);
}
