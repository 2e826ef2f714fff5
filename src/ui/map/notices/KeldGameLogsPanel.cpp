#include "ui/map/notices/KeldGameLogsPanel.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldSeason.h"
#include "game/task/KeldGameLogsData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/notices/KeldLogDetialPanel.h"

namespace KeldSea {

static const char* const ItemRes = "Prefab/KeldSeaMod/UI/Common/DairyInfoWeight";
static const MadeFrom<KeldLogItemWidget> madeItem{ItemRes};
static const MadeFrom<KeldGameLogsPanel> madeKeldGameLogsPanel{"Prefab/KeldSeaMod/UI/Common/Dairy"};

KeldLogItemWidget* KeldLogItemWidget::CreatMe(Object* parent, SimpleCallbackOf<const Entry&> clickCb) {
  auto* item = StagioUtils::CreateObjBinding<KeldLogItemWidget>(ItemRes, parent);
  item->SetCb(std::move(clickCb));
  item->btn_->SetClick({item, &KeldLogItemWidget::OnClick_});
  return item;
}

void KeldLogItemWidget::Show() {
  black_->SetActive(!LogData->IsWhite);
  white_->SetActive(LogData->IsWhite);
  new_->SetActive(!LogData->CheckRead());
  txt_Date->SetText(LogData->GetDateStr());
  txt_Thing->SetText(LogData->GetIntroInfo());
}

void KeldLogItemWidget::OnClick_() {
  ClickCb(LogData);
  Show();
}

void KeldGameLogsPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  GameLogsData = KeldPlayerGameData::Me->GameLogs;
  btn_Quit->SetClick({this, &KeldGameLogsPanel::OnExit});
  btn_ReadAll->SetClick({this, &KeldGameLogsPanel::OnReadAll});
  for (int i = 0; i < LogItemsCount; ++i)
    LogItems.emplace_back(
        KeldLogItemWidget::CreatMe(LogItemsFather.Get(), {this, &KeldGameLogsPanel::OnLogItemClick}));
  RefreshShow();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldGameLogsPanel::RefreshShow});
}

void KeldGameLogsPanel::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldGameLogsPanel::RefreshShow});
}

// The log begins with the oldest entry, the list ends with it.
void KeldGameLogsPanel::RefreshShow() {
  size_t empty = LogItems.size() - std::min(LogItems.size(), GameLogsData->GameLogs.size());
  for (size_t i = 0; i < LogItems.size(); ++i) {
    bool filled = i >= empty;
    LogItems[i]->object()->SetActive(filled);
    if (!filled) continue;
    LogItems[i]->SetData(GameLogsData->GameLogs[LogItems.size() - 1 - i]);
    LogItems[i]->Show();
  }
}

void KeldGameLogsPanel::ShowLogDetial(const Entry& entry) {
  entry->SetRead();
  if (entry->ID == KeldConfig::GameLogID_SeasonReport) {
    HidePanel();
    return KeldSeasonTools::ShowSeasonReport(false, {this, &KeldGameLogsPanel::ShowPanel});
  }
  if (auto* panel = KeldUIManager::CreatePanel<KeldLogDetialPanel>()) panel->SetData(entry);
}

void KeldGameLogsPanel::OnExit() {
  QuitCb();
  Kill();
}

void KeldGameLogsPanel::OnReadAll() {
  GameLogsData->ReadAllLogs();
  RefreshShow();
}

}  // namespace KeldSea
