// Figures, effects and what flies, on the real field.
#include <algorithm>

#include "battle/land/views/KeldSfxManager.h"
#include "battle/land/views/LandBullets.h"
#include "battle/land/views/LandCrowd.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "engine/draw/Aside.h"
#include "engine/scene/Scenes.h"
#include "fixtures/land_fixture.h"

namespace KeldSea {
namespace {

class LandViews : public LandTest {
 protected:
  void SetUp() override {
    LandTest::SetUp();
    Field();
  }
  const LandDmgData shot{100, NpcAtkType::None, Friend, AtkEffect::None};
};

TEST_F(LandViews, EveryCaptainAndEliteHasHisOwnClothesAndHisOwnHead) {
  const std::string sprites = "Sprite/FleetView/Role/";
  for (auto [type, table] : {std::pair{LandRoleType::Avartar, &KeldConfig::KXSailorCfg},
                             {LandRoleType::Elite, &KeldConfig::KXLandEliteCfg}})
    for (auto& [id, row] : *table) {
      auto* view = LandRoleView::CreateMe(type, id, {}, nullptr);
      const std::string look = row.Str("avatar");
      auto worn = [&](const char* part) { return view->object()->Find<Picture>(part)->GetSprite(); };
      for (const std::string& part : KeldConfig::KXRoleAvatars.Get(look)) {
        size_t at = part.find("_arm_l_");
        if (at == part.npos) continue;
        EXPECT_EQ(worn("body/arm_l1"), Resources::GetSprite(sprites + part.substr(0, at) + "/arm_l/" + part));
      }
      EXPECT_EQ(worn("body/head"), Resources::GetSprite(sprites + look + "/head")) << id;
      view->KillSelf();
    }
  EXPECT_FALSE(LandRoleView::CreateMe(LandRoleType::Simple, "null", {}, nullptr));
}

TEST_F(LandViews, OnlyTheBodyTurnsAndTheLowerFigureStandsInFront) {
  auto* view = LandRoleView::CreateMe(LandRoleType::Simple, "LandTroop_foot", {0, 0}, nullptr);
  auto* behind = LandRoleView::CreateMe(LandRoleType::Simple, "LandTroop_foot", {0, 0.2f}, nullptr);
  view->SetFace(true);
  EXPECT_FALSE(view->IsFlip);
  view->SetFace(false);
  view->SetFace(false);
  bool struck = false;
  view->PlayAnim("atk", [&] { struck = true; });
  Run(0.46f);
  EXPECT_FALSE(struck);
  Run(0.08f);
  Loop::Frame();
  EXPECT_TRUE(struck && view->IsFlip);
  EXPECT_EQ(view->GetFaceDir(), (Vector2{1, 0}));
  EXPECT_LT(view->GetFeetSpot()->ToWorld().a, 0);
  EXPECT_GT(view->GetHpBarPos()->ToWorld().a, 0);
  EXPECT_GT(view->SortGroup->Order(), behind->SortGroup->Order());
}

TEST_F(LandViews, InOneHeapTheSidesAreSeenFaceToFaceAndEverybodyBesideTheOthers) {
  std::vector<LandNpcBase*> ours, theirs;
  for (int i = 0; i < 4; ++i) {
    ours.push_back(&Dummy(Friend, {1, 0}));
    theirs.push_back(&Dummy(Enemy, {1.05f, 0}));
  }
  Run(3);
  auto aside = [](const LandNpcBase* one) { return one->RoleObj->SeenAside; };
  for (LandNpcBase* one : ours) {
    EXPECT_EQ(one->GetPos(), (Vector2{1, 0}));
    EXPECT_LE(aside(one).Length(), 1.31f);
    for (LandNpcBase* other : ours) EXPECT_TRUE(one == other || Distance(aside(one), aside(other)) > 0.25f);
    for (LandNpcBase* foe : theirs) EXPECT_GT(aside(foe).x - aside(one).x, 0.4f);
  }
  EXPECT_EQ(LandCrowd::AsideAt({2, 0}), Vector2{});
  theirs[1]->SetPos({2, 0});
  EXPECT_EQ(LandCrowd::AsideAt({2, 0}), aside(theirs[1]));
}

TEST_F(LandViews, WhoFellLiesThereForAMomentWhenHisFigureHasGone) {
  auto lying = [] { return std::ranges::count(Scenes::Tops(), "Fallen", &Object::Name); };
  LandDummy& soldier = Dummy(Enemy, {1, 0});
  LandLeader& captain = Elite("se02", "0", Enemy, {3, 0});
  for (LandNpcBase* one : std::initializer_list<LandNpcBase*>{&soldier, &captain}) {
    one->RoleObj->SeeLarger(1.3f);
    one->Die();
  }
  Run(1.1f);
  EXPECT_TRUE(soldier.IsDeleted() && captain.IsDeleted());
  EXPECT_EQ(lying(), 2);
  for (const Object* one : Scenes::Tops())
    if (one->Name() == "Fallen") {
      EXPECT_EQ(one->Get<Aside>()->Larger, 1.3f);
    }
  Run(2);
  EXPECT_EQ(lying(), 0);
}

TEST_F(LandViews, EveryEffectEndsByItselfAndTellsItOnce) {
  std::vector<Ref<KeldSFXObject>> effects;
  size_t ended = 0;
  for (auto& [key, path] : KeldSfxManager::SFXDic) {
    auto& effect = effects.emplace_back(KeldSfxManager::PlaySFX(key, Vector2{}, true));
    effect->SetEndCallback([&] { ++ended; });
    if (key == "BuildingRepair")
      effect->Kill(), effect->Kill();  // a bar: its building ends it, twice at worst
  }
  Run(3.1f);
  for (auto& effect : effects) EXPECT_FALSE(effect) << effect->object()->Name();
  EXPECT_EQ(ended, effects.size());
  EXPECT_GT(ended, 0u);
}

TEST_F(LandViews, AnArrowFliesOverTheMiddleAndABoltHitsTheFirstEnemy) {
  LandDummy &ours = Dummy(Friend, {0.3f, 0}), &middle = Dummy(Enemy, {1.5f, 0}), &aim = Dummy(Enemy, {3, 0});
  Ref<ArcherArrow> arrow = ArcherArrow::CreateMe({0, 0}, {3, 0}, Friend, shot);
  Run(0.74f);
  EXPECT_NEAR(arrow->GetPos().y, 1.125f, 0.01f);
  Run(0.8f);
  EXPECT_FALSE(arrow);
  Bolt::CreateBolt({0, 0}, {3, 0}, Friend, shot);
  Run(0.4f);
  EXPECT_EQ(ours.Hits.size(), 0u);
  EXPECT_EQ(middle.Hits.size(), 1u);
  EXPECT_EQ(aim.Hits.size(), 1u);
}

TEST_F(LandViews, WhatMissesSticksHarmlesslyInTheGroundForTwoSeconds) {
  const Ref<ArrowBullet> missed[] = {ArcherArrow::CreateMe({0, 0}, {1, 0}, Friend, shot),
                                     JavelinArrow::CreateMe({0, 0}, {1, 0}, Friend, shot),
                                     FireArrow::CreateMe({0, 0}, {1, 0}, Friend, shot),
                                     ArcherArrow::CreateMe({1, 0}, {1, 0}, Friend, shot)};
  Run(0.6f);
  LandDummy& late = Dummy(Enemy, {1, 0});
  Run(1);
  for (auto& one : missed) EXPECT_TRUE(one && one->die);
  EXPECT_TRUE(missed[0]->IsFlip);
  Run(1);
  for (auto& one : missed) EXPECT_FALSE(one);
  EXPECT_TRUE(late.Hits.empty());
}

TEST_F(LandViews, AFireBallHurtsOnlyByItsBlast) {
  LandDummy &touched = Dummy(Enemy, {2, 0}), &beside = Dummy(Enemy, {2, 0.3f}),
            &nearMiss = Dummy(Enemy, {2, 2.4f});
  FireBall::CreateMe({1, 0}, {2, -0.2f}, Friend, shot);
  FireBall::CreateMe({1, 2}, {2, 2}, Friend, shot);
  Run(2);
  for (LandDummy* one : {&touched, &beside, &nearMiss}) EXPECT_EQ(one->Hits.size(), 1u);
}

TEST_F(LandViews, AMagicBallChasesItsTargetOrFizzlesWhereHeFell) {
  LandDummy &runner = Dummy(Enemy, {2, 0}), &fallen = Dummy(Enemy, {2, 2}), &beside = Dummy(Enemy, {2.2f, 2});
  Ref<DirectBullet> chasing = WaterBall::CreateMe({0, 0}, &runner, shot),
                    lost = MagicBall::CreateMe({0, 2}, &fallen, shot);
  MagicExplodeBall::CreateMe({0, 2}, &fallen, shot, 1, 0.3f);
  Run(0.2f);
  fallen.Die();
  for (int step = 0; step < 100; ++step) {
    runner.SetPos(runner.GetPos() + Vector2{0, -0.02f});
    Run(0.02f);
  }
  EXPECT_FALSE(chasing || lost);
  EXPECT_EQ(runner.Hits.size(), 1u);
  EXPECT_TRUE(fallen.Hits.empty());
  ASSERT_EQ(beside.Hits.size(), 1u);
  EXPECT_EQ(beside.Hits[0].lost, 30);
}

}  // namespace
}  // namespace KeldSea
