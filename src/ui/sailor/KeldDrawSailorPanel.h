// Finds one sailor or ten for carrots; the first of every half day comes for nothing.
#pragma once

#include <string>
#include <vector>

#include "ui/framework/widgets/RedDot.h"
#include "ui/sailor/DrawScreenBase.h"

namespace KeldSea {

class KeldDrawResultPanel;

class KeldDrawSailorPanel : public DrawScreenBase {
 public:
  void Show() override;
  static bool CheckCondtion();
  static bool UseMats(int count);  // false: there are too few, and the player has been told
  void DrawOne();
  void DrawTen();
  void DrawOneAgain();
  void DrawTenAgain();
  void DrawTenQuit() { DrawSailorQuit(); }
  void OnConvertClick();
  void ChangeConvert(const std::string& text);
  void ConvertQuit() { btn_Convert->SetInteractable(true); }

  Ref<KeldDrawResultPanel> TenDrawPanel;
  Ref<RedDotControl> FreeRedDot;

 protected:
  void Init() override;

 private:
  using Results = std::vector<GachaSailorData>;
  static Results GrantTen_();
  void ShowTen_(const Results& results);
  Child<Button> btn_One{this, "root/OneBtn"}, btn_Ten{this, "root/TenBtn"},
      btn_Convert{this, "root/ConvertBtn"};
  Child<Text> txt_One{this, "root/OneBtn/cost/num"}, txt_Ten{this, "root/TenBtn/cost/num"},
      txt_Free{this, "root/FreeTime"};
  Child<Object> on_{this, "root/ConvertBtn/Text/ON"}, off_{this, "root/ConvertBtn/Text/OFF"},
      convertSpot_{this, "root/ConvertPos"}, dot_{this, "root/OneBtn/RedDot"};
};

}  // namespace KeldSea
