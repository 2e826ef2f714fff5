#include "ui/sailor/KeldSailorSkillInfoPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/sailor/SkillText.h"

namespace KeldSea {

static const char* const InfoLvUpTitle = "晋升预览";
static const char* const InfoLvMaxTitle = "当前属性";
static const char* const InfoLvColStr = "<color=#37EC41>{0}</color>";
static const Dic<std::string, std::string> Elements{{KeldConfig::Element_Water, "Water"},
                                                    {KeldConfig::Element_Thunder, "Thunder"},
                                                    {KeldConfig::Element_Fire, "Fire"},
                                                    {KeldConfig::Element_Wind, "Wind"}};
static const MadeFrom<KeldSailorSkillInfoPanel> madeKeldSailorSkillInfoPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorSkillInfo"};

void KeldSailorSkillInfoPanel::Show_(const SailorAbilityData& skill, const char* block) {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Confirm->SetClick({this, &KeldSailorSkillInfoPanel::OnConfirm_});
  SkillText now(skill.AbilType(), skill.Id), next(skill.AbilType(), skill.NextLvId());
  bool top = skill.Lv >= KeldConfig::SailorSkillMaxLv;
  Object* sheet = object()->Find(block);
  sheet->SetActive(true);
  auto write = [&](const std::string& path, const std::string& text) {
    sheet->Find<Text>(path)->SetText(text);
  };
  write("PreviewTitle", top ? InfoLvMaxTitle : InfoLvUpTitle);
  write("Cur/Name", now.Name());
  write("Cur/Level", ToText(skill.Lv));
  write("Cur/Des", KeldStrUtils::GetSailorAbilityInfo(skill, false));
  write("Next/Name", next && !top ? next.Name() : now.Name());
  write("Next/Level", top ? ToText(skill.Lv) : Format(InfoLvColStr, skill.Lv + 1));
  write("Next/Des", KeldStrUtils::GetSailorAbilityInfo(skill, !top));
  for (std::string side : {"Cur/", "Next/"}) {
    sheet->Find(side + "Max")->SetActive(top);
    sheet->Find(side + "Element/" + Elements.Get(now.Element(), "None"))->SetActive(true);
    if (!now.Icon().empty()) sheet->Find<Image>(side + "Icon")->SetSprite(Icons::Skill + now.Icon());
  }
}

}  // namespace KeldSea
