/*
 * Applies an effect's ratio to a fighter and turns effects into the words and icon shown for them.
 * The enum value selects both the stat to change and the entry in EffectWords, so a new effect
 * needs both.
 */
#include "game/landexplore/LandExploreEffectBase.h"

#include "battle/land/LandNpcData.h"
#include "engine/base/Dic.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

// Name and text.
static const Dic<LandEffect, std::pair<std::string, std::string>> EffectWords{
    {LandEffect::AtkUp, {"AtkUp", "获得攻击力增强{0:P0}"}},
    {LandEffect::DefUp, {"DefUp", "获得防御力增强{0:P0}"}},
    {LandEffect::AtkDown, {"AtkDown", "获得攻击力减弱{0:P0}"}},
    {LandEffect::DefDown, {"DefDown", "获得防御力减弱{0:P0}"}},
    {LandEffect::HpDown, {"HpDown", "获得生命值减弱{0:P0}"}},
};

void LandExploreEffectBase::LandNpcEffect(LandNpcData& npcData) const {
  // Up and Down share a branch because the sign of EffectRat carries the direction.
  switch (EffectType) {
    case LandEffect::AtkUp:
    case LandEffect::AtkDown:
      return npcData.ChangeAtkRat(EffectRat);
    case LandEffect::DefUp:
    case LandEffect::DefDown:
      return npcData.ChangeArmorRat(EffectRat);
    case LandEffect::HpDown:
      // Works on current health, not the maximum: 50 with a ratio of -0.2 becomes 40.
      return npcData.SetHp(RoundToInt((1 + EffectRat) * static_cast<float>(npcData.HP.Cur)));
  }
}

std::string LandExploreBuffToos::GetLandExploreBuffInfo(LandEffect effect, float ratio) {
  auto* words = EffectWords.Find(effect);
  return words ? Format(words->second, ratio) : "未处理该Buff";
}

std::string LandExploreBuffToos::GetIcon(LandEffect effect) {
  return "Sprite/KeldSea/LandExplore/LandTeamBuff/" + EffectWords.Get(effect).first;
}

// "1,0.2" shows AtkUp with a ratio of 0.2. The resize lets pieces[1] be read even when the ratio
// is absent.
void LandExploreBuffToos::Show(const std::string& buff, Image& icon, Text& info) {
  auto pieces = Split(buff, ',');
  pieces.resize(2);
  auto effect = static_cast<LandEffect>(ParseInt(pieces[0]));
  icon.SetSprite(GetIcon(effect));
  info.SetText(GetLandExploreBuffInfo(effect, ParseFloat(pieces[1])));
}

}  // namespace KeldSea
