#include "ui/sailor/KeldSailorAbilityPreviewPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldAbilityCalculator.h"
#include "game/fleet/KeldSailorData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const MadeFrom<KeldSailorAbilityPreviewPanel> madeKeldSailorAbilityPreviewPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorAbilityPreview"};

void KeldSailorAbilityPreviewPanel::Init(const Shared<SailorAbilityData>& ability, SimpleCallback exitCb) {
  AbilityData = ability;
  ExitCb = std::move(exitCb);
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &KeldSailorAbilityPreviewPanel::OnReturnClick});
  RefreshInfo();
}

// The value is that of a beginner, whoever has the ability.
void KeldSailorAbilityPreviewPanel::RefreshInfo() {
  auto& id = AbilityData->Id;
  txt_Name->SetText(AbilityData->AbilName());
  txt_Level->SetText(ToText(AbilityData->Lv) + KeldStrConfig::SailorSkillLV);
  txt_Status->SetText(KeldConfig::KXAbiCfg[id].Str("status"));
  txt_Value->SetText(
      KeldAbilityCalculator::GetAbilityValueStr(KeldAbilityCalculator::GetAbilityValue(id, 1, 1), id));
  txt_Info->SetText(KeldStrUtils::GetSailorAbilityInfo(*AbilityData, false));
}

void KeldSailorAbilityPreviewPanel::OnReturnClick() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
