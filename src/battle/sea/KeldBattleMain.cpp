#include "battle/sea/KeldBattleMain.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldBattleGaze.h"
#include "battle/sea/KeldBattleShipData.h"
#include "battle/sea/KeldFleetBattleMods.h"
#include "battle/sea/KeldPortBattleMod.h"
#include "battle/sea/KeldPortDefendMod.h"
#include "battle/sea/KeldSeaBattleTools.h"
#include "battle/sea/captainskills/KeldCapSkillBase.h"
#include "battle/sea/captainskills/KeldSkillCutIn.h"
#include "battle/sea/ui/KeldBattleUI.h"
#include "battle/sea/units/KeldBattleShip.h"
#include "battle/sea/units/KeldBattleShipViewObj.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/BattleHull.h"
#include "core/views/SeaTerrianManager.h"
#include "core/views/SeenApart.h"
#include "engine/scene/Time.h"
#include "engine/service/Settings.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/KeldWeatherData.h"
#include "game/sea/scene/KeldViewManagerBase.h"
#include "game/sea/scene/KeldWeatherMgr.h"
#include "game/sea/scene/VoyageHome.h"
#include "game/state/FlowScreens.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/talks/CapSkillTalkBubble.h"

namespace KeldSea {

[[maybe_unused]] static const bool buildsSeaBattleScene = SeaBattleScene::NewMain.Set(
    [](const std::string& type, SimpleCallback onSucceed, SimpleCallback onFailed) -> SeaBattleScene::Main {
      return MakeHeld<KeldBattleMain>(type, onSucceed, onFailed);
    });

void FlowScreens::PauseBattle() {
  if (KeldBattleMain::Me) KeldBattleMain::Me->SetBattlePause(true);
}

// "x1" and "x2" name the steps, not the factors.
static const Dic<std::string, float> SpeedValueDic{{KeldBattleMain::Speedx1, 1.5f},
                                                   {KeldBattleMain::Speedx2, 2.5f}};
static const Dic<std::string, std::string> SpeedNameDic{{KeldBattleMain::Speedx1, "x1"},
                                                        {KeldBattleMain::Speedx2, "x2"}};

KeldBattleMain::KeldBattleMain(const std::string& enemyType, SimpleCallback onSucceed,
                               SimpleCallback onFailed)
    : UsName("我还没有初始化"),
      EnemyName(UsName),
      OnSucceed(std::move(onSucceed)),
      OnFailed(std::move(onFailed)),
      EnemyType(enemyType) {
  Me = this;
}

KeldBattleMain::~KeldBattleMain() {
  Me.Leave(this);
}

// --- Starting

void KeldBattleMain::InitFleetMod(BattleFleet enemyFleet) {
  StartMod_(MakeHeld<KeldFleetBattleMod>(this, enemyFleet));
}

void KeldBattleMain::InitWarFleetMod(BattleTeam battleTeamData, BattleFleet enemyFleet) {
  StartMod_(MakeHeld<KeldWarFleetBattleMod>(this, battleTeamData, enemyFleet));
}

void KeldBattleMain::InitSeaMonsterMod(BattleMonster monsterData) {
  StartMod_(MakeHeld<SeaMonsterBattleMod>(this, monsterData));
}

void KeldBattleMain::InitPortBattleMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) {
  StartMod_(MakeHeld<KeldPortBattleMod>(battleteam, portData, enemyFleet, this));
}

void KeldBattleMain::InitPortDefendMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) {
  StartMod_(MakeHeld<KeldPortDefendMod>(battleteam, portData, enemyFleet, this));
}

void KeldBattleMain::StartMod_(Shared<KeldBattleModBase> mod) {
  PreInitMod_();
  BattleModMgr = std::move(mod);
  BattleModMgr->ModStart();
  AfterInitMod_();
}

