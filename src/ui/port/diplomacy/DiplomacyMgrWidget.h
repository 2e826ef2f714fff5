// The envoy's list: the player's own nation, then all that can be talked to. The template has an entry for
// each nation; that of one which is no more stays hidden.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class DiplomacyDialog;

// One nation of it.
class DiplomacyInfoItem : public ViewObjBase {
 public:
  std::string FactionId;

  void SetData(const std::string& factionId);
  void SetHandle(DiplomacyDialog* dialog);
  void Show();

 private:
  Child<Button> btn_Main{this, ""};
  Child<Image> img_Icon{this, "Icon"};
  Child<Text> txt_Name{this, "Name"}, txt_Relation{this, "Relation"}, txt_Develop{this, "Develop"},
      txt_Ports{this, "Ports"}, txt_Value{this, "Value"};
};

class DiplomacyMgrWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/DiplomacyWidget";
  static DiplomacyMgrWidget* CreatMe(Object* parent);

  Ref<DiplomacyDialog> Handle;
  std::vector<Ref<DiplomacyInfoItem>> Items;

  void SetHandle(DiplomacyDialog* dialog);
  void RefreshShow();
  void OnClose();

 protected:
  void Init() override;

 private:
  void AddItem_(const std::string& factionId);

  Child<Object> ItemsFather{this, "root/List"}, choiceSpot_{this, "root/ChoiceSpot"};
  Child<Text> txt_Hint{this, "root/Hint"};
};

}  // namespace KeldSea
