// What the player does in the tavern store: buying, paying for a new assortment, and getting carrots or
// essence when they are lacking.
#pragma once

#include <memory>

#include "engine/base/Shared.h"

namespace KeldSea {

class KeldPubGoodData;

class KeldPubStoreTools {
 public:
  static void BuyStoreGood(const Shared<KeldPubGoodData>& goodData);
  static void RefreshGoods();

  static void ShowLackCarrort();
  static void ShowLackEss();
  static void ShowEssExchange();
  static void ShowExchangeCarrortPanel();
  static void OnExchangeCarrot();  // asks the server to turn gold carrots into carrots
};

}  // namespace KeldSea
