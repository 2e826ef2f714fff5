// The white cover of a scene switch. It fades in real time, so a switch at time scale 0 ends too.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Tween.h"

class LoadingMask : public ViewObjBase {
 public:
  void Hide(float time, SimpleCallback cb = {});  // hides the screen: it covers, and stays
  void Show(float time, SimpleCallback cb = {});  // shows the screen again
  void HideMask();                                // takes the cover away at once

 protected:
  void Init() override;
  void LateUpdate() override;

 private:
  void Begin_(float mask, float text);
  Tween Fade_(float alpha, float time);
  Child<Object> mask_{this, "Mask"}, text_{this, "Mask/Text"};
  Tween fade_, textFade_;
  float least_ = -1;  // how much it covers at least while it hides; else below 0
};
