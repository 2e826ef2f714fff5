#include "game/state/KeldPlayerGameData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SceneMgr.h"
#include "core/TimeManager.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldRandomMgr.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldTechMgr.h"
#include "game/sea/KeldIslandData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldScene.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldSeason.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsData.h"
#include "game/task/KeldHistoryMgr.h"
#include "game/task/KeldTaskMgr.h"
#include "game/task/NewFTUEMgr.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

// The one root that is played. `Me` names the newest, which is this one except while another is being made.
static Shared<KeldPlayerGameData> played;

static Shared<KeldPlayerGameData> SharedRoot(KeldPlayerGameData* root) {
  return Shared<KeldPlayerGameData>(root, [](KeldPlayerGameData* r) { static_cast<Held*>(r)->Release(); });
}

void KeldPlayerGameData::New(const Json& prdata) {
  auto root = SharedRoot(new KeldPlayerGameData);
  Me = root.get();
  root->BuildNew_(prdata);
  if (played) played->OnDestroy();
  played = root;
  root->BuildData_();
}

void KeldPlayerGameData::Load(const Json& data, const Json& prdata, const Json& anti) {
  auto root = SharedRoot(new KeldPlayerGameData);
  Me = root.get();
  root->LoadPlayerRoleData(prdata);
  root->InitFromJson(data);
  root->LoadAntiData(anti);
  if (played) played->OnDestroy();
  played = root;
  root->BuildData_();
}

void KeldPlayerGameData::Close() {
  if (played) played->OnDestroy();
  played = nullptr;
}

KeldPlayerGameData::~KeldPlayerGameData() {
  Me.Leave(this);
}

void KeldPlayerGameData::BuildNew_(const Json& prdata) {
  RandomMgr = std::make_shared<KeldRandomMgr>();
  WorldTimer = MakeHeld<KeldSeaDate>(0);
  PolicyData = std::make_shared<KeldPolicyData>();
  TechMgr = std::make_shared<KeldTechMgr>();
  WorldData = std::make_shared<KeldWorldData>();
  PlayerRoleData = std::make_shared<KeldPlayerRoleData>(prdata);
  PlayerRoleData->OnNewGame();
  InitAllSailorData();
  ForceData = std::make_shared<KeldForceData>();
  for (auto& id : KeldConfig::StartBagShips) AddShip(std::make_shared<KeldShipData>(id));

  FleetData = std::make_shared<ExploreFleetData>(KeldConfig::StartShips);
  auto ships = FleetData->GetShipDatas();
  for (size_t i = 0; i < ships.size() && i < KeldConfig::StartFleetSailors.size(); ++i)
    FleetData->AddCap(ships[i], KeldConfig::StartFleetSailors[i]);
  FleetData->SupplyAll();

  TradeFleet = std::make_shared<TradeFleetData>();
  BattleFleet = std::make_shared<KeldBattleFleetData>();
  FTUE = MakeHeld<NewFTUEMgr>();
  TaskMgr = MakeHeld<KeldTaskMgr>();
  GameLogs = std::make_shared<KeldGameLogsData>();
  HistoryMgr = std::make_shared<KeldHistoryMgr>();
  SeasonMgr = std::make_shared<KeldSeasonMgr>();
  Gacha = std::make_shared<GachaMgr>();
  StoreMgr = std::make_shared<KeldPubStoreMgr>();
}

// --- The save

// Names the record that is damaged, so that the player's message and the log say more than "cannot be read".
template <class F>
static void Reading(const char* key, F read) {
  try {
    read();
  } catch (const std::exception& e) {
    throw ParseError(std::string("save, \"") + key + "\": " + e.what());
  }
}

// A part without which the game would go on as if nothing had been there.
static const Json& Needed(const Json& data, const char* key) {
  if (!data.Has(key)) throw ParseError("is missing");
  return data[key];
}

template <class T>
static Shared<T> ReadRecord(const Json& data, const char* key, bool required = true) {
  Shared<T> record;
  Reading(key, [&] {
    if (data.Has(key))
      record = std::make_shared<T>(data[key]);
    else if (required)
      throw ParseError("is missing");
    else if constexpr (std::is_default_constructible_v<T>)
      record = std::make_shared<T>();
  });
  return record;
}

// A save made away from sea and port (a battle, an exploration, a look at another port) names the place that
// the player comes back to.
static KeldSceneData SavedScene() {
  KeldSceneData scene = KeldSceneTools::GetCurSceneData();
  if (!scene.CurSea.empty() || !Global::Main) return scene;
  auto last = Global::Main->sceneMgr->LastSceneData;
  return last ? *last : scene;
}

