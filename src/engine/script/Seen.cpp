#include "engine/script/Seen.h"

#include <algorithm>

#include "engine/base/Number.h"
#include "engine/draw/Camera.h"
#include "engine/draw/DrawAccess.h"
#include "engine/draw/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/UiAccess.h"
#include "engine/ui/Widgets.h"

namespace {
// Through which a finger reaches the world: the main one, unless it has left that to another.
Camera* PickingCamera() {
  if (!Camera::Main()->Picks())
    for (Camera* camera : UiAccess::Cameras())
      if (camera->Picks()) return camera;
  return Camera::Main();
}

std::vector<Object*> Tops() {
  std::vector<Object*> tops = Scenes::Tops();
  if (Scenes::Root()) tops.push_back(Scenes::Root());
  return tops;
}

template <class F>
void Walk(Object* object, const F& visit) {
  if (!object->Visible()) return;
  visit(object);
  for (Object* child : object->Children()) Walk(child, visit);
}

std::string_view Trimmed(std::string_view s) {
  while (!s.empty() && s.back() == ' ') s.remove_suffix(1);
  while (!s.empty() && s.front() == ' ') s.remove_prefix(1);
  return s;
}

// "Card[3]" is the third of those named "Card"; 0: all of them.
int TakeNumber(std::string& name) {
  size_t open = name.rfind('[');
  int number = 0;
  if (open == name.npos || name.back() != ']' ||
      !TryInt(name.substr(open + 1, name.size() - open - 2), number))
    return 0;
  name.resize(open);
  return number;
}

bool Named(const Object* object, std::string_view name) {
  return Trimmed(object->Name()) == Trimmed(name);
}

Text* FirstText(const Object* object) {
  for (Text* text : object->GetAllBelow<Text>())
    if (text->object()->Visible()) return text;
  return nullptr;
}

std::string PathBelow(const Object* object, const Object* top) {
  std::string path = object->Name();
  for (const Object* o = object->Parent(); o && object != top; o = o->Parent()) {
    path = o->Name() + "/" + path;
    if (o == top) break;
  }
  return path;
}

// Beyond the edge of a list lies what it crops.
bool IsCropped(const Object* object, Vector2 at) {
  for (const Object* o = object->Parent(); o; o = o->Parent()) {
    Vector2 own;
    if (const Element* e = o->element();
        e && e->Clips() && Pointer::OnElement(at, o, own) && !e->OwnRect().Contains(own))
      return true;
  }
  return false;
}

Json Describe(Object* object) {
  Json entry;
  entry["name"] = object->Name();
  if (auto* text = object->Get<Text>()) entry["text"] = text->PlainText();
  if (auto* canvas = object->Get<Canvas>()) entry["order"] = canvas->Order();
  if (auto* button = object->Get<Button>()) entry["button"] = button->Interactable() && button->Enabled();
  Json children = Json::Array();
  for (Object* child : object->Children())
    if (child->Visible()) children.Add(Describe(child));
  if (children.Count()) entry["children"] = children;
  return entry;
}
}  // namespace

std::vector<Object*> Seen::ByPath(std::string_view path) {
  std::vector<Object*> found;
  bool first = true;
  for (std::string name : Split(path, '/')) {
    int number = TakeNumber(name);
    std::vector<Object*> next;
    if (first)
      for (Object* top : Tops())
        Walk(top, [&](Object* o) {
          if (Named(o, name)) next.push_back(o);
        });
    else
      for (Object* parent : found)
        for (Object* child : parent->Children())
          if (child->Visible() && Named(child, name)) next.push_back(child);
    if (number > 0)
      next = number <= static_cast<int>(next.size()) ? std::vector<Object*>{next[number - 1]}
                                                     : std::vector<Object*>{};
    found = next;
    first = false;
  }
  return found;
}

