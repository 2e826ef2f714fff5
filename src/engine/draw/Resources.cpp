// Sprites and texts; what concerns templates stands beside them in ui/.
#include "engine/scene/Resources.h"

#include <SDL_filesystem.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Texture.h"

namespace fs = std::filesystem;

namespace {
struct Store {
  std::string folder;
  std::unordered_map<std::string, Sprite> sprites;     // by path in small letters
  std::unordered_map<std::string, std::string> texts;  // file names, likewise
  std::vector<std::unique_ptr<Texture>> pages;
  std::unordered_map<std::string, std::unique_ptr<Texture>> made;
};
Store store;

Texture* Page(int number) {
  while (static_cast<int>(store.pages.size()) <= number)
    store.pages.push_back(
        std::make_unique<Texture>(store.folder + "/atlas/" + std::to_string(store.pages.size()) + ".png"));
  return store.pages[number].get();
}

Sprite ReadSprite(const std::vector<std::string>& fields) {
  Sprite s;
  s.path = fields[0];
  s.page = ParseInt(fields[1]);
  if (s.page < 0 || s.page > 9999) throw ParseError("atlas page " + fields[1]);
  s.x = ParseFloat(fields[2]), s.y = ParseFloat(fields[3]);
  s.width = ParseFloat(fields[4]), s.height = ParseFloat(fields[5]);
  s.pivot = {ParseFloat(fields[6]), ParseFloat(fields[7])};
  s.left = ParseFloat(fields[8]), s.top = ParseFloat(fields[9]);
  s.right = ParseFloat(fields[10]), s.bottom = ParseFloat(fields[11]);
  Texture* page = Page(s.page);
  page->AddPart(RoundToInt(s.x), RoundToInt(s.y), RoundToInt(s.width), RoundToInt(s.height));
  s.texture = page;
  return s;
}

void ReadSprites(const std::string& file) {
  std::ifstream in(file);
  std::string line;
  for (int number = 1; std::getline(in, line); ++number) {
    if (line.empty()) continue;
    try {
      auto fields = Split(line, '\t');
      if (fields.size() != 12) throw ParseError("12 fields are expected");
      store.sprites[Lower(fields[0])] = ReadSprite(fields);
    } catch (const ParseError& e) {
      LogFault(file + ":" + std::to_string(number) + ": " + e.what());
    }
  }
}

// The folder's texts by their path without ending. What an editor leaves beside them (kxship.json~) is none.
void FindTexts(const fs::path& folder) {
  std::error_code error;
  for (const auto& entry : fs::recursive_directory_iterator(folder, error))
    if (entry.path().extension() == ".json" || entry.path().extension() == ".txt")
      store.texts[Lower(entry.path().lexically_relative(folder).replace_extension().generic_string())] =
          entry.path().string();
}

const Sprite* FindSprite(std::string_view path) {
  auto it = store.sprites.find(Lower(path));
  return it == store.sprites.end() ? nullptr : &it->second;
}
}  // namespace

// As named, or else beside the program's own folder, which may be started from anywhere.
static std::string FindFolder(const std::string& folder) {
  std::error_code error;
  if (fs::is_directory(folder, error)) return folder;
  char* own = SDL_GetBasePath();
  const fs::path beside = fs::path(own ? own : "") / ".." / folder;
  SDL_free(own);
  if (fs::is_directory(beside, error)) return beside.lexically_normal().string();
  std::fprintf(stderr, "%s is missing; ./play --build makes it\n", folder.c_str());
  std::_Exit(1);
}

void Resources::Open(const std::string& wanted) {
  const std::string folder = FindFolder(wanted);
  store = Store();
  store.folder = folder;
  ReadSprites(folder + "/sprites.txt");
  // In a working copy the texts are read where their authors write them.
  for (const fs::path& place : {fs::path(folder), fs::path(folder) / "../../assets"})
    for (const char* kind : {"tables", "texts"}) FindTexts(place / kind);
}

const std::string& Resources::Folder() {
  return store.folder;
}

bool Resources::HasSprite(std::string_view path) {
  return FindSprite(path) != nullptr;
}

const Sprite* Resources::GetSprite(std::string_view path) {
  const Sprite* sprite = FindSprite(path);
  if (!sprite) LogOnce("Sprite " + std::string(path) + " is missing");
  return sprite;
}

const Sprite* Resources::GetSprite(std::string_view atlas, std::string_view name) {
  return GetSprite(std::string(atlas) + "/" + std::string(name));
}

// The theme's own, or without an asset build a pale square with a cross.
const Sprite* Resources::Missing() {
  constexpr int size = 64;
  if (const Sprite* drawn = FindSprite("Sprite/UI/theme/missing")) return drawn;
  if (const Sprite* made = FindSprite(" missing")) return made;
  std::vector<uint8_t> rgba;
  for (int y = 0; y < size; ++y)
    for (int x = 0; x < size; ++x) {
      bool dark = x < 3 || y < 3 || x >= size - 3 || y >= size - 3 || std::abs(x - y) < 2 ||
                  std::abs(x + y - size + 1) < 2;
      for (int part : {dark ? 122 : 235, dark ? 77 : 215, dark ? 43 : 180, dark ? 255 : 170})
        rgba.push_back(static_cast<uint8_t>(part));
    }
  return MakeSprite(" missing", size, size, rgba.data());
}

const Sprite* Resources::MakeSprite(const std::string& name, int width, int height,
                                    const unsigned char* rgba) {
  auto& texture = store.made[Lower(name)];
  if (!texture || texture->Width() != width || texture->Height() != height)
    texture = std::make_unique<Texture>(width, height);
  std::vector<uint8_t> fromAbove;
  fromAbove.reserve(size_t(width) * height * 4);
  for (int y = height; y-- > 0;)
    fromAbove.insert(fromAbove.end(), rgba + size_t(y) * width * 4, rgba + size_t(y + 1) * width * 4);
  texture->Write(0, 0, width, height, fromAbove.data());
  Sprite& sprite = store.sprites[Lower(name)];
  sprite.path = name;
  sprite.width = static_cast<float>(width), sprite.height = static_cast<float>(height);
  sprite.texture = texture.get();
  return &sprite;
}

bool Resources::IsSolid(const Sprite* sprite, Vector2 share) {
  if (!sprite || !sprite->texture) return false;
  if (share.x < 0 || share.y < 0 || share.x >= 1 || share.y >= 1) return false;
  return sprite->texture->Solid(FloorToInt(sprite->x + share.x * sprite->width),
                                FloorToInt(sprite->y + (1 - share.y) * sprite->height));
}

bool Resources::HasText(std::string_view path) {
  return store.texts.count(Lower(path)) > 0;
}

std::string Resources::GetText(std::string_view path) {
  auto it = store.texts.find(Lower(path));
  std::ifstream in(it == store.texts.end() ? "" : it->second, std::ios::binary);
  if (!in) {
    LogOnce("Text " + std::string(path) + " is missing");
    return {};
  }
  std::stringstream text;
  text << in.rdbuf();
  return text.str();
}