void KeldPlayerGameData::InitFromJson(const Json& data) {
  HistoryMgr = std::make_shared<KeldHistoryMgr>();
  Reading("timer", [&] { WorldTimer = MakeHeld<KeldSeaDate>(Needed(data, "timer")); });
  TechMgr = ReadRecord<KeldTechMgr>(data, "tech", false);
  WorldData = ReadRecord<KeldWorldData>(data, "wdata");
  PolicyData = ReadRecord<KeldPolicyData>(data, "policy");
  Reading("curpos", [&] { CurPos = ReadSeaPos(Needed(data, "curpos").AsString()); });
  Reading("sailors", [&] {
    for (auto& record : Needed(data, "sailors").Items()) {
      auto sailor = std::make_shared<KeldSailorData>(record);
      AllMySailors.Set(sailor->id, sailor);
    }
  });
  ForceData = ReadRecord<KeldForceData>(data, "force");
  Reading("ebag", [&] {
    for (auto& id : data["ebag"].Items()) EquipBag.push_back(std::make_shared<KeldEquipData>(id.AsString()));
  });
  Reading("allships", [&] {
    for (auto& [key, record] : Needed(data, "allships").Entries()) {
      auto ship = std::make_shared<KeldShipData>(record);
      // The collection is stored apart: an older save may name a captain who has left since.
      if (!PlayerRoleData->CheckOwnSailor(ship->Cap)) ship->Cap.clear();
      AllMyShips.Set(ParseInt(key), ship);
    }
  });
  FleetData = ReadRecord<ExploreFleetData>(data, "fleet");
  Reading("fleet", [&] {
    if (data["scene"].Str("name") == SceneMgr::KeldSeaScene && FleetData->GetShipDatas().empty())
      throw ParseError("at sea without a ship");
  });
  TradeFleet = ReadRecord<TradeFleetData>(data, "tfleet");
  BattleFleet = ReadRecord<KeldBattleFleetData>(data, "bfleet");
  Reading("ftue", [&] { FTUE = MakeHeld<NewFTUEMgr>(Needed(data, "ftue")); });
  Reading("task", [&] { TaskMgr = MakeHeld<KeldTaskMgr>(Needed(data, "task")); });
  Reading("gamelogs", [&] {
    GameLogs = std::make_shared<KeldGameLogsData>();
    GameLogs->InitFromJson(Needed(data, "gamelogs"));
  });
  SeasonMgr = ReadRecord<KeldSeasonMgr>(data, "season", false);
  Verson = data.Str("sverson", "0.5.4");
  RandomMgr = ReadRecord<KeldRandomMgr>(data, "random", false);
  Gacha = ReadRecord<GachaMgr>(data, "gacha", false);
  StoreMgr = ReadRecord<KeldPubStoreMgr>(data, "pubstore", false);
}

Json KeldPlayerGameData::SaveToJson() {
  Json ships = "null", bag = Json::Array(), sailors = Json::Array();
  if (!AllMyShips.Empty()) {
    ships = Json::Object();
    for (auto& [key, ship] : AllMyShips) ships[ToText(key)] = ship->SaveToJson();
  }
  for (auto& equip : EquipBag) bag.Add(equip->Id);
  for (auto& [id, sailor] : AllMySailors) sailors.Add(sailor->SaveToJson());
  return Json::Object({{"scene", SceneRecord_()},
                       {"policy", PolicyData->SaveToJson()},
                       {"wdata", WorldData->SaveToJson()},
                       {"timer", WorldTimer->SaveToJson()},
                       {"tech", TechMgr->SaveToJson()},
                       {"curpos", Format("{0},{1}", Round(CurPos.x, 2), Round(CurPos.y, 2))},
                       {"allships", ships},
                       {"ebag", bag},
                       {"sailors", sailors},
                       {"fleet", FleetData->SaveToJson()},
                       {"tfleet", TradeFleet->SaveToJson()},
                       {"bfleet", BattleFleet->SaveToJson()},
                       {"force", ForceData->SaveToJson()},
                       {"ftue", FTUE->SaveToJson()},
                       {"task", TaskMgr->SaveToJson()},
                       {"gamelogs", GameLogs->SaveToJson()},
                       {"season", SeasonMgr->SaveToJson()},
                       {"sverson", Verson},
                       {"random", RandomMgr->SaveToJson()},
                       {"gacha", Gacha->SaveToJson()},
                       {"pubstore", StoreMgr->SaveToJson()}});
}

// Where a loaded game begins.
Json KeldPlayerGameData::SceneRecord_() {
  KeldSceneData scene = SavedScene();
  if (scene.CurSea.empty()) {
    if (Global::Main) tLog::LogError("当前场景不可存档");
    return Json::Object();
  }
  return Json::Object({{"name", scene.SceneName}, {"seaid", WorldData->CurSeaId}, {"portid", scene.CurPort}});
}

