#include "ui/sailor/TroopCard.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"

namespace KeldSea {

void TroopCard::Show(const Row& troop, const std::string& name, const std::string& iconPath,
                     const std::string& rare, int level, const Figures& figures, const std::string& count) {
  name_->SetText(name);
  type_->SetText(KeldConfig::LandSoldierTypeDic.Get(troop.Str("type")));
  level_->SetText(ToText(level));
  atk_->SetText(ToText(figures.atk));
  hp_->SetText(ToText(figures.hp));
  armor_->SetText(ToText(figures.armor));
  count_->SetText(count);
  info_->SetText(troop.Str("info"));
  spec_->SetText(troop.Str("spec"));
  icon_->SetSprite(iconPath + troop.Str("icon"));
  bg_->SetSprite(Icons::QualityRole + rare);
  mask_->SetSprite(Icons::QualityMask + rare);
  glow_->SetColor(StagioUtils::ParseColor(KeldConfig::BGGlowColDic.Get(rare)));
}

}  // namespace KeldSea
