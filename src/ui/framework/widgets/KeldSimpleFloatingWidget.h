// A short text that rises and fades over everything and blocks nothing. All of them keep to one lane: the
// upper right corner, beside a page's title, and where the head bar is in use, right below it.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Callback.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldSimpleFloatingWidget : public ViewObjBase {
 public:
  static KeldSimpleFloatingWidget* CreatMe(const std::string& Info,
                                           SimpleCallback cb = {});  // cb: once it has gone

 protected:
  void Start() override;
  void LateUpdate() override;

 private:
  void Show_(std::string info);
  void FlyHome_();
  void End();
  Child<Object> body{this, "root"}, plate_{this, "root/InforArea"};
  Child<Image> icon_{this, "root/InforArea/icon"};
  Child<Text> txt_Info{this, "root/InforArea/text"};
  Child<Object> handful_{this, "Handful"}, stores_{this, "Stores"};
  std::string gained_;  // the material's id
  Vector2 start_;
  float below_ = 0;  // where it begins, when the hint before it takes more than a line
  SimpleCallback KillCb;
};

}  // namespace KeldSea
