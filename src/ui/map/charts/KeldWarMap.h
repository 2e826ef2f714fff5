// The maps of war fleets. One sends a fleet out: to stay at a port, to attack or protect it, or into a storm.
// The other only shows a place while words are said about it; whoever opened it closes it.
#pragma once

#include "engine/base/Shared.h"
#include "game/state/KeldGameUtils.h"
#include "ui/map/charts/KeldMapBase.h"

namespace KeldSea {

class KeldBattleTeamData;
class KeldNpcChat;

class KeldWarMap : public KeldMapBase {
 public:
  using Team = Shared<KeldBattleTeamData>;
  using TeamCallback = SimpleCallbackOf<const Team&>;
  static constexpr const char* HomePortClckTalk = "30034";
  static constexpr const char* FactionFriendLossTalk = "fnchat344";
  static constexpr const char* AIFactionSeaTalk = "30113";

  KeldWarMap(Object* parent, Team teamData, SimpleCallback exitCb)
      : KeldMapBase(parent, std::move(exitCb)), BattleTeamData(std::move(teamData)) {}
  bool CheckEnterRegionMap(const std::string& mapId) override;
  void EnterRegionMap() override;
  void EnterWorldMap() override;
  void OnClickPort(const std::string& portId) override;
  void OnClickSeaEvent(const Event& eventData) override;

  Team BattleTeamData;
  std::string TargetPort;  // or the event's key
  TeamCallback EnterBattleCb, DispatchStayOverCb, DispatchBattleOverCb, DispatchProtectOverCb;
  Ref<KeldNpcChat> npcChat;

 private:
  void Sent_(const TeamCallback& over);
  void OnDispathStay_();
  void OnDispathProtect_();
  void OnDispatchAttack_();
  void OnAtkTalkEnd_();
  void CloseTalk_();
  void DispatchAttackComplete_();
  void OnDispatchEventAttack_();
};

class KeldWarPreviewMap : public KeldMapBase {
 public:
  KeldWarPreviewMap(Object* parent, SeaPlaceType placeType, std::string placeId, bool isBack,
                    SimpleCallback exitCb)
      : KeldMapBase(parent, std::move(exitCb)),
        PlaceType(placeType),
        PlaceId(std::move(placeId)),
        IsBack(isBack) {}
  void InitMapView() override;
  void EnterRegionMap() override;

  SeaPlaceType PlaceType;
  std::string PlaceId;
  bool IsBack;  // the target is not marked any more
};

}  // namespace KeldSea