void KeldBattleMain::PreInitMod_() {
  InitTimeSpeed_();
  targetTag = StagioUtils::CreateObjBinding<ViewObjBase>(TargetTagRes);
  folllowTag = StagioUtils::CreateObjBinding<ViewObjBase>(FollowTagRes);
  targetTag->object()->SetActive(false);
  folllowTag->object()->SetActive(false);
  BattleCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  gaze_ = KeldBattleGaze::CreateMe(&*BattleCamera);
}

// The first shot must not wait for its pictures: specks of them are in the first picture of the scene, behind
// the curtain. One of each page is enough.
static void ReadEffects(Vector2 place) {
  for (auto* sprite : {"Sprite/Effect/explosion/1", "Sprite/Effect/fountain/9",
                       "Sprite/Effect/Bullet/cannonball", "Sprite/Effect/smoke"}) {
    Object* speck = Object::Make("speck");
    speck->SetPos(place);
    auto* picture = speck->Add<Picture>();
    picture->SetSprite(sprite);
    picture->SetSize({0.01f, 0.01f});
    speck->DelayDo({speck, &Object::Destroy}, 1, true);
  }
}

void KeldBattleMain::AfterInitMod_() {
  ReadEffects(BattleCamera->GetPos());
  viewMgr = MakeHeld<KeldViewManagerBase>(BattleRect);
  viewMgr->Open();
  const bool storms = EnemyType == KeldConfig::StormFleet;
  if (storms) viewMgr->ChangeWeather(KeldSeaWeatherCfg::LStorm);
  viewMgr->InitWaves();
  viewMgr->InitCloudDoodas();
  viewMgr->InitTerrian(KeldWorldData::me->GetCurSeaData()->TerrainID);
  if (storms) DarkenWater_();
  SeaTerrianManager& sea = *viewMgr->SeaTerrianMgr;
  VoyageHome::IsTonight() ? sea.Tint(VoyageHome::Dark) : gaze_->LightUp(sea, storms ? "storm" : sea.Water);
  viewMgr->InitCloudMasks();
  viewMgr->SetCloudMasksBack();
  viewMgr->CloudMgr->ShowOnlyShadows();
  if (BattleModMgr->Mod == KeldBattleMod::PortBattle) ClearPort_();
  battleUI->RefreshData();
}

// The storm's gloom lies in the water, so that ships and numbers stay bright.
void KeldBattleMain::DarkenWater_() {
  constexpr Color Gloom{0.82f, 0.88f, 0.93f, 1};
  viewMgr->SeaTerrianMgr->Tint(Gloom);
  Object* weather = viewMgr->WeatherMgr->weatherView->object();
  for (const char* veil : {"RainViewObj/dark", "RainViewObj/edge"}) weather->Find(veil)->SetActive(false);
}

// No clouds at the two edges of the sea where the port stands.
void KeldBattleMain::ClearPort_() {
  for (auto& strip : viewMgr->CloudBorder)
    if (strip->Pos().x > BattleRect.xMax() || strip->Pos().y > BattleRect.yMax()) strip->Destroy();
}

Rect KeldBattleMain::CameraRect() const {
  return BattleModMgr->Mod == KeldBattleMod::PortBattle ? PortCameraRect : BattleCameraRect;
}

// --- Each step

void KeldBattleMain::NormalFixedUpdate() {
  CheckBattleOver();
  if (BattlePause) return viewMgr->SeaTerrianMgr->UpdateSeaBG(BattleCamera->GetPos());  // it may glide on
  TimeUpdate();
  BattleModMgr->ModUpdate();
  viewMgr->ViewUpdate();
  PowUpdate_();
  MarksUpdate_();
  for (auto& unit : EnemyNpcList) unit->BattleNPCUpdate();
  for (auto& unit : FriendNpcList) unit->BattleNPCUpdate();
  battleUI->Update();
  CameraMoveUpdate_();
}

void KeldBattleMain::TimeUpdate() {
  BattleTimer -= Time::Step;
}

