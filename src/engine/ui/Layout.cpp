#include "engine/ui/Layout.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/TextLayout.h"
#include "engine/scene/ObjectAccess.h"
#include "engine/scene/Passes.h"
#include "engine/ui/UiAccess.h"

namespace {

// What changed since everything was last in place. Held, so that a list may end before it is arranged.
std::vector<Layout*> layouts;
std::vector<Text*> texts;
bool settling = false;

int Depth(const Component* c) {
  int depth = 0;
  for (const Object* o = c->object(); o; o = o->Parent()) ++depth;
  return depth;
}

}  // namespace

void UiAccess::Await(Layout* layout) {
  if (layout->waits_ || layout->Gone()) return;
  layout->waits_ = true;
  layout->Hold();
  layouts.push_back(layout);
}

void UiAccess::Await(Text* text) {
  if (text->waits_ || text->Gone() || !(text->fitWidth_ || text->fitHeight_)) return;
  text->waits_ = true;
  text->Hold();
  texts.push_back(text);
}

// Texts first, then rows from the inside out: one that fits its children may change the row around it, which
// then waits for the next round.
void UiAccess::Settle() {
  if (settling || (layouts.empty() && texts.empty())) return;
  settling = true;
  for (int round = 0; !layouts.empty() || !texts.empty(); ++round) {
    if (round == 50) {
      const Object* where = layouts.empty() ? texts.front()->object() : layouts.front()->object();
      LogOnce("Rows and texts around " + where->Path() + " change each other without end");
    }
    for (Text* text : std::exchange(texts, {})) {
      text->waits_ = false;
      if (!text->Gone() && round < 50) Fit(*text);
      text->Release();
    }
    auto now = std::exchange(layouts, {});
    std::vector<std::pair<int, Layout*>> order;
    for (Layout* layout : now) order.emplace_back(-Depth(layout), layout);
    std::stable_sort(order.begin(), order.end(), [](auto& a, auto& b) { return a.first < b.first; });
    for (auto& [depth, layout] : order) {
      layout->waits_ = false;
      if (!layout->Gone() && layout->Enabled() && round < 50) Arrange(*layout);
    }
    for (Layout* layout : now) layout->Release();
  }
  settling = false;
}

void UiAccess::Fit(Text& text) {
  Element* e = text.object()->element();
  if (!e) return;
  Vector2 size = Size(*e), wanted = text.WantedSize();
  Vector2 fitted{text.fitWidth_ ? wanted.x : size.x, text.fitHeight_ ? wanted.y : size.y};
  if (fitted.x == size.x && fitted.y == size.y) return;
  e->size_ += fitted - size;
  SizeChanged(*e, true);
}

// Places the children of one row, column or grid.
struct UiAccess::Arranger {
  explicit Arranger(Layout& l) : layout(l), own(*l.object()->element()) {
    for (Object* child : ObjectAccess::Children(l.object()))
      if (Element* e = child->element(); e && !child->Gone() && child->ActiveSelf() && !e->free_)
        children.push_back(e);
    area = Size(own) - pads;
  }

  void Run() {
    if (grid) FindCells();
    for (Element* child : children) {
      if (grid)
        SetLaidSize(*child, cell);
      else if (layout.stretch_)
        SetLaidSize(*child, row ? Vector2{Size(*child).x, area.y} : Vector2{area.x, Size(*child).y});
    }
    Vector2 content = grid ? GridSize() : LineSize();
    if (layout.fit_) FitOwnSize(content);
    Vector2 corner{
        layout.left_ + (area.x - content.x) * layout.align_.x,
        layout.bottom_ + content.y + (area.y - content.y) * layout.align_.y};  // upper left of the whole
    grid ? PlaceCells(corner) : PlaceLine(corner);
  }

  void FindCells() {
    cell = layout.cell_;
    if (cell.x == 0 && cell.y == 0 && !children.empty()) cell = Size(*children.front());
    // Half a unit more than there is, so that rounding never costs a column.
    columns = layout.columns_ > 0 ? layout.columns_
                                  : FloorToInt((area.x + gap.x + 0.5f) / std::max(1.0f, cell.x + gap.x));
    columns = std::max(1, columns);
  }

