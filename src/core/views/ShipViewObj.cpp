#include "core/views/ShipViewObj.h"

#include <algorithm>
#include <utility>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/values/Utils.h"
#include "engine/base/Log.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"

namespace {
// In the order of the pictures, which are numbered from 1.
struct Course {
  Vector2 dir;
  const char* anim;
};
const Course courses[] = {
    {GameConfig::dirRightUp, "Sailboat_RU"},   {GameConfig::dirRight, "Sailboat_R"},
    {GameConfig::dirRightDown, "Sailboat_RD"}, {GameConfig::dirDown, "Sailboat_D"},
    {GameConfig::dirLeftDown, "Sailboat_LD"},  {GameConfig::dirLeft, "Sailboat_L"},
    {GameConfig::dirLeftUp, "Sailboat_LU"},    {GameConfig::dirUp, "Sailboat_U"},
};
constexpr const char *StormAnimStr = "_1", *SpriteResPath = Icons::ShipAtSea;

int CourseOf(Vector2 dir) {
  for (int i = 0; i < 8; ++i)
    if (courses[i].dir == dir) return i;
  return -1;
}
std::string StateOf(int course) {
  return std::string(courses[course].anim) + StormAnimStr;
}
}  // namespace

void ShipViewObj::Init(const std::string& shipName, const Rect& mRect, ShipFaction faction) {
  Anim = object()->Get<Animator>();
  if (Object* body = object()->FindOptional("body")) Renderer = body->Get<Picture>();
  myFaction = faction;
  UsualSize = object()->LocalScale().x;
  ShipName = shipName;
  InitSprites_();
  if (faction == ShipFaction::MyShip || faction == ShipFaction::Friend) object()->SetTag("MyShip");
  if (faction == ShipFaction::Enemy) object()->SetTag("enemy");
  IsMoving = true;
  const float border = GameConfig::ExploreSailBorder;
  MoveRect = {mRect.x + border, mRect.y + border, mRect.width - 2 * border, mRect.height - 2 * border};
  ChangeDirection(GameConfig::dirUp);
}

void ShipViewObj::InitSprites_() {
  for (int i = 0; i < 8; ++i) {
    DirSprites_[i] = StagioUtils::LoadAsset<Sprite>(SpriteResPath + ShipName + "/" + std::to_string(i + 1));
    if (!DirSprites_[i]) DirSprites_[i] = Resources::Missing();
  }
}

void ShipViewObj::ChangeDirection(Vector2 Dir) {
  if (Dir == CurDir) return;
  if (CourseOf(Dir) < 0) return LogFault("方向传入错误：" + StagioUtils::Vector2ToStr(Dir));
  CurDir = Dir;
  if (!isRestless_) Show_(Dir);
}

void ShipViewObj::Show_(Vector2 dir) {
  const int course = CourseOf(dir);
  shown_ = lately_ = dir;
  Renderer->SetSprite(DirSprites_[course]);
  Anim->Play(StateOf(course));
}

void ShipViewObj::SetRestless(bool on, Vector2 course) {
  course_ = course;
  if (std::exchange(isRestless_, on) && !on && !(shown_ == CurDir)) Show_(CurDir);
}

void ShipViewObj::ShowLastingTurn_() {
  constexpr float Lately = 0.3f, Lasting = 31;  // seconds, degrees
  lately_ += (course_ - lately_) * (Time::Step / Lately);
  if (Utils::AngleBetween(lately_, shown_) > Lasting) Show_(Utils::GetAnim8DirTag(lately_));
}

void ShipViewObj::DirectChangeDir(Vector2 Dir) {
  if (Dir == CurDir) return;
  CurDir = Dir.Unit();
  int course = CourseOf(Utils::GetAnim8DirTag(CurDir));
  Renderer->SetSprite(DirSprites_[course]);
  Anim->Keep(StateOf(course));
}

void ShipViewObj::ChangeShakeMod(ShakeMod sMod) {
  if (shakeMod == sMod) return;
  shakeMod = sMod;
  Anim->Play(StateOf(CourseOf(Utils::GetAnim8DirTag(CurDir))));
}

void ShipViewObj::MovingUpdate() {
  if (isRestless_) ShowLastingTurn_();
  CheckPos();
  if (!IsMoving) return;
  Vector2 next = GetPos() + CurDir * ShipSpeed;
  if (CheckMapBoundary(next)) SetPos(next);
}

void ShipViewObj::ChangeSpeed(float speed) {
  ShipSpeed = speed * GameConfig::KnotUnit;
}

void ShipViewObj::CheckPos() {
  Vector2 pos = GetPos();
  Vector2 inside{std::min(std::max(pos.x, MoveRect.xMin()), MoveRect.xMax()),
                 std::min(std::max(pos.y, MoveRect.yMin()), MoveRect.yMax())};
  if (!(inside == pos)) SetPos(inside);
}

void ShipViewObj::TouchAgain(Vector2 finger) {
  constexpr float Near = 1.5f;  // a port's houses, name and pier
  for (Collider* other : Contacts::Of(object()))
    if (Distance(finger, other->object()->Pos()) < Near) ShipTrigger(*other);
}

void ShipViewObj::OnCollisionTouch(Collider& collision) {
  if (collision.object()->Tag() != object()->Tag()) ShipCollision(collision);
}
