#include "firstmode/records/FleetData.h"

#include <algorithm>
#include <limits>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/SaveTexts.h"

// Counts stop at the ends of their type.
static int Plus(int count, int num) {
  using Ints = std::numeric_limits<int>;
  return static_cast<int>(
      std::clamp<long long>(static_cast<long long>(count) + num, Ints::min(), Ints::max()));
}

FleetData::FleetData() : Gold(GameConfig::StartGold), FoodSupRat(GameConfig::StartFoodSupRat) {
  AddFromTables_();
  for (auto& id : GameConfig::StartShips) {
    ShipFlags.push_back(std::make_shared<ShipData>(id));
    ShipDataDic.Set(CountOf(ShipFlags), ShipFlags.back());
  }
  BuildFleetData_();
}

void FleetData::AddFromTables_() {
  for (auto& nation : GameConfig::NationList) NationFriend.Add(nation, 0);
  for (auto& [id, row] : GameConfig::TechnologyCfg) TechnologyTree.Add(id, false);
  for (auto& [id, row] : GameConfig::MateCfg)
    if (row.Str("type") == "1") MatesBag.Add(id, 0);
}

// --- The save

FleetData::FleetData(const Json& save, const SailorDic& allSailorDic) {
  LoadBelongings_(save);
  LoadTasks_(save);
  for (auto& id : SaveTexts::Ids(SaveTexts::Str(save, "sailors")))
    if (!MySailors.Set(id, allSailorDic.Get(id))) throw ParseError("no sailor " + id);
  TechnologyTree = SaveTexts::ReadMap<bool>(save, "tech");
  for (auto& [id, isStudied] : TechnologyTree) SaveTexts::Known(GameConfig::TechnologyCfg, id);
  AddFromTables_();
  LoadShips_(save, allSailorDic);
  LoadProgress_(save);
  BuildFleetData_();
}

void FleetData::LoadBelongings_(const Json& save) {
  Gold = SaveTexts::Int(save, "gold");
  BattleReputation = std::min(SaveTexts::Int(save, "br"), GameConfig::MaxBattleReoutation);
  AdventureReputation = std::min(SaveTexts::Int(save, "ar"), GameConfig::MaxAdvReoutation);
  Nation = SaveTexts::Str(save, "nation");
  FleetTitle = SaveTexts::Int(save, "title");
  if (!GameConfig::NationDic.Has(Nation)) throw ParseError("no nation " + Nation);
  if (!GameConfig::PrestCfg.Has(FleetTitle)) throw ParseError("no title " + ToText(FleetTitle));
  NationFriend = SaveTexts::ReadMap<int>(save, "nfrds");
  MatesBag = SaveTexts::ReadMap<int>(save, "mats");
  for (auto& [nation, friendship] : NationFriend)
    if (!GameConfig::NationDic.Has(nation)) throw ParseError("no nation " + nation);
  for (auto& [id, count] : MatesBag) SaveTexts::Known(GameConfig::MateCfg, id);
  for (auto& id : SaveTexts::Ids(SaveTexts::Str(save, "ebag")))
    AddEquipToBag(std::make_shared<EquipData>(id));

  FoodSupRat = std::clamp(SaveTexts::Needed(save, "fsrat").AsFloat(), 0.25f, 1.0f);
  FoodAmount = std::max(0, SaveTexts::Int(save, "fa"));
  WaterAmount = std::max(0, SaveTexts::Int(save, "wa"));
  for (const Json& parcel : SaveTexts::Items(save, "goods"))
    CargeList.push_back(std::make_shared<GoodsData>(parcel));
  if (auto id = SaveTexts::Str(save, "tport"); !id.empty())
    TargetPort = SaveTexts::Known(GameConfig::PortCfg, id);
  if (auto id = SaveTexts::Str(save, "tvill"); !id.empty())
    TargetVillage = SaveTexts::Known(GameConfig::VillageCfg, id);
  HungerySailorNum = SaveTexts::Int(save, "hungern");
  ShipViewDir = SaveTexts::ReadPos(SaveTexts::Str(save, "shipdir"));
}

