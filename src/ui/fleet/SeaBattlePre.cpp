/*
 * Fills the screen shown before a sea fight and offers four answers. Init takes both fleets,
 * creates the choices, then has ShowMine and ShowEnemy draw their sides and return the power they
 * displayed. Those two numbers decide the caption about the player's fame. A chosen answer goes
 * through a small handler to the owner's callback, and nothing here starts a fight or changes a
 * fleet.
 */
#include "ui/fleet/SeaBattlePre.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/talks/KeldTalkChoice_Four.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const char* const EnemyShipRes = "Prefab/KeldSeaMod/UI/FleetBattle/EnemyShip";
static const char* const ShipSideView = "Sprite/Environment/Ships/{0}/5";
static const char* const MyShipCInfo = "<color=#FFB100>{0}</color>/{1}";
static const char* const ThreatenSucc = "<color=#00FF00>(名扬澜屿)</color>";
static const char* const ThreatenFail = "<color=#FF0000>(无名之辈)</color>";
static const char* const FightBtnStr = "战斗";
static const char* const ThreatenBtnStr = "恐吓";
static const char* const HandInBtnStr = "交钱";
static const char* const ExcapeBtnStr = "逃跑";
static const MadeFrom<SeaBattlePre> madeSeaBattlePre{SeaBattlePre::Res};

SeaBattlePre* SeaBattlePre::CreatMe(Object* parent, const Shared<KeldNpcFleetData>& npcFleetData) {
  auto* widget = StagioUtils::CreateObjBinding<SeaBattlePre>(Res, parent);
  widget->Init(npcFleetData);
  return widget;
}

void SeaBattlePre::Init(const Shared<KeldNpcFleetData>& npcFleetData) {
  EnemyFleet = npcFleetData;
  MyFleetData = KeldPlayerGameData::Me->FleetData;
  // Must be filled before ShowMine, which draws the icons and the ship count from this list.
  MyShips = MyFleetData->GetShipDatas();
  InitComponent();
  // The calls write to separate parts of the screen, so it does not matter which argument is
  // evaluated first. The result picks a caption and nothing else: OnThreaten reports to the owner
  // whether or not the enemy is impressed.
  bool feared = KeldFleetCaculator::CheckThreaten(ShowMine(), ShowEnemy());
  Choice->SetMid1ExtraInfo(feared ? ThreatenSucc : ThreatenFail);
}

void SeaBattlePre::InitComponent() {
  // Each handler is paired with the label that follows it, so the two have to be moved together.
  Choice = KeldTalkChoice_Four::CreateMe(spot_.Get(), {this, &SeaBattlePre::OnFight}, FightBtnStr,
                                         {this, &SeaBattlePre::OnThreaten}, ThreatenBtnStr,
                                         {this, &SeaBattlePre::OnHandIn}, HandInBtnStr,
                                         {this, &SeaBattlePre::OnEscape}, ExcapeBtnStr, true);
}

void SeaBattlePre::ShowShips() {
  for (auto& ship : MyShips) {
    auto* icon = KeldSelectableShipIcon::CreatMe(shipRow_.Get());
    icon->SetClickable(false);
    icon->SetShipData(ship);
    icon->ShowBarAndCap();
    // The comparison is strict: a ship exactly at the danger ratio gets no mark.
    if (ship->EdtAmount.GetRealRat() < KeldConfig::BattleDangerRat) icon->ShowDanger();
  }
}

int SeaBattlePre::ShowMine() {
  ShowShips();
  txt_MyName->SetText(MyFleetData->GetFleetName());
  PairDataInt sailors = MyFleetData->GetSailorAmount(), sta = MyFleetData->GetEdtAmount();
  txt_MySailor->SetText(sailors.ToString());
  sld_Sailor->SetFill(sailors.GetRat());
  txt_MySta->SetText(sta.ToString());
  sld_Sta->SetFill(sta.GetRat());
  int power = KeldFleetCaculator::CalculateFleetPower(*MyFleetData);
  txt_MyPower->SetText(ToText(power));
  auto* cap = KeldSailorImageWidget::CreatMe(capIcon_.Get(), MyFleetData->GetFleetCap());
  cap->object()->SetLocalScale(0.75f);
  // Three ships in a fleet that may hold five read as 3/5, with only the 3 coloured.
  txt_MyShips->SetText(Format(MyShipCInfo, MyShips.size(), MyFleetData->FleetMaxCount));
  return power;
}

int SeaBattlePre::ShowEnemy() {
  const Row& cfg = EnemyFleet->Cfg();
  // The enemy has no stored ships to read here. A battle fleet is worked out from its config row
  // and a ship level that depends on the current sea, serves for the figures and pictures below,
  // and is gone when the method returns.
  SeaBattleFleetData fleet(KeldBattleCalculator::CalculatorShipLv(KeldWorldData::me->CurSeaId), cfg);
  int power = KeldBattleCalculator::GetBattleFleetPow(fleet);
  // The enemy is shown at full strength, so one amount serves as both the current value and the
  // maximum.
  auto full = [](int amount) { return PairDataInt(amount, amount).ToString(); };
  txt_EnemyName->SetText(cfg.Str("name"));
  txt_EnemyPower->SetText(ToText(power));
  txt_EnemySta->SetText(full(KeldBattleCalculator::GetBattleFleetSta(fleet)));
  txt_EnemySailor->SetText(full(KeldBattleCalculator::GetBattleFleetSailors(fleet)));
  txt_EnemyShips->SetText(ToText(fleet.GetShipCount()));
  // One picture is added per ship. A ResId of 12 would load Sprite/Environment/Ships/12/5.
  for (auto& [place, ship] : fleet.Ships)
    Resources::Create(EnemyShipRes, enemyRow_.Get())
        ->Get<Image>()
        ->SetSprite(Format(ShipSideView, ship->ResId));
  enemyCap_->SetSprite(Icons::Roles + cfg.Str("captain"));
  return power;
}

}  // namespace KeldSea
