// The scene UIs of the first mode: they leave their home page while sub-panels are open over it.
#pragma once

#include "ui/framework/SceneUIBase.h"

class SeaSceneUIBase : public SceneUIBase {
 public:
  void AddDeepth();     // a sub-panel opens
  void ReduceDeepth();  // one has closed
  void CheckDeepth();

  int UIDeepth = 0;
};
