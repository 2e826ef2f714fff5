#include "ui/sailor/KeldSailorSkillPreviewPanel.h"

#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/sailor/SkillText.h"

namespace KeldSea {

static const MadeFrom<KeldSailorSkillPreviewPanel> madeKeldSailorSkillPreviewPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorSkillInfoPreview"};

void KeldSailorSkillPreviewPanel::Init(const Shared<SailorAbilityData>& skill, SimpleCallback exitCb) {
  AbilityData = skill;
  ExitCb = std::move(exitCb);
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &KeldSailorSkillPreviewPanel::OnReturnClick});
  SkillText text(skill->AbilType(), skill->Id);
  if (!text) return;
  txt_Title->SetText(text.Title());
  txt_Name->SetText(text.Name());
  txt_Level->SetText(ToText(skill->Lv) + KeldStrConfig::SailorSkillLV);
  txt_Info->SetText(KeldStrUtils::GetSailorAbilityInfo(*skill, false));
  txt_Cool->SetText(text.Cooldown());
  txt_Pow->SetText(text.Power());
}

void KeldSailorSkillPreviewPanel::OnReturnClick() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
