// A spot of open sea: set a mark there, or a course.
#pragma once

#include "ui/map/controls/MapControlPanel.h"

namespace KeldSea {

class MapPosControlPanel : public MapControlPanel {
 public:
  Vector2 ClickPos;  // on the sea
  SimpleCallbackOf<Vector2> MarkCb, NavCb;
  void RefreshData(Vector2 pos);

 protected:
  void Init() override;

 private:
  Child<Text> txt_Pos{this, "root/Pos"};
  Child<Button> btn_Mark{this, "root/Buttons/MarkBtn"};
  Child<Button> btn_Nav{this, "root/Buttons/NaviBtn"};
};

}  // namespace KeldSea
