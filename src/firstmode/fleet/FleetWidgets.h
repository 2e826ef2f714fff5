// The pieces of the fleet scene's home page. Each shows what it is given and reports its buttons; FleetUI
// hangs them at the spots of the two bars with CreateAtSpot.
#pragma once

#include "engine/base/Number.h"
#include "firstmode/frame/SmallWidgets.h"

// The declaration is enough here, since ships are only passed by reference.
class ShipData;

// A mark for each ship that a fleet can have, between two arrows.
class PageScrollWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/TurnPagesWidget1";
  // Also the number of page buttons in FleetSceneLeft. Both prefabs need children numbered 0 to 8,
  // so a change here means changing them too.
  static constexpr int MaxBtnNum = 9;
  static constexpr Color SelectedCol{0, 1, 0, 1}, NormalCol{0, 0, 0, 1}, NonactiveCol{0.5f, 0.5f, 0.5f, 1};

  // Public and static because FleetSceneLeft colours its page buttons with the same rule.
  static Color ColorOf(int page, int Cur, int MaxID);
  // Both arguments are indexes from 0; a fleet of three ships has MaxID 2.
  void Show(int Cur, int MaxID);

  // Read at the moment of the press, so they can be replaced at any time without binding the
  // buttons again.
  SimpleCallback OnLastShip, OnNextShip;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Last{this, "PageLeftBtn"}, btn_Next{this, "PageRightBtn"};
};

// Back, smaller, and a list from which any ship is reached at once.
class FleetSceneLeft : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/LeftButtonsWidget6";
  void Show(int CurId, int MaxId);

  SimpleCallback OnLastShip, OnReduce;
  // Receives the index of the tapped page, counted from 0.
  SimpleCallback_Int OnTargetShip;

 protected:
  void Init() override;

 private:
  // Looks the button up by name on each call; page must lie between 0 and MaxBtnNum - 1.
  Button* PageBtn_(int page) const { return SelectWidget->Find<Button>(Format("PageBtn{0}", page)); }
  // The list's own active state is the only record of whether it is open. Choosing a page does not
  // close it; a second press here does.
  void OnSelectClick() { SelectWidget->SetActive(!SelectWidget->ActiveSelf()); }
  void OnPageClick(int page);

  Child<Button> btn_LastShip{this, "PreviousShipBtn"}, btn_Reduce{this, "ZoomOutBtn"},
      btn_Select{this, "PageBrowsingBtn"};
  Child<Object> SelectWidget{this, "PageBrowsing"};
};

// The counterpart of FleetSceneLeft: forward and larger. It shows no state, so it has no Show.
class FleetSceneRight : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/RightButtonsWidget5";
  SimpleCallback OnAdd, OnNextShip;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Add{this, "ZoomInBtn"}, btn_Next{this, "NextShipBtn"};
};

// Opens the fleet's other screens through its owner's callbacks; the only thing it displays is the
// star mark on the sailor button.
class FleetManageMenu : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/OtherFunctionsWidget3";
  // The owner decides when the mark is due; nothing here works it out or keeps it up to date.
  void ShowStarUp(bool bo) { img_SailorStarUp->SetActive(bo); }

  SimpleCallback OnSailor, OnTech, OnAdjust;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Sailor{this, "SailorBtn"}, btn_Technology{this, "ScienceBtn"},
      btn_Adjust{this, "AssignSailorsBtn"};
  Child<Object> img_SailorStarUp{this, "SailorBtn/StarUp"};
};

// The menu's last button by itself.
class SailorWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/AssignSailorsBtnWidget4";
  // The callback is moved straight into the button, not kept in a field, so unlike the other
  // widgets here it cannot be swapped later by assignment.
  static SailorWidget* CreatMe(Object* parent, SimpleCallback adjustSailor) {
    auto* widget = CreateAtSpot<SailorWidget>(parent);
    widget->button_->SetClick(std::move(adjustSailor));
    return widget;
  }

 private:
  Child<Button> button_{this, ""};
};

// What the ship lacks.
class ShipHintInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/ShipManagement/PromptInfoWidget6";
  void Show(bool isLackSailor, bool isLackMariner, bool isLackSta);

 private:
  Child<Object> LackSailor{this, "SeamanTips"}, LackMariner{this, "SailorTips"}, LackSta{this, "DurableTips"};
};

// The ship's values and its main gun, in full or folded.
class ShipInforWidget : public ViewObjBase {
 public:
  // Both prefabs must offer every Child listed below; only the OptionalChild texts may be missing
  // from one of them.
  static constexpr const char *ResPath = "Prefab/UI/ShipManagement/ShipMassageWidget2",
                              *FloadResPath = "Prefab/UI/ShipManagement/ShipMassage2Widget2";
  // Two different empty cases: a cabin without a gun, which can still be tapped, and a ship
  // without a cannon cabin, which cannot.
  static constexpr const char *NoCannonIcon = "Sprite/UI/EquipmentSlot/2615", *NoCannonHint = "无火炮",
                              *NoCannonCabinIcon = "Sprite/UI/EquipmentSlot/2616",
                              *NoCannonCabinHint = "无火炮室";

  // Use this and not a bare creation: it sets isFold and binds the buttons, which no Init does for
  // this class.
  static ShipInforWidget* CreatMe(Object* parent, bool isfold);
  void Show(const ShipData& ship);

  SimpleCallback OnEquip;
  SimpleCallback_Bool OnFold;  // told which form it has now

 private:
  void ShowDetails_(const ShipData& ship);
  void ShowCannon(const ShipData& ship);
  // Passes the present form and does not change it. Swapping to the other form is up to the owner,
  // since the form is fixed by the prefab.
  void OnFoldClick() { OnFold(isFold); }

  bool isFold = false;
  Child<Text> txt_ShipName{this, "ShipNameData"}, txt_Level{this, "ShipLvData"},
      txt_Quality{this, "QualityData"}, txt_Knock{this, "ImpactAtkData"}, txt_Cannon{this, "ShellingData"},
      txt_Sailor{this, "SeamanNumData"}, txt_Speed{this, "SpeedData"}, txt_Sta{this, "DurableData"},
      txt_Equip{this, "GunNameAndNum"};
  // Written only by ShowDetails_, which Show calls for the full form alone. Any new use has to
  // check isFold as well.
  OptionalChild<Text> txt_NecessarySailor{this, "NecessarySailorsNumData"},
      txt_FArmor{this, "ArtilleryDefData"}, txt_MArmor{this, "ImpactDefData"}, txt_Steer{this, "SteerData"},
      txt_ReduceLoss{this, "ReduceLossData"};
  Child<Button> btn_Equipment{this, "GunEquipmentSlotBtn"}, btn_Fold{this, "FoldBtn"};
  // The same object as btn_Equipment, taken as an image: the gun's icon is the face of the button.
  Child<Image> img_Equipment{this, "GunEquipmentSlotBtn"};
};
