// How long something takes that is paid for with materials, and what it costs: an investment, or building a
// port.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class KeldTalkChoice_Two;

class PortInvesCosttWidget : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/UI/Village/ChatWidgets/VillageInvest",
                              *TimeStr = "耗时<color=#FDB140>{0}</color>";
  static PortInvesCosttWidget* CreatMe(Object* parent, long long seconds, const std::string& portType,
                                       const std::string& needInfo);

  SimpleCallback CancelCallback, BuildCallback;
  Ref<KeldTalkChoice_Two> Choice;
  void OnCancel();
  void OnBuild() { BuildCallback(); }
};

}  // namespace KeldSea
