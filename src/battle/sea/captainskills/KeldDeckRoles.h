// Who and what appears on deck when a captain casts: a roaring man, a fire sprite, a whirlwind of ice.
#pragma once

#include "battle/sea/KeldDmgData.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleShip;

// Roars with three waves of voice and leaves.
class KeldManRole : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/SFX/EffectFolvar/RoaredMan", *DownHowl = "RoaredMan_1",
                              *AngryAinm = "RoaredMan_3", *EndAnim = "RoaredMan_4";
  static constexpr float HowlingTime = 0.5f, NoiseAfter = 0.2f;
  static KeldManRole* CreatMe(Object* parent, KeldBattleShip* host, Shared<KeldDmgData> data, float range);

  Shared<KeldDmgData> Dmg;
  KeldBattleShip* Host = nullptr;
  SimpleCallback EndCb;  // when he leaves
  float Range = 0;

  void Howl();
  void Angry();  // breaks off, works himself up and howls once more

 private:
  void MakeNoise_();
  void CreatVoiceWave_();
  void PlayEndAnim_();
  void Kill_();
  Ref<Animator> animator_;
};

// Calls the stones down.
class KeldMagicRole : public ViewObjBase {
 public:
  static constexpr const char *Respath = "Prefab/Battle/FireSprite", *BornAinm = "born";
  static KeldMagicRole* CreatMe(Object* parent);

  SimpleCallback EndCb;

 private:
  void Kill_();
};

class IceWindView : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/SFX/IceWind/IceWhirlWind", *anim_End = "end";
  static IceWindView* CreatMe(Object* parent);

  void Kill();
  bool IsKill = false;
};

}  // namespace KeldSea
