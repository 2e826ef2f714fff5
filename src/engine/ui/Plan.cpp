#include "engine/ui/Plan.h"

#include <algorithm>

#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Blend.h"
#include "engine/draw/GroupApart.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Clip.h"
#include "engine/ui/TemplateStore.h"
#include "engine/ui/UiAccess.h"

namespace {

// A value that is either a single one or a map of several: `button: true`, `button: {bounce: false}`.
const Yaml& MapOf(const Yaml& value) {
  static const Yaml none;
  return value.kind == Yaml::Kind::Map ? value : none;
}

bool IsFirst(const Part& part) {
  const Yaml* first = part.values.Find("first");
  return first && first->text == "true";
}

bool IsOff(const Yaml& value) {
  return value.text == "false";
}

// From one value or a list of two.
struct Range {
  float from = 0, to = 0;
};
Range RangeOf(const Values& v, std::string_view key, float otherwise) {
  auto numbers = v.Numbers(key);
  if (numbers.empty()) return {otherwise, otherwise};
  return {numbers.front(), numbers.back()};
}

void ReadDrawn(const Values& v, std::vector<std::function<void(Drawn&)>>& steps) {
  if (v.Has("layer")) steps.emplace_back([layer = v.Word("layer")](Drawn& d) { d.SetDrawingLayer(layer); });
  if (int order = v.Whole("order")) steps.emplace_back([order](Drawn& d) { d.SetOrder(order); });
}

}  // namespace

Plan::Plan(const Part& part) : name(part.name) {
  Values v(part.values);
  onCanvas = v.HasAny({"size",   "width", "height", "anchor", "margin",    "pivot", "touch-area", "crop",
                       "ground", "free",  "sprite", "text",   "font-size", "row",   "column",     "grid",
                       "canvas", "order", "slider", "scroll", "input",     "toggle"});
  inWorld = v.HasAny({"picture", "collider", "line", "particles", "mask", "group", "camera"});
  onCanvas |= !inWorld && v.HasAny({"color", "touch"});
  v.Flag("first");  // read by its parent
  tag = v.Word("tag");
  layer = v.Word("layer");
  off = v.Flag("off");
  turn = v.Number("turn");
  scale = v.Pair("scale", {1, 1});
  scaled = v.Has("scale");
  place.at = v.Pair("at");
  if (v.Has("alpha"))
    Before([alpha = v.Number("alpha", 1)](Object& o) { o.Add<AlphaGroup>()->SetAlpha(alpha); });
  if (std::string blend = v.Word("blend"); !blend.empty()) {
    if (blend != "shade" && blend != "light" && blend != "dusk")
      v.Raw("blend")->Complain("expected shade, light or dusk, not \"" + blend + "\"");
    using enum Blend::Kind;
    Before([as = blend == "light"  ? Light
                 : blend == "dusk" ? Dusk
                                   : Shade](Object& o) { o.Add<Blend>()->As = as; });
  }

  if (onCanvas || !inWorld) ReadElement(v);
  if (inWorld) ReadWorld(v);
  ReadWidgets(v);
  ReadClips(v);
  ReadBehaviours(v);
  for (bool first : {true, false})
    for (const Part& child : part.children)
      if (IsFirst(child) == first) children.emplace_back(child);
  v.ReportUnknown("\"" + name + "\"");
}

// --- Elements

void Plan::ReadElement(const Values& v) {
  ReadPlace(v);
  if (v.HasAny({"canvas", "order"})) ReadCanvas(v);
  if (v.HasAny({"text", "font-size"}))
    ReadText(v);
  else if (v.HasAny({"sprite", "color"}))
    ReadImage(v);
  ReadLayout(v);

  if (v.Flag("crop")) Before([](Object& o) { o.element()->SetClips(true); });
  if (v.Flag("free")) Before([](Object& o) { o.element()->SetFree(true); });
  if (std::string ground = v.Word("ground"); !ground.empty()) {
    if (ground != "paper" && ground != "dark")
      v.Raw("ground")->Complain("expected paper or dark, not \"" + ground + "\"");
    auto kind = ground == "paper" ? Element::Ground::Paper : Element::Ground::Dark;
    Before([kind](Object& o) { o.element()->SetGround(kind); });
  }
  if (const Yaml* touch = v.Raw("touch"); touch && touch->text != "alpha")
    if (bool on = true; ReadFlag(*touch, on)) Before([on](Object& o) { o.element()->SetTouchable(on); });
}

