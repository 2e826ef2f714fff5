// The formation: eight places on the water, and ships that are dragged from one to another. It works on a
// copy; only its confirm button hands the new order over. A layer of the panel that edits a fleet.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldShipWidget;
class ShipPosWidget;

class KeldTeamPosEditPanel : public ViewObjBase {
 public:
  void InitPanel();
  void RefreshShipPos(int flagship, const Dic<int, int>& positions);
  void ShowShipPos_();  // from the two below
  void OnDragShipEnd(int shipKey, Object* target);
  void OnConfirm() { ConfirmCb(FlagShipIdx, TeamShipPos); }

  int FlagShipIdx = -1;
  Dic<int, int> TeamShipPos;  // place -> ship key, 0 when empty
  std::vector<Ref<KeldShipWidget>> TeamShips;
  std::vector<Ref<ShipPosWidget>> ShipPosLs;
  SimpleCallbackOf<int, const Dic<int, int>&> ConfirmCb;

 private:
  int GetShipPos_(int shipKey) const;
  void SetShipPos_(int from, int to);
  Child<Object> ts_Father{this, "root/Sea"};
  Child<Button> btn_Confirm{this, "root/Button_Comfig"};
};

}  // namespace KeldSea
