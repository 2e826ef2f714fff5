// Finds a sailor for gold, five times a day.
#pragma once

#include <string>

#include "ui/framework/widgets/RedDot.h"
#include "ui/sailor/DrawScreenBase.h"

namespace KeldSea {

class GoldDrawSailorPanel : public DrawScreenBase {
 public:
  void Show() override;
  static std::string GetTimeInfo();
  static bool CheckCondition();  // tells the player why not
  static GachaSailorData GoldDrawOne();
  void GoldDraw();
  void DrawOneSuccess();
  void DrawOneAgain();

  Ref<RedDotControl> reddot_Draw;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Draw{this, "root/DrawBtn"};
  Child<Text> txt_Cost{this, "root/DrawBtn/cost/num"}, txt_Time{this, "root/FreeTime"};
  Child<Object> dot_{this, "root/DrawBtn/RedDot"};
};

}  // namespace KeldSea
