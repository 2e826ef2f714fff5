// Plays without hands: a script of taps, waits and checks, one command a line, or random taps
// (docs/playing.md). The run ends with 0 when every line held; otherwise it tells which one failed and what
// was on screen instead.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "engine/scene/Passes.h"
#include "engine/script/Album.h"
#include "engine/script/Monkey.h"

struct LoopOptions;
class Object;

class Script {
 public:
  struct Command {
    int line = 0;
    std::string file, text, name;
    std::vector<std::string> words;  // what follows the name
    std::vector<bool> quoted;        // shown text, not a path
    double number = 0;               // seconds
  };
  // A command of the game's own. It is asked in every frame, and taps, until it is done; `why` tells what it
  // waits for.
  using Act = std::function<bool(const Command&, std::vector<RawInput>&, std::string& why)>;
  static bool Add(const char* name, const char* words, const char* expected, Act act);

  // Throws ParseError naming file and line.
  static std::vector<Command> Read(const std::string& text, const std::string& file);

  static Script& Me();
  void Open(const LoopOptions& options);
  void Poll(std::vector<RawInput>& events);  // what happens in this frame
  void Fail(const std::string& why);         // at the current line, without waiting any longer
  // Where a new run goes on, as "FILE:COMMANDS DONE"; empty unless the script has asked for one.
  std::string GoesOnAt() const { return goesOnAt_; }
  // After the run: a complaint if the game has ended by itself, before the monkey's time or the last line.
  std::string Unfinished() const;

 private:
  enum class State { Done, Again };
  void Play(std::vector<RawInput>& events);
  State Run(const Command& command, std::vector<RawInput>& events);
  State Tap(const Command& command, std::vector<RawInput>& events);
  State Drag(const Command& command, std::vector<RawInput>& events);
  State Type(const Command& command, std::vector<RawInput>& events);
  State LetMonkey(const Command& command, std::vector<RawInput>& events);
  Object* Find(const Command& command, std::string& why);
  bool Await(bool held, double seconds, const std::string& otherwise);
  std::string File(const std::string& name, const char* ending) const;

  std::string file_, shots_, goesOnAt_;
  std::vector<Command> commands_;
  size_t at_ = 0;
  double began_ = -1;  // of the current command
  int phase_ = 0;
  Vector2 place_, goal_;  // of the finger
  std::optional<Monkey> monkey_;
  std::optional<Album> album_;
  bool isDown_ = false;  // the finger
  bool active_ = false;
};
