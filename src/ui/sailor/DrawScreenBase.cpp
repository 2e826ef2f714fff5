#include "ui/sailor/DrawScreenBase.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"

namespace KeldSea {

void DrawScreenBase::Open_(GachaType type) {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Info->SetClick({this, &DrawScreenBase::OpenPoolInfo_});
  btn_CloseInfo->SetClick({this, &DrawScreenBase::ClosePoolInfo_});
  ShowOdds_(type);
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &DrawScreenBase::OnSecondRefresh});
  Show();
}

void DrawScreenBase::ShowOdds_(GachaType type) {
  auto odds = KeldConfig::CardPoolRateDic.Get(type);
  int sum = 0;
  for (auto& [rare, weight] : odds) sum += weight;
  for (const char* rare : {"SS", "S", "A", "B"})
    odds_->Find(rare)->Find<Text>("num")->SetText(Format(
        "{0}%", Round(100 * static_cast<float>(odds.Get(rare)) / static_cast<float>(std::max(sum, 1)), 2)));
}

void DrawScreenBase::OnSecondRefresh() {
  if (object()->Visible()) Show();
}

void DrawScreenBase::Kill(SimpleCallback) {
  KeldPanelBase::Kill();
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &DrawScreenBase::OnSecondRefresh});
}

void DrawScreenBase::PlaySound_() {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXDrawCard);
}

void DrawScreenBase::Grant_(GachaSailorData& result) {
  result.Spare =
      result.UltraMax && KeldGameUtils::CheckHaskSailor(result.ID) ? KeldConfig::CompoundSailorCoount : 0;
  KeldGameUtils::GetPoolReward(result);
}

KeldDrawItemInfoPanel* DrawScreenBase::ShowOne_(const GachaSailorData& result, const char* mat, int cost,
                                                SimpleCallback again) {
  object()->SetActive(false);
  OneDrawPanel = KeldUIManager::CreatePanel<KeldDrawItemInfoPanel>();
  if (!OneDrawPanel) return nullptr;
  OneDrawPanel->Init(result, mat, cost);
  OneDrawPanel->SetDrawBtnShow(true);
  OneDrawPanel->SetCallback({this, &DrawScreenBase::DrawSailorQuit}, std::move(again));
  return OneDrawPanel.Get();
}

void DrawScreenBase::DrawSailorQuit() {
  object()->SetActive(true);
  Show();
}

}  // namespace KeldSea
