// A piece of equipment as a cell of a list, and the rows that tell what it does. The workshop and the fleet's
// equipment list use both.
#pragma once

#include <utility>
#include <vector>

#include "firstmode/frame/SmallWidgets.h"

class EquipData;

class EquipmentWidget : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Widget/EquipWidget",
                              *IconPath = "Sprite/UI/Icon/Icon_equip/";
  static EquipmentWidget* CreatMe(Object* parent) { return CreateAtSpot<EquipmentWidget>(parent); }
  void Show(const std::string& equipId, bool isLock, SimpleCallback onClick);

 private:
  Child<Image> img_Icon{this, ""};
  Child<Text> txt_Name{this, "Name"};
  Child<Object> LockMask{this, "LockMask"};
  Child<Button> btn_Main{this, ""};
};

class EquipInfoRows {
 public:
  using Rows = std::vector<std::pair<std::string, std::string>>;  // label, value
  static constexpr int EquipInfoC = 4;
  static Rows Of(const EquipData& equip);
  // Into the father's texts "Info0" to "Info3", or however they are called, and their "Data".
  static void Show(const Object& father, const EquipData& equip, const std::string& rowName = "Info");
};
