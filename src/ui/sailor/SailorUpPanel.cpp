#include "ui/sailor/SailorUpPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const char* const LvMaxHint = "已到达等级上限，无法继续升级。";
static const char* const LackMatsHint = "材料不足，无法继续升级。";
static const char* const NeedLvStr = "<color=#FF0000>需要海员达到{0}级</color>";

void SailorUpPanel::Open_(const Sailor& sailor, SimpleCallback exitCb, SimpleCallback onUp) {
  SailorData = sailor;
  ExitCb = std::move(exitCb);
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &SailorUpPanel::OnReturnClick});
  btn_Ok->SetClick(std::move(onUp));
  btn_Ok->SetSingle(true);
  RefreshInfo();
}

Object* SailorUpPanel::Part_(const std::string& path) const {
  return object()->Find("root/Popup/BG/" + path);
}

void SailorUpPanel::OnReturnClick() {
  Kill();
  ExitCb();
}

void SailorUpPanel::ShowPrice_(const Dic<std::string, int>& needs, const std::string& note, bool ready) {
  CostList.Show(ts_Cost.Get(), needs, SailorData->id);
  go_LvMax->SetActive(needs.Empty());
  txt_Note->SetText(note);
  SailorCosts::Dress(*btn_Ok, ready);
}

void SailorSkillUpPanel::Init(const Sailor& sailor, const Ability& skill, SimpleCallback exitCb) {
  AbiData = skill;
  Open_(sailor, std::move(exitCb), {this, &SailorSkillUpPanel::OnSkillUpClick});
}

void SailorSkillUpPanel::ShowSkillPrice_() {
  if (AbiData->Lv >= KeldConfig::SailorSkillMaxLv) return ShowPrice_({}, "", false);
  auto needs = KeldSailorProgressMgr::GetSailorSkillUpNeeds(AbiData);
  ShowPrice_(
      {{KeldConfig::GoldID, KeldSailorProgressMgr::GetSailorSkillUpGoldNeeds(AbiData)},
       {needs[0], ParseInt(needs[1])}},
      AbiData->CanLevelUp() ? "" : Format(NeedLvStr, KeldConfig::SailorSkillLvNeedDic.Get(AbiData->Lv + 1)),
      KeldSailorProgressMgr::CheckSailorSkillUp(SailorData, AbiData));
}

void SailorSkillUpPanel::OnSkillUpClick() {
  if (AbiData->Lv >= KeldConfig::SailorSkillMaxLv) return KeldUIManager::FloatingHint(LvMaxHint);
  if (!AbiData->CanLevelUp())
    return KeldUIManager::FloatingHint(
        Format(LvLimitHint_(), KeldConfig::SailorSkillLvNeedDic.Get(AbiData->Lv + 1)));
  if (!KeldSailorProgressMgr::CheckSailorSkillUp(SailorData, AbiData))
    return KeldUIManager::FloatingHint(LackMatsHint);
  KeldSailorProgressMgr::SailorSkillUp(SailorData, AbiData);
  RefreshInfo();
  Celebrate_();
}

}  // namespace KeldSea
