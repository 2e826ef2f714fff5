#include "ui/sailor/StoreGoodBuyPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/state/KeldGameUtils.h"
#include "ui/sailor/StoreGoodsItem.h"

namespace KeldSea {

static const MadeFrom<StoreGoodBuyPanel> madeStoreGoodBuyPanel{
    "Prefab/KeldSeaMod/UI/FragStore/PurchasePanel"};

void StoreGoodBuyPanel::Init() {
  btn_Cancel->SetClick({this, &StoreGoodBuyPanel::OnCancel});
  btn_Buy->SetClick({this, &StoreGoodBuyPanel::OnBuy});
}

void StoreGoodBuyPanel::SetData(const Shared<KeldPubGoodData>& good) {
  GoodsData = good;
  auto* item = StoreGoodsItem::CreatMe(GoodsItemPos.Get());
  item->ShowInfo();
  item->SetData(good);
  auto& [mat, price] = good->Cost;
  std::string cost = ToText(price);
  img_Cost->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[mat].Str("icon"));
  txt_CostCount->SetText(KeldGameUtils::CheckMat(mat, -price) ? cost
                                                              : KeldGameUtils::GetColorStr(cost, "FF0000"));
}

void StoreGoodBuyPanel::OnBuy() {
  Kill();
  KeldPubStoreTools::BuyStoreGood(GoodsData);
  QuitCb();
}

}  // namespace KeldSea
