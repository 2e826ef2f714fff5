// What all sea monsters and their limbs share: a unit with a body that takes its hits and shows its clips,
// kept inside the battle's waters; and skills that hold it while their clip plays.
#pragma once

#include "battle/sea/units/KeldBattleNpcBase.h"
#include "battle/sea/units/KleddBattleViewObj.h"
#include "battle/sea/weapons/KeldSkillBase.h"
#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

// Drawn looking to the left. Its clips play on one child, which alone is mirrored when it turns, or on
// itself when it never does.
class KeldMonsterBody : public KleddBattleViewObj {
 public:
  Ref<Animator> Anim;
  const char* Dying = "Die";  // its last clip

  void Init(KeldBattleNpcBase* host, Vector2 pos, const char* figure = "body");
  void PlayAnim(const std::string& state, SimpleCallback end = {});  // end: when the clip would be over
  Vector2 PlaceOf(const std::string& child) const;
  bool Flip() override;
  void OnHit(const KeldDmgData& dmg) override;
  void Lurk();  // out of sight below the water
  void Rise();
  void Sink();  // plays its last clip, if it has one, and goes; nothing that waited on it comes any more

 protected:
  using KleddBattleViewObj::Init;

 private:
  bool IsGreat_() const;  // it stands in the water and makes waves
};

class KeldMonsterUnit : public KeldBattleNpcBase, public std::enable_shared_from_this<KeldMonsterUnit> {
 public:
  using Record = Shared<KeldBattleShipData>;
  Rect BattleRect;
  Ref<KeldMonsterBody> View;

  KeldBattleNpcs GetAllParts() override { return {shared_from_this()}; }
  Vector2 GetPos() const override { return View->GetPos(); }
  void SetPos(Vector2 pos) override;
  void BattleNPCUpdate() override;
  void OnDead() override;
  void ShowBuffIcon(KeldBuffName name) override;
  void RemoveBuffIcon(KeldBuffName name) override;
  ViewObjBase* GetMainViewObj() const override { return View.operator->(); }

 protected:
  KeldMonsterUnit(KeldBattleNpcType type, Record data, const Rect& rect, ShipFaction faction,
                  float buffOffsetY);
  void Show_(KeldMonsterBody* body, Vector2 pos);  // its body has been made
  // A limb's share of the durability; as many sailors.
  static Record LimbRecord_(const KeldBattleShipData& whole, int limbs);
  static Vector2 LimbPlace_(int limb);  // from the body, for up to six

 private:
  void RefreshIconPos_();
  bool hasRisen_ = false;  // it waits below until the battle begins
  float buffOffsetY_;      // where its signs stand; 0: at the body's child "BuffPos"
};

// Of a monster whose other skills wait, and which does not turn, until the clip has ended.
class KeldMonsterSkillBase : public KeldSkillBase {
 public:
  KeldMonsterSkillBase(KeldMonsterUnit* host, float seconds) : KeldSkillBase(host), Host(host) {
    SkillCD = seconds;
  }

  KeldMonsterUnit* Host;
  Shared<KeldDmgData> bData;

  void AutoSkill() override;
  bool CanSkillStart() override;
  void SkillEnd() override;

 protected:
  Shared<KeldDmgData> NewPacket_(float times) const;
  void Begin_() { State = SkillState::On, Host->ChangeState(BattleNPCState::Occupy); }
};

}  // namespace KeldSea
