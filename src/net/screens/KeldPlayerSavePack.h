// The cloud save's summary as a sheet: in the profile, and in the save keeper's dialog with his buttons below
// it.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldPlayerSavePack : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Common/Save";
  static KeldPlayerSavePack* CreatMe(Object* parent);
  Object* GetWidgetSpot() const { return WidgetSpot.Get(); }

 protected:
  void Init() override;

 private:
  Child<Text> txt_SaveTime{this, "Root/Auto/AutoSave/Title/Time"};
  Child<Text> txt_SaveGameTime{this, "Root/Auto/AutoSave/InfoArea/Num/Text"};
  Child<Text> txt_SavePort{this, "Root/Auto/AutoSave/InfoArea/Location/Text"};
  Child<Text> txt_SaveSea{this, "Root/Auto/AutoSave/InfoArea/Sea/Text"};
  Child<Text> txt_SaveTask{this, "Root/Auto/AutoSave/InfoArea/MainTask/Text"};
  Child<Object> WidgetSpot{this, "Root/WidgetSpot"};
};

}  // namespace KeldSea
