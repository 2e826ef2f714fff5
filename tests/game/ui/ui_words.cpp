// What the screens call things: the markup of talks, and ports, nations, fleets and prices in words.
#include "fixtures/faction_world.h"
#include "game/fleet/ExploreFleetData.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {
namespace {

using Words = KeldStrUtils;

TEST(TalkMarkup, ColoursWordsAndLeavesTheRestAsWritten) {
  struct {
    const char *written, *shown;
  } cases[] = {{"小心<R 海盗>！", "小心<color=#FF0000>海盗</color>！"},
               {"<G 顺风>", "<color=#00FF00>顺风</color>"},
               {"<R <G 顺风>>", "<color=#FF0000><color=#00FF00>顺风</color></color>"},
               {"<B 一 二 三>", "<color=#0000FF>一</color>"},
               {"<R  二>", "<color=#FF0000></color>"},
               {"<R>", "<R>"},
               {"<Y 黄>", "<Y　黄>"},
               {"<>", "<>"},
               {"a>b", "a>b"},
               {"三 < <G 四>", "三　<　<color=#00FF00>四</color>"},
               {"<color=#FFB100>金</color> 银", "<color=#FFB100>金</color>　银"}};
  for (auto& c : cases) EXPECT_EQ(Words::GetRuleStr(c.written), c.shown);
}

class InWords : public FactionWorld {};

TEST_F(InWords, FleetsAndPrices) {
  for (auto& [cur, shown] : Dic<int, std::string>{
           {29, "<color=#FF0000>29</color>/100"}, {30, "<color=#F8B000>30</color>/100"}, {100, "100/100"}})
    EXPECT_EQ(Words::GetFleetMoralStr(PairDataInt(cur, 100)), shown);
  EXPECT_EQ(
      Words::GetMatInfoStr({{"6007", -2}, {"6008", -1}}),
      "2" + KeldConfig::KXMatesCfg["6007"].Str("name") + "，1" + KeldConfig::KXMatesCfg["6008"].Str("name"));
  EXPECT_EQ(Words::GetGoodPriceTypeStr(1.2f), "<color=#FFFF00>120%</color>");
  EXPECT_EQ(Words::GetGoodPriceTypeStr(1), "100%");
  EXPECT_EQ(Words::GetGoodPriceTypeStr(0.8f), "<color=#00FF00>80%</color>");

  const int flagship = Game().FleetData->GetShips().at(0);
  EXPECT_EQ(Words::GetShipLocalStr(flagship), "探险队旗舰");
  const int warship = Team()->GetShips().at(0);
  EXPECT_EQ(Words::GetShipLocalStr(warship), "战舰队一队");
  EXPECT_EQ(Words::GetShipLocalStr(Game().AddShip(std::make_shared<KeldShipData>(WarShip()))),
            "船坞空闲舰船");
}

TEST_F(InWords, Nations) {
  struct {
    int relation;
    FactionWarState war;
    const char* shown;
  } cases[] = {{51, FactionWarState::Normal, "<color=#00FF00>友好(51)</color>"},
               {50, FactionWarState::Normal, "<color=#00FF00>中立(50)</color>"},
               {0, FactionWarState::Normal, "<color=#00FF00>中立(0)</color>"},
               {-1, FactionWarState::Normal, "<color=#FF0038>敌对(-1)</color>"},
               {-1, FactionWarState::War, "<color=#FF0038>战争(-1)</color>"}};
  for (auto& c : cases) {
    Of("f102")->RelationNum = c.relation;
    Of("f102")->WarState = c.war;
    EXPECT_EQ(Words::GetAIFactionFriendNumStrPro("f102"), c.shown);
  }
  EXPECT_EQ(Words::GetFactionFriendNumStr("f102"), "<color=#FF0038>敌对(-1)</color>");
  EXPECT_EQ(Words::GetFactionFriendNumStr(Player), "<color=#00FF00>友好</color>");
  EXPECT_EQ(Words::GetNationName("0"), "无");
}

TEST_F(InWords, AVillageOnItsWayToAPort) {
  auto port = At("7017");
  Give("7017", "0");
  auto state = [] { return Words::GetPortStateStr("7017"); };
  port->Visited = port->IsBuild = port->DevRat = port->PortExplored = port->IsInvest = 0;
  EXPECT_EQ(state(), "");
  port->Visited = 1;
  EXPECT_EQ(state(), "未探索");
  port->DevRat = 1;
  EXPECT_EQ(state(), "未建设");
  port->BuildDay.Value = 1;
  EXPECT_EQ(state(), "建设中");
  port->IsBuild = 1;
  EXPECT_EQ(state(), "未投资(有遗迹)");
  port->InvestDay.Value = 1;
  EXPECT_EQ(state(), "投资中(有遗迹)");
  port->IsInvest = port->PortExplored = 1;
  EXPECT_EQ(state(), "已投资");
  Give("7017", Player);
  EXPECT_EQ(state(), "同盟港");
  Give("7017", "f102");
  Of("f102")->RelationNum = -1;
  EXPECT_EQ(state(), "<color=#F80000>敌对港</color>");
  Of("f102")->RelationNum = 0;
  EXPECT_EQ(state(), "<color=#F800DB>友好港</color>");
}

}  // namespace
}  // namespace KeldSea
