#include "ui/map/charts/SeaInfoWidget.h"

#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "game/sea/KeldMapData.h"
#include "game/trade/KeldTradeCalculator.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/widgets/LongPressWidget.h"

namespace KeldSea {

static const MadeFrom<SeaInfoWidget> madeSeaInfoWidget{SeaInfoWidget::Res};

SeaInfoWidget* SeaInfoWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<SeaInfoWidget>(Res, parent);
}

void SeaInfoWidget::Init() {
  auto* press = risk_->Add<LongPressWidget>();
  press->LongPressCb = {this, &SeaInfoWidget::ShowRiskInfo_};
  press->ExitLongPressCb = {this, &SeaInfoWidget::CloseRiskInfo_};
}

void SeaInfoWidget::RefreshData(const Shared<KeldMapData>& mapData) {
  CurMapData = mapData;
  if (!mapData) return;
  txt_Explore->SetText(Utils::GetPercentStr(mapData->GetExploreRat(), 0));
  txt_Risk->SetText(KeldStrUtils::GetRiskPercentStr(mapData->MapId));
  txt_Island->SetText(Format("{0}/{1}", mapData->GetVisitedPorts().size(), mapData->AreaPorts.size()));
  auto risks = KeldTradeCalculator::GetMapRiskDic(mapData->MapId);
  for (const char* risk : {"PirateFleet", "PiratePort", "EnemyPort", "NeutralPort"})
    riskInfo_->Find(risk)->SetActive(risks.Has(risk));
  bool isOpen = mapData->CheckOpenPrice();
  noPrices_->SetActive(!isOpen);
  prices_->SetActive(isOpen);
  if (!isOpen) return;
  for (auto& [goods, price] : mapData->GoodPrices)
    prices_->Find(goods)->Find<Text>("info")->SetText(KeldStrUtils::GetGoodPriceTypeStr(price));
}

void SeaInfoWidget::ShowRiskInfo_(Object*) {
  riskInfo_->SetActive(CurMapData && KeldTradeCalculator::GetMapTradeRisk(CurMapData->MapId) > 0);
}

}  // namespace KeldSea