void Plan::ReadPlace(const Values& v) {
  ReadAnchor(v);
  place.hasSize = v.HasAny({"size", "width", "height"});
  if (!place.hasSize &&
      !v.HasAny({"at", "anchor", "pivot", "sprite", "text", "font-size", "canvas", "order"}))
    place.low = {0, 0}, place.high = {1, 1};  // a holder is as large as its parent
  place.size = v.Pair("size", place.size);
  place.size.x = v.Number("width", place.size.x);
  place.size.y = v.Number("height", place.size.y);
  place.pivot = v.Place("pivot", {0.5f, 0.5f});
  if (v.Has("pivot")) place.hold = place.pivot;
  auto margin = v.Numbers("margin");
  switch (margin.size()) {
    case 0:
      break;
    case 1:
      place.left = place.top = place.right = place.bottom = margin[0];
      break;
    case 2:
      place.left = place.right = margin[0], place.top = place.bottom = margin[1];
      break;
    case 4:
      place.left = margin[0], place.top = margin[1], place.right = margin[2], place.bottom = margin[3];
      break;
    default:
      v.Raw("margin")->Complain("expected 12, [x, y] or [left, top, right, bottom]");
  }
}

void Plan::ReadAnchor(const Values& v) {
  const Yaml* anchor = v.Raw("anchor");
  if (!anchor) return;
  struct Stretch {
    const char* name;
    Vector2 low, high;
  };
  static constexpr Stretch stretches[] = {{"fill", {0, 0}, {1, 1}},
                                          {"fill-width", {0, 0.5f}, {1, 0.5f}},
                                          {"fill-height", {0.5f, 0}, {0.5f, 1}},
                                          {"fill-top", {0, 1}, {1, 1}},
                                          {"fill-bottom", {0, 0}, {1, 0}},
                                          {"fill-left", {0, 0}, {0, 1}},
                                          {"fill-right", {1, 0}, {1, 1}}};
  for (const Stretch& s : stretches)
    if (anchor->text == s.name) {
      place.low = s.low, place.high = s.high;
      return place.HoldAnchor();
    }
  if (anchor->items.size() == 4) {
    std::vector<float> shares;
    if (ReadNumbers(*anchor, shares)) place.low = {shares[0], shares[1]}, place.high = {shares[2], shares[3]};
  } else if (Vector2 share; ::ReadPlace(*anchor, share)) {
    place.low = place.high = share;
  }
  place.HoldAnchor();
}

void Plan::Place::HoldAnchor() {
  auto edge = [](float share) { return share == 0 || share == 1 ? share : 0.5f; };
  hold = {low.x == high.x ? edge(low.x) : 0.5f, low.y == high.y ? edge(low.y) : 0.5f};
}

void Plan::Place::Apply(Element& element) const {
  Vector2 own = size;
  if (!hasSize && !sprite.empty())
    if (const Sprite* s = Resources::HasSprite(sprite) ? Resources::GetSprite(sprite) : nullptr)
      own = {s->width, s->height};
  auto axis = [](float at, float& size, bool stretched, float less, float more, float pivot, float hold) {
    if (!stretched) return at + size * (pivot - hold) + (hold == 0 ? less : hold == 1 ? -more : 0);
    size = -(less + more);
    return at + less + size * pivot;
  };
  Vector2 from{axis(at.x, own.x, low.x != high.x, left, right, pivot.x, hold.x),
               axis(at.y, own.y, low.y != high.y, bottom, top, pivot.y, hold.y)};
  UiAccess::SetRange(element, low, high, from, own, pivot);
}

