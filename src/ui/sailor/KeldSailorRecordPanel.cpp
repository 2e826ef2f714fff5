#include "ui/sailor/KeldSailorRecordPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldFilterWidget.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorDetailPanel.h"

namespace KeldSea {

static const Dic<std::string, std::string> RecordFilterDic{
    {"All", "全部"}, {"SS", "SS"}, {"S", "S"}, {"A", "A"}, {"B", "B"}};
static const char* const NumStr = "<color=#59FF47>{0}</color>/{1}";
static const MadeFrom<KeldSailorRecordPanel> madeKeldSailorRecordPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorRecordPanel"};

void KeldSailorRecordPanel::Init() {
  SetSortingOrder(61);
  btn_Return->SetClick({this, &KeldSailorRecordPanel::OnRetrunClick});
  InitSailors_();
  FilterWidget = KeldFilterWidget::CreatMe(filterSpot_.Get(), RecordFilterDic,
                                           {this, &KeldSailorRecordPanel::ShowFilterSailor});
}

void KeldSailorRecordPanel::InitSailors_() {
  std::vector<Shared<KeldSailorData>> sailors;
  for (auto& [id, row] : KeldConfig::KXSailorCfg)
    sailors.push_back(KeldPlayerRoleData::me->CheckOwnSailor(id) ? KeldPlayerGameData::Me->GetMySailorData(id)
                                                                 : std::make_shared<KeldSailorData>(id));
  SailorSort(sailors);
  for (auto& sailor : sailors) {
    auto* card = KeldAtlasSailorWidget::CreatMe(grid_.Get());
    card->SetSailorData(sailor->id);
    card->SetUnRecord(!KeldPlayerRoleData::me->CheckOwnSailor(sailor->id));
    card->ClickCb = {this, &KeldSailorRecordPanel::OnSailorWidgetClick};
    WidgetList.emplace_back(card);
  }
  txt_Count->SetText(
      Format(NumStr, KeldPlayerGameData::Me->GetAllSailors().size(), KeldConfig::KXSailorCfg.Count()));
}

// By rarity, and in each those first who sail with the player.
void KeldSailorRecordPanel::SailorSort(std::vector<Shared<KeldSailorData>>& sailors) {
  static const Dic<std::string, int> Ranks{{"B", 0}, {"A", 1}, {"S", 2}, {"SS", 3}};
  auto key = [](const KeldSailorData& sailor) {
    return Ranks.Get(sailor.cfg.rare) * 2 + KeldPlayerRoleData::me->CheckOwnSailor(sailor.id);
  };
  std::stable_sort(sailors.begin(), sailors.end(), [&](auto& a, auto& b) { return key(*a) > key(*b); });
}

void KeldSailorRecordPanel::ShowFilterSailor(const std::string& key) {
  for (auto& card : WidgetList)
    card->object()->SetActive(key == "All" || KeldConfig::KXSailorCfg[card->SailorId].Str("rare") == key);
}

void KeldSailorRecordPanel::OnSailorWidgetClick(KeldAtlasSailorWidget* card) {
  DetailPanel = KeldUIManager::CreatePanel<KeldSailorDetailPanel>();
  if (!DetailPanel) return;
  object()->SetActive(false);
  DetailPanel->InitMod(card->SailorId, SailorDetailModType::Preview);
  DetailPanel->SetSortingOrder(GetSortingOrder() + 1);
  DetailPanel->CloseCb = {this, &KeldSailorRecordPanel::OnDetailPanelClose};
}

void KeldSailorRecordPanel::OnDetailPanelClose() {
  for (auto& card : WidgetList) card->RefreshInfo();
  object()->SetActive(true);
}

void KeldSailorRecordPanel::OnRetrunClick() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
