// A land battle: the player's teams on the left against an army of the tables on the right, until one side
// has nobody left. It places both armies, shows them before the start, runs every fighter once a step,
// gathers the energy for captains' skills, and writes the survivors back into the landing party.
//
// What comes before and after belongs to its mode. Panels do not pause it. One of the three Open calls
// follows the constructor.
#pragma once

#include <string>
#include <vector>

#include "battle/land/fighters/LandTargets.h"
#include "battle/land/views/LandCrowd.h"
#include "core/KeldSceneMainBase.h"
#include "core/scenes/LandBattleScene.h"
#include "core/values/PairDataInt.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/scene/Tween.h"

class Row;

namespace KeldSea {

class LandBattleModBase;
class LandBattleTestUI;
class LandBattleUI;
class LandBattleView;
class LandExploreBattleTeam;
class LandExploreTeamData;
class LandSupShip;
class LandTroopInfo;
enum class NpcFaction;

enum class BattlePhase { Pre = 0, On = 1, End = 2 };

class LandBattleMain : public KeldSceneMainBase {
 public:
  using Text = const std::string&;
  using Team = Shared<LandExploreBattleTeam>;
  using Slots = Dic<int, Team>;
  using TestTeams = std::vector<LandBattleTestTeam>;
  using Losses = std::vector<std::pair<Team, int>>;  // fallen soldiers of each team
  using Kills = Dic<std::string, int>;               // by troop id
  using SupShips = std::vector<Shared<LandSupShip>>;

  static constexpr const char* LandSpeedKey = "LandSpeedKey";
  static constexpr Rect BattleRect{-13, -2.7f, 26, 6.2f}, CameraBattleRect{-6, -2.7f, 12, 6.2f};
  static constexpr float dragSpeed = 0.008f, BattlePowTimeGap = 0.5f;
  static constexpr float OpeningSize = 7, FightingSize = 5;  // of the camera
  static constexpr int UI_Refresh_Feq = 3;
  static inline Single<LandBattleMain> me;

  Shared<LandBattleView> battleView;
  Shared<LandBattleUI> battleUI;
  LandBattleMod BattleModType = LandBattleMod::LandExplore;
  Shared<LandBattleModBase> BattleMod_;  // the tutorial's battle has none
  LandArmy LeftArmy, RightArmy;          // the dead leave them a step later
  SupShips LeftFleet, RightFleet;
  Dic<int, Ref<LandTroopInfo>> LeftCapInfo, LeftTroopInfo;
  std::vector<Ref<LandTroopInfo>> RightArmyInfo;
  Dic<int, LandArmy> TeamSoldierDic;        // by slot, the captain first; the dead stay
  Dic<std::string, LandArmy> EnemyTeamDic;  // by troop id, without elites
  BattlePhase Phase = BattlePhase::Pre;
  LandCrowd Crowd;                // as it is seen
  Ref<ViewObjBase> preCameraObj;  // what the camera follows before the start
  const Row* battleJson = nullptr;
  bool isOpenDrag = false, isCheckRight = false;
  int BegainSailorC = 0, EnemyLv = 1;
  PairDataInt BattlePow, LeftMoral;
  Tween CameraaTween;
  Ref<LandBattleTestUI> BattleTestUI;

  LandBattleMain();
  ~LandBattleMain() override;
  void Open(LandBattleMod battleMod, Text exptype, Text battleId, int enemyLv, bool IsBoss);
  void OpenFTUE(const LandExploreTeamData& leftArm, Text battleId, int enemyLv);  // the tutorial leads on
  void OpenTest(const TestTeams& leftArm, const TestTeams& rightArm, int moarl);  // begins at once

  void NormalFixedUpdate() override;
  void GuideFixedUpdate() override;
  void Kill() override;

  const LandArmy& GetArmyList(bool isLeft) const { return isLeft ? LeftArmy : RightArmy; }
  LandArmy GetAllArmyList() const;
  const SupShips& GetSupShipList(bool isLeft) const { return isLeft ? LeftFleet : RightFleet; }
  LandNpcBase* GetFirstLeader() const;  // of the player's; none when he has no captain
  Losses CountLosses() const;
  Kills CountKills() const;

  void RefreshTeamPos(const Slots& newBattleTeams);  // the same teams on other slots, before the start
  void UsePow(int pow) { BattlePow.AddCur(-pow); }
  void ShowHint(Text info);
  void SelectCameraTarget();  // any captain who still stands
  void ShowTestUI(bool on);
  static int GetLandSpeed();  // 1 or 2; kept between battles
  static void SwitchSpeed();
  static void InitSpeed();
  static void RecoverTime();

  static void ShowEnemyEliteInfo(Text elite, Text skillId, int lv);
  static void ShowEnemyTroopInfo(Text troopId, int lv, int count);

 private:
  // Who stands on one slot. An id is "0" for nobody.
  struct Lineup {
    int slot;
    bool isRight;
    std::string cap, skill, troop;
    int lv, count;
  };

  static LandExploreTeamData& Party_();
  void InitData_(LandBattleMod battleMod, Text exptype, Text battleId);
  void InitField_(const LandExploreTeamData& party, bool isAtPort);
  void InitUI_();
  void InitTestUI_();
  void BattleOnUpdate_();
  void BattlePowUpdate_();
  void RefreshBattleUI_();
  void BattleEnd_(bool isWin);

  // LandBattleMain_Armies.cpp
  std::vector<Lineup> EnemyLineups_() const;
  void InitFriendArmy_(const LandExploreTeamData& party, bool isTutorial);
  void InitEnemyArmy_();
  void InitLeftTeam_(const Lineup& team);
  void InitRightTeam_(const Lineup& team);
  void InitTestArmy_(const TestTeams& teams, bool isRight);
  void InitTestTeam_(const Lineup& team);
  Shared<LandNpcBase> CreatTestLandCap_(const Lineup& team) const;
  Vector2 Anchor_(const Lineup& team) const;
  LandNpcBase* Enlist_(Shared<LandNpcBase> npc, bool isRight, bool isLeader);
  void PlaceElite_(const Lineup& team);
  LandArmy PlaceSoldiers_(const Lineup& team);
  static int GetNewTeamKey_(const Team& team, const Slots& slots);

  // LandBattleMain_Camera.cpp
  void FollowAnchor_(Vector2 pos);
  void GlideTo_(float x, float seconds, SimpleCallback onArrival);
  float LeaderX_() const;
  void StartFTUEBattleView_();
  void PreStartBattle_();
  void StartBattle_();
  void PreMoveToLeftLeader_();
  void PreMoveToRightCenter_();
  void CheckEnemy_();
  void PreMoveBackToLeader_();
  void ClearTroopInfo_();
  void EndPreBattle_();
  void CameraMoveUpdate_();

  Ref<LandGaze> gaze_;
  std::vector<Shared<LandNpcBase>> fighters_;  // all who ever stood on the field
  int UI_Refresh_Count = 0;
  float BattlePowTimeCounter = 0;
};

}  // namespace KeldSea
