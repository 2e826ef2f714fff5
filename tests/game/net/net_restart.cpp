// Before a game begins anew every sailor goes back to the beginning, and what his growth has cost comes back.
#include "core/values/Utils.h"
#include "fixtures/new_game.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorTools.h"
#include "game/state/KeldGameUtils.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/transport/KeldNetMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

class Restart : public NewGame {
 protected:
  void SetUp() override {
    NewGame::SetUp();
    for (auto& sailor : Game().GetAllSailors()) {
      while (sailor->lv < 8) sailor->LevelUp();
      sailor->LvUpSkillAbility(sailor->SeaSkillAbi);
      Utils::AddDic(cost, KeldSailorTools::GetSailorRestMats(*sailor));
    }
    KeldUIManager::Notes.clear();
  }
  void TearDown() override {
    KeldUIManager::Notes.clear();
    NewGame::TearDown();
  }
  KeldSailorTools::Mats cost;
};

TEST_F(Restart, GivesBackWhatSailorsHaveCost) {
  ASSERT_GT(cost.Count(), 0u);
  KeldSailorTools::Mats before;
  for (auto& [id, count] : cost) before[id] = KeldGameUtils::GetMatCount(id);
  EXPECT_FALSE(KeldAccountMgr::CheckAccountRestart());
  KeldAccountMgr::ResetAllSailorData({});
  EXPECT_TRUE(KeldAccountMgr::CheckAccountRestart());
  for (auto& [id, count] : cost) EXPECT_EQ(KeldGameUtils::GetMatCount(id), before[id] + count) << id;
  EXPECT_EQ(KeldUIManager::Notes, std::vector<std::string>{"box: 重置成功，将向服务器发起再起验证。"});
}

TEST_F(Restart, ChangesNothingWhenTheRestCannotBeHeld) {
  const std::string full = cost.Keys().at(0);
  KeldGameUtils::GetMat(full, KeldGameUtils::GetMatMax(full) - KeldGameUtils::GetMatCount(full), false);
  int held = KeldGameUtils::GetMatCount(full);
  KeldAccountMgr::ResetAllSailorData([] { FAIL() << "the server is not asked"; });
  EXPECT_FALSE(KeldAccountMgr::CheckAccountRestart());
  EXPECT_EQ(KeldGameUtils::GetMatCount(full), held);
  EXPECT_TRUE(KeldUIManager::Notes.at(0).starts_with("box: 重置失败")) << KeldUIManager::Notes[0];
}

}  // namespace
}  // namespace KeldSea
