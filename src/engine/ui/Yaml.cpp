#include "engine/ui/Yaml.h"

#include <yaml-cpp/eventhandler.h>
#include <yaml-cpp/exceptions.h>
#include <yaml-cpp/parser.h>

#include <algorithm>
#include <sstream>

#include "engine/base/Log.h"

namespace {

// Builds the tree from the parser's events; several times faster than the library's own nodes.
class Builder : public YAML::EventHandler {
 public:
  Builder(Yaml& root, const std::string& file) : root_(root), file_(std::make_shared<std::string>(file)) {}

  void OnDocumentStart(const YAML::Mark&) override {}
  void OnDocumentEnd() override {}
  void OnNull(const YAML::Mark& mark, YAML::anchor_t) override { Put(mark, Yaml::Kind::Null); }
  void OnScalar(const YAML::Mark& mark, const std::string&, YAML::anchor_t,
                const std::string& text) override {
    if (WantsKey()) return TakeKey(mark, text);
    Put(mark, Yaml::Kind::Scalar).text = text;
  }
  void OnAlias(const YAML::Mark& mark, YAML::anchor_t) override {
    Put(mark, Yaml::Kind::Null).Complain("aliases (*name) are not known here; use `like`");
  }
  void OnSequenceStart(const YAML::Mark& mark, const std::string&, YAML::anchor_t,
                       YAML::EmitterStyle::value) override {
    open_.push_back(&Put(mark, Yaml::Kind::List));
  }
  void OnSequenceEnd() override { open_.pop_back(); }
  void OnMapStart(const YAML::Mark& mark, const std::string&, YAML::anchor_t,
                  YAML::EmitterStyle::value) override {
    open_.push_back(&Put(mark, Yaml::Kind::Map));
  }
  void OnMapEnd() override { open_.pop_back(); }

 private:
  bool WantsKey() const {
    return !open_.empty() && open_.back()->kind == Yaml::Kind::Map &&
           open_.back()->keys.size() == open_.back()->items.size();
  }
  void TakeKey(const YAML::Mark& mark, const std::string& text) {
    Yaml& map = *open_.back();
    if (std::find(map.keys.begin(), map.keys.end(), text) != map.keys.end()) {
      Yaml here;
      here.line = mark.line + 1;
      here.file = file_;
      here.Complain("\"" + text + "\" is repeated; the first stands");
    }
    map.keys.push_back(text);
  }
  Yaml& Put(const YAML::Mark& mark, Yaml::Kind kind) {
    if (WantsKey()) TakeKey(mark, "");  // a list, a map or nothing as a key
    Yaml* place = &root_;
    if (!open_.empty()) {
      // Growing a list moves its items, never those that are still open: they are the last.
      open_.back()->items.emplace_back();
      place = &open_.back()->items.back();
    }
    place->kind = kind;
    place->line = mark.line + 1;
    place->file = file_;
    return *place;
  }

  Yaml& root_;
  std::shared_ptr<const std::string> file_;
  std::vector<Yaml*> open_;
};

void DropRepeated(Yaml& node) {
  if (node.kind == Yaml::Kind::Map)
    node.keys.resize(node.items.size());  // a broken file may end behind a key
  if (node.kind == Yaml::Kind::Map)
    for (size_t i = node.keys.size(); i-- > 1;)
      if (std::find(node.keys.begin(), node.keys.begin() + static_cast<long>(i), node.keys[i]) !=
          node.keys.begin() + static_cast<long>(i)) {
        node.keys.erase(node.keys.begin() + static_cast<long>(i));
        node.items.erase(node.items.begin() + static_cast<long>(i));
      }
  for (Yaml& item : node.items) DropRepeated(item);
}

}  // namespace

Yaml Yaml::Read(const std::string& file, std::string_view text) {
  Yaml root;
  root.file = std::make_shared<std::string>(file);
  root.line = 1;
  try {
    std::istringstream stream{std::string(text)};
    YAML::Parser parser(stream);
    Builder builder(root, file);
    parser.HandleNextDocument(builder);
  } catch (const YAML::Exception& error) {
    Yaml here = root;
    here.line = error.mark.line + 1;
    here.Complain(error.msg);
  }
  DropRepeated(root);
  return root;
}

const Yaml* Yaml::Find(std::string_view key) const {
  for (size_t i = 0; i < keys.size() && i < items.size(); ++i)
    if (keys[i] == key) return &items[i];
  return nullptr;
}

void Yaml::Set(const std::string& key, Yaml value) {
  kind = Kind::Map;
  if (const Yaml* old = Find(key)) {
    *const_cast<Yaml*>(old) = std::move(value);
    return;
  }
  keys.push_back(key);
  items.push_back(std::move(value));
}

void Yaml::Remove(std::string_view key) {
  for (size_t i = 0; i < keys.size(); ++i)
    if (keys[i] == key) {
      keys.erase(keys.begin() + static_cast<long>(i));
      items.erase(items.begin() + static_cast<long>(i));
      return;
    }
}

void Yaml::Complain(const std::string& message) const {
  LogFault((file ? *file : std::string("?")) + ":" + std::to_string(line) + ": " + message);
}
