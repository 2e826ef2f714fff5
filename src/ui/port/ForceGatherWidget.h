// What the player's ports have yielded: taxes and four ores, how much comes in and how much fits, and one
// button that collects it all.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class RedDotControl;

class ForceGatherWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Port/PortClaimWidget", *FullTalk = "30076";
  static ForceGatherWidget* CreatMe(Object* parent);

  SimpleCallback ExitCb;
  void RefreshShow();
  void ShowOutputs();
  void OnGetAll();
  static Dic<std::string, int> TakeAll();  // out of the stores, as much as there is room for
  void OnExit() { ExitCb(); }
  bool CheckRedDotShow();
  Object* GetRecievePos() const { return btn_Get->object(); }
  Object* GetExitPos() const { return btn_Exit->object(); }
  void ForceClickGetAll() { OnGetAll(); }

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  Child<Button> btn_Exit{this, "root/ExitBtn"}, btn_Get{this, "root/GetBtn"};
  Child<Text> txt_Ports{this, "root/Ports"};
  Ref<RedDotControl> dot_;
};

}  // namespace KeldSea
