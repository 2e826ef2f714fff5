// Somebody new comes aboard: who they are, with a fanfare when it is the first time.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SailorAbilityData;

class KeldGetRoleInfoPanel : public KeldPanelBase {
 public:
  static constexpr const char *anim_GetGoldSailor = "GetGoldSailor", *anim_GetSSailor = "GetPurpleSailor",
                              *anim_GetSailor = "GetSailor";

  void InitGetRole(const std::string& id);  // the fanfare fits the rarity
  void InitGetSS(const std::string& id) { Arrive_(id, anim_GetGoldSailor); }
  void InitGetS(const std::string& id) { Arrive_(id, anim_GetSSailor); }
  void InitGetNormal(const std::string& id) { Arrive_(id, anim_GetSailor); }
  void InitNormal(const std::string& id, bool whole);  // only to look at
  void SetCallback(SimpleCallback cb) { ReturnCallback = std::move(cb); }
  void OnReturnClick();
  void OnRoleInfo();
  void ForceClickQuit() { OnReturnClick(); }
  Object* GetReturnBtn() const { return btn_Return->object(); }

  std::string RoleID;
  SimpleCallback ReturnCallback;  // after it has closed

 protected:
  void Init() override;

 private:
  void Arrive_(const std::string& id, const char* clip);
  void SetInfo_();
  void ShowAbilitys_(const std::vector<Shared<SailorAbilityData>>& abilities);
  Child<Text> txt_Rank{this, "root/Rank"}, txt_Name{this, "root/Name"}, txt_Info{this, "root/Info/Text"},
      txt_Sea{this, "root/Skills/Sea/Type"}, txt_Land{this, "root/Skills/Land/Type"},
      txt_Troop{this, "root/Skills/Troop/Type"};
  Child<Image> img_Role{this, "root/Role/Icon"}, img_Flash{this, "root/Role/Flash"},
      img_FlashBg{this, "root/Role/FlashBG"};
  Child<Object> whole_{this, "root/Role/HoleSailorBG"}, stars_{this, "root/Stars"},
      talents_{this, "root/Talents"};
  Child<Button> btn_Return{this, "root/CancelButton"}, btn_Detail{this, "root/DetailBtn"};
  Child<Animator> anim_{this, ""};
};

}  // namespace KeldSea