  Vector2 GridSize() const {
    int count = static_cast<int>(children.size());
    int across = std::max(layout.leastColumns_, std::min(columns, count));
    int down = std::max(layout.leastRows_, (count + columns - 1) / columns);
    if (across == 0 || down == 0) return {};
    return {static_cast<float>(across) * (cell.x + gap.x) - gap.x,
            static_cast<float>(down) * (cell.y + gap.y) - gap.y};
  }

  Vector2 LineSize() const {
    Vector2 all = children.empty() ? Vector2{} : row ? Vector2{-gap.x, 0} : Vector2{0, -gap.y};
    for (Element* child : children) {
      Vector2 size = Size(*child);
      all = row ? Vector2{all.x + size.x + gap.x, std::max(all.y, size.y)}
                : Vector2{std::max(all.x, size.x), all.y + size.y + gap.y};
    }
    return all;
  }

  // Rows fit their width, unless what they stand in sets it; columns and grids their height.
  void FitOwnSize(Vector2 content) {
    if (const Layout* around = RowAround(own); row && around && SetsWidth(*around)) return;
    Vector2 size = Size(own),
            fitted = row ? Vector2{content.x + pads.x, size.y} : Vector2{size.x, content.y + pads.y};
    if (std::fabs(size.x - fitted.x) + std::fabs(size.y - fitted.y) < 1e-3f) return;
    own.size_ += fitted - size;
    area = fitted - pads;
    Moved(own.object());
    TellRowAround(own);
    for (Object* child : ObjectAccess::Children(own.object()))
      if (Element* e = child->element(); e && e->free_) SizeChanged(*e, false);  // backgrounds
  }

  void PlaceCells(Vector2 corner) {
    for (int i = 0; i < static_cast<int>(children.size()); ++i)
      Place(*children[i], corner + Vector2{static_cast<float>(i % columns) * (cell.x + gap.x),
                                           -static_cast<float>(i / columns) * (cell.y + gap.y) - cell.y});
  }

  void PlaceLine(Vector2 corner) {
    for (Element* child : children) {
      Vector2 size = Size(*child);
      if (row) {
        Place(*child, {corner.x, layout.bottom_ + (area.y - size.y) * layout.align_.y});
        corner.x += size.x + gap.x;
      } else {
        Place(*child, {layout.left_ + (area.x - size.x) * layout.align_.x, corner.y - size.y});
        corner.y -= size.y + gap.y;
      }
    }
  }

  Layout& layout;
  Element& own;
  const bool grid = layout.kind_ == Layout::Kind::Grid, row = layout.kind_ == Layout::Kind::Row;
  const Vector2 gap = layout.gap_, pads{layout.left_ + layout.right_, layout.top_ + layout.bottom_};
  std::vector<Element*> children;
  Vector2 area, cell;
  int columns = 1;
};

void UiAccess::Arrange(Layout& layout) {
  if (layout.object()->element()) Arranger(layout).Run();
}

Layout* UiAccess::RowAround(const Element& e) {
  const Object* parent = e.object()->Parent();
  return e.free_ || !parent || !parent->element() ? nullptr : parent->Get<Layout>();
}

void UiAccess::TellRowAround(const Element& e) {
  if (Layout* around = RowAround(e)) Await(around);
}

void Layout::Changed() {
  UiAccess::Await(this);
}

void Layout::SetPadding(float left, float top, float right, float bottom) {
  left_ = left, top_ = top, right_ = right, bottom_ = bottom;
  Changed();
}

namespace passes {

void ChildrenChanged(Object* parent) {
  if (auto* layout = parent->Get<::Layout>()) UiAccess::Await(layout);
}

void Layout() {
  UiAccess::FollowScreen();
  UiAccess::FollowCameras();
  UiAccess::Settle();
}

}  // namespace passes
