#include "fixtures/fleet_tables.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/HappyEncounterMgr.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/fleet/KeldRandomMgr.h"

namespace KeldSea {
namespace {

class Role : public FleetTables {
 protected:
  void SetUp() override {
    FleetTables::SetUp();
    role = std::make_unique<KeldPlayerRoleData>(Json::Parse(Start));
  }
  static constexpr const char* Start =
      R"({"carrot":100,"wallet":29,"policy":30,"spriteB":1,"spriteA":2,"spriteS":3,"spriteSS":4,)"
      R"("allrole":[{"cid":"8070","num":499,"own":1},{"cid":"8071","num":10,"own":0}]})";
  std::unique_ptr<KeldPlayerRoleData> role;
};

TEST_F(Role, SavesWhatItLoaded) {
  EXPECT_EQ(role->SaveToJson().Write(), Start);
}

TEST_F(Role, PursesTakeTheirLastAdditionWhole) {
  role->AddWallet(5);
  EXPECT_EQ(role->Wallet, 34);
  role->AddWallet(5);
  EXPECT_EQ(role->Wallet, 34);
  role->UseWallet(40);
  EXPECT_EQ(role->Wallet, 34);
  EXPECT_EQ(LogErrors(), std::vector<std::string>{"使用的行囊数量超出当前量:34,40"});
  EXPECT_TRUE(role->CheckPolicyFull());
}

TEST_F(Role, FragmentsAndOwnership) {
  EXPECT_FALSE(role->CheckAnySailorFragFull());
  role->AddSailorMat("8070", 1);
  EXPECT_TRUE(role->CheckSailorFragFull("8070"));
  role->AddSailorMat("8070", 1000);
  EXPECT_EQ(role->SailorMatCount("8070"), 600);
  role->GainSailor("8071");
  EXPECT_TRUE(role->CheckOwnSailor("8071"));
  role->GainSailor("8071");
  role->ResolveSailor("8071");
  EXPECT_FALSE(role->CheckOwnSailor("8071"));
  role->UseSailorMat("8071", 11);
  EXPECT_EQ(role->SailorMatCount("8071"), 10);
  EXPECT_FALSE(role->CheckSailorMat("9999", 0));
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"已经拥有该海员，不可再次获取：8071", "水手碎片不足",
                                                   "水手Id不正确：9999"}));
}

TEST_F(Role, EssencesAndCarrots) {
  role->AddEssMate("2014", 100);
  EXPECT_EQ(role->GetEssMatCount("2014"), 50);
  role->UseEssMate("2014", 51);
  role->AddEssMate("6601", 1);
  role->UseCarrot(101);
  EXPECT_EQ(role->CarrotCount.Cur, 100);
  EXPECT_EQ(LogErrors(), (std::vector<std::string>{"材料不足", "材料id错误：6601", "胡萝卜数量不足：-101"}));
}

TEST_F(Role, PursesRefillWithTheHours) {
  KeldPolicyData policy;
  role->Wallet = 27;
  role->PolicyBook = 0;
  SetTime(1000 + 5 * 3600 + 60);
  policy.RefreshRealTimeData(0);
  EXPECT_EQ(role->Wallet, 30);
  EXPECT_EQ(role->PolicyBook, 10);
  EXPECT_EQ(policy.WalletTimeTag, 1000 + 5 * 3600);  // the hours of a full purse are not saved up
  role->UseWallet(1);
  policy.RefreshWallet();
  EXPECT_EQ(role->Wallet, 29);
  EXPECT_EQ(policy.GetWalletRemainAddDay(), 3540);
}

TEST_F(Role, PurchasesReturnAtMidnight) {
  SetTime(86000);
  KeldPolicyData policy;
  role->PolicyBook = 0;
  for (int i = 0; i < 7; ++i) policy.BuyPolicy(), policy.BuyWallet();
  EXPECT_EQ(policy.PolicyBuyCount.Cur + policy.WalletBuyCount.Cur, 0);
  EXPECT_TRUE(role->CheckPolicyFull() && role->CheckWalletFull());
  KeldPolicyData loaded(Json::Parse(policy.SaveToJson().Write()));
  EXPECT_EQ(loaded.SaveToJson(), policy.SaveToJson());
  loaded.RefreshRealTimeData(0);
  EXPECT_EQ(loaded.PolicyBuyCount.Cur + loaded.WalletBuyCount.Cur, 0);
  SetTime(86400);
  loaded.RefreshRealTimeData(0);
  EXPECT_EQ(loaded.PolicyBuyCount.Cur, 5);
  EXPECT_EQ(loaded.WalletBuyCount.Cur, 5);
}

