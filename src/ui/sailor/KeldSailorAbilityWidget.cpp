#include "ui/sailor/KeldSailorAbilityWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const char* const AbilityLevelStr = "{0}阶";
static const char* const AbiUpStr = "海员{0}级可强化";
static const Dic<int, std::string> EmptyAbiStr{{2, "蓝色及以上品质海员专属能力位"},
                                               {3, "紫色及以上品质海员专属能力位"}};
static const Dic<std::string, std::string> ClassIcons{{KeldConfig::SailorAbil_SeaAbi, "Sail"},
                                                      {KeldConfig::SailorAbil_LandAbi, "Land"},
                                                      {KeldConfig::SailorAbil_TradeAbi, "Trade"}};
static const MadeFrom<KeldSailorAbilityWidget> madeKeldSailorAbilityWidget{KeldSailorAbilityWidget::Res};

KeldSailorAbilityWidget* KeldSailorAbilityWidget::CreatMe(Object* parent, const Sailor& sailor, int slot) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSailorAbilityWidget>(Res, parent);
  widget->SailorData = sailor;
  widget->AbiIndex = slot;
  widget->btn_->SetClick({widget, &KeldSailorAbilityWidget::OnClick});
  widget->RedDot =
      RedDotControl::CreatMe(widget->dot_.Get(), {widget, &KeldSailorAbilityWidget::CheckRedDot}, true);
  return widget;
}

bool KeldSailorAbilityWidget::IsEmpty_() const {
  return SailorData->cfg.Abi.Get(AbiIndex, "0") == "0";
}

void KeldSailorAbilityWidget::RefreshInfo() {
  if (IsEmpty_()) return ShowEmpty();
  ShowInfo(*SailorData->SailorAbillityDic.Get(AbiIndex));
}
void KeldSailorAbilityWidget::RefreshPreviewInfo() {
  if (IsEmpty_()) return ShowEmpty();
  ShowPreviewInfo(*SailorData->SailorAbillityDic.Get(AbiIndex));
}

void KeldSailorAbilityWidget::ShowEmpty() {
  info_->SetActive(false);
  lock_->SetActive(false);
  empty_->SetActive(true);
  txt_Empty->SetText(EmptyAbiStr.Get(AbiIndex));
  object()->GetOrAdd<AlphaGroup>()->SetTouchable(false);
}

void KeldSailorAbilityWidget::ShowInfo(const SailorAbilityData& ability) {
  bool canRise = ability.Lv < KeldConfig::SailorAbilMaxLv && ability.CanLevelUp();
  bool waits = ability.Lv < KeldConfig::SailorAbilMaxLv && !canRise;
  Show_(ability, canRise, waits ? Format(AbiUpStr, KeldConfig::SailorAbiLvNeedDic.Get(ability.Lv + 1)) : "",
        SailorData->lv < KeldConfig::SailorMaxLv);
}
void KeldSailorAbilityWidget::ShowPreviewInfo(const SailorAbilityData& ability) {
  Show_(ability, false, "", false);
}

void KeldSailorAbilityWidget::Show_(const SailorAbilityData& ability, bool canRise,
                                    const std::string& condition, bool showNext) {
  empty_->SetActive(false);
  lock_->SetActive(false);
  info_->SetActive(true);
  details_->SetActive(!canRise);
  up_->SetActive(canRise);
  txt_Need->SetText(condition);
  txt_Name->SetText(ability.AbilName());
  txt_Level->SetText(Format(AbilityLevelStr, ability.Lv));
  txt_Info->SetText(KeldStrUtils::GetSailorAbilityInfo(ability, false));
  for (auto& [kind, icon] : ClassIcons) info_->Find(icon)->SetActive(ability.CheckClass(kind));

  bool hasValue = ability.AbilType() == KeldConfig::SailorAbil_Normal;  // skills have none
  txt_Status->SetText(hasValue ? KeldConfig::KXAbiCfg[ability.Id].Str("status") : "");
  txt_Cur->object()->SetActive(hasValue);
  arrow_->SetActive(hasValue && showNext);
  if (!hasValue) return;
  auto value = [&](int level) {
    return KeldAbilityCalculator::GetAbilityValueStr(
        KeldAbilityCalculator::GetAbilityValue(ability.Id, ability.Lv, level), ability.Id);
  };
  txt_Cur->SetText(value(SailorData->lv));
  if (showNext) txt_Next->SetText(value(SailorData->lv + 1));
}

void KeldSailorAbilityWidget::RefreshRedDot() {
  RedDot->RefreshShow();
}

bool KeldSailorAbilityWidget::CheckRedDot() {
  return !IsEmpty_() &&
         KeldSailorProgressMgr::CheckSailorPerkUp(SailorData, SailorData->SailorAbillityDic.Get(AbiIndex));
}

}  // namespace KeldSea
