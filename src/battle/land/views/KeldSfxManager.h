// The second mode's effects by key: blows, spells and buffs on land, and what rises from a port's buildings.
#pragma once

#include "battle/land/LandDmgData.h"
#include "core/views/SfxManager.h"

namespace KeldSea {

using KeldSFXObject = SFXObject;

class KeldSfxManager : public SfxFactory<KeldSfxManager> {
 public:
  static constexpr const char* SFXPath = "Prefab/KeldSeaMod/SFX/";
  static const Dic<std::string, std::string> SFXDic;    // key -> template
  static const Dic<std::string, std::string> UISFXDic;  // over the whole screen: none

  // Seen where he is who stands there or shoots from there; what hurts all around is seen where it hurts.
  static SFXObject* PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes);
  using SfxFactory::PlaySFX;

  // One that ends by itself, and whose child "cut" deals that damage to the other side.
  static KeldSFXObject* PlayHarmful(const std::string& sfxKey, Vector2 pos, const LandDmgData& dmg);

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
