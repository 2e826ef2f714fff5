// Effects by key: explosions, splashes, marks of buffs, flashes of skills; and the slow motion of captains'
// skills.
//
// Made at a place, under an object, or turned so that what points right at rest (or along frota) points along
// rota.
#pragma once

#include <string>

#include "core/views/SFXObject.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Tween.h"

class SfxManager {
 public:
  static const Dic<std::string, std::string> SFXDic;    // key -> template
  static const Dic<std::string, std::string> UISFXDic;  // over the whole screen

  template <class T>
  static T* CreateSFXObject(const std::string& sfxKey, bool AutoDes, Object* transform = nullptr) {
    return Create_<T>(SFXDic, sfxKey, AutoDes, transform);
  }
  template <class T>
  static T* CreateUISFXObject(const std::string& sfxKey, bool AutoDes, Object* transform = nullptr) {
    return Create_<T>(UISFXDic, sfxKey, AutoDes, transform);
  }

  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes);
  static SFXObject* PlaySFX(const std::string& sfxKey, Object* parent, bool AutoDes);
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, Vector2 rota, bool AutoDes);
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, Vector2 rota, Vector2 frota,
                            bool AutoDes);
  static SFXObject* PlayFullscreenSfx(const std::string& sfxKey, bool AutoDes);

  // Time nearly stands and comes back within a second of its own. A second one takes the place of the first,
  // whose callback runs then.
  static void BulletTimeEffect(SimpleCallback effectEnd = {});
  // Set by a running sea battle: shows and hides its widgets, which would be in the way meanwhile.
  static inline SimpleCallback_Bool ShowBattleWidgets;

 private:
  template <class T>
  static T* Create_(const Dic<std::string, std::string>& paths, const std::string& key, bool AutoDes,
                    Object* parent) {
    T* effect = StagioUtils::CreateObjBinding<T>(paths.Get(key, "Prefab/SFX/" + key), parent);
    effect->Initialize(AutoDes);
    return effect;
  }
  static void EndBulletTime_();
  static inline Tween BulletTimeTween_;
  static inline SimpleCallback BulletTimeEnd_;
};
