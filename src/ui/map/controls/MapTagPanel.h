// Which picture a new mark gets.
#pragma once

#include "ui/map/controls/MapControlPanel.h"
#include "ui/map/controls/MapTagBtn.h"

namespace KeldSea {

class MapTagPanel : public MapControlPanel {  // its close button is "cancel"
 public:
  using KeldPanelBase::Init;
  void Init(const std::string& tagId, bool isShowDel);
  void SetPanelPos(bool isUp);
  void OnTagBtnClick(const std::string& id);

  std::string CurTagType;
  bool IsShowDel = false;
  std::vector<Ref<MapTagBtn>> mapTagBtns;
  SimpleCallback DleCb;
  SimpleCallback_String OkCb, ChangeCb;

 private:
  Child<Object> tags_{this, "root/Tags"};
  Child<Button> btn_Delete{this, "root/Buttons/DeleteBtn"};
  Child<Button> btn_Ok{this, "root/Buttons/OkBtn"};
};

}  // namespace KeldSea
