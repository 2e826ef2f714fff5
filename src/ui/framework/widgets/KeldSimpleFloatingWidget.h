// A short text that rises and fades over everything and blocks nothing. It looks for a place where it hides
// neither writing nor buttons.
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

 private:
  void ShowMaterial_(const std::string& info);
  void End();
  Child<Image> icon_{this, "root/InforArea/icon"};
  Child<Object> handful_{this, "Handful"}, stores_{this, "Stores"};
  Child<Text> txt_Info{this, "root/InforArea/text"};
  Child<Object> body{this, "root"};
  Vector2 place_;      // where it has begun
  Ref<Object> front_;  // the screen before which it did
  SimpleCallback KillCb;
};

}  // namespace KeldSea
