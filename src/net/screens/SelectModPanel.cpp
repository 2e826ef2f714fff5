#include "net/screens/SelectModPanel.h"

namespace KeldSea {

static const MadeFrom<SelectModPanel> madeSelectModPanel{"Prefab/KeldSeaMod/UI/Login/ChoiceStory"};

void SelectModPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Sea->SetClick({this, &SelectModPanel::ChangeSelectMod, KeldSelectMod::ModSea});
  btn_Keld->SetClick({this, &SelectModPanel::ChangeSelectMod, KeldSelectMod::ModKeld});
  btn_Confirm->SetClick({this, &SelectModPanel::ConfirmClick});
  ShowSelectMod();
}

void SelectModPanel::SetInteractable_(bool on) {
  btn_Sea->SetInteractable(on);
  btn_Keld->SetInteractable(on);
  btn_Confirm->SetInteractable(on);
}

void SelectModPanel::ShowMarks_() {
  go_SeaChoiced->SetActive(CurMod == KeldSelectMod::ModSea);
  go_KeldChoiced->SetActive(CurMod == KeldSelectMod::ModKeld);
}

void SelectModPanel::ShowSelectMod() {
  SetInteractable_(true);
  ShowMarks_();
}

void SelectModPanel::ChangeSelectMod(KeldSelectMod mod) {
  if (mod == CurMod) return;
  CurMod = mod;
  SetInteractable_(false);
  ShowMarks_();
  const char* clip = mod == KeldSelectMod::ModSea ? Anim_ToSea : Anim_ToKeld;
  Anim->Play(clip);
  if (!ActionOnAnimEnd(Anim.Get(), clip, {this, &SelectModPanel::ShowSelectMod})) ShowSelectMod();
}

void SelectModPanel::ConfirmClick() {
  (CurMod == KeldSelectMod::ModSea ? ModSeaCb : ModKeldCb)();
}

}  // namespace KeldSea
