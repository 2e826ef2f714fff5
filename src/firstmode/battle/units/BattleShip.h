// A ship in the first mode's battle. It sails by the helm or as its AI steers, carries cannons and its
// captain's skills, and sinks. When ships touch, the one on the player's side settles it for both: a ramming,
// a melee of the crews, or the offer of a duel.
#pragma once

#include "firstmode/battle/units/BattleShipViewObj.h"

class CapSkillBase;
class SFXObject;

class BattleShip : public BattleNpcBase {
 public:
  static constexpr float HpBarOffsetY = 1, BuffOffsetY = 1.3f, ClashCD = 2;
  static constexpr float TurnDegree = 23, RudderPerDegree = 40;  // a rudder of 40 gathers one degree a step
  static constexpr int MaxMeleeCount = 3;
  static constexpr const char* TargetTagRes = "Prefab/UI/Widget/TargetTag";

  BattleShip(Shared<BattleShipData> data, Vector2 pos, const Rect& mRect, ShipFaction faction);

  void BattleNPCUpdate() override;
  ViewObjBase* GetMainViewObj() const override { return &*myView; }
  void DisplayTargetTag(bool show) override;
  // An effect that moves with the ship and goes by itself.
  SFXObject* PlayAboard(const char* effect, Vector2 facing, Vector2 offset = {}) const;

  // --- Sailing
  void SetAIMod(Shared<BattleShipAIBase> AI) override;
  void CleanHelmDegree();
  void ChangeSpeed(float rat) override;

  // --- Fighting
  bool HasTarget() const { return myTarget && myTarget->IsAlive; }
  bool HasTargetWithin(float range) const { return HasTarget() && ToTarget().Length() <= range; }
  Vector2 ToTarget() const { return myTarget->GetPos() - GetPos(); }
  void FireAutoCannons(Vector2 tPos, const std::vector<Shared<DmgData>>& bullets);
  void FireOneCannon(Vector2 tPos, const Shared<DmgData>& bullet);
  Shared<SailorData> GetCapData() const { return myData->Captain(); }
  void EndCapSkill();

  // --- Touching (BattleShip_Contact.cpp)
  void SetClashable(bool canclash) { CanClash = canclash; }
  void OnShipClashShip(BattleShipViewObj& bsvObj, Vector2 cPos);
  void OnShipClashMonster(BattleViewObj& bvObj, Vector2 cpos);

  Ref<BattleShipViewObj> myView;
  BattleNpcBase* myTarget = nullptr;  // chosen by its AI
  std::vector<Shared<CapSkillBase>> CapSkillList;
  Vector2 SailDir;  // as the helm has turned it; the ship sails along the nearest of eight directions
  float HelmDegree = 0;
  bool CanClash = true;
  float ClashCount = 0;  // seconds until it can ram again

 protected:
  void OnDead() override;

 private:
  void InitCapSkills();
  void InitCannons_();
  void SailByHelm();

  bool MayClash_(const BattleNpcBase& other) const;
  void Clash_(BattleNpcBase& other, Vector2 at);
  bool OnSailorFight(BattleShip& other);
  bool OnOneOnOneFight(BattleShip& DuelShip);
  void SailorFight_(BattleShip* meleeShip, Ref<SFXObject> meleeSfx, int MeleeCount);

  Ref<Object> targetTagObj;
};
