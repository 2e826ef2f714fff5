#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "core/views/Uncovered.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "ui/map/hud/KeldHeadInfo.h"

namespace KeldSea {

static constexpr float Rise = 100, Line = 40;
static const char* const Res = "Prefab/KeldSeaMod/UI/Common/ShadowNoteWidget";  // its canvas order is UpTop
static const MadeFrom<KeldSimpleFloatingWidget> madeKeldSimpleFloatingWidget{Res};

// The head bar on the screen, also behind a window.
static Object* HeadBar() {
  for (const Canvas* screen : Canvas::Shown())
    if (auto* bar = screen->object()->GetBelow<KeldHeadInfo>(); bar && bar->object()->Visible())
      return bar->object();
  return nullptr;
}

// How far below the upper edge the lane begins.
static float LaneTop() {
  const Object* bar = HeadBar();
  if (!bar || !IsUncovered(bar->Find("PageChangeBtn"))) return 0;
  const Object* board = bar->Find("Bottom/Board");
  const Object* lowest = board->Visible() ? board : bar->Find("Beam");
  return Canvas::ScreenSize().y - lowest->element()->WorldRect().y;
}

KeldSimpleFloatingWidget* KeldSimpleFloatingWidget::CreatMe(const std::string& Info, SimpleCallback cb) {
  static Ref<KeldSimpleFloatingWidget> last;
  auto* hint = StagioUtils::CreateObjBinding<KeldSimpleFloatingWidget>(Res);
  hint->KillCb = std::move(cb);
  hint->Show_(Info);
  if (last) hint->below_ = last->plate_->element()->Size().y - Line;
  hint->plate_->element()->SetAt({0, -hint->below_ - LaneTop()});
  last = hint;
  return hint;
}

// The amount follows its name as closely as in a sentence. A material shows itself.
void KeldSimpleFloatingWidget::Show_(std::string info) {
  static const std::string column = "        ";
  if (const size_t gap = info.find(column); gap != std::string::npos) info.replace(gap, column.size(), " ");
  txt_Info->SetText(info);
  for (auto& [id, material] : KeldConfig::KXMatesCfg) {
    const std::string name = " " + material.Str("name") + " ";
    const bool isGain = info.starts_with("获得" + name);
    if (!isGain && !info.starts_with("消耗" + name)) continue;
    icon_->object()->SetActive(true);
    icon_->SetSprite(Icons::Mates + material.Str("icon"));
    if (isGain) gained_ = id;
    return;
  }
}

void KeldSimpleFloatingWidget::Start() {
  start_ = body->Pos();
  Tween::Sequence(object())
      .Wait(0.3f)
      .Then(Tween::Move(body.Get(), start_ + Vector2{0, Rise}, 0.5f))
      .Then(Tween::Alpha(object(), 0, 0.3f))
      .Call({this, &KeldSimpleFloatingWidget::End});
  if (!gained_.empty() && HeadBar()) FlyHome_();
}

// It is seen to rise by one line, which makes room for the next, and follows the lane when a window opens or
// closes.
void KeldSimpleFloatingWidget::LateUpdate() {
  constexpr float Margins = 10;
  const float words = txt_Info->object()->element()->Size().y + Margins;  // a refusal may take two lines
  if (plate_->element()->Size().y < words) plate_->element()->SetHeight(words);
  const float risen = body->Pos().y - start_.y;
  plate_->element()->SetAt({0, std::min(-below_, Line - risen) - LaneTop()});
}

// A few of what was gained fly from the line to where the head bar counts it.
void KeldSimpleFloatingWidget::FlyHome_() {
  constexpr float Apart = 0.06f, Flight = 0.45f, Sag = 50;
  const Object* store = stores_->FindOptional(gained_);
  const Vector2 home = (store ? store : stores_->Find("Bag"))->Pos();
  handful_->SetActive(true);
  float wait = 0.1f;
  for (Object* one : handful_->Children()) {
    one->Find<Image>("")->SetSprite(icon_->GetSprite());
    one->SetPos(icon_->object()->Pos());
    const Vector2 from = one->LocalPos(), to = handful_->LocalPoint(home);
    Tween::Sequence(one)
        .Wait(wait)
        .Then(Tween::Path(one, {(from + to) * 0.5f - Vector2{0, Sag}, to}, Flight, true))
        .Then(Tween::Alpha(one, 0, 0.1f));
    wait += Apart;
  }
}

void KeldSimpleFloatingWidget::End() {
  KillSelf();
  KillCb();
}

}  // namespace KeldSea
