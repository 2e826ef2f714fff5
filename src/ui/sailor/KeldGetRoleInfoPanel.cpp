#include "ui/sailor/KeldGetRoleInfoPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldSailorDetailPanel.h"

namespace KeldSea {

static const Dic<std::string, std::string> AbiltyTypeBGDic{{KeldConfig::SailorAbil_SeaAbi, "Sail"},
                                                           {KeldConfig::SailorAbil_LandAbi, "Land"},
                                                           {KeldConfig::SailorAbil_TradeAbi, "Trade"}};
static const MadeFrom<KeldGetRoleInfoPanel> madeKeldGetRoleInfoPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/RoleInfoPanel",
    {KeldGetRoleInfoPanel::anim_GetGoldSailor, KeldGetRoleInfoPanel::anim_GetSSailor,
     KeldGetRoleInfoPanel::anim_GetSailor}};

bool TaskScreens::ShowNewSailor(Id sailorId, SimpleCallback closed) {
  auto* panel = KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>();
  if (!panel) return false;
  panel->InitGetRole(sailorId);
  panel->SetCallback(std::move(closed));
  return true;
}

void KeldGetRoleInfoPanel::Init() {
  SetSortingOrder(71);  // over a talk, such as a caravan's report, that opens with it
  btn_Return->SetClick({this, &KeldGetRoleInfoPanel::OnReturnClick});
  btn_Detail->SetClick({this, &KeldGetRoleInfoPanel::OnRoleInfo});
}

void KeldGetRoleInfoPanel::InitGetRole(const std::string& id) {
  const std::string& rare = KeldConfig::KXSailorCfg[id].Str("rare");
  if (rare == "SS")
    InitGetSS(id);
  else if (rare == "S")
    InitGetS(id);
  else
    InitGetNormal(id);
}

void KeldGetRoleInfoPanel::Arrive_(const std::string& id, const char* clip) {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXGetSailor);
  InitNormal(id, true);
  anim_->Play(clip);
}

void KeldGetRoleInfoPanel::InitNormal(const std::string& id, bool whole) {
  RoleID = id;
  whole_->SetActive(whole);
  SetInfo_();
}

void KeldGetRoleInfoPanel::SetInfo_() {
  KeldSailorData sailor(RoleID);
  const std::string& rare = sailor.cfg.rare;
  bool shines = rare == "SS" || rare == "S";
  img_Flash->object()->SetActive(shines);
  img_FlashBg->object()->SetActive(shines);
  if (shines) {
    img_Flash->SetSprite(Icons::Draw + Lower(rare) + "1");
    img_FlashBg->SetSprite(Icons::Draw + Lower(rare) + "2");
  }
  txt_Rank->SetText(rare + "级海员");
  txt_Name->SetText(sailor.cfg.name);
  txt_Info->SetText(sailor.cfg.info);
  img_Role->SetSprite(Icons::Busts + sailor.cfg.icon);
  for (int i = 0; i < stars_->ChildCount(); ++i)
    stars_->Child(i)->SetActive(i < KeldConfig::SailorRankStarDic.Get(rare));
  auto name = [](const Shared<SailorAbilityData>& skill) {
    return skill ? skill->AbilName() : std::string("无");
  };
  txt_Sea->SetText(name(sailor.SeaSkillAbi));
  txt_Land->SetText(name(sailor.LandSkillAbi));
  txt_Troop->SetText(name(sailor.LandTroopAbi));
  ShowAbilitys_(sailor.GetActiveAbils());
}

void KeldGetRoleInfoPanel::ShowAbilitys_(const std::vector<Shared<SailorAbilityData>>& abilities) {
  int slot = 0;
  for (auto& ability : abilities) {
    Object* perk = talents_->Find("Perk" + ToText(++slot));
    perk->SetActive(true);
    perk->Find<Text>("Type")->SetText(ability->AbilName());
    perk->Find("SkillType/" + AbiltyTypeBGDic.Get(ability->AbilClass()))->SetActive(true);
  }
}

void KeldGetRoleInfoPanel::OnReturnClick() {
  Kill();
  ReturnCallback();
}

void KeldGetRoleInfoPanel::OnRoleInfo() {
  auto* panel = KeldUIManager::CreatePanel<KeldSailorDetailPanel>();
  if (!panel) return;
  panel->InitMod(RoleID, SailorDetailModType::Preview);
  panel->SetSortingOrder(GetSortingOrder() + 1);
}

}  // namespace KeldSea
