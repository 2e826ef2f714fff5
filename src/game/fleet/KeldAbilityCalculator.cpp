/*
 * Turns a sailor's active abilities into bonuses. Each bonus has two forms: one takes a sailor and
 * adds up the abilities with a given effect, the other takes an id, finds the player's sailor
 * through ById and hands it to the first. Where a ship type is asked for, ById checks it before
 * the sailor is looked up. Morale days are the exception to the summing.
 */
#include "game/fleet/KeldAbilityCalculator.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

float KeldAbilityCalculator::GetAbilityValue(const std::string& id, int alv, int lv) {
  auto& row = KeldConfig::KXAbiCfg[id];
  // The ability's own level alv picks the column, so alv 2 reads "b2rat". The sailor's level lv
  // then scales the gain: a base of 0.1 and a gain of 0.01 give 0.3 at lv 20.
  float base = row.Float("b" + ToText(alv) + "rat"), gain = row.Float("lvrat");
  float value = base + gain * static_cast<float>(lv);
  tLog::Log(Format("{0} = {1} + {2} * {3} ", value, base, lv, gain), "", 3);
  return value;
}

std::string KeldAbilityCalculator::GetAbilityValueStr(float value, const std::string& abiId) {
  auto& unit = KeldConfig::KXAbiCfg[abiId].Str("ptype");
  // The value is a fraction and is shown as a percentage, so 0.125 becomes 12.5%.
  if (unit == "p") return ToText(Round(value * 100, 1)) + "%";
  return Format("{0:0}", value) + unit;
}

KeldAbilityCalculator::Abilities KeldAbilityCalculator::GetTradeCapAbils(const KeldSailorData& sailor) {
  // This is a copy, so the erasing below leaves the sailor's own list as it was.
  auto abilities = sailor.GetActiveAbils();
  std::erase_if(abilities,
                [](auto& ability) { return !ability->CheckClass(KeldConfig::SailorAbil_TradeAbi); });
  return abilities;
}

static Shared<KeldSailorData> Sailor(const std::string& id) {
  // The result can be null when the id is not one of the player's sailors, so both users of this
  // helper test it.
  return KeldPlayerGameData::Me->GetMySailorData(id);
}

KeldAbilityCalculator::Abilities KeldAbilityCalculator::GetTradeCapAbils(const std::string& sailorId) {
  auto sailor = Sailor(sailorId);
  // An id without a sailor gives an empty list, the same as a sailor without trade abilities.
  return sailor ? GetTradeCapAbils(*sailor) : Abilities();
}

static float Value(const KeldSailorData& sailor, const SailorAbilityData& ability) {
  // The two levels have different parts: the ability's picks the base column, the sailor's
  // multiplies the gain. Swapping them would still compile.
  return KeldAbilityCalculator::GetAbilityValue(ability.Id, ability.Lv, sailor.lv);
}

// With a tag, the sum is logged.
static float SumAbilities(const KeldSailorData& sailor, const char* effect, const char* tag = nullptr) {
  // Abilities with the same effect add up, so 0.1 and 0.05 give 0.15. With no match the sum stays
  // 0.
  float sum = 0;
  for (auto& ability : sailor.GetActiveAbils())
    if (ability->CheckEffect(effect)) sum += Value(sailor, *ability);
  if (tag) tLog::Log(sum, tag, 3);
  return sum;
}

// The bonus of an owned sailor, 0 on a ship of another type than those listed.
template <class T>
static T ById(T (*bonus)(const KeldSailorData&), const std::string& id, const std::string& shipType = {},
              std::initializer_list<const char*> types = {}) {
  // An empty list of types means that the ship doesn't matter; otherwise shipType must equal one
  // of them.
  bool counts = types.size() == 0;
  for (const char* type : types) counts |= shipType == type;
  // On a ship that doesn't count, the sailor is not even looked up.
  auto sailor = counts ? Sailor(id) : nullptr;
  // A wrong ship and an unknown id both give 0, so callers can't tell them from a sailor without
  // the ability.
  return sailor ? bonus(*sailor) : 0;
}

