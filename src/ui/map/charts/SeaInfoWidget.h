// A sea in short: how much of it is known, how dangerous it is to traders, what sells well.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldMapData;

class SeaInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Map/SeaInfoWidget";
  static SeaInfoWidget* CreatMe(Object* parent);
  Shared<KeldMapData> CurMapData;
  void RefreshData(const Shared<KeldMapData>& mapData);

 protected:
  void Init() override;

 private:
  void ShowRiskInfo_(Object*);
  void CloseRiskInfo_(Object*) { riskInfo_->SetActive(false); }
  Child<Text> txt_Explore{this, "Explore/num"};
  Child<Text> txt_Risk{this, "Risk/num"};
  Child<Text> txt_Island{this, "Island/num"};
  Child<Object> risk_{this, "Risk"};
  Child<Object> riskInfo_{this, "RiskInfo"};
  Child<Object> prices_{this, "Prices"};
  Child<Object> noPrices_{this, "NoPrices"};
};

}  // namespace KeldSea