Json KeldPlayerGameData::SaveMini() {
  std::string port = SavedScene().CurPort;
  return Json::Object({{"time", WorldTimer->TimeTag},
                       {"port", port.empty() ? "0" : port},
                       {"sea", WorldData->CurSeaId},
                       {"mtask", TaskMgr->GetCurMainTaskId()},
                       {"date", WorldTimer->ToString()}});
}

Json KeldPlayerGameData::CreatAntiData() {
  return Json::Object({{"rs", ForceData->GetAnti()}});
}

Json KeldPlayerGameData::SaveToLocalData() {
  return Json::Object({{"save", SaveToJson()}, {"anti", CreatAntiData()}, {"prdata", GetPlayerRoletData()}});
}

Json KeldPlayerGameData::GetPlayerRoletData() {
  return PlayerRoleData->SaveToJson();
}

void KeldPlayerGameData::LoadPlayerRoleData(const Json& data) {
  Reading("prdata", [&] { PlayerRoleData = std::make_shared<KeldPlayerRoleData>(data); });
}

void KeldPlayerGameData::LoadAntiData(const Json& antiData) {
  Reading("anti", [&] { ForceData->LoadAnti(antiData["rs"]); });
}

// --- Time

void KeldPlayerGameData::BuildData_() {
  StartCalendarLoop_();
  StartTutorialLoop_();
  RegisterTimeEvent_();
  RegisterRealTimeEvent_();
}

void KeldPlayerGameData::StartCalendarLoop_() {
  if (Global::Main)
    Global::Main->SeaTimer.RegisterBattleTimer(SeaTimeLoopKey,
                                               {WorldTimer.get(), &KeldSeaDate::SeaDateUpdate}, 0);
}

void KeldPlayerGameData::StartTutorialLoop_() {
  if (Global::Main)
    Global::Main->SeaTimer.RegisterBattleTimer(FTUELoopKey, {FTUE.get(), &NewFTUEMgr::FtueEffectUpdate}, 0);
}

// The calendar belongs to this root, so the two end together: a callback that held the root would keep both.
void KeldPlayerGameData::RegisterTimeEvent_() {
  WorldTimer->RegisterRefreshDataCb([this](int day) { RefreshTimeData(day); });
}

void KeldPlayerGameData::RegisterRealTimeEvent_() {
  WorldTimer->RegisterRefreshDataCb_Real([this](long long tag) { RefreshRealTimeData(tag); });
  RefreshRealTimeData(WorldTimer->TimeTag);
}

void KeldPlayerGameData::OnDestroy() {
  if (!Global::Main) return;
  Global::Main->SeaTimer.UnRegisterBattleTimer(SeaTimeLoopKey);
  Global::Main->SeaTimer.UnRegisterBattleTimer(FTUELoopKey);
}

void KeldPlayerGameData::RefreshTimeData(int gameday) {
  WorldData->RefreshTimeData(gameday);
  TradeFleet->RefreshTimeData(gameday);
  TaskMgr->RefreshTimeData(gameday);
  BattleFleet->RefreshTimeData(gameday);
  HistoryMgr->RefreshTimeData(gameday);
  SeasonMgr->RefreshTimeData(gameday);
  RefreshAllShip(gameday);
}

void KeldPlayerGameData::RefreshRealTimeData(long long timeTag) {
  TechMgr->RefreshRealTimeData(timeTag);
  WorldData->RefreshRealTimeData(timeTag);
  TradeFleet->RefreshRealTimeData(timeTag);
  ForceData->RefreshRealTimeData(timeTag);
  TaskMgr->RefreshRealTimeData(timeTag);
  PolicyData->RefreshRealTimeData(timeTag);
  BattleFleet->RefreshRealTimeData(timeTag);
  StoreMgr->RefreshRealTimeData(timeTag);
  Gacha->RefreshRealTimeData(timeTag);
}

// --- Sailors. The role data knows who is owned; their records here may be made when first asked for.

Shared<KeldSailorData> KeldPlayerGameData::GetMySailorData(const std::string& sid) {
  if (sid.empty()) return nullptr;
  if (!PlayerRoleData->CheckOwnSailor(sid)) {
    tLog::LogError("未拥有该id海员:" + sid);
    return nullptr;
  }
  auto& sailor = AllMySailors[sid];
  if (!sailor) sailor = std::make_shared<KeldSailorData>(sid);
  return sailor;
}

void KeldPlayerGameData::AddSailor(const Shared<KeldSailorData>& sailorData) {
  if (PlayerRoleData->CheckOwnSailor(sailorData->id))
    return tLog::LogError("已拥有该海员：" + sailorData->id);
  AllMySailors.Set(sailorData->id, sailorData);
  PlayerRoleData->GainSailor(sailorData->id);
}

