#include "firstmode/port/offices/DiscoverReportDialog.h"

#include "config/GameConfig.h"
#include "firstmode/port/offices/ReportPanels.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

DiscoverReportDialog::DiscoverReportDialog(std::string name, std::string icon, const char* chatKey,
                                           SimpleCallback onExit)
    : BuildingDialog(std::move(name), std::move(icon), std::move(onExit)) {
  Say_(OneLine(chatKey), {this, &DiscoverReportDialog::OpenDiscoverWidget});
}

BuildingDialog::Texts DiscoverReportDialog::Discoveries_(bool reported) {
  Texts ids;
  for (auto& [id, isReported] : MyFleetData().Discovers)
    if (isReported == reported) ids.push_back(id);
  return ids;
}

void DiscoverReportDialog::OpenDiscoverWidget() {
  DiscoveryReportWidget::CreatMe(GetChatWidgetSpot())
      ->Init({this, &DiscoverReportDialog::Kill}, {this, &DiscoverReportDialog::OnReportClick});
}

void DiscoverReportDialog::OnReportClick() {
  auto* panel = UIManager::CreatePanel<DiscoveryReportPanel>();
  if (!panel) return;
  Hide();
  discoveryReport = panel;
  panel->Init({this, &DiscoverReportDialog::OnNoReportClick}, {this, &DiscoverReportDialog::OnAllClick},
              {this, &DiscoverReportDialog::OnAutoClick}, {this, &DiscoverReportDialog::OnDiscoveryItemClick},
              {this, &DiscoverReportDialog::Kill});
  OnNoReportClick();
}

void DiscoverReportDialog::OnNoReportClick() {
  discoveryReport->LoadData(Discoveries_(false), false);
}

void DiscoverReportDialog::OnAllClick() {
  Texts all = Discoveries_(false);
  for (const std::string& id : Discoveries_(true)) all.push_back(id);
  discoveryReport->LoadData(all, true);
}

void DiscoverReportDialog::OnDiscoveryItemClick(const std::string& disId) {
  if (auto* panel = UIManager::CreatePanel<DiscoveryInfoPanel>())
    panel->Init(disId, {}, {this, &DiscoverReportDialog::ReportDiscovery});
}

void DiscoverReportDialog::OnAutoClick() {
  const Texts unreported = Discoveries_(false);
  if (unreported.empty()) {
    QuestDialog::CreateMe(NoReportTalk, true, {this, &DiscoverReportDialog::OnNoReport});
  } else if (auto* panel = UIManager::CreatePanel<AutoReportPanel>()) {
    panel->Init({}, {this, &DiscoverReportDialog::ReportAllDiscovery});
    panel->Show(CountOf(unreported), DiscoveryAward::Of(unreported));
  }
}

void DiscoverReportDialog::Report_(const Texts& discoveries) {
  if (!DiscoveryAward::IsPaidHere()) {
    QuestDialog::CreateMe(Refusal_(), true, {this, &DiscoverReportDialog::OnNoReport});
    return;
  }
  const DiscoveryAward award = DiscoveryAward::Of(discoveries);
  for (const std::string& id : discoveries) MyFleetData().ReportDiscover(id);
  GameUtils::Mats gains{{GameConfig::GoldId, award.gold}, {GameConfig::AdvReputationId, award.reputation}};
  if (auto* friendship = GameConfig::NatinoFriendMatDic.Find(Global::GameWorldData->TownPort->nation))
    gains.Set(*friendship, award.friendship);
  GameUtils::GetMaterials(gains, true);
  SetGolds();
  OnNoReportClick();
}

void DiscoverReportDialog::OnNoReport() {
  discoveryReport->Kill();
  Kill();
}

BuildingDialog::Talks PalaceReportDialog::Refusal_() const {
  Talks talks = Talk(DiffNationTalk);
  talks.at(0).name = curTalk.name;
  return talks;
}
