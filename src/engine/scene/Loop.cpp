#include "engine/scene/Loop.h"

#include <locale.h>  // uselocale

#include <algorithm>
#include <chrono>
#include <cmath>
#include <future>
#include <random>
#include <thread>

#include "engine/base/Guard.h"
#include "engine/base/Memory.h"
#include "engine/base/Random.h"
#include "engine/scene/Delays.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Passes.h"
#include "engine/scene/ReadAhead.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/scene/Tween.h"
#include "engine/service/ServicePasses.h"

using WallClock = std::chrono::steady_clock;

namespace {

constexpr double FrameLength = 1.0 / 60;
constexpr double LongestPicture = 0.1;  // when one takes longer still, the game slows down

bool headless = true, quit = false, isAway = false;
int exitCode = 0, waiting = 0;
double owed = 0;  // scaled time that no step has used yet
long long steps = 0;

std::vector<void (*)()>& ReadersAhead() {
  static std::vector<void (*)()> all;
  return all;
}

}  // namespace

bool ReadAhead(void (*read)()) {
  ReadersAhead().push_back(read);
  return true;
}

bool Loop::Headless() {
  return headless;
}
void Loop::AddWaiting(int change) {
  waiting += change;
}
void Loop::SetAway(bool away) {
  isAway = away;
}

void Loop::Quit(int code) {
  quit = true;
  exitCode = code;
}

bool Loop::Guard(const std::function<void()>& operation, const char* what) {
  return RunGuarded(operation, what);
}

void Loop::Open(const LoopOptions& options) {
  KeepMemory();
  headless = !options.window;
  quit = isAway = false;
  exitCode = waiting = 0;
  owed = 0;
  Time::Open(headless, options.date);
  unsigned seed = options.seed ? options.seed : headless ? 1 : std::random_device()();
  Random::Game().Seed(seed);
  Random::Decor().Seed(seed + 1);
  if (!options.assets.empty()) Resources::Open(options.assets);
  passes::OpenServices(options);
  passes::OpenInput();

  std::future<void> reading;
  if (options.window)
    reading = std::async(std::launch::async, [] {
      // The window's driver takes on the player's language for a moment, in which 0.5 may be written 0,5.
      uselocale(newlocale(LC_ALL_MASK, "C", nullptr));
      for (auto* read : ReadersAhead()) Guard(read, "reading ahead");
    });
  passes::OpenWindow(options);
  if (reading.valid()) reading.get();
}

void Loop::Close() {
  Tween::Clear();
  passes::CloseHttp();  // the computer's own server ends with the scene, and waits for open connections
  Scenes::Close();
  passes::CloseServices();
  passes::CloseWindow();
}

int Loop::Run(const LoopOptions& options, const std::function<void()>& start) {
  Open(options);
  if (!quit) Guard(start, "start");
  auto last = WallClock::now(), next = last;
  double due = 0;  // frames; where a picture takes longer than one, several pass for it
  while (!quit) {
    auto now = WallClock::now();
    const double seconds =
        headless ? FrameLength : std::min(std::chrono::duration<double>(now - last).count(), LongestPicture);
    last = now;
    due += seconds / FrameLength;
    const int frames = std::max(1, static_cast<int>(std::lround(due)));
    due -= frames;
    for (int left = frames; left > 0 && !quit; --left) RunFrame(seconds / frames, left == 1);
    next += std::chrono::duration_cast<WallClock::duration>(std::chrono::duration<double>(FrameLength));
    if (next < WallClock::now()) next = WallClock::now();  // a long frame is not made up for
    if (!options.fast) std::this_thread::sleep_until(next);
  }
  Close();
  return exitCode;
}

void Loop::RunSteps() {
  owed += Time::Delta();
  Time::SetInStep(true);
  while (owed >= Time::Step - 1e-6 && Time::Scale() > 0 && !Scenes::Loading()) {
    owed -= Time::Step;
    ++steps;
    Delays::RunStep();
    ObjectAccess::RunStarts();
    ObjectAccess::RunPass(ObjectAccess::FixedUpdate);
    Tween::AdvanceAll(true);
    passes::Contacts();
  }
  Time::SetInStep(false, owed);
}

void Loop::RunFrame(double seconds, bool isSeen) {
  while (headless && waiting > 0) {  // the journey's clock stands still until the answer is there
    passes::Services();
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  Time::NextFrame(isAway ? 0 : seconds);
  Scenes::Advance();

  std::vector<RawInput> events;
  passes::PollWindow(events);
  passes::PollScript(events);
  for (const RawInput& event : events)
    if (event.kind == RawInput::Quit) Quit();
  passes::Input(events);
  passes::Services();
  if (isAway) return;

  ObjectAccess::RunStarts();
  ObjectAccess::RunPass(ObjectAccess::Update);
  Tween::AdvanceAll(false);
  Delays::Run();
  RunSteps();
  ObjectAccess::RunPass(ObjectAccess::LateUpdate);

  passes::Layout();
  if (isSeen && !Scenes::Loading()) passes::Draw();
  ObjectAccess::Bury();
}

void Loop::OpenForTest(const std::string& assets) {
  LoopOptions options;
  options.window = false;
  options.assets = assets;
  Open(options);
}

void Loop::Frame(float seconds) {
  RunFrame(seconds);
}

void Loop::Steps(int count) {
  for (long long end = steps + count; steps < end && Time::Scale() > 0;) RunFrame(FrameLength);
}

void Loop::CloseForTest() {
  Close();
}
