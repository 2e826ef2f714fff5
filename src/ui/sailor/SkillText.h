// A sea or land skill in words; the two tables name their columns differently.
#pragma once

#include <string>

#include "config/KeldConfig.h"

namespace KeldSea {

class SkillText {
 public:
  SkillText(const std::string& type, const std::string& id)
      : sea_(type == KeldConfig::SailorAbil_SeaSkill),
        row_((sea_ ? KeldConfig::KXSkillCfg : KeldConfig::KXLandCapSkillCfg).Find(id)) {}
  explicit operator bool() const { return row_ != nullptr; }

  std::string Title() const { return sea_ ? "海战技能" : "陆战技能"; }
  std::string Name() const { return row_->Str("name"); }
  std::string Cooldown() const { return row_->Str(sea_ ? "cooldown" : "cd") + "s"; }
  std::string Power() const { return row_->Str(sea_ ? "pow" : "power") + KeldStrConfig::SailorSkillDot; }
  std::string Element() const { return row_->Str("element"); }
  std::string Icon() const { return sea_ ? row_->Str("icon") : ""; }  // land skills have none

 private:
  bool sea_;
  const Row* row_;
};

}  // namespace KeldSea
