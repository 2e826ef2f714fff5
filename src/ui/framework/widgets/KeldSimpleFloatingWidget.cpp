#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Touch.h"
#include "ui/map/hud/KeldHeadInfo.h"

namespace KeldSea {

static constexpr float Rise = 100;
static const char* const Res = "Prefab/KeldSeaMod/UI/Common/ShadowNoteWidget";  // its canvas order is UpTop
static const MadeFrom<KeldSimpleFloatingWidget> madeKeldSimpleFloatingWidget{Res};

// The screen that protects all below it.
static Object* Front() {
  Object* front = nullptr;
  if (auto under = Pointer::AllUnder(Canvas::ScreenSize() * 0.5f); !under.empty())
    for (Object* o = under[0]; o; o = o->Parent())
      if (o->Get<Canvas>()) front = o;
  return front;
}

// Texts, buttons, faces and the like on the screens down to that one.
static std::vector<Rect> InUse(int below) {
  constexpr float Ground = 400;  // larger pictures carry others
  const Object* front = Front();
  std::vector<Rect> places;
  const auto canvases = Canvas::Shown();
  for (size_t i = canvases.size(); i-- > 0;) {
    const Object* screen = canvases[i]->object();
    if (canvases[i]->kind() != Canvas::Kind::Screen || canvases[i]->Order() >= below) continue;
    for (Graphic* part : screen->GetAllBelow<Graphic>()) {
      const Element* element = part->object()->element();
      if (!element || !part->object()->Visible()) continue;
      const Rect place = element->WorldRect();
      if (std::max(place.width, place.height) < Ground || part->object()->Get<Text>())
        places.push_back(place);
    }
    if (screen == front) break;
  }
  return places;
}

static float Common(float low, float high, float otherLow, float otherHigh) {
  return std::max(0.0f, std::min(high, otherHigh) - std::max(low, otherLow));
}

// Where a hint hides the least, also while it rises: the wanted place, or the lowest. Below a window and
// between the buttons of a page there is room most often.
static Vector2 FreePlace(Vector2 wanted, float width, int order) {
  constexpr float HalfHeight = 21, Seen = 44, Edge = 6, Step = 12,
                  Aside = 30;  // it is seen to rise by its height
  const float HalfWidth = width / 2;
  const Vector2 screen = Canvas::ScreenSize();
  const float middle = screen.x / 2;
  const auto places = InUse(order);
  auto hidden = [&](Vector2 at) {
    float area = 0;
    for (const Rect& place : places)
      area += Common(at.x - HalfWidth, at.x + HalfWidth, place.x, place.xMax()) *
              Common(at.y - HalfHeight, at.y + Seen + HalfHeight, place.y, place.yMax());
    return area;
  };
  Vector2 best = wanted;
  float least = hidden(wanted);
  for (float y = HalfHeight + Edge; y <= screen.y - Seen - HalfHeight && least > 0; y += Step)
    for (float x : {middle, middle - Aside, middle + Aside, HalfWidth + Edge, screen.x - HalfWidth - Edge})
      if (const float area = hidden({x, y}); area < least) best = {x, y}, least = area;
  return best;
}

KeldSimpleFloatingWidget* KeldSimpleFloatingWidget::CreatMe(const std::string& Info, SimpleCallback cb) {
  auto* hint = StagioUtils::CreateObjBinding<KeldSimpleFloatingWidget>(Res);
  hint->KillCb = std::move(cb);
  hint->txt_Info->SetText(Info);
  hint->ShowMaterial_(Info);
  return hint;
}

// By now also what opens together with it, as a battle's result does, has its place.
void KeldSimpleFloatingWidget::Start() {
  static Ref<KeldSimpleFloatingWidget> last;  // which the next one of a row follows
  constexpr float Rest = 84;                  // of the plate, beside its text
  front_ = Front();
  place_ = last && last->front_ == front_
               ? last->place_
               : FreePlace(body->Pos(), txt_Info->WantedSize().x + Rest, object()->Get<Canvas>()->Order());
  last = this;
  body->SetPos(place_);
  const Vector2 up = body->Pos() + Vector2{0, Rise};
  Tween::Sequence(object())
      .Wait(0.3f)
      .Then(Tween::Move(body.Get(), up, 0.5f))
      .Then(Tween::Alpha(object(), 0, 0.3f))
      .Call({this, &KeldSimpleFloatingWidget::End});
}

static bool HasHeadBar() {
  return std::ranges::any_of(Canvas::Shown(), [](const Canvas* screen) {
    auto* bar = screen->object()->GetBelow<KeldHeadInfo>();
    return bar && bar->object()->Visible();
  });
}

// A gain or a cost shows the thing itself; of a gain a handful flies to its place in the head bar, if there
// is one.
void KeldSimpleFloatingWidget::ShowMaterial_(const std::string& info) {
  for (auto& [id, material] : KeldConfig::KXMatesCfg) {
    const std::string name = " " + material.Str("name") + " ";
    const bool isGain = info.starts_with("获得" + name);
    if (!isGain && !info.starts_with("消耗" + name)) continue;
    const std::string picture = Icons::Mates + material.Str("icon");
    icon_->object()->SetActive(true);
    icon_->SetSprite(picture);
    const Object* store = stores_->FindOptional(id);
    handful_->SetPos((store ? store : stores_->Find("Bag"))->Pos());
    handful_->SetActive(isGain && HasHeadBar());
    for (Object* one : handful_->Children()) one->Find<Image>("")->SetSprite(picture);
    return;
  }
}

void KeldSimpleFloatingWidget::End() {
  KillSelf();
  KillCb();
}

}  // namespace KeldSea