float KeldAbilityCalculator::GetSailSpeedRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, ES);
}
float KeldAbilityCalculator::GetSailSpeedRat(const std::string& id, const std::string& shipType) {
  // The parameter type of ById selects the overload that takes a sailor, so this call does not
  // come back to the method it stands in.
  return ById<float>(GetSailSpeedRat, id, shipType, {KeldConfig::ExploreShipType});
}

float KeldAbilityCalculator::GetFoodSaveRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, EFR, "探险 航海时提供节约水粮");
}
float KeldAbilityCalculator::GetFoodSaveRat(const std::string& id, const std::string& shipType) {
  // The type is checked first, so on a war ship nothing is summed and no log line is written.
  return ById<float>(GetFoodSaveRat, id, shipType, {KeldConfig::ExploreShipType});
}

float KeldAbilityCalculator::GetCargoRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, EC);
}
float KeldAbilityCalculator::GetCargoRat(const std::string& id, const std::string& shipType) {
  return ById<float>(GetCargoRat, id, shipType, {KeldConfig::ExploreShipType});
}

float KeldAbilityCalculator::GetFloatingAddRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, EG, "探险 漂浮物打捞增加");
}
float KeldAbilityCalculator::GetFloatingAddRat(const std::string& id) {
  // No types are passed, so the bonus holds whatever ship the sailor is on.
  return ById<float>(GetFloatingAddRat, id);
}

int KeldAbilityCalculator::GetMoralAddDay(const KeldSailorData& sailor) {
  // Returns at the first match instead of using SumAbilities, because the value is a waiting time:
  // two abilities of 3 and 4 days would otherwise make the wait 7. The order of the active
  // abilities decides which one counts.
  for (auto& ability : sailor.GetActiveAbils()) {
    if (!ability->CheckEffect(ESR)) continue;
    int days = RoundToInt(Value(sailor, *ability));
    tLog::Log(days, "探险 士气回复", 3);
    return days;
  }
  // Here 0 stands for no such ability, not for a wait of no days.
  return 0;
}
int KeldAbilityCalculator::GetMoralAddDay(const std::string& id) {
  return ById<int>(GetMoralAddDay, id);
}

