// What pops up over the sea map when something on it is tapped. It stands clear of that place, tells whoever
// opened it which button was pressed, and closes.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class MapControlPanel : public KeldPanelBase {
 public:
  SimpleCallback CloseCb;
  void SetPanelPos(bool isUp);  // at the top or at the foot of the screen

 protected:
  void Init() override;
  // The callback runs while the panel is still open.
  void On_(Button& button, SimpleCallback cb);
  static std::string CellText_(Vector2 seaPos);  // "(20,10)"

  Child<Element> root_{this, "root"};
  Child<Button> btn_Close{this, "root/CloseBtn"};
};

}  // namespace KeldSea
