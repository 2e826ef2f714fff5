// Something that strengthens or weakens every fighter of a landing party by a share, and how it is shown. No
// event of the tables gives one.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class Image;
class Text;

namespace KeldSea {

class LandNpcData;

enum class LandEffect { AtkUp = 1, DefUp = 2, AtkDown = 3, DefDown = 4, HpDown = 5 };

class LandExploreEffectBase {
 public:
  LandExploreEffectBase(LandEffect type, float ratio, SimpleCallback killCb = {})
      : EffectType(type), EffectRat(ratio), KillCb(std::move(killCb)) {}
  virtual ~LandExploreEffectBase() = default;

  LandEffect EffectType;
  float EffectRat;  // negative for what weakens
  SimpleCallback KillCb;

  void Refresh(float ratio) { EffectRat = ratio; }
  virtual void RoundEffect() {}
  virtual void Kill() { KillCb(); }
  void LandNpcEffect(LandNpcData& npcData) const;
};

class LandExploreBuffToos {
 public:
  static std::string GetLandExploreBuffInfo(LandEffect effect, float ratio);
  static std::string GetIcon(LandEffect effect);
  static void Show(const std::string& buff, Image& icon, Text& info);  // "effect,ratio"
};

}  // namespace KeldSea
