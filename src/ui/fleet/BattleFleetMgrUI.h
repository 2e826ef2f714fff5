// The hub's page of war fleets: their list and, behind it, the editor of one. Every order that a card offers
// ends here.
#pragma once

#include <memory>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class BattleFleetEditorPanel;
class BattleFleetInfoWidget;
class BattleFleetMgrUI;
class KeldBattleFleetData;
class KeldBattleTeamData;
class KeldFleetMgrUI;
class KeldNpcChat;

// The screens from which war fleets are led.
struct WarFleetScreens {
  using Team = Shared<KeldBattleTeamData>;
  using TeamCallback = SimpleCallbackOf<const Team&>;
  // The war map: where shall it go? It closes itself, then tells what was decided.
  static void Map(const Team&, TeamCallback enterBattle, TeamCallback stay, TeamCallback battle,
                  TeamCallback protect, SimpleCallback exit);
  // Before a battle. `end`: there was none; `battle`: it begins.
  static void Attack(const Team&, SimpleCallback end, SimpleCallback battle);
  static void Defend(const Team&, SimpleCallback end, SimpleCallback battle);
  static void Protect(const Team&, SimpleCallback end, SimpleCallback battle);
};

class BattleFleetMgrPanel : public KeldPanelBase {
 public:
  using KeldPanelBase::Init;
  void Init(BattleFleetMgrUI* father);
  void RefreshShow();
  BattleFleetInfoWidget* GetBFleetInfo(int idx) const;
  void OnDestroyed() override;

  Shared<KeldBattleFleetData> BattleFleetData;
  std::vector<Ref<BattleFleetInfoWidget>> battleFleetInfos;

 private:
  Child<Object> FleetInfosFather{this, "root/List/Content"};
};

// Asks whether a fleet on its way shall turn round.
class BFleetDispatchCancelDialog : public ViewObjBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  static BFleetDispatchCancelDialog* CreatMe(const Team& team, SimpleCallback cancelDispatchCb,
                                             SimpleCallback quitCb);
  void Kill();

  Team BattleTeam;
  Ref<KeldNpcChat> npcChat;
  SimpleCallback CancelDispatchCb, QuitCb;

 private:
  void ShowChoice_();
  void CancelDispatch_();
};

class BattleFleetMgrUI : public ViewObjBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  static BattleFleetMgrUI* CreatMe(Object* parent);
  void InitFleetMgrMod();
  void InitOfficeBattleMod() { InitFleetMgrMod(); }
  void SetFather(KeldFleetMgrUI* hub);
  void Kill();

  // Orders, by the slot of the fleet.
  void OnEditorFleet(int idx);
  void OnRepairFleet(int idx);
  void OnRecruit(int idx);
  void OnDispatch(int idx);
  void OnStopTask(int idx);
  void OnAttack(int idx);
  void OnStay(int idx);
  void OnRecruitOver(int idx);
  void OnDefend(int idx);
  void OnProtect(int idx);
  void OnFleetInfo(int idx);  // below deck
  void OnFleetInfoExit();
  void OnSpeedBack(int) {}

  SimpleCallback QuitCb, RefreshCb;
  Ref<BattleFleetMgrPanel> BFleetMgrPanel;
  Ref<BattleFleetEditorPanel> FleetEditorPanel;
  Ref<KeldFleetMgrUI> Father;

 private:
  void Changed_();
  void Refresh_();
  void BattleBegins_();
  void OnEditorEnd_();
  void OnMapClose_();
  void TellTrip_(const char* talkId, const Team& team);
  void OnStopTaskConfirm_(const Team& team);
  void OnStayTalkEnd_(const Team& team);
};

}  // namespace KeldSea
