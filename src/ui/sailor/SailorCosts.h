// What the screens that raise a sailor share: the price in a row, green where the player has enough and else
// red, and the look of a button that cannot do its work yet.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class SailorCosts {
 public:
  static constexpr const char* GrayBtn = "Sprite/KeldSea/UI/Common/Btn_MainButton_Gray";
  static constexpr const char* ReadyBtn = "Sprite/KeldSea/UI/Common/Btn_MainButton_Orange";

  void Clear();
  // Positive amounts. Material "2015" is word of that sailor.
  void Show(Object* row, const Dic<std::string, int>& needs, const std::string& sailorId);
  static void Dress(Button& button,
                    bool ready);  // it can be pressed either way, and then says what is missing

 private:
  std::vector<Ref<ViewObjBase>> items_;
};

}  // namespace KeldSea
