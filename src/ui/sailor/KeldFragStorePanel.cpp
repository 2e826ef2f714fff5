#include "ui/sailor/KeldFragStorePanel.h"

#include <utility>

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/SellEssPanel.h"
#include "ui/sailor/StoreGoodBuyPanel.h"
#include "ui/sailor/StoreGoodsItem.h"

namespace KeldSea {

static const char* const GoldFullHint = "金币已满，不可变卖精华";
static const MadeFrom<KeldFragStorePanel> madeKeldFragStorePanel{
    "Prefab/KeldSeaMod/UI/FragStore/FragStorePanel"};

static KeldPubStoreMgr& Store() {
  return *KeldPlayerGameData::Me->StoreMgr;
}

void KeldFragStorePanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  for (const char* rare : {"SS", "S", "A", "B"})
    ess_->Find(rare)->Find<Button>("btn_Add")->SetClick({this, &KeldFragStorePanel::OnGetFreag});
  btn_Refresh->SetClick({this, &KeldFragStorePanel::OnRefresh});
  btn_Refresh->SetSingle(true);
  btn_SellEss->SetClick({this, &KeldFragStorePanel::OnSellEss});
  Show();
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldFragStorePanel::OnSecondRefresh});
}

void KeldFragStorePanel::Show() {
  for (const char* rare : {"SS", "S", "A", "B"})
    ess_->Find(rare)->Find<Text>("num")->SetText(
        KeldGameUtils::GetSimpleNumStr(KeldGameUtils::GetEssenceCount(rare)));
  ShowGoods_();
  ShowRefresh_();
}

// The blocks stay while their number does: a finger may lie on one.
void KeldFragStorePanel::ShowGoods_() {
  auto& goods = Store().AllGoods;
  if (goods.size() != GoodsItems.size()) {
    for (auto& old : std::exchange(GoodsItems, {})) old->KillSelf();
    for (size_t i = 0; i < goods.size(); ++i) {
      GoodsItems.emplace_back(StoreGoodsItem::CreatMe(ts_ItemRoot.Get()));
      GoodsItems.back()->ClickCb = {this, &KeldFragStorePanel::OnGoodsClick};
      GoodsItems.back()->ShowCost();
    }
  }
  for (size_t i = 0; i < goods.size(); ++i) GoodsItems[i]->SetData(goods[i]);
}

void KeldFragStorePanel::ShowRefresh_() {
  std::string cost = ToText(KeldConfig::RefreshStoreCost);
  bool enough = KeldGameUtils::CheckMat(KeldConfig::CarrotId, -KeldConfig::RefreshStoreCost);
  txt_RefreshTime->SetText(LongExtend::ToHMS(Store().GetRefreshRemain()));
  txt_RefreshCount->SetText("(" + Store().RefreshCount.ToString() + ")");
  txt_RefreshCost->SetText(enough ? cost : KeldGameUtils::GetColorStr(cost, "FF0000"));
  btn_Refresh->SetInteractable(Store().RefreshCount.Cur != 0);
}

void KeldFragStorePanel::OnGoodsClick(const Good& good) {
  if (good->CheckSellOut()) return;
  auto* panel = KeldUIManager::CreatePanel<StoreGoodBuyPanel>();
  if (!panel) return;
  panel->SetSortingOrder(GetSortingOrder() + 1);
  panel->QuitCb = {this, &KeldFragStorePanel::Show};
  panel->SetData(good);
}

void KeldFragStorePanel::OnRefresh() {
  KeldPubStoreTools::RefreshGoods();
  Show();
}

void KeldFragStorePanel::OnSellEss() {
  if (KeldGameUtils::CheckMatFull(KeldConfig::GoldID))
    KeldUIManager::MessageBox(GoldFullHint, {}, "确认");
  else
    KeldUIManager::CreatePanel<SellEssPanel>();
}

void KeldFragStorePanel::OnGetFreag() {
  KeldPubStoreTools::ShowEssExchange();
}

void KeldFragStorePanel::OnSecondRefresh() {
  if (object()->Visible()) Show();
}

void KeldFragStorePanel::Kill(SimpleCallback cb) {
  KeldPanelBase::Kill(std::move(cb));
  if (KeldSeaDate::Me)
    KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldFragStorePanel::OnSecondRefresh});
}

}  // namespace KeldSea
