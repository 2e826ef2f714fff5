#include "battle/land/ui/LandBattleStartPanel.h"

namespace KeldSea {

static const char* const StartPanelRes = "Prefab/KeldSeaMod/UI/LandExplore/LandBattleStart";
static const MadeFrom<LandBattleStartPanel> startPanelMade{StartPanelRes};

LandBattleStartPanel* LandBattleStartPanel::CreateMe(Object* parent) {
  return CreateObjBinding<LandBattleStartPanel>(StartPanelRes, parent);
}

void LandBattleStartPanel::Init() {
  btn_Check->SetClick({this, [this] { BtnCallbackDic.Run("OnCheck"); }});
  btn_Start->SetClick({this, [this] { BtnCallbackDic.Run("OnStart"); }});
  btn_SetTeam->SetClick({this, [this] { BtnCallbackDic.Run("OnEditor"); }});
  go_Mask->SetActive(false);
}

void LandBattleStartPanel::RegisterBtnCallback(const std::string& btnKey, SimpleCallback cb) {
  BtnCallbackDic.Register(btnKey, std::move(cb));
}

void LandBattleStartPanel::Focus_(const char* checkText) {
  btn_Start->object()->SetActive(true);
  txt_CheckTxt->SetText(checkText);
}

void LandBattleStartPanel::SetBtnEnable(bool bo) {
  btn_Check->SetEnabled(bo);
  btn_Start->SetEnabled(bo);
}

void LandBattleStartPanel::Fade_(bool in) {
  Tween::Alpha(object(), in ? 1 : 0, 0.5f);
  SetBtnEnable(in);
  go_Mask->SetActive(!in);
}

}  // namespace KeldSea
