// Before a fight at sea: the player's fleet against the one it has met, and four answers. It only tells which
// was chosen.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class PairDataInt;
class ExploreFleetData;
class KeldNpcFleetData;
class KeldShipData;
class KeldTalkChoice_Four;

class SeaBattlePre : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/FleetBattle/FleetBattleWidget";
  // The widget comes back already filled; what remains for the caller is to set the four answer
  // callbacks.
  static SeaBattlePre* CreatMe(Object* parent, const Shared<KeldNpcFleetData>& npcFleetData);
  using ViewObjBase::Init;
  // Meant to run once per widget. It adds icons and a choice box without removing earlier ones, so
  // a second call would show them twice.
  void Init(const Shared<KeldNpcFleetData>& npcFleetData);
  void OnFight() { FightCb(); }
  void OnThreaten() { ThreatenCb(); }
  void OnHandIn() { HandInCb(); }
  void OnEscape() { EscapeCb(); }

  Shared<KeldNpcFleetData> EnemyFleet;
  Shared<ExploreFleetData> MyFleetData;
  // The list is taken once in Init, so a ship that joins the fleet later does not appear, though
  // the ships themselves are shared with the game data.
  std::vector<Shared<KeldShipData>> MyShips;
  Ref<KeldTalkChoice_Four> Choice;
  // Looked up when an answer is clicked, not when the buttons are made, so they can be assigned
  // after CreatMe returns.
  SimpleCallback FightCb, ThreatenCb, HandInCb, EscapeCb;

 private:
  void InitComponent();
  int ShowMine();   // its power
  int ShowEnemy();  // its power
  void ShowShips();
  Child<Text> txt_MyName{this, "root/FriendTeam/TeamInfoArea/Name"};
  Child<Text> txt_MyPower{this, "root/FriendTeam/TeamInfoArea/Power/num"};
  Child<Text> txt_MySta{this, "root/FriendTeam/TeamInfoArea/Sta/Text"};
  Child<Text> txt_MySailor{this, "root/FriendTeam/TeamInfoArea/Sailor/Text"};
  Child<Text> txt_MyShips{this, "root/FriendTeam/TeamInfoArea/Ships/num"};
  Child<Text> txt_EnemyName{this, "root/EnemyTeam/TeamInfoArea/Name"};
  Child<Text> txt_EnemyPower{this, "root/EnemyTeam/TeamInfoArea/Power/num"};
  Child<Text> txt_EnemySta{this, "root/EnemyTeam/TeamInfoArea/Sta/Text"};
  Child<Text> txt_EnemySailor{this, "root/EnemyTeam/TeamInfoArea/Sailor/Text"};
  Child<Text> txt_EnemyShips{this, "root/EnemyTeam/TeamInfoArea/Ships/num"};
  // Images used as bars, filled by the ratio of current to maximum. Only the player's side has
  // them, as the enemy is shown full.
  Child<Image> sld_Sta{this, "root/FriendTeam/TeamInfoArea/Sta/fill"};
  Child<Image> sld_Sailor{this, "root/FriendTeam/TeamInfoArea/Sailor/fill"};
  Child<Object> capIcon_{this, "root/FriendTeam/TeamInfoArea/CapIcon"};
  Child<Image> enemyCap_{this, "root/EnemyTeam/TeamInfoArea/CapIcon/icon"};
  Child<Object> shipRow_{this, "root/FriendTeam/Ships/Content"};
  Child<Object> enemyRow_{this, "root/EnemyTeam/Ships/Content"};
  // Parent of the choice box that InitComponent creates.
  Child<Object> spot_{this, "root/ChoiceSpot"};
};

}  // namespace KeldSea