void Plan::ReadCanvas(const Values& v) {
  std::string kind = v.Word("canvas", "screen");
  int order = v.Whole("order");
  screen = kind == "screen";
  Before([kind, order](Object& o) {
    Canvas* canvas = o.Add<Canvas>();
    if (kind == "screen")
      canvas->SetScreen();
    else if (kind == "nested")
      canvas->SetNested();
    else if (kind == "camera")
      canvas->SetCamera(nullptr);
    else
      canvas->SetWorld(kind == "world" ? "Default" : kind);
    canvas->SetOrder(order);
  });
}

void Plan::ReadImage(const Values& v) {
  static constexpr std::pair<const char*, Image::Filling> fillings[] = {
      {"left", Image::Filling::Left}, {"right", Image::Filling::Right}, {"bottom", Image::Filling::Bottom},
      {"top", Image::Filling::Top},   {"round", Image::Filling::Round}, {"none", Image::Filling::None}};
  place.sprite = v.Word("sprite");
  Image::Filling filling = Image::Filling::None;
  if (std::string from = v.Word("fill"); !from.empty()) {
    bool known = false;
    for (auto& [word, kind] : fillings)
      if (from == word) filling = kind, known = true;
    if (!known) v.Raw("fill")->Complain("expected left, right, bottom, top or round, not \"" + from + "\"");
  }
  bool byAlpha = v.Has("touch") && v.Word("touch") == "alpha";
  Before([sprite = place.sprite, color = v.Tint("color"), filling, fill = v.Number("filled", 1),
          tiled = v.Flag("tiled"), aspect = v.Flag("keep-aspect"), round = v.Flag("round"),
          mirrored = v.Flag("mirrored"), gray = v.Number("gray"), byAlpha,
          area = v.Points("touch-area")](Object& o) {
    Image* image = o.Add<Image>();
    if (!sprite.empty()) image->SetSprite(sprite);
    UiAccess::SetOwnColor(*image, color);
    image->SetFilling(filling);
    image->SetFill(fill);
    image->SetTiled(tiled);
    image->SetKeepAspect(aspect);
    image->SetRoundMask(round);
    image->SetMirrored(mirrored);
    image->SetGray(gray);
    image->SetTouchByAlpha(byAlpha);
    if (!area.empty()) image->SetTouchArea(area);
  });
}

void Plan::ReadText(const Values& v) {
  Vector2 align = v.Place("align", {0.5f, 0.5f});
  std::string fit = v.Word("fit", place.hasSize || !(place.low == place.high) ? "none" : "both");
  if (fit != "none" && fit != "width" && fit != "height" && fit != "both")
    v.Raw("fit")->Complain("expected width, height or both, not \"" + fit + "\"");
  bool width = fit == "width" || fit == "both", height = fit == "height" || fit == "both";
  // What grows with its text hangs where the text is aligned to.
  if (!v.Has("pivot")) {
    if (!v.Has("anchor")) place.hold = {width ? align.x : 0.5f, height ? align.y : 0.5f};
    place.pivot = {width ? place.hold.x : 0.5f, height ? place.hold.y : 0.5f};
  }

  Color outline{0, 0, 0, 0};
  float outlineWidth = 0;
  if (const Yaml* o = v.Raw("outline")) {
    bool both = o->kind == Yaml::Kind::List && o->items.size() == 2;
    outlineWidth = 2;
    ReadTint(both ? o->items[0] : *o, outline);
    if (both) ReadNumber(o->items[1], outlineWidth);
  }
  Before([text = v.Word("text"), size = v.Whole("font-size", 28), color = v.Tint("color"),
          bold = v.Flag("bold"), least = v.Whole("least"), align, width, height, widest = v.Number("widest"),
          outline, outlineWidth](Object& o) {
    Text* t = o.Add<Text>();
    UiAccess::SetOwnColor(*t, color);
    t->SetFontSize(size);
    t->SetBold(bold);
    t->SetLeastSize(least);
    t->SetAlign(align.x < 0.25f   ? Text::Align::Left
                : align.x > 0.75f ? Text::Align::Right
                                  : Text::Align::Center,
                align.y < 0.25f   ? Text::Rise::Bottom
                : align.y > 0.75f ? Text::Rise::Top
                                  : Text::Rise::Middle);
    if (outlineWidth > 0) t->SetOutline(outline, outlineWidth);
    t->SetText(text);
    const Layout* around = o.Parent() ? o.Parent()->Get<Layout>() : nullptr;
    bool given = around && UiAccess::SetsWidth(*around);
    if (width || height) t->SetFit(width && !given, height, widest);
  });
}

