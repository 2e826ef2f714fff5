// Keeps the computer nations of the world: makes those of a new game, runs their day, answers look-ups by id,
// and remembers the ones that have lost everything until the player has taken the reward.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

namespace KeldSea {

class FactionBase;

class FactionManager : public DataSaveBase {
 public:
  using Faction = Shared<FactionBase>;

  static constexpr const char* FactionType_AI = "0";
  static constexpr const char* FactionType_Pairte = "1";
  static constexpr const char* FactionType_City = "2";
  static constexpr const char* FactionType_Fish = "3";
  static constexpr const char* FactionType_Hold = "4";

  inline static Single<FactionManager> me;
  Single<FactionManager>::Seat Seat_{me, this};

  FactionManager();
  explicit FactionManager(const Json& data);
  ~FactionManager() override;
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  Dic<std::string, Faction> WorldNpcFactions;  // they act in this order
  Dic<std::string, int> LossFactions;          // 1 when the reward has been taken

  Faction CreateFaction(const std::string& factionId);  // none when it is there already
  static Faction CreateFactionObj(const std::string& fId);
  void LoadFaction(const Json& fsave);
  Faction GetFactionObj(const std::string& fId) const;
  bool CheckHasFaction(const std::string& fId) const { return WorldNpcFactions.Has(fId); }
  std::vector<Faction> SelectFactionsByType(const std::string& ftype) const;
  int GetFactionForPlayerFriend(const std::string& faction) const;
  bool OpenFactionAction(const std::string& factionId);
  void FactionDailyUpdate();

  void DestoryFaction(const std::string& factionId, bool addLoss);
  void AddLossFaction(const std::string& factionId);
  bool CheckLossFaction(const std::string& factionId) const { return LossFactions.Has(factionId); }
  bool CheckLossFactionReward(const std::string& factionId) const {
    return LossFactions.Get(factionId, 1) == 0;
  }
  void GainFactionReward(const std::string& factionId);

 private:
  void InitOriginalFactions_();
};

}  // namespace KeldSea
