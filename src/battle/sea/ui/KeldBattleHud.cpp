#include "battle/sea/ui/KeldBattleHud.h"

#include <algorithm>

#include "battle/sea/KeldBattleCalculator.h"
#include "core/values/PairDataInt.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/scene/Animator.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldBattleHead> head{"Prefab/KeldSeaMod/UI/Panel/Battle/BattleHeadUI"};
static const MadeFrom<KeldBattleDown> down{"Prefab/KeldSeaMod/UI/Panel/Battle/BattleDown"};
static const char *CountDownRes = "Prefab/KeldSeaMod/UI/Panel/Battle/CountDownBar",
                  *PortStaRes = "Prefab/KeldSeaMod/UI/Panel/Battle/PortStaBar";
static const MadeFrom<KeldCountDown> countDown{CountDownRes};
static const MadeFrom<PortStaBar> portSta{PortStaRes};

// --- Both sides

void KeldBattleHead::ShowNames(const std::string& us, const std::string& enemy) {
  LeftNameText_->SetText(us);
  RightNameText_->SetText(enemy);
}

static void ShowAmount(Text& text, Image& bar, int cur, int all) {
  text.SetText(Format("{0}/{1}", cur, all));
  bar.SetFill(static_cast<float>(cur) / static_cast<float>(std::max(all, 1)));
}

static void ShowMorale(Text& text, Text& attack, const PairDataInt& morale) {
  float effect = KeldBattleCalculator::GetMoraleEffectRat(morale);
  text.SetText(ToText(morale.Cur));
  attack.SetText(effect < 0 ? KeldGameUtils::GetColorStr(Utils::GetPercentStr(effect, 0), "FF0000")
                            : KeldGameUtils::GetColorStr(Utils::GetPercentStr(1, 0), "00FF00"));
}

void KeldBattleHead::ShowMine(int sailor, int allSailors, int edc, int allEdc, const PairDataInt& morale) {
  ShowAmount(*LeftSailorText_, *LeftSailorBar_, sailor, allSailors);
  ShowAmount(*LeftEdcText_, *LeftEdcBar_, edc, allEdc);
  ShowMorale(*LeftMoraleText_, *LeftAtkText_, morale);
}

void KeldBattleHead::ShowEnemy(int sailor, int allSailors, int edc, int allEdc, const PairDataInt& morale) {
  ShowAmount(*RightSailorText_, *RightSailorBar_, sailor, allSailors);
  ShowAmount(*RightEdcText_, *RightEdcBar_, edc, allEdc);
  ShowMorale(*RightMoraleText_, *RightAtkText_, morale);
}

// --- The controls

void KeldBattleDown::ShowPow(const PairDataInt& pow) {
  PowProgress_->SetFill(pow.GetRealRat());
  PowNumText_->SetText(ToText(pow.Cur));
}

void KeldBattleDown::ShowDegree(float degrees, Vector2 sailDir) {
  DegreeText_->SetText(ToText(CutToInt(degrees)));
  Rudder_->SetLocalTurn(-degrees);
  DegreeObj_->SetLocalTurn(-degrees);
  Boat_->Face(sailDir, {0, 1});
}

// --- Time and walls

KeldCountDown* KeldCountDown::CreatMe(float time, Object* parent) {
  auto* self = StagioUtils::CreateObjBinding<KeldCountDown>(CountDownRes, parent);
  self->FullTime = time;
  self->anim_->SetEnabled(false);
  self->ShowTime(time);
  return self;
}

void KeldCountDown::ShowTime(float timer) {
  if (timer < FlashTime) anim_->SetEnabled(true);
  Bar_->SetValue(timer / FullTime);
  txt_Time_->SetText(Utils::GetTimeStr(std::max(timer, 0.0f)));
}

PortStaBar* PortStaBar::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<PortStaBar>(PortStaRes, parent);
}

void PortStaBar::ShowSta(const PairDataInt& sta) {
  sld_Sta_->SetValue(sta.GetRat());
  txt_sta_->SetText(sta.ToString());
}

}  // namespace KeldSea
