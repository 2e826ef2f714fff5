/*
 * Keeps one sailor's record: builds it from the sailor table or a save, raises level, star,
 * abilities and skills, and writes it back. The table row is looked up again by id at each load
 * and MaxLv is worked out anew from the sailor's level, so neither is saved. Raising takes no
 * payment here; the caller has to see to that. After a raise, RefreshData has the fleet in which
 * the sailor serves work out its data again.
 */
#include "game/fleet/KeldSailorData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TradeFleetData.h"

namespace KeldSea {

KeldSailorCfg::KeldSailorCfg(const Row& row)
    : id(row.Id()),
      name(row.Str("name")),
      icon(row.Str("icon")),
      info(row.Str("info")),
      avatar(row.Str("avatar")),
      rare(row.Str("rare")),
      Abi{{1, row.Str("abi1")}, {2, row.Str("abi2")}, {3, row.Str("abi3")}},
      SeaSkillAbi(row.Str("seaskill")),
      LandSkillAbi(row.Str("landskill")),
      landtroop(row.Str("landtroop")) {}

// --- Abilities

void SailorAbilityData::InitFromJson(const Json& data) {
  auto pieces = Split(data.AsString(), ',');
  // A text without a comma gets an empty second piece, so that pieces[1] can be read.
  pieces.resize(2);
  Id = pieces[0];
  Lv = ParseInt(pieces[1]);
  if (Lv < 1) throw ParseError("an ability of level " + pieces[1]);
  // Only a start: an ability saved as level 3 cannot rise until the sailor's UpdateAbillityMaxLv
  // has set the true limit.
  MaxLv = 1;
}

Json SailorAbilityData::SaveToJson() {
  return Format("{0},{1}", Id, Lv);
}

std::string SailorAbilityData::AbilName() const {
  return KeldConfig::KXAbiCfg[Id].Str("name");
}
std::string SailorAbilityData::AbilClass() const {
  return KeldConfig::KXAbiCfg[Id].Str("class");
}
bool SailorAbilityData::CheckEffect(const std::string& effect) const {
  return KeldConfig::KXAbiCfg[Id].Str("effect") == effect;
}

void SailorAbilityData::LvUp() {
  if (!CanLevelUp()) return tLog::LogError("该能力不可升级：" + Id);
  ++Lv;
  // A skill has a table row for each level, so its id moves on with Lv: from level 2 to 3 it takes
  // the id in the next column of its present row. For a normal ability the answer is "null" and
  // the id stays.
  std::string next = NextLvId();
  if (next != "null") Id = next;
}

void SailorAbilityData::UpdateMaxLv(int sailorLevel) {
  auto& needs = AbilType() == KeldConfig::SailorAbil_Normal ? KeldConfig::SailorAbiLvNeedDic
                                                            : KeldConfig::SailorSkillLvNeedDic;
  // Each entry gives an ability level and the sailor level it needs. If level 2 needed 10 and
  // level 3 needed 20, a sailor of level 15 would get MaxLv 2. Taking the maximum makes the order
  // of entries unimportant and keeps an earlier, higher limit.
  for (auto& [level, need] : needs)
    if (sailorLevel >= need) MaxLv = std::max(MaxLv, level);
}

std::string SeaSkillAbilityAdata::NextLvId() const {
  return KeldConfig::KXSkillCfg[Id].Str("next");
}
std::string SeaSkillAbilityAdata::AbilName() const {
  return KeldConfig::KXSkillCfg[Id].Str("name");
}
std::string LandSkillAbilityAdata::NextLvId() const {
  return KeldConfig::KXLandCapSkillCfg[Id].Str("next");
}
std::string LandSkillAbilityAdata::AbilName() const {
  return KeldConfig::KXLandCapSkillCfg[Id].Str("name");
}
std::string LandTroopAbilityAdata::NextLvId() const {
  return KeldConfig::KXLandSoldierCfg[Id].Str("next");
}
std::string LandTroopAbilityAdata::AbilName() const {
  return KeldConfig::KXLandSoldierCfg[Id].Str("name");
}

// --- Placement

SailorAllotData::SailorAllotData(const std::string& save) {
  auto pieces = Split(save, ';');
  // Without a semicolon Info stays empty. Only two pieces are kept, so Info itself must not
  // contain one.
  pieces.resize(2);
  AllotType = static_cast<SailorAllotType>(ParseInt(pieces[0]));
  Info = pieces[1];
}

std::string SailorAllotData::Save() const {
  return Format("{0};{1}", static_cast<int>(AllotType), Info);
}

void SailorAllotData::RefreshSailorAllot(const SailorAllotData& allot) {
  auto& game = *KeldPlayerGameData::Me;
  switch (allot.AllotType) {
    case SailorAllotType::BattleFleet:
      return game.BattleFleet->RefreshData();
    case SailorAllotType::TradeFleet:
      return game.TradeFleet->RefreshData();
    case SailorAllotType::ExploreFleet:
      return game.FleetData->RefreshData();
    default:
      tLog::LogError("未处理该类型");
  }
}

// --- The sailor

KeldSailorData::KeldSailorData(const std::string& sid) : id(sid) {
  // Comes first, since InitAbility_ takes the ability ids from cfg.
  InitCfg_();
  InitAbility_();
}

void KeldSailorData::InitCfg_() {
  cfg = KeldSailorCfg(KeldConfig::KXSailorCfg[id]);
  MaxStar = KeldConfig::SailorRankStarDic.Get(cfg.rare);
}

template <class Skill>
static void FirstLevel(Shared<Skill>& skill, const std::string& id) {
  // With "0" the pointer is left alone, which for a new sailor means null: no such skill.
  if (id != "0") skill = std::make_shared<Skill>(id);
}

void KeldSailorData::InitAbility_() {
  // New objects at level 1 replace the old ones. An Ability pointer fetched before this no longer
  // belongs to the sailor, and LvUpAbility will refuse it.
  SailorAbillityDic.Clear();
  for (auto& [slot, ability] : cfg.Abi)
    if (ability != "0") SailorAbillityDic.Set(slot, std::make_shared<SailorAbilityData>(ability));
  FirstLevel(SeaSkillAbi, cfg.SeaSkillAbi);
  FirstLevel(LandSkillAbi, cfg.LandSkillAbi);
  FirstLevel(LandTroopAbi, cfg.landtroop);
}

template <class Skill>
static void Load(Shared<Skill>& skill, const Json& data) {
  if (data.IsNull()) return;
  skill = std::make_shared<Skill>(data);
  skill->NextLvId();  // throws when its table lacks it
}

void KeldSailorData::InitFromJson(const Json& data) {
  // The fields are id, level, experience, star, hired and occupied: "7;12;340;2;1;0" is sailor 7
  // at level 12 with 340 experience and star 2, hired and free. The order must match SaveToJson.
  auto infos = Split(data["infos"].AsString(), ';');
  infos.resize(6);
  id = infos[0];
  lv = ParseInt(infos[1]);
  // Measured against the highest level of all, not the cap of the sailor's star, because LevelUp
  // can go past that cap.
  if (lv < 1 || lv > KeldConfig::SailorMaxLv) throw ParseError("a sailor of level " + infos[1]);
  TotalExp = ParseInt(infos[2]);
  star = ParseInt(infos[3]);
  // GetMaxLevel looks the star up in this dictionary, so a star without an entry must not get in.
  if (!KeldConfig::SailorLvStarDic.Has(star)) throw ParseError("a sailor of rank " + infos[3]);
  IsHired = ParseInt(infos[4]);
  IsOccupy = ParseInt(infos[5]);
  // Needs the id read above, and supplies the cfg from which missing skills are filled in below.
  InitCfg_();
  SailorAbillityDic.Clear();
  if (!data.Has("abi")) throw ParseError("a sailor without abilities");
  for (auto& [slot, saved] : data["abi"].Entries()) {
    auto ability = std::make_shared<SailorAbilityData>(saved);
    // An ability saved at level 3 must have a value in column b3rat of its row; the result is not
    // used.
    KeldConfig::KXAbiCfg[ability->Id].Float("b" + ToText(ability->Lv) + "rat");  // throws likewise
    SailorAbillityDic.Set(ParseInt(slot), ability);
  }
  if (data.Has("allot")) allotData = std::make_shared<SailorAllotData>(data["allot"].AsString());
  Load(SeaSkillAbi, data["ssa"]);
  Load(LandSkillAbi, data["lsa"]);
  Load(LandTroopAbi, data["lta"]);
  // What the table has given since that game was saved.
  if (!SeaSkillAbi) FirstLevel(SeaSkillAbi, cfg.SeaSkillAbi);
  if (!LandTroopAbi) FirstLevel(LandTroopAbi, cfg.landtroop);
  // Has to come last: whatever was loaded or added above still has MaxLv 1.
  UpdateAbillityMaxLv();
}

Json KeldSailorData::SaveToJson() {
  Json abilities = Json::Object();
  for (auto& [slot, ability] : SailorAbillityDic) abilities[ToText(slot)] = ability->SaveToJson();
  Json data =
      Json::Object({{"infos", Format("{0};{1};{2};{3};{4};{5}", id, lv, TotalExp, star, IsHired, IsOccupy)},
                    {"abi", std::move(abilities)}});
  if (allotData) data["allot"] = allotData->Save();
  if (LandSkillAbi) data["lsa"] = LandSkillAbi->SaveToJson();
  if (SeaSkillAbi) data["ssa"] = SeaSkillAbi->SaveToJson();
  if (LandTroopAbi) data["lta"] = LandTroopAbi->SaveToJson();
  return data;
}

std::vector<KeldSailorData::Ability> KeldSailorData::Skills_() const {
  std::vector<Ability> skills{LandTroopAbi, LandSkillAbi, SeaSkillAbi};
  // Absent skills are dropped, so callers need no null check. The pointers that remain share the
  // sailor's own objects, and a change made through them reaches the sailor.
  std::erase(skills, nullptr);
  return skills;
}

int KeldSailorData::GetMaxLevel() const {
  return KeldConfig::SailorLvStarDic.Get(star);
}
int KeldSailorData::GetStarUpLevel() const {
  // The entry is that of the star to be reached: a sailor of star 2 asks for entry 3. CanStarUp
  // compares with MaxStar first, so this is not asked at the top star.
  return KeldConfig::SailorStarUpLvDic.Get(star + 1);
}
bool KeldSailorData::IsFullLv() const {
  return lv >= KeldConfig::SailorMaxLv;
}

int KeldSailorData::LandHp() const {
  return LandSailorCalculator::CalculateSailorHP(*this);
}
int KeldSailorData::LandAtk() const {
  return LandSailorCalculator::CalculateSailorAtk(*this);
}
bool KeldSailorData::CheckReset() const {
  auto atFirst = [](const Ability& ability) { return ability->Lv == 1; };
  auto skills = Skills_(), abilities = GetActiveAbils();
  // Star and experience are not looked at. An empty list passes all_of, so a sailor without skills
  // can still count as reset.
  return lv == 1 && std::all_of(skills.begin(), skills.end(), atFirst) &&
         std::all_of(abilities.begin(), abilities.end(), atFirst);
}

void KeldSailorData::LevelUp() {
  if (!CanLevelUp()) tLog::LogError("当前不可升级");  // and yet: test captains are raised past the cap
  ++lv;
  // Follows the new level, which may open further ability levels, and precedes the refresh of the
  // fleet.
  UpdateAbillityMaxLv();
  RefreshData();
}

void KeldSailorData::StarUp() {
  if (!CanStarUp()) return tLog::LogError("当前不可升星");
  // No new ability limits are needed here, since those depend on the level and not on the star.
  ++star;
  RefreshData();
}

void KeldSailorData::LvUpAbility(const Ability& ability) {
  auto mine = GetActiveAbils();
  // Compares pointers: another object with the same id and level is refused.
  if (std::find(mine.begin(), mine.end(), ability) == mine.end())
    return LogFault("水手没有此能力数据：" + ability->Id);
  ability->LvUp();
  RefreshData();
}

void KeldSailorData::LvUpSkillAbility(const Ability& skill) {
  // The skill is not looked up among the sailor's own, so the caller must pass one of them;
  // otherwise the wrong fleet would be refreshed.
  skill->LvUp();
  RefreshData();
}

void KeldSailorData::SetOccupy(Shared<SailorAllotData> allot) {
  // The two fields must change together: CheckOccupy reads the number, while RefreshData goes by
  // the pointer. Neither this nor CancelOccupy refreshes a fleet.
  allotData = std::move(allot);
  IsOccupy = 1;
}

void KeldSailorData::CancelOccupy() {
  allotData = nullptr;
  IsOccupy = 0;
}

void KeldSailorData::Reset() {
  star = lv = 1;
  InitAbility_();
}

void KeldSailorData::RefreshData() const {
  if (allotData) SailorAllotData::RefreshSailorAllot(*allotData);
}

void KeldSailorData::UpdateAbillityMaxLv() {
  for (auto& [slot, ability] : SailorAbillityDic) ability->UpdateMaxLv(lv);
  for (auto& skill : Skills_()) skill->UpdateMaxLv(lv);
}

void KeldSailorData::Cheat_RefreshAbility() {
  InitAbility_();
  // The new abilities start with MaxLv 1, whatever the sailor's level, so the limits have to be
  // worked out again.
  RefreshAbility();
  RefreshData();
}

}  // namespace KeldSea