void Plan::ReadLayout(const Values& v) {
  static constexpr std::tuple<const char*, Layout::Kind, Vector2> kinds[] = {
      {"row", Layout::Kind::Row, {0.5f, 0.5f}},
      {"column", Layout::Kind::Column, {0.5f, 1}},
      {"grid", Layout::Kind::Grid, {0.5f, 1}}};
  for (auto& [key, kind, usual] : kinds) {
    const Yaml* raw = v.Raw(key);
    if (!raw) continue;
    Values l(*raw);
    auto pad = l.Numbers("pad");
    float left = pad.empty() ? 0 : pad[0], top = pad.size() > 1 ? pad[1] : left;
    float right = pad.size() > 2 ? pad[2] : left, bottom = pad.size() > 3 ? pad[3] : top;
    bool fit = l.Flag("fit");
    if (fit && !v.Has("pivot"))
      (kind == Layout::Kind::Row ? place.pivot.x : place.pivot.y) =
          kind == Layout::Kind::Row ? place.hold.x : place.hold.y;
    Before([kind = kind, gap = l.Pair("gap"), left, top, right, bottom, cell = l.Pair("cell"),
            columns = l.Whole("columns"), align = l.Place("align", usual), stretch = l.Flag("stretch"), fit,
            least = l.Pair("least")](Object& o) {
      Layout* layout = o.Add<Layout>();
      layout->Set(kind, gap);
      layout->SetPadding(left, top, right, bottom);
      layout->SetCell(cell);
      layout->SetColumns(columns);
      layout->SetAlign(align);
      layout->SetStretch(stretch);
      layout->SetFitSize(fit);
      layout->SetLeastCells(static_cast<int>(least.x), static_cast<int>(least.y));
    });
    l.ReportUnknown(key);
  }
}

// --- Widgets: added after their children, which they look for

void Plan::ReadWidgets(const Values& v) {
  if (const Yaml* raw = v.Raw("button"); raw && !IsOff(*raw)) {
    Values b(MapOf(*raw));
    std::vector<std::pair<Button::Look, std::string>> looks;
    for (auto [key, look] : {std::pair{"highlighted", Button::Look::Highlighted},
                             {"pressed", Button::Look::Pressed},
                             {"selected", Button::Look::Selected},
                             {"disabled", Button::Look::Disabled}})
      if (b.Has(key))
        looks.emplace_back(look, b.Word(key));
      else
        b.Raw(key);
    After([looks, hasSound = b.Has("sound"), sound = b.Word("sound", ""), bounce = b.Flag("bounce", true),
           hover = b.Number("hover", 1), disabled = b.Flag("off")](Object& o) {
      Button* button = o.Add<Button>();
      for (auto& [look, sprite] : looks) button->SetLook(look, Resources::GetSprite(sprite));
      if (hasSound) button->SetSound(sound);
      button->SetBounce(bounce);
      button->SetHover(hover);
      if (disabled) button->SetInteractable(false);
    });
    b.ReportUnknown("button");
  }
  if (v.Has("toggle")) After([on = v.Flag("toggle")](Object& o) { o.Add<Toggle>()->Set(on, false); });
  if (const Yaml* raw = v.Raw("slider")) {
    Values s(MapOf(*raw));
    After([from = s.Number("from"), to = s.Number("to", 1), value = s.Number("value"),
           whole = s.Flag("whole")](Object& o) {
      Slider* slider = o.Add<Slider>();
      slider->SetRange(from, to, whole);
      slider->SetValue(value, false);
    });
    s.ReportUnknown("slider");
  }
  if (std::string way = v.Word("scroll"); !way.empty()) {
    if (way != "down" && way != "across")
      v.Raw("scroll")->Complain("expected down or across, not \"" + way + "\"");
    After([across = way == "across"](Object& o) { o.Add<ScrollArea>()->SetAcross(across); });
  }
  if (const Yaml* raw = v.Raw("input")) {
    Values i(MapOf(*raw));
    After([longest = i.Whole("longest"), digits = i.Flag("digits"), hidden = i.Flag("hidden")](Object& o) {
      InputField* field = o.Add<InputField>();
      field->SetLongest(longest);
      field->SetDigitsOnly(digits);
      field->SetHidden(hidden);
    });
    i.ReportUnknown("input");
  }
}

