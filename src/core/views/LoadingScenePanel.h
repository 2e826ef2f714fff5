// The progress bar of a scene switch.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"

class LoadingScenePanel : public ViewObjBase {
 public:
  void StartLoading(float progress);                 // 0 to 1
  void StartLoading(float time, SimpleCallback cb);  // fills by itself
  void EndLoading();

 protected:
  void Init() override;

 private:
  void ShowProgress_(float progress);
  Child<Image> slider_{this, "BG/LoadBG/Fill"};
  Child<Text> progress_{this, "BG/LoadBG/Text"};
  Tween tween_;
};
