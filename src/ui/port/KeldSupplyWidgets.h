// Buying food, supplies or sailors with a slider: it shows the whole stock after the purchase and never goes
// below what is there. Whoever opens one pays and loads.
#pragma once

#include <memory>
#include <string>

#include "core/values/PairDataInt.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldPortData;

class KeldSupplyWidget : public ViewObjBase {
 public:
  using Price = Dic<std::string, int>;  // of one unit
  static constexpr const char *LeftBtnStr = "补充其他", *RightBtnStr = "确定";

  SimpleCallback BuyOtherCb, NeedMatsCb;
  SimpleCallback_Int BuyCb;
  int MinCount = 0, MaxCount = 0;

  void RefreshShow();
  void OnAdd() { OnSliderChange(sld_Amount->Value() + 1); }
  void OnReduce() { OnSliderChange(sld_Amount->Value() - 1); }
  void OnSliderChange(float count);
  void OnBuyOhter();
  void OnConfrim();

 protected:
  // `shown`: what the slider ends at, although less may be had.
  void Open_(int stock, int most, int shown, Price price);
  int Value_() const { return static_cast<int>(sld_Amount->Value()); }
  virtual void ShowMore_() {}
  Price price_;

 private:
  int Affordable_() const;
  int shown_ = 0;
  Child<Button> btn_Add{this, "root/Add"}, btn_Reduce{this, "root/Reduce"};
  Child<Text> txt_Rat{this, "root/Rat"}, txt_Count{this, "root/Count"};
  Child<Slider> sld_Amount{this, "root/Slider"};
};

class KeldFoodSupplyWidget : public KeldSupplyWidget {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Dock/SupplyFood";
  static KeldFoodSupplyWidget* CreatMe(Object* parent, const PairDataInt& food, int price);
};

class KeldConsumeSupplyWidget : public KeldSupplyWidget {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Dock/SupplyConsume";
  static KeldConsumeSupplyWidget* CreatMe(Object* parent, const PairDataInt& supplies, const Price& price);
};

class KeldSailorSupplyWidget : public KeldSupplyWidget {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/Dock/SupplySailor";
  static KeldSailorSupplyWidget* CreatMe(Object* parent, Shared<KeldPortData> port, const PairDataInt& crew,
                                         const PairDataInt& portSailor);

  Shared<KeldPortData> PortData;

 protected:
  void ShowMore_() override;
};

}  // namespace KeldSea
