#include "engine/service/Sound.h"

#include <SDL_mixer.h>

#include <algorithm>
#include <fstream>
#include <iterator>
#include <sstream>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "engine/service/ServicePasses.h"

namespace {

constexpr int Channels = 32;
constexpr double LeastGap = 0.05;  // between two starts of the same sound
constexpr int MostAlike = 4;       // of the same sound at once
constexpr int MusicFade = 400;     // milliseconds in which it ends; a cut would click
constexpr int SoundFade = 100;
constexpr int MusicStep = 16;  // by which its volume changes in a frame, for the same reason

struct Entry {
  std::string file;
  float seconds = 0;
  Mix_Chunk* chunk = nullptr;  // loaded at the first play
  double lastStart = -1;
};

// A sound under way. Its end is told by the clock, so a run without a device behaves as one with it.
struct Voice {
  Entry* entry;
  double end;
  int channel;
  bool canStop;
};

struct Player {
  std::string folder;
  Dic<std::string, Entry> entries;  // by path in small letters
  std::vector<Voice> voices;
  bool device = false;
  bool soundOn = true, musicOn = true;
  float soundVolume = 1, musicVolume = 1;
  Entry* music = nullptr;
  Mix_Music* playing = nullptr;
  bool started = false;  // music asked for while off starts when it is switched on
  bool next = false;     // it waits until the one before has faded away
};
Player player;

int Loudness(bool on, float volume) {
  return on ? static_cast<int>(std::clamp(volume, 0.0f, 1.0f) * MIX_MAX_VOLUME) : 0;
}

Entry* Find(std::string_view path) {
  Entry* entry = player.entries.Find(Lower(path));
  if (!entry) LogOnce("no sound " + std::string(path));
  return entry;
}

void DropEnded() {
  std::erase_if(player.voices, [](const Voice& v) { return v.end <= Time::Real(); });
}

int StartChunk(Entry& entry) {
  if (!player.device) return -1;
  if (!entry.chunk) entry.chunk = Mix_LoadWAV((player.folder + "/" + entry.file).c_str());
  if (!entry.chunk) {
    LogOnce("sound " + entry.file + ": " + Mix_GetError());
    return -1;
  }
  const int channel = Mix_GroupAvailable(-1);
  Mix_Volume(channel, Loudness(player.soundOn, player.soundVolume));  // a fade puts the old one back
  return Mix_PlayChannel(channel, entry.chunk, 0);
}

void Halt(const Voice& voice) {
  if (voice.channel < 0 || Mix_GetChunk(voice.channel) != voice.entry->chunk) return;
  const bool fades = Mix_FadeOutChannel(voice.channel, SoundFade);  // unless it is silent
  if (!fades) Mix_HaltChannel(voice.channel);
}

void StopPlayingMusic() {
  if (player.playing) Mix_FadeOutMusic(MusicFade);
  player.started = player.next = false;
}

void StartMusic() {
  player.started = true;
  player.next = player.device;
}

void FreeMusic() {
  Mix_HaltMusic();
  Mix_FreeMusic(player.playing);
  player.playing = nullptr;
}

void BeginMusic() {
  player.next = false;
  FreeMusic();
  player.playing = Mix_LoadMUS((player.folder + "/" + player.music->file).c_str());
  if (!player.playing) return LogOnce("music " + player.music->file + ": " + Mix_GetError());
  Mix_VolumeMusic(Loudness(player.musicOn, player.musicVolume));
  Mix_PlayMusic(player.playing, -1);
}

// A line: path, file, seconds. Paths may hold blanks, the other two never do.
void ReadList(const std::string& file) {
  std::ifstream in(file);
  std::string line;
  for (int number = 1; std::getline(in, line); ++number) {
    std::istringstream words(line);
    std::vector<std::string> word{std::istream_iterator<std::string>(words), {}};
    if (word.empty()) continue;
    Entry entry;
    if (word.size() < 3 || !TryFloat(word.back(), entry.seconds)) {
      LogError(file + ":" + std::to_string(number) + ": expected a path, a file and its seconds");
      continue;
    }
    entry.file = word[word.size() - 2];
    word.resize(word.size() - 2);
    player.entries.Set(Lower(Join(word, " ")), entry);
  }
}

}  // namespace

