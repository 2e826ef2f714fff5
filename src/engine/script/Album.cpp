#include "engine/script/Album.h"

#include <algorithm>
#include <filesystem>
#include <fstream>

#include "engine/base/Number.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Object.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

namespace {
constexpr double Rest = 1;  // seconds
constexpr int Depth = 3;    // below its canvas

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
      if (canvas->Ground() != Canvas::Kind::World) Name(canvas->object(), "", 0, names);
  return names;
}
}  // namespace

Album::Album(std::string folder) : folder_(std::move(folder)) {
  std::filesystem::create_directories(folder_);
  std::ifstream file(folder_ + "/known.txt");
  for (std::string name; std::getline(file, name);) known_.insert(name);
}

bool Album::Waits() {
  if (Scenes::Loading()) return false;
  const std::set<std::string> names = Names();
  auto first = std::ranges::find_if(names, [&](auto& name) { return !known_.contains(name); });
  if (first == names.end()) return since_ = -1, false;
  if (since_ < 0) since_ = Time::Real();
  if (Time::Real() - since_ < Rest) return true;
  since_ = -1;
  std::string title = *first;
  std::ranges::replace_if(
      title, [](char c) { return c == '/' || c == ' '; }, '-');
  Renderer::Save(
      Format("{0}/{1}{2}.png", folder_, ToText(10000 + static_cast<int>(known_.size())).substr(1), title));
  std::ofstream file(folder_ + "/known.txt", std::ios::app);
  for (const std::string& name : names)
    if (known_.insert(name).second) file << name << "\n";
  return false;
}
