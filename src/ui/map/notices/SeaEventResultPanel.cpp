#include "ui/map/notices/SeaEventResultPanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const MadeFrom<SeaEventResultPanel> madeSeaEventResultPanel{"Prefab/KeldSeaMod/UI/SeaEvent/SeaEvents"};

void SeaEventResultPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  ConfirmBtn->SetClick({this, &SeaEventResultPanel::OnConfirmClick});
}

void SeaEventResultPanel::Init(const std::string& eid, bool isWin, const Dic<std::string, int>& rewardInfo,
                               SimpleCallback exitCb) {
  IsWin = isWin;
  RewardInfo = rewardInfo;
  ExitCallback = std::move(exitCb);
  constexpr float Narrower = 0.87f;  // than on the sheet that told of it
  const Row& event = KeldConfig::KXEventCfg[eid];
  auto texts = Split(event.Str(isWin ? "wininfo" : "lossinfo"), ';');
  texts.resize(2);
  Title->SetText("航海事件");
  Info1->SetText(texts[0]);
  Info2->SetText(texts[1]);
  scene_->SetSprite(Icons::Encounters + event.Str("icon"));
  scene_->SetNativeSize();
  scene_->object()->SetLocalScale({Narrower, Narrower});
  flotsam_->SetActive(false);
  Area2->SetActive(false);
  Area3->SetActive(false);
}

void SeaEventResultPanel::InitPirateMod(const std::string& title, const std::string& s0,
                                        const std::string& s1, const Dic<std::string, int>& rewardInfo,
                                        SimpleCallback exitCb) {
  IsWin = true;
  RewardInfo = rewardInfo;
  ExitCallback = std::move(exitCb);
  Title->SetText(title);
  Info1->SetText(s0);
  Info2->SetText(s1);
  Area2->SetActive(true);
  ShowResult();
}

void SeaEventResultPanel::OnConfirmClick() {
  if (Area3->ActiveSelf()) return Quit_();
  if (!Area2->ActiveSelf()) return Area2->SetActive(true);
  ConfirmBtnText->SetText("退出");
  ShowResult();
}

void SeaEventResultPanel::Quit_() {
  ExitCallback();
  Kill();
}

void SeaEventResultPanel::ShowResult() {
  Area3->SetActive(true);
  Victory->SetActive(IsWin);
  Lose->SetActive(!IsWin);
  if (IsWin)
    ShowRewards();
  else
    ShowLosses();
}

void SeaEventResultPanel::ShowRewards() {
  int i = 0;
  for (auto& [matId, amount] : RewardInfo) {
    Object* slot = rewards_->Child(i++);
    if (!slot) return;
    slot->SetActive(true);
    slot->Find<Image>("Icon")->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon"));
    slot->Find<Text>("Text")->SetText(KeldGameUtils::GetSimpleNumStr(amount));
  }
}

// The sailors lost ashore, and the food they no longer eat.
void SeaEventResultPanel::ShowLosses() {
  constexpr int foodOfOne = 3;
  int lost = KeldPlayerGameData::Me->FleetData->LandTeamLoss();
  lostSailors_->SetText(ToText(-lost));
  savedFood_->SetText("+" + ToText(foodOfOne * lost));
  food_->SetActive(lost != 0);
}

}  // namespace KeldSea
