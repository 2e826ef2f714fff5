// What lies on a unit for a while: it burns, is stunned, frozen or slowed; and the element that the last hit
// left on it. KeldBuffMgr makes them, the unit keeps one of each name and ticks them.
#pragma once

#include <memory>
#include <string>

#include "battle/sea/units/KeldBuffData.h"
#include "core/views/SFXObject.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldBuffBase : public Held {
 public:
  static const Dic<KeldBuffName, std::string> BuffIconDic;

  KeldBuffBase(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);

  KeldBuffName Name;
  std::string IconRes;
  float LifeTime, curLifeTime;
  int Dmg;
  KeldBattleNpcBase* Host;
  bool ON = true;

  virtual void Effecting() {}
  virtual void Reset(float lfTime, int atk);  // asked for again while it lasts
  virtual void BuffUpdate();
  virtual void OnRemove();
  void BuffCountDown();
};

class KeldFireBuff : public KeldBuffBase {
 public:
  static constexpr float FireDmgTime = 1;  // seconds between burns
  KeldFireBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);
  void Effecting() override;
  void OnRemove() override;

 private:
  float curCountDown_ = FireDmgTime;
  Ref<SFXObject> fireSfx_;
};

class KeldDizzBuff : public KeldBuffBase {
 public:
  KeldDizzBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);
  void OnRemove() override;

 private:
  Ref<SFXObject> sFX_;
};

class KeldFreezeBuff : public KeldBuffBase {
 public:
  static constexpr const char* Disappera = "Frozen_3";
  KeldFreezeBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);
  void OnRemove() override;

 private:
  Ref<SFXObject> sFX_;
};

class KeldSlowBuff : public KeldBuffBase {
 public:
  KeldSlowBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);
  void OnRemove() override;
};

// Stays until another element takes its place.
class KeldElementBuff : public KeldBuffBase {
 public:
  KeldElementBuff(KeldBattleNpcBase* host, const std::string& element);
  void ResetElement(const std::string& element);
  void ResetElement(float lfTime, const std::string& element);
  void OnRemove() override;

  std::string Element;  // "1" to "4"
};

class KeldBuffMgr {
 public:
  // None, with an error line, for a name that no hit can ask for.
  static Shared<KeldBuffBase> CreateBuff(KeldBattleNpcBase* host, KeldBuffName bName, float lfTime, int atk);
};

}  // namespace KeldSea
