#include "ui/sailor/GoldDrawSailorPanel.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/TheGame.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldDrawItemInfoPanel.h"

namespace KeldSea {

static const char* const TimeHint = "{0}后补满 ({1})";
static const char* const ConvertHint = "　自动转化：开";  // it is switched on the other draw's page
static const char* const LackGoldHint = "金币不足";
static const char* const LackCount = "招募次数已达上限";
static const MadeFrom<GoldDrawSailorPanel> madeGoldDrawSailorPanel{
    "Prefab/KeldSeaMod/UI/DrawSailor/CoinDrawPanel"};

static bool HasGold() {
  return KeldGameUtils::CheckMat(KeldConfig::GoldID, -KeldConfig::GoldDrawCost);
}

void GoldDrawSailorPanel::Init() {
  btn_Draw->SetClick({this, &GoldDrawSailorPanel::GoldDraw});
  reddot_Draw = RedDotControl::CreatMe(dot_.Get(), [] { return Gacha().CheckHaskGoldDraw(); }, true);
  Open_(GachaType::GoldGacha);
}

std::string GoldDrawSailorPanel::GetTimeInfo() {
  const bool converts = !KeldPlayerGameData::Me->PolicyData->GetConvertStr().empty();
  return Format(TimeHint, LongExtend::ToHMS(Gacha().GetGoldDrawRefreshRemain()),
                Gacha().GoldDrawCount.ToString()) +
         (converts ? ConvertHint : "");
}

void GoldDrawSailorPanel::Show() {
  reddot_Draw->RefreshShow();
  txt_Time->SetText(GetTimeInfo());
  std::string cost = KeldGameUtils::GetSimpleNumStr(KeldConfig::GoldDrawCost);
  txt_Cost->SetText(HasGold() ? cost : KeldGameUtils::GetColorStr(cost, "FF0000"));
  btn_Draw->SetInteractable(Gacha().CheckHaskGoldDraw());
}

bool GoldDrawSailorPanel::CheckCondition() {
  const char* why = !Gacha().CheckHaskGoldDraw() ? LackCount : !HasGold() ? LackGoldHint : nullptr;
  if (why) KeldUIManager::MessageBox(why, {}, "确认");
  return !why && !KeldGameUtils::CheckDrawCardFragFull();
}

GachaSailorData GoldDrawSailorPanel::GoldDrawOne() {
  PlaySound_();
  KeldGameUtils::UseMat(KeldConfig::GoldID, -KeldConfig::GoldDrawCost, true);
  auto result = Gacha().GoldDrawCard();
  Grant_(result);
  return result;
}

void GoldDrawSailorPanel::GoldDraw() {
  if (CheckCondition()) DrawOneSuccess();
}

void GoldDrawSailorPanel::DrawOneSuccess() {
  auto* panel = ShowOne_(GoldDrawOne(), KeldConfig::GoldID, KeldConfig::GoldDrawCost,
                         {this, &GoldDrawSailorPanel::DrawOneAgain});
  if (panel) panel->SetExtraInfo(StringSimpleCallback(&GoldDrawSailorPanel::GetTimeInfo));
}

void GoldDrawSailorPanel::DrawOneAgain() {
  if (CheckCondition()) OneDrawPanel->Reset(GoldDrawOne());
}

}  // namespace KeldSea