TEST_F(Role, RandomStreamsDisturbNobody) {
  KeldRandomMgr streams;
  Json before = Random::Game().State();
  int undisturbed = Random::Game().Range(0, 1000000);
  Random::Game().SetState(before);
  streams.GetRandomRange(0, 10, RandomAction::StoreRefresh);
  EXPECT_EQ(Random::Game().Range(0, 1000000), undisturbed);

  Json saved = Json::Parse(streams.SaveToJson().Write());
  int drawn = streams.GetRandomRange(0, 1000000, RandomAction::DrawCard),
      next = Random::Game().Range(0, 1000000);
  saved["dic"].Remove("4");
  KeldRandomMgr loaded(saved);
  EXPECT_EQ(loaded.GetRandomRange(0, 1000000, RandomAction::DrawCard), drawn);
  EXPECT_EQ(Random::Game().Range(0, 1000000), next);
  EXPECT_EQ(loaded.RandomStateDic.Count(), 4u);

  EXPECT_TRUE(loaded.RandomBool(1, RandomAction::Enconter));
  EXPECT_FALSE(loaded.RandomBool(0, RandomAction::Enconter));
  EXPECT_EQ(loaded.GetRandomKey({{"a", 0}, {"b", 5}}, RandomAction::Enconter), "b");
  EXPECT_EQ(loaded.GetRandomKey({{"a", 0}}, RandomAction::Enconter), "");
  EXPECT_THROW(KeldRandomMgr(Json::Parse(R"({"normal":"[0]"})")), ParseError);
  EXPECT_EQ(KeldRandomMgr::me.Get(), &loaded);
}

class Draws : public Role {
 protected:
  void SetUp() override {
    Role::SetUp();
    KeldConfig::CardPoolDic = {
        {GachaType::NormalGacha,
         Rows(
             "normalpool",
             R"({"B": {"rate": "80", "count": "20"}, "A": {"rate": "15", "count": "10"}, "S": {"rate": "4", "count": "5"}, "SS": {"rate": "1", "count": "3"}})")}};
    KeldConfig::CardPoolRateDic = {{GachaType::NormalGacha, {{"B", 80}, {"A", 15}, {"S", 4}, {"SS", 1}}},
                                   {GachaType::GoldGacha, {{"B", 1}}}};
    draws = std::make_unique<GachaMgr>();
    draws->AllSailorPool = {
        {"B", {{"b", "B", "", {}}}}, {"A", {{"a", "A", "", {}}}}, {"S", {{"s", "S", "", {}}}}};
    draws->T0SailorPool = {{"x0", "SS", "t0", {}}};
    draws->SClassSailorPool = {{"t0", draws->T0SailorPool}, {"t1", {{"x1", "SS", "t1", {}}}}};
  }
  KeldRandomMgr streams;
  std::unique_ptr<GachaMgr> draws;
};

TEST_F(Draws, BadLuckEnds) {
  draws->NoSSCardCount = 10;
  draws->NoSCount = 9;
  EXPECT_EQ(draws->DrawOneCard().Rare, "S");
  EXPECT_EQ(draws->NoSCount, 0);
  EXPECT_EQ(draws->NoSSCardCount, 11);

  draws->NoSSCardCount = 49;
  draws->NoT0CardCount = 4;
  draws->NoSCount = 3;
  auto result = draws->DrawOneCard();
  EXPECT_EQ(result.ID, "x0");
  EXPECT_EQ(result.GetCount(), 1);
  EXPECT_EQ(draws->NoSSCardCount + draws->NoT0CardCount, 0);
  EXPECT_EQ(draws->NoSCount, 3);

  int best = 0;
  for (int since = 0, i = 0; i < 2000; ++i, best = std::max(best, since))
    since = draws->DrawOneCard().Rare == "SS" ? 0 : since + 1;
  EXPECT_EQ(best, 49);
}

TEST_F(Draws, AReloadGivesTheSameSailors) {
  draws->NoSSCardCount = 49, draws->NoT0CardCount = 4, draws->NoSCount = 8;
  Json state = Json::Parse(draws->SaveToJson().Write()), chance = Json::Parse(streams.SaveToJson().Write());
  auto names = [&] {
    std::string all;
    for (auto& card : draws->DrawCards(30)) all += card.ToString();
    return all;
  };
  std::string first = names();
  draws->InitFromJson(state);
  KeldRandomMgr loaded(chance);
  EXPECT_EQ(names(), first);
}

TEST_F(Draws, FreeAndGoldDrawsReturn) {
  EXPECT_TRUE(draws->CheckFree());
  draws->UseFree();
  EXPECT_EQ(draws->GetRefreshRemain(), 43200);
  for (int i = 0; i < 5; ++i) EXPECT_EQ(draws->GoldDrawCard().gachaType, GachaType::GoldGacha);
  EXPECT_FALSE(draws->CheckHaskGoldDraw());
  SetTime(1000 + 43199);
  draws = std::make_unique<GachaMgr>(Json::Parse(draws->SaveToJson().Write()));  // no reload gives them back
  draws->RefreshRealTimeData(0);
  EXPECT_FALSE(draws->CheckFree());
  SetTime(1000 + 43200);
  draws->RefreshRealTimeData(0);
  EXPECT_TRUE(draws->CheckFree());
  EXPECT_FALSE(draws->CheckHaskGoldDraw());
  SetTime(86400);
  draws->RefreshRealTimeData(0);
  EXPECT_EQ(draws->GoldDrawCount.Cur, 5);
}

TEST_F(Role, EncountersAreCountedBySea) {
  HappyEncounterMgr encounters;
  EXPECT_TRUE(encounters.CheckMapEncounter("8005"));
  encounters.MapEncounterAccount("8005");
  EXPECT_EQ(encounters.SaveToJson().Write(), R"({"dic":"{\"8005\":1}"})");
  HappyEncounterMgr loaded(encounters.SaveToJson());
  EXPECT_FALSE(loaded.CheckMapEncounter("8005"));
  EXPECT_TRUE(loaded.CheckMapEncounter("8006"));
}

}  // namespace
}  // namespace KeldSea
