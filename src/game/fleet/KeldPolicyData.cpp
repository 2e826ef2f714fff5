/*
 * Turns elapsed time into wallets, policy books and daily purchases. Each refresh compares a time
 * tag with the clock through TimeTagTools, then fills the stock in KeldPlayerRoleData or resets
 * the purchase count held here. KeldPlayerRoleData::me must therefore be set before a refresh or a
 * purchase. The tags are saved, so time away from the game counts as well.
 */
#include "game/fleet/KeldPolicyData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/TimeTagTools.h"
#include "engine/service/Settings.h"
#include "game/fleet/KeldPlayerRoleData.h"

namespace KeldSea {

KeldPolicyData::KeldPolicyData() {
  me = this;
  // The tags start at the present, so the first wallet comes a full WalletAddTime after creation.
  WalletTimeTag = WalletBuyTimeTag = PolicyTimeTag = PolicyBuyTimeTag = TimeTagTools::GetTimeTag();
}

KeldPolicyData::KeldPolicyData(const Json& data) {
  KeldPolicyData::InitFromJson(data);
  me = this;
}

void KeldPolicyData::InitFromJson(const Json& data) {
  WalletTimeTag = data["wallettime"].AsLong();
  // A save without the count gets all five purchases.
  WalletBuyCount = {data.Int("walletbuyc", WalletBuyMax), WalletBuyMax};
  WalletBuyTimeTag = data["wbbuy"].AsLong();
  PolicyTimeTag = data["policytime"].AsLong();
  PolicyBuyCount = {data.Int("policybuyc", PolicyBuyMax), PolicyBuyMax};
  PolicyBuyTimeTag = data["pbbuy"].AsLong();
}

Json KeldPolicyData::SaveToJson() {
  return Json::Object({{"wallettime", WalletTimeTag},
                       {"walletbuyc", WalletBuyCount.Cur},
                       {"wbbuy", WalletBuyTimeTag},
                       {"policytime", PolicyTimeTag},
                       {"policybuyc", PolicyBuyCount.Cur},
                       {"pbbuy", PolicyBuyTimeTag}});
}

void KeldPolicyData::RefreshRealTimeData(long long) {
  RefreshWallet();
  RefreshWalletBuy();
  RefreshPolicy();
  RefreshPolicyBuy();
}

// The tag moves on even when nothing fits, so time spent with a full stock is not saved up.
static int Refill(int period, long long& tag, int held, int most) {
  // Three hours with 29 of 30 wallets give min(3, 1) = 1. A stock above the maximum gives a
  // negative number, such as -4 for 34 of 30, so callers add only from 1 up.
  return static_cast<int>(std::min<long long>(TimeTagTools::GetTimeTagCount(period, tag), most - held));
}

void KeldPolicyData::RefreshWallet() {
  auto& role = *KeldPlayerRoleData::me;
  int count = Refill(WalletAddTime, WalletTimeTag, role.Wallet, KeldConfig::WalletMax);
  if (count >= 1) role.AddWallet(count);
}

void KeldPolicyData::RefreshPolicy() {
  auto& role = *KeldPlayerRoleData::me;
  int count = Refill(PolicyAddTime, PolicyTimeTag, role.PolicyBook, KeldConfig::PolicyMax);
  if (count >= 1) role.AddPolicy(count);
}

static void ResetAtDayPoint(PairDataInt& purchases, long long& tag) {
  // Several missed days fill the purchases once; they do not add up.
  if (TimeTagTools::GetIntTimeTagCount(KeldConfig::TFHour, tag) > 0) purchases.SetCurMax();
}
void KeldPolicyData::RefreshWalletBuy() {
  ResetAtDayPoint(WalletBuyCount, WalletBuyTimeTag);
}
void KeldPolicyData::RefreshPolicyBuy() {
  ResetAtDayPoint(PolicyBuyCount, PolicyBuyTimeTag);
}

long long KeldPolicyData::GetWalletRemainAddDay() const {
  // Falls below zero once more than an hour has passed since the tag, so call RefreshWallet first.
  return WalletTimeTag + WalletAddTime - TimeTagTools::GetTimeTag();
}
long long KeldPolicyData::GetPolicyRemainAddDay() const {
  return PolicyTimeTag + PolicyAddTime - TimeTagTools::GetTimeTag();
}
long long KeldPolicyData::GetBuyWalletRemainTime() const {
  return TimeTagTools::GetIntPointTimeRemain(KeldConfig::TFHour);
}
long long KeldPolicyData::GetBuyPolicyRemainTime() const {
  return GetBuyWalletRemainTime();
}

void KeldPolicyData::BuyWallet() {
  // Callers must test the purchases left and the room in the stock first: the purchase is counted
  // before AddWallet, which refuses when the stock is full.
  WalletBuyCount.AddCur(-1);
  KeldPlayerRoleData::me->AddWallet(KeldConfig::WalletBuyCount);
}

void KeldPolicyData::BuyPolicy() {
  PolicyBuyCount.AddCur(-1);
  KeldPlayerRoleData::me->AddPolicy(KeldConfig::PolicyBuyCount);
}

std::string KeldPolicyData::GetConvertStr() const {
  return Settings::GetString(ConvertSelectKey);
}
void KeldPolicyData::SetConverStr(const std::string& text) {
  Settings::SetString(ConvertSelectKey, text);
}

}  // namespace KeldSea
