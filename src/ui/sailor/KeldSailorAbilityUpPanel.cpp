#include "ui/sailor/KeldSailorAbilityUpPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const AbilityUpLevelStr = "{0}阶";
static const char* const SkillLvStr = "角色到达{0}级可强化能力";
static const char* const SkillMaxStr = "当前技能已强化至上限";
static const char* const AbilityMaxHint = "已到达等级上限，无法继续升级。";
static const char* const AbilityLackHint = "材料不足，无法继续升级。";
static const char* const LvLimitHint = "需要角色到达{0}级，才可升级此能力。";
static const MadeFrom<KeldSailorAbilityUpPanel> madeKeldSailorAbilityUpPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorAbilityUp"};

void KeldSailorAbilityUpPanel::Init(const Sailor& sailor, int slot, SimpleCallback exitCb) {
  AbiIndex = slot;
  Open_(sailor, std::move(exitCb), {this, &KeldSailorAbilityUpPanel::OnSkillUpClick});
}

void KeldSailorAbilityUpPanel::RefreshInfo() {
  auto ability = SailorData->SailorAbillityDic.Get(AbiIndex);
  int level = ability->Lv;
  bool top = level >= KeldConfig::SailorAbilMaxLv;
  auto value = [&](int lv) {
    return KeldAbilityCalculator::GetAbilityValueStr(
        KeldAbilityCalculator::GetAbilityValue(ability->Id, lv, SailorData->lv), ability->Id);
  };
  Line_("Name").SetText(ability->AbilName());
  Line_("Status").SetText(KeldConfig::KXAbiCfg[ability->Id].Str("status"));
  Line_("Levels/Cur").SetText(Format(AbilityUpLevelStr, level));
  Line_("Values/Cur").SetText(value(level));
  Line_("Des").SetText(KeldStrUtils::GetSailorAbilityInfo(*ability, !top));
  ShowPart_("Levels/arrow", !top);
  ShowPart_("Values/arrow", !top);
  if (top) return ShowPrice_({}, SkillMaxStr, false);
  Line_("Levels/arrow/Next").SetText(Format(AbilityUpLevelStr, level + 1));
  Line_("Values/arrow/Next").SetText(value(level + 1));
  auto needs = KeldSailorProgressMgr::GetSailorPerkUpNeeds(ability);
  ShowPrice_({{KeldConfig::GoldID, KeldSailorProgressMgr::GetSailorPerkUpGoldNeeds(ability)},
              {needs[0], ParseInt(needs[1])}},
             Format(SkillLvStr, KeldConfig::SailorAbiLvNeedDic.Get(level + 1)),
             KeldSailorProgressMgr::CheckSailorPerkUp(SailorData, ability));
}

void KeldSailorAbilityUpPanel::OnSkillUpClick() {
  auto ability = SailorData->SailorAbillityDic.Get(AbiIndex);
  if (ability->Lv >= KeldConfig::SailorAbilMaxLv) return KeldUIManager::FloatingHint(AbilityMaxHint);
  if (!ability->CanLevelUp())
    return KeldUIManager::FloatingHint(
        Format(LvLimitHint, KeldConfig::SailorAbiLvNeedDic.Get(ability->Lv + 1)));
  if (!KeldSailorProgressMgr::CheckSailorPerkUp(SailorData, ability))
    return KeldUIManager::FloatingHint(AbilityLackHint);
  KeldSailorProgressMgr::SailorPerkUp(SailorData, AbiIndex);
  RefreshInfo();
  Celebrate_();
}

}  // namespace KeldSea
