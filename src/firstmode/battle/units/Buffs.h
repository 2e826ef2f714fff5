// What lies on a unit for a time: it burns, is stunned, slowed or frozen. The unit's step counts it down, so
// a paused battle stops its clock.
#pragma once

#include "config/IconPaths.h"
#include "core/views/SFXObject.h"
#include "engine/draw/Picture.h"
#include "firstmode/battle/records/DmgData.h"

class BattleNpcBase;

class BuffBase {
 public:
  BuffBase(BattleNpcBase& host, const BuffData& data);
  virtual ~BuffBase() = default;

  void Reset(float lfTime, int atk);
  void BuffUpdate();

  const BuffName Name;
  const std::string IconRes;
  float LifeTime = 0, curLifeTime = 0;
  int Dmg = 0;
  bool ON = true;

 protected:
  virtual void Effecting() {}  // every step, the last included
  virtual void OnRemove() = 0;
  SFXObject* Attach_(const char* effect) const;

  BattleNpcBase& Host;
};

class FireBuff : public BuffBase {
 public:
  static constexpr float FireDmgTime = 1;
  FireBuff(BattleNpcBase& host, const BuffData& data) : BuffBase(host, data), fireSfx(Attach_("FireBuff")) {}

 private:
  void Effecting() override;
  void OnRemove() override { fireSfx->EndWith("fireout"); }

  float curCountDown = FireDmgTime;
  Ref<SFXObject> fireSfx;
};

class DizzBuff : public BuffBase {
 public:
  DizzBuff(BattleNpcBase& host, const BuffData& data);

 private:
  void OnRemove() override;
  Ref<SFXObject> sFX;
};

class FreezeBuff : public BuffBase {
 public:
  static constexpr const char* Disappera = "Frozen_3";
  FreezeBuff(BattleNpcBase& host, const BuffData& data);

 private:
  void OnRemove() override;
  Ref<SFXObject> sFX;
};

class SlowBuff : public BuffBase {
 public:
  SlowBuff(BattleNpcBase& host, const BuffData& data);

 private:
  void OnRemove() override;
};

class BuffMgr {
 public:
  static Shared<BuffBase> CreateBuff(BattleNpcBase& host, const BuffData& data);  // already running; or none
  static std::string NameOf(BuffName name);
};

// A buff's sign over its unit.
class BuffIcon : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/Battle/BuffObj", *IconPath = Icons::Buff;
  static BuffIcon* CreateMe(Object* host, const std::string& buffIcon);

 private:
  Child<Picture> myRenderer{this, "body"};
};
