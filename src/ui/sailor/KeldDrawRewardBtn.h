// What a draw gave: a sailor in person, or word of one.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/GachaSailorData.h"

namespace KeldSea {

class KeldDrawRewardBtn : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/DrawSailor/DrawItemBtn";
  static KeldDrawRewardBtn* CreatMe(Object* spot, const GachaSailorData& result);
  using ViewObjBase::Init;
  void Init(const GachaSailorData& result);
  void Show() { RewardData.UltraMax ? ShowRoleCard() : ShowRewardIcon(); }
  void ShowRoleCard();
  void ShowRewardIcon();
  void SetConvert();  // once it has been shown, its fragments turn into essence
  void SetClickActive(bool on) { btn_Icon->SetInteractable(on); }
  void SetTextShow(bool on) { txt_->object()->SetActive(on); }
  void SetCallback(SimpleCallbackOf<const GachaSailorData&> cb) { ClickCallback = std::move(cb); }
  void OnClick() { ClickCallback(RewardData); }

  Ref<Animator> Anim;
  GachaSailorData RewardData;
  SimpleCallbackOf<const GachaSailorData&> ClickCallback;

 private:
  Object* MakeArt_(const std::string& path, const std::string& rare);
  void PlayConvert_();
  Child<Object> spot_{this, "Icon"};
  Child<Button> btn_Icon{this, "Button"};
  Child<Text> txt_{this, "Text"};
};

}  // namespace KeldSea
