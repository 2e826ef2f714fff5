/*
 * Finds the template files, reads the theme and turns templates into trees of Parts with their
 * `like` worked in. Ready lists the files and reads the theme before anything is looked up; a
 * template's own file is read when Find is first asked for it, and the result is kept. Work merges
 * the values of one object and goes on to its children, while Look fetches a look or another
 * template and may start further work for it. All of this shares one store, whose working list
 * stops circles. After Forget the next lookup fills the store anew.
 */
#include "engine/ui/TemplateStore.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <sstream>
#include <unordered_map>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/ReadAhead.h"
#include "engine/scene/Resources.h"

namespace fs = std::filesystem;

namespace {

// `path` is relative to the root, without extension and in its author's spelling; `file` is where
// it lies on disk.
struct File {
  std::string path, file;
};

using Swaps = std::vector<std::pair<Color, Color>>;  // the colour asked for, and the one drawn

// Find and Look hand out pointers into `parts` and `madeLooks`. These maps leave their entries in
// place when others are added, but replacing the store ends such pointers.
struct Store {
  std::string folder;
  std::unordered_map<std::string, File> files;  // by path in small letters
  std::unordered_map<std::string, Part> parts;  // likewise: what was read so far
  std::map<std::string, Yaml, std::less<>> looks;
  std::unordered_map<std::string, Part> madeLooks;
  std::unordered_map<std::string, Color> colors;
  Swaps onPaper, onDark, dyes;
  std::vector<std::string> working;  // what is being worked in, against circles
};
Store store;
// Stands outside Store, so that it survives the store being replaced.
unsigned storeGeneration = 0;

std::string ReadFile(const std::string& file) {
  std::ifstream in(file, std::ios::binary);
  std::stringstream text;
  text << in.rdbuf();
  return text.str();
}

// Error lines name files as their authors know them.
std::string ShownName(const std::string& file) {
  // The last "assets/" counts: "work/assets/Prefab/Shop.yaml" is shown as
  // "assets/Prefab/Shop.yaml".
  size_t at = file.rfind("assets/");
  return at == file.npos ? file : file.substr(at);
}

void FindFiles(const fs::path& root) {
  for (const char* kind : {"Prefab", "Scene"}) {
    // With an error code, a root that lacks this folder gives an empty loop instead of an
    // exception.
    std::error_code error;
    for (const auto& entry : fs::recursive_directory_iterator(root / kind, error)) {
      if (entry.path().extension() != ".yaml") continue;
      std::string path = entry.path().lexically_relative(root).replace_extension().generic_string();
      // The first root to bring a path keeps it; the same spelling in the second root is passed
      // over silently.
      auto [it, fresh] = store.files.try_emplace(Lower(path), File{path, entry.path().string()});
      if (!fresh && it->second.path != path)
        LogFault("Two templates differ only in letter case: " + path + " and " + it->second.path);
    }
  }
}

// Without `swaps` the keys are names for store.colors; with it each key is itself a colour, the
// one to be replaced. An entry that cannot be read is reported and left out.
void ReadColors(const Yaml& map, Swaps* swaps) {
  for (size_t i = 0; i < map.items.size(); ++i) {
    Color from, to;
    if (!Color::Parse(map.items[i].text, to)) {
      map.items[i].Complain("expected a colour such as '#f0a92f'");
      continue;
    }
    if (!swaps)
      store.colors[map.keys[i]] = to;
    else if (Color::Parse(map.keys[i], from))
      swaps->emplace_back(from, to);
    else
      map.items[i].Complain("expected a colour in front, not \"" + map.keys[i] + "\"");
  }
}

void ReadTheme(const fs::path& folder) {
  std::vector<fs::path> files;
  std::error_code error;
  for (const auto& entry : fs::directory_iterator(folder, error))
    if (entry.path().extension() == ".yaml") files.push_back(entry.path());
  // Directories list their files in no fixed order, so sorting settles who wins: the later file
  // for a named colour, the earlier one for a look or a swap.
  std::sort(files.begin(), files.end());
  for (const fs::path& file : files) {
    Yaml map = Yaml::Read(ShownName(file.string()), ReadFile(file.string()));
    for (size_t i = 0; i < map.items.size(); ++i) {
      const std::string& name = map.keys[i];
      if (name == "colors")
        ReadColors(map.items[i], nullptr);
      else if (name == "on-paper")
        ReadColors(map.items[i], &store.onPaper);
      else if (name == "on-dark")
        ReadColors(map.items[i], &store.onDark);
      else if (name == "dyes")
        ReadColors(map.items[i], &store.dyes);
      else if (!store.looks.try_emplace(name, map.items[i]).second)
        map.items[i].Complain("there is already a look \"" + name + "\"");
    }
  }
}

// Also starts afresh when the resource folder has changed, which ends pointers handed out before.
void Ready() {
  if (store.folder == Resources::Folder() && storeGeneration > 0) return;
  store = Store();
  store.folder = Resources::Folder();
  ++storeGeneration;
  // In a working copy templates are read where their authors write them.
  for (const fs::path& root : {fs::path(store.folder), fs::path(store.folder) / "../../assets"}) {
    FindFiles(root);
    // The second root's theme is read only when the first gave no look, whereas its templates are
    // added to those already found.
    if (store.looks.empty()) ReadTheme(root / "theme");
  }
}

// Registered during static initialisation; `store` is defined above and so is constructed before
// this line runs.
[[maybe_unused]] const bool isReadAhead = ReadAhead(Ready);

// --- Working in

// Keys whose single value is a short form of one entry of a map.
std::string_view ShortFor(std::string_view key) {
  if (key == "picture") return "sprite";
  if (key == "row" || key == "column") return "gap";
  if (key == "group") return "order";
  return {};
}

// Sets one key, merging a map into a map entry by entry: `row: 8` over {gap: 4, x: 1} becomes
// {gap: 8} and then {gap: 8, x: 1}. This goes one level deep; a map inside an entry is replaced
// whole.
void SetValue(Yaml& values, const std::string& key, Yaml value) {
  // An object is arranged in one way, so a `row` taken over through `like` must go when a `grid`
  // is set.
  if (key == "row" || key == "column" || key == "grid")
    for (const char* other : {"row", "column", "grid"})
      if (key != other) values.Remove(other);
  if (key == "size") values.Remove("width"), values.Remove("height");

  if (std::string_view entry = ShortFor(key); !entry.empty() && value.kind != Yaml::Kind::Map) {
    Yaml map;
    map.kind = Yaml::Kind::Map;
    map.line = value.line, map.file = value.file;
    map.Set(std::string(entry), std::move(value));
    value = std::move(map);
  }
  const Yaml* old = values.Find(key);
  if (!old || old->kind != Yaml::Kind::Map || value.kind != Yaml::Kind::Map) {
    bool adds =
        old && old->kind == Yaml::Kind::Map && value.text == "true";  // `button: true` keeps its sprites
    if (!adds) values.Set(key, std::move(value));
    return;
  }
  Yaml merged = *old;
  // Complaints about the merged map then point to where it was last written.
  merged.line = value.line, merged.file = value.file;
  for (size_t i = 0; i < value.items.size(); ++i) merged.Set(value.keys[i], value.items[i]);
  values.Set(key, std::move(merged));
}

// What `other` says wins. Children are matched by name, and those that `part` lacks are added at
// its end.
void Merge(Part& part, const Part& other) {
  for (size_t i = 0; i < other.values.items.size(); ++i)
    SetValue(part.values, other.values.keys[i], other.values.items[i]);
  for (const Part& child : other.children) Merge(part.Child(child.name), child);
}

// "/grid{0..17}" stands for eighteen children.
std::vector<std::string> Expand(const std::string& name, const Yaml& where) {
  size_t open = name.find('{'), dots = name.find("..", open), close = name.find('}', open);
  if (open == name.npos) return {name};
  int first = 0, last = 0;
  // At most 1000 names: {0..999} passes, {0..1000} is refused. A falling range such as {3..1}
  // gives no names and no complaint.
  if (dots == name.npos || close == name.npos || !TryInt(name.substr(open + 1, dots - open - 1), first) ||
      !TryInt(name.substr(dots + 2, close - dots - 2), last) || last - first > 999) {
    where.Complain("expected a range such as {0..17} in \"" + name + "\"");
    return {};
  }
  std::vector<std::string> names;
  for (int i = first; i <= last; ++i)
    names.push_back(name.substr(0, open) + std::to_string(i) + name.substr(close + 1));
  return names;
}

void Work(Part& part, const Yaml& map);

// `path` comes without its leading slash, and each step may hold a range: "row{0..1}/Icon" works
// on Icon below both row0 and row1. Children on the way are made when missing.
void WorkChild(Part& part, std::string_view path, const Yaml& value) {
  size_t slash = path.find('/');
  for (const std::string& name : Expand(std::string(path.substr(0, slash)), value)) {
    if (name.empty()) {
      value.Complain("a child without a name");
    } else if (slash != path.npos) {
      WorkChild(part.Child(name), path.substr(slash + 1), value);
    } else if (value.text == "remove") {
      // Finds what `like` or an earlier key has brought, which is why Work takes over `like`
      // before it turns to children.
      if (!std::erase_if(part.children, [&](const Part& p) { return p.name == name; }))
        value.Complain("there is no \"" + name + "\" to remove");
    } else {
      Work(part.Child(name), value);
    }
  }
}

const Part* Look(const std::string& name, const Yaml& where);

// A list is worked in from first to last, so later looks override earlier ones.
void WorkLike(Part& part, const Yaml& like) {
  if (like.kind == Yaml::Kind::List) {
    for (const Yaml& one : like.items) WorkLike(part, one);
  } else if (const Part* look = Look(like.text, like)) {
    Merge(part, *look);
  }
}

// Takes what belongs to a child of its own, so that a person need not write it out: the text of a button, and
// the size of a panel, whose canvas always fills the screen.
void HandDown(Part& part) {
  // Goes through SetValue, so the parent's value overrides the one the child already has.
  auto hand = [&](Part& child, std::initializer_list<const char*> keys) {
    for (const char* key : keys)
      if (const Yaml* value = part.values.Find(key)) {
        SetValue(child.values, key, *value);
        part.values.Remove(key);
      }
  };
  if (part.values.Find("text") && part.values.Find("sprite"))
    hand(part.Child("Text"), {"text", "font-size", "align", "bold", "least", "outline", "fit"});
  // Without a `canvas` key, having an `order` is enough to count as a screen. "root" must already
  // exist, whereas "Text" above is made when missing.
  bool screen = part.values.Find("canvas") ? part.values.Find("canvas")->text == "screen"
                                           : part.values.Find("order") != nullptr;
  if (screen && part.Find("root")) hand(part.Child("root"), {"size", "width", "height"});
}

// The order decides who wins: first what `like` brings, then the object's own values, then its
// children. HandDown comes last because it needs the merged result: `text` may be written here
// while `sprite` comes from a look.
void Work(Part& part, const Yaml& map) {
  if (map.kind == Yaml::Kind::Null) return;
  if (map.kind != Yaml::Kind::Map)
    return map.Complain("expected values such as {like: body-text, at: [0, 50]}");
  if (const Yaml* like = map.Find("like")) WorkLike(part, *like);
  for (size_t i = 0; i < map.items.size(); ++i)
    if (map.keys[i] != "like" && !map.keys[i].starts_with('/'))
      SetValue(part.values, map.keys[i], map.items[i]);
  for (size_t i = 0; i < map.items.size(); ++i)
    if (map.keys[i].starts_with('/')) WorkChild(part, std::string_view(map.keys[i]).substr(1), map.items[i]);
  HandDown(part);
}

// `name` must be in small letters, since Look compares it that way. It stays on the working list
// while Work runs, so whatever is fetched meanwhile can tell that it leads back here.
Part Worked(const std::string& name, const Yaml& map) {
  Part part;
  part.values.kind = Yaml::Kind::Map;
  part.values.file = map.file, part.values.line = map.line;
  store.working.push_back(name);
  Work(part, map);
  store.working.pop_back();
  return part;
}

// A name with a slash is a template, any other a look of the theme, made at first use and kept. If
// a takes over b and b takes over a, the second request for a is reported and gives nullptr, and b
// is finished without it.
const Part* Look(const std::string& name, const Yaml& where) {
  if (std::find(store.working.begin(), store.working.end(), Lower(name)) != store.working.end()) {
    where.Complain("\"" + name + "\" takes over itself");
    return nullptr;
  }
  if (name.find('/') != name.npos) {
    const Part* part = TemplateStore::Find(name);
    if (!part) where.Complain("there is no template \"" + name + "\"");
    return part;
  }
  if (auto made = store.madeLooks.find(name); made != store.madeLooks.end()) return &made->second;
  auto look = store.looks.find(name);
  if (look == store.looks.end()) {
    std::vector<std::string_view> known;
    for (auto& [k, v] : store.looks) known.push_back(k);
    std::string nearest = NearestWord(name, known);
    where.Complain("the theme has no look \"" + name + "\"" +
                   (nearest.empty() ? "" : "; did you mean \"" + nearest + "\"?"));
    return nullptr;
  }
  return &(store.madeLooks[name] = Worked(Lower(name), look->second));
}

}  // namespace

