#include "firstmode/battle/ui/BattleBars.h"

#include "battle/sea/ui/PressButton.h"
#include "core/values/Utils.h"

static const MadeFrom<BattleHead> madeBattleHead{"Prefab/UI/Panel/Battle/BattleHeadUI"};
static const MadeFrom<BattleDown> madeBattleDown{"Prefab/UI/Panel/Battle/BattleDown"};
static const MadeFrom<CountDown> madeCountDown{CountDown::Res, {"Warning"}};

void BattleHead::Side::Setup(const std::string& name, BattleNpcBase::Units units) {
  NameText->SetText(name);
  Units = std::move(units);
}

void BattleHead::Side::Refresh() {
  auto show = [this](int BattleShipData::* cur, int BattleShipData::* most, int& shown, Text& text,
                     Image& bar) {
    int left = 0, total = 0;
    for (auto& unit : Units) {
      total += *unit->myData.*most;
      if (unit->IsAlive || unit->Faction == ShipFaction::MyShip) left += *unit->myData.*cur;
    }
    if (std::exchange(shown, left) == left) return;
    text.SetText(Format("{0}/{1}", left, total));
    bar.SetFill(static_cast<float>(left) / static_cast<float>(total));
  };
  show(&BattleShipData::CurSn, &BattleShipData::MaxSn, SailorNum, *SailorText, *SailorBar);
  show(&BattleShipData::CurSta, &BattleShipData::MaxSta, EdcNum, *EdcText, *EdcBar);
}

void BattleDown::SetHelm(SimpleCallback left, SimpleCallback right, SimpleCallback release) {
  for (auto& [side, turn] : {std::pair{&*TurnLeftBtn, left}, {&*TurnRightBtn, right}}) {
    auto* button = side->Add<PressButton>();
    button->PressDownCallback = turn;
    button->PressUpCallback = release;
  }
}

void BattleDown::RefreshDegree(float rudder, Vector2 heading) {
  DegreeText->SetText(ToText(CutToInt(rudder)));
  Rudder->SetLocalTurn(-rudder);
  DegreeObj->SetLocalTurn(-rudder);
  Boat->Face(heading, {0, 1});
}

CountDown* CountDown::CreatMe(float time, Object* parent) {
  auto* clock = CreateObjBinding<CountDown>(Res, parent);
  clock->FullTime = time;
  clock->ShowTime(time);
  return clock;
}

void CountDown::ShowTime(float timer) {
  timer = std::max(timer, 0.0f);
  if (timer / FullTime < 0.25f) animator->Keep("Warning");
  Bar->SetWidth(startWidth * timer / FullTime);
  txt_Time->SetText(Utils::GetTimeStr(timer));
}
