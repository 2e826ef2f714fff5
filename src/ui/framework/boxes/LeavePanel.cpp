#include "ui/framework/boxes/LeavePanel.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/UIOrderLayer.h"

static const MadeFrom<LeavePanel> madeLeavePanel{"Prefab/UI/Panel/SecondaryUI/LeavePrompt"};

void LeavePanel::Ask() {
  Time::SetScale(Time::Leaving, 0);
  HintChoicePanel::Init("上次存档之后的进度不会保留。\n想留住，先到城里存档。现在就离开吗？", Loop::End,
                        [] { Time::SetScale(Time::Leaving, 1); });
  SetSortingOrder(static_cast<int>(UIOrderLayer::Leaving));
  object()->Find("ship")->Get<Animator>()->SetRealTime(true);  // it rocks on
}

// Before a game has begun, or closed once more, the window closes at once.
void Hooks::AskToLeave() {
  static double askedAt;
  const bool isAsked = Time::Scale(Time::Leaving) == 0;
  if (isAsked && Time::Real() < askedAt + 0.8) return;  // a double click
  if (isAsked || Global::Main->sceneMgr->CurSceneName == SceneMgr::LoginScene) return Loop::End();
  askedAt = Time::Real();
  UIManager::CreatePanel<LeavePanel>(Global::Main->object())->Ask();
}
