#include "fixtures/new_game.h"
#include "game/trade/TreasureData.h"

namespace KeldSea {
namespace {

class Treasures : public NewGame {};

TEST_F(Treasures, BringTheirPriceOnlyAwayFromWhereTheyAreSold) {
  KeldConfig::KXTreasureCfg =
      Table("kxtreasure", Json::Parse(R"({"t1": {"price": "100"}, "t2": {"price": "125"}})"));
  Port("7005").SetTreasure("t1");
  Port("7009").SetTreasure("t2");
  EXPECT_EQ(TreasureCalculator::GetTreasureBuyPrice("t1", "7005"), 60);
  struct {
    const char *id, *bought, *sold;
    int paid, brings;
  } cases[] = {{"t1", "7005", "7009", 60, 100}, {"t1", "7005", "7005", 60, 30},
               {"t1", "7012", "7005", 60, 30},  {"t1", "", "7005", 60, 30},
               {"t1", "", "7009", 60, 100},     {"t2", "7009", "7009", 75, 38},
               {"t2", "7009", "7009", 73, 36}};
  for (auto& c : cases)
    EXPECT_EQ(TreasureCalculator::CalculatorTreasureSellPrice({c.id, c.paid, c.bought}, c.sold), c.brings)
        << c.id << " " << c.bought << " -> " << c.sold;
}

TEST_F(Treasures, SavesKeepAnEmptyPort) {
  for (auto* text : {"t1,60,7005", "t1,60,"}) EXPECT_EQ(TreasureData(Json(text)).SaveToJson(), Json(text));
  EXPECT_THROW(TreasureData(Json("t1,much,")), ParseError);
}

}  // namespace
}  // namespace KeldSea
