// The refill of wallets and policy books, the two currencies of action: one wallet an hour and one book each
// half hour, up to 30, and five purchases of each a day. The amounts themselves lie in KeldPlayerRoleData.
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Single.h"

namespace KeldSea {

class KeldPolicyData : public DataSaveBase, public ITimeRefresh {
 public:
  static constexpr const char* ConvertSelectKey = "ConvertSelectKey";
  static constexpr int WalletBuyMax = 5, PolicyBuyMax = 5;
  static constexpr int WalletAddTime = 3600, PolicyAddTime = 1800;

  inline static Single<KeldPolicyData> me;

  KeldPolicyData();
  explicit KeldPolicyData(const Json& data);
  ~KeldPolicyData() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;

  long long WalletTimeTag = 0;
  PairDataInt WalletBuyCount{WalletBuyMax, WalletBuyMax};
  long long WalletBuyTimeTag = 0, PolicyTimeTag = 0;
  PairDataInt PolicyBuyCount{PolicyBuyMax, PolicyBuyMax};
  long long PolicyBuyTimeTag = 0;

  void RefreshWallet();
  void RefreshWalletBuy();
  void RefreshPolicy();
  void RefreshPolicyBuy();
  long long GetWalletRemainAddDay() const;  // seconds, here and below
  long long GetPolicyRemainAddDay() const;
  long long GetBuyWalletRemainTime() const;
  long long GetBuyPolicyRemainTime() const;
  void BuyWallet();
  void BuyPolicy();

  // Rarities whose drawn fragments turn into essence at once. A setting of this device, not of the save.
  std::string GetConvertStr() const;
  void SetConverStr(const std::string& text);
};

}  // namespace KeldSea
