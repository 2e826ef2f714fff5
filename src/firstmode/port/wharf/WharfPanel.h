// The dock: nine places of the formation, and the ships that are laid up, five to a page. Ships are dragged
// from one to another; the panel tells its owner where each was dropped, and then shows the fleet as it is.
#pragma once

#include <vector>

#include "firstmode/frame/SmallWidgets.h"
#include "ui/framework/PanelBase.h"

class ShipData;

class WharfShipWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/WgarfShipWidget";
  static WharfShipWidget* CreatMe(Object* parent);
  void Show(const Shared<ShipData>& shipData);  // none hides it
  Object* GetFlagPos() const { return flagPos_.Get(); }

  Shared<ShipData> Ship;
  SimpleCallbackOf<WharfShipWidget*> ClickCallback, BeginDragCb;
  SimpleCallbackOf<Shared<ShipData>, Object*> DragEndCallback;

 private:
  Child<Button> MainButton{this, ""};
  Child<Image> img_ShipIcon{this, "ShipIcon"};
  Child<Object> IndexGo{this, "ShipIndex"}, flagPos_{this, "FlagshipMark"};
  Child<Text> txt_ShipIndex{this, "ShipIndex/IndexText"};
};

class ShipSlotWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/ShipSlot";
  static ShipSlotWidget* CreatMe(Object* parent, int pos);
  void SetHighlight(bool isHighlight) { Highlight->SetActive(isHighlight); }
  Object* GetShipPos() const { return shipPos_.Get(); }

  int PosIndex = 0;

 private:
  Child<Object> Highlight{this, "Highlight"}, shipPos_{this, "ShipPos"};
};

class BagShipSlotWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Dock/BagShipSlot";
  static BagShipSlotWidget* CreatMe(Object* parent) { return CreateAtSpot<BagShipSlotWidget>(parent); }
  Object* GetShipPos() const { return shipPos_.Get(); }

 private:
  Child<Object> shipPos_{this, "ShipPos"};
};

class WharfPanel : public PanelBase {
 public:
  static constexpr int PageCap = 5;
  static constexpr const char* NotChosenHint = "亮圈里的船才能当旗舰。先把船拖进编队，再点一下它。";
  using PanelBase::Init;
  void Init(SimpleCallback exitCallback);
  void Show();

  SimpleCallbackOf<Shared<ShipData>, Object*> ShipDropEndCallBack;
  SimpleCallback_Int SetFlagShip;

 private:
  void CreatWidgets();
  WharfShipWidget* CreateShip_(Object* parent);
  void ShowFormationSlots();
  void ShowFormationShips();
  void ShowCurBagShips();
  void ShowShipInfo(const Shared<ShipData>& ship);
  void TurnPage_(int by);
  void OnShipClick(WharfShipWidget* card);
  void OnShipDrag_(WharfShipWidget* card) { ShowShipInfo(card->Ship); }
  void OnShipDragEnd(Shared<ShipData> ship, Object* target);
  void OnSelectFlagShipClick();

  Child<Object> Formation{this, "root/BattleShipArea/FormationPos/Formation"},
      bagSlotsFather{this, "root/DepositVesselArea/BagShips"};
  Child<Button> btn_SelectFlagShip{this, "root/BattleShipArea/SelectFlagshipButton"},
      btn_LastPage{this, "root/DepositVesselArea/LeftPageButton"},
      btn_Nextpage{this, "root/DepositVesselArea/RightPageButton"};
  Child<Text> txt_BagInfo{this, "root/DepositVesselArea/SpaceNum"},
      txt_ShipName{this, "root/BattleShipArea/ShipInfo/ShipName"},
      txt_ShipLv{this, "root/BattleShipArea/ShipInfo/ShipLevel"};
  std::vector<Ref<ShipSlotWidget>> shipSlots;
  std::vector<Ref<WharfShipWidget>> formationShips, bagShips;
  Ref<Object> Mark;
  Shared<ShipData> named_;  // touched last
  int SelectPos = -1, curPage = 0;
};