// Adding a child may move its siblings in memory, so references to them must not be kept across a
// call that adds one. A new child borrows its parent's file and line for error messages.
Part& Part::Child(std::string_view childName) {
  for (Part& child : children)
    if (child.name == childName) return child;
  Part& child = children.emplace_back();
  child.name = childName;
  child.values.kind = Yaml::Kind::Map;
  child.values.file = values.file, child.values.line = values.line;
  return child;
}

// Goes down one name per step; an empty path gives the part itself.
const Part* Part::Find(std::string_view path) const {
  if (path.empty()) return this;
  size_t slash = path.find('/');
  for (const Part& child : children)
    if (child.name == path.substr(0, slash))
      return slash == path.npos ? &child : child.Find(path.substr(slash + 1));
  return nullptr;
}

bool TemplateStore::Has(std::string_view path) {
  Ready();
  return store.files.count(Lower(path)) > 0;
}

// Letter case does not matter. The pointer holds until the store is replaced, and a template that
// was read once is not read again before that.
const Part* TemplateStore::Find(std::string_view path) {
  Ready();
  std::string key = Lower(path);
  if (auto it = store.parts.find(key); it != store.parts.end()) return &it->second;
  auto file = store.files.find(key);
  if (file == store.files.end()) return nullptr;
  Part part = Worked(key, Yaml::Read(ShownName(file->second.file), ReadFile(file->second.file)));
  part.name = file->second.path.substr(file->second.path.rfind('/') + 1);
  return &(store.parts[key] = std::move(part));
}

