// The choice between the two games; a picture slides over when it changes.
#pragma once

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

enum class KeldSelectMod { ModKeld = 0, ModSea = 1 };

class SelectModPanel : public KeldPanelBase {
 public:
  static constexpr const char* Anim_ToKeld = "Up";
  static constexpr const char* Anim_ToSea = "Next";

  KeldSelectMod CurMod = KeldSelectMod::ModKeld;
  SimpleCallback ModSeaCb, ModKeldCb;

  void ShowSelectMod();
  void ChangeSelectMod(KeldSelectMod mod);  // locked until the picture stands
  void ConfirmClick();

 protected:
  void Init() override;

 private:
  void SetInteractable_(bool on);
  void ShowMarks_();

  Child<Button> btn_Sea{this, "root/Btn/FolvarStartBtn"};
  Child<Object> go_SeaChoiced{this, "root/Btn/FolvarStartBtn/Choiced"};
  Child<Button> btn_Keld{this, "root/Btn/KeldStartBtn"};
  Child<Object> go_KeldChoiced{this, "root/Btn/KeldStartBtn/Choiced"};
  Child<Button> btn_Confirm{this, "root/GameStartBtn"};
  Child<Animator> Anim{this, ""};
};

}  // namespace KeldSea
