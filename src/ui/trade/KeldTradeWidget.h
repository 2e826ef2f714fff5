// The caravans on the bottom bar. Folded it shows the trip that ends first; unfolded every caravan's face,
// and unfolded further what each is doing. A tap on a caravan opens the talk that fits; one that has sold its
// goods is paid with it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "ui/trade/FoldOutList.h"

namespace KeldSea {

class KeldTradeInfoWidget;
class TradeTeamData;

class KeldTradeWidget : public FoldOutList {
 public:
  KeldTradeWidget() : FoldOutList("TradeUIDeepth", "当前无正在贸易的商船队") {}
  static KeldTradeWidget* CreatMe(Object* parent);
  std::vector<Ref<KeldTradeInfoWidget>> TradeList;  // one for each slot

  void EditorTradeTeam();
  void OnDetailClick(KeldTradeInfoWidget* line);
  void ForceClickTradeLine();
  Object* GetTradeLinePos() const;

 protected:
  void RefreshSum_() override;
  void RefreshLines_() override;

 private:
  void OnTradeIconClick_(KeldTradeInfoWidget* line);
  void CompleteTrade_(const Shared<TradeTeamData>& team);
};

}  // namespace KeldSea
