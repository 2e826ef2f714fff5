/*
 * Draws the report on the player's rank and force. CreatMe calls RefreshInfo, which takes the
 * current rank's row and, if there is one, the next rank's, lets ShowFame_ set them against the
 * player's fame and lets ShowForce_ list the figures. A pair of choices then leads out of the
 * report by CloseCb or OutputCb. These are read only at a press, so the owner may set them after
 * CreatMe.
 */
#include "ui/task/fame/KeldFameRankWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const MadeFrom<KeldFameRankWidget> madeRankReport{KeldFameRankWidget::ResPath};

static std::string GreenWhen(bool reached, const std::string& text) {
  return reached ? KeldGameUtils::GetColorStr(text, "00FF00") : text;
}

static void ShowRankStep(Object& row, int now, int next) {
  row.Find<Text>("PreLV")->SetText(ToText(now));
  row.Find<Text>("Arrow/Next")->SetText(ToText(next));
  // The next value lies under Arrow and vanishes with it: 2 to 3 shows both, 3 to 3 only the
  // first.
  row.Find("Arrow")->SetActive(now < next);
}

KeldFameRankWidget* KeldFameRankWidget::CreatMe(Object* parent) {
  auto* widget = StagioUtils::CreateObjBinding<KeldFameRankWidget>(ResPath, parent);
  widget->RefreshInfo();
  return widget;
}

void KeldFameRankWidget::RefreshInfo() {
  auto& fame = *KeldPlayerAchieveData::me;
  const Row& rank = KeldConfig::KXRankCfg[fame.CurAchieve];
  ShowFame_(rank, KeldConfig::KXRankCfg.Find(fame.NextAchieve));
  ShowForce_(rank);
  // RefreshInfo may run again, and the old pair would otherwise stay beside the new one.
  if (choice_) choice_->KillSelf();
  choice_ =
      KeldTalkChoice_Two::CreateMe(choiceSpot_.Get(), {this, &KeldFameRankWidget::OnReturnClick},
                                   {this, &KeldFameRankWidget::OnOutputClick}, "离开", "势力产出", false);
}

void KeldFameRankWidget::ShowFame_(const Row& rank, const Row* next) {
  // On the last rank needed equals fame; the test of next below keeps that from turning green.
  int fame = KeldForceData::Me->Fame.Cur, needed = next ? next->Int("fame") : fame;
  txt_Rank->SetText(rank.Str("title"));
  img_Icon->SetSprite(Icons::Rank + rank.Str("icon"));
  txt_Fame->SetText("声望  " + GreenWhen(next && fame >= needed, Format("{0}/{1}", fame, needed)));
  // 300 of 500 fills 0.6. The casts avoid whole-number division, and a need of 0 counts as full
  // instead of dividing by it.
  sld_Fame->SetFill(needed > 0 ? static_cast<float>(fame) / static_cast<float>(needed) : 1);
  txt_Tasks->SetText(GreenWhen(KeldAchieveTools::CheckAchieveComplete(),
                               KeldPlayerAchieveData::me->GetAchieveDoneAmount().ToString()));
  go_Max->SetActive(!next);
  go_Upgrade->SetActive(next != nullptr);
  if (!next) return;
  ShowRankStep(*ts_Office, rank.Int("mainlv"), next->Int("mainlv"));
  ShowRankStep(*ts_Ports, rank.Int("fport"), next->Int("fport"));
}

void KeldFameRankWidget::ShowForce_(const Row& rank) {
  const std::string& nation = KeldForceData::Me->Nation;
  ShowFigure_("Force", KeldStrUtils::GetNationName(nation));
  ShowFigure_("ForceNum", ToText(KeldFactionTools::GetFactionValue(nation)));
  ShowFigure_("ForcePort", Format("{0}/{1}", KeldForceTools::GetMyNationPort(), rank.Int("fport")));
  ShowFigure_("ExploreFleet", ToText(KeldGameUtils::FleetShipMaxCount()));
  ShowFigure_("TradeFleet", ToText(KeldGameUtils::TradeFleetMaxCount()));
  ShowFigure_("WarFleet", ToText(KeldGameUtils::BattleFleetMaxCount()));
}

void KeldFameRankWidget::ShowFigure_(const char* name, const std::string& text) {
  // name is looked up under figures_, so the strings in ShowForce_ must match the prefab.
  figures_->Find(name)->Find<Text>("BG/TextBG/Text")->SetText(text);
}

void KeldFameRankWidget::OnReturnClick() {
  CloseCb();
  KillSelf();
}

void KeldFameRankWidget::OnOutputClick() {
  OutputCb();
  KillSelf();
}

}  // namespace KeldSea
