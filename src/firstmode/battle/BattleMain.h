// One sea battle of the first mode, from the placing of both sides to its end; Global::battleMain while it
// lasts. It steps the units, keeps the clock, the pauses and the player's two settings, and leads through the
// talks before a captain's skill and a duel. Its mode says when it is over and what comes of that.
#pragma once

#include <bitset>

#include "core/Global.h"
#include "core/scenes/BattleScene.h"
#include "firstmode/battle/units/BattleShip.h"

class BattleFleetData;
class BattleModBase;
class BattleUI;
class FlagshipGaze;
class OneOnOnePanel;
class QuestDialog;
class Row;
class ViewManagerBase;

// Each ends only its own pause; the end's is never ended.
enum class BattlePauser { Banner, Talk, Help, Duel, End };

class BattleMain : public BattleMainBase {
 public:
  using Ships = std::vector<Shared<BattleShip>>;
  using Units = BattleNpcBase::Units;
  static constexpr const char *SpeedProfileKey = "BattleSp", *AIProfileKey = "AiOn",
                              *OneOnOneTalk = "nchat135", *EnemyOneOnOneTalk = "nchat134";
  static constexpr float TimeLength = 300, ShipGap = 2;
  static constexpr Rect BattleRect{0, 0, 28.4f, 28.4f};
  static constexpr int Manual = 1, Automatic = 2;

  BattleMain(BattleMod mod, std::string fleetId, std::string type, SimpleCallback onSucceed,
             SimpleCallback onFailed);
  ~BattleMain() override;
  void Open(const std::string& mySideId);  // names the fleet that the story lends, if it does
  void BattleUpdate() override;
  void OnDestory() override;

  bool IsScripted() const { return Mod == BattleMod::TaskFleetBattle || Mod == BattleMod::TaskMonsterBattle; }
  bool IsTaskBattle() const;  // against one of the story's enemies
  const Row& EnemyRow() const;

  // --- Pauses
  void SetBattlePause(BattlePauser who, bool pause);
  bool IsPausedBy(BattlePauser who) const { return pauses_[static_cast<size_t>(who)]; }
  bool BattlePause() const { return pauses_.any(); }
  bool IsOver() const { return IsPausedBy(BattlePauser::End); }

  // --- Who is there
  Ships MySide() const;                        // the flagship first
  Units Opponents(ShipFaction faction) const;  // sunk ships included
  Units AllBattleNpc() const;
  BattleShip* FindClosetFriendShip(Vector2 pos) const;  // the flagship when no other floats
  BattleShip* FindClosetEnemyShip(Vector2 pos) const { return SelectClosetNpc(pos, EnemyShipList); }
  // The nearest that lives and can be attacked, of equals the first; or none.
  template <class Unit>
  static Unit* SelectClosetNpc(Vector2 pos, const std::vector<Shared<Unit>>& units);
  static Vector2 CalculatorShipPos_(int fpos, int pos);  // of a place in the formation, from the flagship's

  // --- The player's settings, which are remembered
  void SwitchAI();
  bool CheckAIOn() const { return AIOn == Automatic; }
  float SwitchTimer();

  // --- Captains (BattleMain_Captains.cpp)
  void SetCapSkillOn(bool isOn) { CapSkillIsOn = isOn; }
  void SpeakCapSkill(CapSkillBase& skill);  // time stands during the line; then the skill starts
  void StartOneOnOne(BattleShip& oneOnOneShip, const Shared<SailorData>& myCap);
  void EndOneOnOne(int rs);  // 1 won, -1 lost, 0 a draw

  void FleetAcount_();  // carries a share of the losses into the player's fleet

  const BattleMod Mod;
  const std::string FleetId, EnemyType;  // name the enemy's row
  const SimpleCallback OnSucceed, OnFailed;
  std::string UsName, EnemyName = "我还没有初始化";

  Shared<BattleShip> myShip, enemyFlagShip;
  Ships FriendShipList, EnemyShipList;  // myShip is in neither
  Shared<BattleNpcBase> monster;
  Shared<BattleFleetData> taskFleetData, opFleetData;
  Shared<BattleUI> battleUI;
  Ref<SeaCamera> BattleCamera;

  float BattleTimer = TimeLength, BattleTimerSpeed = 1;
  int AIOn = 0;
  bool CapSkillIsOn = false;  // a captain is announcing a skill: no other begins, and no duel
  bool HasOneOnOne = false;   // a battle offers one duel
  Ref<OneOnOnePanel> OneOnOneMain;

 private:
  void PlaceMyFleet_();
  void PlaceTaskFleet_(const std::string& mySideId);
  void PlaceEnemy_();
  void InitSea_();
  void InitSpeed_();
  void SetFlagShipAI_();
  void CheckBattleOver_();
  void Triumph_();
  void AnswerOneOnOne_(Shared<SailorData> myCap, bool accepts);

  Shared<ViewManagerBase> viewMgr;
  Shared<BattleModBase> BattleModMgr;
  std::bitset<5> pauses_;
  Ref<QuestDialog> OneOnOneDialog;
  BattleShip* OneOnOneShip = nullptr;
  Ref<FlagshipGaze> gaze_;
  Vector2 lastFoeAt_;  // one that still floats
};

template <class Unit>
Unit* BattleMain::SelectClosetNpc(Vector2 pos, const std::vector<Shared<Unit>>& units) {
  Unit* nearest = nullptr;
  float least = 0;
  for (auto& unit : units) {
    if (!unit->IsAlive || !unit->CanBeAttack) continue;
    float distance = Distance(pos, unit->GetPos());
    if (!nearest || distance < least) nearest = unit.get(), least = distance;
  }
  return nearest;
}
