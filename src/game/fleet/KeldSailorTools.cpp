/*
 * Works out what a sailor has cost by adding up the upgrade tables from the bottom to the present
 * level, since no record of past payments is read. The sums for level and star, abilities and
 * skills meet in GetMainRoleCulMats. A conversion puts the sailor's own fragments on top of that
 * result, and a new start filters it. The sailor is only read here.
 */
#include "game/fleet/KeldSailorTools.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"

namespace KeldSea {

using Mats = KeldSailorTools::Mats;

static std::string Fragments(const std::string& sid) {
  return KeldConfig::SailorMatTag + sid;
}

// "needs" of an upgrade row: a material and a count.
static std::pair<std::string, int> Needs(const Table& upgrades, int level) {
  auto pieces = Split(upgrades[ToText(level)].Str("needs"), ',');
  // Keeps pieces[1] valid when the text has no comma.
  pieces.resize(2);
  return {pieces[0], ParseInt(pieces[1])};
}

static int Count(const Row& row, const char* column) {
  // The tables write "null" where a level needs none of the material.
  return row.Str(column) == "null" ? 0 : row.Int(column);
}

Mats KeldSailorTools::GetSailorConvertCost(const KeldSailorData& sailor) {
  // A sailor of level 10 costs 10 * 20000 = 200000 gold to convert.
  return {{KeldConfig::GoldID, sailor.lv * ConvertSailorLvCost}};
}

Mats KeldSailorTools::GetSailorLvUpCul(int lv, int star) {
  int books = 0, water = 0;
  // A level's row holds the price of leaving it, so the present level isn't counted: level 3 adds
  // rows 1 and 2.
  for (int level = 1; level < lv; ++level) {
    auto& row = KeldConfig::KXSailorLevelUpDic[ToText(level)];
    books += Count(row, "book");
    water += Count(row, "water");
  }
  Mats mats;
  if (books != 0) mats.Set(KeldConfig::ExpBookId, books);
  if (water != 0) mats.Set(KeldConfig::ExpWaterId, water);
  // Star rows hold the price of reaching the star, so the last one counts: star 3 adds rows 2 and
  // 3.
  for (int s = 2; s <= star; ++s) {
    auto [mat, count] = Needs(KeldConfig::KXSailorRankUpDic, s);
    mats[mat] += count;
  }
  return mats;
}

Mats KeldSailorTools::GetSailorAbiCul(int lv) {
  Mats mats;
  for (int level = 2; level <= lv; ++level) {
    auto [mat, count] = Needs(KeldConfig::KXSailorAbiUpDic, level);
    mats[mat] += count;
  }
  return mats;
}

Mats KeldSailorTools::GetSailorSkillCul(const std::string& sid, int lv) {
  Mats mats;
  // Only the count is taken from the row; the material is replaced by the sailor's own fragments.
  for (int level = 2; level <= lv; ++level)
    mats[Fragments(sid)] += Needs(KeldConfig::KXSailorSkillUpDic, level).second;
  return mats;
}

bool KeldSailorTools::IsRestMat(const std::string& matId) {
  auto& essences = KeldConfig::EssMats;
  return matId.starts_with(KeldConfig::SailorMatTag) ||
         std::find(essences.begin(), essences.end(), matId) != essences.end();
}

Mats KeldSailorTools::GetMainRoleCulMats(const KeldSailorData& sailor) {
  Mats mats;
  auto add = [&](const Mats& more) {
    // "2015" was paid with the sailor's own fragments, and these are what comes back.
    for (auto& [mat, count] : more) mats[mat == KeldConfig::SelfSoulId ? Fragments(sailor.id) : mat] += count;
  };
  add(GetSailorLvUpCul(sailor.lv, sailor.star));
  for (auto& ability : sailor.GetActiveAbils()) add(GetSailorAbiCul(ability->Lv));
  // Troop and skills may be null, and then add nothing.
  if (sailor.LandTroopAbi) add(GetSailorSkillCul(sailor.id, sailor.LandTroopAbi->Lv));
  if (sailor.LandSkillAbi) add(GetSailorSkillCul(sailor.id, sailor.LandSkillAbi->Lv));
  if (sailor.SeaSkillAbi) add(GetSailorSkillCul(sailor.id, sailor.SeaSkillAbi->Lv));
  return mats;
}

Mats KeldSailorTools::GetSailorCulMats(const KeldSailorData& sailor) {
  return Utils::MergeDic({{Fragments(sailor.id), KeldConfig::CompoundSailorCoount}},
                         GetMainRoleCulMats(sailor));
}

Mats KeldSailorTools::GetSailorRestMats(const KeldSailorData& sailor) {
  Mats rest;
  // By now "2015" has been turned into fragments, so those pass the filter too.
  for (auto& [mat, count] : GetMainRoleCulMats(sailor))
    if (IsRestMat(mat)) rest.Set(mat, count);
  return rest;
}

}  // namespace KeldSea