// --- The world

void Plan::ReadWorld(const Values& v) {
  if (v.Has("picture")) ReadPicture(v);
  if (v.Has("collider")) ReadCollider(v);
  if (v.Has("line")) ReadLine(v);
  if (v.Has("particles")) ReadParticles(v);
  if (v.Has("camera")) ReadCamera(v);
  if (v.Has("mask")) Before([size = v.Pair("mask")](Object& o) { o.Add<Mask>()->SetSize(size); });
  if (const Yaml* raw = v.Raw("group")) {
    Values g(*raw);
    std::vector<std::function<void(Drawn&)>> drawn;
    ReadDrawn(g, drawn);
    Before([drawn, apart = g.Flag("apart")](Object& o) {
      SortingGroup* group = apart ? o.Add<GroupApart>() : o.Add<SortingGroup>();
      for (auto& step : drawn) step(*group);
    });
    g.ReportUnknown("group");
  }
}

void Plan::ReadPicture(const Values& v) {
  Values p(*v.Raw("picture"));
  std::vector<std::function<void(Drawn&)>> drawn;
  ReadDrawn(p, drawn);
  Before([drawn, sprite = p.Word("sprite"), color = p.Tint("color"), size = p.Pair("size"),
          tiled = p.Flag("tiled"), mirrored = p.Flag("mirrored"), masked = p.Flag("masked"),
          steady = p.Flag("steady"), gray = p.Number("gray")](Object& o) {
    Picture* picture = o.Add<Picture>();
    if (!sprite.empty()) picture->SetSprite(sprite);
    picture->SetColor(color);
    if (size.x != 0) picture->SetSize(size, tiled);
    picture->SetMirrored(mirrored);
    picture->SetMasked(masked);
    picture->SetSteady(steady);
    picture->SetGray(gray);
    for (auto& step : drawn) step(*picture);
  });
  p.ReportUnknown("picture");
}

void Plan::ReadCollider(const Values& v) {
  const Yaml& raw = *v.Raw("collider");
  std::vector<const Yaml*> shapes;
  if (raw.kind == Yaml::Kind::List)
    for (const Yaml& item : raw.items) shapes.push_back(&item);
  else
    shapes.push_back(&raw);
  for (const Yaml* shape : shapes) {
    Values c(MapOf(*shape));
    bool fit = shape->text == "sprite";
    if (!fit && !c.HasAny({"box", "circle", "polygon"}))
      shape->Complain("expected {box: [w, h]}, {circle: r}, {polygon: [[x, y], …]} or sprite");
    Before([fit, box = c.Pair("box"), radius = c.Number("circle"), points = c.Points("polygon"),
            offset = c.Pair("offset"), solid = c.Flag("solid"), off = c.Flag("off")](Object& o) {
      Collider* collider = o.Add<Collider>();
      if (fit)
        collider->FitSprite();
      else if (radius > 0)
        collider->SetCircle(radius, offset);
      else if (!points.empty())
        collider->SetPolygon(points);
      else
        collider->SetBox(box, offset);
      collider->SetArea(!solid);
      if (off) collider->SetEnabled(false);
    });
    c.ReportUnknown("collider");
  }
}

void Plan::ReadLine(const Values& v) {
  Values l(*v.Raw("line"));
  std::vector<std::function<void(Drawn&)>> drawn;
  ReadDrawn(l, drawn);
  Before([drawn, width = RangeOf(l, "width", 0.1f), color = l.Tint("color"), dashed = l.Flag("dashed"),
          sprite = l.Word("sprite"), points = l.Points("points")](Object& o) {
    Line* line = o.Add<Line>();
    line->SetWidth(width.from, width.to);
    line->SetColor(color);
    line->SetDashed(dashed);
    if (!sprite.empty()) line->SetSprite(Resources::GetSprite(sprite));
    line->SetPoints(points);
    for (auto& step : drawn) step(*line);
  });
  l.ReportUnknown("line");
}

