/*
 * Counts a buff's time down and ends it. BuffUpdate is the step, OnRemove the one way to End, and
 * ON keeps both from acting on a buff that is over.
 */
#include "battle/land/fighters/LandBuffBase.h"

#include <utility>

#include "battle/land/fighters/LandNpcBase.h"
#include "engine/scene/Time.h"

namespace KeldSea {

LandBuffBase::LandBuffBase(LandNpcBase* host, const LandBuffData& data)
    : Name(data.Name),
      IconRes(BuffIconDic.Get(data.Name)),
      LifeTime(data.LifeTime),
      curLifeTime(data.LifeTime),
      Dmg(data.Dmg),
      Rat(data.Rat),
      Host(host) {}

void LandBuffBase::Reset(float lfTime, float rat, int atk) {
  LifeTime = curLifeTime = lfTime;
  Rat = rat;
  Dmg = atk;
  ON = true;
}

void LandBuffBase::BuffUpdate() {
  if (!ON) return;
  // Counting comes first, so Effecting still runs in the step that ends the buff.
  BuffCountDown();
  Effecting();
}

void LandBuffBase::BuffCountDown() {
  if (curLifeTime <= 0)
    OnRemove();
  else
    curLifeTime -= Time::Step;
}

void LandBuffBase::OnRemove() {
  // ON is cleared before End runs, so a call that comes back here meanwhile does nothing.
  if (std::exchange(ON, false)) End();
}

void LandBuffBase::End() {
  Host->RemoveBuff(Name);
}

}  // namespace KeldSea
