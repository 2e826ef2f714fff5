#include "firstmode/battle/shells/BulletManager.h"

const Dic<std::string, std::string> BulletManager::BulletResDic{
    {"SkillCannonBullet", "Prefab/SFX/Bullet_hero"},
    {"SkillShockBullet", "Prefab/SFX/EffectFolvar/Bullet/ShockBullet"},
    {"BallLighting", "Prefab/SFX/EffectFolvar/Lighting/LightingBullet"},
    {"BubBullet", "Prefab/SFX/Bubble_Bullet"},
    {"SkillIceBullet", "Prefab/SFX/EffectFolvar/Bullet/IceBullet"},
};
const Dic<std::string, std::string> BulletManager::PBulletResDic{
    {"CannonBullet", "Prefab/SFX/EffectFolvar/Bullet/CannonBullet"},
    {"CarronadeBullet", "Prefab/SFX/EffectFolvar/Bullet/Bombard"},
    {"ChainBullet", "Prefab/SFX/EffectFolvar/LianPao"},
    {"FallingStone", "Prefab/SFX/EffectFolvar/FallingStone"},
    {"FireBullet", "Prefab/SFX/EffectFolvar/Bullet/FireBullet"},
};
const Dic<std::string, std::string> BulletManager::GBulletResDic{
    {"HighCannonBullet", "Prefab/SFX/EffectFolvar/Bullet/Mortar"},
};

void BulletManager::HandOver(Object* other, const DmgData& data) {
  if (auto* view = other->Get<BattleHitView>()) view->OnHit(data);
}
