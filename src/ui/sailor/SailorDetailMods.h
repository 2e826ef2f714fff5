// What a sailor's sheet is for: raising one's own (Normal), making one out of what has been heard of them
// (Frag), looking (Preview), or choosing (Select). The sheet passes every press on to its mode.
#pragma once

#include <memory>

#include "engine/base/Held.h"
#include "engine/base/Shared.h"
#include "ui/sailor/KeldSailorDetailPanel.h"

namespace KeldSea {

class SailorDetailModBase : public Held {
 public:
  using Sailor = Shared<KeldSailorData>;
  using Ability = Shared<SailorAbilityData>;

  Ref<KeldSailorDetailPanel> Host;

  virtual void InitMod() {}
  virtual Sailor GetSailorData() const;  // a fresh record of one who is not owned
  virtual void Show() {}
  virtual void ShowSeaSkillInfo() {}
  virtual void ShowLandSkillInfo() {}
  virtual void ShowLandTroopInfo() {}
  virtual void OnAbiWidgetClick(int) {}
  virtual void OnResolve() {}
  virtual void OnConvert() {}
  virtual void OnMerge() {}
  virtual void OnLevelUp() {}
  virtual void OnStarUp() {}

 protected:
  void RefreshSkillInfo_(const Sailor& sailor);
  void ShowFragInfo_();
  void ConvertFrags_();
  Ability AbilityIn_(const Sailor& sailor, int slot) const;  // with an error line when there is none
};

class SailorDetailMod_Normal : public SailorDetailModBase {
 public:
  void InitMod() override;
  void Show() override;
  void ShowSeaSkillInfo() override;
  void ShowLandSkillInfo() override;
  void ShowLandTroopInfo() override;
  void OnAbiWidgetClick(int slot) override;
  void OnResolve() override;
  void OnConvert() override { ConvertFrags_(); }
  void OnLevelUp() override;
  void OnStarUp() override;
  bool CheckMidButtonDot();
  bool CheckSailorConvert() const;  // tells the player why not

 private:
  void OpenSkill_(const Ability& skill);
  void ShowLevelUpInfo_(const Sailor& sailor);
  SimpleCallback Redraw_() const { return {Host.Get(), &KeldSailorDetailPanel::Show}; }
  Ref<RedDotControl> midDot_;
};

class SailorDetailMod_Preview : public SailorDetailModBase {
 public:
  void InitMod() override;
  void Show() override;
  void ShowSeaSkillInfo() override;
  void ShowLandSkillInfo() override;
  void ShowLandTroopInfo() override;
  void OnAbiWidgetClick(int slot) override;

 private:
  void OpenSkill_(const Ability& skill);
};

class SailorDetailMod_Frag : public SailorDetailMod_Preview {
 public:
  void InitMod() override;
  void Show() override;
  void OnConvert() override { ConvertFrags_(); }
  void OnMerge() override;
  void RefreshExit() { Host->RefreshExit(); }
};

class SailorDetailMod_Select : public SailorDetailMod_Preview {
 public:
  void InitMod() override;
};

}  // namespace KeldSea
