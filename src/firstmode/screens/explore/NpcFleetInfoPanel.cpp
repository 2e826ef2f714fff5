/*
 * Describes one fleet and guards the way to attacking it. Init_ stores the fleet and the callback,
 * then Show reads the texts from the fleet's row and compares both sides' strength. A press on the
 * fight button goes to OnFightClick, which refuses or asks, and only a confirmed question reaches
 * OnFight and the callback.
 */
#include "firstmode/screens/explore/NpcFleetInfoPanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/NpcFleet.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

static const MadeFrom<NpcFleetInfoPanel> madeNpcFleetInfoPanel{
    "Prefab/UI/Panel/OnSea/ObservedVesselInfoPanel"};

void NpcFleetInfoPanel::Init_(Shared<NpcFleet> npcfleet, SimpleCallbackOf<Shared<NpcFleet>> onFight) {
  SetSortingOrder(61);
  npcFleet = std::move(npcfleet);
  OnFightCallback = std::move(onFight);
  // Whether the fleet can be fought is asked once, when the panel opens. The button and the "too
  // far" sign keep that answer while it stays open.
  btn_Fight->SetInteractable(Global::exploreMain->myShip->CanFight(*npcFleet));
  tooFar_->SetActive(!btn_Fight->Interactable());
  btn_Fight->SetClick({this, &NpcFleetInfoPanel::OnFightClick});
  btn_Cancel->SetClick({this, &NpcFleetInfoPanel::OnCancel});
  Show();
}

void NpcFleetInfoPanel::Show() {
  const Row& row = npcFleet->Cfg;
  txt_Title->SetText(row.Str("name"));
  img_Ship->SetSprite(Icons::Sighted + row.Str("resid"));
  img_Cap->SetSprite(Icons::RoleBusts + row.Str("captain"));
  txt_CapName->SetText(GameConfig::SailorCfg[row.Str("captain")].Str("name"));
  txt_Word->SetText(row.Str("info"));
  txt_FleetRank->SetText(Format("{0}级", row.Str("rank")));
  txt_Nation->SetText(GameConfig::NationDic.Get(npcFleet->Nation));

  // A standing of exactly 0 counts as friendly and gets the positive colour.
  const int standing = MyFleetData().NationFriend.Get(npcFleet->Nation);
  const char* color = standing < 0 ? GameConfig::NegativeCol : GameConfig::PositiveCol;
  txt_NationHint->SetText(GameUtils::GetColorStr(standing < 0 ? "敌对" : "友好", color));
  txt_NationContribute->SetText(GameUtils::GetColorStr(ToText(standing), color));

  const int mine = MyFleetData().GetBattlePower(),
            its =
                BattleCalculator::GetBattleFleetPow(BattleFleetData(npcFleet->Id, npcFleet->fleetData->Type));
  tLog::Log(Format("我方战力:{0}---对方战力:{1}", mine, its));
  txt_RankHint->SetText(GetRankHint(mine, its));
}

const char* NpcFleetInfoPanel::GetRankHint(int myPower, int itsPower) {
  // Handled apart because the lead below is divided by the player's power. If both powers are 0,
  // the fleet counts as weak.
  if (myPower == 0) return itsPower > 0 ? "十分强大" : "不堪一击";
  // The lead is a share of the player's own power, and the casts keep its fraction. With 100
  // against 151 it is -0.51, so the fleet seems mighty; 100 against 150 gives -0.5 and still
  // counts as even; 100 against 50 gives 0.5, and the fleet seems weak.
  const float lead = static_cast<float>(myPower - itsPower) / static_cast<float>(myPower);
  return lead < -0.5f ? "十分强大" : lead < 0.5f ? "势均力敌" : "不堪一击";
}

void NpcFleetInfoPanel::OnCancel() {
  tLog::Log("告别");
  Kill();
}

void NpcFleetInfoPanel::OnFightClick() {
  constexpr const char *SameNationTalk = "25068",
                       *RobHintInfo = "是否打劫此舰队？战胜该舰队会减少【{0}】的贡献度",
                       *RobHintNation =
                           "是否打劫此舰队？战胜该舰队会获得【{0}】的贡献度，同时减少【{1}】的贡献度";
  const std::string& mine = MyFleetData().Nation;
  // A fleet of the player's own nation gets a talk instead of the question, so OnFight is not
  // reached from here.
  if (npcFleet->Nation == mine) {
    QuestDialog::CreateMe(SameNationTalk, true, {});
    return;
  }
  const std::string theirs = GameConfig::NationDic.Get(npcFleet->Nation);
  // Without a nation of his own the player has no contribution to gain, so that question names
  // only the loss with theirs.
  UIManager::MessageBoxChoice(mine == GameConfig::NationNon
                                  ? Format(RobHintInfo, theirs)
                                  : Format(RobHintNation, GameConfig::NationDic.Get(mine), theirs),
                              {this, &NpcFleetInfoPanel::OnFight});
}

void NpcFleetInfoPanel::OnFight() {
  tLog::Log("开战");
  OnFightCallback(npcFleet);
}
