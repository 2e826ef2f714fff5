/*
 * Works out the numbers of land battles from the config tables, the player's techs and the
 * captains' abilities. Life and attack share one pattern: a unit's own factor times the value of
 * its level, times the bonuses where there are any, rounded to a whole number. The fighter
 * builders and the strength ratings both draw on these results, so a changed formula shifts the
 * battle and the displayed power together. Nothing is stored here; the one function that changes
 * its arguments is DeployLandTeamSailor, which resets and refills the teams.
 */
#include "game/landexplore/KeldLandCalculator.h"

#include <algorithm>

#include "battle/land/LandNpcData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/port/KeldTechCalculator.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

using Ability = KeldAbilityCalculator;
using Tech = KeldTechCalculator;

// Life or attack of a level, from the table of land difficulties.
static float OfLevel(int lv, const char* column) {
  // Rows are keyed by the level as text. The whole number becomes a float here so that the
  // products built on it aren't cut off before they are rounded.
  return static_cast<float>(KeldConfig::KXLandDiffCfg[ToText(lv)].Int(column));
}

// --- Captains

int LandSailorCalculator::CalculateSailorHP(const KeldSailorData& sailor) {
  // Ability and tech bonuses are added to each other and don't multiply: a level value of 100 with
  // bonuses of 0.2 and 0.1 gives 100 * 2.5 * 1.3 = 325.
  return RoundToInt(OfLevel(sailor.lv, "hp") * 2.5f *
                    (Ability::GetLandStrongRat(sailor) + 1 + Tech::GetTechEffect_Lcsta()));
}
int LandSailorCalculator::CalculateSailorAtk(const KeldSailorData& sailor) {
  return RoundToInt(OfLevel(sailor.lv, "atk") * 2 *
                    (Ability::GetLandFighterRat(sailor) + 1 + Tech::GetTechEffect_Lcatk()));
}

// --- Soldiers

static Shared<KeldSailorData> Owned(const std::string& capId) {
  return KeldPlayerGameData::Me->GetMySailorData(capId);
}

int LandSoliderCalculator::CalculateSoliderHP(const KeldSailorData* sailor, const std::string& sid, int lv) {
  // Without a captain the rate is a plain 1, while the tech bonus still counts. A soldier factor
  // of 0.5 at a level value of 100, with tech 0.1, gives 55; a captain's 0.2 lifts it to 65.
  float rat = sailor ? Ability::GetLandLifeRat(*sailor) + 1 : 1;
  return RoundToInt(KeldConfig::KXLandSoldierCfg[sid].Float("hp") * OfLevel(lv, "hp") *
                    (rat + Tech::GetTechEffect_Ltsta()));
}
int LandSoliderCalculator::CalculateSoliderAtk(const KeldSailorData* sailor, const std::string& sid, int lv) {
  float rat = sailor ? Ability::GetLandAtkRat(*sailor) + 1 : 1;
  return RoundToInt(KeldConfig::KXLandSoldierCfg[sid].Float("atk") * OfLevel(lv, "atk") *
                    (rat + Tech::GetTechEffect_Ltatk()));
}
// Armour comes straight from the soldier's row. Captain and level are taken only to match the
// signature of the other two values.
int LandSoliderCalculator::CalculateSoliderArmor(const KeldSailorData*, const std::string& sid, int) {
  return KeldConfig::KXLandSoldierCfg[sid].Int("amr");
}
int LandSoliderCalculator::CalculateSoliderHP(const std::string& capId, const std::string& sid, int lv) {
  // If the lookup yields null, the soldier is reckoned as one without a captain.
  return CalculateSoliderHP(Owned(capId).get(), sid, lv);
}
int LandSoliderCalculator::CalculateSoliderAtk(const std::string& capId, const std::string& sid, int lv) {
  return CalculateSoliderAtk(Owned(capId).get(), sid, lv);
}
int LandSoliderCalculator::CalculateSoliderArmor(const std::string& capId, const std::string& sid, int lv) {
  return CalculateSoliderArmor(Owned(capId).get(), sid, lv);
}