float KeldAbilityCalculator::GetBuildAtkRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, BA, "战舰队攻城加成");
}
float KeldAbilityCalculator::GetBuildAtkRat(const std::string& id, const std::string& shipType) {
  // For war ships only; an exploring ship gets 0.
  return ById<float>(GetBuildAtkRat, id, shipType, {KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetBuildDmgReduce(const KeldSailorData& sailor) {
  return SumAbilities(sailor, BWR, "战舰 攻城武器减伤");
}
float KeldAbilityCalculator::GetBuildDmgReduce(const std::string& id, const std::string& shipType) {
  return ById<float>(GetBuildDmgReduce, id, shipType, {KeldConfig::BattleShipType});
}

int KeldAbilityCalculator::GetBattleTimeReduce(const KeldSailorData& sailor) {
  // Rounded once, after the sum: 1.4 and 1.4 make 3, while rounding each one first would make 2.
  return RoundToInt(SumAbilities(sailor, BTR, "战舰 派遣时间减少"));
}
int KeldAbilityCalculator::GetBattleTimeReduce(const std::string& id) {
  // Unlike the two siege bonuses above, this one does not ask for the ship's type.
  return ById<int>(GetBattleTimeReduce, id);
}

int KeldAbilityCalculator::GetBattleHostTimeReduce(const KeldSailorData& sailor) {
  return RoundToInt(SumAbilities(sailor, BRR, "战舰 整备时间减少"));
}
int KeldAbilityCalculator::GetBattleHostTimeReduce(const std::string& id) {
  return ById<int>(GetBattleHostTimeReduce, id);
}

float KeldAbilityCalculator::GetFAtkRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, FA);
}
float KeldAbilityCalculator::GetFAtkRat(const std::string& id, const std::string& shipType) {
  // Either of the two ship types will do; on other types the bonus is 0.
  return ById<float>(GetFAtkRat, id, shipType, {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetAmmorRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, MM);
}
float KeldAbilityCalculator::GetAmmorRat(const std::string& id, const std::string& shipType) {
  return ById<float>(GetAmmorRat, id, shipType, {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetStaRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, STA);
}
float KeldAbilityCalculator::GetStaRat(const std::string& id, const std::string& shipType) {
  return ById<float>(GetStaRat, id, shipType, {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetSailAmountRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, SC);
}
float KeldAbilityCalculator::GetSailAmountRat(const std::string& id, const std::string& shipType) {
  return ById<float>(GetSailAmountRat, id, shipType,
                     {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

int KeldAbilityCalculator::GetSeaBattleEnergy(const KeldSailorData& sailor) {
  // The sum is a float until this point, so fractions of several abilities can still add up to a
  // whole point.
  return RoundToInt(SumAbilities(sailor, ME));
}
int KeldAbilityCalculator::GetSeaBattleEnergy(const std::string& id, const std::string& shipType) {
  // ById<int> matches the int result of the sailor form; the 0 for a wrong ship is then an int
  // too.
  return ById<int>(GetSeaBattleEnergy, id, shipType,
                   {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetCannonRangeAdd(const KeldSailorData& sailor) {
  return SumAbilities(sailor, MS, "探险&战舰 增加射程");
}
float KeldAbilityCalculator::GetCannonRangeAdd(const std::string& id, const std::string& shipType) {
  return ById<float>(GetCannonRangeAdd, id, shipType,
                     {KeldConfig::ExploreShipType, KeldConfig::BattleShipType});
}

float KeldAbilityCalculator::GetLandFighterRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, LSA);
}
float KeldAbilityCalculator::GetLandFighterRat(const std::string& id) {
  // The land bonuses ask for no ship type, so the id alone is enough.
  return ById<float>(GetLandFighterRat, id);
}

float KeldAbilityCalculator::GetLandStrongRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, LSH);
}
float KeldAbilityCalculator::GetLandStrongRat(const std::string& id) {
  return ById<float>(GetLandStrongRat, id);
}

float KeldAbilityCalculator::GetLandAtkRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, LTA);
}
float KeldAbilityCalculator::GetLandAtkRat(const std::string& id) {
  return ById<float>(GetLandAtkRat, id);
}

float KeldAbilityCalculator::GetLandLifeRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, LTH);
}
float KeldAbilityCalculator::GetLandLifeRat(const std::string& id) {
  return ById<float>(GetLandLifeRat, id);
}

int KeldAbilityCalculator::GetLandBattleEnergy(const KeldSailorData& sailor) {
  // Rounds the total, as the sea battle energy does, so 0.5 and 0.5 give 1.
  return RoundToInt(SumAbilities(sailor, LE));
}
int KeldAbilityCalculator::GetLandBattleEnergy(const std::string& id) {
  return ById<int>(GetLandBattleEnergy, id);
}

float KeldAbilityCalculator::GetTradeCapacityAddRat(const KeldSailorData& sailor) {
  // Chosen by effect alone; the class filter of GetTradeCapAbils plays no part in the sum.
  return SumAbilities(sailor, TC);
}
float KeldAbilityCalculator::GetTradeCapacityAddRat(const std::string& id) {
  return ById<float>(GetTradeCapacityAddRat, id);
}

float KeldAbilityCalculator::GetTradeGoodCheapRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, TBP);
}
float KeldAbilityCalculator::GetTradeGoodCheapRat(const std::string& id) {
  return ById<float>(GetTradeGoodCheapRat, id);
}

float KeldAbilityCalculator::GetTradeGoodSellRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, TSP);
}
float KeldAbilityCalculator::GetTradeGoodSellRat(const std::string& id) {
  return ById<float>(GetTradeGoodSellRat, id);
}

float KeldAbilityCalculator::GetTradeLuckyRat(const KeldSailorData& sailor) {
  return SumAbilities(sailor, TL);
}
float KeldAbilityCalculator::GetTradeLuckyRat(const std::string& id) {
  return ById<float>(GetTradeLuckyRat, id);
}

float KeldAbilityCalculator::GetTradeTimeRat(const KeldSailorData& sailor) {
  // Stays a fraction, while the time bonuses of the war fleets are rounded to whole numbers.
  return SumAbilities(sailor, TTR);
}
float KeldAbilityCalculator::GetTradeTimeRat(const std::string& id) {
  return ById<float>(GetTradeTimeRat, id);
}

}  // namespace KeldSea
