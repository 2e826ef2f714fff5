// Covers what lies beside the game on wide screens, or above it on very tall ones. Where there is room, a
// compass is let into it on either side.
#pragma once

#include "engine/ui/Canvas.h"
#include "ui/framework/PanelBase.h"

class BlackBorder : public PanelBase {
 protected:
  void Init() override {
    SetSortingOrder(1000);
    constexpr float DialSide = 108;
    const bool room = Canvas::ScreenSize().x >= Canvas::Width + 2 * DialSide;
    for (Object* dial : {&*left, &*right}) dial->SetActive(room);
  }

 private:
  Child<Object> left{this, "left/dial"}, right{this, "right/dial"};
};