using SoldierValue = int (*)(const KeldSailorData*, const std::string&, int);
static int NextStep(SoldierValue value, const std::string& sid, int lv) {
  // The gain is the difference of two rounded values without a captain: 110 now and 121 next gives
  // 11. At the highest level it is 0, and the table isn't asked for a level beyond it.
  return lv < KeldConfig::SailorMaxLv ? value(nullptr, sid, lv + 1) - value(nullptr, sid, lv) : 0;
}
int LandSoliderCalculator::CalculatSoldierDeltaHP(const std::string& sid, int lv) {
  // The type SoldierValue picks the overload that takes a sailor pointer over the one that takes a
  // captain id.
  return NextStep(CalculateSoliderHP, sid, lv);
}
int LandSoliderCalculator::CalculatSoldierDeltaAtk(const std::string& sid, int lv) {
  return NextStep(CalculateSoliderAtk, sid, lv);
}

// --- Elites and monsters

static int Scaled(const Row& row, const char* column, int lv) {
  // One column name serves both tables, so the unit's row and the level's row must both have it. A
  // factor of 1.5 at a level value of 80 gives 120.
  return RoundToInt(row.Float(column) * OfLevel(lv, column));
}

int LandEliteCalculator::CalculateEliteHP(const std::string& id, int lv) {
  return Scaled(KeldConfig::KXLandEliteCfg[id], "hp", lv);
}
int LandEliteCalculator::CalculateEliteAtk(const std::string& id, int lv) {
  return Scaled(KeldConfig::KXLandEliteCfg[id], "atk", lv);
}
int LandMonsterCalculator::CalculateMonsterHP(const std::string& id, int lv) {
  return Scaled(KeldConfig::KXLandMonsterCfg[id], "hp", lv);
}
int LandMonsterCalculator::CalculateMonsterAtk(const std::string& id, int lv) {
  return Scaled(KeldConfig::KXLandMonsterCfg[id], "atk", lv);
}
int LandMonsterCalculator::CalculateMonsterArmor(const std::string& id, int) {
  return KeldConfig::KXLandMonsterCfg[id].Int("amr");
}

// --- Fighters

KeldLandCalculator::Sailor KeldLandCalculator::GetMySailorData(const std::string& capId) {
  if (capId.empty()) return nullptr;
  if (KeldPlayerRoleData::me->CheckOwnSailor(capId)) return Owned(capId);
  tLog::LogRed("创建海员对象", 3);
  // Made anew on each call and held by the caller alone, so changes to it don't reach a later
  // call.
  return std::make_shared<KeldSailorData>(capId);
}

// Turns a null captain, as an empty id gives, into a ParseError, so those who call this may
// dereference the result unchecked.
static KeldLandCalculator::Sailor Captain(const std::string& capId) {
  auto captain = KeldLandCalculator::GetMySailorData(capId);
  if (!captain) throw ParseError("a land team without a captain");
  return captain;
}

Shared<LandNpcData> KeldLandCalculator::GetTroopData(const std::string& npcid, int lv) {
  using Monster = LandMonsterCalculator;
  // Attack goes before life here. Both are whole numbers, so swapping them would still compile.
  return std::make_shared<LandNpcData>(
      Monster::CalculateMonsterAtk(npcid, lv), Monster::CalculateMonsterHP(npcid, lv),
      Monster::CalculateMonsterArmor(npcid, lv), KeldConfig::KXLandMonsterCfg[npcid].Int("type"));
}
Shared<LandNpcData> KeldLandCalculator::GetEliteData(const std::string& npcid, int lv) {
  using Elite = LandEliteCalculator;
  return std::make_shared<LandNpcData>(Elite::CalculateEliteAtk(npcid, lv),
                                       Elite::CalculateEliteHP(npcid, lv),
                                       Elite::CalculateEliteAmr(npcid, lv), 0);
}
Shared<LandNpcData> KeldLandCalculator::GetCapData(const std::string& capId) {
  auto captain = Captain(capId);
  return std::make_shared<LandNpcData>(captain->LandAtk(), captain->LandHp(), 0, 0);
}
Shared<LandNpcData> KeldLandCalculator::GetSailorTroopData(const std::string& capId, const std::string& npcid,
                                                           int lv) {
  using Soldier = LandSoliderCalculator;
  // Uses GetMySailorData and not Captain: a null is fine here, because the soldier formulas accept
  // having no captain.
  auto captain = GetMySailorData(capId);
  return std::make_shared<LandNpcData>(Soldier::CalculateSoliderAtk(captain.get(), npcid, lv),
                                       Soldier::CalculateSoliderHP(captain.get(), npcid, lv),
                                       Soldier::CalculateSoliderArmor(captain.get(), npcid, lv),
                                       KeldConfig::KXLandSoldierCfg[npcid].Int("type"));
}

