// What soldiers shoot. A magic ball chases one fighter and hits him when it gets no closer; an arrow flies in
// an arc to a point on the ground and hits the first enemy on its way. Both go on when their shooter falls.
#pragma once

#include <string>

#include "battle/land/LandDmgData.h"
#include "core/views/SmoothMove.h"
#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

class LandNpcBase;
class LandRoleView;

class LandBullet : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/LandExplore/LandBattle/NpcItems/";

  LandDmgData data{0, NpcAtkType::None, NpcFaction::Neutral, AtkEffect::None};
  float Distance = 0, Speed = 0, lastDis = 0;
  Vector2 Dir, DirPos;  // an arrow's are those of its track on the ground
  SimpleCallback HitCb, MissCb;
  bool die = false;

 protected:
  void Init() override { look_ = object()->Add<SmoothLook>(); }
  bool GetsCloser(Vector2 point);  // than when it was asked before
  void Show(Vector2 target);       // on its way from where its shooter is seen to where its target is

  Vector2 shooterAside_, targetAside_;  // see LandCrowd

 private:
  bool measured_ = false;
  Ref<SmoothLook> look_;
};

// --- Magic balls. Their speed is in units a second.

class DirectBullet : public LandBullet {
 public:
  LandNpcBase* Target = nullptr;
  Vector2 TargetPos;  // stays where he fell

 protected:
  DirectBullet(float speed, float gain, float fastest) : gain_(gain), fastest_(fastest) { Speed = speed; }
  template <class Ball>
  static Ball* Launch(const char* res, Vector2 pos, LandNpcBase* target, const LandDmgData& dmg);
  void FixedUpdate() override;
  virtual void Burst(bool hit);
  // By chance the large effect, which hurts all round it with a share of the attack; else the small one.
  void BurstByChance(float chance, float dmgRat, const char* large, const char* small);

 private:
  void UpdatePos();
  void OnHit(LandNpcBase* npc);
  void OnMiss();

  float gain_, fastest_;
};

class MagicBall : public DirectBullet {
 public:
  MagicBall() : DirectBullet(1.25f, 3.5f, 6) {}
  static MagicBall* CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data);

 protected:
  void Burst(bool hit) override;
};

class MagicExplodeBall : public DirectBullet {
 public:
  float EffectRat = 0, DmgRat = 0;

  MagicExplodeBall() : DirectBullet(1.5f, 3, 6) {}
  static MagicExplodeBall* CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data, float rat,
                                    float dmgRat);
  void SetValue(float rat, float dmgRat) { EffectRat = rat, DmgRat = dmgRat; }

 protected:
  void Burst(bool) override { BurstByChance(EffectRat, DmgRat, "HitEffectBoom", "HitEffectBlack"); }
};

class WindMagicBall : public DirectBullet {
 public:
  WindMagicBall() : DirectBullet(1.5f, 3, 6) {}
  static WindMagicBall* CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data);
};

class WaterBall : public DirectBullet {
 public:
  WaterBall() : DirectBullet(2, 3, 5) {}
  static WaterBall* CreateMe(Vector2 pos, LandNpcBase* target, const LandDmgData& data);
};

// --- Arrows and what else is thrown. Their speed is in units a step.

class ArrowBullet : public LandBullet {
 public:
  NpcFaction myFaction = NpcFaction::Neutral;
  Vector2 Target;
  float hight = 0.5f;  // of the arc

 protected:
  ArrowBullet() { Speed = 0.04f; }
  template <class Arrow>
  static Arrow* Launch(const std::string& res, Vector2 pos, Vector2 targetPos, NpcFaction faction,
                       const LandDmgData& dmg);
  void FixedUpdate() override;
  void OnTriggerEnter(Collider& other) override;
  virtual void OnHit(LandRoleView* npcView);
  virtual void OnMiss() {}
  void StickInGround(const std::string& EndRes);  // as one of three sprites, for two seconds

  Child<Picture> myRender{this, "body"};

 private:
  void UpdatePos();
};

class ArcherArrow : public ArrowBullet {
 public:
  static ArcherArrow* CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data);

 protected:
  void OnMiss() override { StickInGround("J"); }
};

class Bolt : public ArcherArrow {
 public:
  Bolt() { Speed = 0.08f, hight = 0; }
  static Bolt* CreateBolt(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data);
};

class JavelinArrow : public ArrowBullet {
 public:
  static JavelinArrow* CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data);

 protected:
  void OnMiss() override;
};

class FireArrow : public ArrowBullet {
 public:
  static FireArrow* CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data);

 protected:
  void OnMiss() override;

 private:
  Child<Object> fire{this, "body/fire"};
};

// Only its blast hurts, wherever it ends.
class FireBall : public ArrowBullet {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/SFX/FireBall1";
  static FireBall* CreateMe(Vector2 pos, Vector2 targetPos, NpcFaction faction, const LandDmgData& data);

 protected:
  void OnHit(LandRoleView*) override { Explode_(); }
  void OnMiss() override;

 private:
  void Explode_();
};

}  // namespace KeldSea
