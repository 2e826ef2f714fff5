#include "battle/land/views/KeldSfxManager.h"

#include "battle/land/CutObj.h"
#include "battle/land/views/LandCrowd.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Aside.h"

namespace KeldSea {

const Dic<std::string, std::string> KeldSfxManager::SFXDic = [] {
  const std::string folder = SFXPath;
  Dic<std::string, std::string> paths{
      {"FireBuff", folder + "Buffs/FireBuff"},           {"AtkDownBuff", folder + "Buffs/AtkDownBuff"},
      {"ArmorDownBuff", folder + "Buffs/ArmorDownBuff"}, {"SlowBuff", folder + "Buffs/SlowBuff"},
      {"DizzBuff", folder + "Buffs/DizzBuff"},           {"FreezeBuff", folder + "Buffs/Frozen"},
      {"BleedBuff", folder + "Buffs/BleedingBuff"},      {"BuildingRepair", folder + "Building"},
  };
  for (const std::string& key :
       Split("Effect_GreenBuff Effect_RedBuff Effect_BlueBuff Sunkens ArmorBuff BuffIcon_Armor BuffIcon_Atk "
             "ExplosionE_2 EagleLightAtk MortalAtk SpikeAtk_SwordLight JumpAttack_LandSFX1 "
             "JumpAttack_LandSFX2 ThunderBall_Explode2 LightningBlast_1 LightningBlast_2 StoneRange "
             "Conjure_Assist Conjure_Power Metero_Smoke Metero_Explo SpikeAtk_Speed TornadoSmall WoodAttack "
             "Shield HitEffect GunHit GunSmoke Spikes Treatment AddAtk AddAtkNew MagicLight DanceRange "
             "AtkBuff ThunderBall_Explode DanceLight EggTime_Explo FallingBomb_Explode JumpAttack_ZuseEffect "
             "ThrowBomb_Explo SpikeWeed Bombardment WaterFlower ZuseEffect MagicBallSpwan HitEffectTest "
             "MagicWindBallSpwan MagicPsychicBallSpwan HitEffectGreen HitEffectBlack HitEffectBoom "
             "DoubleSword WaterShield RushHolo PortCannon_Explor DeathSfx Ice_Shield Ice_Storm SpikeArea "
             "SwordLight BrightStarRange Lighting Explosion_SLM Holy_Shield Bubble_Shield ShieldUp "
             "OneShieldUp Explosionbear HitEffectBoomGreen WolfBit",
             ' '))
    paths[key] = folder + key;
  for (std::string key :
       {"Port_Taxup", "Mine_copperup", "Mine_ironup", "Mine_silverup", "Mine_woodup", "BuildingReadySfx"})
    paths[key] = SfxManager::SFXPath + key;
  return paths;
}();

const Dic<std::string, std::string> KeldSfxManager::UISFXDic;

SFXObject* KeldSfxManager::PlaySFX(const std::string& sfxKey, Vector2 pos, bool AutoDes) {
  auto* effect = SfxFactory::PlaySFX(sfxKey, pos, AutoDes);
  const Vector2 aside = LandCrowd::AsideAt(pos);
  const bool hurts = effect->object()->GetBelow<Collider>();  // those around: on both sides of the line
  if (aside != Vector2{} && !hurts) effect->object()->Add<Aside>()->By = aside;
  return effect;
}

KeldSFXObject* KeldSfxManager::PlayHarmful(const std::string& sfxKey, Vector2 pos, const LandDmgData& dmg) {
  auto* effect = PlaySFX(sfxKey, pos, true);
  effect->object()->GetOrAdd<Aside>()->By = LandCrowd::AsideOfFoe(pos, dmg.Faction);
  CutObj::BlendSFX(effect->object()->Find("cut"), dmg);
  return effect;
}

static const MadeFrom<AngelSFX> madeAngelSFX{AngelSFX::Res, {"Angel_GuardianOfTheLight", "Angel_GodGuard"}};

AngelSFX* AngelSFX::CreateMe(const std::string& anim) {
  auto* angel = StagioUtils::CreateObjBinding<AngelSFX>(Res);
  angel->Initialize(false);
  angel->EndWith(anim);
  return angel;
}

}  // namespace KeldSea
