// A button that unfolds a board of choices, and calls back with the key of the chosen one.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldFilterBtn : public ViewObjBase {
 public:
  static KeldFilterBtn* CreatMe(Object* parent, const std::string& key, const std::string& name);
  void SetHighLight(bool on);
  std::string GetName() const { return txt_Button->GetText(); }

  std::string FilterKey;
  SimpleCallbackOf<KeldFilterBtn*> ClickCb;

 private:
  void OnClick() { ClickCb(this); }
  Child<Button> btn_Main{this, ""};
  Child<Image> img_BG{this, ""};
  Child<Text> txt_Button{this, "Text"};
};

class KeldFilterWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Filter/KeldFilterWidget";
  // fDic: key to label, in the order of the buttons. The first is chosen, without a call.
  static KeldFilterWidget* CreatMe(Object* parent, const Dic<std::string, std::string>& fDic,
                                   SimpleCallback_String cb);
  void SetBoardPos(bool isLeft);
  void ResetFilter();  // the first again, folded, without a call
  void ShowCur() { FilterCb(CurKey); }
  void OnMainBtnClick() { Unfold(!ts_Root->ActiveSelf()); }
  void OnMaskClick() { Unfold(false); }
  void OnBtnSelect(KeldFilterBtn* btn);

  std::string CurKey;
  std::vector<Ref<KeldFilterBtn>> BtnList;

 private:
  void Choose(KeldFilterBtn* btn);
  void Unfold(bool on);
  Child<Button> btn_Main{this, "Btn"};
  Child<Button> btn_Mask{this, "FilterMask"};
  Child<Text> txt_CurText{this, "Btn/Text"};
  Child<Object> ts_Root{this, "FilterBoard"};
  Child<Object> left_{this, "LeftPos"};
  Child<Object> right_{this, "RightPos"};
  SimpleCallback_String FilterCb;
};

}  // namespace KeldSea
