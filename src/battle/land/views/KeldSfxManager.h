// The second mode's effects by key: blows, spells and buffs on land, and what rises from a port's buildings.
#pragma once

#include "core/views/SfxManager.h"

namespace KeldSea {

using KeldSFXObject = SFXObject;

class KeldSfxManager : public SfxFactory<KeldSfxManager> {
 public:
  static constexpr const char* SFXPath = "Prefab/KeldSeaMod/SFX/";
  static const Dic<std::string, std::string> SFXDic;    // key -> template
  static const Dic<std::string, std::string> UISFXDic;  // over the whole screen: none

  static void BulletTimeEffect(SimpleCallback effectEnd = {}) {
    SfxManager::BulletTimeEffect(std::move(effectEnd));
  }
};

// Appears above a captain who prays, and goes when her clip has played.
class AngelSFX : public KeldSFXObject {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/Angel";
  static AngelSFX* CreateMe(const std::string& anim);
};

}  // namespace KeldSea
