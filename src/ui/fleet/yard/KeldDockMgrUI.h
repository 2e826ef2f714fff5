// The dock: a menu, and the two stocks of which one shows at a time. A side that was empty when it opened
// stays locked, and the dock closes when the last thing of either side is recycled.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

// The dock's menu. The chosen side's name is white and underlined.
class KeldDockMgrPanel : public KeldPanelBase {
 public:
  static constexpr Color SelectCol{1, 1, 1, 1}, NormalCol{0.29f, 0.674f, 0.968f, 1};

  void ShowSide(bool ships);

  Child<Button> btn_Quit{this, "Btns/QuitBtn"}, btn_ShipPage{this, "Btns/ShipPage"},
      btn_EquipPage{this, "Btns/EquipPage"};

 private:
  Child<Object> shipMark_{this, "Btns/ShipPage/Chosen"}, equipMark_{this, "Btns/EquipPage/Chosen"};
};

class KeldDockMgrUI : public ViewObjBase {
 public:
  static KeldDockMgrUI* CreatMe(Object* parent, SimpleCallback quitCb, bool shipLock, bool equipLock);

  void OpenShipStockPanel() { OpenSide_(ShipStockPanel, "现在没有空余的船只"); }
  void OpenEquipStockPanel() { OpenSide_(EquipStockPanel, "现在没有装备"); }
  void OnQuit();

  SimpleCallback QuitCb;
  Ref<KeldDockMgrPanel> DockMgrPanel;
  Ref<KeldPanelBase> ShipStockPanel, EquipStockPanel;  // none for a locked side

 private:
  template <class T>
  T* CreatStock_();
  void OpenSide_(const Ref<KeldPanelBase>& stock, const char* lockedHint);
};

}  // namespace KeldSea
