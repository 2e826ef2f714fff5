// One looping music and any number of sounds over it, by resource path.
#pragma once

#include <string>
#include <string_view>

class Sound {
 public:
  // The same file asked for again goes on without a restart.
  static void PlayMusic(std::string_view path);
  static void StopMusic();
  // Off is silent, not stopped: what played goes on where it would be. Asked for while nothing plays, it
  // starts then.
  static void SetMusicOn(bool on);
  static void SetMusicVolume(float volume);

  // `canStop`: takes the place of the last one that may be stopped. The same sound starts at most once in
  // 0.05 s and is heard at most 4 times at once.
  static void Play(std::string_view path, bool canStop = false);
  static void Stop();  // the last one that may be stopped
  static void Stop(std::string_view path);
  static void SetOn(bool on);
  static void SetVolume(float volume);
  static float Length(std::string_view path);  // seconds; 0 when missing
  static bool Playing(std::string_view path);
};