std::vector<std::string> TemplateStore::Paths() {
  Ready();
  std::vector<std::string> paths;
  for (auto& [key, file] : store.files) paths.push_back(file.path);
  std::sort(paths.begin(), paths.end());
  return paths;
}

bool TemplateStore::NamedColor(const std::string& name, Color& out) {
  Ready();
  auto it = store.colors.find(name);
  if (it == store.colors.end()) return false;
  out = it->second;
  return true;
}

// Compares without alpha, and the answer keeps the alpha asked for. The tolerance admits one step
// of 1/255 in one channel (0.0039) but not two (0.0078). The first fitting pair wins.
static Color Swapped(const Swaps& swaps, Color asked) {
  for (auto& [from, to] : swaps)
    if (std::fabs(from.r - asked.r) + std::fabs(from.g - asked.g) + std::fabs(from.b - asked.b) < 0.005f)
      return to.WithAlpha(asked.a);
  return asked;
}

Color TemplateStore::Readable(Color asked, bool onPaper) {
  Ready();
  return Swapped(onPaper ? store.onPaper : store.onDark, asked);
}

// A colour with all three channels above 0.1 returns before any lookup, so `dyes` matters just for
// colours that nearly lack a channel, such as (1, 0, 0).
Color TemplateStore::Dye(Color asked) {
  if (asked.r > 0.1f && asked.g > 0.1f && asked.b > 0.1f) return asked;  // most are white
  Ready();
  return Swapped(store.dyes, asked);
}

void TemplateStore::Forget() {
  store = Store();
  // Differs from a real folder name, so Ready takes the folder as changed and reads again.
  store.folder = "?";
}

// Ready runs first, so a preceding Forget is already counted in the answer.
unsigned TemplateStore::Generation() {
  Ready();
  return storeGeneration;
}
