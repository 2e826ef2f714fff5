// A unit of the sea battle: a ship, a monster or one of its parts, a port's cannon. It holds its side, its
// target, two AIs, skills and buffs, and takes every hit through OnHit.
//
// KeldBattleMain owns all units until the battle's scene ends, sunk ones included, so views, skills, AIs and
// shells remember a unit by its plain pointer and ask IsAlive. Heirs call virtual operations in Open, never
// while they are being built.
#pragma once

#include <memory>
#include <set>
#include <string>
#include <vector>

#include "battle/sea/KeldDmgData.h"
#include "battle/sea/units/KeldBuffName.h"
#include "config/KeldConfig.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class BattleNpcMoveAIBase;
class KeldBattleNpcAIBase;
class KeldBattleNpcBase;
class KeldBattleShipData;
class KeldBuffBase;
class KeldBuffData;
class KeldBuffIcon;
class KeldElementBuff;
class KeldHpBarWeidget;
class KeldSkillBase;

enum class BattleNPCState { None = 0, Move = 1, Occupy = 2, Die = 3 };

using KeldBattleNpcs = std::vector<Shared<KeldBattleNpcBase>>;

class KeldBattleNpcBase : public Held {
 public:
  ShipFaction Faction;
  Shared<KeldBattleNpcAIBase> AIMod;
  Shared<BattleNpcMoveAIBase> MoveAIMod;
  BattleNPCState State = BattleNPCState::Move;
  Shared<KeldBattleShipData> myData;
  Ref<KeldHpBarWeidget> hpBar;
  KeldBattleNpcType NpcType;
  bool CanBeAttack = true, IsAlive = true;
  bool Invincible = false;  // loses nothing
  bool IsLockLife = false;  // never loses the last of anything
  KeldBattleNpcBase* myTarget = nullptr;
  std::vector<Shared<KeldSkillBase>> SkillList;
  Dic<KeldBuffName, Shared<KeldBuffBase>> BuffDic;
  Dic<KeldBuffName, Ref<KeldBuffIcon>> BuffIcons;
  Shared<KeldElementBuff> ElementBuff;
  std::vector<KeldBuffName> DeadBuffs;  // ended in this step, swept at its end

  virtual void InitTag();
  virtual void InitHpBar();  // at the main view's child "HPPos"
  virtual void DisplayHpBar(bool show);
  virtual void SetAIMod(Shared<KeldBattleNpcAIBase> ai);
  virtual void SetMoveAIMod(Shared<BattleNpcMoveAIBase> MoveAI);
  virtual void SetFaction(ShipFaction faction) { Faction = faction; }
  virtual void Killed() { ChangeState(BattleNPCState::Die); }
  virtual void BattleNPCUpdate();  // every step, also of the dead
  virtual void ChangeSpeed(float /*rat*/) {}
  virtual void OnStateMove() {}
  virtual void OnStateOccupy() {}
  virtual void OnStateDie() { IsAlive = false; }
  virtual void OnStateNone() {}
  // What joins the battle's list for it: a monster with its parts, a port's cannons. Empty: only itself.
  virtual KeldBattleNpcs GetAllParts() { return {}; }
  virtual Vector2 GetPos() const = 0;
  virtual void SetPos(Vector2 pos) = 0;
  virtual void OnHit(const KeldDmgData& bData);
  virtual void LossSta(int num);
  virtual void LossSailor(int num);
  virtual Object* GetSfxPos();  // numbers and calls rise from here
  virtual Object* GetBotPos();
  virtual void AddSailor(int num);
  virtual void AddSta(int num);
  virtual void OnDead() {}  // may come twice in one hit
  virtual void OnDestory();
  virtual void AddBuff(const KeldBuffData& buff);
  virtual void ShowBuffIcon(KeldBuffName name) = 0;
  virtual void RemoveBuffIcon(KeldBuffName name) = 0;
  virtual ViewObjBase* GetMainViewObj() const = 0;  // effects are attached to it; never nullptr, maybe gone

  void SetCanBeAttack(bool ok) { CanBeAttack = ok; }
  // Each skill that guards it says when it begins and ends. The last one ends it; the fastest speed holds.
  void SetInvinvible(bool ok, float speed = 1);
  void SetLockLife(bool isLockLief) { IsLockLife = isLockLief; }
  void ChangeState(BattleNPCState state);
  std::string GetElement() const { return KeldConfig::Element_None; }
  void AddElementBuff(const std::string& element);
  void RemoveBuff(KeldBuffName name);  // only forgets it: the buff's OnRemove ends it
  void RemoveElemnetBuff() { ElementBuff = nullptr; }

 protected:
  KeldBattleNpcBase(KeldBattleNpcType npcType, ShipFaction faction);
  ~KeldBattleNpcBase() override;
  void ShowLoss_(int num, int column, int whole);  // sailors to the left, durability to the right
  std::multiset<float> guards_;                    // the speeds they give
};

}  // namespace KeldSea
