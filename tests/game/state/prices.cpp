// What costs something takes it, and what brings something gives it: on the real scenes.
#include "fixtures/battle_fixture.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/port/scene/PortBuildings.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/trade/TreasureData.h"
#include "ui/port/KeldVillageTreasureDialog.h"

namespace KeldSea {
namespace {

class Prices : public BattleTest {
 protected:
  static Shared<KeldPortData> Enter(const std::string& id) {
    auto port = KeldWorldData::me->GetPortData(id);
    KeldGameEvent::EnterPort(port, false, false);
    Frames(40);
    return port;
  }
  static int Count(const std::string& material) { return KeldGameUtils::GetMatCount(material); }
};

TEST_F(Prices, AShipsLevelCostsWhatTheTableSays) {
  for (const char* material : {"6601", "6101", "6102", "6103"}) KeldGameUtils::GetMat(material, 5000, false);
  auto ship = Fleet().GetFlagShipData();
  const auto cost = KeldGameUtils::GetMatsDic(KeldConfig::KXShipUpCfg[ToText(ship->Level + 1)].AsString());
  ASSERT_FALSE(cost.Empty());
  Dic<std::string, int> left;
  for (auto& [material, count] : cost) left.Set(material, Count(material) - std::abs(count));
  KeldShipDataTools::ShipLevelUp(ship);
  for (auto& [material, count] : left) EXPECT_EQ(Count(material), count) << material;
}

TEST_F(Prices, AVillagesTreasureIsPaidFor) {
  auto village = KeldWorldData::me->GetPortData("7017");
  village->SetTreasure(KeldConfig::KXTreasureCfg.begin()->first);
  Enter("7017");
  const int price = TreasureCalculator::GetTreasureBuyPrice(village->GetTreasure(), "7017");
  KeldGameUtils::GetMat("6601", price, false);
  const int gold = Count("6601");
  auto* dialog = KeldVillageTreasureDialog::CreatMe(nullptr, village, {});
  dialog->OpenBuyWidget();
  dialog->OnBuy();
  EXPECT_EQ(Count("6601"), gold - price);
  EXPECT_GT(price, 0);
}

TEST_F(Prices, AFinishedOfficeBringsFame) {
  Port("7015").SetBuild();
  Enter("7015");
  const int fame = KeldForceData::Me->Fame.Cur;
  KeldPortMain::me->GetBuilding("kxb_001")->SetBuildComplete();
  EXPECT_EQ(KeldForceData::Me->Fame.Cur, fame + KeldConfig::KXFame["1012"].AsInt());
}

TEST_F(Prices, ACaptainsSkillCostsEnergy) {
  KeldBattleMain& battle = Begin("27141", 6);
  auto& skill = *static_cast<KeldBattleShip&>(*battle.FriendNpcList.front()).CapSkillList.at(0);
  battle.OnTimeContinue();
  while (!battle.BattlePause && !(battle.Pow.Cur >= skill.pow && skill.CanSkillStart())) Loop::Frame();
  const int energy = battle.Pow.Cur;
  battle.StarCapSkill(skill);
  EXPECT_GT(skill.pow, 0);
  EXPECT_EQ(battle.Pow.Cur, energy - skill.pow);
}

}  // namespace
}  // namespace KeldSea
