#include "engine/script/Album.h"

#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

namespace {
constexpr double Rest = 1;  // seconds
constexpr int Depth = 3;    // below its canvas

bool isCopy = false;
constexpr int Interrupted = 2;  // how such a copy ends

void Name(const Object* object, const std::string& above, int depth, std::set<std::string>& names) {
  if (!object->Visible()) return;
  std::string name = above + "/";
  for (char c : object->Name())
    if (c < '0' || c > '9') name += c;
  names.insert(name);
  if (depth < Depth)
    for (const Object* child : object->Children()) Name(child, name, depth + 1, names);
}

// A list of any length is one screen, and so are the places of one scene.
std::set<std::string> Names() {
  std::set<std::string> names;
  std::vector<Object*> tops = Scenes::Tops();
  if (Scenes::Root()) tops.push_back(Scenes::Root());
  for (const Object* top : tops)
    for (const Canvas* canvas : top->GetAllBelow<Canvas>())
      if (canvas->OuterKind() != Canvas::Kind::World) Name(canvas->object(), "", 0, names);
  return names;
}
}  // namespace

Album::Album(std::string folder) : folder_(std::move(folder)) {
  std::filesystem::create_directories(folder_);
  Read();
}

void Album::Read() {
  std::ifstream file(folder_ + "/known.txt");
  for (std::string name; std::getline(file, name);) known_.insert(name);
}

bool Album::ForkAtNewScreen() {
  if (isCopy) {
    if (Time::Real() - since_ >= Rest) Take();
    return true;
  }
  if (Scenes::Loading()) return false;
  std::set<std::string> names = Names();
  if (std::ranges::includes(known_, names)) return false;
  Renderer::Close();  // a copy would lack its threads
  std::fflush(stdout);
  const pid_t copy = ::fork();
  if (copy == 0) {
    TakeLogFaults();  // those before it are the game's
    isCopy = true, since_ = Time::Real();
    return std::freopen("/dev/null", "w", stdout), true;  // what it logs will be logged by the game
  }
  int end = 0;
  if (copy > 0) ::waitpid(copy, &end, 0);
  if (WIFEXITED(end) && WEXITSTATUS(end) == Interrupted) return false;
  if (copy < 0 || end) LogFault("The album's copy of the game failed; its errors stand above");
  known_.merge(names);
  Read();
  return false;
}

void Album::Take() {
  const std::set<std::string> names = Names();
  auto first = std::ranges::find_if(names, [&](auto& name) { return !known_.contains(name); });
  if (first == names.end() || Scenes::Loading()) ::_exit(0);
  std::string title = *first;
  std::ranges::replace_if(title, [](char c) { return c == '/' || c == ' '; }, '-');
  const bool isSaved = Renderer::Save(
      Format("{0}/{1}{2}.png", folder_, ToText(10000 + static_cast<int>(known_.size())).substr(1), title));
  std::ofstream file(folder_ + "/known.txt", std::ios::app);
  for (const std::string& name : names)
    if (!known_.contains(name)) file << name << "\n";
  file.close();
  ::_exit(isSaved && TakeLogFaults().empty() ? 0 : 1);
}

void Album::BeforeOutside() {
  if (isCopy) ::_exit(Interrupted);
}
