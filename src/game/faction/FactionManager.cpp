/*
 * Owns the living nations and the record of the lost ones. New nations are built by
 * CreateFactionObj, registered and then opened; saved ones are built the same way but loaded
 * instead, so they don't take their starting ports again. Each day the manager updates every
 * nation in dictionary order. A destroyed nation leaves that dictionary and, if asked, enters
 * LossFactions, where 0 means that its reward still waits and 1 that it was taken.
 */
#include "game/faction/FactionManager.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/faction/CityFaction.h"
#include "game/faction/ForceFaction.h"
#include "game/faction/PirateFaction.h"

namespace KeldSea {

FactionManager::FactionManager() {
  InitOriginalFactions_();
}

FactionManager::FactionManager(const Json& data) {
  FactionManager::InitFromJson(data);
}

FactionManager::~FactionManager() = default;

// The others come later, by a world event.
void FactionManager::InitOriginalFactions_() {
  // A table row whose "creat" is "0" is held back, and NationFre is left out whatever its row
  // says.
  for (auto& [id, row] : KeldConfig::KXFactionCfg)
    if (row.Str("creat") != "0" && id != KeldConfig::NationFre) CreateFaction(id);
}

void FactionManager::InitFromJson(const Json& data) {
  for (auto& [id, record] : data["npcfaction"].Entries()) {
    tLog::Log("加载了势力:" + id, "", 3);
    // The record's own id decides which nation is made; the key of the entry serves only the log.
    LoadFaction(record);
  }
  if (!data.Has("lossfactions")) return;
  // The lost nations are stored as JSON text inside the JSON, so they need a second parse.
  // SaveToJson writes them that way with Write().
  for (auto& [id, taken] : Json::Parse(data["lossfactions"].AsString(), "lossfactions").Entries())
    LossFactions.Set(id, taken.AsInt());
}

Json FactionManager::SaveToJson() {
  Json factions = "", lost = Json::Object();
  if (!WorldNpcFactions.Empty()) factions = Json::Object();
  for (auto& [id, faction] : WorldNpcFactions) factions[id] = faction->SaveToJson();
  for (auto& [id, taken] : LossFactions) lost[id] = taken;
  return Json::Object({{"npcfaction", factions}, {"lossfactions", lost.Write()}});
}

FactionManager::Faction FactionManager::CreateFaction(const std::string& factionId) {
  if (CheckHasFaction(factionId)) {
    tLog::LogError("重复增加势力对象");
    return nullptr;
  }
  auto faction = CreateFactionObj(factionId);
  if (!faction) return nullptr;
  // Registered before Open(), so that whatever Open() sets off can already find the nation through
  // the manager.
  WorldNpcFactions.Set(factionId, faction);
  faction->Open();
  return faction;
}

FactionManager::Faction FactionManager::CreateFactionObj(const std::string& fId) {
  auto* row = KeldConfig::KXFactionCfg.Find(fId);
  // An id without a table row gets an empty type, matches no branch and ends in the error and null
  // below.
  std::string type = row ? row->Str("ftype") : "";
  if (type == FactionType_AI) return std::make_shared<ForceFaction>(fId);
  // Must stand before the general pirate branch, which would otherwise take this nation too, since
  // both share one type.
  if (type == FactionType_Pairte && fId == KeldConfig::NationBlack)
    return std::make_shared<BlackPirateFaction>(fId);
  if (type == FactionType_Pairte) return std::make_shared<PirateFaction>(fId);
  if (type == FactionType_City) return std::make_shared<CityFaction>(fId);
  if (type == FactionType_Fish) return std::make_shared<FishmanFaction>(fId);
  if (type == FactionType_Hold) return std::make_shared<HoldFaction>(fId);
  tLog::LogError("没有处理的势力id：" + fId);
  return nullptr;
}

void FactionManager::LoadFaction(const Json& fsave) {
  std::string id = fsave["id"].AsString();
  auto faction = CreateFactionObj(id);
  if (!faction) return;
  faction->Load(fsave);
  // A repeated id is only logged: the record loaded last takes the place of the earlier one.
  if (CheckHasFaction(id)) tLog::LogError("重复增加势力对象");
  WorldNpcFactions.Set(id, faction);
}

FactionManager::Faction FactionManager::GetFactionObj(const std::string& fId) const {
  auto faction = WorldNpcFactions.Get(fId);
  // Null is returned after the error, so callers must check. CheckHasFaction asks the same without
  // logging.
  if (!faction) tLog::LogError("没有实例化这个势力：" + fId);
  return faction;
}

std::vector<FactionManager::Faction> FactionManager::SelectFactionsByType(const std::string& ftype) const {
  auto factions = WorldNpcFactions.Values();
  // Works on a separate list, so the nations filtered out stay in the world.
  std::erase_if(factions, [&](auto& faction) { return faction->FactionType != ftype; });
  return factions;
}

int FactionManager::GetFactionForPlayerFriend(const std::string& faction) const {
  if (auto* known = WorldNpcFactions.Find(faction)) return (*known)->RelationNum;
  tLog::Log("不存在该势力:" + faction, "", 3);
  // A nation that isn't in the world counts as neutral, neither friend nor enemy.
  return 0;
}

bool FactionManager::OpenFactionAction(const std::string& factionId) {
  auto faction = WorldNpcFactions.Get(factionId);
  if (faction) faction->OpenAction();
  // True means that the nation is there, even if its action was open before.
  return faction != nullptr;
}

void FactionManager::FactionDailyUpdate() {
  for (auto& [id, faction] : WorldNpcFactions) faction->FactionUpdate();
}

// --- Those that have lost everything

void FactionManager::DestoryFaction(const std::string& factionId, bool addLoss) {
  // This copy must live to the end of the method. A nation without ports passes its own FactionId
  // by reference, and that string is still read after Remove() has dropped the manager's hold on
  // the object.
  auto faction = WorldNpcFactions.Get(factionId);
  if (!faction) return tLog::LogError("企图删除一个没有管理的势力：" + factionId);
  faction->Kill();
  WorldNpcFactions.Remove(factionId);
  if (addLoss) AddLossFaction(factionId);
}

void FactionManager::AddLossFaction(const std::string& factionId) {
  // Add refuses an id that is already recorded, so a reward once taken isn't set back to 0.
  if (!LossFactions.Add(factionId, 0)) tLog::LogError("不可重复添加：" + factionId);
}

void FactionManager::GainFactionReward(const std::string& factionId) {
  if (!CheckLossFaction(factionId)) return tLog::LogError("势力Id不存在：" + factionId);
  // From now on CheckLossFactionReward is false, as it is for a nation that was never lost, where
  // its default of 1 applies.
  LossFactions.Set(factionId, 1);
}

}  // namespace KeldSea
