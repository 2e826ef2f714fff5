// Effects by key: explosions, splashes, marks of buffs, flashes of skills; and the slow motion of captains'
// skills.
#pragma once

#include <string>

#include "core/views/SfxFactory.h"
#include "engine/scene/Tween.h"

class SfxManager : public SfxFactory<SfxManager> {
 public:
  static constexpr const char* SFXPath = "Prefab/SFX/";
  static const Dic<std::string, std::string> SFXDic;    // key -> template
  static const Dic<std::string, std::string> UISFXDic;  // over the whole screen

  // Seen where one sees the ship that it happens to.
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes);
  using SfxFactory::PlaySFX;

  // Time nearly stands and comes back within a second of its own. A second one takes the place of the first,
  // whose callback runs then.
  static void BulletTimeEffect(SimpleCallback effectEnd = {});
  // Set by a running sea battle: shows and hides its widgets, which would be in the way meanwhile.
  static inline SimpleCallback_Bool ShowBattleWidgets;

 private:
  static void EndBulletTime_();
  static inline Tween BulletTimeTween_;
  static inline SimpleCallback BulletTimeEnd_;
};
