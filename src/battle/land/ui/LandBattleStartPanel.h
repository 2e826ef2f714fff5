// The buttons before a land battle: look at the enemy and back, change the formation, begin. They fade out
// while the camera moves.
#pragma once

#include <string>

#include "battle/land/ui/LandButtonTable.h"
#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class LandBattleStartPanel : public ViewObjBase {
 public:
  static LandBattleStartPanel* CreateMe(Object* parent);
  // "OnCheck", "OnStart" or "OnEditor".
  void RegisterBtnCallback(const std::string& btnKey, SimpleCallback cb);
  void SetFocusOnLeft() { Focus_("查看敌情"); }
  void SetFocusOnRight() { Focus_("返回"); }
  void SetBtnEnable(bool bo);  // not the editor's
  void DoFadeIn() { Fade_(true); }
  void DoFadeOut() { Fade_(false); }
  void SetUnviewable() { panel->SetAlpha(0); }
  Object* GetStartPos() const { return btn_Start->object(); }

 protected:
  void Init() override;

 private:
  void Focus_(const char* checkText);
  void Fade_(bool in);

  LandButtonTable BtnCallbackDic{"OnCheck", "OnStart", "OnEditor"};
  Child<AlphaGroup> panel{this, ""};
  Child<Button> btn_Check{this, "root/CheckBtn"}, btn_Start{this, "root/StartBtn"};
  Child<Button> btn_SetTeam{this, "root/EditBtn"};
  Child<Text> txt_CheckTxt{this, "root/CheckBtn/Text"};
  Child<Object> go_Mask{this, "root/Mask"};
};

}  // namespace KeldSea
