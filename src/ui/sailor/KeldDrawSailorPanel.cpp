#include "ui/sailor/KeldDrawSailorPanel.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/TheGame.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldConvertSelectWidget.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"
#include "ui/sailor/KeldDrawResultPanel.h"

namespace KeldSea {

static const char* const FreeHint = "后免费";
static const MadeFrom<KeldDrawSailorPanel> madeKeldDrawSailorPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/PickDrawPanel"};

void KeldDrawSailorPanel::Init() {
  btn_One->SetClick({this, &KeldDrawSailorPanel::DrawOne});
  btn_Ten->SetClick({this, &KeldDrawSailorPanel::DrawTen});
  btn_Convert->SetClick({this, &KeldDrawSailorPanel::OnConvertClick});
  FreeRedDot = RedDotControl::CreatMe(dot_.Get(), [] { return Gacha().CheckFree(); }, true);
  Open_(GachaType::NormalGacha);
}

void KeldDrawSailorPanel::Show() {
  auto price = [](int cost) {
    bool enough = KeldGameUtils::GetMatCount(KeldConfig::CarrotId) >= cost;
    return enough ? ToText(cost) : KeldGameUtils::GetColorStr(ToText(cost), "FF0000");
  };
  bool free = Gacha().CheckFree();
  txt_Free->SetText(free ? "" : LongExtend::ToHMS(Gacha().GetRefreshRemain()) + FreeHint);
  txt_One->SetText(free ? KeldStrConfig::Free : price(KeldConfig::DrawOneCost));
  txt_Ten->SetText(price(KeldConfig::DrawTenCost));
  bool converts = !KeldPlayerGameData::Me->PolicyData->GetConvertStr().empty();
  on_->SetActive(converts);
  off_->SetActive(!converts);
  FreeRedDot->RefreshShow();
}

bool KeldDrawSailorPanel::CheckCondtion() {
  return !KeldGameUtils::CheckDrawCardFragFull();
}

bool KeldDrawSailorPanel::UseMats(int count) {
  bool enough = KeldGameUtils::CheckMat(KeldConfig::CarrotId, -count);
  if (enough)
    KeldGameUtils::UseMat(KeldConfig::CarrotId, -count, true);
  else
    KeldPubStoreTools::ShowLackCarrort();
  return enough;
}

// --- One

void KeldDrawSailorPanel::DrawOne() {
  if (!CheckCondtion()) return;
  bool free = Gacha().CheckFree();
  if (!free && !UseMats(KeldConfig::DrawOneCost)) return;
  PlaySound_();
  auto result = Gacha().DrawOneCard();
  Grant_(result);
  SimpleCallback show(this, [this, result] {
    ShowOne_(result, KeldConfig::CarrotId, KeldConfig::DrawOneCost,
             {this, &KeldDrawSailorPanel::DrawOneAgain});
  });
  if (!free) return KeldGameEvent::DrawSailorSave(show);
  show();
  Gacha().UseFree();
}

// Always paid.
void KeldDrawSailorPanel::DrawOneAgain() {
  if (!CheckCondtion() || !UseMats(KeldConfig::DrawOneCost)) return;
  PlaySound_();
  auto result = Gacha().DrawOneCard();
  Grant_(result);
  KeldGameEvent::DrawSailorSave({this, [this, result] { OneDrawPanel->Reset(result); }});
}

// --- Ten

KeldDrawSailorPanel::Results KeldDrawSailorPanel::GrantTen_() {
  PlaySound_();
  Results results = Gacha().DrawCards(10);
  for (auto& result : results) Grant_(result);
  return results;
}

void KeldDrawSailorPanel::DrawTen() {
  if (!CheckCondtion() || !UseMats(KeldConfig::DrawTenCost)) return;
  KeldGameEvent::DrawSailorSave({this, [this, results = GrantTen_()] { ShowTen_(results); }});
}

void KeldDrawSailorPanel::ShowTen_(const Results& results) {
  object()->SetActive(false);
  TenDrawPanel = KeldUIManager::CreatePanel<KeldDrawResultPanel>();
  if (!TenDrawPanel) return;
  TenDrawPanel->Init(results);
  TenDrawPanel->SetCallback({this, &KeldDrawSailorPanel::DrawTenQuit},
                            {this, &KeldDrawSailorPanel::DrawTenAgain});
}

void KeldDrawSailorPanel::DrawTenAgain() {
  if (!CheckCondtion() || !UseMats(KeldConfig::DrawTenCost)) return;
  KeldGameEvent::DrawSailorSave({this, [this, results = GrantTen_()] { TenDrawPanel->Reset(results); }});
}

// --- What becomes essence at once

void KeldDrawSailorPanel::OnConvertClick() {
  btn_Convert->SetInteractable(false);
  auto* board = KeldConvertSelectWidget::CreatMe(convertSpot_.Get(),
                                                 KeldPlayerGameData::Me->PolicyData->GetConvertStr());
  board->SelecetionChange = {this, &KeldDrawSailorPanel::ChangeConvert};
  board->QuitCb = {this, &KeldDrawSailorPanel::ConvertQuit};
}

void KeldDrawSailorPanel::ChangeConvert(const std::string& text) {
  KeldPlayerGameData::Me->PolicyData->SetConverStr(text);
  Show();
}

}  // namespace KeldSea
