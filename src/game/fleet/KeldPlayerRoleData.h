// The player's collection of sailors, owned or known by fragments, and the personal currencies: carrots,
// wallets, policy books and essences. It is saved beside the game, since the server changes it too: each
// answer with a new "prdata" replaces the whole record. Callers test before they spend; a failed spend
// changes nothing.
#pragma once

#include <memory>
#include <string>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class KeldRoleData : public DataSaveBase {
 public:
  explicit KeldRoleData(const std::string& cid);
  explicit KeldRoleData(const Json& data) { KeldRoleData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string Cid;
  PairDataInt FragNum;
  int Own = 0;

  bool CheckOwn() const { return Own == 1; }
  void Gain();
  void Resolve();
  void AddEss(int n) { FragNum.AddCur(n); }
  void UseEss(int n);
};

class KeldPlayerRoleData : public DataSaveBase {
 public:
  static const Dic<std::string, std::string> EssSaveDic;  // save key -> essence
  inline static Single<KeldPlayerRoleData> me;

  explicit KeldPlayerRoleData(const Json& data);
  ~KeldPlayerRoleData() override { me.Leave(this); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Dic<std::string, PairDataInt> EssMatsDic;
  PairDataInt CarrotCount;
  Dic<std::string, Shared<KeldRoleData>> AllRolesDic;
  int Wallet = 0, PolicyBook = 0;

  // --- Sailors
  bool CheckOwnSailor(const std::string& id) const;
  void GainSailor(const std::string& id);
  void ResolveSailor(const std::string& id);
  void AddSailorMat(const std::string& id, int n);
  int SailorMatCount(const std::string& id) const;
  bool CheckSailorMat(const std::string& id, int n) const;
  void UseSailorMat(const std::string& id, int n);
  bool CheckSailorFragFull(const std::string& id) const;  // 500 or more
  bool CheckAnySailorFragFull() const;

  // --- Currencies. Wallets and policy books may pass 30 with one addition.
  void AddWallet(int n);
  void UseWallet(int n);
  bool CheckWalletFull() const;
  void AddPolicy(int n);
  void UsePolicy(int n);
  bool CheckPolicyFull() const;
  void AddCarrot(int n) { CarrotCount.AddCur(n); }
  void UseCarrot(int n);
  void AddEssMate(const std::string& id, int n);
  void UseEssMate(const std::string& id, int n);
  int GetEssMatCount(const std::string& id) const;
  bool CheckEnough(const PairDataInt& pair, int n) const { return pair.Cur >= n; }
  void OnNewGame();

 private:
  KeldRoleData* Role_(const std::string& id, bool log) const;
};

}  // namespace KeldSea
