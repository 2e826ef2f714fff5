#include "game/task/tutorial/Lesson.h"

#include "core/Global.h"
#include "core/KeldSceneMainBase.h"
#include "core/tLog.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "ui/map/charts/KeldMapBase.h"
#include "ui/map/charts/KeldMapManager.h"
#include "ui/map/charts/KeldMapPortWidget.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/task/FTUEClickPanel.h"

namespace KeldSea {

void Lesson::Take_(void (Lesson::*step)()) {
  if (IsComplete) return;
  try {
    (this->*step)();
  } catch (const std::exception& missing) {
    BreakOff_(missing.what());
  }
}

void Lesson::BreakOff_(const std::string& why) {
  tLog::LogError("新手引导中断：" + why);
  if (!IsComplete) MakeUp_();
}

void Lesson::Complete() {
  CameraTween.Kill();
  Release_();
  FTUEEffectBase::Complete();
}

// --- The finger

void Lesson::Hold_() {
  if (!fTUEClick) fTUEClick = FTUEClickPanel::CreatMe();
  fTUEClick->SetClickActive(false);
}

void Lesson::Release_() {
  if (fTUEClick) fTUEClick->KillSelf();
}

void Lesson::Point_(Object* target, Step next) {
  if (!Need_(target).Visible()) throw std::runtime_error(target->Path() + " is hidden");
  Hold_();
  fTUEClick->SetClickActive(true);
  fTUEClick->SetClickArea(target, Then_(next));
}

void Lesson::Talk_(const char* talkId, Step next) {
  Release_();
  KeldUIManager::CreatFTUEDialog(talkId, Then_(next));
}

void Lesson::Wait_(float seconds, Step next) {
  Hold_();
  fTUEClick->DelayDo(Then_(next), seconds);
}

void Lesson::Glide_(Object* rig, Vector2 to, float seconds, Step next) {
  Hold_();
  CameraTween = Tween::Move(rig, to, seconds).OnEnd(Then_(next));
}

void Lesson::Guide_() {
  Global::CurSceneMain->ChangeSceneState(KeldSceneState::Guide);
}

// --- The chart

KeldMapView& Lesson::Chart_() {
  return Need_(Need_(KeldMapManager::KeldMap.get()).MapView);
}

void Lesson::FocusOnPort_(const char* portId) {
  Chart_().FocusOnMark(World().GetPortData(portId)->Pos);
}

void Lesson::PointAtPort_(const char* portId, Step next) {
  FocusOnPort_(portId);
  Point_(Need_(Chart_().GetFtuePortPos(portId)).object(), next);
}

}  // namespace KeldSea
