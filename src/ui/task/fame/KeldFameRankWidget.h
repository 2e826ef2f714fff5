// The first page of the adjutant's report: the player's rank, what the next one needs and allows, and the
// figures of the force.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

class Row;

namespace KeldSea {

class KeldTalkChoice_Two;

class KeldFameRankWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Government/ForceRankWidget";
  static KeldFameRankWidget* CreatMe(Object* parent);

  SimpleCallback CloseCb, OutputCb;

  void RefreshInfo();
  void OnReturnClick();
  void OnOutputClick();

 private:
  void ShowFame_(const Row& rank, const Row* next);  // no next one at the top
  void ShowForce_(const Row& rank);
  void ShowFigure_(const char* name, const std::string& text);

  Ref<KeldTalkChoice_Two> choice_;
  Child<Text> txt_Rank{this, "root/Board/Details/Fame/rank"},
      txt_Tasks{this, "root/Board/Details/Fame/num/num"}, txt_Fame{this, "root/Board/Details/Fame/fame"};
  Child<Image> img_Icon{this, "root/Board/Details/Fame/icon"},
      sld_Fame{this, "root/Board/Details/Fame/Slide/Slider"};
  Child<Object> go_Upgrade{this, "root/Board/Details/Fame/UpGradeBG"},
      go_Max{this, "root/Board/Details/Fame/Max"},
      ts_Office{this, "root/Board/Details/Fame/UpGradeBG/NextLv/Gov"},
      ts_Ports{this, "root/Board/Details/Fame/UpGradeBG/NextLv/Force"},
      figures_{this, "root/Board/Details/Grid"}, choiceSpot_{this, "root/Board/ChoicePos"};
};

}  // namespace KeldSea
