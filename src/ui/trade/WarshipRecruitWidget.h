// The card on which the player chooses how many sailors a war fleet is to have, and sees what the new ones
// cost. The purse is read once, when the card opens.
#pragma once

#include "engine/base/Shared.h"
#include "ui/framework/widgets/AmountSheet.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldTalkChoice_Two;

class WarshipRecruitWidget : public AmountSheet {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Warship/WarGetSailorPanel";
  static WarshipRecruitWidget* CreatMe(Object* parent, const Shared<KeldBattleTeamData>& teamData);

  int MinSailorCount = 0, MaxSailorCount = 0, NeedSailor = 0;
  int GoldCount = 0, SilverCount = 0;
  SimpleCallback CancelCb;
  SimpleCallback_Int RecruitCb;  // how many are new

  void OnCancel() { CancelCb(); }
  void OnRecruit() { RecruitCb(Amount() - MinSailorCount); }
  void FTUESetMax() { OnSliderChange(static_cast<float>(MaxSailorCount)); }
  Object* GetBtnConfirmPos() const;

 private:
  void Open_(const KeldBattleTeamData& team);
  void ShowSlider() override;

  Child<Text> txt_Own{this, "root/InfoAera/OwnArmy/Value"}, txt_Need{this, "root/InfoAera/NeedArmy/Value"},
      txt_Gold{this, "root/InfoAera/NeedCoin/Value"}, txt_Silver{this, "root/InfoAera/NeedRes/Value"};
  Child<Object> choiceSpot_{this, "root/Choice"};
  Ref<KeldTalkChoice_Two> choice_;
};

}  // namespace KeldSea