void Plan::ReadParticles(const Values& v) {
  Values p(*v.Raw("particles"));
  std::vector<std::function<void(Drawn&)>> drawn;
  ReadDrawn(p, drawn);
  Particles::Setup s;
  s.sprite = p.Word("sprite");
  Range rate = RangeOf(p, "rate", 10), life = RangeOf(p, "life", 1), size = RangeOf(p, "size", 1);
  s.rate = rate.from, s.rateEnd = rate.to, s.life = life.from, s.lifeEnd = life.to, s.size = size.from,
  s.sizeEnd = size.to;
  s.cycle = p.Number("cycle", 1);
  s.burst = p.Whole("burst"), s.most = p.Whole("most", 500);
  s.area = p.Pair("area"), s.velocity = p.Pair("velocity"), s.spread = p.Pair("spread"),
  s.gravity = p.Pair("gravity");
  s.turn = p.Number("turn"), s.spin = p.Number("spin"), s.along = p.Flag("along"),
  s.moving = p.Flag("moving");
  if (const Yaml* color = p.Raw("color")) {
    bool both = color->kind == Yaml::Kind::List && color->items.size() == 2;
    ReadTint(both ? color->items[0] : *color, s.color);
    s.colorEnd = s.color;
    if (both) ReadTint(color->items[1], s.colorEnd);
  }
  s.loop = p.Flag("loop", true), s.local = p.Flag("local"), s.start = p.Flag("start", true);
  Before([drawn, s](Object& o) {
    Particles* particles = o.Add<Particles>();
    particles->Set(s);
    for (auto& step : drawn) step(*particles);
  });
  p.ReportUnknown("particles");
}

void Plan::ReadCamera(const Values& v) {
  const Yaml& raw = *v.Raw("camera");
  Values c(MapOf(raw));
  std::vector<std::string> layers;
  if (const Yaml* list = c.Raw("layers"))
    for (const Yaml& item : list->items) layers.push_back(item.text);
  Before([size = c.Number("size", 6.4f), main = c.Flag("main"), depth = c.Whole("depth"), layers,
          picks = c.Flag("picks", true), covers = c.Flag("covers"),
          back = c.Tint("background", {0.1f, 0.2f, 0.25f, 1})](Object& o) {
    Camera* camera = o.Add<Camera>();
    camera->SetSize(size);
    camera->SetMain(main);
    camera->SetDepth(depth);
    camera->SetLayers(layers);
    camera->SetPicks(picks);
    camera->SetCovers(covers);
    camera->SetBackground(back);
  });
  c.ReportUnknown("camera");
}

// --- Clips and behaviours

