// The first mode's shells, against ships that only count what hits them.
#include <gtest/gtest.h>

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Loop.h"
#include "firstmode/battle/shells/Bullets.h"

namespace {
std::vector<std::string> story;

class TargetView : public ViewObjBase, public BattleHitView {
 public:
  void OnHit(const DmgData& dmg) override { story.push_back(object()->Name() + " " + ToText(dmg.Atk)); }
};

class Unit : public BattleNpcBase {
 public:
  Unit(const char* name, Vector2 at, ShipFaction side) : BattleNpcBase(side, nullptr, 0) {
    Object* object = Object::Make(name);
    object->SetPos(at);
    object->SetTag(side == ShipFaction::Enemy ? "enemy" : "MyShip");
    object->Add<Collider>()->SetCircle(0.3f);
    view = object->Add<TargetView>();
  }
  ViewObjBase* GetMainViewObj() const override { return view.Get(); }
  void OnHit(const DmgData& dmg) override { view->OnHit(dmg); }
  Ref<TargetView> view;
};

class BulletTest : public testing::Test {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    ClearLogErrors();
    story.clear();
  }
  void TearDown() override {
    units.clear();
    Loop::CloseForTest();
  }
  Shared<Unit> Add(const char* name, Vector2 at, ShipFaction side = ShipFaction::Enemy) {
    units.push_back(MakeHeld<Unit>(name, at, side));
    return units.back();
  }
  static Shared<DmgData> Dmg(float speed = 0.1f, float life = 2) {
    auto data = std::make_shared<DmgData>(7.0f, 0.0f, 0, 0.6f);
    data->Speed = speed, data->LifeTime = life;
    return data;
  }
  std::vector<Shared<Unit>> units;
  using Story = std::vector<std::string>;
};
}  // namespace

TEST_F(BulletTest, PointShotsHitTheOtherSideOnly) {
  Add("friend", {1, 0}, ShipFaction::Friend);
  Add("enemy", {2, 0});
  Ref<CannonBullet> shot =
      BulletManager::CreatePBullet<CannonBullet>("CannonBullet", Dmg(), {0, 0}, {5, 0}, ShipFaction::MyShip);
  Loop::Steps(40);
  EXPECT_EQ(story, Story{"enemy 7"});
  EXPECT_FALSE(shot);
}

TEST_F(BulletTest, PointShotsMissAtTheFirstStepThatIsNoNearer) {
  Ref<CannonBullet> shot = BulletManager::CreatePBullet<CannonBullet>("CannonBullet", Dmg(), {0, 0},
                                                                      {0.3f, 0}, ShipFaction::MyShip);
  Loop::Steps(4);  // at 0.12, 0.24, 0.36, 0.48: the fourth step sees that it went past
  EXPECT_TRUE(shot);
  Loop::Steps(1);
  EXPECT_FALSE(shot);
}

TEST_F(BulletTest, ShockFliesOnThroughEveryEnemy) {
  for (float x : {1.0f, 2.5f, 4.0f}) Add("ship", {x, 0});
  Ref<SkillShockBullet> shock = BulletManager::CreateDirBullet<SkillShockBullet>(
      "SkillShockBullet", Dmg(0.1f, 1), {0, 0}, {3, 0}, ShipFaction::MyShip, {1, 0});
  Loop::Steps(49);
  EXPECT_EQ(story, (Story{"ship 7", "ship 7", "ship 7"}));
  EXPECT_TRUE(shock);
  Loop::Steps(4);
  EXPECT_FALSE(shock);
}

TEST_F(BulletTest, HomingShellsFollowAndGiveUpOnTheDead) {
  auto ship = Add("ship", {2, 0});
  auto fire = [&] {
    return Ref<HighCannonBullet>(BulletManager::CreateGBullet<HighCannonBullet>(
        "HighCannonBullet", Dmg(), {0, 0}, ship, ShipFaction::MyShip));
  };
  auto shell = fire();
  ship->view->SetPos(2, 2);
  Loop::Steps(20);
  EXPECT_EQ(story, Story{"ship 7"});
  EXPECT_FALSE(shell);
  shell = fire();
  ship->IsAlive = false;
  Loop::Steps(2);
  EXPECT_FALSE(shell);
  EXPECT_EQ(story.size(), 1u);
}

TEST_F(BulletTest, ACarronadeHurtsWhoeverStandsWhereItLands) {
  Add("near", {3.6f, 0});  // beside its way down
  Add("far", {6, 0});
  auto* shell = BulletManager::CreatePBullet<CarronadeBullet>("CarronadeBullet", Dmg(), {3, 4}, {3, 0},
                                                              ShipFaction::MyShip);
  shell->HitCb = {[] { story.push_back("told"); }};
  shell->DropDownCb = {[] { story.push_back("landed"); }};
  Loop::Steps(60);
  EXPECT_EQ(story, (Story{"landed", "told", "near 7"}));
}

TEST_F(BulletTest, AnUnknownKeyGivesNone) {
  ExpectFault("Potato");
  EXPECT_EQ(BulletManager::CreatePBullet<CannonBullet>("Potato", Dmg(), {}, {1, 0}, ShipFaction::Enemy),
            nullptr);
}
