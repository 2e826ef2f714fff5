// What the bodies and parts of the first mode's sea monsters share. Each is a unit of its own that stays
// inside the battle's rectangle; a body steps its parts, and the battle is won when the body dies.
#pragma once

#include "firstmode/battle/units/BattleNpcBase.h"

class BattleShip;

class MonsterUnit : public BattleNpcBase {
 public:
  static constexpr float AttackRange = 2, AttackCoolDown = 3, SelectTargetDeltaTime = 0.5f;

  MonsterUnit(Shared<BattleShipData> data, const Rect& rect, ShipFaction faction, float buffOffsetY)
      : BattleNpcBase(faction, std::move(data), buffOffsetY), BattleRect(rect) {}

  void BattleNPCUpdate() final;
  void ChangeSpeed(float rat) override { sprat = rat; }
  Units GetAllParts() override;
  ViewObjBase* GetMainViewObj() const override { return &*View; }
  void SetPos(Vector2 pos) override;

 protected:
  virtual void Act_() {}  // each step of its life

  // Makes its view and its bar.
  template <class ViewType>
  ViewType* Appear_(const char* res, Vector2 pos, float barHeight, float barScale = 1) {
    auto* view = CreateObjBinding<ViewType>(res);
    Adopt_(view, pos);
    InitHpBar(barHeight, barScale);
    return view;
  }
  // Round the body, each with an equal share of its durability.
  template <class Part>
  void GrowParts_(int count) {
    for (int i = 0; i < count; ++i)
      parts_.push_back(MakeHeld<Part>(PartRecord_(count), GetPos() + PartOffset_(i), BattleRect));
  }

  // --- For those that hunt
  void Watch_();  // looks for the nearest ship twice a second, and recovers from its last attack
  bool HasTarget_() const;
  Vector2 ToTarget_() const;
  bool MayAttack_() const { return CanAttack && State != BattleNPCState::Occupy; }
  bool MayMove_() const { return State == BattleNPCState::Move && HasTarget_(); }
  void Move_(Vector2 way, float speed) { SetPos(GetPos() + way.Unit() * speed * sprat); }
  Shared<DmgData> Blow_(int type) const;

  Ref<BattleViewObj> View;
  bool CanAttack = true;

 private:
  void OnDead() override;
  void Adopt_(BattleViewObj* view, Vector2 pos);
  Shared<BattleShipData> PartRecord_(int count) const;
  static Vector2 PartOffset_(int index);

  const Rect BattleRect;
  Units parts_;
  BattleShip* Target = nullptr;
  float sprat = 1, SelectTargetCounter = 0, CDCounter = 0;
};

class MonsterMgr {
 public:
  // The body, of the kind and size that the monster's row names; or none.
  static Shared<BattleNpcBase> CreateBattleMonster(const std::string& monsterId, Vector2 pos,
                                                   const Rect& mRect, ShipFaction faction);
};
