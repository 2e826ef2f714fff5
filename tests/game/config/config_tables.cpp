#include "../../engine/scene_fixture.h"
#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "config/LandTroopFormSave.h"
#include "engine/base/Number.h"
#include "engine/service/Files.h"

using namespace KeldSea;

static std::string WhyNot(std::function<void()> action) {
  try {
    action();
  } catch (const ParseError& e) {
    return e.what();
  }
  return {};
}

TEST(Table, RowsAreReadByColumn) {
  Table ships("kxship", Json::Parse(R"({
    "2101": {"name": "小帆船", "lv": "3", "rate": 0.5, "talk": ["a", "null"]},
    "21":   {"name": "x", "extra": 1}
  })"));
  auto& ship = ships["2101"];
  EXPECT_EQ(ship.Str("name"), "小帆船");
  EXPECT_EQ(ship.Int("lv"), 3);
  EXPECT_EQ(ship.Float("lv"), 3);
  EXPECT_EQ(ship.Float("rate"), 0.5f);
  EXPECT_EQ(ship.Texts("talk"), (std::vector<std::string>{"a", "null"}));
  EXPECT_EQ(ship.Int("extra", 7), 7);
  EXPECT_EQ(ships["21"].Int("extra", 7), 1);
  EXPECT_EQ(ships["21"].Columns(), (std::vector<std::string>{"name", "extra"}));
  EXPECT_EQ(ships.Keys(), (std::vector<std::string>{"2101", "21"}));
  EXPECT_EQ(ships.Find("9"), nullptr);

  EXPECT_EQ(WhyNot([&] { ship.Int("name"); }),
            "Table kxship, row 2101, column name: not a whole number: \"小帆船\"");
  EXPECT_EQ(WhyNot([&] { ship.Str("extra"); }), "Table kxship, row 2101, column extra: no such column");
  EXPECT_EQ(WhyNot([&] { ships["9"]; }), "Table kxship has no row \"9\"");
  EXPECT_EQ(Table("kxfame", Json::Parse(R"({"max": 5000})"))["max"].AsInt(), 5000);
}

TEST(KeldConfig, SeasLieOnTheirGrid) {
  Table seas("KXmap", Json::Parse(R"({
    "a": {"area": "area_1", "part": "0"}, "b": {"area": "area_5", "part": "4"},
    "c": {"area": "area_9", "part": "8"}, "d": {"area": "area_7", "part": "0"}})"));
  EXPECT_EQ(KeldConfig::GetMapCoor(seas["a"]), (GridPos{0, 8}));
  EXPECT_EQ(KeldConfig::GetMapCoor(seas["b"]), (GridPos{4, 4}));
  EXPECT_EQ(KeldConfig::GetMapCoor(seas["c"]), (GridPos{8, 0}));
  EXPECT_EQ(KeldConfig::GetMapCoor(seas["d"]), (GridPos{0, 2}));
}

// The world as it is written: the indexes must follow from the tables.
TEST(KeldConfig, LoadsTheWorld) {
  KeldConfig::LoadKeldConfigs();
  ASSERT_FALSE(KeldConfig::KXMapCfg.Empty());
  EXPECT_EQ(KeldConfig::MapPosDic.Count(), KeldConfig::KXMapCfg.Count());
  auto& home = KeldConfig::KXPortCfg[KeldConfig::MainPort];
  EXPECT_EQ(home.Str("map"), KeldConfig::FirstMap);
  auto& sea = KeldConfig::KXMapCfg[home.Str("map")];
  EXPECT_EQ(KeldConfig::MapAreaCfg[sea.Str("area")].Get(sea.Str("part")), KeldConfig::FirstMap);
  EXPECT_EQ(KeldConfig::PosMapDic.Get(KeldConfig::MapPosDic.Get(KeldConfig::FirstMap)), KeldConfig::FirstMap);
  EXPECT_EQ(KeldConfig::RegionPosDic.Count(), 9u);

  auto& yards = KeldConfig::KXBuildingInfoCfg["kxb_003"];
  for (auto& [lines, level] : KeldConfig::ShipBuildPosLockMap) {
    EXPECT_EQ(yards[ToText(level)].Int("func"), lines);
    if (level > 1) {
      EXPECT_NE(yards[ToText(level - 1)].Int("func"), lines);
    }
    EXPECT_LE(lines, KeldConfig::MaxShipBuildLine);
  }
  for (auto& bases = KeldConfig::AIFactionBastPorts; auto& port : bases)
    EXPECT_NE(port, KeldConfig::MainPort);
  EXPECT_EQ(KeldConfig::AIFactionBaseMaps.size(), KeldConfig::AIFactionBastPorts.size());
}

TEST(KeldConfig, TroopsTakeTheirFormationBySize) {
  LandTroopFormData forms;
  forms.TroopFormDic = {{"small", {{}}}, {"middle", {{}, {}}}, {"large", {{}, {}, {}}}};
  for (auto [soldiers, size] : {std::pair{7, 1u}, {8, 2u}, {13, 2u}, {14, 3u}})
    EXPECT_EQ(forms.GetTroopForm(soldiers).size(), size);
}

struct Formations : SceneTest {};

TEST_F(Formations, AreWrittenFromALayout) {
  Object* layout = Object::Make("layout");
  Object* small = Object::Make("small", layout);
  Object::Make("1", small)->SetLocalPos({0.5f, -0.3f});
  Object::Make("0", small)->SetLocalPos({-0.25f, 1});
  layout->Add<LandTroopFormSave>();
  Frames(1);
  std::string text;
  ASSERT_TRUE(Files::Read("Resources/KeldData/GameData/TroopFormData.json", text));
  EXPECT_EQ(text, R"({"small":"[\"0.5,-0.3,1\",\"-0.25,1,0\"]"})");
}

TEST(GameConfig, IsThereAlsoWithoutItsTables) {
  GameConfig::LoadConfig();
  EXPECT_EQ(GameConfig::ShipUpgradCfg.Count(), 5u);
  EXPECT_EQ(GameConfig::NpcFleetCfg.Keys(),
            (std::vector<std::string>{"1", "2", "3", "8", "10", "5", "11", "6"}));
}
