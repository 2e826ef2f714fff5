// Somebody waves from a boat: a lucky encounter, to be opened with a tap.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class MeetEncounterPanel : public KeldPanelBase {
 public:
  void SetCallBack(SimpleCallback cb) { QuitCb = std::move(cb); }
  void OnClick();

  SimpleCallback QuitCb;  // once it has closed

 protected:
  void Init() override;

 private:
  Child<Button> btn_Main{this, "Button"};
};

}  // namespace KeldSea
