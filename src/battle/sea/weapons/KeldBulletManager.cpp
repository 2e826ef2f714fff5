#include "battle/sea/weapons/KeldBulletManager.h"

#include "battle/sea/units/KleddBattleViewObj.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

static const std::string Folder = "Prefab/SFX/EffectFolvar/", Bullet = Folder + "Bullet/";

const Dic<std::string, std::string> KeldBulletManager::BulletResDic{
    {"SkillCannonBullet", "Prefab/SFX/Bullet_hero"},
    {"SkillShockBullet", Bullet + "ShockBullet"},
    {"BallLighting", Folder + "Lighting/LightingBullet"},
    {"BubBullet", "Prefab/SFX/Bubble_Bullet"},
    {"SkillIceBullet", Bullet + "IceBullet"},
    {"WaterBullet", Bullet + "WaterBullet"},
};
const Dic<std::string, std::string> KeldBulletManager::PBulletResDic{
    {"CannonBullet", Bullet + "CannonBullet"}, {"CarronadeBullet", Bullet + "Bombard"},
    {"ChainBullet", Folder + "LianPao"},       {"FallingStone", Folder + "FallingStone"},
    {"FireBullet", Bullet + "FireBullet"},     {"EruptionBullet", Bullet + "EruptionFire"},
};
const Dic<std::string, std::string> KeldBulletManager::GBulletResDic{
    {"HighCannonBullet", Bullet + "Mortar"},
    {"BigCannonBullet", Bullet + "BigCannonBullet/BigCannonBullet"},
    {"ExploreCannonBullet", Bullet + "ExploreCannon/ExploreCannon"},
    {"EggCannonBullet", Bullet + "EggCannon/EggCannon"},
    {"SuperCannonBullet", Bullet + "BigCannonBullet/SuperCannonBullet"},
    {"RandomCannonBullet", Bullet + "RandomCannonBullet/RandomBullet"},
    {"DoubleCannonBullet", Bullet + "RandomCannonBullet/RandomDoubleBullet"},
};
const Dic<std::string, std::string> KeldBulletManager::TBulletResDic{
    {"PufferIceBullet", Bullet + "PufferIceBullet"},
    {"PufferBubble", Bullet + "PufferBubble"},
};

void KeldBulletManager::HandOver(Object* other, const KeldDmgData& data) {
  tLog::Log("击中敌人 dmg 计算", "", 3);
  if (auto* view = other->Get<KeldHitView>()) view->OnHit(data);
}

bool KeldBulletManager::IsOnTerrain(Vector2 pos) {
  return StagioUtils::IsInCollider(pos, {KeldConfig::ObjLayer_Terrain});
}

}  // namespace KeldSea
