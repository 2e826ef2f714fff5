#include "core/views/LightingWidget.h"

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"

namespace {
constexpr float TimeMin = 4, TimeMax = 7;
constexpr const char *AnimLighting = "Lighting",
                     *LightingResPath = "Prefab/Environment/Weather/Lighting/Lighting";
const MadeFrom<LightingWidget> madeLightingWidget{LightingResPath, {AnimLighting}};
}  // namespace

LightingWidget* LightingWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<LightingWidget>(LightingResPath, parent);
}

void LightingWidget::Init() {
  Me = this;
  Anim = object()->GetBelow<Animator>();
  if (auto* canvas = object()->Get<Canvas>()) canvas->SetCamera(Camera::Main());
  SetLightingTime_();
}

void LightingWidget::SetLightingTime_() {
  NextLightingTime = Random::Decor().Range(TimeMin, TimeMax);
}

void LightingWidget::FixedUpdate() {
  TimeCounter += Time::Step;
  if (NextLightingTime < TimeCounter) PlayLighting();
}

void LightingWidget::PlayLighting() {
  tLog::Log("闪电了！");
  Anim->Play(AnimLighting);
  TimeCounter = 0;
  SetLightingTime_();
}
