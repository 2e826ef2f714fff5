// How a port is defended: its walls, how long they still need to recover, and the player's fleet that guards
// it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/port/TownDialog.h"

namespace KeldSea {

class KeldPortData;

class KeldPortDefenseWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/WarDefensePanel";
  static KeldPortDefenseWidget* CreatMe(Object* parent, Shared<KeldPortData> pData);
  Shared<KeldPortData> PortData;
  SimpleCallback CloseCb;
  void RefreshInfo();  // also each day
  void OnCancelClick() { CloseCb(); }

 protected:
  void OnDestroyed() override;
};

class KeldPortDefenseDialog : public TownDialog {
 public:
  static constexpr const char* DefaultTalk = "fnchat173";
  static KeldPortDefenseDialog* CreatMe(Object* parent, Shared<KeldPortData> pData, SimpleCallback exitCb);
  Shared<KeldPortData> PortData;
  Ref<KeldPortDefenseWidget> InfoWidget;
  void OnFleet();  // the war fleets' own screen; the talk waits behind it

 private:
  void ShowInfo_();
  void FleetPanelClose_() { npcChat->object()->SetActive(true); }
};

}  // namespace KeldSea