void KeldBattleMain::PowUpdate_() {
  PowCountTimer += Time::Step;
  if (PowCountTimer < 1 - 1e-4f) return;
  PowCountTimer = 0;
  if (Pow.Cur < Pow.SurMax) AddBattleEnergy(1);
}

void KeldBattleMain::MarksUpdate_() {
  auto* ship = CameraFollowShip && CameraFollowShip->IsAlive ? CameraFollowShip : nullptr;
  folllowTag->object()->SetActive(ship != nullptr);
  if (ship) SeenWith::Mark(*folllowTag->object(), ship->myView->GetFlagPos()->Pos(), *ship->myView->object());
  auto* target = ship && ship->myTarget && ship->myTarget->IsAlive ? ship->myTarget : nullptr;
  targetTag->object()->SetActive(target != nullptr);
  if (target) SeenWith::Mark(*targetTag->object(), target->GetPos(), *target->GetMainViewObj()->object());
}

void KeldBattleMain::CameraMoveUpdate_() {
  // Once the followed ship has gone down, the nearest of ours is followed.
  if (CameraFollowShip && !CameraFollowShip->myView) {
    using Tools = KeldSeaBattleTools;
    const auto ships = Tools::SelectBattleNpcType(KeldBattleNpcType::BattleType_Ship, FriendNpcList);
    SetCameraFollow(static_cast<KeldBattleShip*>(Tools::SelectClosetNpc(BattleCamera->GetPos(), ships)));
  }
  Vector2 delta = Global::Main->Control.GetDeltaPos();
  if (isOpenDrag) {
    BattleCamera->UpdatePos(Utils::SetPosInRect(BattleCamera->GetPos() - delta * dragSpeed, CameraRect()));
  } else if (delta.SqrLength() >= 1e-10f && !StagioUtils::IsClickUI()) {
    isOpenDrag = true;
    CancelCameraFollow();
  }
}

// --- The end

void KeldBattleMain::CheckBattleOver() {
  static constexpr float LastLook = 1.8f;  // at the ship that goes down
  if (BattlePause || isOver_) return;
  KeldBattleOverState state = BattleModMgr->CheckBattleOver();
  if (state == KeldBattleOverState::Continue) return;
  isOver_ = true;
  gaze_->Follow(nullptr);  // stays with whoever goes down
  battleUI->RefreshData();
  battleUI->SetBattleWidgetsVisible(false);
  for (auto& mark : {targetTag, folllowTag}) mark->object()->SetActive(false);
  for (auto& unit : KeldSeaBattleTools::AllBattleNpc())
    if (unit->IsAlive && unit->hpBar) unit->DisplayHpBar(false);
  if (state == KeldBattleOverState::Win)
    for (auto& unit : FriendNpcList)
      if (auto* hull = unit->IsAlive ? unit->GetMainViewObj()->object()->GetBelow<BattleHull>() : nullptr)
        hull->Cheer();
  KeldGameEvent::BattleOver(state);
  SetBattlePause(true);
  RecoverTimeScale();
  DelayDo({this, &KeldBattleMain::End_, state}, LastLook);
}

void KeldBattleMain::End_(KeldBattleOverState state) {
  BattleModMgr->ModEnd(state);
  CancelCameraFollow();
}

void KeldBattleMain::FleetAcount() {
  for (auto& unit : FriendNpcList)
    if (auto& ship = unit->myData->shipData) KeldBattleCalculator::ShipBattleAccount(*ship, *unit->myData);
}

void KeldBattleMain::FleetAcountProtect() {
  for (auto& unit : FriendNpcList)
    if (auto& ship = unit->myData->shipData) {
      KeldBattleCalculator::ShipBattleProtect(*ship);
      ship->BuildData();  // too few hands sail slower
    }
}

void KeldBattleMain::Kill() {
  if (viewMgr) viewMgr->OnDestory();
  if (battleUI) battleUI->Kill();
  if (myShip) myShip->OnDestory();
  RecoverTimeScale();
  Me.Leave(this);
}

