#include "ui/sailor/SailorDetailMods.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"
#include "ui/sailor/KeldSailorAbilityPreviewPanel.h"
#include "ui/sailor/KeldSailorAbilityUpPanel.h"
#include "ui/sailor/KeldSailorAbilityWidget.h"
#include "ui/sailor/KeldSailorAdditionInfoWidget.h"
#include "ui/sailor/KeldSailorSkillPreviewPanel.h"
#include "ui/sailor/KeldSailorSkillUpPanel.h"
#include "ui/sailor/KeldSailorStarUpPanel.h"
#include "ui/sailor/KeldSailorTroopPanel.h"
#include "ui/sailor/KeldTroopUpPanel.h"
#include "ui/sailor/SailorConvertPanel.h"
#include "ui/sailor/SailorFragConvertPanel.h"

namespace KeldSea {

using Panel = KeldSailorDetailPanel;
using Mgr = KeldSailorProgressMgr;

static const char* const LevelStr = "等级{0}";
static const char* const StarStr = "{0}星";
static const char* const OccupySailorHint = "已上阵的海员不可转化";
static const char* const MainRoleConvertHint = "主角1级不可转化";
static const char* const MergeStr = "海员传闻证实";
static const char* const SailorMaxHint = "已到达角色等级上限";
static const char* const SailorLackHint = "材料不足，无法升级";
static const char* const StarMaxHint = "已到达角色星级上限";
static const char* const NoSkillStr = "无";

// --- What the modes share

SailorDetailModBase::Sailor SailorDetailModBase::GetSailorData() const {
  if (KeldPlayerRoleData::me->CheckOwnSailor(Host->SailorId))
    return KeldPlayerGameData::Me->GetMySailorData(Host->SailorId);
  return std::make_shared<KeldSailorData>(Host->SailorId);
}

static void ShowSkill(const Button& row, const SailorDetailModBase::Sailor& sailor,
                      const SailorDetailModBase::Ability& skill) {
  Object* tile = row.object();
  tile->Find<Text>("Type")->SetText(skill ? skill->AbilName() : NoSkillStr);
  tile->Find<Text>("Type/LV")->SetText(skill ? ToText(skill->Lv) + KeldStrConfig::SailorSkillLV : "");
  tile->Find("Lock")->SetActive(false);
  tile->Find("Upgrade")->SetActive(skill && skill->CanLevelUp());
  tile->Find("Detail")->SetActive(skill && !skill->CanLevelUp());
  tile->Find("RedDots")->SetActive(skill && Mgr::CheckSailorSkillUp(sailor, skill));
}

void SailorDetailModBase::RefreshSkillInfo_(const Sailor& sailor) {
  ShowSkill(*Host->btn_SeaSkill, sailor, sailor->SeaSkillAbi);
  ShowSkill(*Host->btn_LandSkill, sailor, sailor->LandSkillAbi);
  ShowSkill(*Host->btn_LandTroop, sailor, sailor->LandTroopAbi);
  Host->btn_LandTroop->object()->Find<Text>("Level/text")->SetText(ToText(sailor->lv));
}

// What the player has heard of the sailor, and the way to make essence of it.
void SailorDetailModBase::ShowFragInfo_() {
  int count = KeldPlayerRoleData::me->SailorMatCount(Host->SailorId);
  Host->btn_Change->object()->SetActive(count > 0);
  Host->go_Frag->SetActive(count > 0);
  Host->txt_FragName->SetText(KeldStrUtils::GetSailorFragNameStr(Host->SailorId));
  Host->txt_FragNum->SetText(ToText(count));
}

void SailorDetailModBase::ConvertFrags_() {
  if (KeldGameUtils::CheckEssFull(GetSailorData()->cfg.rare)) return;
  auto* panel = KeldUIManager::CreatePanel<SailorFragConvertPanel>(KeldUIManager::GetSceneUIRoot());
  if (!panel) return;
  panel->SetData(Host->SailorId);
  panel->QuitCb = {Host.Get(), &Panel::Show};
}

SailorDetailModBase::Ability SailorDetailModBase::AbilityIn_(const Sailor& sailor, int slot) const {
  auto ability = sailor->SailorAbillityDic.Get(slot);
  if (!ability) tLog::LogError("该海员在能力栏位不包含：" + ToText(slot));
  return ability;
}

// --- Normal: the player's own

void SailorDetailMod_Normal::InitMod() {
  Host->go_LevelUp->SetActive(true);
  for (auto* button : {&Host->btn_Change, &Host->btn_Mid, &Host->btn_Dismiss})
    (*button)->object()->SetActive(true);
  midDot_ = RedDotControl::CreatMe(Host->btn_Mid->object()->Find("RedDot"),
                                   {this, &SailorDetailMod_Normal::CheckMidButtonDot}, true);
}

bool SailorDetailMod_Normal::CheckMidButtonDot() {
  if (Host->MidBtnKey == Panel::MidButtonKey_LvUp) return Mgr::CheckSialorLvUp(GetSailorData());
  return Host->MidBtnKey == Panel::MidButtonKey_StarUp && Mgr::CheckSailorStarUp(GetSailorData());
}

void SailorDetailMod_Normal::Show() {
  auto sailor = GetSailorData();
  Host->AdditionInfo->SetData(sailor);
  ShowFragInfo_();
  RefreshSkillInfo_(sailor);
  for (auto& slot : Host->AbiList) {
    slot->RefreshInfo();
    slot->RefreshRedDot();
  }
  ShowLevelUpInfo_(sailor);
  midDot_->RefreshShow();
}

// Three materials leave room for the buttons only when they are smaller.
static void ShowCosts(Panel& host, const Dic<std::string, int>& needs, const std::string& sailorId) {
  host.ts_Cost->SetLocalScale(needs.Count() > 2 ? 0.68f : 0.88f);
  host.CostList.Show(host.ts_Cost.Get(), needs, sailorId);
}

void SailorDetailMod_Normal::ShowLevelUpInfo_(const Sailor& sailor) {
  Host->CostList.Clear();
  bool full = sailor->IsFullLv();
  Host->go_Max->SetActive(full);
  Host->go_Arrow->SetActive(!full);
  if (full) {
    Host->SetMidBtn(Panel::MidButtonKey_Max, false);
    Host->txt_Cur->SetText(Format(LevelStr, sailor->lv));
  } else if (sailor->CanStarUp()) {
    Host->SetMidBtn(Panel::MidButtonKey_StarUp, true);
    ShowCosts(*Host, Mgr::GetSailorStarUpNeedsDic(sailor->star + 1), sailor->id);
    Host->txt_Cur->SetText(Format(StarStr, sailor->star));
    Host->txt_Next->SetText(Format(StarStr, sailor->star + 1));
  } else if (sailor->CanLevelUp()) {
    Host->SetMidBtn(Panel::MidButtonKey_LvUp, true);
    ShowCosts(*Host, KeldGameUtils::ChangeUseMat(Mgr::GetSailorLvUpNeed(sailor->lv)), sailor->id);
    Host->txt_Cur->SetText(Format(LevelStr, sailor->lv));
    Host->txt_Next->SetText(Format(LevelStr, sailor->lv + 1));
  }
}

void SailorDetailMod_Normal::OnLevelUp() {
  auto sailor = GetSailorData();
  if (!sailor->CanLevelUp()) return KeldUIManager::FloatingHint(SailorMaxHint);
  if (!Mgr::CheckSialorLvUp(sailor)) return KeldUIManager::FloatingHint(SailorLackHint);
  Mgr::SailorLevelUp(sailor);
  Host->Show();
  Host->Celebrate();
}

void SailorDetailMod_Normal::OnStarUp() {
  auto sailor = GetSailorData();
  if (sailor->star >= sailor->MaxStar) return KeldUIManager::FloatingHint(StarMaxHint);
  if (auto* panel = KeldUIManager::CreatePanel<KeldSailorStarUpPanel>(Host->object()->Parent()))
    panel->Init(sailor, Redraw_());
}

void SailorDetailMod_Normal::OpenSkill_(const Ability& skill) {
  if (!skill) return;
  auto* panel = KeldUIManager::CreatePanel<KeldSailorSkillUpPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->Init(GetSailorData(), skill, Redraw_());
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
}
void SailorDetailMod_Normal::ShowSeaSkillInfo() {
  OpenSkill_(GetSailorData()->SeaSkillAbi);
}
void SailorDetailMod_Normal::ShowLandSkillInfo() {
  OpenSkill_(GetSailorData()->LandSkillAbi);
}

void SailorDetailMod_Normal::ShowLandTroopInfo() {
  auto sailor = GetSailorData();
  if (!sailor->LandTroopAbi) return;
  auto* panel = KeldUIManager::CreatePanel<KeldTroopUpPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->Init(sailor, sailor->LandTroopAbi, Redraw_());
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
}

void SailorDetailMod_Normal::OnAbiWidgetClick(int slot) {
  auto sailor = GetSailorData();
  if (!AbilityIn_(sailor, slot)) return;
  auto* panel = KeldUIManager::CreatePanel<KeldSailorAbilityUpPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->Init(sailor, slot, Redraw_());
  panel->SetSortingOrder(Host->GetSortingOrder());
}

bool SailorDetailMod_Normal::CheckSailorConvert() const {
  auto sailor = GetSailorData();
  const char* why = sailor->CheckOccupy()                                         ? OccupySailorHint
                    : KeldGameUtils::CheckMainRole(sailor->id) && sailor->lv == 1 ? MainRoleConvertHint
                                                                                  : nullptr;
  if (why) KeldUIManager::MessageBox(why, {}, "确认");
  return !why;
}

void SailorDetailMod_Normal::OnResolve() {
  if (!CheckSailorConvert()) return;
  auto* panel = KeldUIManager::CreatePanel<SailorConvertPanel>(KeldUIManager::GetSceneUIRoot());
  if (!panel) return;
  panel->SetData(GetSailorData());
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
  panel->ConvertCb = {Host.Get(), &Panel::RefreshExit};
}

// --- Preview: only to look at

void SailorDetailMod_Preview::InitMod() {
  Host->go_LevelUp->SetActive(false);
}

void SailorDetailMod_Preview::Show() {
  auto sailor = GetSailorData();
  Host->AdditionInfo->SetData(sailor);
  RefreshSkillInfo_(sailor);
  for (auto& slot : Host->AbiList) slot->RefreshPreviewInfo();
}

void SailorDetailMod_Preview::OpenSkill_(const Ability& skill) {
  if (!skill) return;
  auto* panel = KeldUIManager::CreatePanel<KeldSailorSkillPreviewPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->Init(skill);
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
}
void SailorDetailMod_Preview::ShowSeaSkillInfo() {
  OpenSkill_(GetSailorData()->SeaSkillAbi);
}
void SailorDetailMod_Preview::ShowLandSkillInfo() {
  OpenSkill_(GetSailorData()->LandSkillAbi);
}

void SailorDetailMod_Preview::ShowLandTroopInfo() {
  auto sailor = GetSailorData();
  if (!sailor->LandTroopAbi) return;
  auto* panel = KeldUIManager::CreatePanel<KeldSailorTroopPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->SetData(sailor->lv, sailor, sailor->LandTroop());
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
}

void SailorDetailMod_Preview::OnAbiWidgetClick(int slot) {
  auto ability = AbilityIn_(GetSailorData(), slot);
  if (!ability) return;
  auto* panel = KeldUIManager::CreatePanel<KeldSailorAbilityPreviewPanel>(Host->object()->Parent());
  if (!panel) return;
  panel->Init(ability);
  panel->SetSortingOrder(Host->GetSortingOrder() + 1);
}

// --- Frag: heard of, not met

void SailorDetailMod_Frag::InitMod() {
  Host->go_LevelUp->SetActive(true);
  Host->btn_Mid->object()->SetActive(true);
  Host->btn_Change->object()->SetActive(true);
}

void SailorDetailMod_Frag::Show() {
  SailorDetailMod_Preview::Show();
  bool enough = KeldGameUtils::CanCompoundSailor(Host->SailorId);
  Host->SetMidBtn(Panel::MidButtonKey_Merge, enough);
  ShowFragInfo_();
  Host->go_Arrow->SetActive(false);
  Host->txt_Cur->SetText(MergeStr);
  Host->go_CostFrag->SetActive(true);
  std::string count = Format("{0}/{1}", KeldPlayerRoleData::me->SailorMatCount(Host->SailorId),
                             KeldConfig::CompoundSailorCoount);
  Host->txt_CostFrag->SetText(KeldGameUtils::GetColorStr(count, enough ? "00FF00" : "FF0000"));
}

void SailorDetailMod_Frag::OnMerge() {
  tLog::Log("OnMerge", "", 3);
  if (!KeldGameUtils::CanCompoundSailor(Host->SailorId)) return;
  KeldGameUtils::CompoundSailor(Host->SailorId);
  if (auto* card = KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>(KeldUIManager::GetSceneUIRoot()))
    card->InitGetRole(Host->SailorId);
  RefreshExit();
}

// --- Select: to be chosen

void SailorDetailMod_Select::InitMod() {
  Host->go_LevelUp->SetActive(false);
  Host->btn_Mid->object()->SetActive(true);
  Host->SetMidBtn(Panel::MidButtonKey_Select, true);
}

}  // namespace KeldSea
