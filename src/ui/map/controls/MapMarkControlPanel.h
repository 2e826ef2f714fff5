// One of the player's marks: sail there, give it another picture, take it away.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/map/controls/MapControlPanel.h"
#include "ui/map/controls/MapTagBtn.h"

namespace KeldSea {

class MarkData;

class MapMarkControlPanel : public MapControlPanel {
 public:
  using MarkCallback = SimpleCallbackOf<const Shared<MarkData>&>;
  using KeldPanelBase::Init;
  void Init(const Shared<MarkData>& mark);
  void OnTagBtnClick(const std::string& id);  // changes the mark at once

  Shared<MarkData> markData;
  std::string CurTagType;
  std::vector<Ref<MapTagBtn>> mapTagBtns;
  SimpleCallback_String ChangeIconCb;
  MarkCallback DeleteCb, NavCb;

 private:
  void InitShow_();
  Child<Image> img_Icon{this, "root/Icon"};
  Child<Text> txt_Pos{this, "root/Pos"};
  Child<Object> tags_{this, "root/Tags"};
  Child<Button> btn_Delete{this, "root/Buttons/DeleteBtn"};
  Child<Button> btn_Nav{this, "root/Buttons/NaviBtn"};
};

}  // namespace KeldSea