namespace {

struct NamedTrack {
  const char* name;
  Track::Kind kind;
  size_t numbers;  // 0: a sprite
};
constexpr NamedTrack Tracks[] = {{"at", Track::Kind::At, 2},
                                 {"scale", Track::Kind::Scale, 2},
                                 {"turn", Track::Kind::Turn, 1},
                                 {"alpha", Track::Kind::Alpha, 1},
                                 {"color", Track::Kind::Color, 4},
                                 {"sprite", Track::Kind::Sprite, 0},
                                 {"on", Track::Kind::On, 1},
                                 {"size", Track::Kind::Size, 2},
                                 {"fill", Track::Kind::Fill, 1},
                                 {"collider", Track::Kind::Collider, 2},
                                 {"collider-offset", Track::Kind::ColliderOffset, 2},
                                 {"collider-on", Track::Kind::ColliderOn, 1}};

bool ReadKey(const Yaml& value, const NamedTrack& named, Track::Key& key) {
  if (named.numbers == 0) {
    key.sprite = value.text;
    return true;
  }
  if (named.kind == Track::Kind::Color) {
    Color color;
    bool read = ReadTint(value, color);
    key.value = {color.r, color.g, color.b, color.a};
    return read;
  }
  if (named.kind == Track::Kind::On || named.kind == Track::Kind::ColliderOn) {
    bool on = false, read = ReadFlag(value, on);
    key.value[0] = on;
    return read;
  }
  Vector2 pair;
  bool read = named.numbers == 2 ? ReadPair(value, pair) : ReadNumber(value, pair.x);
  key.value[0] = pair.x, key.value[1] = pair.y;
  return read;
}

// Tracks of one object: values over time, or a single one that holds from the start.
void ReadTracks(const Values& v, const std::string& child, Clip& clip) {
  for (const NamedTrack& named : Tracks) {
    const Yaml* raw = v.Raw(named.name);
    if (!raw) continue;
    Track track;
    track.kind = named.kind, track.child = child;
    if (raw->kind != Yaml::Kind::Map) {
      if (Track::Key key; ReadKey(*raw, named, key)) track.keys.push_back(key);
    }
    for (size_t i = 0; i < raw->keys.size(); ++i) {
      Track::Key key;
      if (!TryFloat(raw->keys[i], key.time))
        raw->items[i].Complain("expected a time in seconds, not \"" + raw->keys[i] + "\"");
      else if (ReadKey(raw->items[i], named, key))
        track.keys.push_back(key);
    }
    std::stable_sort(track.keys.begin(), track.keys.end(), [](auto& a, auto& b) { return a.time < b.time; });
    if (track.keys.empty()) continue;
    clip.length = std::max(clip.length, track.keys.back().time);
    clip.tracks.push_back(std::move(track));
  }
}

Clip ReadClip(const std::string& name, const Yaml& map) {
  Clip clip;
  clip.name = name;
  Values v(map);
  ReadTracks(v, "", clip);
  for (size_t i = 0; i < map.keys.size(); ++i) {
    if (!map.keys[i].starts_with('/')) continue;
    v.Raw(map.keys[i]);
    Values below(map.items[i]);
    ReadTracks(below, map.keys[i].substr(1), clip);
    below.ReportUnknown("a clip's " + map.keys[i]);
  }
  clip.length = v.Number("length", clip.length);
  clip.loop = v.Flag("loop");
  clip.anywhere = v.Flag("anywhere");
  clip.next = v.Word("next");
  std::string ease = v.Word("ease", "linear");
  clip.ease = ease == "smooth" ? Clip::Ease::Smooth : ease == "step" ? Clip::Ease::Step : Clip::Ease::Linear;
  if (ease != "linear" && ease != "smooth" && ease != "step")
    v.Raw("ease")->Complain("expected linear, smooth or step");
  v.ReportUnknown("clip \"" + name + "\"");
  return clip;
}

}  // namespace

void Plan::ReadClips(const Values& v) {
  const Yaml* all = v.Raw("clips");
  if (!all) return;
  auto clips = std::make_shared<std::vector<Clip>>();
  for (size_t i = 0; i < all->items.size(); ++i) clips->push_back(ReadClip(all->keys[i], all->items[i]));
  After([clips](Object& o) {
    std::vector<const Clip*> pointers;
    for (const Clip& clip : *clips) pointers.push_back(&clip);
    o.Add<Animator>()->SetClips(std::move(pointers));
  });
}

void Plan::ReadBehaviours(const Values& v) {
  const Yaml* all = v.Raw("behaviours");
  if (!all) return;
  if (all->kind != Yaml::Kind::Map)
    return all->Complain("expected behaviours with their values, such as {Snug: {least: 380}}");
  for (size_t i = 0; i < all->items.size(); ++i) {
    const BehaviourBase* found = nullptr;
    std::vector<std::string_view> known;
    for (const BehaviourBase& one : BehaviourBase::All()) {
      known.push_back(one.name);
      if (one.name == all->keys[i]) found = &one;
    }
    if (!found) {
      std::string nearest = NearestWord(all->keys[i], known);
      all->items[i].Complain("no class has registered as \"" + all->keys[i] + "\"" +
                             (nearest.empty() ? "" : "; did you mean \"" + nearest + "\"?"));
      continue;
    }
    After([add = found->add, values = all->items[i], name = found->name, first = true](Object& o) mutable {
      Values v(values);
      add(o, v);
      if (std::exchange(first, false)) v.ReportUnknown(name);
    });
  }
}
