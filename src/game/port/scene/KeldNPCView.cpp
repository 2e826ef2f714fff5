#include "game/port/scene/KeldNPCView.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/NoDragButton.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/GroupApart.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"
#include "engine/ui/Canvas.h"
#include "game/port/BuildingIconWidget.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/talks/NpcDialogBox.h"

namespace KeldSea {

// Each land has passers-by of its own.
static std::string InLand(const std::string& figure) {
  if (!KeldPortMain::me) return figure;
  const std::string own =
      figure + "_" + Lower(KeldConfig::KXPortCfg[KeldPortMain::me->portData->PortId].Str("terrain"));
  return Resources::HasTemplate(own) ? own : figure;
}

KeldNPCView* KeldNPCView::CreateMe(const std::string& npcId, Object* root) {
  auto* figure = StagioUtils::CreateObjBinding<KeldNPCView>(
      InLand(ResPath + KeldConfig::KXNPCCfg[npcId].Str("res")), root);
  figure->Init(npcId);
  figure->InitHeadIcon_();
  return figure;
}

int KeldNPCView::DepthAt(float y) {
  return static_cast<int>(std::lround(-y * 20));
}

void KeldNPCView::Init(const std::string& npcId) {
  auto& row = KeldConfig::KXNPCCfg[npcId];
  NpcId = npcId;
  Btn->GetOrAdd<NoDragButton>()->onClick = {this, &KeldNPCView::OnClick};
  Anim = object()->Get<Animator>();
  group_ = object()->GetOrAdd<SortingGroup>();
  if (row.Str("chatid") != "0") ChatInfos = KeldConfig::KXPaoChatCfg.Find(row.Str("chatid"));
  Speed = row.Float("speed") * speed;
  Sort_();
}

void KeldNPCView::InitHeadIcon_() {
  const std::string& job = KeldConfig::KXNPCCfg[NpcId].Str("job");
  if (job == "null") return;
  auto* icon = Object::Make("icon", Body.Get())->Add<Picture>();
  icon->object()->SetLocalPos({0, 1.78f});
  icon->SetSprite(HeadIconPath + job);
  auto* mark = icon->object()->Add<GroupApart>();  // above evening and night
  mark->SetDrawingLayer("Role Layer");
  mark->SetOrder(50);
  // A tap on this mark, or on the one above it, is meant for him and not for the house behind.
  constexpr float Top = 300;
  Element& button = *Btn->Find<Element>("");
  const float foot = button.At().y - button.Size().y / 2;
  button.SetHeight(Top - foot);
  button.SetAt({button.At().x, (Top + foot) / 2});
}

void KeldNPCView::Sort_() {
  group_->SetOrder(DepthAt(GetPos().y));
}

// --- Walking

void KeldNPCView::LookRound_() {
  const Object* town = object();
  while (town->Parent()) town = town->Parent();
  houses_.clear();
  for (Picture* picture : town->GetAllBelow<Picture>())
    if (picture->GetSprite() && picture->GetSprite()->path.starts_with(Icons::Building))
      houses_.push_back(picture);
  signs_.clear();
  for (auto* sign : town->GetAllBelow<BuildingIconWidget>()) signs_.push_back(sign->object());
}

bool KeldNPCView::IsBehindHouse_() const {
  constexpr float Threshold = 0.2f, Foundation = 0.08f;  // of a picture's height
  return std::ranges::any_of(houses_, [feet = GetPos()](const Ref<Picture>& house) {
    if (!house || !house->object()->Visible()) return false;
    const Vector2 size = house->Size(), at = house->object()->LocalPoint(feet);
    const Vector2 share{at.x / size.x + 0.5f, at.y / size.y + 0.5f};
    return std::abs(at.x) < size.x / 2 && share.y < 1 &&
           at.y + size.y / 2 > size.y * Foundation + Threshold &&
           Resources::IsSolid(house->GetSprite(), share);
  });
}

void KeldNPCView::SetMoving(const std::vector<Vector2>& path, SimpleCallback endCb) {
  IsMoving = true;
  PathStack.assign(path.rbegin(), path.rend());
  WalkEndCb = std::move(endCb);
  LookRound_();
  if (!path.empty()) SetLocalPos(path.front());
  Sort_();
}

Vector2 KeldNPCView::Heading_() const {
  return IsMoving && !PathStack.empty() ? (PathStack.back() - GetLocalPos()).Unit() : Vector2{};
}

// Who goes the same way as somebody falls behind him, and nobody walks in another.
bool KeldNPCView::IsAtSomebodysHeels_() const {
  constexpr float Near = 0.7f, Alike = 0.5f;
  const Vector2 heading = Heading_();
  return std::ranges::any_of(object()->Parent()->Children(), [&](const Object* one) {
    auto* other = one->Get<KeldNPCView>();
    if (!other || other == this || Dot(heading, other->Heading_()) <= Alike) return false;
    const Vector2 ahead = other->GetLocalPos() - GetLocalPos();
    return ahead.Length() < Near && Dot(heading, ahead) > Alike * ahead.Length();
  });
}

void KeldNPCView::PortNpcUpdate() {
  if (IsMoving && object()->Visible()) WalkingUpdate_();
}

void KeldNPCView::WalkingUpdate_() {
  if (PathStack.empty()) {  // there was no way
    IsMoving = false;
    return WalkEndCb();
  }
  Vector2 target = PathStack.back();
  CheckTargetDir_(target);
  Vector2 way = target - GetLocalPos();
  const float step = IsAtSomebodysHeels_() ? Speed / 2 : Speed;
  SetLocalPos(way.Length() <= step ? target : GetLocalPos() + way.Unit() * step);
  Sort_();
  CarryBubble_();
  walks_ = true;
  // Hidden whole, so that nobody stands on a roof or looks out over its ridge. A tap there is meant for the
  // house.
  if (isHidden_ != IsBehindHouse_()) {
    isHidden_ = !isHidden_;
    Btn->SetActive(!isHidden_);
    if (isHidden_) TalkBubbleEnd_();
    ColorTween = Tween::Alpha(object(), isHidden_ ? 0.0f : 1.0f, 0.25f);
  }
  if (Distance(GetLocalPos(), target) >= TriggerRadius) return;
  PathStack.pop_back();
  if (!PathStack.empty()) return;
  IsMoving = false;
  WalkEndCb();
}

// Figures go down to the right and up to the left; the other two ways mirror them.
void KeldNPCView::CheckTargetDir_(Vector2 target) {
  Vector2 way = target - GetLocalPos();
  if (IsFlip != (way.x * way.y > 0)) Flip();
  Anim->Keep(way.y >= 0 ? AnimWalkUp : AnimWalkDown);
}

// Who is held up by a talk stands.
void KeldNPCView::LateUpdate() {
  if (std::exchange(walks_, false) || !IsMoving) return;
  Anim->Keep(Anim->StateName().ends_with("Up") ? AnimIdleUp : AnimIdleDown);
}

bool KeldNPCView::Flip() {
  Vector2 scale = Body->LocalScale();
  Body->SetLocalScale({-scale.x, scale.y});
  return IsFlip = !IsFlip;
}

void KeldNPCView::SetStand(bool) {
  IsMoving = false;
  Anim->Keep(AnimIdleDown);
  if (IsFlip) Flip();
  Sort_();
}

void KeldNPCView::FadeOut(SimpleCallback cb) {
  TalkBubbleEnd_();
  ColorTween = Tween::Alpha(object(), 0, 0.5f).OnEnd(std::move(cb));
}

// --- Talking

bool KeldNPCView::ShowTalkBubble() {
  if (!ChatInfos || ChatInfos->empty() || isHidden_ || (IsMoving && !HasRoomToSpeak_())) return false;
  const std::string& line = Random::Decor().OneOf(*ChatInfos);
  TalkBubbleEnd_();
  // Beside the figure, so that no house hides it; large enough for a town seen from afar.
  DialogBox = NpcDialogBox::CreateMe(line, {}, object()->Parent());
  DialogBox->object()->SetLocalScale(1.45f);
  const float aside = GetBubbleSpot()->element()->At().x;  // whoever has a neighbour
  DialogBox->LieAside(aside == 0 ? 0 : std::copysign(1.0f, aside));
  CarryBubble_();
  DelayDo({this, &KeldNPCView::TalkBubbleEnd_}, 3);
  return true;
}

// Whoever walks outside the view, or under a sign that the words would cover, keeps them to himself.
bool KeldNPCView::HasRoomToSpeak_() const {
  constexpr float Wide = 2.6f, High = 0.9f;
  const Vector2 mouth = GetBubbleSpot()->Pos(), seen = Camera::Main()->WorldToScreen(mouth);
  return seen.x > 0 && seen.x < Canvas::Width &&
         std::ranges::none_of(
             signs_,
             [mouth](const Ref<Object>& sign) {
               const Vector2 away = sign->Pos() - mouth;
               return std::abs(away.x) < Wide && std::abs(away.y) < High;
             });
}

void KeldNPCView::CarryBubble_() {
  if (DialogBox) DialogBox->SetPos(GetBubbleSpot()->Pos() - Vector2{0, 0.3f});
}

void KeldNPCView::TalkBubbleEnd_() {
  if (DialogBox) DialogBox->KillSelf();
}

void KeldNPCView::OnClick() {
  tLog::Log("点击了我, npcid:" + NpcId, "", 3);
  ClickCb(NpcId);
}

}  // namespace KeldSea
