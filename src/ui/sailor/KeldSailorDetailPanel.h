// One sailor, whole: card, words, three abilities, skills and troop. What its buttons do is the business of a
// mode (SailorDetailMods.h): the player's own sailors rise here, others are looked at, chosen, or made out of
// word of them.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/sailor/SailorCosts.h"

namespace KeldSea {

class KeldAtlasSailorWidget;
class KeldSailorAbilityWidget;
class KeldSailorAdditionInfoWidget;
class KeldSailorData;
class RedDotControl;
class SailorAbilityData;
class SailorDetailModBase;

enum class SailorDetailModType { Normal = 0, Frag = 1, Select = 2, Preview = 3 };

class KeldSailorDetailPanel : public KeldPanelBase {
 public:
  using Sailor = Shared<KeldSailorData>;
  static constexpr const char *MidButtonKey_Merge = "MidButtonKey_Merge",
                              *MidButtonKey_Select = "MidButtonKey_Select",
                              *MidButtonKey_LvUp = "MidButtonKey_LvUp",
                              *MidButtonKey_StarUp = "MidButtonKey_StarUp",
                              *MidButtonKey_Max = "MidButtonKey_Max";

  // The opener sets its callbacks afterwards.
  void InitMod(const std::string& id, SailorDetailModType type);
  void Show();
  void SetMidBtn(const std::string& key, bool interactable);
  void OnMidClick();
  void OnExit();
  void OnSelect();
  void RefreshExit();  // the collection has changed
  void OnSailorBtnClick(KeldAtlasSailorWidget*);
  void Celebrate() { rise_->Play("Rise"); }
  void ForceClickMid() { OnMidClick(); }
  Object* GetMidBtnTs() const { return btn_Mid->object(); }

  std::string SailorId, MidBtnKey;
  Shared<SailorDetailModBase> Mod;
  Ref<KeldAtlasSailorWidget> SailorBtn;
  Ref<KeldSailorAdditionInfoWidget> AdditionInfo;
  std::vector<Ref<KeldSailorAbilityWidget>> AbiList;
  SailorCosts CostList;
  SimpleCallback CloseCb, RefreshSailorCb;
  SimpleCallbackOf<const Sailor&> SelectCb;

  // The parts that the modes fill.
  Child<Object> go_LevelUp{this, "root/LevelUp"}, go_Arrow{this, "root/LevelUp/Lv/arrow"},
      go_Frag{this, "root/LevelUp/Frag"}, ts_Cost{this, "root/LevelUp/Cost"},
      go_Max{this, "root/LevelUp/Cost/Max"}, go_CostFrag{this, "root/LevelUp/Cost/Frag"};
  Child<Text> txt_Cur{this, "root/LevelUp/Lv/Cur"}, txt_Next{this, "root/LevelUp/Lv/arrow/Next"},
      txt_FragName{this, "root/LevelUp/Frag/Name"}, txt_FragNum{this, "root/LevelUp/Frag/Num"},
      txt_CostFrag{this, "root/LevelUp/Cost/Frag"};
  Child<Button> btn_SeaSkill{this, "root/Skills/SeaSkill"}, btn_LandSkill{this, "root/Skills/LandSkill"},
      btn_LandTroop{this, "root/Skills/LandTroop"}, btn_Mid{this, "root/MidBtn"},
      btn_Change{this, "root/ChangeBtn"}, btn_Dismiss{this, "root/DismissBtn"};

 protected:
  using KeldPanelBase::Init;
  void Init() override;

 private:
  void CreatInfoWidget_();
  void GiveRoom_(const KeldSailorData& sailor);
  Child<Object> foot_{this, "root/page/foot"}, cardSpot_{this, "root/page/foot/CardSpot"},
      info_{this, "root/Info"}, skills_{this, "root/Skills"}, slots_{this, "root/Abilities"},
      sheet_{this, "Addition"};
  Child<Text> txt_Info{this, "root/Info/Text"};
  Child<Button> btn_Return{this, "BackBtn"}, btn_Bonus{this, "root/BonusBtn"};
  Child<Animator> rise_{this, "root/Rise"};
};

}  // namespace KeldSea
