#include "ui/map/hud/KeldRefillPanelBase.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const BuyStr = "购买{0}个";
static const char* const BuyDayStr = "({0}后补满次数)";
static const char* const FullHint = "当前{0}已超过上限，不能购买";

// The calendar stands while a panel is open, the refill goes on in real time.
void KeldRefillPanelBase::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Close->SetClick({this, &KeldRefillPanelBase::OnClose_});
  btn_Buy->SetClick({this, &KeldRefillPanelBase::OnBuy_});
  btn_Buy->SetSingle(true);
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &KeldRefillPanelBase::ShowInfo_});
  ShowInfo_();
}

void KeldRefillPanelBase::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &KeldRefillPanelBase::ShowInfo_});
}

void KeldRefillPanelBase::ShowInfo_() {
  Stock stock = GetStock_();
  std::string count = ToText(stock.count);
  if (stock.full) count = KeldGameUtils::GetColorStr(count, KeldConfig::PositiveCol);
  txt_Num->SetText(Format("{0}/{1}", count, stock.max));
  txt_Recover->SetText(stock.full ? stock.fullInfo : stock.recover);
  txt_Hint->SetText(stock.hint);
  txt_BuyNum->SetText(stock.buys.ToString());
  bool missing = stock.buys.Cur < stock.buys.Max;
  txt_BuyDay->SetText(missing ? Format(BuyDayStr, LongExtend::ToHM_CN(stock.buysRefill)) : "");
  std::string price = ToText(stock.buyPrice);
  bool enough = KeldGameUtils::CheckMat(KeldConfig::CarrotId, -stock.buyPrice);
  txt_BuyPrice->SetText(enough ? price : KeldGameUtils::GetColorStr(price, KeldConfig::NegativeCol));
  txt_BuyCount->SetText(Format(BuyStr, stock.buyCount));
  ShowUses_();
}

void KeldRefillPanelBase::OnBuy_() {
  Stock stock = GetStock_();
  if (stock.buys.Cur == 0) return KeldUIManager::FloatingHint("可购买次数不足，不能购买");
  if (stock.full) return KeldUIManager::FloatingHint(Format(FullHint, stock.name));
  if (KeldGameUtils::CheckMat(KeldConfig::CarrotId, -stock.buyPrice)) {
    KeldGameUtils::UseMat(KeldConfig::CarrotId, -stock.buyPrice, true);
    Buy_();
    return ShowInfo_();
  }
  KeldPubStoreTools::ShowLackCarrort();
  Kill();
}

void KeldRefillPanelBase::OnClose_() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
