#include "firstmode/battle/BattleMain.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/views/BattleHull.h"
#include "core/views/SeaCamera.h"
#include "core/views/SeaTerrianManager.h"
#include "engine/scene/Time.h"
#include "engine/service/Settings.h"
#include "firstmode/battle/BattleMods.h"
#include "firstmode/battle/FlagshipGaze.h"
#include "firstmode/battle/monsters/MonsterUnit.h"
#include "firstmode/battle/records/BattleCalculator.h"
#include "firstmode/battle/records/BattleFleetData.h"
#include "firstmode/battle/ui/BattleUI.h"
#include "firstmode/battle/units/ShipAIs.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ViewManagerBase.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"

[[maybe_unused]] static const bool buildsFirstModeBattle = BattleScene::NewMain.Set(
    [](BattleMod mod, const std::string& playFleet, const std::string& battleId, const std::string& type,
       SimpleCallback onSucceed, SimpleCallback onFailed) -> Shared<BattleMainBase> {
      auto battle = MakeHeld<BattleMain>(mod, battleId, type, std::move(onSucceed), std::move(onFailed));
      battle->Open(playFleet);
      return battle;
    });

void GameEventManager::BattleOver() {
  Global::battleMain->SetBattlePause(BattlePauser::End, true);
}

BattleMain::Units GameUtils::GetBattleEnemys(ShipFaction myFaction) {
  return Global::battleMain->Opponents(myFaction);
}

void GameUtils::KillBattleNpc(BattleNpcBase& battleNpc) {
  battleNpc.LossSta(battleNpc.myData->CurSta);
}

// --- Building

BattleMain::BattleMain(BattleMod mod, std::string fleetId, std::string type, SimpleCallback onSucceed,
                       SimpleCallback onFailed)
    : Mod(mod),
      FleetId(std::move(fleetId)),
      EnemyType(std::move(type)),
      OnSucceed(std::move(onSucceed)),
      OnFailed(std::move(onFailed)),
      UsName(GameConfig::MyFleetName) {
  Global::battleMain = this;
}

BattleMain::~BattleMain() {
  Global::battleMain.Leave(this);
}

void BattleMain::Open(const std::string& mySideId) {
  IsScripted() ? PlaceTaskFleet_(mySideId) : PlaceMyFleet_();
  BattleCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  gaze_ = FlagshipGaze::CreateMe(*this);
  BattleCamera->SetFollowTarget(gaze_->object(), BattleRect);
  PlaceEnemy_();
  InitSea_();
  BattleModMgr = BattleModBase::Of(Mod);
  InitSpeed_();
  battleUI = MakeHeld<BattleUI>(*this);
  if (IsScripted()) battleUI->SetBattleWidgetsVisible(false);
}

void BattleMain::PlaceMyFleet_() {
  AIOn = Settings::GetInt(AIProfileKey);
  if (AIOn == 0) Settings::SetInt(AIProfileKey, AIOn = Automatic);

  const FleetData& fleet = MyFleetData();
  myShip = MakeHeld<BattleShip>(std::make_shared<BattleShipData>(fleet.GetFlagShipData(), true),
                                BattleRect.Center(), BattleRect, ShipFaction::MyShip);
  SetFlagShipAI_();
  myShip->myView->ShowShipFlag();

  for (auto& [slot, record] : fleet.ShipDataDic) {
    if (slot == fleet.FlagShipIdx) continue;
    if (record->CurSailorNum <= 0 || record->CurSta <= 0) {
      tLog::Log("沉没船只不上阵");
      continue;
    }
    auto ship = MakeHeld<BattleShip>(std::make_shared<BattleShipData>(record, false),
                                     myShip->GetPos() + CalculatorShipPos_(fleet.FlagShipIdx, slot),
                                     BattleRect, ShipFaction::Friend);
    ship->myView->ShowFriendShipFlag();
    ship->SetAIMod(std::make_shared<AllianceAI>(*ship));
    FriendShipList.push_back(ship);
  }
}

