// Lightning over the whole view in heavy rain, every four to seven seconds.
#pragma once

#include "core/views/ViewObjBase.h"

class LightingWidget : public ViewObjBase {
 public:
  static LightingWidget* CreatMe(Object* parent);
  void PlayLighting();  // also for an extra flash

  static inline Ref<LightingWidget> Me;  // the last one made
  Ref<Animator> Anim;
  float NextLightingTime = 0, TimeCounter = 0;

 protected:
  void Init() override;
  void FixedUpdate() override;

 private:
  void SetLightingTime_();
};
