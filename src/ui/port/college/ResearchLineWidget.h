// The discovery that the college is studying, with the time that is left. It follows the real clock and hides
// itself while nothing is studied.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class ResearchLineWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/College/ResearchInfo";
  static ResearchLineWidget* CreatMe(Object* parent);
  void Show();
  void OnSecondRefresh() { Show(); }

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  Child<Image> img_Icon{this, "Icon"}, sld_Progress{this, "Progress/fill"};
  Child<Text> txt_Name{this, "Name"}, txt_Rank{this, "Rank"}, txt_Time{this, "Progress/Time"};
};

}  // namespace KeldSea
