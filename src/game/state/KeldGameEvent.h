// The flow of the second mode: what comes next when a game starts, a port is entered, a battle ends, an event
// is met or the fleet is lost. Static and without state of its own; it alone knows all scenes. Its sources go
// by theme: KeldGameEvent.cpp (new game, load, save, leaving), _Ports, _Battles, _SeaEvents, _LandExplore,
// _Rewards, and beside the rules of caravans game/trade/KeldGameEvent_Trade.cpp.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/base/Vector2.h"

class GameSceneBase;
enum class SoundKey;

namespace KeldSea {

class BuildingDataBase;
class KXEventData;
class KeldBattleTeamData;
class KeldFailReportData;
class KeldMapData;
class KeldPortData;
class KeldPortViewObj;
class KeldShipData;
class LandExploreTeamData;
class AttackNpcWarFleetData;
class SeaBattleFleetData;
class TradeLineData;
class TradeTeamData;
enum class KeldBattleOverState;

enum class ExploreFailedType { ExploreFailed = 0, BattleFailed = 1 };

class KeldGameEvent {
 public:
  using Port = Shared<KeldPortData>;
  using Event = Shared<KXEventData>;
  using WarTeam = Shared<KeldBattleTeamData>;
  using TradeTeam = Shared<TradeTeamData>;
  using Fleet = Shared<SeaBattleFleetData>;
  using Mats = Dic<std::string, int>;

  static constexpr const char* EFleetShipNoSailorTalk = "46042";
  static constexpr const char* OfficeNotInPortTalk = "30116";
  static constexpr const char* NoExploreCapTalk = "30114";
  static constexpr const char* ExploreFaiedTalk = "20005";
  static constexpr const char* RefreshSeaHint = "世界刷新中...";
  static constexpr const char* PortDiscoveryTalk = "30084";
  static constexpr const char* ExploreWinTalk = "30014";
  static constexpr const char* ExploreLossTalk = "30016";
  static constexpr const char* TradeSuccessTalk = "30015";
  static constexpr const char* FindNewSeaTalk = "30019";
  static constexpr const char* FindPortTalk = "30043";
  static constexpr const char* EnemyPortTalk = "30110";
  static constexpr const char* BattleFleetAllLossTalk = "30107";
  static constexpr const char* TradeDispatchTalk = "30071";
  static constexpr const char* SaveFailedHint = "上传存档失败，请稍后重试";
  static constexpr const char* DamagedSaveHint = "存档已损坏，无法读取：{0}";

  // --- New game, load, save, leaving
  static void NewGame();
  static void LoadFirstSea();
  static void Load();
  static void Save(SimpleCallback onSuccess = {}, SimpleCallback onFailed = {});
  static void DrawSailorSave(SimpleCallback onsuccess);
  static void BackToLogin();
  static void GameLogOut();
  static void LogOut();

  // --- Ports, villages and seas
  static void EnterPort(const Port& portData, bool isOpenTrigger, bool autoSave, SimpleCallback cb = {});
  static void EnterPortTalkEnd(const std::string& portId, bool isOpenTrigger);
  static void EnterPort_Preview(const Port& portData, SimpleCallback quitCb, SimpleCallback initCb = {},
                                SimpleCallback afterInifCb = {});
  static void TransferPort(const std::string& portId);
  static void PortNationChange(const std::string& port, const std::string& nation);
  static void ExitPort(const Port& portData, SimpleCallback cb = {});
  static void BeforEnterSea(const std::string& mapId);
  static void EnterBuilding(const Port& portData, const Shared<BuildingDataBase>& bdata);
  static void ExitBuilding(const Port& portData);
  static void GainBuilding(const Shared<BuildingDataBase>& building);
  static void PlayFleetCompleteViewEnd(const SimpleCallback& endCb) { endCb(); }
  static void EnterFleetView_Explore(bool isInPort, SimpleCallback quitCb);
  static void EnterFleetView_Trade(const TradeTeam& teamData, SimpleCallback quitCb);
  static void EnterFleetView_Battle(const WarTeam& teamData, SimpleCallback quitCb);
  static void EnterFleetView_Single(const Shared<KeldShipData>& shipData, SimpleCallback quitCb);
  static void EnterFleetView_Dock(const Shared<KeldShipData>& shipData, SimpleCallback quitCb);
  static void EnterSeaView(SimpleCallback cb = {});
  static void AcrossSea(const std::string& nextSea, Vector2 pos);
  static void SetNextSea(const std::string& nextSea, Vector2 pos);
  static void RefreshSeaObjs();  // builds the sea anew behind the curtain
  static void ExploreFailed(const std::string& seaId, ExploreFailedType failedType);
  static void ShowBlackPlot(const std::string& info, SimpleCallback endCb);
  static void ReturnMainPort(const Shared<KeldFailReportData>& reportData);
  static void ReturnMainPortEnd(const Shared<KeldFailReportData>& reportData);

