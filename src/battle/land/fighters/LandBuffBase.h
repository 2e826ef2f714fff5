// Something that lies on a fighter for a time. He carries one of each name, ticks it every step, and lets it
// go after the step in which it has ended. Open comes right after the constructor.
#pragma once

#include <string>

#include "battle/land/LandDmgData.h"
#include "engine/base/Dic.h"
#include "engine/base/Held.h"

namespace KeldSea {

class LandNpcBase;

class LandBuffBase : public Held {
 public:
  static inline const Dic<LandBuffName, std::string> BuffIconDic;  // none has one: their effects tell enough

  LandBuffName Name;
  std::string IconRes;
  float LifeTime, curLifeTime;  // seconds given, and left
  int Dmg;                      // each tick
  float Rat;
  LandNpcBase* Host;
  bool ON = true;

  LandBuffBase(LandNpcBase* host, const LandBuffData& data);

  virtual void Open() {}
  virtual void Reset(float lfTime, float rat, int atk);  // it was asked for again
  void BuffUpdate();
  void OnRemove();  // undoes it, once

 protected:
  virtual void BuffCountDown();
  virtual void Effecting() {}
  virtual void End();
};

}  // namespace KeldSea
