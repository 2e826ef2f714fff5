// The tavern: its keeper, who finds a crew, the card player, a gossip, and the sailors of this port who have
// no ship yet.
#pragma once

#include "firstmode/port/IndoorBase.h"

class PortData;
class SailorData;

class PubInDoor : public IndoorBase {
 public:
  static constexpr const char *ResPath = "Prefab/Port/PortIndoor/PubIndoor", *LackGoldTalk = "25089",
                              *CardLockedTalk = "25087";
  static PubInDoor* CreateMe(const PortData& pdata);

 private:
  void Init_(const PortData& pdata);
  void InitSailors_();
  void Seat_(const SailorData& sailor, int place);
  void OnNPCClick(Ref<InDoorNpc> npc, const std::string& marinerId, Ref<Object> pos);
  void OnClickBoss_();
  void OnClickCard_();

  Child<Object> BossT{this, "body/Role_Pub1"}, CardT{this, "body/Role_Pub2"}, EventT{this, "body/Role_Pub3"};
  Child<Button> btn_Boss{this, "UI/BossBtn"}, btn_Card{this, "UI/CardBtn"}, btn_Event{this, "UI/EventBtn"};
  std::string portId_;
};
