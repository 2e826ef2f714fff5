#include "ui/task/HudTaskButton.h"

#include "ui/framework/UIOrderLayer.h"

namespace KeldSea {

void HudTaskButton::Raise_(const char* clip) {
  canvas->SetOrder(static_cast<int>(UIOrderLayer::UpWindow) + 1);
  canvas->SetTouchable(false);
  Flash->SetActive(true);
  Anim->Play(clip);
}

void HudTaskButton::Lower_() {
  canvas->SetOrder(static_cast<int>(UIOrderLayer::WindowFrame));
  canvas->SetTouchable(true);
}

}  // namespace KeldSea
