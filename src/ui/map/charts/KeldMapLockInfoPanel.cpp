#include "ui/map/charts/KeldMapLockInfoPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

static const MadeFrom<KeldMapLockInfoPanel> madeKeldMapLockInfoPanel{
    "Prefab/KeldSeaMod/UI/Map/MapLockMention"};

void KeldMapLockInfoPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Main->OnClick({this, &KeldMapLockInfoPanel::Confirm});
}

void KeldMapLockInfoPanel::SetData(const std::string& areaId) {
  auto& region = KeldConfig::KXRegionCfg[areaId];
  auto* rank = KeldConfig::KXRankCfg.Find(KeldConfig::KXLvRankDic.Get(region.Str("condition")));
  auto* task = KeldConfig::KXMainTaskCfg.Find(region.Str("task"));
  txt_Title->SetText(rank ? Format("·声望达到【{0}】", rank->Str("title")) : "");
  txt_Task->SetText(task ? Format("·完成主线剧情【{0}】", task->Str("title")) : "");
}

}  // namespace KeldSea
