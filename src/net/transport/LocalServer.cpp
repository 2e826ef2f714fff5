#include "net/transport/LocalServer.h"

#include <SDL_filesystem.h>
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <vector>

#include "core/values/DataProcess.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Resources.h"
#include "engine/script/Album.h"
#include "engine/service/Files.h"
#include "engine/service/Settings.h"

extern char** environ;

namespace {

constexpr int UsualPort = 7770;

struct Running {
  pid_t id = 0;
  int input = -1;       // it ends when this closes
  std::string address;  // stays known while it does not start again
};
Running running;

std::string Program() {
  char* folder = SDL_GetBasePath();
  std::string path = std::string(folder ? folder : "./") + "keldsea-server";
  SDL_free(folder);
  return path;
}

std::vector<char*> Pointers(std::vector<std::string>& texts) {
  std::vector<char*> pointers;
  for (auto& text : texts) pointers.push_back(text.data());
  pointers.push_back(nullptr);
  return pointers;
}

std::string ReadLine(int file) {
  std::string line;
  for (char c = 0; ::read(file, &c, 1) == 1 && c != '\n';) line += c;
  return line;
}

pid_t Spawn(std::vector<std::string> words, int input, int output) {
  std::vector<std::string> variables{"KELDSEA_WIRE_KEY=" + DataProcess::NET_ENCRYPT_KEY()};
  for (char** v = environ; *v; ++v) variables.push_back(*v);
  posix_spawn_file_actions_t files;
  posix_spawn_file_actions_init(&files);
  posix_spawn_file_actions_adddup2(&files, input, STDIN_FILENO);
  posix_spawn_file_actions_adddup2(&files, output, STDOUT_FILENO);
  pid_t id = 0;
  int error =
      posix_spawn(&id, words[0].c_str(), &files, nullptr, Pointers(words).data(), Pointers(variables).data());
  posix_spawn_file_actions_destroy(&files);
  return error == 0 ? id : 0;
}

std::string Launch(const std::string& port) {
  std::string data = Files::Folder() + "/server";
  std::vector<std::string> words{
      Program(), "--data", data, "--sailors", data + "/sailors.json", "--port", port, "--until-closed"};
  if (Loop::Headless()) words.push_back("--game-date");
  int input[2], output[2];
  if (::pipe2(input, O_CLOEXEC) != 0 || ::pipe2(output, O_CLOEXEC) != 0) return "";
  running.id = Spawn(words, input[0], output[1]);
  running.input = input[1];
  ::close(input[0]);
  ::close(output[1]);
  running.address = running.id ? ReadLine(output[0]) : "";
  ::close(output[0]);
  if (running.address.empty()) {
    LogError("the game server of this computer does not start");
    LocalServer::Stop();
  }
  return running.address;
}

}  // namespace

std::string LocalServer::Start() {
  KeepRunning();
  if (running.id) return running.address;
  // The ids of all sailors, for the collection of a new player.
  const char* sailors = "KeldData/kxsailor";
  Files::Write("server/sailors.json", Resources::HasText(sailors) ? Resources::GetText(sailors) : "{}");
  if (Loop::Headless()) return Launch("0");
  std::string address = Launch(ToText(Settings::GetInt("ServerPort", UsualPort)));
  return address.empty() ? Launch("0") : address;  // somebody else has that port
}

bool LocalServer::KeepRunning() {
  Album::BeforeOutside();  // a copy is not its parent, and would take it for dead
  if (running.address.empty() || (running.id && ::waitpid(running.id, nullptr, WNOHANG) == 0)) return true;
  LogError("the game server of this computer has ended; it starts again");
  std::string address = running.address;
  running.id = 0;
  Stop();
  Launch(address.substr(address.rfind(':') + 1, address.size() - address.rfind(':') - 2));
  running.address = address;
  return running.id != 0;
}

void LocalServer::Stop() {
  if (running.input >= 0) ::close(running.input);
  if (running.id) ::waitpid(running.id, nullptr, 0);
  running = {};
}
