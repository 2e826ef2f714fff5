// Which war fleet shall fight: the player's fleets in a list, and what they would meet. Whoever opens it puts
// its answers at GetBtnSpot and reads SelectTeam.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class BattleTeamInfoItem;
class KXEventData;
class KeldBattleTeamData;
class SeaBattleFleetData;

class PortBattleSelectPanel : public KeldPanelBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  using Teams = std::vector<Team>;
  using Enemy = Shared<SeaBattleFleetData>;  // may be none
  void InitPortAttack(const std::string& port, const Enemy& enemy, const Teams& teams);
  void InitPortDefend(const std::string& port, const Enemy& enemy, const Teams& teams);
  void InitEventAttack(const KXEventData& event, const Enemy& enemy, const Teams& teams);
  void OnSelectTeam(const Team& team);
  Object* GetBtnSpot() const { return object()->Find("root/Board/ChoiceSpot"); }

  Team SelectTeam;

 private:
  void Open_(bool isAttack);
  void ShowPortInfo_(const std::string& portId);
  void ShowSeaEvent_(const KXEventData& event);
  void ShowEnemyFleetInfo_(const Enemy& enemy);
  void ShowFaction_(const std::string& factionId);
  void CreatTeamInfos_(const Teams& teams);
  void SetText_(const char* path, const std::string& text);  // of the target's block
  void SetBar_(const char* path, float share);

  Ref<Object> infoParent_;
  std::vector<Ref<BattleTeamInfoItem>> teamInfoItems_;
  Child<Object> attacked_{this, "root/Board/EnemyTeam"}, attacking_{this, "root/Board/AttackingEnemyTeam"},
      TeamInfoFather_{this, "root/Board/FriendTeamArea/FriendTeamList/List"};
};

}  // namespace KeldSea
