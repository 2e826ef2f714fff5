/*
 * Fills a wide team card whose three parts, for a team's details, a free slot and a locked slot,
 * take turns through ShowPart_. ShowDetail looks the captain up by the team's CapId and hands him
 * to the helpers that write his values and his troop's; the head count is added only on request. A
 * click passes the card's Idx to ClickCb, which the owner sets after creation. AddLandTeamWidget
 * is a card apart, with just a button and a lock.
 */
#include "game/landexplore/team/LandTeamSelectBtn.h"

#include "config/KeldConfig.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"

namespace KeldSea {

static const char* const LeaderBtnRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreLeaderBtn";
static const char* const LeaderAddRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreLeaderAdd";
static const MadeFrom<LandTeamSelectBtn> leaderBtnMade{LeaderBtnRes};
static const MadeFrom<AddLandTeamWidget> leaderAddMade{LeaderAddRes};

// The click handler reads ClickCb and Idx when it runs, not now, so the owner may assign ClickCb
// after this returns.
LandTeamSelectBtn* LandTeamSelectBtn::CreatMe(Object* parent, int idx) {
  auto* me = CreateObjBinding<LandTeamSelectBtn>(LeaderBtnRes, parent);
  me->Idx = idx;
  me->btn_Main->SetClick({me, [me] { me->ClickCb(me->Idx); }});
  return me;
}

// Parts are told apart by address, so the argument must be one of these three members; a copy
// would hide them all.
void LandTeamSelectBtn::ShowPart_(const Child<Object>& part) {
  for (const Child<Object>* one : {&DetailPart, &EmptyPart, &LockPart}) (*one)->SetActive(one == &part);
}

void LandTeamSelectBtn::ShowLock(int lv) {
  ShowPart_(LockPart);
  txt_Lock->SetText(Format("总督府<color=#F8B000>{0}</color>级可解锁新探险船只", lv));
}

void LandTeamSelectBtn::ShowDetail(const LandExploreBattleTeam& team, bool isShowTroopNum) {
  ShowPart_(DetailPart);
  // CapId must be set before the helpers run: they read it for the sailor card and for the
  // soldiers' values.
  CapId = team.CapId;
  auto captain = KeldLandCalculator::GetMySailorData(CapId);
  ShowCaptain_(*captain);
  ShowTroop_(*captain);
  go_SoldierNum->SetActive(isShowTroopNum);
  if (isShowTroopNum) ShowHeadCount_(team);
}

void LandTeamSelectBtn::ShowCaptain_(const KeldSailorData& captain) {
  auto* card = KeldAtlasSailorWidget::CreatMe(role_.Get());
  card->SetBtnActive(false);
  card->SetSailorData(CapId);
  txt_Fight->SetText(ToText(captain.LandAtk()));
  txt_HP->SetText(ToText(captain.LandHp()));
  // A skill of "0" means the captain has none; LandSkillAbi is then left untouched.
  bool hasSkill = captain.LandBattleSkill() != "0";
  txt_Skill->SetText(hasSkill ? captain.LandSkillAbi->AbilName() : "无");
  txt_SkillLv->SetText(hasSkill ? ToText(captain.LandSkillAbi->Lv) : "无");
}

void LandTeamSelectBtn::ShowTroop_(const KeldSailorData& captain) {
  using Soldier = LandSoliderCalculator;
  const Row* troop = KeldConfig::KXLandSoldierCfg.Find(captain.LandTroop());
  // Without a row for the troop only its name is written, and the soldier calculations, which need
  // the row's id, are skipped.
  if (!troop) return txt_TroopName->SetText("无");
  txt_TroopName->SetText(troop->Str("name"));
  txt_TroopCost->SetText(troop->Str("exchange"));
  txt_SoldierFight->SetText(ToText(Soldier::CalculateSoliderAtk(CapId, troop->Id(), captain.lv)));
  txt_SoldierHP->SetText(ToText(Soldier::CalculateSoliderHP(CapId, troop->Id(), captain.lv)));
  txt_SoldierArm->SetText(ToText(Soldier::CalculateSoliderArmor(CapId, troop->Id(), captain.lv)));
}

void LandTeamSelectBtn::ShowHeadCount_(const LandExploreBattleTeam& team) {
  int now = team.HeadCount.Cur, most = KeldLandCalculator::GetSoldierMaxCount(team.SoliderId);
  std::string count = ToText(now);
  // Zero is tested first, so 0/0 is red and not green. Of 20 soldiers, 0 shows red, 20 green, and
  // 7 keeps the text's own colour.
  if (now == 0 || now == most) count = KeldGameUtils::GetColorStr(count, now == 0 ? "FF0000" : "00FF00");
  txt_SoldierNum->SetText(Format("{0}/{1}", count, most));
}

AddLandTeamWidget* AddLandTeamWidget::CreatMe(Object* parent, SimpleCallback callback) {
  auto* me = CreateObjBinding<AddLandTeamWidget>(LeaderAddRes, parent);
  me->Init(std::move(callback), false);
  return me;
}

void AddLandTeamWidget::Init(SimpleCallback clickCb, bool isLock) {
  btn_Main->SetClick(std::move(clickCb));
  Show(isLock);
}

// A locked card shows its lock and takes no clicks, so the callback can't run until Show(false).
void AddLandTeamWidget::Show(bool isLock) {
  btn_Main->SetInteractable(!isLock);
  LockObj->SetActive(isLock);
}

}  // namespace KeldSea