void KeldPlayerGameData::RemoveSailor(const std::string& sailorId) {
  if (!PlayerRoleData->CheckOwnSailor(sailorId)) return tLog::LogError("未拥有该海员：" + sailorId);
  AllMySailors.Remove(sailorId);
  PlayerRoleData->ResolveSailor(sailorId);
}

std::vector<Shared<KeldSailorData>> KeldPlayerGameData::GetAllSailors() {
  std::vector<Shared<KeldSailorData>> sailors;
  for (auto& id : PlayerRoleData->AllRolesDic.Keys())
    if (PlayerRoleData->CheckOwnSailor(id)) sailors.push_back(GetMySailorData(id));
  return sailors;
}

std::vector<Shared<KeldSailorData>> KeldPlayerGameData::GetEnableSailors() {
  auto sailors = GetAllSailors();
  std::erase_if(sailors, [](auto& sailor) { return sailor->CheckOccupy(); });
  return sailors;
}

void KeldPlayerGameData::GainCap(const std::string& capId) {
  if (!PlayerRoleData->CheckOwnSailor(capId)) return AddSailor(std::make_shared<KeldSailorData>(capId));
  PlayerRoleData->AddSailorMat(capId, KeldConfig::CompoundSailorCoount);
  GetMySailorData(capId);
}

void KeldPlayerGameData::InitAllSailorData() {
  AllMySailors.Clear();
  GetAllSailors();
  for (auto& id : KeldConfig::StartSailors)
    if (!PlayerRoleData->CheckOwnSailor(id)) GainCap(id);
}

// --- Ships

int KeldPlayerGameData::GeneratorShipKey() {
  for (int key = 1; key < KeldConfig::MaxShipCount; ++key)
    if (!AllMyShips.Has(key)) return key;
  tLog::LogError("生成船只Key出错！");
  return -1;
}

int KeldPlayerGameData::AddShip(const Shared<KeldShipData>& shipData) {
  if (CheckShipsMax()) {
    tLog::LogError("拥有船只已达上限，不可再添加船只");
    return 0;
  }
  int key = GeneratorShipKey();
  if (key == -1) return 0;
  AllMyShips.Set(key, shipData);
  return key;
}

std::vector<int> KeldPlayerGameData::GetAllBagShipsKey() const {
  std::vector<int> keys;
  for (auto& [key, ship] : AllMyShips)
    if (!ship->CheckWorking()) keys.push_back(key);
  return keys;
}

std::vector<int> KeldPlayerGameData::GetAllBagShipsKey_Type(const std::string& shiptype) const {
  auto keys = GetAllBagShipsKey();
  std::erase_if(keys, [&](int key) { return AllMyShips.Get(key)->Type != shiptype; });
  return keys;
}

std::vector<Shared<KeldShipData>> KeldPlayerGameData::GetAllBagShips() const {
  std::vector<Shared<KeldShipData>> ships;
  for (int key : GetAllBagShipsKey()) ships.push_back(AllMyShips.Get(key));
  return ships;
}

std::vector<Shared<KeldShipData>> KeldPlayerGameData::GetAllBagShips_Type(const std::string& shiptype) const {
  std::vector<Shared<KeldShipData>> ships;
  for (int key : GetAllBagShipsKey_Type(shiptype)) ships.push_back(AllMyShips.Get(key));
  return ships;
}

Shared<KeldShipData> KeldPlayerGameData::GetShip(int key) const {
  auto ship = AllMyShips.Get(key);
  if (!ship) tLog::LogError("船只索引错误：" + ToText(key));
  return ship;
}

void KeldPlayerGameData::RemoveShip(int key) {
  if (!AllMyShips.Remove(key)) tLog::LogError("船只索引错误：" + ToText(key));
}

int KeldPlayerGameData::GetShipKey(const KeldShipData* shipData) const {
  for (auto& [key, ship] : AllMyShips)
    if (ship.get() == shipData) return key;
  return 0;
}

void KeldPlayerGameData::RefreshAllShip(int gameday) {
  for (auto& [key, ship] : AllMyShips) ship->RefreshTimeData(gameday);
}

bool KeldPlayerGameData::RemoveEquip(const Shared<KeldEquipData>& equipData) {
  auto it = std::find(EquipBag.begin(), EquipBag.end(), equipData);
  if (it == EquipBag.end()) return false;
  EquipBag.erase(it);
  return true;
}

bool KeldPlayerGameData::CheckShipsMax() const {
  return static_cast<int>(AllMyShips.Count()) >= KeldConfig::MaxShipCount;
}

}  // namespace KeldSea