void FleetData::LoadTasks_(const Json& save) {
  auto read = [](const Json& record, const Table& table) -> Task {
    auto task = std::make_shared<GameTaskObj>(record);
    SaveTexts::Known(table, task->Id);
    return task;
  };
  if (!SaveTexts::Str(save, "mtask").empty()) MainTask = read(save["mtask"], GameConfig::MainTaskCfg);
  for (const Json& record : SaveTexts::Items(save, "stask"))
    SideTasks.push_back(read(record, GameConfig::SideTaskCfg));
  for (const Json& record : save["rtask"].Items())
    RewardTasks.push_back(read(record, GameConfig::RewardTaskCfg));
}

void FleetData::LoadShips_(const Json& save, const SailorDic& allSailorDic) {
  FlagShipIdx = SaveTexts::Int(save, "flag");
  for (const Json& record : SaveTexts::Items(save, "ships"))
    ShipFlags.push_back(std::make_shared<ShipData>(record, allSailorDic));
  for (auto& [text, index] : SaveTexts::ReadMap<int>(save, "shippos")) {
    if (index == -1) continue;
    const int pos = ParseInt(text);
    if (index < 0 || index >= CountOf(ShipFlags) || pos < 1 || pos > GameConfig::MaxShipNum)
      throw ParseError("no ship at " + text);
    ShipDataDic.Set(pos, ShipFlags[static_cast<size_t>(index)]);
  }
  CheckShipDic();
  if (!GetFlagShipData()) throw ParseError("no flagship");
  for (const Json& record : SaveTexts::Items(save, "shipbag"))
    ShipsBag.push_back(std::make_shared<ShipData>(record, allSailorDic));
}

void FleetData::LoadProgress_(const Json& save) {
  auto known = [&](const char* key, const Table& table) {
    Ids ids = SaveTexts::ReadList(save, key);
    for (auto& id : ids) SaveTexts::Known(table, id);
    return ids;
  };
  InvestPorts = known("invest", GameConfig::PortCfg);
  Discovers = SaveTexts::ReadMap<bool>(save, "discovery");
  for (auto& [id, isReported] : Discovers) SaveTexts::Known(GameConfig::DiscoveryCfg, id);
  CardGroup = known("cardgroup", GameConfig::CardCfg);
  CardBag = known("cardbag", GameConfig::CardCfg);
  tLog::Log(save["cardgroup"]);
  tLog::Log(save["cardbag"]);
  CardBattleC = SaveTexts::Int(save, "cardbattlec");
  CardWinC = SaveTexts::Int(save, "cardwinc");
  PlunderC = save.Int("plunderc", 1);
}

Json FleetData::SaveToJson() const {
  Ids pieces;
  for (auto& piece : EquipBag) pieces.push_back(piece->Id);
  Dic<std::string, int> places;
  for (auto& [pos, ship] : ShipDataDic) places.Set(ToText(pos), GetShipFlag(ship));
  return Json::Object({{"gold", Gold},
                       {"br", BattleReputation},
                       {"ar", AdventureReputation},
                       {"nfrds", SaveTexts::WriteMap(NationFriend)},
                       {"nation", Nation},
                       {"mats", SaveTexts::WriteMap(MatesBag)},
                       {"title", FleetTitle},
                       {"ebag", Join(pieces, ",")},
                       {"fsrat", Round(FoodSupRat, 2)},
                       {"fa", FoodAmount},
                       {"wa", WaterAmount},
                       {"goods", SaveTexts::SaveList(CargeList)},
                       {"tport", TargetPort},
                       {"tvill", TargetVillage},
                       {"hungern", HungerySailorNum},
                       {"shipdir", SaveTexts::WritePos(ShipViewDir)},
                       {"mtask", MainTask ? MainTask->SaveToJson() : Json("")},
                       {"stask", SaveTexts::SaveList(SideTasks)},
                       {"rtask", SaveTexts::SaveList(RewardTasks)},
                       {"sailors", Join(MySailors.Keys(), ",")},
                       {"flag", FlagShipIdx},
                       {"ships", SaveTexts::SaveList(ShipFlags)},
                       {"shippos", SaveTexts::WriteMap(places)},
                       {"shipbag", SaveTexts::SaveList(ShipsBag)},
                       {"invest", SaveTexts::WriteList(InvestPorts)},
                       {"discovery", SaveTexts::WriteMap(Discovers)},
                       {"tech", SaveTexts::WriteMap(TechnologyTree)},
                       {"cardbag", SaveTexts::WriteList(CardBag)},
                       {"cardgroup", SaveTexts::WriteList(CardGroup)},
                       {"cardbattlec", CardBattleC},
                       {"cardwinc", CardWinC},
                       {"plunderc", PlunderC}});
}

