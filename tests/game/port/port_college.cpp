// The college: technologies, what they change, and the research that pays for them.
#include "fixtures/new_game.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/KeldDiscoveryData.h"
#include "game/port/KeldDiscoveryTools.h"
#include "game/port/KeldTechCalculator.h"
#include "game/port/KeldTechTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {
namespace {

using Errors = std::vector<std::string>;
using Techs = KeldTechCalculator;

class College : public NewGame {
 protected:
  static KeldTechNodeData& Node(const char* tree, const char* effect) {
    return *KeldTechTools::GetTechDic(tree)->Get(effect);
  }
  static int Gold() { return KeldGameUtils::GetMatCount(KeldConfig::GoldID); }
  static int Points() { return KeldGameUtils::GetMatCount(KeldConfig::TechDotId); }
  static void MakeRich() {
    KeldGameUtils::GetMat(KeldConfig::GoldID, 50'000'000, false);
    KeldGameUtils::GetMat(KeldConfig::TechDotId, 50'000, false);
  }
  static Shared<KeldDiscoveryData> Find(const std::string& rank) {
    for (auto& [id, row] : KeldConfig::KXDiscoveryCfg)
      if (row.Str("rare") == rank && !KeldForceData::Me->DiscoverysDic.Has(id)) {
        KeldForceData::Me->AddDiscovery(std::make_shared<KeldDiscoveryData>(id));
        return KeldForceData::Me->DiscoverysDic.Get(id);
      }
    return nullptr;
  }
};

// --- Technologies

TEST_F(College, EveryNodeRisesToItsTop) {
  for (auto& node : Game().TechMgr->GetAllTechNodes()) {
    std::string tree = node->Cfg->Str("type"), effect = node->GetEffec();
    EXPECT_EQ(Techs::GetTechEffectValue(tree, effect), "0");
    EXPECT_EQ(node->GetNextTid(), node->Id);  // the first row is also the first price
    for (int lv = 1; node->CanLevelUp(); ++lv) {
      MakeRich();
      const Row& next = KeldTechTools::GetNextLvCfg(*node);
      EXPECT_EQ(node->GetGovLv(), next.Int("lock"));
      int gold = Gold(), points = Points();
      KeldTechTools::LvUpTechNode(*node);
      ASSERT_EQ(node->Lv, lv);
      EXPECT_EQ(Gold(), gold - next.Int("coin"));
      EXPECT_EQ(Points(), points - next.Int("research"));
      EXPECT_EQ(Techs::GetTechEffectValue(tree, effect), next.Str("value"));
    }
    EXPECT_EQ(node->GetGovLv(), node->Cfg->Int("lock"));
  }
  KeldForceData::Me->Level = 99;
  EXPECT_FALSE(KeldTechTools::CheckAllNodeLvUp());
  EXPECT_EQ(LogErrors(), Errors{});

  int gold = Gold();
  auto& top = Node(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor);
  KeldTechTools::LvUpTechNode(top);
  EXPECT_EQ(top.GetNextTid(), "");
  EXPECT_EQ(Gold(), gold);
  EXPECT_EQ(LogErrors(), (Errors{"已达满级，不可升级:" + top.Id, "已达满级，不可获取下一级"}));
}

TEST_F(College, LevelsNeedTheForceAndTheMeans) {
  auto& node = Node(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor);
  int lock = node.GetGovLv();
  EXPECT_FALSE(KeldTechTools::CheckAllNodeLvUp());  // no points yet
  MakeRich();
  for (int level : {lock - 1, lock}) {
    KeldForceData::Me->Level = level;
    EXPECT_EQ(KeldTechTools::CheckTechLock(node), level < lock);
    EXPECT_EQ(KeldTechTools::CheckNodeLvUpCondition(node), level >= lock);
  }
  EXPECT_TRUE(KeldTechTools::CheckAllNodeLvUp());
  for (const char* means : {KeldConfig::TechDotId, KeldConfig::GoldID}) {
    MakeRich();
    KeldGameUtils::UseMat(means, -KeldGameUtils::GetMatCount(means), false);
    EXPECT_FALSE(KeldTechTools::CheckNodeLvUpCondition(node)) << means;
  }
}

TEST_F(College, TheWorldFeelsIt) {
  MakeRich();
  auto raise = [](const char* tree, const char* effect) { KeldTechTools::LvUpTechNode(Node(tree, effect)); };

  auto& morale = *Game().FleetData->MoraleAmount;
  morale.SetCur(50);
  raise(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor);
  EXPECT_EQ(morale.Max, 100 + static_cast<int>(Techs::GetTechEffect_Mor()));
  EXPECT_EQ(morale.Cur, RoundToInt(static_cast<float>(morale.Max) * 0.5f));
  const KeldBattleTeamData founded;
  EXPECT_EQ(founded.Morale.Cur, morale.Max);
  EXPECT_EQ(founded.Morale.Max, morale.Max);

  auto ship = Game().FleetData->GetShipDatas().at(0);
  float armour = ship->Ammor;
  int cargo = ship->CargoAmmount.Max;
  raise(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Tss);  // for merchants only
  EXPECT_EQ(ship->CargoAmmount.Max, cargo);
  raise(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Aca);
  EXPECT_GT(ship->CargoAmmount.Max, cargo);
  EXPECT_EQ(ship->Ammor, armour);

  int store = KeldForceData::Me->GoldMax, daily = KeldForceData::Me->GetGoldDaily();
  raise(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gc);
  raise(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gup);
  EXPECT_EQ(KeldForceData::Me->GoldMax, store + Techs::GetTechEffect_Gc());
  EXPECT_EQ(KeldForceData::Me->GetGoldDaily(), daily + Techs::GetTechEffect_Gup());

  auto& mine = Port("7017");
  mine.SetBuild();
  mine.SetNation(KeldForceData::Me->Nation);
  mine.UpdateSupport();
  int goods = mine.Support.Max;
  raise(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gs);
  EXPECT_GT(mine.Support.Max, goods);

  int crews = Port("7005").GotSailor.Max;
  raise(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Mores);
  EXPECT_EQ(Port("7005").GotSailor.Max, crews + Techs::GetTechEffect_Mores());

  // Nor do the others wait until all is built anew.
  auto& force = *KeldForceData::Me;
  auto strength = [&] {
    return std::tuple(ship->Ammor, ship->EdtAmount.Max, ship->FAtkRat, force.WoodMax, force.WoodAdd);
  };
  for (auto& node : Game().TechMgr->GetAllTechNodes()) {
    if (node->Lv == 0) MakeRich(), KeldTechTools::LvUpTechNode(*node);
    const auto felt = strength();
    ship->BuildData(), force.BuildData(), force.BuildRatData();
    EXPECT_EQ(strength(), felt) << node->GetEffec();
  }
}

TEST_F(College, SavesKeepWhatWasLearned) {
  auto learned = [] {
    std::string all;
    for (auto& node : Game().TechMgr->GetAllTechNodes()) all += node->SaveToJson().AsString() + " ";
    return all;
  };
  for (auto& node : Game().TechMgr->GetAllTechNodes()) MakeRich(), KeldTechTools::LvUpTechNode(*node);
  auto& node = Node(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor);
  KeldTechTools::LvUpTechNode(node);
  std::string value = node.GetValue(), before = learned();
  Reload();
  EXPECT_EQ(learned(), before);
  EXPECT_EQ(Techs::GetTechEffect_Mor(), ParseFloat(value));

  // A node that the save does not know stays away.
  Json save = Game().TechMgr->SaveToJson();
  save["battlet"].Remove("wsr");
  Game().TechMgr = std::make_shared<KeldTechMgr>(save);
  EXPECT_EQ(Techs::GetTechEffect_Wsr(), 0);
  EXPECT_FALSE(KeldTechTools::GetTechDic(KeldTechCfg::BattleTech)->Has("wsr"));
  ClearLogErrors();
  EXPECT_EQ(KeldTechTools::GetTechDic("3"), nullptr);
  EXPECT_EQ(LogErrors(), Errors{"未处理该类型：3"});
}

// --- Research

TEST_F(College, OneResearchAtATime) {
  auto first = Find("B"), second = Find("A");
  EXPECT_TRUE(KeldDiscoveryTools::CheckReportDiscovery());
  long long time = KeldDiscoveryTools::GetResearchTime("B");
  int points = Points();
  KeldTechTools::SetDiscoveryReserch(*first);
  EXPECT_FALSE(KeldDiscoveryTools::CheckReportDiscovery());
  KeldTechTools::SetDiscoveryReserch(*second);
  EXPECT_FALSE(second->CheckUsed());
  KeldTechTools::SetDiscoveryReserch(*first);
  EXPECT_EQ(LogErrors(), (Errors{"研究队列已满，不可再研究", "不可重复研究：" + first->Id}));

  auto& line = Game().TechMgr->ReserchLine;
  PassSeconds(time / 2);
  EXPECT_FLOAT_EQ(line.GetRemainRat(), 0.5f);
  PassSeconds(time / 2 - 1);
  EXPECT_EQ(line.DiscoveryId, first->Id);
  PassSeconds(1);
  EXPECT_FALSE(line.CheckIsResearch());
  EXPECT_EQ(Points(), points + KeldDiscoveryTools::GetResearchDot("B"));
  EXPECT_EQ(Diary("d1030"), 1);
  EXPECT_EQ(KeldPlayerAchieveData::me->AchieveDic.Get("discovery"), 1);
  EXPECT_TRUE(KeldDiscoveryTools::CheckReportDiscovery());
}

TEST_F(College, ResearchEndsWhileTheGameIsClosed) {
  int points = Points();
  KeldTechTools::SetDiscoveryReserch(*Find("SS"));
  long long time = KeldDiscoveryTools::GetResearchTime("SS");
  Reload(time - 1);
  EXPECT_EQ(Game().TechMgr->ReserchLine.GetRemainTime(), 1);
  EXPECT_EQ(Points(), points);
  Reload(1);
  EXPECT_EQ(Points(), points + KeldDiscoveryTools::GetResearchDot("SS"));
  EXPECT_EQ(Diary("d1030"), 1);
  Reload(time);
  EXPECT_EQ(Points(), points + KeldDiscoveryTools::GetResearchDot("SS"));
}

TEST_F(College, A_PortGivesItsFindOnce) {
  auto& port = Port("7005");
  std::string id = "1001";
  port.SetDiscovery(id);
  KeldDiscoveryTools::TakePortDiscovery("7005");
  EXPECT_EQ(port.DiscoverObj, "");
  EXPECT_FALSE(KeldForceData::Me->DiscoverysDic.Get(id)->CheckUsed());
  KeldDiscoveryTools::TakePortDiscovery("7005");
  port.SetDiscovery(id);
  KeldDiscoveryTools::TakePortDiscovery("7005");
  EXPECT_EQ(KeldForceData::Me->DiscoverysDic.Count(), 1u);
  EXPECT_EQ(LogErrors(), (Errors{"发现物为空", "不可重复获得：" + id}));
}

TEST_F(College, ListsFreshFindsFirst) {
  KeldConfig::KXDiscoveryCfg =
      Table("kxdiscovery",
            Json::Parse(R"({"8205": {"rare": "SS"}, "8302": {"rare": "C"}, "8101": {"rare": "A"}})"));
  std::vector<KeldDiscoveryData> finds;
  for (auto& [id, row] : KeldConfig::KXDiscoveryCfg) finds.emplace_back(id);
  finds[0].Use();
  std::sort(finds.begin(), finds.end(), KeldDiscoveryTools::DiscoverSort);
  std::vector<int> values;
  for (auto& find : finds) values.push_back(KeldDiscoveryTools::GetDiscoverySortValue(find));
  EXPECT_EQ(values, (std::vector<int>{12101, 10302, 4205}));
  EXPECT_EQ(finds[0].SaveToJson(), Json("8101,0"));
  EXPECT_FALSE(finds[2].Use());
  EXPECT_EQ(KeldDiscoveryTools::GetDiscoveryRankName("SS"), "<color=#F29B02>SS级发现物</color>");
  EXPECT_EQ(KeldDiscoveryTools::GetResearchInfo(false), "<color=#FF0000>未研究</color>");
}

}  // namespace
}  // namespace KeldSea
