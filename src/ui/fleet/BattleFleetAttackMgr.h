// What leads a war fleet into a battle for a port and out of it: the place on the map, some words, the choice
// of the fleet, and afterwards what the battle has brought. They live as short as that.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

class KXEventData;
class KeldBattleTeamData;
class KeldTalkChoice_Three;
class PortBattleSelectPanel;

// What attack and defence share: the map, the panel, the talks, the way out.
class WarBattleMgr : public ViewObjBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  void OnLoadBattle();  // the battle begins elsewhere
  void Quit();
  void Kill();

  std::string TargetPlace;  // a port, or a storm's key
  Ref<PortBattleSelectPanel> BattleSelectPanel;
  SimpleCallback ExitCb, EnterBattleCb;

 protected:
  static constexpr const char *AttackTalk = "30045", *GoBackTalk = "30057", *StandbyTalk = "30058";
  void Begin_(SeaPlaceType placeType, const std::string& placeId, bool isBack, SimpleCallback endCb,
              SimpleCallback battleCb);
  void OpenPanel_();
  Team Chosen_() const;
  static void Say_(const char* talkId, const Team& team, SimpleCallback then);
  void StandBy_();
  void GoBack_();
  void TurnBack_(const Team& team);
};

class BattleFleetAttackMgr : public WarBattleMgr {
 public:
  static BattleFleetAttackMgr* CreatMe();
  void InitPortAtkView(const std::string& portId, const Team& teamData, SimpleCallback endCb,
                       SimpleCallback battleCb);
  void InitEventAtkView(const std::string& eid, const Team& teamData, SimpleCallback endCb,
                        SimpleCallback battleCb);
  void InitAttackWinView(const std::string& tPort, const std::string& preNation, const Team& battleTeam,
                         SimpleCallback endCb);
  void InitAttackLossView(const std::string& tPort, const Team& battleTeam, SimpleCallback endCb);
  Object* GetAtkBtn() const;

  static inline Ref<BattleFleetAttackMgr> Me;
  std::string PortPreNation;
  Ref<KeldTalkChoice_Three> talkChoice_Three;

 private:
  void ShowAttackPort_(const Team& team);
  void ShowAttackEvent_(const Team& team);
  void ShowAnswers_(void (BattleFleetAttackMgr::*attack)());
  void Attack_();
  void OnAttackTalkEnd_(const Team& team);
  void AttackEvent_();
  void OnAttackEventTalkEnd_(const Team& team);
  void ShowWinRewardPanel_();
  void RewardPanelEnd_();
  void LossTalkEnd_();
};

class BattleFleetDefendMgr : public WarBattleMgr {
 public:
  static BattleFleetDefendMgr* CreatMe();
  void InitPortDefendView(const std::string& portId, const Team& teamData, SimpleCallback endCb,
                          SimpleCallback battleCb);
  void InitPortProtectView(const std::string& portId, SimpleCallback endCb, SimpleCallback battleCb);
  void InitAttackWinView(const std::string& tPort, const Team& battleTeam, SimpleCallback endCb);
  void InitAttackLossView(const std::string& tPort, const Team& battleTeam, SimpleCallback endCb);

  static inline Ref<BattleFleetDefendMgr> Me;

 private:
  bool ShowPanel_();  // whether somebody besieges the port
  void Defend_();
  void OnAttackTalkEnd_(const Team& team);
  void WinTalkEnd_();
  void End_();
};

// A storm that the office has chosen: the fleet does not travel.
class OfficeBattleFleetMgr : public ViewObjBase {
 public:
  using Event = Shared<KXEventData>;
  static OfficeBattleFleetMgr* CreatMe();
  void ShowAttackEvent(const Event& eventData);
  void OnCancel(const Event& eventData);
  void AttackEvent(const Event& eventData);
  void Kill();

  Ref<PortBattleSelectPanel> BattleSelectPanel;
};

}  // namespace KeldSea
