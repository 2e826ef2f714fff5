#include "core/views/SfxText.h"

#include <algorithm>

#include "core/values/Utils.h"
#include "core/views/BarPlace.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"

static const MadeFrom<SfxText> madeSfxText{SfxText::ResPath};

SfxText* SfxText::CreatMe(Object* parent, SfxTextType textType, const std::string& Info,
                          SfxTextMoveType moveType) {
  auto* self = StagioUtils::CreateObjBinding<SfxText>(ResPath, parent);
  self->Init(textType, Info, moveType);
  if (parent)
    self->object()->SetLocalScale(Utils::UnScaleVector2(self->object()->LocalScale(), parent->WorldScale()));
  return self;
}

SfxText* SfxText::CreatMe(Vector2 pos, SfxTextType textType, const std::string& Info,
                          SfxTextMoveType moveType) {
  auto* self = StagioUtils::CreateObjBinding<SfxText>(ResPath);
  self->SetPos(pos);
  self->Init(textType, Info, moveType);
  return self;
}

void SfxText::ShowLoss(Object* unit, Vector2 over, int column, SfxTextType textType, int num, float share) {
  constexpr int Rows = 4, SmallRows = 2;
  constexpr float RowHeight = 0.35f, Shown = 1.5f, Great = 0.3f;
  const float weight = std::min(1.0f, share / Great), size = 0.6f + 0.75f * weight;
  const std::string name = column == 0 ? "left-loss" : "right-loss", info = Format("-{0}", num);
  if (const Object* place = unit->FindOptional("LossPos")) over = place->Pos();  // clear of somebody's face
  const float aside = 0.1f + 0.09f * size * static_cast<float>(info.size());
  const Vector2 start = over + Vector2{column == 0 ? -aside : aside, 0.1f + RowHeight / 2 * size};
  float lowest = start.y, below = size;
  int rows = 1, smallRows = size < 1 ? 1 : 0;
  const std::vector<Object*> children = unit->Children();
  for (auto one = children.rbegin(); one != children.rend(); ++one) {
    const Object* number = (*one)->Name() == name ? (*one)->Child(0) : nullptr;
    if (!number) continue;
    const float y = number->Pos().y, its = number->WorldScale().y;
    if ((its < 1 && ++smallRows > SmallRows) || ++rows > Rows) {
      (*one)->Destroy();
      continue;
    }
    const float rise = std::max(0.0f, lowest + RowHeight * (below + its) / 2 - y);
    (*one)->SetPos((*one)->Pos() + Vector2{0, rise});
    lowest = y + rise;
    below = its;
  }
  Object* place = Object::Make(name, unit);
  place->SetPos(start);
  place->Add<BarPlace>()->Foot = place->ToWorld().Inverse().Point(over);
  Object* text = CreatMe(place, textType, info, SfxTextMoveType::UpStraight)->object();
  text->SetLocalScale(text->LocalScale() * size);
  text->GetOrAdd<AlphaGroup>()->SetAlpha(std::min(1.0f, 0.85f + weight));
  place->DelayDo({place, &Object::Destroy}, Shown);
}

void SfxText::Init(SfxTextType textType, const std::string& info, SfxTextMoveType moveType) {
  canvas_->SetOrder(100);
  text_->SetText(info);
  text_->SetColor(textType == SfxTextType::Yellow ? EnemyColor : FriendColor);
  DelayDo({this, &SfxText::Kill}, LifeTime);
  if (moveType == SfxTextMoveType::Random)
    DoMoveRandom();
  else
    DoMoveUpStraight();
}

// Evenly, so that the numbers of a column keep their distance.
void SfxText::DoMoveUpStraight() {
  MoveTween_ = Tween::LocalMoveY(object(), GetLocalPos().y + 0.5f, 1).SetEase(Ease::Linear);
}

void SfxText::DoMoveRandom() {
  float offSetX = Random::Decor().Range(-0.6f, 0.6f), offSetY = Random::Decor().Range(0.2f, 0.3f);
  PathTween_ = Tween::Path(object(), {{0, 0}, {offSetX * 0.5f, offSetY}, {offSetX, 0}}, 1, true);
}

void SfxText::Kill() {
  FadeTween_ = Tween::Alpha(object(), 0, 0.3f).OnEnd({this, [this] { KillSelf(); }});
}

void SfxText::OnDestroyed() {
  for (Tween* tween : {&PathTween_, &FadeTween_, &MoveTween_}) tween->Kill();
}
