// The formulas of land battles and landings: how strong captains, soldiers, elites and monsters are, what
// morale and troop types are worth, what a landing eats and costs, and what its events bring.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"

namespace KeldSea {

class PairDataInt;
class KeldSailorData;
class LandExploreBattleTeam;
class LandExploreTeamData;
class LandNpcData;

enum class NpcAtkType;

class LandSailorCalculator {
 public:
  static int CalculateSailorHP(const KeldSailorData& sailorData);
  static int CalculateSailorAtk(const KeldSailorData& sailorData);
};

class LandSoliderCalculator {  // under a captain, or under none
 public:
  static int CalculateSoliderHP(const KeldSailorData* sailorData, const std::string& sid, int lv);
  static int CalculateSoliderHP(const std::string& capId, const std::string& sid, int lv);
  static int CalculateSoliderAtk(const KeldSailorData* sailorData, const std::string& sid, int lv);
  static int CalculateSoliderAtk(const std::string& capId, const std::string& sid, int lv);
  static int CalculateSoliderArmor(const KeldSailorData* sailorData, const std::string& sid, int lv);
  static int CalculateSoliderArmor(const std::string& capId, const std::string& sid, int lv);
  static int CalculatSoldierDeltaHP(const std::string& sid, int lv);  // gain of the next level
  static int CalculatSoldierDeltaAtk(const std::string& sid, int lv);
};

class LandEliteCalculator {
 public:
  static int CalculateEliteHP(const std::string& eliteId, int lv);
  static int CalculateEliteAtk(const std::string& eliteId, int lv);
  static int CalculateEliteAmr(const std::string&, int) { return 0; }
};

class LandMonsterCalculator {
 public:
  static int CalculateMonsterHP(const std::string& monsterId, int lv);
  static int CalculateMonsterAtk(const std::string& monsterId, int lv);
  static int CalculateMonsterArmor(const std::string& monsterId, int lv);
};

class KeldLandCalculator {
 public:
  using Sailor = Shared<KeldSailorData>;
  using Teams = std::vector<Shared<LandExploreBattleTeam>>;

  static int GetStartEnergy();
  static Sailor GetMySailorData(const std::string& capId);  // a fresh record for one that isn't owned
  static float GetMoraleRat(const PairDataInt& morale);
  static float GetMoraleEffectRat(const PairDataInt& morale);  // 0 at full morale, -0.6 at none

  // --- Fighters
  static Shared<LandNpcData> GetTroopData(const std::string& npcid, int lv);
  static Shared<LandNpcData> GetEliteData(const std::string& npcid, int lv);
  static Shared<LandNpcData> GetCapData(const std::string& capId);
  static Shared<LandNpcData> GetSailorTroopData(const std::string& capId, const std::string& npcid, int lv);

  // --- Costs
  static int GetTeamDayFoodLoss(int soliderC, float saveFoodRat);
  static int GetLandFoodLoos(int foodLossCount) { return foodLossCount; }
  static int GetLandSoliderLoos(int soliderLossCount);
  static int GetSoldierMaxCount(const std::string& sid);
  static bool DeployLandTeamSailor(int sailorCount,
                                   const Teams& teamList);  // false when nobody found a place

  // --- Strength
  static int GetSailorPower(const std::string& sailorId);
  static int GetLandTeamsPower(const LandExploreTeamData& teamData);
  static int GetLandTeamPower(const LandExploreBattleTeam& battleTeam);
  static int GetEnemyTeamPower(const std::string& capId, const std::string& troopId, int lv, int count);
  static int GetLandElitePower(const std::string& eliteId, int lv);
  static int CalculatorSoliderPower(int atk, int hp);
  static float GetAtkDmg(NpcAtkType atkerType, NpcAtkType defenderType, float dmg);
  static std::string NameOf(NpcAtkType type);  // for the log
  static bool IsTroopRestrain(NpcAtkType atkerType, NpcAtkType defenderType);

  // What an event of a landing does to the teams. Options count from 1.
  static void LandEventEffect(const std::string& exptye, const std::string& eventId,
                              const std::string& dropId, int choice);
  static void Effect_301_(LandExploreTeamData& teamData, const std::string& eff);  // a reward: "6002,10"
  static void Effect_403_(LandExploreTeamData& teamData, const std::string& eff);  // an exchange: "cost;gain"
};

}  // namespace KeldSea
