// The workshop's three lists of ships: those it can build, those in the dock that it buys, and those of the
// formation that it raises a level.
#pragma once

#include "firstmode/port/workshop/WorkshopPanel.h"
#include "firstmode/records/FleetData.h"

class MarkWidget;

class ShipListPanel : public WorkshopPanel {
 public:
  using ShipCallback = SimpleCallbackOf<Shared<ShipData>>;
  void ShowShipInfoPanel();

 protected:
  void ShowPicture_(const ShipData& ship);
  void ShowValues_(const ShipData& ship, const ShipValues& values);
  void SetInfo_(const char* child, const std::string& text) { infos_->Find<Text>(child)->SetText(text); }

  Child<Object> infos_{this, "root/ProductionArea/ShipInfoArea/InfoSection"};

 private:
  Child<Text> txt_ShipName{this, "root/ProductionArea/ShipInfoArea/ShipImage/ShipName"},
      txt_ShipLv{this, "root/ProductionArea/ShipInfoArea/ShipImage/IconFrameBtn/lv/Textlv"};
  Child<Image> img_Frame{this, "root/ProductionArea/ShipInfoArea/ShipImage/IconFrameBtn"},
      img_ShowShipIcon{this, "root/ProductionArea/ShipInfoArea/ShipImage/IconFrameBtn/Icon"};
  Child<Button> btn_ShowInfo{this, "root/ProductionArea/ShipInfoArea/ShipImage/IconFrameBtn"};
  std::string shown_;
};

class ShipProductionPanel : public ShipListPanel {
 public:
  using PanelBase::Init;
  // Sorts the port's list, the highest rank first.
  void Init(std::vector<std::string>& ships, SimpleCallback_String buildCallback,
            SimpleCallback exitCallback);
  const std::string& CurShip() const { return Ships.at(static_cast<size_t>(chosen)); }

 private:
  int Count_() const override { return CountOf(Ships); }
  void ShowCell_(Object& cell, size_t index) override;
  void ShowChosen_() override;

  std::vector<std::string> Ships;
};

// Of a list that the fleet owns; Show follows its changes.
class OwnShipsPanel : public ShipListPanel {
 public:
  Shared<ShipData> CurShip() const { return Ships->at(static_cast<size_t>(chosen)); }

 protected:
  int Count_() const override { return CountOf(*Ships); }
  void ShowCell_(Object& cell, size_t index) override;

  const FleetData::Ships* Ships = nullptr;
};

class SellShipPanel : public OwnShipsPanel {
 public:
  using PanelBase::Init;
  void Init(const FleetData::Ships& ships, ShipCallback sellCallback, SimpleCallback exitCallback);
  void OnSell();
  void ChooseFirst() { Choose(curPage * PageCap); }  // of the page, once it is settled whether she is sold

 private:
  void ShowChosen_() override;

  ShipCallback SellCallback;
};

class ShipUpgradePanel : public OwnShipsPanel {
 public:
  using PanelBase::Init;
  void Init(int flag, const FleetData::Ships& ships, ShipCallback lvUpCallback, SimpleCallback exitCallback);

 private:
  void ShowChosen_() override;
  void ShowMark_();

  Child<Object> MaxLvHint{this, "root/ProductionArea/ConsumptionAreaWidget/MaxLvHint"};
  Ref<MarkWidget> Mark;
  int flagIndex = 0;
};
