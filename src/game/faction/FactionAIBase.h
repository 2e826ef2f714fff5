// Decides for a computer nation: on its decision days whether and where to send war fleets, and at any time
// which fleet defends a port or trades on a sea. It remembers nothing; what it has decided lives in the
// nation's fleets.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"

namespace KeldSea {

class AttackNpcWarFleetData;
class FactionBase;
class NpcTradeFleetData;

class FactionAIBase {
 public:
  using Fleet = Shared<AttackNpcWarFleetData>;
  using TradeFleet = Shared<NpcTradeFleetData>;
  using Ids = std::vector<std::string>;

  explicit FactionAIBase(FactionBase& host);
  virtual ~FactionAIBase() = default;

  int ActionLimit = 2;       // it acts while fewer fleets than these are out
  int RoundActionLimit = 1;  // tries a decision
  FactionBase& Host;

  virtual void AIDailyUpdate();
  virtual std::string SelectSettleTradeFleet() { return {}; }
  virtual TradeFleet SelectSettleTradeFleetData();
  virtual bool CanMakeAction();
  virtual bool MakeAction() { return false; }  // true when a fleet was sent
  virtual Ids ChooseTargetPort() { return {}; }
  virtual std::string SelectSettleWarFleet(const std::string& port);
  virtual Fleet SelectDefendWarFleetData(const std::string& portId);
  virtual Fleet SelectAtkWarFleetData(const std::string& portId);

  void ChangeActionLimit(int limit);
  void ChangeRoundActionLimit(int limit);
  Ids GetCurTargetPortList() const;  // ports that its fleets sail to or besiege
  Ids WarDepartPortList() const;     // ports that its fleets on the way came from

 protected:
  Fleet MakeFleet_(const std::string& fleetId, int lv) const;
  void Send_(const Fleet& fleet, const std::string& sport, const std::string& eport, int days);
  void SendWarFleet_(const std::string& StartPort, const std::string& AttackPort);
};

}  // namespace KeldSea
