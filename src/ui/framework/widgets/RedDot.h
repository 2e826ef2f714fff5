// The red dot that says: there is something to do here.
//
//   dot_ = RedDotControl::CreatMe(spot, {this, &MyPanel::HasWork}, true);   ...   dot_->RefreshShow();
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class RedDot : public ViewObjBase {
 public:
  static RedDot* CreatMe(Object* parent, bool isUIType);  // false: among the sprites of a scene
};

// Shows a dot at an object exactly when its question was answered with yes at the last RefreshShow.
class RedDotControl : public Component {
 public:
  static RedDotControl* CreatMe(Object* parent, BoolSimpleCallback checkShowCb, bool isUIType);
  void RefreshShow() { redDot->object()->SetActive(CheckShowCb()); }
  void Hide() { redDot->object()->SetActive(false); }

  Ref<RedDot> redDot;
  BoolSimpleCallback CheckShowCb;
};

}  // namespace KeldSea
