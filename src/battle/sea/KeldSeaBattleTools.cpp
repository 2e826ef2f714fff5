/*
 * Static helpers that turn config rows and world records into battle data, and sort a battle's
 * units by side, kind and distance. A port's cannons take two steps: GetPortDefData stores a
 * record for each filled slot, and GetBattleCannonData turns such a record into fighting values.
 * Friend and foe are told apart by the sign that Side gives a faction. The lists of a side and the
 * talks read KeldBattleMain::Me and so need a battle; the port functions read the world's ports
 * and factions instead.
 */
#include "battle/sea/KeldSeaBattleTools.h"

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/KeldBattleModBase.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/weapons/KeldBattlePort.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/AttackNpcWarFleetData.h"
#include "game/faction/FactionAIBase.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/talks/KeldNpcTalkStruct.h"

namespace KeldSea {

// Only S and SS raise the defence. A class that is not listed counts as 1.0, the default
// GetPortDefData passes to Get.
const Dic<std::string, float> KeldSeaBattleTools::PortDefRankDic = {
    {"C", 1.0f}, {"B", 1.0f}, {"A", 1.0f}, {"S", 1.5f}, {"SS", 1.8f}};

// Two rows of four; the second lies lower and half a place to the right.
Vector2 KeldSeaBattleTools::CalculatorShipPos(int first, int place) {
  // The result is an offset from the place first, not from the formation's corner. From 1 to 6:
  // down = 5/4 - 0 = 1 and right = 5%4 - 0 = 1, which gives {2*1 + 1, -2} = {3, -2}. From 6 back
  // to 1 both are -1, giving {-3, 2}.
  int down = (place - 1) / 4 - (first - 1) / 4, right = (place - 1) % 4 - (first - 1) % 4;
  return {static_cast<float>(ShipGap * right + down), static_cast<float>(-ShipGap * down)};
}

std::string KeldSeaBattleTools::GetBattlePowerHint(int my, int enemy) {
  tLog::Log(Format("我方战力:{0}---对方战力:{1}", my, enemy), "", 3);
  // The gap is measured against the player's own power: 100 against 130 gives -0.3, the second
  // hint. The limits belong to the milder hint, so 100 against 150, exactly -0.5, gives the second
  // one too. With my at 0 and a positive enemy the division gives minus infinity and so the first
  // hint.
  float x = static_cast<float>(my - enemy) / static_cast<float>(my);
  if (x < -0.5f) return "十分强大";
  if (x < -0.2f) return "强悍的敌人";
  if (x < 0.2f) return "势均力敌";
  if (x < 0.5f) return "羸弱的敌人";
  return "不堪一击";
}

int KeldSeaBattleTools::GetFleetEnergyPow(const SeaBattleFleetData& fleet) {
  int energy = 0;
  for (auto& [pos, ship] : fleet.Ships) energy += ship->BattleEnergy;
  return energy;
}

// --- A port's defence

Shared<KeldPortDefData> KeldSeaBattleTools::GetPortDefData(const std::string& id, const std::string& deflv,
                                                           const std::string& portClass) {
  int end = KeldConfig::KXPortDefLvCfg[deflv].Int("end");
  // The class scales the end value of the level's row: 1000 becomes 1500 for class S.
  auto defence = std::make_shared<KeldPortDefData>(
      id, RoundToInt(PortDefRankDic.Get(portClass, 1.0f) * static_cast<float>(end)));
  auto& row = KeldConfig::KXPortDefCfg[id];
  for (int i = 1; i <= KeldConfig::PortCannonCount; ++i) {
    // Slots count from 1 and are kept as text, so slot 3 is read from the column cannon3 and
    // stored under "3". A "0" is an empty slot and leaves no entry.
    std::string position = ToText(i), cannon = row.Str("cannon" + position);
    if (cannon != "0") defence->SetPortCannon(position, GetPortCannonData(cannon, deflv));
  }
  return defence;
}

Shared<KeldPortCannonData> KeldSeaBattleTools::GetPortCannonData(const std::string& id,
                                                                 const std::string& deflv) {
  // deflv is both a row key and, parsed, the cannon's level, so it must be the text of a number.
  return std::make_shared<KeldPortCannonData>(id, ParseInt(deflv),
                                              KeldConfig::KXPortDefLvCfg[deflv].Float("fp"));
}

Shared<KeldBattleShipData> KeldSeaBattleTools::GetBattleCannonData(const Shared<KeldPortCannonData>& cannon) {
  auto& row = KeldConfig::KXPortCannonCfg[cannon->Id];
  auto data = std::make_shared<KeldBattleShipData>();
  // The two weapons share their column names but for a suffix, empty for the first and "2" for the
  // second.
  auto read = [&](const std::string& weapon, int& atk, float& range, int& interval, float& kills) {
    atk = CutToInt(cannon->FAtk * row.Float("atkrat" + weapon));
    // The division is between whole numbers, before the cast: 750 gives a range of 7, not 7.5.
    range = static_cast<float>(row.Int("rang" + weapon) / 100);
    interval = CutToInt(row.Float("fsp" + weapon));
    kills = row.Float("ksrat" + weapon);
  };
  read("", data->fAtk, data->fpRange, data->fpSp, data->kper);
  read("2", data->fAtk2, data->fpRange2, data->fpSp2, data->kper2);
  data->portCannonData = cannon;
  return data;
}

std::string KeldSeaBattleTools::GetPortDefLv(const std::string& portId) {
  // The level belongs to the map, so ports on the same map share it.
  return KeldConfig::KXDiffCfg[KeldGameUtils::GetPortMapId(portId)].Str("deflv");
}

// --- The fleet that defends it

std::string KeldSeaBattleTools::GetPortWarFleetLv(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  // The player's own port has no level to give; asking for it is logged as an error.
  if (port && KeldGameUtils::IsMyForcePort(*port)) {
    tLog::LogError("不可获取我方战舰队等级");
    return "无";
  }
  auto faction = port ? FactionManager::me->WorldNpcFactions.Get(port->Nation) : nullptr;
  return faction ? ToText(faction->GetDefDiffLv(portId)) + "级" : "无";
}

Shared<SeaBattleFleetData> KeldSeaBattleTools::GetEnemyPortFleet(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  // A null result is an ordinary answer here: KeldPortBattleMod then has no ships to fight and
  // goes straight to the walls.
  if (!port || port->CheckDefRecover()) return nullptr;
  auto faction = FactionManager::me->GetFactionObj(port->Nation);
  if (!faction) return nullptr;
  auto fleet = faction->AI->SelectDefendWarFleetData(portId);
  tLog::LogGreen(Format("{0} 派出了{1}级 战舰队{2}出战", fleet->FactionID, fleet->NPCFleetLv, fleet->ID), 3);
  auto* row = fleet->GetCfg();
  // Built from level and row, so the fleet carries NationNon and an empty NpcFleetId, not the
  // faction's own.
  return row ? std::make_shared<SeaBattleFleetData>(fleet->NPCFleetLv, *row) : nullptr;
}

// --- In a battle

static int Side(ShipFaction faction) {
  // Any faction other than Enemy and Neutral counts as the player's side.
  return faction == ShipFaction::Enemy ? -1 : faction == ShipFaction::Neutral ? 0 : 1;
}

bool KeldSeaBattleTools::CheckEnemyFactoin(ShipFaction my, ShipFaction other) {
  // The product is negative only for opposite signs, so a neutral, at 0, is nobody's enemy.
  return Side(my) * Side(other) < 0;
}

bool KeldSeaBattleTools::CheckEnemyTag(ShipFaction my, const std::string& tag) {
  return (tag == "enemy" && Side(my) > 0) || (tag == "MyShip" && Side(my) < 0);
}

// The cast relies on NpcType alone, so a unit marked as a ship must really be a KeldBattleShip.
// The pointers own nothing and are good only while the units live; dead ones are included.
std::vector<KeldBattleShip*> KeldSeaBattleTools::SelectBattleShip(const Units& units) {
  std::vector<KeldBattleShip*> ships;
  for (auto& unit : units)
    if (unit->NpcType == KeldBattleNpcType::BattleType_Ship)
      ships.push_back(static_cast<KeldBattleShip*>(unit.get()));
  return ships;
}

std::vector<KeldBattleCannon*> KeldSeaBattleTools::SelectBattleCannons(const Units& units) {
  std::vector<KeldBattleCannon*> cannons;
  for (auto& unit : units)
    if (unit->NpcType == KeldBattleNpcType::BattleType_PortCannon)
      cannons.push_back(static_cast<KeldBattleCannon*>(unit.get()));
  return cannons;
}

// Unlike the two above, this shares ownership, so the units outlast their removal from the list.
KeldSeaBattleTools::Units KeldSeaBattleTools::SelectBattleNpcType(KeldBattleNpcType type,
                                                                  const Units& units) {
  Units found;
  for (auto& unit : units)
    if (unit->NpcType == type) found.push_back(unit);
  return found;
}

static const KeldSeaBattleTools::Units& UnitsOf(int side, ShipFaction asked) {
  // Static, so that a reference to it can be returned for neutrals.
  static const KeldSeaBattleTools::Units nobody;
  // The caller gets the battle's own list, not a copy: units added or removed while walking it can
  // break the loop.
  if (side != 0) return side > 0 ? KeldBattleMain::Me->FriendNpcList : KeldBattleMain::Me->EnemyNpcList;
  LogFault("未处理该类型：" + ToText(static_cast<int>(asked)));
  return nobody;
}

const KeldSeaBattleTools::Units& KeldSeaBattleTools::SelectFrientNpcs(ShipFaction faction) {
  return UnitsOf(Side(faction), faction);
}
const KeldSeaBattleTools::Units& KeldSeaBattleTools::SelectEnemyNpcs(ShipFaction faction) {
  // Turning the sign gives the other side's list; a neutral's 0 stays 0 and ends in the logged
  // fault.
  return UnitsOf(-Side(faction), faction);
}

KeldBattleNpcBase* KeldSeaBattleTools::SelectClosetNpc(Vector2 pos, const Units& units) {
  KeldBattleNpcBase* nearest = nullptr;
  float least = 0;
  for (auto& unit : units) {
    if (!unit->IsAlive) continue;
    float distance = Distance(unit->GetPos(), pos);
    // The first living unit is taken whatever least holds. At equal distance the earlier one in
    // the list stays.
    if (nearest && distance >= least) continue;
    nearest = unit.get();
    least = distance;
  }
  return nearest;
}

KeldSeaBattleTools::Units KeldSeaBattleTools::AllBattleNpc() {
  // A copy, enemies first, which later changes to the two lists do not touch.
  Units all = KeldBattleMain::Me->EnemyNpcList;
  auto& friends = KeldBattleMain::Me->FriendNpcList;
  all.insert(all.end(), friends.begin(), friends.end());
  return all;
}

// --- What is said before and after

static KeldSeaBattleTools::Talks BattleTalk(const Row& enemy, const char* column) {
  const std::string& talk = enemy.Str(column);
  const KeldBattleMain& battle = *KeldBattleMain::Me;
  // In a task battle the row's tasktype decides where the talk is looked up; a type that is
  // neither main nor side is logged and gives no talk.
  if (battle.IsTaskBattle) {
    const std::string type = enemy.Str("tasktype", "");
    if (type == KeldConfig::SeaBattleTask_Main) return KeldGameUtils::GetTaskTalks(talk);
    if (type == KeldConfig::SeaBattleTask_Side) return KeldGameUtils::GetSideTaskTalks(talk);
    tLog::LogError("获取对话错误");
    return {};
  }
  const KeldBattleTeamData* warFleet = battle.BattleModMgr->WarFleet();  // its captain has a part in it
  return warFleet ? KeldGameUtils::GetBattleTeamTlakLs(talk, *warFleet) : KeldGameUtils::GetKXTalks(talk);
}

KeldSeaBattleTools::Talks KeldSeaBattleTools::GetBattleOpenTalk(const Row& enemy) {
  return BattleTalk(enemy, "atkmes");
}

KeldSeaBattleTools::Talks KeldSeaBattleTools::GetBattleWinTalk(const Row& enemy) {
  return BattleTalk(enemy, "winmes");
}

}  // namespace KeldSea