std::vector<Object*> Seen::ByText(std::string_view text) {
  std::vector<Object*> whole, parts;
  for (Object* top : Tops())
    Walk(top, [&](Object* o) {
      auto* shown = o->Get<Text>();
      if (!shown) return;
      std::string plain = shown->PlainText();
      if (Trimmed(plain) == text)
        whole.push_back(o);
      else if (plain.find(text) != plain.npos)
        parts.push_back(o);
    });
  whole.insert(whole.end(), parts.begin(), parts.end());
  return whole;
}

std::vector<Object*> Seen::Widgets() {
  std::vector<Object*> found;
  for (Object* top : Tops())
    Walk(top, [&](Object* o) {
      if (o->Get<Widget>()) found.push_back(o);
    });
  return found;
}

std::string Seen::TextOf(const Object* object) {
  const Text* text = FirstText(object);
  return text ? text->PlainText() : "";
}

Vector2 Seen::Middle(const Object* object) {
  const Element* element = object->element();
  Vector2 middle = element ? object->WorldPoint(element->OwnRect().Center()) : object->Pos();
  const Canvas* canvas = Canvas::Of(object);
  if (canvas && !canvas->GetCamera()) return middle;
  return (canvas ? canvas->GetCamera() : PickingCamera())->WorldToScreen(middle);
}

bool Seen::Uncovered(const Object* object, std::string* why) {
  auto no = [&](const std::string& reason) {
    if (why) *why = reason;
    return false;
  };
  Vector2 at = Middle(object), screen = Window::Units();
  if (at.x < 0 || at.y < 0 || at.x > screen.x || at.y > screen.y) return no("it lies beside the screen");
  if (auto* button = object->GetAbove<Button>(); button && !(button->Interactable() && button->Enabled()))
    return no("the button is switched off");
  auto under = Pointer::AllUnder(at);
  if (under.empty() || under[0]->IsBelow(object) || object->IsBelow(under[0])) return true;
  auto shown = Canvas::Shown();
  auto height = [&](const Object* o) {  // what lies in the world lies below all screens, whatever its order
    const Canvas* canvas = Canvas::Of(o);
    return std::pair(canvas && canvas->OuterKind() == Canvas::Kind::Screen,
                     canvas ? std::find(shown.begin(), shown.end(), canvas) - shown.begin() : -1);
  };
  if (height(under[0]) < height(object)) return true;
  return no(under[0]->Path() + " lies over it");
}

bool Seen::Usable(const Object* object, std::string* why) {
  if (!Uncovered(object, why)) return false;
  const Vector2 at = Middle(object);
  auto under = Pointer::AllUnder(at);
  bool reached =
      !under.empty() && (under[0]->IsBelow(object) || object->IsBelow(under[0])) && !IsCropped(object, at);
  if (!reached && why) *why = "it takes no touches";
  return reached;
}

void Seen::ScrollTo(const Object* object) {
  for (const Object* o = object; o; o = o->Parent())
    if (auto* area = o->Get<ScrollArea>()) area->Show(object);
}

Json Seen::Tree() {
  Json tree = Json::Array();
  for (Object* top : Tops()) tree.Add(Describe(top));
  return tree;
}

std::string Seen::Summary() {
  std::string all = "Scene " + Scenes::Name() + "\n";
  auto canvases = Canvas::Shown();
  int lines = 0;
  for (size_t i = canvases.size(); i-- > 0 && lines < 60;) {
    Object* top = canvases[i]->object();
    all += "  " + top->Name() + " (order " + std::to_string(canvases[i]->Order()) + ")\n";
    Walk(top, [&](Object* o) {
      auto* text = o->Get<Text>();
      if (++lines > 60 || !(text || o->Get<Button>()) || Canvas::Of(o) != canvases[i]) return --lines, void();
      all += "    " + PathBelow(o, top) + (text ? " \"" + Replace(text->PlainText(), "\n", " ") + "\"" : "") +
             "\n";
    });
  }
  return all;
}
