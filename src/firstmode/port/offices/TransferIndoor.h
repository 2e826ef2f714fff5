// The transfer office sends the fleet at once to a port that it has visited, for gold. It has no room: it
// sits on its list of ports.
#pragma once

#include <array>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

class PortData;

class TransferIndoor : public ViewObjBase {
 public:
  static constexpr std::array TransferSuccseeTalks{"25060", "25061", "25062", "25063"};
  static constexpr const char* TransferFailedTalk = "25064";
  static TransferIndoor* CreatMe(SimpleCallback onExit);

 private:
  void TransferPortClick(Shared<PortData> port, int cost);
  void TransferPort(Shared<PortData> port, int cost);
  void PlayAniEnd(Shared<PortData> port);
  static void OnTransferSuccess();  // in the new town
};
