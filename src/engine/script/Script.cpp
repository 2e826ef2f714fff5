#include "engine/script/Script.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <sstream>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Widgets.h"

namespace {
constexpr double Patience = 10;  // seconds that a line waits for its widget unless it says otherwise

struct Form {
  const char *name,
      *words;  // p: a path or "text", w: a word, n: a number, s: seconds that may be left out, t: the rest
  const char* expected;
};
std::vector<Form>& Forms() {
  static auto* all = new std::vector<Form>{
      {"wait", "ps", "wait PATH [seconds]"},
      {"tap", "p", "tap PATH, tap \"TEXT\" or tap X Y"},
      {"hold", "p", "hold PATH"},
      {"lift", "", "lift"},
      {"drag", "pp", "drag PATH PATH or drag X Y X2 Y2"},
      {"type", "pt", "type PATH TEXT"},
      {"expect", "pt", "expect PATH TEXT"},
      {"gone", "ps", "gone PATH [seconds]"},
      {"run", "n", "run SECONDS"},
      {"monkey", "nn", "monkey SECONDS SEED"},
      {"shot", "w", "shot NAME"},
      {"state", "w", "state NAME"},
      {"weigh", "", "weigh"},
      {"clean", "", "clean"},
      {"include", "w", "include FILE"},
      {"restart", "", "restart"},
      {"quit", "", "quit"},
  };
  return *all;
}

struct Own {
  std::string name;
  Script::Act act;
};
std::vector<Own>& OwnCommands() {
  static auto* all = new std::vector<Own>;
  return *all;
}

// A word ends at a blank; 'one with blanks' or "a shown text" stands in quotes.
std::string TakeWord(std::string_view& rest, bool& quoted) {
  while (!rest.empty() && rest[0] == ' ') rest.remove_prefix(1);
  char mark = !rest.empty() && (rest[0] == '"' || rest[0] == '\'') ? rest[0] : ' ';
  quoted = mark == '"';
  if (mark != ' ') rest.remove_prefix(1);
  size_t end = std::min(rest.find(mark), rest.size());
  std::string word(rest.substr(0, end));
  rest.remove_prefix(std::min(end + 1, rest.size()));
  return word;
}

bool Fill(Script::Command& command, std::string_view rest, const char* form) {
  double number = 0;
  for (const char* kind = form; *kind; ++kind) {
    bool quoted = false;
    std::string word;
    if (*kind == 't')
      word = rest.substr(std::min(rest.find_first_not_of(' '), rest.size())), rest = {};
    else
      word = TakeWord(rest, quoted);
    float value = 0;
    bool isNumber = !quoted && TryFloat(word, value);
    if (word.empty() && *kind != 's') return false;
    if (*kind == 'n' && !isNumber) return false;
    if (*kind == 's' && !word.empty() && !isNumber) return false;
    if (*kind == 's' || (*kind == 'n' && !kind[1])) number = value;
    command.words.push_back(word);
    command.quoted.push_back(quoted);
  }
  command.number = number;
  return rest.find_first_not_of(' ') == rest.npos;
}

std::vector<Script::Command> ReadScriptFile(const std::string& file) {
  std::ifstream in(file);
  if (!in) throw ParseError("Script " + file + " cannot be read");
  std::stringstream text;
  text << in.rdbuf();
  return Script::Read(text.str(), file);
}

float Value(const Script::Command& command, int word) {
  return ParseFloat(command.words[word]);
}
}  // namespace

bool Script::Add(const char* name, const char* words, const char* expected, Act act) {
  Forms().push_back({name, words, expected});
  OwnCommands().push_back({name, std::move(act)});
  return true;
}

std::vector<Script::Command> Script::Read(const std::string& text, const std::string& file) {
  std::vector<Command> commands;
  int number = 0;
  for (std::string line : Split(text, '\n')) {
    ++number;
    while (!line.empty() && (line.back() == '\r' || line.back() == ' ')) line.pop_back();
    std::string_view rest = line;
    bool quoted;
    Command command;
    command.file = file, command.line = number, command.text = line, command.name = TakeWord(rest, quoted);
    if (command.name.empty() || command.name[0] == '#') continue;
    auto fail = [&](const std::string& expected) {
      throw ParseError(file + ":" + std::to_string(number) + ": \"" + line + "\": expected " + expected);
    };
    const Form* form = nullptr;
    std::string names;
    for (const Form& f : Forms()) {
      if (command.name == f.name) form = &f;
      names += (names.empty() ? "" : ", ") + std::string(f.name);
    }
    if (!form) fail("one of " + names);
    Command place = command;
    if ((command.name == "tap" && Fill(place, rest, "nn")) ||
        (command.name == "drag" && Fill(place, rest, "nnnn")))
      command = place;
    else if (!Fill(command, rest, form->words))
      fail(form->expected);
    if (command.name != "include")
      commands.push_back(command);
    else
      for (Command& step : ReadScriptFile(std::filesystem::path(file).parent_path() / command.words[0]))
        commands.push_back(std::move(step));
  }
  return commands;
}