// --- Energy and morale

int KeldLandCalculator::GetStartEnergy() {
  int sum = 0;
  for (auto& team : KeldPlayerGameData::Me->FleetData->LandTeam->GetTeamLs())
    sum += Ability::GetLandBattleEnergy(*Captain(team->CapId));
  // The cap applies to the sum and not to each captain: 40, 35 and 50 make 125, and a cap of 100
  // would leave 100.
  return std::min(sum, KeldConfig::LandCapAddEnergyMax);
}

float KeldLandCalculator::GetMoraleRat(const PairDataInt& morale) {
  // Measured against a fixed 100, and a value beyond it earns nothing more.
  return std::clamp(static_cast<float>(morale.Cur) / 100, 0.0f, 1.0f);
}
float KeldLandCalculator::GetMoraleEffectRat(const PairDataInt& morale) {
  // Morale 50 gives 0.5 * 0.6 + 0.4 - 1 = -0.3, a share to be taken off.
  return GetMoraleRat(morale) * 0.6f + 0.4f - 1;
}

// --- Costs

int KeldLandCalculator::GetTeamDayFoodLoss(int soliderC, float saveFoodRat) {
  // One ration feeds ten soldiers, and a started one counts whole: 24 soldiers saving 0.25 need
  // 2.4 * 0.75 = 1.8, so 2.
  return CeilToInt(static_cast<float>(soliderC) / 10 * (1 - saveFoodRat));
}

int KeldLandCalculator::GetLandSoliderLoos(int count) {
  float saved = Tech::GetTechEffect_Ltsr();
  // With 0.25 saved, 20 lost soldiers become 15.
  int loss = RoundToInt((1 - saved) * static_cast<float>(count));
  tLog::Log(Format("{0} = {1}*(1-{2})", loss, count, saved), "陆战水手损失减少", 3);
  return loss;
}

int KeldLandCalculator::GetSoldierMaxCount(const std::string& sid) {
  return KeldConfig::KXLandSoldierCfg[sid].Int("count");
}

// All teams are emptied first, even when there is nobody to place. Ten sailors for two roomy teams
// whose soldiers cost 2 and 3: the first round leaves 5, the second 0, and each team has two
// soldiers.
bool KeldLandCalculator::DeployLandTeamSailor(int sailorCount, const Teams& teamList) {
  for (auto& team : teamList)
    if (team) team->InitTroopNum(0);
  // One soldier to each team a round, as long as somebody is left and a team has room.
  bool placed = false;
  // A round that spends nobody leaves the number as it was, which ends the loop. The -1 lets the
  // first round start.
  for (int before = -1; before != sailorCount;) {
    before = sailorCount;
    for (auto& team : teamList) {
      if (!team) continue;
      if (!KeldConfig::KXLandSoldierCfg.Has(team->SoliderId)) continue;
      auto& soldier = KeldConfig::KXLandSoldierCfg[team->SoliderId];
      // A team too dear for what is left is passed over, but a cheaper one after it may still get
      // a soldier.
      if (sailorCount < soldier.Int("exchange") || team->HeadCount.Cur >= soldier.Int("count")) continue;
      team->InitTroopNum(team->HeadCount.Cur + 1);
      sailorCount -= soldier.Int("exchange");
      placed = true;
    }
  }
  // The number of sailors was passed by value, so the caller doesn't learn how many were left
  // over.
  return placed;
}

// --- Strength

int KeldLandCalculator::CalculatorSoliderPower(int atk, int hp) {
  return RoundToInt(static_cast<float>(atk + hp) * 0.2f);
}

int KeldLandCalculator::GetSailorPower(const std::string& sailorId) {
  auto captain = Captain(sailorId);
  return CalculatorSoliderPower(captain->LandAtk(), captain->LandHp());
}

