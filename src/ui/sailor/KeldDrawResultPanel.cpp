#include "ui/sailor/KeldDrawResultPanel.h"

#include <utility>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"
#include "ui/sailor/KeldDrawRewardBtn.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"

namespace KeldSea {

static const char* const ResultHeldStr = "持有数量：";
static const MadeFrom<KeldDrawResultPanel> madeKeldDrawResultPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/DrawResaultPanel"};

void KeldDrawResultPanel::Init(const std::vector<GachaSailorData>& results) {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Return->SetClick({this, &KeldDrawResultPanel::ClosePanel});
  btn_Again->SetClick({this, &KeldDrawResultPanel::DrawAgain});
  PoolRewards = results;
  InitView();
}

void KeldDrawResultPanel::Reset(const std::vector<GachaSailorData>& results) {
  PoolRewards = results;
  for (auto& old : std::exchange(RewardBtns, {})) old->KillSelf();
  InitView();
}

void KeldDrawResultPanel::InitView() {
  int held = KeldGameUtils::GetMatCount(KeldConfig::CarrotId);
  std::string cost = ToText(KeldConfig::DrawTenCost);
  bottom_->SetActive(false);
  txt_Held->SetText(ResultHeldStr + ToText(held));
  txt_Cost->SetText(held < KeldConfig::DrawTenCost ? KeldGameUtils::GetColorStr(cost, "FF0000") : cost);
  ShowRewards(0);
}

void KeldDrawResultPanel::ShowRewards(int index) {
  if (index >= static_cast<int>(PoolRewards.size())) {
    bottom_->SetActive(true);
    for (auto& card : RewardBtns) card->SetClickActive(true);
    return;
  }
  const GachaSailorData& result = PoolRewards[index];
  auto* card = KeldDrawRewardBtn::CreatMe(spots_->Find(Format("DrawSpot{0}", index)), result);
  card->SetCallback({this, &KeldDrawResultPanel::OnIconClick});
  card->SetClickActive(false);
  KeldDrawItemInfoPanel::ConvertSpare(*card, result);
  RewardBtns.emplace_back(card);
  auto* greeting = KeldGameUtils::CheckDrawSailorShowFlash(result)
                       ? KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>()
                       : nullptr;
  if (!greeting) return ShowNextReward(index);
  greeting->SetCallback({this, [this, index] { ShowNextReward(index); }});
  greeting->InitGetRole(result.ID);
}

void KeldDrawResultPanel::ShowNextReward(int index) {
  DelayDo({this, [this, index] { ShowRewards(index + 1); }}, 0.1f);
}

void KeldDrawResultPanel::OnIconClick(const GachaSailorData& result) {
  RoleInfoPanel = KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>();
  if (RoleInfoPanel) RoleInfoPanel->InitNormal(result.ID, result.UltraMax);
}

void KeldDrawResultPanel::SetCallback(SimpleCallback onReturn, SimpleCallback onAgain) {
  ReturnCallback = std::move(onReturn);
  DrawAgainCallback = std::move(onAgain);
}

void KeldDrawResultPanel::ClosePanel() {
  ReturnCallback();
  Kill();
}

}  // namespace KeldSea