void Sound::PlayMusic(std::string_view path) {
  Entry* entry = Find(path);
  if (!entry) return StopMusic();
  if (player.music && player.music->file == entry->file) return;
  if (!player.musicOn && player.started)
    return;  // what plays in silence is heard again when it is switched on
  StopPlayingMusic();
  player.music = entry;
  if (player.musicOn) StartMusic();
}

void Sound::StopMusic() {
  StopPlayingMusic();
  player.music = nullptr;
}

void Sound::SetMusicOn(bool on) {
  player.musicOn = on;
  if (on && player.music && !player.started) StartMusic();
}

void Sound::SetMusicVolume(float volume) {
  player.musicVolume = volume;
}

void Sound::Play(std::string_view path, bool canStop) {
  Entry* entry = Find(path);
  if (!entry) return;
  DropEnded();
  auto& voices = player.voices;
  double now = Time::Real();
  if (entry->lastStart >= 0 && now - entry->lastStart < LeastGap) return;
  if (canStop) Stop();
  if (std::count_if(voices.begin(), voices.end(), [&](const Voice& v) { return v.entry == entry; }) >=
      MostAlike)
    return;
  entry->lastStart = now;
  voices.push_back({entry, now + entry->seconds, StartChunk(*entry), canStop});
}

void Sound::Stop() {
  auto& voices = player.voices;
  auto last = std::find_if(voices.rbegin(), voices.rend(), [](const Voice& v) { return v.canStop; });
  if (last == voices.rend()) return;
  Halt(*last);
  voices.erase(std::next(last).base());
}

void Sound::Stop(std::string_view path) {
  const Entry* entry = player.entries.Find(Lower(path));
  std::erase_if(player.voices, [&](const Voice& v) { return v.entry == entry && (Halt(v), true); });
}

void Sound::SetOn(bool on) {
  player.soundOn = on;
  if (player.device) Mix_Volume(-1, Loudness(on, player.soundVolume));
}

void Sound::SetVolume(float volume) {
  player.soundVolume = volume;
  if (player.device) Mix_Volume(-1, Loudness(player.soundOn, volume));
}

float Sound::Length(std::string_view path) {
  Entry* entry = Find(path);
  return entry ? entry->seconds : 0;
}

bool Sound::Playing(std::string_view path) {
  Entry* entry = player.entries.Find(Lower(path));
  if (!entry) return false;
  DropEnded();
  return (player.started && player.music->file == entry->file) ||
         std::any_of(player.voices.begin(), player.voices.end(),
                     [&](const Voice& v) { return v.entry == entry; });
}

void passes::OpenSound(const std::string& assets, bool audible) {
  player.folder = assets;
  ReadList(assets + "/sounds.txt");
  if (!audible) return;
  player.device = Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0;
  if (!player.device) return LogLine(std::string("no sound device: ") + Mix_GetError());
  Mix_AllocateChannels(Channels);
}

void passes::PauseSound(bool on) {
  if (!player.device) return;
  on ? Mix_PauseMusic() : Mix_ResumeMusic();
  on ? Mix_Pause(-1) : Mix_Resume(-1);
}

void passes::FollowMusic() {
  if (!player.device) return;
  const int volume = Mix_VolumeMusic(-1), wanted = Loudness(player.musicOn, player.musicVolume);
  if (volume != wanted) Mix_VolumeMusic(volume + std::clamp(wanted - volume, -MusicStep, MusicStep));
  if (player.next && !Mix_PlayingMusic()) BeginMusic();
}

void passes::CloseSound() {
  if (player.device) {
    Mix_HaltChannel(-1);
    FreeMusic();
    for (auto& [path, entry] : player.entries) Mix_FreeChunk(entry.chunk);
    Mix_CloseAudio();
  }
  player = Player();
}
