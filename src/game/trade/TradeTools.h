// The rules of caravans: where they may trade, stay and be sent, who sails them, what a finished run brings
// and loses, and where they are.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"

namespace KeldSea {

// These types appear below only as references and shared pointers, so their names are enough. The
// headers that define them need to be included only where their members are used.
class KeldPortData;
class TradeLineData;
class TradeTeamData;
class TradeTeamDispatchData;

// Holds no data of its own: each function is static and works on the caravan it is given or on the
// shared fleet. TradeFleetData::me must be set before the functions that search the fleet are
// called.
class TradeTools {
 public:
  using Team = Shared<TradeTeamData>;
  using Trip = Shared<TradeTeamDispatchData>;
  using Line = Shared<TradeLineData>;

  // --- Trips (TradeTools_Trips.cpp)
  static Team GetTradeTeam(int idx);
  // GoBack asks this about the home port before it starts a way back.
  static bool CanTradeTeamStayPort(const std::string& port);
  // Asked when a way back has ended; a no sends the caravan to the main port.
  static bool CanTradeTeamGoHome(const TradeTeamData& team);
  static Trip GetDispatchPortData(const TradeTeamData& team, const std::string& targetPort);
  static Trip GetDispatchData(const TradeTeamData& team, const std::string& sport, const std::string& eport);
  // GoBack passes the trip that the caravan still holds, and SetBack replaces it only afterwards.
  static Trip GetBackData(const TradeTeamDispatchData& trip);
  static void TradeTeamGoMainPort(TradeTeamData& team);
  static void DispatchOver(TradeTeamData& team);
  static void CancelDiaspatch(TradeTeamData& team);
  static void TradeStay(TradeTeamData& team);
  static void TradeBack(TradeTeamData& team);
  static void AddTradeLine(TradeTeamData& team, const Trip& trip, const Line& line);
  static void RemoveTradeLine(TradeTeamData& team);

  // --- How many
  static int GetTradeTeamUnlockLv(int n);  // level of the command building; -1 beyond all levels
  static int GetWorkableTeamCount();
  // Stricter than GetWorkTradeFleets, which returns each filled slot: this also wants a captain
  // and at least one ship that hasn't sunk.
  static bool CheckTradeTeamWorkable(const TradeTeamData& team);
  // The caravan must be the very object in the slot. The result is the index that a run keeps as
  // TradeTeamIdx.
  static int GetTradeTeamPos(const TradeTeamData& team);

  // --- Ports
  static bool CheckTradePortSafe(const std::string& port);
  // Throws when the port doesn't exist, so it can't be used to test an id.
  static bool CheckPortTradeConditon(const std::string& port);
  static bool CheckPortSetTrade(const std::string& port);
  static bool CanPortStayTrade(const std::string& port);
  static bool CheckPortDispatch(const std::string& port, const TradeTeamData& team);

  // --- Ships and captain
  static void TeamSetShip(TradeTeamData& team, int slot, int shipKey);
  static void TeamRemoveShip(TradeTeamData& team, int slot);
  static void TeamSetCap(TradeTeamData& team, const std::string& capId);
  static void TeamRemoveCap(TradeTeamData& team);
  static void TradeTeamDisslove(TradeTeamData& team);

  // --- The end of a run (TradeTools_Complete.cpp)
  static void CompleteTradeTeam(const std::string& buyPort, SimpleCallback cb);
  static void TradeRiskAccount(TradeLineData& line);
  static void TradeHighRiskAccount(TradeLineData& line);
  static void TradeMidHighRiskAccount(TradeLineData& line);
  static void TradeMidRiskAccount(TradeLineData& line);
  static void TradeLowRiskAccount(TradeLineData& line);
  static void SetTradeLossGold(TradeLineData& line, float ratio);
  static void TradeDangerPortAccount(TradeLineData& line);
  static void SetTradeLogs(const TradeLineData& line, const TradeTeamData& team);

  // --- Where they are
  static std::vector<Team> GetTradeTeamInPort(const std::string& port);
  // Builds the whole list to answer, so a caller that needs the caravans too should call
  // GetTradeTeamInPort once.
  static bool CheckPortHasTradeTeam(const std::string& port) { return !GetTradeTeamInPort(port).empty(); }
  static std::vector<Team> GetTradeTeamInMap(const std::string& mapId);
  static std::vector<Team> GetTradeTeamInWorld();
  static bool CheckTeamOnTheWay(const TradeTeamData& team);
  // Ask CheckTeamOnTheWay first: at home or on the way back this logs an error and returns an
  // empty text.
  static std::string GetTeamStartPort(const TradeTeamData& team);
  static std::string GetTeamEndPort(const TradeTeamData& team);
};

}  // namespace KeldSea
