// The story's curtain: the screen turns black, one line fades in, stays and fades out, and the game goes on.
#pragma once

#include "engine/scene/Tween.h"
#include "engine/ui/Graphic.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class BlackPlotPanel : public KeldPanelBase {
 public:
  void PlayFadeIn(const std::string& info, SimpleCallback cb);  // 4.5 s; cb while all is still black
  void FadeIn(const std::string& info, SimpleCallback cb);
  void FadeOut(SimpleCallback cb);

 protected:
  void Init() override;

 private:
  Child<Text> txt_info{this, "Text"};
  Child<Image> img_BG{this, "BG"};
  Tween ColorTween;
};

}  // namespace KeldSea
