// What is told of a trade route, wherever it is told: each fact has a line of its name in the card's
// template, and a card may leave lines out.
#pragma once

#include <string>

#include "config/KeldConfig.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class KeldPortData;
class TradeTeamData;

class TradeFacts {
 public:
  explicit TradeFacts(const Object* lines) : lines_(lines) {}
  void Set(const std::string& name, const std::string& text) const;
  static void ShowGoods(const Object* card, const std::string& goodsId);      // on its Load, if it has one
  void ShowStart(const KeldPortData& port, const TradeTeamData& team) const;  // where it buys, and who sails
  void ShowEnd(const KeldPortData& sport, const KeldPortData& eport, const TradeTeamData& team) const;
  void ShowNoEnd(const std::string& text) const;  // in place of everything that an end port decides

  static std::string PortStr(const KeldPortData& port);  // with its price level: "归灯湾(95%)"
  static std::string TaxStr(const std::string& tax, bool isFree) {
    return isFree ? KeldStrConfig::TaxFree : tax;
  }

 private:
  const Object* lines_;
};

}  // namespace KeldSea
