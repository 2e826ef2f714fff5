#include "ui/sailor/KeldSailorSkillUpPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/sailor/SkillText.h"

namespace KeldSea {

static const char* const LvUpTitle = "晋升预览";
static const char* const LvMaxTitle = "当前属性";
static const char* const LvColStr = "<color=#37EC41>{0}阶</color>";
static const MadeFrom<KeldSailorSkillUpPanel> madeKeldSailorSkillUpPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorSkillUPGrade"};

void KeldSailorSkillUpPanel::RefreshInfo() {
  const SailorAbilityData& skill = *AbiData;
  SkillText now(skill.AbilType(), skill.Id), next(skill.AbilType(), skill.NextLvId());
  bool top = skill.Lv >= KeldConfig::SailorSkillMaxLv;
  Line_("Title/Text").SetText(now.Title());
  Line_("PreviewTitle").SetText(top ? LvMaxTitle : LvUpTitle);
  Line_("Cur/Name").SetText(now.Name());
  Line_("Cur/Level").SetText(ToText(skill.Lv) + KeldStrConfig::SailorSkillLV);
  Line_("Cur/Des").SetText(KeldStrUtils::GetSailorAbilityInfo(skill, false));
  Line_("Cur/Cool").SetText(now.Cooldown());
  Line_("Cur/Pow").SetText(now.Power());
  ShowPart_("Cur/Max", top);
  ShowPart_("arrow", !top);
  ShowPart_("Next", !top);
  if (!top) {
    Line_("Next/Name").SetText(next ? next.Name() : now.Name());
    Line_("Next/Level").SetText(Format(LvColStr, skill.Lv + 1));
    Line_("Next/Des").SetText(KeldStrUtils::GetSailorAbilityInfo(skill, true));
    Line_("Next/Cool").SetText((next ? next : now).Cooldown());
    Line_("Next/Pow").SetText((next ? next : now).Power());
  }
  ShowSkillPrice_();
}

}  // namespace KeldSea
