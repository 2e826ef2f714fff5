#include "engine/scene/Delays.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"

namespace {

struct Wait {
  unsigned id;
  Object* owner;  // none: stopped
  SimpleCallback action;
  double end;
  bool realTime;
  long long frame;  // in which it was started
  long long step;   // at which it ends; 0: it goes by the clock
};
std::vector<Wait> waits;
unsigned lastId = 0;
bool countsInSteps = false;
long long stepsCounted = 0;

constexpr double Hair = 1e-6;  // frames add up to a little less than their sum

}  // namespace

Delay Delays::Start(Object* owner, SimpleCallback action, float seconds, bool realTime) {
  double now = realTime ? Time::Real() : Time::Now();
  long long step = 0;
  if (countsInSteps && !realTime)
    step = stepsCounted + std::max(1LL, std::llround(std::ceil(seconds / Time::Step - 1e-3)));
  waits.push_back(
      {++lastId, owner, std::move(action), now + seconds - Hair, realTime, Time::FrameCount(), step});
  ++owner->delays_;
  return {lastId};
}

static SimpleCallback End(Wait& wait) {
  wait.owner = nullptr;
  return std::exchange(wait.action, {});
}

void Delays::Stop(Object* owner, Delay delay) {
  for (Wait& wait : waits)
    if (wait.id == delay.id && wait.owner == owner) {
      --owner->delays_;
      SimpleCallback ended = End(wait);
      return;
    }
}

void Delays::StopAll(Object* owner) {
  owner->delays_ = 0;
  std::vector<SimpleCallback> ended;  // let go last: that may destroy much
  for (Wait& wait : waits)
    if (wait.owner == owner) ended.push_back(End(wait));
}

void Delays::CountInSteps(bool on) {
  countsInSteps = on;
}
bool Delays::CountsInSteps() {
  return countsInSteps;
}

void Delays::Run() {
  RunDue(false);
}

void Delays::RunStep() {
  ++stepsCounted;
  RunDue(true);
}

void Delays::RunDue(bool ofSteps) {
  double now = Time::Now(), real = Time::Real();
  for (size_t i = 0, count = waits.size(); i < count; ++i) {  // a callback may start and stop others
    Wait& wait = waits[i];
    if (!wait.owner || ofSteps != (wait.step != 0)) continue;
    if (ofSteps ? stepsCounted < wait.step
                : wait.frame == Time::FrameCount() || (wait.realTime ? real : now) < wait.end)
      continue;
    --wait.owner->delays_;
    SimpleCallback action = End(wait);
    Loop::Guard([&] { action(); }, "delay");
  }
  std::erase_if(waits, [](const Wait& wait) { return !wait.owner; });
}
