// Root of the login scene: the maker's logo, then a port backdrop with people and music, then the login
// screen.
#pragma once

#include "core/GameSceneBase.h"

class PreviewPortBG;

class LoginScene : public GameSceneBase {
 protected:
  void Start() override;
  void Update() override;

 private:
  void ShowPreview_();
  void ShowLoginPanel_();
  Ref<PreviewPortBG> PPBG_;
};
