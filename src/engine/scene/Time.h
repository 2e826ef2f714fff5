// The engine's clocks.
//
// Scaled time stops at scale 0 and carries fixed steps, scaled delays, tweens and clips; unscaled and real
// time never stop. The scale is a product of factors, so that slow motion returns to the speed the
// player chose. Frames longer than 0.1 s count as 0.1 s. Without a window everything, the date included, is
// counted from the frames.
#pragma once

class Time {
 public:
  static constexpr float Step = 0.02f;  // length of a fixed step in scaled time
  // Counts one step on `timer`; true, and the timer begins anew, once every `gap` seconds.
  static bool StepTimer(float& timer, float gap) {
    timer += Step;
    if (timer < gap - 1e-5f) return false;
    timer = 0;
    return true;
  }

  static float SinceStep();  // scaled time since the last fixed step, at most its length
  static float Delta();      // scaled time since the last frame; the step's length within a fixed step
  static float UnscaledDelta();
  static double Now();   // scaled time since the start
  static double Real();  // real time since the start, never running backwards
  static long long FrameCount();

  enum Factor {
    Player,      // the speed chosen, 1 to 2.5
    SlowMotion,  // 0.01 to 1
    Hold,        // 0 while somebody speaks
    Leaving      // 0 while the player is asked whether he leaves
  };
  static void SetScale(Factor factor, float value);
  static float Scale(Factor factor);
  static float Scale();         // the product
  static float UnscaledStep();  // Step / Scale; 0 at scale 0

  // The device's clock.
  static long long UnixSeconds();
  static long long Ticks();             // of 100 ns since 0001-01-01, local time
  static void Skip(long long seconds);  // without a window: the date moves on, as if nobody had played

 private:
  friend class Loop;
  static void Open(bool counted, long long date);  // counted: from the frames, not from the device
  static void NextFrame(double seconds);
  static void SetInStep(bool on, double owed = 0);
};
