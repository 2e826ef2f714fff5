// A scene UI that shows pop-ups one at a time: each gets a callback to call when it has closed, and only then
// comes the next.
#pragma once

#include <deque>

#include "ui/framework/UIMgrBase.h"

class SceneUIBase : public UIMgrBase {
 public:
  virtual void AddUIEvent(UIEventCallBack uiEvent);
  virtual void CheckUIEvent();  // runs the first, which stays until it has ended
  virtual void OnEventEnd();
  virtual void UIEventDeQueue();
  void DropUIEvents() { UIEventQueue.clear(); }  // when the scene ends: what waits holds its screens

 protected:
  std::deque<UIEventCallBack> UIEventQueue;
};
