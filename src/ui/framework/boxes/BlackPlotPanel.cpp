#include "ui/framework/boxes/BlackPlotPanel.h"

namespace KeldSea {

static const MadeFrom<BlackPlotPanel> madeBlackPlotPanel{"Prefab/KeldSeaMod/UI/Common/BlackPlotPanel"};
constexpr Color Black{0, 0, 0, 1}, White{1, 1, 1, 1};

void BlackPlotPanel::Init() {
  txt_info->SetText("");
  SetSortingOrder(UIOrderLayer::Curtain);
}

void BlackPlotPanel::PlayFadeIn(const std::string& info, SimpleCallback cb) {
  img_BG->SetColor(Black.WithAlpha(0));
  ColorTween = Tween::Tint(img_BG->object(), Black, 1.5f);
  ColorTween.OnEnd({this, [this, info, cb] { FadeIn(info, cb); }});
}

void BlackPlotPanel::FadeIn(const std::string& info, SimpleCallback cb) {
  txt_info->SetText(info);
  txt_info->SetColor(White.WithAlpha(0));
  ColorTween = Tween::Tint(txt_info->object(), White, 1);
  ColorTween.OnEnd({this, [this, cb] { DelayDo({this, [this, cb] { FadeOut(cb); }}, 1); }});
}

void BlackPlotPanel::FadeOut(SimpleCallback cb) {
  ColorTween = Tween::Tint(txt_info->object(), White.WithAlpha(0), 1);
  ColorTween.OnEnd({this, [this, cb] { Kill(cb); }});
}

}  // namespace KeldSea