void Script::Open(const LoopOptions& options) {
  *this = Script();
  file_ = options.script, shots_ = options.shots;
  int done = 0;  // commands of the runs before this one
  if (size_t end = file_.rfind(':'); end != file_.npos && TryInt(file_.substr(end + 1), done))
    file_.resize(end);
  at_ = static_cast<size_t>(done);
  try {
    if (!file_.empty()) commands_ = ReadScriptFile(file_);
  } catch (const ParseError& e) {
    LogError(e.what());
    return Loop::Quit(2);
  }
  if (options.monkey > 0) {
    if (!commands_.empty() && commands_.back().name == "quit") commands_.pop_back();
    commands_.push_back(Read(Format("monkey {0} {1}", options.monkey, options.seed), "--monkey").at(0));
  }
  active_ = !file_.empty() || !commands_.empty();
  if (!options.album.empty()) album_.emplace(options.album);
}

void Script::Poll(std::vector<RawInput>& events) {
  if (album_ && active_ && !isDown_ && album_->ForkAtNewScreen()) return;
  Play(events);
  for (const RawInput& event : events)
    if (event.kind == RawInput::Down || event.kind == RawInput::Up) isDown_ = event.kind == RawInput::Down;
}

void Script::Play(std::vector<RawInput>& events) {
  while (active_ && events.empty()) {
    if (at_ >= commands_.size()) {
      active_ = false;
      return Loop::Quit(0);
    }
    if (began_ < 0) began_ = Time::Real();
    try {
      if (Run(commands_[at_], events) == State::Again) return;
    } catch (const std::exception& error) {
      return Fail(error.what());
    }
    ++at_, phase_ = 0, began_ = -1;
  }
}

std::string Script::Unfinished() const {
  if (!active_) return {};
  // Lines that only let time pass have nothing more to say.
  auto next = commands_.begin() + static_cast<std::ptrdiff_t>(at_);
  while (next != commands_.end() && (next->name == "run" || next->name == "quit")) ++next;
  if (next == commands_.end()) return {};
  if (monkey_)
    return Format("The game ended under the monkey's hands, after {0} s.",
                  static_cast<int>(monkey_->Played()));
  return Format("{0}:{1}: {2}: the game has ended before", next->file, next->line, next->text);
}

// False while there is time left; fails when that is over.
bool Script::Await(bool held, double seconds, const std::string& otherwise) {
  if (!held && Time::Real() - began_ >= seconds) Fail(otherwise + " after " + ToText(seconds) + " s");
  return held;
}

Object* Script::Find(const Command& command, std::string& why) {
  const std::string& what = command.words[0];
  auto found = command.quoted[0] ? Seen::ByText(what) : Seen::ByPath(what);
  why = what + " is not on screen";
  for (Object* object : found)
    if (command.name == "wait" ? Seen::Uncovered(object, &why) : Seen::Usable(object, &why)) return object;
  if (!found.empty()) {
    Seen::ScrollTo(found[0]);
    why = what + " cannot be used: " + why;
  }
  return nullptr;
}

Script::State Script::Run(const Command& command, std::vector<RawInput>& events) {
  const std::string& name = command.name;
  auto until = [&](bool held, const std::string& otherwise) {
    return Await(held, command.number > 0 ? command.number : Patience, otherwise) ? State::Done
                                                                                  : State::Again;
  };
  std::string why;
  if (name == "wait") {
    Object* found = Find(command, why);
    return until(found != nullptr, why);
  }
  if (name == "gone")
    return until(
        (command.quoted[0] ? Seen::ByText(command.words[0]) : Seen::ByPath(command.words[0])).empty(),
        command.words[0] + " is still there");
  if (name == "expect") {
    auto found = Seen::ByPath(command.words[0]);
    for (Object* object : found)
      if (Seen::TextOf(object).find(command.words[1]) != std::string::npos) return State::Done;
    return until(false, found.empty() ? command.words[0] + " is not on screen"
                                      : "it reads \"" + Seen::TextOf(found[0]) + "\"");
  }
  if (name == "tap") return Tap(command, events);
  if (name == "hold") return Tap(command, events), phase_ == 1 ? State::Done : State::Again;
  if (name == "lift") return events.push_back({RawInput::Up, place_, {}}), State::Done;
  if (name == "drag") return Drag(command, events);
  if (name == "monkey") return LetMonkey(command, events);
  if (name == "type") return Type(command, events);
  for (const Own& own : OwnCommands())
    if (name == own.name) {
      bool done = own.act(command, events, why);
      return until(done, why);
    }
  if (name == "run") return Time::Real() - began_ >= command.number ? State::Done : State::Again;
  if (name == "shot") {
    if (!Renderer::Save(File(command.words[0], ".png"))) Fail("no picture");
  } else if (name == "state") {
    std::ofstream(File(command.words[0], ".json")) << Seen::Tree().WritePretty() << "\n";
  } else if (name == "weigh") {
    Renderer::Take();
    std::printf("weight: %.2f times over, %.0f MB\n", Renderer::TimesOver(),
                static_cast<double>(Texture::BytesShown()) / 1e6);
  } else if (name == "clean") {
    if (LogErrorCount())
      Fail(std::to_string(LogErrorCount()) + " errors were logged, the first: " + LogErrors()[0]);
  } else {
    if (name == "restart") goesOnAt_ = file_ + ":" + std::to_string(at_ + 1);
    active_ = false;
    Loop::Quit(0);
    return State::Again;
  }
  return active_ ? State::Done : State::Again;
}

