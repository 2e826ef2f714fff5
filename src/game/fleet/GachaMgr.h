// Draws of sailors. A run of 49 draws without SS makes the next one SS, a run of 9 without S makes it S; one
// normal draw is free each 12 hours, and five a day are paid in gold. Draws have random streams of their own,
// so a reload gives the same sailor. Prices and what a result grants belong to the callers.
#pragma once

#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Dic.h"
#include "game/fleet/GachaSailorData.h"

namespace KeldSea {

class GachaMgr : public DataSaveBase, public ITimeRefresh {
 public:
  using Pool = std::vector<GachaSailorData>;
  static constexpr int LowCountMax = 49, HighCountMax = 4, SCountMax = 9, GoldDrawMaxCount = 5;

  GachaMgr();
  explicit GachaMgr(const Json& data);
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;
  void RefreshTimeData(int) override {}
  void RefreshRealTimeData(long long timeTag) override;

  Dic<std::string, int> SSDropRat{{"t1", 8000}, {"t0", 2000}};
  Dic<std::string, Pool> AllSailorPool;     // by rarity
  Dic<std::string, Pool> SClassSailorPool;  // SS sailors by class
  Pool T0SailorPool;
  int NoSSCardCount = 0, NoT0CardCount = 0, NoSCount = 0;
  int IsFree = 1;
  long long FreeTimeTag = 0;
  PairDataInt GoldDrawCount{GoldDrawMaxCount, GoldDrawMaxCount};
  long long GoldRefreshTag = 0;

  GachaSailorData DrawOneCard();
  std::vector<GachaSailorData> DrawCards(int n);
  GachaSailorData GoldDrawCard();
  // One plain draw on the generator as it stands; it gives fragments.
  GachaSailorData DropNormal() const;
  GachaSailorData EncounterDrawCard() const { return DropNormal(); }

  bool CheckFree() const { return IsFree == 1; }
  void UseFree();
  void ResetFree() { IsFree = 1; }
  void IntPointRefresh() { IsFree = 1; }
  void CheckNormalRefresh();
  long long GetRefreshRemain() const;  // seconds

  bool CheckHaskGoldDraw() const { return GoldDrawCount.Cur > 0; }
  void UseDrawCount();
  void RecoverGoldDrawCount() { GoldDrawCount.SetCurMax(); }
  void CheckGoldDrawRefresh();
  long long GetGoldDrawRefreshRemain() const;
  void Debug_PrintAllCards_() const;

 private:
  void InitPool_();
  GachaSailorData DrawSS_() const;
  GachaSailorData Draw_() const;
  void Count_(const GachaSailorData& result);
};

}  // namespace KeldSea
