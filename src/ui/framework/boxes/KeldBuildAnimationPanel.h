// Hammers and sawdust over the whole screen while something is being built; closes by itself.
#pragma once

#include "engine/scene/Animator.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldBuildAnimationPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(SimpleCallback buildCompleteCallback);  // runs while the panel is still open

 private:
  void End();
  Child<Animator> animator{this, ""};
  SimpleCallback BuildComplete;
};

}  // namespace KeldSea
