#include "firstmode/world/TrialGame.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/IslandViewObj.h"
#include "firstmode/world/GameUtils.h"

void TrialGame::Begin(Id sea, Id place, Id with) {
  constexpr const char* EndOfStory = "20999";
  Global::Main->GameData = std::make_shared<GameDataManager>();
  Global::GameWorldData->MyGameTask->OpenMainTask = EndOfStory;
  std::vector<std::pair<std::string, int>> gifts;
  for (auto& entry : with.empty() ? std::vector<std::string>() : Split(with, ';')) {
    auto fields = Split(entry, ',');
    gifts.emplace_back(fields[0], fields.size() > 1 ? ParseInt(fields[1]) : 1);
  }
  // Ships first, so that they are manned and stocked; then the rest, which may also take away.
  auto give = [](auto& gift) { Give_(gift.first, gift.second); };
  auto rest = std::stable_partition(gifts.begin(), gifts.end(),
                                    [](auto& gift) { return GameConfig::ShipCfg.Has(gift.first); });
  std::for_each(gifts.begin(), rest, give);
  Man_();
  std::for_each(rest, gifts.end(), give);
  MoveTo_(sea, place);
}

void TrialGame::Inherit(Id step) {
  for (std::string id; id != step;) {
    id = Global::GameWorldData->MyGameTask->OpenMainTask;
    const Row& row = GameConfig::MainTaskCfg[id];
    if (row.Str("nextstory") == id) throw ParseError("the story does not come to " + step);
    const auto status = Split(row.Str("status"), ',');
    if (status[0] == "9") Give_(status[1], 1);
    if (status[0] == "3")
      Give_(GameConfig::AdvReputationId, std::max(0, ParseInt(status[1]) - MyFleetData().AllReputation()));
    for (const std::string& gift : Split(row.Str("gift"), '/')) {
      const std::string kind = gift.substr(0, 1), data = gift.substr(gift.find(',') + 1);
      if (kind == GameTaskMgr::GetMats) GameUtils::GetMaterials(data, false);
      if (kind == GameTaskMgr::GetSailor || kind == GameTaskMgr::GetCard)
        for (const std::string& one : Split(data, ';')) Give_(one, 1);
    }
    GameTaskMgr::JumpMainTask(id);
  }
  const std::string port = Split(GameConfig::MainTaskCfg[step].Str("type"), ',').at(1);
  MoveTo_(GameConfig::PortMapCfg.Get(port), port);
}

void TrialGame::Give_(Id id, int count) {
  FleetData& fleet = MyFleetData();
  if (GameConfig::ShipCfg.Has(id)) {
    for (int i = 0; i < count; ++i) {
      auto ship = std::make_shared<ShipData>(id);
      fleet.AddShipToBag(ship);
      fleet.SetShipFormation(ship, CountOf(fleet.ShipFlags) + 1);
    }
  } else if (GameConfig::EquipCfg.Has(id)) {
    for (int i = 0; i < count; ++i) fleet.AddEquipToBag(std::make_shared<EquipData>(id));
  } else if (GameConfig::GoodsCfg.Has(id)) {
    fleet.LoadCargeGoods(std::make_shared<GoodsData>(id, count));
  } else if (GameConfig::SailorCfg.Has(id)) {
    fleet.HireSailor(id);
  } else if (GameConfig::CardCfg.Has(id)) {
    fleet.AddBagCard(id);
  } else if (GameConfig::DiscoveryCfg.Has(id)) {
    fleet.DiscoverObj(id);
  } else if (GameConfig::TechnologyCfg.Has(id)) {
    fleet.StudyTechnology(id);
  } else if (GameConfig::NationDic.Has(id)) {
    fleet.JoinNation(id);
  } else if (GameConfig::MainTaskCfg.Has(id)) {
    GameTaskMgr::JumpMainTask(id);
  } else if (id == GameConfig::FoodId) {
    fleet.ChangeFoodAmount(count);
  } else if (id == GameConfig::WaterId) {
    fleet.ChangeWaterAmount(count);
  } else if (id == "story") {
    Global::GameWorldData->MyGameTask->OpenMainTask = GameConfig::FirstMainTask;
  } else if (id == "flagship") {
    fleet.SetFlagShip(count);
  } else if (id == "levels") {
    for (auto& ship : fleet.ShipFlags)
      for (int i = 0; i < count && ship->CanShipLvUp(); ++i) fleet.UpgradeShip(*ship);
  } else if (id == "experience") {
    for (auto& [sid, sailor] : fleet.MySailors) sailor->AddExp(count);
    fleet.RefreshFleetData();
  } else if (id == "days") {
    for (int i = 0; i < count; ++i) Global::GameWorldData->WorldDate.NextDay();
  } else {
    GameUtils::GetMaterials(Format("{0},{1}", id, count), false);
  }
}

// A captain, an engineer and gunners on every ship, in the order in which the story brings them; all berths
// and the supplies' part of the hold are full.
void TrialGame::Man_() {
  FleetData& fleet = MyFleetData();
  auto ids = GameConfig::SailorCfg.Keys();
  auto next = std::ranges::find(ids, "8001");
  for (auto& ship : fleet.ShipFlags)
    for (const char* kind : {GameConfig::CapCabin, GameConfig::EngCabin, GameConfig::CannonCabin})
      for (auto& cabin : ship->CabinsOf(kind)) {
        if (next == ids.end()) break;
        fleet.HireSailor(*next);
        fleet.SetSailor(*cabin, *next++);
      }
  fleet.ChangeSailorNum(fleet.MaxSailorNum);
  fleet.AdjustSailor();
  fleet.RefreshFleetData();
  fleet.LoadFoodWaterAverage(fleet.FoodSupAmount / 2, fleet.FoodSupAmount / 2);
}

// Ports and villages learn where they lie from their islands.
void TrialGame::MoveTo_(Id sea, Id place) {
  WorldData& world = *Global::GameWorldData;
  world.SetCurSea(sea);
  AreaMapData& here = *world.GetCurSeaData();
  here.SetVisited();
  const std::string harbour = place.empty() ? here.AreaPorts.Keys().at(0) : place;
  Object* model = Object::Make("Model");
  for (auto& island : here.AreaIslands) {
    auto* view = IslandViewObj::CreateMe(*island, model, here);
    if (island->PortId == harbour || island->VilliageId == harbour)
      world.SetCurFleetPos(view->object()->Find("body/DeparturePos")->Pos());
  }
  model->Destroy();
  if (auto port = here.AreaPorts.Get(harbour)) port->Visited();
  if (auto village = here.AreaVillages.Get(harbour)) village->Visited();
}
