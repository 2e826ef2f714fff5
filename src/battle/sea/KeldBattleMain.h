// The main of the second mode's sea battle: its clock, the energy for captains' skills, the camera with its
// two marks, and both sides' units. A mode object (KeldBattleModBase) sets the sides up and decides when it
// is over and what then follows.
//
// Units join EnemyNpcList and FriendNpcList while the mode sets the battle up and never leave them: the dead
// stay, with IsAlive off.
#pragma once

#include "battle/sea/KeldBattleOverState.h"
#include "battle/sea/units/KeldBattleNpcBase.h"
#include "config/KeldConfig.h"
#include "core/scenes/SeaBattleScene.h"
#include "core/values/PairDataInt.h"
#include "core/views/SeaCamera.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"

enum class SoundKey;

namespace KeldSea {

class KeldBattleGaze;
class KeldBattleModBase;
class KeldBattleShip;
class KeldBattleUI;
class KeldCapSkillBase;
class KeldViewManagerBase;

class KeldBattleMain : public KeldBattleMainBase {
 public:
  static constexpr const char *TargetTagRes = "Prefab/UI/Widget/TargetTag",
                              *FollowTagRes = "Prefab/Environment/FlagshipMark";
  static constexpr const char *Speedx1 = "Speedx1", *Speedx2 = "Speedx2", *SpeedProfileKey = "BattleSp";
  static constexpr float dragSpeed = 0.008f, TimeLength = 300;
  static constexpr Vector2 battlePortPos{30, 28.5f}, myFleetPos{9, 9}, enemyFleetPos{15, 16};
  static constexpr Rect BattleRect{0, 0, 28.4f, 28.4f}, BattleCameraRect{0, 3, 28.4f, 22.72f};
  static constexpr Rect PortCameraRect{0, 3, 30, 26.4f};  // a port stands beyond the corner

  static inline Single<KeldBattleMain> Me;

  KeldBattleMain(const std::string& enemyType, SimpleCallback onSucceed, SimpleCallback onFailed);
  ~KeldBattleMain() override;

  bool isOpenDrag = false;
  Shared<KeldViewManagerBase> viewMgr;
  Shared<KeldBattleModBase> BattleModMgr;
  KeldBattleShip* myShip = nullptr;  // the player's flagship
  BattleFleet EnemyFleetData;        // none against a monster
  KeldBattleNpcBase* enemyFlagShip = nullptr;
  KeldBattleNpcs EnemyNpcList, FriendNpcList;
  Shared<KeldBattleUI> battleUI;
  std::string UsName, EnemyName;
  PairDataInt MyMoral, EnemyMoral;
  SurpassDataInt Pow{KeldConfig::SeaBattleStartEnergy, 100, 1000};
  float PowCountTimer = 0;
  bool BattlePause = false;
  SimpleCallback OnSucceed, OnFailed;
  Ref<SeaCamera> BattleCamera;
  Ref<ViewObjBase> targetTag, folllowTag;
  float BattleTimerSpeed = 1;
  std::string EnemyType;
  float BattleTimer = TimeLength;
  KeldBattleShip* CameraFollowShip = nullptr;  // none while the player looks around

  // --- One of these starts it.
  void InitFleetMod(BattleFleet enemyFleet) override;
  void InitWarFleetMod(BattleTeam battleTeamData, BattleFleet enemyFleet) override;
  void InitSeaMonsterMod(BattleMonster monsterData) override;
  void InitPortBattleMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) override;
  void InitPortDefendMod(BattleTeam battleteam, BattlePort portData, BattleFleet enemyFleet) override;

  void NormalFixedUpdate() override;
  void OnTimePause() override;
  void OnTimeContinue() override;
  void Kill() override;
  virtual void CheckBattleOver();

  void SetMorale(const PairDataInt& my, const PairDataInt& enemy);
  void AddBattleEnergy(int count) { Pow.AddCur(count); }
  bool UsePow(int cost);  // false: there is not enough
  void StarCapSkill(KeldCapSkillBase& skill);
  void StarEnemyCapSkill(KeldCapSkillBase& skill);

  void SetMyFlagShip(KeldBattleShip* ship);
  void SetCameraFollow(KeldBattleShip* ship);  // a living one
  void GlanceAt(Vector2 place);                // for a moment
  void CancelCameraFollow();

  void SetBattlePause(bool isPause) { BattlePause = isPause; }
  void SetBattleTimeScale();
  void RecoverTimeScale();
  static std::string GetSpeedKey();
  static std::string GetSpeedName();
  float SwitchTimer();

  void SetLeftTeamWin() override;
  void FleetAcount();         // what the battle cost, onto the player's ships
  void FleetAcountProtect();  // nobody comes home with nothing
  Rect GetBattleRect() const { return BattleRect; }
  Rect CameraRect() const;  // where the middle of the picture may be
  void SetEnemyFleetData(BattleFleet fleet) { EnemyFleetData = std::move(fleet); }
  void TimeUpdate();

  // Waits of the battle; they outlive every unit and end with the scene.
  static void DelayDo(SimpleCallback action, float seconds);
  static void PlaySound(SoundKey sound);

 private:
  void InitTimeSpeed_();
  void PreInitMod_();
  void StartMod_(Shared<KeldBattleModBase> mod);
  void AfterInitMod_();
  void PowUpdate_();
  void MarksUpdate_();
  void CameraMoveUpdate_();
  void DarkenWater_();
  void ClearPort_();
  void End_(KeldBattleOverState state);
  void Call_(const KeldCapSkillBase& skill);

  Ref<KeldBattleGaze> gaze_;
  bool isOver_ = false;
};

}  // namespace KeldSea
