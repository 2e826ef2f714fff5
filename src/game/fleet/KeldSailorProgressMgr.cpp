/*
 * Prices and carries out the raising of a sailor's level, star, abilities and skills, and converts
 * sailors back into materials. Each raise has a check and an action that read the same table row.
 * The action pays without checking again, so the check must come first, with nothing changed in
 * between. Payment precedes the raise because the present level or star chooses the row.
 * Conversion makes its own checks, and the red dots reuse those of the raises.
 */
#include "game/fleet/KeldSailorProgressMgr.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

using Mgr = KeldSailorProgressMgr;

static void Sound(SoundKey key) {
  // Main may be absent; the raise then simply makes no sound.
  if (Global::Main) Global::Main->soundMgr->PlaySound(key);
}

// --- Costs: gold, and one material that may be word of the sailor

static std::vector<std::string> RiseNeeds(const Row& row) {
  // The column reads "material,count", so "m,5" gives the pieces m and 5.
  return Split(row.Str("needs"), ',');
}

static bool CanPay(const Row& row, const std::string& sailorId) {
  if (!KeldGameUtils::CheckMat(KeldConfig::GoldID, -row.Int("gold"))) return false;
  auto needs = RiseNeeds(row);
  int count = ParseInt(needs.at(1));
  // SelfSoulId means the sailor's own material, which the role data counts for each sailor.
  // CheckSailorMat takes the count as a positive number, CheckMat as a negative change. With an
  // empty sailorId the material is treated like any other.
  if (!sailorId.empty() && needs[0] == KeldConfig::SelfSoulId)
    return KeldPlayerRoleData::me->CheckSailorMat(sailorId, count);
  return KeldGameUtils::CheckMat(needs[0], -count);
}

static void Pay(const Row& row, const std::string& sailorId) {
  auto needs = RiseNeeds(row);
  // Read before anything is taken: a row without a count throws here, while the gold is still
  // there.
  int count = ParseInt(needs.at(1));
  KeldGameUtils::UseMat(KeldConfig::GoldID, -row.Int("gold"), true);
  if (!sailorId.empty() && needs[0] == KeldConfig::SelfSoulId)
    KeldPlayerRoleData::me->UseSailorMat(sailorId, count);
  else
    KeldGameUtils::UseMat(needs[0], -count, true);
}

// --- Level

Mgr::Mats Mgr::GetSailorLvUpNeed(int level) {
  // The row is that of the level being left: going from 4 to 5 costs row 4. Stars, abilities and
  // skills use the row of the level to be reached.
  auto& row = KeldConfig::KXSailorLevelUpDic[ToText(level)];
  Mats needs;
  for (auto [mat, column] : {std::pair{KeldConfig::GoldID, "gold"},
                             {KeldConfig::ExpBookId, "book"},
                             {KeldConfig::ExpWaterId, "water"}})
    if (row.Str(column) != "null") needs.Set(mat, -row.Int(column));
  return needs;
}

bool Mgr::CheckSialorLvUp(const Sailor& sailor) {
  return sailor->CanLevelUp() && KeldGameUtils::CheckMats(GetSailorLvUpNeed(sailor->lv));
}

void Mgr::SailorLevelUp(const Sailor& sailor) {
  // Must precede LevelUp; afterwards sailor->lv would choose the next and wrong row.
  KeldGameUtils::UseMats(GetSailorLvUpNeed(sailor->lv), true);
  sailor->LevelUp();
  Sound(SoundKey::KXSailorLvUp);
}

// --- Star

static const Row& StarRow(int star) {
  return KeldConfig::KXSailorRankUpDic[ToText(star)];
}

int Mgr::GetSailorStarUpGoldNeeds(int star) {
  // The argument is the star to be reached and picks the row as it stands; the caller adds the
  // one.
  return StarRow(star).Int("gold");
}
std::vector<std::string> Mgr::GetSailorStarUpNeeds(int star) {
  return RiseNeeds(StarRow(star));
}
Mgr::Mats Mgr::GetSailorStarUpNeedsDic(int star) {
  // The gold keeps the table's sign here, unlike in GetSailorLvUpNeed, where it is negated.
  return Utils::MergeDic({{KeldConfig::GoldID, GetSailorStarUpGoldNeeds(star)}},
                         KeldGameUtils::GetMatsDic(StarRow(star).Str("needs")));
}

bool Mgr::CheckSailorStarUp(const Sailor& sailor) {
  // CanStarUp comes first, so that no row beyond the sailor's highest star is looked up.
  return sailor->CanStarUp() && CanPay(StarRow(sailor->star + 1), sailor->id);
}

void Mgr::SailorStarUp(const Sailor& sailor) {
  Pay(StarRow(sailor->star + 1), sailor->id);
  sailor->StarUp();
  Sound(SoundKey::KXSailorRankUp);
}