Vector2 BattleMain::CalculatorShipPos_(int fpos, int pos) {
  constexpr int InARow = 5;
  auto row = static_cast<float>((pos - 1) / InARow - (fpos - 1) / InARow);
  auto column = static_cast<float>((pos - 1) % InARow - (fpos - 1) % InARow);
  return {column * ShipGap + row * ShipGap * 0.5f, row * ShipGap};
}

void BattleMain::PlaceTaskFleet_(const std::string& mySideId) {
  taskFleetData = std::make_shared<BattleFleetData>(mySideId, GameConfig::Taskfleet);
  UsName = taskFleetData->Name;
  for (auto& [slot, data] : taskFleetData->Ships) {
    Vector2 offset = data->IsFlag ? Vector2{} : Vector2{static_cast<float>(slot), -ShipGap};
    auto ship = MakeHeld<BattleShip>(data, BattleRect.Center() + offset, BattleRect, ShipFaction::Friend);
    ship->SetAIMod(std::make_shared<AllianceAI>(*ship));
    if (data->IsFlag)
      myShip = ship;
    else
      FriendShipList.push_back(ship);
  }
}

void BattleMain::PlaceEnemy_() {
  constexpr Vector2 Corner{20, 20};
  if (Mod == BattleMod::MonsterBattle || Mod == BattleMod::TaskMonsterBattle) {
    EnemyName = GameConfig::MonsterCfg[FleetId].Str("name");
    monster = MonsterMgr::CreateBattleMonster(FleetId, Corner, BattleRect, ShipFaction::Enemy);
    if (!monster) throw ParseError("The monster " + FleetId + " is of no known kind");
    return;
  }
  opFleetData = std::make_shared<BattleFleetData>(FleetId, EnemyType);
  EnemyName = opFleetData->Name;
  for (auto& [slot, data] : opFleetData->Ships) {
    auto ship = MakeHeld<BattleShip>(data, Corner + Vector2{static_cast<float>(slot), 0}, BattleRect,
                                     ShipFaction::Enemy);
    ship->SetAIMod(std::make_shared<PirateAI>(*ship));
    EnemyShipList.push_back(ship);
    if (!data->IsFlag) continue;
    enemyFlagShip = ship;
    ship->myView->ShowEnemyFlag();
  }
}

void BattleMain::InitSea_() {
  viewMgr = MakeHeld<ViewManagerBase>(BattleRect);
  viewMgr->Open();
  viewMgr->CloudMgr->ShowOnlyShadows();
  viewMgr->InitWaves();
  viewMgr->InitCloudDoodas();
  viewMgr->InitTerrian(GameConfig::MapCfg[Global::GameWorldData->CurSeaId].Str("terrainid"));
  gaze_->LightUp(*viewMgr->SeaTerrianMgr, viewMgr->SeaTerrianMgr->Water);
  viewMgr->InitCloudMasks();
  viewMgr->SetCloudMasksBack();
}

void BattleMain::OnDestory() {
  Time::SetScale(Time::Player, 1);
  Time::SetScale(Time::Hold, 1);
  Global::battleMain.Leave(this);
  battleUI->OnDestory();
  viewMgr->OnDestory();
}

// --- A step

void BattleMain::BattleUpdate() {
  if (!BattlePause()) CheckBattleOver_();
  viewMgr->ViewUpdate();  // the last look leads the camera on
  if (BattlePause()) return;
  BattleTimer -= Time::Step;
  myShip->BattleNPCUpdate();
  for (auto& ship : EnemyShipList) ship->BattleNPCUpdate();
  for (auto& ship : FriendShipList) ship->BattleNPCUpdate();
  if (monster) monster->BattleNPCUpdate();
  battleUI->Update();
  battleUI->RefreshData();
}

