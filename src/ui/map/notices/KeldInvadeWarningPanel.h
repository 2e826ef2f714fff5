// Red sails on the horizon: a warning that plays once and closes by itself.
#pragma once

#include "engine/scene/Animator.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldInvadeWarningPanel : public KeldPanelBase {
 public:
  SimpleCallback QuitCb;

 protected:
  void Init() override;

 private:
  void End_() { Kill(QuitCb); }
  Child<Animator> animator_{this, ""};
};

}  // namespace KeldSea
