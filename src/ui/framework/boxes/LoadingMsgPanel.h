// What covers the screen while a request is under way.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Callback.h"
#include "engine/ui/Graphic.h"

enum class LoadingType { Transparent = 0, AllBlack = 1 };

class LoadingMsgPanel : public ViewObjBase {
 public:
  static LoadingMsgPanel* CreateMe(LoadingType type, const std::string& msg,
                                   SimpleCallback cb);  // cb: when it goes

 protected:
  void OnDestroyed() override { callback(); }

 private:
  Child<Text> txt_Info{this, "Info"};
  SimpleCallback callback;
};
