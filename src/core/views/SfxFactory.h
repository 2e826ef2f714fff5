// Makes effects by key, for a manager that lists their templates in SFXDic and UISFXDic.
//
// Made at a place, under an object, or turned so that what points right at rest (or along frota) points along
// rota. With AutoDes an effect goes when its first clip has played; otherwise its owner keeps a Ref and kills
// it.
#pragma once

#include <string>

#include "core/views/SFXObject.h"
#include "core/views/StagioUtils.h"

template <class Manager>
class SfxFactory {
 public:
  template <class T>
  static T* CreateSFXObject(const std::string& sfxKey, bool AutoDes, Object* transform = nullptr) {
    return Create_<T>(Manager::SFXDic, sfxKey, AutoDes, transform);
  }
  template <class T>
  static T* CreateUISFXObject(const std::string& sfxKey, bool AutoDes, Object* transform = nullptr) {
    return Create_<T>(Manager::UISFXDic, sfxKey, AutoDes, transform);
  }

  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes) {
    auto* effect = CreateSFXObject<SFXObject>(sfxKey, AutoDes);
    effect->SetPos(pos);
    return effect;
  }
  static SFXObject* PlaySFX(const std::string& sfxKey, Object* parent, bool AutoDes) {
    auto* effect = CreateSFXObject<SFXObject>(sfxKey, AutoDes);
    effect->SetParent(parent);
    return effect;
  }
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, Vector2 rota, bool AutoDes) {
    return PlaySFX(sfxKey, pos, rota, Vector2{}, AutoDes);
  }
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, Vector2 rota, Vector2 frota,
                            bool AutoDes) {
    auto* effect = Manager::PlaySFX(sfxKey, pos, AutoDes);
    effect->SetRotation(rota, frota);
    return effect;
  }
  static SFXObject* PlayFullscreenSfx(const std::string& sfxKey, bool AutoDes) {
    return CreateUISFXObject<SFXObject>(sfxKey, AutoDes);
  }

 private:
  template <class T>
  static T* Create_(const Dic<std::string, std::string>& paths, const std::string& key, bool AutoDes,
                    Object* parent) {
    T* effect = StagioUtils::CreateObjBinding<T>(paths.Get(key, Manager::SFXPath + key), parent);
    effect->Initialize(AutoDes);
    return effect;
  }
};