  // --- Sea battles
  static void EnterTaskBattle(const std::string& battleId, SimpleCallback onSucceed, SimpleCallback onFailed);
  static void EnterFleetBattle(const std::string& type, const Fleet& enemyFleet, bool isLockLife,
                               SimpleCallback onSucceed = {}, SimpleCallback onFailed = {},
                               SimpleCallback onSucceedAfter = {}, SimpleCallback onFailedAfter = {});
  static void SeaBattleWinCb(const std::string& fleetType, SimpleCallback winCb, SimpleCallback afterwinCb);
  static void SeaBattleWinComplete(const std::string& fleetType, const std::string& mapId,
                                   SimpleCallback endCb = {});
  static void SeaBattleLossCb(SimpleCallback lossCb, SimpleCallback afterlossCb);
  // Out to sea, wherever the battle began.
  static void BattleWinExit(const std::string& fleetType, SimpleCallback winCb);
  static void BattleLoseExit(SimpleCallback lossCb);
  static void NpcTradeRobWinPre(const Fleet& fleetData);
  static void NpcTradeRobWinAfter(const Fleet& fleetData);
  static bool CheckBattleTeamAllLoss(const WarTeam& teamData, SimpleCallback callback = {});
  static void EnterPortBattle(const WarTeam& battleteam, const Port& portData, const Fleet& enemyfleet,
                              SimpleCallback onSucceed, SimpleCallback onFailed);
  static void PortBattleWin(const std::string& TPort, const std::string& preNation, const WarTeam& teamData);
  static void PortBattleLoss(const std::string& TPort, const WarTeam& teamData);
  static void AfterPortBattleEnd(bool isWin, const std::string& TPort);
  static void CheckPortWin(const std::string& TPort);
  static void EnterPortDefendBattle(const std::string& portId, const WarTeam& teamData,
                                    const Shared<AttackNpcWarFleetData>& npcWarFleet,
                                    SimpleCallback onSuccess, SimpleCallback onLoss);
  static void PortBattle_Defence_Win(const std::string& TPort, const WarTeam& teamData);
  static void PortBattle_Defence_Loss(const std::string& TPort, const WarTeam& teamData);
  static void AfterPortDefendBattleEnd(SimpleCallback callback);
  static void EnterStormBattle(const WarTeam& battleteam, const Event& eventData, SimpleCallback onSucceed,
                               SimpleCallback onFailed);
  static void OnStormBattleSuccess(const WarTeam& teamData, const Event& eventData);
  static void OnOfficeStormBattleSuccess(const WarTeam& teamData, const Event& eventData);
  static void OnEventStormDone(const Event& eventData);
  static void OnStormBattleLoss(const WarTeam& teamData, const Event& eventData);
  static void OnOfficeStormBattleLoss(const WarTeam& teamData, const Event& eventData);
  static void BattleOver(KeldBattleOverState state);

  // --- Sea events
  static void TriggerEvent(const Event& eventData);
  static void OfficeEventTrigger(const Event& eventData, SimpleCallback enterEventCb = {});
  static bool CheckEnterOfficeEvent(const Event& eventData);
  static void EnterSeaEvent(const Event& eventData);
  static void EnterOfficeEvent(const Event& eventData);
  static void EnterEventBattle_Land(const Event& eventData);
  static void EnterEventBattle_Sea(const Event& eventData);
  static void EnterOffcerEventBattle_War(const Event& eventData);
  static void EnterEventLandBattle(const Event& eventData);
  static void EventLandBattleWin(const Event& eventData);
  static void EventLandBattleLoss(const Event& eventData);
  static void EventBattleTalkEnd(const Mats& Drops, const Event& eventData);
  static void OnEventBattleWinEnd(const Mats& Drops, const Event& eventData) {
    EventBattleTalkEnd(Drops, eventData);
  }
  static void ExitEventBattle_Land(const Event& eventData);
  static void OnEventSeaBattleWin(const Event& eventData);
  static void ShowSeaBattlEventWinUI(const Event& eventData);
  static void SeaEventBattleLoss(const Event& eventData);

  // --- Land exploration of villages and ports
  static void EnterLandExplore(const std::string& portId);
  static void EnterLandBattle(const std::string& bid, int battleLv, const std::string& exploreType,
                              bool isBoss);
  static void BackLandExploreScene(int tag);
  static void EnterFTUELandEvent(const Shared<LandExploreTeamData>& teamData, const std::string& battleId,
                                 int lv);
  static void EnterLandEvent(const std::string& exptype, const std::string& eventId,
                             const std::string& dropId, SimpleCallback_Int eventCb);
  static void ExitLandExplore(bool success);
  static void ExitPortExplore(bool success);

  // --- Discoveries and fame
  static void OnDiscoverNewPort(KeldPortViewObj& port, bool isShow);
  static void OnDiscoverNewRegion(KeldMapData& region);
  static void OnPickFloating();
  static void OnBuildPort();
  static void OnTRockDone(const Event& eventData);
  static void OnMRockDone(const Event& eventData);
  static void OnDefeatMonster(const Event& eventData);
  static void OnEventPirateDone(const Event& eventData);

  // --- Caravans
  static void TradeDispatchSuccess(const TradeTeam& tradeTeam, const Port& port);
  static Shared<TradeLineData> SetTradeLine(const Port& Sport, const Port& Eport, int TradeCount,
                                            const TradeTeam& team);
  static void SetTradeLineSuccess(const Shared<TradeLineData>& tradeLine, SimpleCallback endCb = {});

 private:
  static void Sound_(SoundKey sound);
  static void Fame_(const std::string& deed, bool isShow = true);  // what the table gives for it
  static void StormWon_(const WarTeam& teamData, const Event& eventData);
  static void StormLost_(const WarTeam& teamData, const Event& eventData, bool isSentBack);
  static void LandTeamLost_();
  static void GetPortExploreDrop_(const std::string& port, const Mats& finds);
};

}  // namespace KeldSea
