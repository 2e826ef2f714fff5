// How the tables are laid out into explorations, and stepping through one.
#include <set>

#include "battle/land/LandNpcData.h"
#include "fixtures/new_game.h"
#include "game/landexplore/LandExlpreDataBuild.h"
#include "game/landexplore/LandExploreData.h"
#include "game/landexplore/LandExploreEffectBase.h"
#include "game/landexplore/LandExploreTools.h"
#include "game/landexplore/LandTileData.h"
#include "game/state/TheGame.h"

namespace KeldSea {
namespace {

class ExploreLayout : public NewGame {
 protected:
  // Every event is one of this area, with the loot of its kind and a battle of this level.
  static void ExpectSound(const LandExploreData& data, const Row& drops, const std::string& level) {
    const std::string& area = KeldConfig::KXMapCfg[World().CurSeaId].Str("area");
    const Dic<std::string, std::string> columns{{"good", "gdrop"}, {"battle", "bdrop"}, {"choice", "cdrop"}};
    Dic<std::string, int> kinds;
    EXPECT_TRUE(data.LandEvents[0].IsEmpty());
    for (size_t i = 1; i < data.LandEvents.size(); ++i) {
      const LandEventNode& slot = data.LandEvents[i];
      if (slot.IsEmpty()) continue;
      const Row& event = LandExploreTools::GetEvent(data.ExploreType, slot.landEvent);
      const std::string& kind = event.Str("etype");
      ++kinds[kind];
      EXPECT_TRUE(data.LandEvents[i - 1].IsEmpty());
      EXPECT_EQ(kind == "boss", i == 19);
      EXPECT_TRUE(event.Str("area", "0") == "0" || event.Str("area") == area);
      if (columns.Has(kind))
        EXPECT_GT(std::ranges::count(drops.Texts(columns.Get(kind)), slot.eventDrop), 0);
      else
        EXPECT_EQ(slot.eventDrop, "0");
      ASSERT_EQ(!slot.eventBattle.empty(), kind == "battle" || kind == "boss");
      if (slot.eventBattle.empty()) continue;
      const Row& battle = KeldConfig::KXLandBattleCfg[data.ExploreType][slot.eventBattle];
      EXPECT_EQ(battle.Str("type") + battle.Str(data.ExploreType == "0" ? "level" : "bank"), kind + level);
    }
    EXPECT_EQ(kinds["boss"], 1);
    for (const char* kind : {"good", "bad", "battle", "choice"})
      EXPECT_LE(kinds[kind], data.ExploreCfg.Int(kind, 0));
  }
};

TEST_F(ExploreLayout, EveryVillageRuinAndIslandOfTheWorldCanBeWalked) {
  int built = 0;
  for (auto& [id, port] : KeldConfig::KXPortCfg)
    for (const char* column : {"landclass", "eliteland"}) {
      if (port.Str(column) == "0") continue;
      SCOPED_TRACE(id + column);
      World().CurSeaId = port.Str("map");
      World().SetExplorePort(id);
      auto data = LandExlpreDataBuild::BuildExploreData("0", port.Str(column));
      ASSERT_TRUE(data);
      EXPECT_EQ(data->ExploreCfg.Str("class"), port.Str("class"));
      ExpectSound(*data, KeldConfig::KXVLandDropCfg[port.Str("map")], port.Str(column));
      ++built;
    }
  EXPECT_GT(built, 200);
  for (auto& [event, type] : KeldConfig::SeaEventExploreDic)
    for (auto& [sid, island] : KeldConfig::KXEventCfgDic[event])
      ExpectSound(*LandExlpreDataBuild::BuildExploreData(type, event, sid), island, island.Str("bank"));
  EXPECT_TRUE(LogErrors().empty());
}

TEST_F(ExploreLayout, EventsNeverTouchAndThoseWithoutRoomAreLeftOut) {
  std::set<long> lonePlaces;
  for (int count = 1; count <= 18; ++count)
    for (int round = 0; round < (count == 1 ? 300 : 20); ++round) {
      auto slots = LandExlpreDataBuild::GiveEvents(std::vector<std::string>(count, "e"), "boss");
      ASSERT_EQ(slots.size(), 20u) << count;
      EXPECT_EQ(slots.front() + slots.back(), "nullboss");
      for (size_t i = 1; i < 20; ++i) EXPECT_TRUE(slots[i] == "null" || slots[i - 1] == "null") << count;
      EXPECT_EQ(std::ranges::count(slots, "e"), count <= 9 ? count : count / 2) << count;
      if (count == 1) lonePlaces.insert(std::ranges::find(slots, "e") - slots.begin());
    }
  EXPECT_EQ(lonePlaces.size(), 17u);
  EXPECT_EQ(*lonePlaces.rbegin(), 17);
}

TEST_F(ExploreLayout, StepsSkipEmptySlotsAndEndBehindTheBoss) {
  LandExploreData data("0", KeldConfig::KXLandMapCfg["7C1"]);
  data.SetEvent(3, "well").eventDrop = "6601,5";
  data.SetEvent(19, "boss");
  EXPECT_EQ(data.GetNextEvent(), "well");
  EXPECT_EQ(data.Process, 0);
  EXPECT_EQ(data.NextStep(), 3);
  EXPECT_EQ(data.NextStep(), 19);
  EXPECT_TRUE(LogErrors().empty());
  EXPECT_EQ(data.GetNextEventIdx(), -1);
  EXPECT_EQ(data.NextStep(), -1);
  EXPECT_EQ(data.Process, 20);
  EXPECT_EQ(LogErrors().size(), 2u);
  data.Reset();
  EXPECT_EQ(data.NextStep(), 3);
  EXPECT_EQ(data.GetCurEvent().eventDrop, "6601,5");
}

TEST_F(ExploreLayout, EffectsChangeWhatTheirTextsSay) {
  LandNpcData fighter(100, 50, 0, 0);
  LandExploreEffectBase(LandEffect::AtkUp, 0.25f).LandNpcEffect(fighter);
  LandExploreEffectBase(LandEffect::DefDown, -0.5f).LandNpcEffect(fighter);
  LandExploreEffectBase(LandEffect::HpDown, -0.75f).LandNpcEffect(fighter);
  EXPECT_EQ(fighter.AtkRat, 0.25f);
  EXPECT_EQ(fighter.ArmorRat, -0.5f);
  EXPECT_EQ(fighter.HP.Cur, 12);  // 12.5, to the even
  EXPECT_EQ(LandExploreBuffToos::GetLandExploreBuffInfo(LandEffect::DefUp, 0.2f), "获得防御力增强20%");
}

TEST_F(ExploreLayout, ATiledMapWithTheWrongNumberOfCellsStaysEmpty) {
  Json record = Json::Parse(R"({"id":"m","w":"2","h":"1","grids":"a,b"})");
  EXPECT_EQ(LandMapTexData(record).SaveToJson(), record);
  record["h"] = "2";
  EXPECT_EQ(LandMapTexData(record).GridData, std::vector<std::string>(4));
  EXPECT_EQ(LogErrors().size(), 1u);
}

}  // namespace
}  // namespace KeldSea