void BattleMain::CheckBattleOver_() {
  constexpr float LastLook = 1.8f;  // at the ship that goes down
  BattleOverState state = BattleModMgr->CheckBattleOver(*this);
  if (state == BattleOverState::Continue) {
    auto foes = Opponents(ShipFaction::MyShip);
    lastFoeAt_ = (*std::ranges::find_if(foes, &BattleNpcBase::IsAlive))->GetPos();
    return;
  }
  if (state == BattleOverState::Win) Triumph_();
  Global::Main->GameEvent->BattleOver();
  battleUI->RefreshData();
  battleUI->SetBattleWidgetsVisible(false);
  for (auto& unit : AllBattleNpc()) {
    if (!unit->IsAlive) continue;
    unit->DisplayHpBar(false);
    if (Object* mark = unit->GetMainViewObj()->object()->FindOptional("Mark")) mark->SetActive(false);
  }
  Time::SetScale(Time::Player, 1);
  battleUI->RootUIObj->DelayDo({this, [this, state] { BattleModMgr->ModEnd(*this, state); }}, LastLook);
}

// Whoever went down last is seen, and the flagship beside him.
void BattleMain::Triumph_() {
  constexpr float Aside = 0.3f;  // of the picture
  const Vector2 way = (myShip->GetPos() - lastFoeAt_) / 2, most = Camera::Main()->Extent() * Aside;
  Tween::Move(gaze_->object(),
              lastFoeAt_ + Vector2{std::clamp(way.x, -most.x, most.x), std::clamp(way.y, -most.y, most.y)},
              0.5f);
  for (auto& ship : MySide())
    if (ship->IsAlive) ship->myView->object()->GetBelow<BattleHull>()->Cheer();
}

void BattleMain::SetBattlePause(BattlePauser who, bool pause) {
  if (pause || who != BattlePauser::End) pauses_[static_cast<size_t>(who)] = pause;
}

void BattleMain::FleetAcount_() {
  for (auto& ship : MySide())
    if (auto& record = ship->myData->shipData)
      BattleCalculator::ShipLossAccount(*record, *ship->myData, EnemyType);
  MyFleetData().RefreshFleetData();
}

// --- Who is there

bool BattleMain::IsTaskBattle() const {
  return EnemyType == GameConfig::Taskfleet || EnemyType == GameConfig::TaskMonster;
}

const Row& BattleMain::EnemyRow() const {
  return GameConfig::NpcFleetCfg[EnemyType][FleetId];
}

BattleMain::Ships BattleMain::MySide() const {
  Ships side{myShip};
  side.insert(side.end(), FriendShipList.begin(), FriendShipList.end());
  return side;
}

BattleMain::Units BattleMain::Opponents(ShipFaction faction) const {
  if (faction == ShipFaction::Neutral) return {};
  if (faction != ShipFaction::Enemy)
    return monster ? monster->GetAllParts() : Units(EnemyShipList.begin(), EnemyShipList.end());
  Ships side = MySide();
  return {side.begin(), side.end()};
}

BattleMain::Units BattleMain::AllBattleNpc() const {
  Units all = Opponents(ShipFaction::Enemy), enemies = Opponents(ShipFaction::MyShip);
  all.insert(all.end(), enemies.begin(), enemies.end());
  return all;
}

BattleShip* BattleMain::FindClosetFriendShip(Vector2 pos) const {
  BattleShip* other = SelectClosetNpc(pos, FriendShipList);
  return !other || Distance(pos, myShip->GetPos()) < Distance(pos, other->GetPos()) ? myShip.get() : other;
}

// --- Settings

void BattleMain::SetFlagShipAI_() {
  if (AIOn == Manual)
    myShip->SetAIMod(std::make_shared<FlagShipAI>(*myShip));
  else
    myShip->SetAIMod(std::make_shared<AllianceAI>(*myShip));
}

void BattleMain::SwitchAI() {
  AIOn = AIOn == Manual ? Automatic : Manual;
  SetFlagShipAI_();
  Settings::SetInt(AIProfileKey, AIOn);
}

void BattleMain::InitSpeed_() {
  BattleTimerSpeed = Settings::GetFloat(SpeedProfileKey);
  if (BattleTimerSpeed == 0) Settings::SetFloat(SpeedProfileKey, BattleTimerSpeed = 2);
  Time::SetScale(Time::Player, BattleTimerSpeed);
}

float BattleMain::SwitchTimer() {
  Settings::SetFloat(SpeedProfileKey, BattleTimerSpeed == 1 ? 2.0f : 1.0f);
  InitSpeed_();
  return BattleTimerSpeed;
}
