#include "ui/sailor/KeldSailorGeneralPanel.h"

#include <utility>

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldFilterWidget.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorDetailPanel.h"
#include "ui/sailor/KeldSailorRecordPanel.h"

namespace KeldSea {

static const Dic<std::string, std::string> FilterDic{{"All", "全部"}, {"Free", "闲置"}, {"SS", "SS"},
                                                     {"S", "S"},      {"A", "A"},       {"B", "B"}};
static const MadeFrom<KeldSailorGeneralPanel> madeKeldSailorGeneralPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorAllPanel"};

void KeldSailorGeneralPanel::Init(SimpleCallback exitCb) {
  ExitCb = std::move(exitCb);
  SetSortingOrder(61);
  btn_Return->SetClick({this, &KeldSailorGeneralPanel::OnRetrunClick});
  btn_Story->SetClick({this, &KeldSailorGeneralPanel::OnStoryClick});
  InitSailors();
  FilterWidget = KeldFilterWidget::CreatMe(filterSpot_.Get(), FilterDic,
                                           {this, &KeldSailorGeneralPanel::ShowFilterSailor});
}

bool KeldSailorGeneralPanel::CheckShowCap(const std::string& sailorId) {
  return KeldPlayerRoleData::me->CheckOwnSailor(sailorId) ||
         KeldPlayerRoleData::me->SailorMatCount(sailorId) > 0;
}

// --- The cards

KeldAtlasSailorWidget* KeldSailorGeneralPanel::AddCard_(const std::string& id) {
  auto* card = KeldAtlasSailorWidget::CreatMe(grid_.Get());
  card->SetSailorData(id);
  card->SetShowPart(true);
  card->ClickCb = {this, &KeldSailorGeneralPanel::OnSailorWidgetClick};
  WidgetList.emplace_back(card);
  return card;
}

void KeldSailorGeneralPanel::InitSailors() {
  tLog::Log("刷新海员", "", 3);
  for (auto& old : std::exchange(WidgetList, {})) old->KillSelf();
  auto owned = KeldPlayerGameData::Me->GetAllSailors(), heardOf = KeldGameUtils::GetDiscoveredSailor();
  KeldGameUtils::SortMySailor(owned);
  KeldGameUtils::SortUngetSailor(heardOf);
  for (auto& sailor : owned) {
    auto* card = AddCard_(sailor->id);
    card->SetShowDot([sailor] { return KeldSailorProgressMgr::CheckSailorShowRedDot(sailor); });
    if (sailor->CheckOccupy()) card->SetLocal(true, KeldStrUtils::GetSailorAllotStr(*sailor));
  }
  for (auto& sailor : heardOf) AddCard_(sailor->id)->SetUnget(true);
  ShowCount_();
}

void KeldSailorGeneralPanel::ShowCount_() {
  txt_Count->SetText(Format("{0}/{1}", KeldPlayerGameData::Me->GetAllSailors().size(), WidgetList.size()));
}

void KeldSailorGeneralPanel::ShowFilterSailor(const std::string& key) {
  for (auto& card : WidgetList) {
    auto sailor = card->GetSailorData();
    card->object()->SetActive(key == "All" ||
                              (key == "Free" ? !sailor->CheckOccupy() : sailor->cfg.rare == key));
  }
}

// --- The ways on

void KeldSailorGeneralPanel::OnSailorWidgetClick(KeldAtlasSailorWidget* card) {
  DetailPanel = KeldUIManager::CreatePanel<KeldSailorDetailPanel>();
  if (!DetailPanel) return;
  object()->SetActive(false);
  bool owned = KeldPlayerRoleData::me->CheckOwnSailor(card->SailorId);
  DetailPanel->InitMod(card->SailorId, owned ? SailorDetailModType::Normal : SailorDetailModType::Frag);
  DetailPanel->SetSortingOrder(GetSortingOrder() + 1);
  DetailPanel->CloseCb = {this, &KeldSailorGeneralPanel::OnDetailPanelClose};
  DetailPanel->RefreshSailorCb = {this, &KeldSailorGeneralPanel::RefreshShow};
}

void KeldSailorGeneralPanel::OnDetailPanelClose() {
  std::erase_if(WidgetList, [](auto& card) {
    bool gone = !CheckShowCap(card->SailorId);
    if (gone) card->KillSelf();
    return gone;
  });
  for (auto& card : WidgetList) {
    card->RefreshInfo();
    card->SetUnget(!KeldPlayerRoleData::me->CheckOwnSailor(card->SailorId));
  }
  ShowCount_();
  FilterWidget->ShowCur();
  object()->SetActive(true);
}

void KeldSailorGeneralPanel::RefreshShow() {
  object()->SetActive(true);
  InitSailors();
  FilterWidget->ShowCur();
}

void KeldSailorGeneralPanel::OnStoryClick() {
  auto* record = KeldUIManager::CreatePanel<KeldSailorRecordPanel>();
  if (!record) return;
  object()->SetActive(false);
  record->ExitCb = {this, &KeldSailorGeneralPanel::OnRecordPanelClose};
}

void KeldSailorGeneralPanel::OnRetrunClick() {
  ExitCb();
  Kill();
}

}  // namespace KeldSea
