// Everything that pays or charges in a town of the first mode, under an impatient finger.
#include "engine/scene/Passes.h"
#include "fixtures/first_town.h"

namespace {

struct Payment {
  const char *name, *place, *with, *building;
  std::vector<const char*> way;  // what is said in between is read
  const char* confirmation;
  int gold;
  void (*prepare)() = [] {};
};

void PrintTo(const Payment& payment, std::ostream* out) {
  *out << payment.name;
}

class FirstPayments : public FirstTown, public testing::WithParamInterface<Payment> {
 protected:
  static void Read() {
    for (int i = 0; i < 12; ++i, Loop::Frame(0.1f))
      if (QuestDialog::Instance)
        QuestDialog::Instance->OnClick();
      else if (NpcChat::Me)
        NpcChat::Me->OnClick();
  }
  // By whatever way out is in reach, for as long as animations and a change of towns may take.
  static void BackOut() {
    for (int i = 0; i < 12; ++i)
      Read(), BySight::TapAny(
                  {"PromptPanel01/DetermineButton", "NoBtn", "CancelButton", "cancelButton", "QuitBtn"});
  }
  static void Touch(Vector2 at) { passes::Input({{RawInput::Down, at, ""}, {RawInput::Up, at, ""}}); }
};

TEST_P(FirstPayments, MoreTapsPayNothingAndTheTownComesBack) {
  const Payment& payment = GetParam();
  Visit(payment.place, payment.with);
  payment.prepare();
  Open(payment.building), Read();
  for (const char* button : payment.way) BySight::Tap(button), Read();
  ASSERT_TRUE(BySight::Usable(payment.confirmation)) << Seen::Summary();
  const Vector2 at = Seen::Middle(BySight::Usable(payment.confirmation));
  const int before = Fleet().Gold;

  BySight::Tap(payment.confirmation);
  EXPECT_EQ(Fleet().Gold - before, payment.gold);
  const std::string once = Fleet().SaveToJson().Write();
  for (float pause : {0.02f, 0.02f, 0.1f}) Loop::Frame(pause), Touch(at);
  EXPECT_EQ(Fleet().SaveToJson().Write(), once);

  BackOut();
  EXPECT_FALSE(Global::portMain ? Town().Freaze || Town().isInBuiding : Global::villageMain->Freaze);
  EXPECT_FALSE(NpcChat::Me || QuestDialog::Instance || BySight::Shows("QuitBtn")) << Seen::Summary();
  EXPECT_EQ(Fleet().Gold - before, payment.gold);
}

constexpr const char *Rich = "6093,900000;6001,90;6002,90;6003,90;6011,8;6012,4;6013,4",
                     *Yes = "PromptPanel02/DetermineButton";

// clang-format off
const Payment payments[] = {
  {"Buy", "32102", Rich, "Market", {"ChairManButton", "GoodsPostion01", "25PercentButton"}, "DetermineButton", -32 * 76},
  {"Sell", "32101", "5006,20;5007,20", "Market", {"ChairManButton", "SellButton", "SellGoodsPanel/GoodsList/GoodsPostion01"}, "ConfirmToSellPanel/SellButton", 20 * 123},
  {"BlackMarket", "32107", Rich, "Market", {"VenDorButton", "25PercentButton"}, "DetermineButton", -2 * 720, [] { MyFleetData().FleetTitle = 6, Global::portMain->PortData->hsupply = 8; }},
  {"Supplies", "32102", Rich, "Wharf", {"SailBtn", "PurchaseSuppliesBtn"}, Yes, -7 * 5, [] { MyFleetData().FoodAmount -= 4, MyFleetData().WaterAmount -= 3; }},
  {"Repair", "32102", Rich, "Wharf", {"GuardBtn"}, "ShipRepairButton", -37 * 5, [] { MyFleetData().ShipFlags[0]->CurSta -= 37, MyFleetData().RefreshFleetData(); }},
  {"Crew", "32102", Rich, "Pub", {"BossBtn", "FullButton"}, "YesBtn", -12 * 100, [] { MyFleetData().ReduceSailor(12); }},
  {"Technology", "32103", Rich, "College", {"PresidentButton", "StudyButton"}, Yes, -4000},
  {"Ship", "32103", Rich, "Workshop", {"btn_Boss", "ProductionButton", "AutomaticReportButton"}, Yes, -48000},
  {"SaleOfAShip", "32103", "", "Workshop", {"btn_Boss", "SaleButton", "AutomaticReportButton"}, Yes, 7000, [] { for (int i = 0; i < 2; ++i) MyFleetData().AddShipToBag(std::make_shared<ShipData>("2101")); }},
  {"Gun", "32103", Rich, "Workshop", {"btn_Engineer", "BuildButton", "AutomaticReportButton"}, Yes, -4500},
  {"Level", "32103", Rich, "Workshop", {"btn_Engineer", "LvUpButton", "AutomaticReportButton"}, Yes, -3000},
  {"Peace", "32009", "6093,900000;6754,-100", "Gov", {}, "YesBtn", -100 * 50},
  {"Investment", "32009", "6093,900000;31004", "Gov", {"GovernorButton", "PortInvestmentButton"}, Yes, -100000},
  {"Report", "32102", "3401;3402", "Gov", {"GuardButton ", "ViewReportButton", "Discovery0"}, "DiscoveryButton", 15000},
  {"AllReports", "32102", "3401;3402", "Gov", {"GuardButton ", "ViewReportButton", "AutomaticReportButton"}, "DiscoveryButton", 2 * 15000},
  {"Transfer", "32009", Rich, "Transfer", {"TransferPoint0/Button"}, "OKButton", -20000},
  {"Dinner", "35001", "", "VillageHeadHouse", {"DinnerButton"}, Yes, 0},
};
// clang-format on

INSTANTIATE_TEST_SUITE_P(Town, FirstPayments, testing::ValuesIn(payments),
                         [](auto& test) { return std::string(test.param.name); });

}  // namespace
