#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <cstdio>

#include "app/Options.h"
#include "app/dev/Gallery.h"
#include "app/dev/PictureOf.h"
#include "app/dev/QuickStart.h"
#include "app/dev/Simulate.h"
#include "app/dev/TemplateCheck.h"
#include "app/dev/story/Legacy.h"
#include "core/GameMain.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/script/Script.h"

// A script that asked for it goes on in a new process, as a player who comes back.
static int Restart(const char* program, std::vector<std::string> words, const std::string& script) {
  *(std::find(words.begin(), words.end(), "--script") + 1) = script;
  for (const char* steward : {"--chapter", "--onward"})  // who has had his turn
    if (auto word = std::ranges::find(words, steward); word != words.end()) words.erase(word, word + 2);
  words.insert(words.begin(), program);
  words.insert(words.end(), {"--date", ToText(Time::UnixSeconds())});
  std::vector<char*> pointers;
  for (std::string& word : words) pointers.push_back(word.data());
  pointers.push_back(nullptr);
  std::fflush(stdout);
  execv(program, pointers.data());
  std::perror(program);
  return 1;
}

static void TellErrors() {
  const int errors = LogErrorCount();
  if (errors > 0) std::printf("%d errors were logged:\n", errors);
  for (const std::string& line : LogErrors()) std::printf("  %s\n", line.substr(0, line.find('\n')).c_str());
}

// The terminal or program that started the game may be closed before it, or have closed the game's input and
// output, whose places the window's connection would take.
static void OutliveTheLauncher() {
  for (int file = 0; file <= STDERR_FILENO; ++file)
    if (fcntl(file, F_GETFD) < 0) open("/dev/null", O_RDWR);
  std::signal(SIGHUP, SIG_IGN);      // also in the game server, which lives as long
  std::signal(SIGPIPE, [](int) {});  // only here: a browser that is opened keeps its own way
}

int main(int count, char** values) {
  Options options;
  try {
    options = Options::Read({values + 1, values + count});
  } catch (const ParseError& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 2;
  }
  if (options.help) return std::printf("%s", Options::Help()), 0;

  if (options.simulate > 0) {
    int code = 1;
    Loop::Guard([&] { code = Simulate::Run(options); }, "simulation");
    TellErrors();
    return code;
  }

  if (!options.chapter.empty()) {
    bool isReached = false;
    Loop::Guard([&] { isReached = KeldSea::Legacy::Prepare(options); }, "simulation");
    if (!isReached) return 1;
  }
  if (options.loop.window) OutliveTheLauncher();
  int code = Loop::Run(options.loop, [&] {
    if (options.checkTemplates)
      Loop::Quit(TemplateCheck::Run() ? 0 : 1);
    else if (!options.picture.empty())
      PictureOf::Start(options);
    else if (options.gallery)
      Gallery::Open();
    else if (QuickStart::IsWanted(options))
      QuickStart::Begin(options);
    else if (options.tutorialDone)
      QuickStart::SkipTutorial();
    else
      Scenes::Root()->Add<GameMain>();
  });
  if (!options.loop.window && !options.checkTemplates) TellErrors();
  // A fault fails the journey or picture, however well the game has survived it.
  if (auto faults = TakeLogFaults();
      !faults.empty() &&
      (!options.loop.script.empty() || options.loop.monkey > 0 || !options.picture.empty())) {
    for (const std::string& line : faults) std::printf("FAULT: %s\n", line.c_str());
    return 1;
  }
  if (std::string why = Script::Me().Unfinished(); !why.empty()) return LogError(why), 1;
  std::string rest = Script::Me().GoesOnAt();
  return rest.empty() ? code : Restart(values[0], {values + 1, values + count}, rest);
}
