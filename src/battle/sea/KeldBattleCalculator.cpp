#include "battle/sea/KeldBattleCalculator.h"

#include <algorithm>

#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldDmgData.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/PairDataInt.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldCannonData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechCalculator.h"

namespace KeldSea {

const Dic<std::string, int> KeldBattleCalculator::RandDiffDic = {
    {"C", 0}, {"B", 0}, {"A", 0}, {"S", 0}, {"SS", 0}};

// --- Hits and shots

float KeldBattleCalculator::GetFireStaReduce(const KeldBattleShipData& target, KeldBattleNpcType targetType,
                                             const KeldDmgData& dmg) {
  float immune = target.GetImmune(), atkRat = 1;
  if (immune != 0) tLog::Log(immune, "免伤率", 3);
  if (targetType == KeldBattleNpcType::BattleType_PortCannon) {
    tLog::Log(dmg.BuildingAtkRat, "建筑伤害倍率", 3);
    atkRat += dmg.BuildingAtkRat;
  }
  if (dmg.HostType == KeldBattleNpcType::BattleType_PortCannon) {
    tLog::Log(target.BuildingDmgReduce, "建筑伤害减免", 3);
    immune += target.BuildingDmgReduce;
  }
  // Bonus and armour are shares of the same attack, so one is taken from the other.
  return (1 - immune) * (dmg.Atk * (atkRat - GetFAmmorReduceRat(target)));
}

float KeldBattleCalculator::GetBulletFireAtk(const KeldBattleShipData& shooter,
                                             const KeldCannonData& cannon) {
  float atk = (1 + shooter.fAtkRat) * static_cast<float>(cannon.CannonAtk);
  tLog::Log(Format("船只ID:{0} 武器Id:{1} 武器攻击力{2} = {3}* 1 +{4}", shooter.Id, cannon.Id, atk,
                   cannon.CannonAtk, shooter.fAtkRat),
            "", 3);
  return atk;
}

float KeldBattleCalculator::GetShipCannonAtk(const KeldBattleShipData& ship) {
  if (ship.CannonCount == 0 || !ship.CannonAtRoom) return 0;
  return (1 + ship.fAtkRat) * static_cast<float>(ship.CannonAtRoom->CannonAtk);
}

float KeldBattleCalculator::GetFireRange(const KeldBattleShipData& shooter, const KeldCannonData& cannon) {
  float range = cannon.CannonRange * (1 + shooter.rangeRat);
  tLog::Log("武器射程：" + ToText(range) + ":射程增益:" + ToText(shooter.rangeRat), "", 3);
  return range;
}

float KeldBattleCalculator::GetFAmmorReduceRat(const KeldBattleShipData& ship) {
  return std::min(static_cast<float>(ship.Amor) / MaxAmmorNum, MaxDmgReduceRat);
}

float KeldBattleCalculator::GetMoraleRat(const PairDataInt& morale) {
  return std::clamp(static_cast<float>(morale.Cur) / 100, 0.0f, 1.0f);
}

float KeldBattleCalculator::GetMoraleEffectRat(const PairDataInt& morale) {
  return GetMoraleRat(morale) * 0.6f + 0.4f - 1;
}

// --- Strength

float KeldBattleCalculator::GetBattleShipFire(const KeldBattleShipData& ship) {
  return (1 + ship.fAtkRat) * static_cast<float>(ship.fAtk * ship.CannonCount);
}

static float Power(const KeldBattleShipData& unit, float fire) {
  float power = static_cast<float>(unit.CurSta + unit.CurSn) + fire * 5 + static_cast<float>(unit.Amor * 5);
  tLog::Log(Format("{0} + {1} + {2}*5 + {3}*5 = {4}", unit.CurSta, unit.CurSn, fire, unit.Amor, power), "",
            3);
  return power;
}

float KeldBattleCalculator::GetBattleShiplPow(const KeldBattleShipData& ship) {
  return Power(ship, GetBattleShipFire(ship));
}
float KeldBattleCalculator::GetMonsterObjPower(const KeldBattleShipData& monster) {
  return Power(monster, (1 + monster.fAtkRat) * static_cast<float>(monster.fAtk));
}

template <class Value>
static auto Sum(const SeaBattleFleetData& fleet, Value value) {
  decltype(value(*fleet.Ships.begin()->second)) sum = 0;
  for (auto& [pos, ship] : fleet.Ships) sum += value(*ship);
  return sum;
}

int KeldBattleCalculator::GetBattleFleetPow(const SeaBattleFleetData& fleet) {
  return CutToInt(Sum(fleet, GetBattleShiplPow));
}
int KeldBattleCalculator::GetBattleFleetFire(const SeaBattleFleetData& fleet) {
  return CutToInt(Sum(fleet, GetBattleShipFire));
}
int KeldBattleCalculator::GetBattleFleetSta(const SeaBattleFleetData& fleet) {
  return Sum(fleet, [](auto& ship) { return ship.CurSta; });
}
int KeldBattleCalculator::GetBattleFleetSailors(const SeaBattleFleetData& fleet) {
  return Sum(fleet, [](auto& ship) { return ship.CurSn; });
}

// Some monsters have limbs that fight too: "Oct_4".
float KeldBattleCalculator::GetMonsterAllPower(const std::string& fleetClass, const std::string& monsterId,
                                               int lv) {
  auto& row = KeldConfig::KXNpcFleetCfg[fleetClass][monsterId];
  float power = GetMonsterObjPower(KeldBattleShipData(lv, row));
  auto body = Split(row.Str("mid"), '_');
  return body.size() == 2 && body[1] != "0" ? power * 2 : power;
}

int KeldBattleCalculator::CalculatorShipLv(const std::string& seaId) {
  return KeldConfig::KXDiffCfg[seaId].Int("battlelv");
}

// --- After the battle

void KeldBattleCalculator::ShipBattleAccount(KeldShipData& ship, const KeldBattleShipData& battle) {
  ShipStaAccount(ship, battle);
  ShipSailorAccount(ship, battle);
}

void KeldBattleCalculator::ShipStaAccount(KeldShipData& ship, const KeldBattleShipData& battle) {
  auto& sta = ship.EdtAmount;
  if (battle.CurSta >= sta.Cur) return;
  int loss = BattleValueLosss(ship.Type, sta.Max, sta.Cur, battle.CurSta);
  tLog::Log("损失耐久：" + ToText(loss), "", 3);
  ship.ReduceSta(loss);
}

void KeldBattleCalculator::ShipSailorAccount(KeldShipData& ship, const KeldBattleShipData& battle) {
  auto& crew = ship.SailorAmount;
  if (battle.CurSn >= crew.Cur) return;
  int loss = BattleValueLosss(ship.Type, crew.Max, crew.Cur, battle.CurSn);
  tLog::Log("损失水手：" + ToText(loss), "", 3);
  ship.LossSailor(loss);
}

// Small losses stay; of large ones 40 percent, less with better sails.
int KeldBattleCalculator::BattleValueLosss(const std::string& shipType, int max, int before, int after) {
  int loss = before - after;
  if (loss <= RoundToInt(static_cast<float>(max) * KeldConfig::BattleThreadRat)) return loss;
  float saved = shipType == KeldConfig::ExploreShipType  ? KeldTechCalculator::GetTechEffect_Aper()
                : shipType == KeldConfig::BattleShipType ? KeldTechCalculator::GetTechEffect_Wper()
                                                         : 0;
  return RoundToInt((KeldConfig::BattlelAbsDmgRat - saved) * static_cast<float>(loss));
}

void KeldBattleCalculator::ShipBattleProtect(KeldShipData& ship) {
  ShipSailorProtectAccount(ship);
  ShipStaProtectAccount(ship);
}

void KeldBattleCalculator::ShipSailorProtectAccount(KeldShipData& ship) {
  if (ship.SailorAmount.Cur < KeldConfig::ShipBattleSailorProtect)
    ship.SetSailorCount(KeldConfig::ShipBattleSailorProtect);
}

void KeldBattleCalculator::ShipStaProtectAccount(KeldShipData& ship) {
  int floor = RoundToInt(static_cast<float>(ship.EdtAmount.Max) * KeldConfig::ShipBattleStaProetctRat);
  if (ship.EdtAmount.Cur < floor) ship.SetSta(floor);
}

}  // namespace KeldSea