// --- Time. Panels hold it; after the end nothing sets it going again.

void KeldBattleMain::OnTimePause() {
  tLog::Log("战斗时间暂停", "", 3);
  SetBattlePause(true);
}

void KeldBattleMain::OnTimeContinue() {
  if (isOver_) return;
  tLog::Log("战斗时间恢复", "", 3);
  SetBattlePause(false);
  SetBattleTimeScale();
}

void KeldBattleMain::InitTimeSpeed_() {
  BattleTimerSpeed = SpeedValueDic.Get(GetSpeedKey(), 2.5f);
}
void KeldBattleMain::SetBattleTimeScale() {
  Time::SetScale(Time::Player, BattleTimerSpeed);
}
void KeldBattleMain::RecoverTimeScale() {
  Time::SetScale(Time::Player, 1);
}
std::string KeldBattleMain::GetSpeedKey() {
  return Settings::GetString(SpeedProfileKey, Speedx2);
}
std::string KeldBattleMain::GetSpeedName() {
  return SpeedNameDic.Get(GetSpeedKey(), "x2");
}

float KeldBattleMain::SwitchTimer() {
  Settings::SetString(SpeedProfileKey, GetSpeedKey() == Speedx1 ? Speedx2 : Speedx1);
  InitTimeSpeed_();
  SetBattleTimeScale();
  return BattleTimerSpeed;
}

// --- Energy and skills

void KeldBattleMain::SetMorale(const PairDataInt& my, const PairDataInt& enemy) {
  MyMoral = my;
  EnemyMoral = enemy;
}

bool KeldBattleMain::UsePow(int cost) {
  if (Pow.Cur < cost) return false;
  Pow.AddCur(-cost);
  return true;
}

void KeldBattleMain::StarCapSkill(KeldCapSkillBase& skill) {
  UsePow(skill.pow);
  Call_(skill);
  skill.StartSkill();
}

void KeldBattleMain::StarEnemyCapSkill(KeldCapSkillBase& skill) {
  Call_(skill);
  skill.StartSkill();
}

void KeldBattleMain::Call_(const KeldCapSkillBase& skill) {
  CapSkillTalkBubble::CreateMe(skill.talk, skill.self->GetSfxPos());
  KeldSkillCutIn::Play(skill);
}

// --- The camera

void KeldBattleMain::SetMyFlagShip(KeldBattleShip* ship) {
  myShip = ship;
  SetCameraFollow(ship);
}

void KeldBattleMain::SetCameraFollow(KeldBattleShip* ship) {
  if (!ship || !ship->IsAlive) return;
  CameraFollowShip = ship;
  isOpenDrag = false;
  gaze_->Follow(ship);
  // The camera keeps some distance to the rectangle's edges, and here its middle may go up to them.
  Rect reach = CameraRect();
  const Vector2 kept{BattleCamera->widthHalf, BattleCamera->hightHalf};
  reach = {reach.x - kept.x, reach.y - kept.y, reach.width + 2 * kept.x, reach.height + 2 * kept.y};
  BattleCamera->SetFollowTarget(gaze_->object(), reach);
  if (viewMgr) viewMgr->ViewUpdate();
}

void KeldBattleMain::GlanceAt(Vector2 place) {
  constexpr float Seconds = 4;
  if (CameraFollowShip) gaze_->Glance(place, Seconds);
}

void KeldBattleMain::CancelCameraFollow() {
  CameraFollowShip = nullptr;
  BattleCamera->CancelFollowing();
}

void KeldBattleMain::SetLeftTeamWin() {
  for (auto& unit : FriendNpcList) unit->SetLockLife(true);
}

// --- Tools

void KeldBattleMain::DelayDo(SimpleCallback action, float seconds) {
  Global::Main->DelayDo(std::move(action), seconds);
}
void KeldBattleMain::PlaySound(SoundKey sound) {
  Global::Main->soundMgr->PlaySound(sound);
}

}  // namespace KeldSea
