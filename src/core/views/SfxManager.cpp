#include "core/views/SfxManager.h"

#include "core/views/SeenApart.h"

const Dic<std::string, std::string> SfxManager::SFXDic{
    {"CannonFire", "Prefab/SFX/Musket_Bomb"},
    {"CannonExplo", "Prefab/SFX/EffectFolvar/ExplodeAA"},
    {"CannonMiss", "Prefab/SFX/WaterFlower"},
    {"CarrondFire", "Prefab/SFX/EffectFolvar/CarronadeFire"},
    {"CarrondFireSmoke", "Prefab/SFX/EffectFolvar/CarronadeSmoke"},
    {"CarrondExplo", "Prefab/SFX/EffectFolvar/CarronadeExplo"},
    {"CarrondMiss", "Prefab/SFX/WaterFlower"},
    {"CannonTerrainMiss", "Prefab/SFX/TerrainExplosion"},
    {"CarrondRange", "Prefab/SFX/Range"},
    {"ChainCannonFire", "Prefab/SFX/Musket_Bomb"},
    {"ChainCannonExplo", "Prefab/SFX/EffectFolvar/ExplodeAA"},
    {"ChainCannonMiss", "Prefab/SFX/WaterFlower"},
    {"FireCannonFire", "Prefab/SFX/EffectFolvar/FireSmokeA"},
    {"FireCannonExplo", "Prefab/SFX/Explosion"},
    {"FireCannonMiss", "Prefab/SFX/WaterFlower"},
    {"ShotCannon", "Prefab/SFX/EffectFolvar/ThunderboltGun"},
    {"HighCannonFire", "Prefab/SFX/EffectFolvar/CarronadeFire"},
    {"HighCannonFireSmoke", "Prefab/SFX/EffectFolvar/CarronadeSmoke"},
    {"HighCannonExplo", "Prefab/SFX/Explosion"},
    {"HighCannonMiss", "Prefab/SFX/WaterFlower"},
    {"LightingFire", "Prefab/SFX/EffectFolvar/LightingFire"},
    {"WoodChip", "Prefab/SFX/EffectFolvar/MuXie"},
    {"Wave", "Prefab/SFX/EffectFolvar/Wave"},
    {"BlueExplosion", "Prefab/SFX/EffectFolvar/BlueExplosion"},
    {"RushExplosion", "Prefab/SFX/EffectFolvar/RushExplosion"},
    {"RushFire", "Prefab/SFX/EffectFolvar/RushFire"},
    {"RushSmoke", "Prefab/SFX/EffectFolvar/RushSmoke"},
    {"Fast", "Prefab/SFX/EffectFolvar/Fast"},
    {"FireBuff", "Prefab/SFX/EffectFolvar/Buff/FIreBuff"},
    {"FireShot", "Prefab/SFX/EffectFolvar/FireShot"},
    {"Shield", "Prefab/SFX/EffectFolvar/Shield"},
    {"Shield0", "Prefab/SFX/EffectFolvar/Shield0"},
    {"Tail", "Prefab/SFX/EffectFolvar/Tail"},
    {"ShipCollision", "Prefab/SFX/Hit"},
    {"ShipMelee", "Prefab/SFX/Melee"},
    {"LightingHit", "Prefab/SFX/EffectFolvar/Lighting/LightningHit"},
    {"LightingHitRed", "Prefab/SFX/EffectFolvar/Lighting/LightningHitRed"},
    {"FireSmoke", "Prefab/SFX/FireSmoke/FireSmoke"},
    {"FireSmokeA", "Prefab/SFX/EffectFolvar/FireSmokeA"},
    {"OctopusFire", "Prefab/SFX/OctopusFireSfx"},
    {"BladeHit", "Prefab/SFX/BladeHit"},
    {"Power", "Prefab/SFX/SfxPower"},
    {"Zuse", "Prefab/SFX/ZuseEffect"},
    {"RoleHit", "Prefab/SFX/EffectFolvar/RoleHit"},
    {"GodGuard", "Prefab/SFX/EffectFolvar/GodGuard"},
    {"GuardLight", "Prefab/SFX/EffectFolvar/GuardLight"},
    {"MiracleLight", "Prefab/SFX/EffectFolvar/Treatment"},
    {"Howl", "Prefab/SFX/EffectFolvar/Voice/Howl"},
    {"HowlMan", "Prefab/SFX/EffectFolvar/RoaredMan"},
    {"DizzBuff", "Prefab/SFX/EffectFolvar/Buff/DizzBuff"},
    {"FreezeBuff", "Prefab/SFX/EffectFolvar/Buff/Frozen"},
    {"GhostHit", "Prefab/SFX/EffectFolvar/GhostHit"},
    {"IceFreeze", "Prefab/SFX/EffectFolvar/Iceroad"},
    {"MagicFire", "Prefab/SFX/EffectFolvar/MagicFire"},
    {"FallingStoneSmoke", "Prefab/SFX/EffectFolvar/Smoke_M2"},
    {"StoneRange", "Prefab/SFX/EffectFolvar/StoneRange"},
    {"SheepSmoke", "Prefab/SFX/EffectFolvar/SheepSmoke"},
    {"Click", "Prefab/SFX/EffectFolvar/click"},
    {"SnakeAtk", "Prefab/SFX/EffectFolvar/SnakeAttack"},
    {"HowlWave", "Prefab/KeldSeaMod/SFX/Howl/Howl"},
    {"ManHowl", "Prefab/KeldSeaMod/SFX/ManHowl/ManHowl"},
    {"BlueLight", "Prefab/SFX/EffectFolvar/BlueLight"},
    {"Immobilize", "Prefab/SFX/EffectFolvar/Immobilize"},
    {"BigCannonSmoke", "Prefab/SFX/EffectFolvar/ShotCannon"},
    {"RedThunderLight", "Prefab/SFX/ThunderBall_Explode"},
    {"BlueExplore", "Prefab/SFX/EffectFolvar/BlueExplore/BlueExplosionNormal"},
    {"LaserBlueExplore", "Prefab/SFX/BlueExplore1/BlueExplosion"},
    {"FireMountain", "Prefab/SFX/FireMountain"},
    {"LightHit", "Prefab/SFX/EffectFolvar/light"},
};

const Dic<std::string, std::string> SfxManager::UISFXDic{
    {"FullStart", "Prefab/SFX/SFX_FullStart"},
    {"FullLoop", "Prefab/SFX/SFX_FullLoop"},
    {"FullHowl", "Prefab/SFX/SFX_FullHowl"},
};

SFXObject* SfxManager::PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes) {
  auto* effect = SfxFactory::PlaySFX(sfxKey, pos, AutoDes);
  effect->object()->Add<SeenThere>();
  return effect;
}

void SfxManager::BulletTimeEffect(SimpleCallback effectEnd) {
  BulletTimeTween_.Kill();
  std::exchange(BulletTimeEnd_, std::move(effectEnd))();
  ShowBattleWidgets(false);
  BulletTimeTween_ = Tween::SlowMotion(0.01f, 1, 1).OnEnd(&SfxManager::EndBulletTime_);
}

void SfxManager::EndBulletTime_() {
  ShowBattleWidgets(true);
  std::exchange(BulletTimeEnd_, {})();
}
