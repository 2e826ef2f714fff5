// The sheet on which something of a sailor's rises for a price: what the ability, skill, troop and star
// sheets share. The button can always be pressed; grey, it says what is missing.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/sailor/SailorCosts.h"

namespace KeldSea {

class KeldSailorData;
class SailorAbilityData;

class SailorUpPanel : public KeldPanelBase {
 public:
  using Sailor = Shared<KeldSailorData>;
  using Ability = Shared<SailorAbilityData>;

  virtual void RefreshInfo() = 0;
  void OnReturnClick();
  void SetLvUpBtnActive(bool shown) { btn_Ok->object()->SetActive(shown); }

  Sailor SailorData;
  SimpleCallback ExitCb;  // after it has closed
  SailorCosts CostList;

 protected:
  using KeldPanelBase::Init;
  void Open_(const Sailor& sailor, SimpleCallback exitCb, SimpleCallback onUp);
  // No needs: there is nothing more to reach.
  void ShowPrice_(const Dic<std::string, int>& needs, const std::string& note, bool ready);
  void Celebrate_() { rise_->Play("Rise"); }
  // Parts of the sheet, by their path on it.
  Object* Part_(const std::string& path) const;
  Text& Line_(const std::string& path) const { return *Part_(path)->Get<Text>(); }
  void ShowPart_(const std::string& path, bool on) const { Part_(path)->SetActive(on); }

 private:
  Child<Button> btn_Cancel{this, "root/Popup/BG/Layout/Button_Cancel"},
      btn_Ok{this, "root/Popup/BG/Layout/Button_Ok"};
  Child<Object> ts_Cost{this, "root/Popup/BG/Cost/Items"}, go_LvMax{this, "root/Popup/BG/Cost/Max"};
  Child<Text> txt_Note{this, "root/Popup/BG/Cost/Note"};
  Child<Animator> rise_{this, "root/Popup/BG/Rise"};
};

// A skill or a troop: both rise by the same table.
class SailorSkillUpPanel : public SailorUpPanel {
 public:
  void Init(const Sailor& sailor, const Ability& skill, SimpleCallback exitCb);
  void OnSkillUpClick();

  Ability AbiData;

 protected:
  using SailorUpPanel::Init;
  void ShowSkillPrice_();
  virtual const char* LvLimitHint_() const = 0;
};

}  // namespace KeldSea
