// keldsea-server: the game server of one computer.
//
//   keldsea-server --data DIR [--port N] [--sailors FILE] [--game-date] [--until-closed]
//   keldsea-server --data DIR mail UID TITLE TEXT [ITEMS]     ITEMS: {"1014": 50}, from material to count
//   keldsea-server --data DIR gold UID COUNT                  gives gold carrots
//   keldsea-server --data DIR back UID [SLOT]                 drops the newest save; SLOT: of the first mode
//
// The key of the wire format comes from the environment, KELDSEA_WIRE_KEY. With --until-closed it ends with
// its standard input, and so with the game that started it.
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <iostream>

#include "Server.h"
#include "engine/base/Memory.h"
#include "engine/base/Number.h"

namespace {

struct Usage : std::runtime_error {
  using std::runtime_error::runtime_error;
};

struct Arguments {
  ServerOptions options;
  bool untilClosed = false;
  std::vector<std::string> command;
};

Arguments Read(const std::vector<std::string>& words) {
  Arguments a;
  for (size_t i = 0; i < words.size(); ++i) {
    const std::string& word = words[i];
    auto value = [&] {
      if (++i == words.size()) throw Usage(word + " needs a value");
      return words[i];
    };
    if (word == "--data")
      a.options.data = value();
    else if (word == "--port")
      a.options.port = ParseInt(value());
    else if (word == "--sailors")
      a.options.sailors = value();
    else if (word == "--game-date")
      a.options.gameDate = true;
    else if (word == "--until-closed")
      a.untilClosed = true;
    else if (word.starts_with("--"))
      throw Usage("unknown option " + word);
    else
      a.command.push_back(word);
  }
  if (a.options.data.empty()) throw Usage("--data is missing");
  return a;
}

Account Find(Store& store, const std::string& uid, Mode mode = Mode::Keld) {
  auto account = store.Find(mode, uid);
  if (!account) throw Usage("no such player: " + uid);
  return *account;
}

void Run(const Arguments& a) {
  Store store(a.options.data);
  const auto& word = a.command;
  if (word[0] == "mail" && (word.size() == 4 || word.size() == 5)) {
    std::string items = word.size() == 5 ? word[4] : "";
    if (!items.empty()) Json::Parse(items, "items");
    store.PutMail(Find(store, word[1]), word[2], word[3], items);
  } else if (word[0] == "gold" && word.size() == 3) {
    Account account = Find(store, word[1]);
    account.gold += ParseInt(word[2]);
    store.Update(account);
  } else if (word[0] == "back" && (word.size() == 2 || word.size() == 3)) {
    const bool hasSlots = word.size() == 3;
    if (!store.DropNewestSave(Find(store, word[1], hasSlots ? Mode::Sea : Mode::Keld),
                              hasSlots ? ParseInt(word[2]) : 0))
      throw std::runtime_error("there is no save before the newest");
  } else {
    throw Usage("unknown command " + word[0]);
  }
}

void Serve(const Arguments& a) {
  KeepMemory();
  const char* key = std::getenv("KELDSEA_WIRE_KEY");
  ServerOptions options = a.options;
  options.key = key ? key : "";
  if (options.key.size() != 16) throw Usage("KELDSEA_WIRE_KEY must hold 16 characters");
  sigset_t ends;
  sigemptyset(&ends);
  sigaddset(&ends, SIGINT);
  sigaddset(&ends, SIGTERM);
  if (!a.untilClosed) pthread_sigmask(SIG_BLOCK, &ends, nullptr);  // they are waited for
  // Standard output holds the address and nothing else: whoever starts a server reads it there and then
  // closes it.
  int address = dup(STDOUT_FILENO);
  dup2(STDERR_FILENO, STDOUT_FILENO);
  Server server(options);
  dprintf(address, "http://127.0.0.1:%d/\n", server.Port());
  close(address);
  if (a.untilClosed) {
    while (std::cin.get() != EOF) {
    }
  } else {
    int signal = 0;
    sigwait(&ends, &signal);
  }
}

}  // namespace

int main(int count, char** words) {
  try {
    umask(077);  // the data are the player's own
    Arguments arguments = Read({words + 1, words + count});
    std::filesystem::create_directories(arguments.options.data);
    std::filesystem::permissions(arguments.options.data, std::filesystem::perms::owner_all);
    if (arguments.command.empty())
      Serve(arguments);
    else
      Run(arguments);
    return 0;
  } catch (const std::exception& error) {
    std::cerr << "keldsea-server: " << error.what() << std::endl;
    return 1;
  }
}
