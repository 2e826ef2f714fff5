// Skills that captains cast from the deck, over an area: a roar, falling stones, chain lightning, an ice
// whirlwind. The ship lies still meanwhile.
#pragma once

#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/captainskills/KeldDeckRoles.h"

namespace KeldSea {

class KeldBattleNpcBase;

// A giant of a man roars, and all who are near are stunned.
class KeldCapSkill_ManHowl : public KeldCapSkillBase {
 public:
  KeldCapSkill_ManHowl(const std::string& sid, float atkRat, KeldBattleShip* host);
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;
};

// Twelve stones come down round the target, one after the other, also after the caster has gone below.
class KeldCapSkill_Sundering : public KeldCapSkillBase {
 public:
  static constexpr int StoneCount = 12;
  static constexpr Vector2 Offset{-7, 10};  // where a stone comes from, seen from where it falls
  static constexpr float ScatterRange = 4, FirstStoneAfter = 0.5f;
  KeldCapSkill_Sundering(const std::string& sid, float atkRat, KeldBattleShip* host);
  std::vector<Vector2> StonePos;
  Vector2 Dir;  // from the ship to its target
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;
  bool CanSkillStart() override;
  void CreatStones() { CreatStone_(0); }  // at StonePos

 private:
  void CreatStone_(size_t stoneIdx);
};

// Lightning that jumps from the ship to the nearest enemy and on, each only once.
class KeldCapSkill_ChainLight : public KeldCapSkillBase {
 public:
  static constexpr int MaxTargetsNum = 5;
  static constexpr float LightLife = 0.5f, CreatLightGap = 0.2f, EffectDistance = 4;
  KeldCapSkill_ChainLight(const std::string& sid, float atkRat, KeldBattleShip* host);
  std::vector<KeldBattleNpcBase*> Targets;  // not struck yet
  void StartSkill(SimpleCallback cb = {}) override;
  bool CanSkillStart() override;

 private:
  void CreatLights_(int count, KeldBattleNpcBase* startNpc, Vector2 from);  // who may have gone down there
};

// Hits all near the ship every second and draws enemy ships in.
class KeldCapSkill_IceCloud : public KeldCapSkillBase {
 public:
  static constexpr float AtkGap = 1, AttractSpeed = 0.02f, SkillTime = 4;
  KeldCapSkill_IceCloud(const std::string& sid, float atkRat, KeldBattleShip* host);
  Ref<IceWindView> WindView;
  float Timer = 0;
  Vector2 StartPos;  // where the ship is held
  void SkillUpdate() override;
  void StartSkill(SimpleCallback cb = {}) override;
  void SkillEnd() override;

 private:
  void MakeAtk_();
};

}  // namespace KeldSea
