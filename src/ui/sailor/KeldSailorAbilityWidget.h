// One of a sailor's three abilities: what it does, what it is worth now and a level later, and whether it can
// rise.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorData;
class RedDotControl;
class SailorAbilityData;

class KeldSailorAbilityWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/SailorStatus/AbilityWidget";
  using Sailor = Shared<KeldSailorData>;

  static KeldSailorAbilityWidget* CreatMe(Object* parent, const Sailor& sailor, int slot);
  void RefreshInfo();
  void RefreshPreviewInfo();  // nothing here can be raised
  void RefreshRedDot();
  void ShowEmpty();
  void ShowInfo(const SailorAbilityData& ability);
  void ShowPreviewInfo(const SailorAbilityData& ability);
  bool CheckRedDot();
  void OnClick() { ClickCb(AbiIndex); }

  int AbiIndex = 0;  // the slot, 1 to 3
  Sailor SailorData;
  SimpleCallbackOf<int> ClickCb;
  Ref<RedDotControl> RedDot;

 private:
  bool IsEmpty_() const;
  void Show_(const SailorAbilityData& ability, bool canRise, const std::string& condition, bool showNext);
  Child<Button> btn_{this, ""};
  Child<Object> empty_{this, "Empty"}, info_{this, "Info"}, lock_{this, "Lock"}, up_{this, "Info/Up"},
      details_{this, "Info/Details"}, arrow_{this, "Info/Values/arrow"}, dot_{this, "Dot"};
  Child<Text> txt_Empty{this, "Empty/Text"}, txt_Name{this, "Info/Name"}, txt_Level{this, "Info/Level/Text"},
      txt_Need{this, "Info/Need"}, txt_Status{this, "Info/Values/Status"}, txt_Info{this, "Info/Des"},
      txt_Cur{this, "Info/Values/Cur"}, txt_Next{this, "Info/Values/arrow/Next"};
};

}  // namespace KeldSea
