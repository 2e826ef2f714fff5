// What a scene's screens hang under, and how they are hidden together. Scene UIs are plain objects that the
// scene's main owns.
#pragma once

#include "engine/scene/Object.h"

class UIMgrBase : public Held {
 public:
  virtual void ExitHomePage() {}
  virtual void ReturnHomePage() {}
  virtual void ShowUI() { UIRoot->SetActive(true); }
  virtual void HideUI() { UIRoot->SetActive(false); }

  Ref<Object> UIRoot;
};
