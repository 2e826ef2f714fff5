#include "battle/land/ui/LandEliteInfoPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandSprites.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<LandEliteInfoPanel> eliteInfoMade{"Prefab/KeldSeaMod/UI/LandExplore/EnemyInfo"};

void LandEliteInfoPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Main->SetClick({this, [this] { Kill(); }});
}

void LandEliteInfoPanel::SetData(const std::string& eliteId, const std::string& skillId, int level) {
  const Row& elite = KeldConfig::KXLandEliteCfg[eliteId];
  LandSprites::ShowFace(*img_Icon, elite.Str("icon"));
  txt_Name->SetText(elite.Str("name"));
  txt_lv->SetText(ToText(level));
  txt_Hp->SetText(KeldGameUtils::GetSimpleNumStr(LandEliteCalculator::CalculateEliteHP(eliteId, level)));
  txt_atk->SetText(KeldGameUtils::GetSimpleNumStr(LandEliteCalculator::CalculateEliteAtk(eliteId, level)));
  txt_amr->SetText(KeldGameUtils::GetSimpleNumStr(LandEliteCalculator::CalculateEliteAmr(eliteId, level)));
  const Row* skill = skillId == "0" ? nullptr : &KeldConfig::KXLandCapSkillCfg[skillId];
  txt_skill->SetText(skill ? skill->Str("name") : "无");
  txt_skillInfo->SetText(skill ? skill->Str("info") : "无");
}

}  // namespace KeldSea
