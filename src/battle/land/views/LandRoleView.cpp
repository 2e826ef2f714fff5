#include "battle/land/views/LandRoleView.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/views/KeldSfxManager.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/RoleBase.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Aside.h"
#include "engine/scene/Time.h"
#include "engine/service/Sound.h"

namespace KeldSea {

namespace {
const MadeFrom<LandRoleView> madeLandRoleView{
    std::string(LandRoleView::ResPath) + "soldier",
    {"idle", "run", "atk", "die", "cast1", "cast2", "cast_3", "cast_egg", "cast_jump", "cast_jump2",
     "cast_storm", "cast_dropbomb", "cast_lasting", "special", "atk_2"}};

// Figures stand behind every bar and label of their layer; the lower on the field, the further in front.
constexpr int FigureOrder = -20000, LeaderAhead = 32;  // a leader is seen among his soldiers
constexpr float OrdersInUnit = 100;
constexpr float Blush = 0.09f, Pale = 0.2f;  // so that who is struck all the time keeps his colours
constexpr float Steady = 0.9f;               // and his footing: from one lean to the next
}  // namespace

LandRoleView* LandRoleView::CreateMe(LandRoleType roleType, const std::string& roleId, Vector2 pos,
                                     LandNpcBase* host) {
  if (roleId == "null") {
    tLog::LogError("角色id为空！");
    return nullptr;
  }
  LandRoleView* view = nullptr;
  if (roleType == LandRoleType::Simple) {
    view = StagioUtils::CreateObjBinding<LandRoleView>(NPCResPath + roleId);
    view->InitSimple(pos, host);
  } else if (roleType == LandRoleType::Avartar || roleType == LandRoleType::Elite) {
    const Table& roles =
        roleType == LandRoleType::Elite ? KeldConfig::KXLandEliteCfg : KeldConfig::KXSailorCfg;
    const std::string& look = roles[roleId].Str("avatar");
    view = StagioUtils::CreateObjBinding<LandRoleView>(ResPath + look.substr(0, look.find('_')));
    view->InitAvartar(pos, host, look);
  } else {
    LogFault("未处理该类型：" + std::to_string(static_cast<int>(roleType)));
    return nullptr;
  }
  view->InitShadow();
  return view;
}

void LandRoleView::Init() {
  parts_ = body->GetAllBelow<Picture>();
  seenAside_ = object()->Add<SmoothLook>();
  torso_ = body->FindOptional(pennant ? "head" : "all");
  if (pennant) Breadth = 0.6f;
  for (const Picture* part : parts_)
    if (const std::string& name = part->object()->Name(); name == "top" || name == "beast")
      Breadth = std::max(Breadth, 0.85f * part->Size().x * part->object()->WorldScale().x);
}

void LandRoleView::Start() {
  if (!Host) return;
  ShowSide(Host->Faction == NpcFaction::Enemy);
  if (!pennant) Tint_(plain_ = {0.89f, 0.86f, 0.87f, 1});  // captains stand out in a crowd
}

void LandRoleView::OnTriggerEnter(Collider& other) {
  if (Host) Host->OnCollision(other);
}

void LandRoleView::InitSimple(Vector2 pos, LandNpcBase* host) {
  Host = host;
  SetPos(pos);
}

void LandRoleView::InitAvartar(Vector2 pos, LandNpcBase* host, const std::string& avatarStr) {
  avatar = avatarStr;
  InitAvartar();
  InitSimple(pos, host);
}

void LandRoleView::InitAvartar() {
  RoleBase::Dress(object(), KeldConfig::KXRoleAvatars.Get(avatar), avatar);
  InkContour_();
}

// A captain's drawing is larger than his soldiers' and shown smaller, and so are its lines: one round all of
// him makes up for that.
void LandRoleView::InkContour_() {
  constexpr float Wide = 0.012f;
  constexpr int Behind = -60;
  for (const Picture* part : parts_) {
    const std::string& name = part->object()->Name();
    if (name == "weapon" || name == "pennant" || name == "cape") continue;  // theirs are strong
    const Vector2 scale = part->object()->WorldScale();
    for (const Vector2 way : {Vector2{1, 1}, {1, -1}, {-1, 1}, {-1, -1}}) {
      Object* line = Object::Make("ink", part->object());
      line->SetLocalPos({way.x * Wide / std::fabs(scale.x), way.y * Wide / std::fabs(scale.y)});
      auto* drawn = line->Add<Picture>();
      drawn->SetSprite(part->GetSprite());
      drawn->SetColor({0.23f, 0.14f, 0.07f, 1});
      drawn->SetOrder(Behind);
    }
  }
}

void LandRoleView::PlayAnim(const std::string& clipName, SimpleCallback EndCb) {
  Anim->Play(clipName);
  Anim->SetSpeed(1);
  ActionOnAnimEnd(Anim.Get(), clipName, std::move(EndCb));
  if (clipName == "die") DelayDo({this, &LandRoleView::StayOnTheGround_}, Anim->ClipLength(clipName) * 0.9f);
}

// The figure goes with its last clip; what lay there does a little later, under everybody's feet.
void LandRoleView::StayOnTheGround_() {
  Object* fallen = Object::Make("Fallen");
  fallen->SetPos(body->Pos());
  fallen->SetLocalScale(body->LocalScale());
  auto* seen = fallen->Add<Aside>();
  seen->By = seenAside_->By, seen->Larger = seenAside_->Larger;
  seen->Turned = turned_ && turned_->Turned;
  auto* group = fallen->Add<SortingGroup>();
  group->SetDrawingLayer("IslandLayer");
  group->SetOrder(2);
  for (Picture* part : parts_)
    if (part->object()->Parent() == body.Get()) part->object()->SetParent(fallen, false);
  if (Object* all = body->FindOptional("all")) all->SetParent(fallen, false);
  Tween::Sequence(fallen).Wait(1).Then(Tween::Alpha(fallen, 0, 0.6f)).Call({fallen, &Object::Destroy});
}

void LandRoleView::SetFace(bool isLeft) {
  if (std::exchange(FaceLeft, isLeft) != isLeft) Flip();
}

bool LandRoleView::Flip() {
  Vector2 scale = body->LocalScale();
  body->SetLocalScale({-scale.x, scale.y});
  return IsFlip = !IsFlip;
}

void LandRoleView::ShowSide(bool isEnemy) {
  const std::string side = isEnemy ? "enemy" : "friend";
  if (pennant) pennant->SetSprite("Sprite/Land/pennant-" + side);
  if (cape) cape->SetSprite("Sprite/Land/cape-" + side);
  if (!shadow) return;
  // In a crowd each throws a shadow of his own size, the way the trees do: together they bind an army.
  auto* dark = shadow->Find<Picture>("body");
  dark->SetSprite("Sprite/UI/theme/cast-shadow");
  dark->object()->SetTurn(-14);
  dark->object()->SetLocalScale(pennant ? 0.8f : 0.58f);
  dark->SetColor({1, 1, 1, 1});
}

void LandRoleView::SeeLarger(float times) {
  seenAside_->Larger = times;
  seenAside_->Foot = body->LocalPos();
}

void LandRoleView::SeeTurned(bool on) {
  if (on && !turned_) turned_ = body->Add<Aside>();
  if (turned_) turned_->Turned = on;
}

void LandRoleView::SeeAt(Vector2 place) {
  aside_ = SeenAside = place - object()->Pos();
}

void LandRoleView::ShowHit() {
  if (blush_ > 0) return;
  blush_ = Blush + Pale;
  Tint_({1, 0.78f, 0.7f, 1});
  Sound::Play(Random::Decor().Range(0, 3) == 0 ? "Music/Sound/clash" : "Music/Sound/thud");
  if (sinceBlow_ < Steady) return;
  sinceBlow_ = 0;
  if (pennant)
    KeldSfxManager::PlaySFX("HitEffect", object(), true)->SetLocalPos(GetFaceDir().x * 0.16f, 0.1f);
  else if (Random::Decor().Range(0, 2) == 0)
    RaiseDust_();
}

void LandRoleView::RaiseDust_() {
  auto* dust = StagioUtils::CreateObjBinding<SFXObject>("Prefab/KeldSeaMod/SFX/ScuffleDust", object());
  dust->Initialize(true);
  dust->SetLocalPos(body->LocalPos());
}

void LandRoleView::Tint_(Color color) {
  for (Picture* part : parts_) part->SetColor(color);
}

void LandRoleView::LateUpdate() {
  aside_ += (SeenAside - aside_) * std::min(1.0f, Time::Delta() * 6);
  const Vector2 aside = seenAside_->Apart =
      aside_ - GetFaceDir() * (turned_ && turned_->Turned ? -0.12f : 0.12f) * LeanBack_();
  KeepStep_();
  amongFoes_ -= Time::Delta();
  if (shadow)
    SortGroup->SetOrder(FigureOrder + (pennant ? LeaderAhead : 0) -
                        static_cast<int>((shadow->Pos().y + aside.y) * OrdersInUnit));
  if (std::exchange(blush_, blush_ - Time::Delta()) > Pale && blush_ <= Pale) Tint_(plain_);
}

// Who is seen to get on more slowly than he runs takes slower steps. On a walk the ground itself goes by.
void LandRoleView::KeepStep_() {
  constexpr float Run = 1.2f, Slowest = 0.4f;
  const Vector2 seen = object()->Pos() + aside_, way = seen - std::exchange(seen_, seen);
  if (!Host || Time::Delta() <= 0) return;
  pace_ += (way.Length() / Time::Delta() - pace_) * std::min(1.0f, Time::Delta() * 8);
  if (Anim->StateName() == "run") Anim->SetSpeed(std::clamp(pace_ / Run, Slowest, 1.0f));
}

// Quickly back, slowly upright again; answers how far, at most 1. His clip turns him too, in each frame or
// once.
float LandRoleView::LeanBack_() {
  constexpr float Seconds = 0.5f, Degrees = 18;
  if (sinceBlow_ >= Steady) return 0;
  sinceBlow_ += Time::Delta();
  const float way = std::min(1.0f, sinceBlow_ / Seconds),
              far = std::sin(std::numbers::pi_v<float> * way * (2 - way));
  if (!torso_) return far;
  if (torso_->LocalTurn() != leant_) upright_ = torso_->LocalTurn();
  torso_->SetLocalTurn(upright_ - far * Degrees);
  leant_ = torso_->LocalTurn();
  return far;
}

void LandRoleView::InitShadow() {
  shadow = StagioUtils::CreateObj(ShadowResPath, object());
  shadow->SetLocalPos(body->LocalPos());
}

void LandRoleView::FadeShadow(float time) {
  if (shadow) ColorTween = Tween::Tint(shadow->Find("body"), {0, 0, 0, 0}, time);
}

void LandRoleView::SetCollisionState(bool on) {
  rigiBody->SetEnabled(on);
}
bool LandRoleView::GetCollisionState() const {
  return rigiBody->Enabled();
}

}  // namespace KeldSea
