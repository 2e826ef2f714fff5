#include "core/views/SFXObject.h"

#include "config/GameConfig.h"

void SFXObject::Initialize(bool AutoDestroy) {
  Anim = object()->GetBelow<Animator>();
  if (AutoDestroy) AfterAnimDone({this, &SFXObject::Kill});
}

bool SFXObject::AfterAnimDone(SimpleCallback cb) {
  float length = Anim->FirstClipLength();
  if (length == 0) return false;
  DelayDo(std::move(cb), length + length * (1 - Anim->Speed()));
  return true;
}

void SFXObject::PlayAnim(const std::string& anim, SimpleCallback cb) {
  if (!Anim) return;
  Anim->Play(anim);
  ActionOnAnimEnd(Anim.Get(), anim, std::move(cb));
}

void SFXObject::Kill() {
  if (Gone()) return;
  std::exchange(Endcallback, {})();
  KillSelf();
}

void SFXObject::SetParent(Object* parent) {
  object()->SetParent(parent);
  SetLocalPos(0, 0);
}

Vector2 SFXObject::GetFaceDir(Vector2 dir) {
  return dir.x < 0 ? GameConfig::dirLeft : GameConfig::dirRight;
}

Vector2 SFXObject::SetFace(Vector2 dir) {
  Vector2 face = GetFaceDir(dir);
  FlipX(face == GameConfig::dirRight);
  return face;
}

void SFXObject::FlipX(bool flip) {
  Vector2 scale = object()->LocalScale();
  SetLocalScale(flip ? -std::fabs(scale.x) : std::fabs(scale.x), scale.y);
}
