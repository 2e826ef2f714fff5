/*
 * Carries out the player's taps in the tavern store. A purchase or paid renewal first goes through
 * the checks that can refuse it, then takes the payment, and only then changes the store. Missing
 * carrots lead from a hint panel to the exchange panel and on to a request to the server; any
 * other missing material leads to a choice box and a sailor panel. The offers and the renewal
 * count live in the player's StoreMgr, and nothing is kept here.
 */
#include "game/fleet/KeldPubStoreTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldStoreMgr.h"
#include "net/transport/KeldNetMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"
#include "ui/map/hud/CarrotExchangeHintPanel.h"
#include "ui/map/hud/CarrotExchangePanel.h"
#include "ui/sailor/KeldSailorGeneralPanel.h"

namespace KeldSea {

void KeldPubStoreTools::BuyStoreGood(const Shared<KeldPubGoodData>& goodData) {
  auto& goods = KeldPlayerGameData::Me->StoreMgr->AllGoods;
  // Looks for the offer itself, not for its item id: one that a panel still holds after a renewal
  // is no longer in the list and must not be paid for.
  if (std::find(goods.begin(), goods.end(), goodData) == goods.end()) {
    KeldUIManager::MessageBox("购买失败，商品已经被刷新！", {}, "确认");
    return;
  }
  if (goodData->CheckSellOut()) return;  // tapped twice
  if (goodData->GoodsType == PubGoodsType::SailorFrag && KeldGameUtils::CheckPubStoreFragFull(goodData->Id))
    return;
  // Cost holds the price as a positive number, while CheckMat and UseMat take a signed change: a
  // price of 30 goes in as -30.
  auto& [mat, price] = goodData->Cost;
  if (!KeldGameUtils::CheckMat(mat, -price))
    return mat == KeldConfig::CarrotId ? ShowLackCarrort() : ShowLackEss();
  KeldGameUtils::UseMat(mat, -price, true);
  KeldGameUtils::GetMat(goodData->Mid, goodData->Count, true);
  goodData->SetSellOut();
}

void KeldPubStoreTools::RefreshGoods() {
  auto& store = *KeldPlayerGameData::Me->StoreMgr;
  // Asked before the carrots, so that a player with no renewals left is never charged.
  if (store.RefreshCount.Cur == 0) return;
  if (!KeldGameUtils::CheckMat(KeldConfig::CarrotId, -KeldConfig::RefreshStoreCost)) return ShowLackCarrort();
  KeldGameUtils::UseMat(KeldConfig::CarrotId, -KeldConfig::RefreshStoreCost, true);
  store.RefreshAllGoods();
}

void KeldPubStoreTools::ShowLackCarrort() {
  if (auto* panel = KeldUIManager::CreatePanel<CarrotExchangeHintPanel>())
    panel->ConfirmCb = [] { ShowExchangeCarrortPanel(); };
}

void KeldPubStoreTools::ShowLackEss() {
  KeldUIManager::MessageBoxChoice("精华不足，是否兑换精华？", [] { ShowEssExchange(); });
}

void KeldPubStoreTools::ShowEssExchange() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldSailorGeneralPanel>()) panel->Init({});
}

void KeldPubStoreTools::ShowExchangeCarrortPanel() {
  if (!KeldGameUtils::IsInPort()) {
    KeldUIManager::MessageBox("只有在港口内才能兑换胡萝卜", {}, "确认");
    return;
  }
  if (KeldStoreMgr::CheckCarrotFull()) return;
  if (KeldStoreMgr::GetGoldCarrort() == 0) return KeldUIManager::FloatingHint("金胡萝卜一根也没有");
  if (auto* panel = KeldUIManager::CreatePanel<CarrotExchangePanel>())
    panel->ConfirmCb = [] { OnExchangeCarrot(); };
}

void KeldPubStoreTools::OnExchangeCarrot() {
  // Goes up before the request is sent, so that it already covers the wait.
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "");
  KeldNetMgr::ExchangeCarrot();
}

}  // namespace KeldSea