// --- Abilities

static const Row& NextRow(const Table& table, const Mgr::Ability& ability) {
  // An ability at level 2 is priced by row 3.
  return table[ToText(ability->Lv + 1)];
}
static const Row& PerkRow(const Mgr::Ability& ability) {
  return NextRow(KeldConfig::KXSailorAbiUpDic, ability);
}

int Mgr::GetSailorPerkUpGoldNeeds(const Ability& ability) {
  return PerkRow(ability).Int("gold");
}
std::vector<std::string> Mgr::GetSailorPerkUpNeeds(const Ability& ability) {
  return RiseNeeds(PerkRow(ability));
}

bool Mgr::CheckSailorPerkUp(const Sailor&, const Ability& ability) {
  // The empty id keeps the sailor's own material out of it. SailorPerkUp must pass the same, or it
  // would take from another store than the one checked.
  return ability->CanLevelUp() && CanPay(PerkRow(ability), "");
}

void Mgr::SailorPerkUp(const Sailor& sailor, int slot) {
  // Fetched from the sailor by slot, so it is the very object that LvUpAbility insists on.
  auto ability = sailor->SailorAbillityDic.Get(slot);
  Pay(PerkRow(ability), "");
  sailor->LvUpAbility(ability);
  Sound(SoundKey::KXSailorAbiUp);
}

// --- Skills

static const Row& SkillRow(const Mgr::Ability& skill) {
  return NextRow(KeldConfig::KXSailorSkillUpDic, skill);
}

int Mgr::GetSailorSkillUpGoldNeeds(const Ability& skill) {
  return SkillRow(skill).Int("gold");
}
std::vector<std::string> Mgr::GetSailorSkillUpNeeds(const Ability& skill) {
  return RiseNeeds(SkillRow(skill));
}

bool Mgr::CheckSailorSkillUp(const Sailor& sailor, const Ability& skill) {
  // Unlike abilities, skills may be paid for with the sailor's own material, hence the id.
  return skill->CanLevelUp() && CanPay(SkillRow(skill), sailor->id);
}

void Mgr::SailorSkillUp(const Sailor& sailor, const Ability& skill) {
  Pay(SkillRow(skill), sailor->id);
  sailor->LvUpSkillAbility(skill);
  Sound(SoundKey::KXSailorAbiUp);
}

// --- Red dots

bool Mgr::CheckSailorAbiUp(const Sailor& sailor) {
  auto abilities = sailor->GetActiveAbils();
  if (std::any_of(abilities.begin(), abilities.end(),
                  [&](auto& ability) { return CheckSailorPerkUp(sailor, ability); }))
    return true;
  for (const Ability& skill :
       {Ability(sailor->LandSkillAbi), Ability(sailor->SeaSkillAbi), Ability(sailor->LandTroopAbi)})
    if (skill && CheckSailorSkillUp(sailor, skill)) return true;
  return false;
}

bool Mgr::CheckSailorShowRedDot(const Sailor& sailor) {
  return CheckSialorLvUp(sailor) || CheckSailorStarUp(sailor) || CheckSailorAbiUp(sailor);
}

bool Mgr::CheckAllSailorLvlUp() {
  auto sailors = KeldPlayerGameData::Me->GetAllSailors();
  return std::any_of(sailors.begin(), sailors.end(), CheckSailorShowRedDot);
}

// --- Conversion

// False: nothing was paid.
static bool Convert(const KeldSailorData& sailor, const Mgr::Mats& refund) {
  // Both refusals come before any material moves, so on false the callers can leave the sailor
  // untouched.
  if (sailor.CheckOccupy()) {
    tLog::LogError("上阵中的海员不可转化:" + sailor.id);
    return false;
  }
  auto cost = KeldGameUtils::ChangeUseMat(KeldSailorTools::GetSailorConvertCost(sailor));
  if (!KeldGameUtils::CheckMats(cost)) {
    tLog::LogError("资源不足，不可转化");
    return false;
  }
  KeldGameUtils::UseMats(cost, true);
  KeldGameUtils::GetMats(refund, true);
  return true;
}

void Mgr::ConvertSailor(const Sailor& sailor) {
  // The refund is worked out before the call, while the record still shows what was raised; only a
  // paid conversion removes the sailor.
  if (Convert(*sailor, KeldSailorTools::GetSailorCulMats(*sailor)))
    KeldPlayerGameData::Me->RemoveSailor(sailor->id);
}

void Mgr::ConvertMainRoler(const Sailor& sailor) {
  // The main role stays among the player's sailors and only starts again. The refund has to be
  // reckoned before Reset puts level and star back to 1.
  if (Convert(*sailor, KeldSailorTools::GetMainRoleCulMats(*sailor))) sailor->Reset();
}

}  // namespace KeldSea