// --- Gold, materials, reputation, nations

int FleetData::AddGold(int num) {
  return Gold = Plus(Gold, num);
}

int FleetData::AddMate(Id matKey, int num) {
  int* count = MatesBag.Find(matKey);
  return count ? *count = Plus(*count, num) : -1;
}

int FleetData::UseMate(Id matKey, int num) {
  tLog::Log(matKey + ToText(num));
  int* count = MatesBag.Find(matKey);
  return count && *count >= num ? *count -= num : -1;
}

int FleetData::AddBattleReputation(int brNum) {
  return BattleReputation = std::min(Plus(BattleReputation, brNum), GameConfig::MaxBattleReoutation);
}
int FleetData::AddAdvReputation(int arNum) {
  return AdventureReputation = std::min(Plus(AdventureReputation, arNum), GameConfig::MaxAdvReoutation);
}

void FleetData::ExitNation() {
  if (Nation == GameConfig::NationNon) return tLog::LogError("未加入势力，无法退出势力");
  NationReset(Nation);
  InvestPorts.clear();
  Nation = GameConfig::NationNon;
}

void FleetData::SetNationFriend(Id nation, int addFriendValue) {
  if (int* friendship = NationFriend.Find(nation)) *friendship = Plus(*friendship, addFriendValue);
}

void FleetData::NationReset(Id nation) {
  if (int* friendship = NationFriend.Find(nation)) *friendship = 0;
}

void FleetData::RefreshPlunder(int Month) {
  if (Month == 1 || Month == 7) PlunderC = 1;
}

void FleetData::Plunder() {
  if (!CheckPlunder()) return tLog::LogError("没有搜刮次数");
  PlunderC = 0;
}

// --- Totals

void FleetData::BuildFleetData_() {
  Speed = TotalCargoAmount = MaxSailorNum = CurSailorNum = MaxSta = CurSta = 0;
  int speeds = 0;
  for (auto& [pos, ship] : ShipDataDic) {
    TotalCargoAmount += ship->CargoAmount;
    MaxSailorNum += ship->SailorAmount;
    CurSailorNum += ship->CurSailorNum;
    MaxSta += ship->Sta;
    CurSta += ship->CurSta;
    speeds += ship->Speed;
  }
  if (!ShipDataDic.Empty())
    Speed = RoundToInt(static_cast<float>(speeds) / static_cast<float>(ShipDataDic.Count()));
  FoodSupAmount = CutToInt(FoodSupRat * static_cast<float>(TotalCargoAmount));

  const long long room = FoodSupAmount, all = static_cast<long long>(FoodAmount) + WaterAmount;
  if (all <= room) return;
  for (int* amount : {&FoodAmount, &WaterAmount})
    *amount = CutToInt(static_cast<float>(room * *amount) / static_cast<float>(all));
}

FleetData::Ships FleetData::AllShips() const {
  Ships ships = ShipsBag;
  ships.insert(ships.end(), ShipFlags.begin(), ShipFlags.end());
  return ships;
}

void FleetData::RefreshAllShip() {
  for (auto& ship : AllShips()) ship->RefreshData();
}

void FleetData::RefreshFleetData() {
  RefreshAllShip();
  BuildFleetData_();
}

void FleetData::RepairFleet() {
  for (auto& ship : ShipFlags) ship->Repair();
  RefreshFleetData();
}

int FleetData::GetBattlePower() const {
  return FleetCalculator::GetFleetTotalPow(*this);
}
