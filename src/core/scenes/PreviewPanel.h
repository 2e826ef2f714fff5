// The game's title over the port backdrop. It stays; the callback comes after a second.
#pragma once

#include "core/views/ViewObjBase.h"

class PreviewPanel : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Preview/Preview_Obj";
  static PreviewPanel* CreateMe(SimpleCallback callback);

 protected:
  void Init() override;

 private:
  SimpleCallback cb_;
};
