#include "engine/scene/Time.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>

namespace {

constexpr double LongestFrame = 0.1;
constexpr long long FirstDate = 1717200000;           // 2024-06-01, of runs without a window
constexpr long long SecondsBefore1970 = 62135596800;  // since 0001-01-01
constexpr long long TicksPerSecond = 10'000'000;

struct Clock {
  bool counted = true, inStep = false;
  long long date = FirstDate, frames = 0;
  double delta = 0, unscaled = 0, now = 0, real = 0, owed = 0;
  float factors[4] = {1, 1, 1, 1};
  std::chrono::steady_clock::time_point start = std::chrono::steady_clock::now();
} clock_;

double Since1970() {
  if (clock_.counted) return clock_.date + clock_.real;
  return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}

}  // namespace

void Time::Open(bool counted, long long date) {
  clock_ = {};
  clock_.counted = counted;
  if (date) clock_.date = date;
}

void Time::NextFrame(double seconds) {
  ++clock_.frames;
  clock_.real += seconds;
  clock_.unscaled = std::min(seconds, LongestFrame);
  clock_.delta = clock_.unscaled * Scale();
  clock_.now += clock_.delta;
}

void Time::SetInStep(bool on, double owed) {
  clock_.inStep = on, clock_.owed = owed;
}
float Time::SinceStep() {
  return std::min(static_cast<float>(clock_.owed), Step);
}

float Time::Delta() {
  return clock_.inStep ? Step : static_cast<float>(clock_.delta);
}
float Time::UnscaledDelta() {
  return static_cast<float>(clock_.unscaled);
}
double Time::Now() {
  return clock_.now;
}
long long Time::FrameCount() {
  return clock_.frames;
}

double Time::Real() {
  if (clock_.counted) return clock_.real;
  return std::chrono::duration<double>(std::chrono::steady_clock::now() - clock_.start).count();
}

void Time::SetScale(Factor factor, float value) {
  clock_.factors[factor] = std::isfinite(value) ? std::max(0.0f, value) : 1;
}
float Time::Scale(Factor factor) {
  return clock_.factors[factor];
}
float Time::Scale() {
  return clock_.factors[Player] * clock_.factors[SlowMotion] * clock_.factors[Hold] * clock_.factors[Leaving];
}
float Time::UnscaledStep() {
  return Scale() > 0 ? Step / Scale() : 0;
}

long long Time::UnixSeconds() {
  return static_cast<long long>(std::floor(Since1970()));
}

void Time::Skip(long long seconds) {
  clock_.date += seconds;
}

long long Time::Ticks() {
  double now = Since1970();
  auto seconds = static_cast<time_t>(std::floor(now));
  long offset = 0;
  if (!clock_.counted) {
    tm local{};
    localtime_r(&seconds, &local);
    offset = local.tm_gmtoff;
  }
  auto rest = static_cast<long long>((now - static_cast<double>(seconds)) * TicksPerSecond);
  return (SecondsBefore1970 + seconds + offset) * TicksPerSecond + rest;
}