int KeldLandCalculator::GetLandTeamPower(const LandExploreBattleTeam& team) {
  // Asked before the captain is fetched, so a team without known soldiers counts 0 instead of
  // throwing over an empty captain id.
  if (!KeldConfig::KXLandSoldierCfg.Has(team.SoliderId)) return 0;
  using Soldier = LandSoliderCalculator;
  auto captain = Captain(team.CapId);
  int one = CalculatorSoliderPower(Soldier::CalculateSoliderAtk(captain.get(), team.SoliderId, captain->lv),
                                   Soldier::CalculateSoliderHP(captain.get(), team.SoliderId, captain->lv));
  // One soldier's power is rounded before it is multiplied: attack 22 and life 40 give 12.4, so
  // 12, and thirty of them 360, not 372.
  return one * team.HeadCount.Cur;
}

int KeldLandCalculator::GetLandTeamsPower(const LandExploreTeamData& teamData) {
  int sum = 0;
  // Teams of other types are left out. A captain whose soldiers are gone still adds his own power.
  for (auto& team : teamData.GetTeamLs())
    if (team->TeamType == KeldConfig::LandSoldier)
      sum += GetSailorPower(team->CapId) + GetLandTeamPower(*team);
  return sum;
}

// Of an elite only the life is scaled down; the attack counts in full.
int KeldLandCalculator::GetLandElitePower(const std::string& eliteId, int lv) {
  // Life 500 and attack 80 give 100 + 80 = 180, where a soldier with these values would be worth
  // 116.
  return RoundToInt(static_cast<float>(LandEliteCalculator::CalculateEliteHP(eliteId, lv)) * 0.2f +
                    static_cast<float>(LandEliteCalculator::CalculateEliteAtk(eliteId, lv)));
}

int KeldLandCalculator::GetEnemyTeamPower(const std::string& capId, const std::string& troopId, int lv,
                                          int count) {
  // The id "0" means that there is none, and it must be caught before the tables are asked.
  // Captain and troop share one level.
  int power = capId != "0" ? GetLandElitePower(capId, lv) : 0;
  if (troopId != "0")
    power += count * CalculatorSoliderPower(LandMonsterCalculator::CalculateMonsterAtk(troopId, lv),
                                            LandMonsterCalculator::CalculateMonsterHP(troopId, lv));
  return power;
}

std::string KeldLandCalculator::NameOf(NpcAtkType type) {
  static const char* const names[] = {"None", "Foot", "Spear", "Knight"};
  // A negative value turns into a huge one here, so the single check below catches it too. The
  // names must stand in the numeric order of NpcAtkType.
  auto place = static_cast<size_t>(type);
  return place < std::size(names) ? names[place] : ToText(static_cast<int>(type));
}

// Foot beats spear, spear beats knight, knight beats foot.
bool KeldLandCalculator::IsTroopRestrain(NpcAtkType atker, NpcAtkType defender) {
  switch (atker) {
    case NpcAtkType::None:
      return false;
    case NpcAtkType::Foot:
      return defender == NpcAtkType::Spear;
    case NpcAtkType::Spear:
      return defender == NpcAtkType::Knight;
    case NpcAtkType::Knight:
      return defender == NpcAtkType::Foot;
  }
  // Each of the four types returns inside the switch, so only a value outside them gets this far.
  LogFault("没有处理这个npc类型：" + NameOf(atker));
  return false;
}

float KeldLandCalculator::GetAtkDmg(NpcAtkType atker, NpcAtkType defender, float dmg) {
  // The pair is tried both ways: foot against spear gets LandTroopAtkRat, spear against foot
  // LandTroopDefRat. Equal types, or None on either side, match neither way and leave the damage
  // as it is.
  float result = IsTroopRestrain(atker, defender)   ? dmg * KeldConfig::LandTroopAtkRat
                 : IsTroopRestrain(defender, atker) ? dmg * KeldConfig::LandTroopDefRat
                                                    : dmg;
  tLog::Log(Format("atkerType:{0}-defenderType:{1}-dmg:{2}-atkDmg:{3}", NameOf(atker), NameOf(defender), dmg,
                   result),
            "", 3);
  return result;
}

}  // namespace KeldSea
