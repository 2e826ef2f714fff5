// The second mode's way in: a new game, or the cloud save with its summary.
#pragma once

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldLoginSelectPanel : public KeldPanelBase {
 public:
  static constexpr const char* NewGameStr = "传奇的伊始";
  static constexpr const char* LoadGameStr = "继续冒险";

  void ShowNewGame(SimpleCallback cb);
  void ShowLoadGame(SimpleCallback cb);
  void ShowSaveInfo();
  void SetClickAction(SimpleCallback cb) { ClickCb = std::move(cb); }

 protected:
  void Init() override;

 private:
  void Show_(bool save, const char* label, SimpleCallback cb);

  Child<Text> txt_Date{this, "root/Save/Auto/AutoSave/InfoArea/Num/Text"};
  Child<Text> txt_Port{this, "root/Save/Auto/AutoSave/InfoArea/Location/Text"};
  Child<Text> txt_Sea{this, "root/Save/Auto/AutoSave/InfoArea/Sea/Text"};
  Child<Text> txt_Task{this, "root/Save/Auto/AutoSave/InfoArea/MainTask/Text"};
  Child<Object> go_Save{this, "root/Save"};
  Child<Object> go_NewGame{this, "root/NewGame"};
  Child<Button> btn_Game{this, "root/GameBtn"};
  Child<Text> txt_Btn{this, "root/GameBtn/Text"};
  SimpleCallback ClickCb;
};

}  // namespace KeldSea