Script::State Script::Tap(const Command& command, std::vector<RawInput>& events) {
  if (phase_ == 0) {
    std::string why;
    if (command.name == "tap" && command.words.size() == 2) {
      place_ = {Value(command, 0), Value(command, 1)};
    } else {
      Object* found = Find(command, why);
      if (!Await(found != nullptr, Patience, why)) return State::Again;
      place_ = Seen::Middle(found);
      if (!Pointer::Takes(place_)) return State::Again;
    }
    events.push_back({RawInput::Move, place_, {}});
    events.push_back({RawInput::Down, place_, {}});
    phase_ = 1;
    return State::Again;
  }
  events.push_back({RawInput::Up, place_, {}});
  return State::Done;
}

Script::State Script::Drag(const Command& command, std::vector<RawInput>& events) {
  constexpr int moves = 15;
  if (phase_ == 0 && command.words.size() == 4) {
    place_ = {Value(command, 0), Value(command, 1)}, goal_ = {Value(command, 2), Value(command, 3)};
  } else if (phase_ == 0) {
    const auto from = Seen::ByPath(command.words[0]), to = Seen::ByPath(command.words[1]);
    if (!Await(!from.empty() && !to.empty(), Patience, "one of the two is not on screen"))
      return State::Again;
    place_ = Seen::Middle(from[0]), goal_ = Seen::Middle(to[0]);
  }
  if (phase_ == 0)
    events.push_back({RawInput::Down, place_, {}});
  else if (phase_ <= moves)
    events.push_back({RawInput::Move, place_ + (goal_ - place_) * (static_cast<float>(phase_) / moves), {}});
  else
    events.push_back({RawInput::Up, goal_, {}});
  return ++phase_ > moves + 1 ? State::Done : State::Again;
}

Script::State Script::Type(const Command& command, std::vector<RawInput>& events) {
  if (phase_ < 2) {
    bool tapped = Tap(command, events) == State::Done;
    if (tapped) phase_ = 2;
    return State::Again;
  }
  auto found = Seen::ByPath(command.words[0]);
  auto* field = found.empty() ? nullptr : found[0]->GetBelow<InputField>();
  if (!field) {
    Fail(command.words[0] + " is no entry field");
    return State::Again;
  }
  for (int i = CharCount(field->GetText()); i > 0; --i) events.push_back({RawInput::Key, {}, "Backspace"});
  events.push_back({RawInput::Char, {}, command.words[1]});
  return State::Done;
}

std::string Script::File(const std::string& name, const char* ending) const {
  std::filesystem::path folder(shots_.empty() ? "." : shots_);
  std::error_code error;
  std::filesystem::create_directories(folder, error);
  return (folder / (name + ending)).string();
}

void Script::Fail(const std::string& why) {
  active_ = false;
  const Command& command = commands_[at_];
  std::string picture = File("failed-line-" + std::to_string(command.line), ".png");
  LogError(command.file + ":" + std::to_string(command.line) + ": " + command.text + ": " + why +
           ".\nOn screen instead: " + Seen::Summary() +
           (Renderer::Save(picture) ? "Picture: " + picture : "No picture could be drawn."));
  Loop::Quit(1);
}

// Where pictures are wanted, one is taken every 20 seconds.
Script::State Script::LetMonkey(const Command& command, std::vector<RawInput>& events) {
  constexpr int Between = 20;
  if (!monkey_) monkey_.emplace(Value(command, 0), static_cast<unsigned>(Value(command, 1)));
  if (command.file == "--monkey" && !shots_.empty() && monkey_->Played() >= phase_ * Between)
    Renderer::Save(File("monkey-" + ToText(10000 + phase_++ * Between).substr(1), ".png"));
  if (!monkey_->IsDone() && monkey_->DeadEnd().empty()) return monkey_->Play(events), State::Again;
  LogLine(monkey_->Report());
  if (!monkey_->DeadEnd().empty()) return Fail(monkey_->DeadEnd()), State::Again;
  monkey_.reset();
  return State::Done;
}

Script& Script::Me() {
  static Script script;
  return script;
}

void passes::PollScript(std::vector<RawInput>& events) {
  Script::Me().Poll(events);
}
