// The buffs of land battles: those that hurt once a second, hold a fighter, shift one of his ratios, or ward
// off one blow; and the mark of the last element that hit him.
#pragma once

#include "battle/land/LandNpcData.h"
#include "battle/land/fighters/LandBuffBase.h"
#include "core/views/SFXObject.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// An effect that stays on a fighter until it is told to go.
class LandAura {
 public:
  void Show(const LandNpcBase& host, const std::string& key);
  void ShowAtFeet(const LandNpcBase& host, const std::string& key);
  void ShowAsShield(const LandNpcBase& host, const std::string& key);  // a little above his middle
  void FadeOut(const std::string& clip);                               // goes when that has played
  void Kill() { sfx_->Kill(); }
  SFXObject* operator->() const { return sfx_.operator->(); }

 private:
  Ref<SFXObject> sfx_;
};

// --- Hurting

class LandTickBuff : public LandBuffBase {
 public:
  static constexpr float FireDmgTime = 1;
  using LandBuffBase::LandBuffBase;

 protected:
  void Effecting() override;
  virtual void ShowTick() = 0;

 private:
  float curCountDown = FireDmgTime;
};

class LandFireBuff : public LandTickBuff {
 public:
  using LandTickBuff::LandTickBuff;
  void Open() override { AtkSfx.ShowAtFeet(*Host, "FireBuff"); }

 protected:
  void ShowTick() override;
  void End() override;

 private:
  LandAura AtkSfx;
};

class LandBleedBuff : public LandTickBuff {
 public:
  using LandTickBuff::LandTickBuff;

 protected:
  void ShowTick() override;
};

// --- Holding. The first that ends sets him free.

class LandHoldBuff : public LandBuffBase {
 public:
  using LandBuffBase::LandBuffBase;
  void Open() override;

 protected:
  void End() override;
  virtual void Show() = 0;
  LandAura sfx;
};

class LandDizzBuff : public LandHoldBuff {
 public:
  using LandHoldBuff::LandHoldBuff;

 protected:
  void Show() override { sfx.Show(*Host, "DizzBuff"); }
};

class LandFreezeBuff : public LandHoldBuff {
 public:
  using LandHoldBuff::LandHoldBuff;

 protected:
  void Show() override { sfx.ShowAtFeet(*Host, "FreezeBuff"); }
};

// --- Shifting a ratio, and shifting it back by as much

class LandRatioBuff : public LandBuffBase {
 public:
  struct Kind {
    void (LandNpcData::*change)(float);
    bool lowers;  // whatever the sign of its ratio
    const char* sfxKey;
  };

  LandRatioBuff(LandNpcBase* host, const LandBuffData& data, const Kind& kind)
      : LandBuffBase(host, data), kind_(kind) {}
  void Open() override;
  void Reset(float lfTime, float rat, int atk) override;

 protected:
  void End() override;

 private:
  void Shift_(float sign);
  Kind kind_;
  LandAura sfx_;
};

class LandSlowBuff : public LandRatioBuff {
 public:
  LandSlowBuff(LandNpcBase* host, const LandBuffData& data)
      : LandRatioBuff(host, data, {&LandNpcData::ChangeSpeedRat, true, "SlowBuff"}) {}
};

class LandAtkBuff : public LandRatioBuff {
 public:
  LandAtkBuff(LandNpcBase* host, const LandBuffData& data)
      : LandRatioBuff(host, data, {&LandNpcData::ChangeAtkRat, false, "AtkBuff"}) {}

 protected:
  void End() override;
};

class LandAtkDownBuff : public LandRatioBuff {
 public:
  LandAtkDownBuff(LandNpcBase* host, const LandBuffData& data)
      : LandRatioBuff(host, data, {&LandNpcData::ChangeAtkRat, true, "AtkDownBuff"}) {}
};

class LandArmor : public LandRatioBuff {
 public:
  LandArmor(LandNpcBase* host, const LandBuffData& data)
      : LandRatioBuff(host, data, {&LandNpcData::ChangeArmorRat, false, "ArmorBuff"}) {}
};

class LandArmorDownBuff : public LandRatioBuff {
 public:
  LandArmorDownBuff(LandNpcBase* host, const LandBuffData& data)
      : LandRatioBuff(host, data, {&LandNpcData::ChangeArmorRat, true, "ArmorDownBuff"}) {}
};

// --- Without an end in time

class LandImmuneBuff : public LandBuffBase {
 public:
  using LandBuffBase::LandBuffBase;
  void Open() override;

 protected:
  void BuffCountDown() override {}
  void End() override;

 private:
  LandAura Shieldsfx;
};

// Kept apart from the other buffs, and never ticked.
class LandElementBuff : public LandBuffBase {
 public:
  std::string Element;

  LandElementBuff(LandNpcBase* host, const std::string& element);
  void ResetElement(float lfTime, const std::string& element);
  void ResetElement(const std::string& element);

 protected:
  void End() override;
};

class LandBuffMgr {
 public:
  // It is at work at once. None, and an error line, for Fast and Element.
  static Shared<LandBuffBase> CreateBuff(LandNpcBase* host, LandBuffName bName, float lfTime, float rat,
                                         int atk);
  static std::string NameOf(LandBuffName name);
};

}  // namespace KeldSea
