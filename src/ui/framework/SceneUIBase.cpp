#include "ui/framework/SceneUIBase.h"

void SceneUIBase::AddUIEvent(UIEventCallBack uiEvent) {
  UIEventQueue.push_back(std::move(uiEvent));
  if (UIEventQueue.size() == 1) CheckUIEvent();
}

void SceneUIBase::CheckUIEvent() {
  if (UIEventQueue.empty()) return;
  UIEventCallBack first = UIEventQueue.front();  // may end at once and leave the queue
  first({this, &SceneUIBase::OnEventEnd});
}

void SceneUIBase::OnEventEnd() {
  UIEventDeQueue();
  CheckUIEvent();
}

void SceneUIBase::UIEventDeQueue() {
  if (!UIEventQueue.empty()) UIEventQueue.pop_front();
}
