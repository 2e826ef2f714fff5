#include "game/state/KeldPortDefence.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Number.h"

namespace KeldSea {

void KeldPortCannonData::InitFromJson(const Json& data) {
  auto fields = Split(data.AsString(), ';');
  if (fields.size() < 3) throw ParseError("port cannon: " + data.AsString());
  Id = fields[0];
  Lv = ParseInt(fields[1]);
  FAtk = ParseFloat(fields[2]);
}

Json KeldPortCannonData::SaveToJson() {
  return Format("{0};{1};{2}", Id, Lv, Round(FAtk, 2));
}

void KeldPortDefData::InitFromJson(const Json& data) {
  Id = data["id"].AsString();
  PortCannons.Clear();
  for (auto& [position, cannon] : data["cannon"].Entries())
    PortCannons.Set(position, std::make_shared<KeldPortCannonData>(cannon));
  Sta = PairDataInt(data["sta"].AsString());
}

Json KeldPortDefData::SaveToJson() {
  Json cannons = Json::Object();
  for (auto& [position, cannon] : PortCannons) cannons[position] = cannon->SaveToJson();
  return Json::Object({{"id", Id}, {"cannon", cannons}, {"sta", Sta.SaveToJson()}});
}

void KeldPortDefData::SetPortCannon(const std::string& position, Shared<KeldPortCannonData> cannon) {
  PortCannons.Set(position, std::move(cannon));
}

PairDataInt KeldPortDefData::GetCannonCount() const {
  int count = static_cast<int>(PortCannons.Count());
  return PairDataInt(count, count);
}

void PortBesiegeData::InitFromJson(const Json& data) {
  DayProcessData::InitFromJson(data);
  BesiegeFleets.clear();
  for (auto& id : Json::Parse(data["fleets"].AsString(), "besiege").Items())
    BesiegeFleets.push_back(id.AsString());
}

Json PortBesiegeData::SaveToJson() {
  Json fleets = Json::Array();
  for (auto& id : BesiegeFleets) fleets.Add(id);
  Json data = DayProcessData::SaveToJson();
  data["fleets"] = fleets.Write();
  return data;
}

void PortBesiegeData::AddBesiegeFleet(const std::string& fleetId) {
  if (std::find(BesiegeFleets.begin(), BesiegeFleets.end(), fleetId) != BesiegeFleets.end())
    return tLog::LogError("不可重复围攻:" + fleetId);
  BesiegeFleets.push_back(fleetId);
}

void PortBesiegeData::RemoveBesiegeFleet(const std::string& fleetId) {
  if (std::erase(BesiegeFleets, fleetId) == 0) tLog::LogError("围攻舰队不包含该舰队:" + fleetId);
}

}  // namespace KeldSea
