#include "ui/port/PriceInfoDialog.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const MadeFrom<MapGoodsPrice> madeMapGoodsPrice{MapGoodsPrice::ResPath};
static const MadeFrom<MapTreasurePrice> madeMapTreasurePrice{MapTreasurePrice::ResPath};

// A line for each kind of goods that this sea knows.
MapGoodsPrice* MapGoodsPrice::CreatMe(Object* parent, const KeldMapData& mapData) {
  auto* widget = StagioUtils::CreateObjBinding<MapGoodsPrice>(ResPath, parent);
  Object* list = widget->object()->Find("root/BizInfo");
  for (Object* line : list->Children()) line->SetActive(mapData.GoodPrices.Has(line->Name()));
  for (auto& [kind, factor] : mapData.GoodPrices)
    if (Object* line = list->FindOptional(kind)) {
      line->Find<Text>("name")->SetText(KeldConfig::KXGoodsTypeCfg[kind].Str("good"));
      line->Find<Text>("info")->SetText(KeldStrUtils::GetGoodPriceTypeStr(factor));
    }
  return widget;
}

MapTreasurePrice* MapTreasurePrice::CreatMe(Object* parent, Shared<KeldMapData> mapData) {
  auto* widget = StagioUtils::CreateObjBinding<MapTreasurePrice>(ResPath, parent);
  widget->MapData = std::move(mapData);
  return widget;
}

PriceInfoDialog* PriceInfoDialog::CreatMe(Object* parent, Shared<KeldPortData> portData,
                                          SimpleCallback quitCb) {
  auto* dialog = Make_<PriceInfoDialog>("PriceInfoDialog", parent, std::move(quitCb));
  dialog->mapData = KeldWorldData::me->GetSeaById(portData->PortMap);
  dialog->mapName = KeldConfig::KXMapCfg[portData->PortMap].Str("name");
  dialog->mapData->CheckOpenPrice() ? dialog->ShowGoodsPrice() : dialog->ShowBuyTalk();
  return dialog;
}

void PriceInfoDialog::ShowBuyTalk() {
  Say_(KeldGameUtils::GetKXNpcTalk(OpenTalk).GetMessageFormat({mapName, ToText(KeldConfig::MapPrceInfoCost)}),
       {this, &PriceInfoDialog::OnOpenTalkEnd});
}

void PriceInfoDialog::OnOpenTalkEnd() {
  if (Spot_())
    KeldTalkChoice_Two::CreateMe(Spot_(), {this, &PriceInfoDialog::OnCancelBuy},
                                 {this, &PriceInfoDialog::OnBuyPriceInfo}, "离开", "购买情报", true);
}

void PriceInfoDialog::OnBuyPriceInfo() {
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -KeldConfig::MapPrceInfoCost))
    return SayAndQuit_(LackGoldTalk);
  KeldGameUtils::UseMat(KeldConfig::GoldID, -KeldConfig::MapPrceInfoCost, true);
  mapData->OpenPriceInfo();
  ShowGoodsPrice();
}

void PriceInfoDialog::ShowGoodsPrice() {
  Say_(KeldGameUtils::GetKXNpcTalk(GoodPriceTalk).GetMessageFormat({mapName}),
       {this, &PriceInfoDialog::CreatGoodsInfo});
}

void PriceInfoDialog::CreatGoodsInfo() {
  if (Spot_())
    KeldTalkChoice_One::CreateMe(MapGoodsPrice::CreatMe(Spot_(), *mapData)->GetSpot(),
                                 {this, &PriceInfoDialog::Quit}, "离开", true);
}

}  // namespace KeldSea
