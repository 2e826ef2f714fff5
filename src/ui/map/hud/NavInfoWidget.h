// Where the fleet is bound, with a button to forget it.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class NavigationData;

class NavInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/UIWeighet/Navigator";
  static NavInfoWidget* CreatMe(Object* parent);
  SimpleCallback CancelCb;
  void Show(const NavigationData& data);

 protected:
  void Init() override;

 private:
  Child<Text> txt_Map{this, "Map"};
  Child<Text> txt_Port{this, "Port"};
  Child<Text> txt_Pos{this, "Pos"};
  Child<Button> btn_Cancel{this, "CancelBtn"};
};

}  // namespace KeldSea
