// Who is told about which touch, and when.
#include <algorithm>

#include "engine/contact/Collider.h"
#include "scene_fixture.h"

namespace {

Story story;

// Writes down what it hears, and may do something about it.
class Ear : public Component {
 public:
  SimpleCallback react;
  Vector2 at;

 protected:
  void OnTriggerEnter(Collider& other) override { Hear(" meets ", other); }
  void OnTriggerExit(Collider& other) override { Hear(" leaves ", other); }
  void OnCollisionEnter(Collider& other, Vector2 point) override {
    at = point;
    Hear(" hits ", other);
  }

 private:
  void Hear(const char* what, Collider& other) {
    story.push_back(object()->Name() + what + other.object()->Name());
    react();
  }
};

class ContactTest : public SceneTest {
 protected:
  void SetUp() override {
    SceneTest::SetUp();
    story.clear();
  }
  static Object* Box(const char* name, Vector2 at, Vector2 size = {1, 1}, bool area = true) {
    Object* o = Object::Make(name);
    o->SetPos(at);
    auto* c = o->Add<Collider>();
    c->SetBox(size);
    c->SetArea(area);
    o->Add<Ear>();
    return o;
  }
  static Story Step(int count = 1) {
    story.clear();
    Loop::Steps(count);
    return story;
  }
};

TEST_F(ContactTest, OnlyTheBeginningCountsUntilTheyHaveSeparated) {
  Object* shell = Box("shell", {0, 0});
  Box("monster", {3, 0});
  EXPECT_EQ(Step(3), Story());
  shell->SetPos({2.5f, 0});
  EXPECT_EQ(Step(), (Story{"shell meets monster", "monster meets shell"})) << "the older first";
  shell->SetLocalScale(1.5f);  // a growing explosion
  EXPECT_EQ(Step(5), Story());
  shell->SetPos({0, 0});
  EXPECT_EQ(Step(), (Story{"shell leaves monster", "monster leaves shell"}));
  shell->SetPos({3, 0});
  EXPECT_EQ(Step().size(), 2u);
}

TEST_F(ContactTest, ShapesFollowTurnSizeMirroringAndParents) {
  Object* ship = Object::Make("ship");
  Object* oar = Box("oar", {0, 0}, {4, 0.2f});
  oar->SetParent(ship, false);
  Box("gull", {0, 1.9f}, {0.2f, 0.2f});
  EXPECT_EQ(Step(), Story());
  ship->SetTurn(90);
  EXPECT_EQ(Step().size(), 2u);
  ship->SetLocalScale(0.5f);
  EXPECT_EQ(Step().size(), 2u) << "out of reach";
  ship->SetTurn(0);
  ship->SetLocalScale(1);
  ship->SetPos({-3, 1.9f});
  oar->Get<Collider>()->SetPolygon({{0, -0.5f}, {3, 0}, {0, 0.5f}});
  EXPECT_EQ(Step().size(), 2u) << "points right, onto the gull";
  ship->SetLocalScale({-1, 1});
  EXPECT_EQ(Step().size(), 2u) << "points left, away from it";
  EXPECT_TRUE(oar->Get<Collider>()->Contains({-5, 1.9f}));
  oar->Get<Collider>()->SetCircle(1);
  ship->SetLocalScale(2);
  EXPECT_TRUE(oar->Get<Collider>()->Contains({-3, 3.8f}));
}

TEST_F(ContactTest, SwitchedOnOverSomethingIsANewContact) {
  Object* cloud = Box("cloud", {0, 0});
  Object* ship = Box("ship", {0, 0});
  EXPECT_EQ(Step().size(), 2u);
  cloud->Get<Collider>()->SetEnabled(false);
  Step();
  cloud->Get<Collider>()->SetEnabled(true);
  EXPECT_EQ(Step().size(), 2u);
  ship->SetActive(false);
  Step();
  ship->SetActive(true);
  EXPECT_EQ(Step().size(), 2u);
}

TEST_F(ContactTest, WhatAClipSwitchesOnForLessThanAStepIsMetByOne) {
  Object* tentacle = Box("tentacle", {0, 0});
  Box("ship", {0, 0});
  auto* hit = tentacle->Get<Collider>();
  hit->SetEnabled(false);
  Step();
  hit->Switch(true);
  hit->Switch(false);
  EXPECT_EQ(Step().size(), 2u);
  EXPECT_FALSE(hit->Enabled());
  hit->Switch(true);
  Step();
  hit->Switch(false);
  EXPECT_FALSE(hit->Enabled()) << "met already";
}

TEST_F(ContactTest, TwoObjectsAreOnePairHoweverManyShapesTheyHave) {
  Object* kraken = Box("kraken", {0, 0});
  kraken->Add<Collider>()->SetCircle(1);
  kraken->Add<Collider>()->SetBox({3, 0.1f});
  Box("ship", {0.4f, 0});
  EXPECT_EQ(Step(), (Story{"kraken meets ship", "ship meets kraken"}));
  kraken->Remove(kraken->Get<Collider>());
  EXPECT_EQ(Step(), Story()) << "still touching with the others";
}

TEST_F(ContactTest, SolidBodiesTellWhere) {
  Object* a = Box("a", {0, 0}, {2, 2}, false);
  Box("b", {2, 0}, {2, 2}, false);
  EXPECT_EQ(Step(), (Story{"a hits b", "b hits a"}));
  EXPECT_NEAR(a->Get<Ear>()->at.x, 1, 0.01f);
  EXPECT_LE(std::abs(a->Get<Ear>()->at.y), 1.01f);
  EXPECT_EQ(a->Pos(), (Vector2{0, 0})) << "nobody is pushed";
}

TEST_F(ContactTest, AHandlerMayDestroyBothAndTheRestIsSilent) {
  Object* shell = Box("shell", {0, 0});
  Box("first", {0, 0});
  Box("second", {0, 0});
  Ear* ear = shell->Get<Ear>();
  ear->react = [shell] { shell->Destroy(); };
  EXPECT_EQ(Step(), (Story{"shell meets first", "first meets second", "second meets first"}));
  EXPECT_EQ(Step(), Story());
}

TEST_F(ContactTest, WhatAHandlerMakesIsHeardInTheNextStep) {
  Object* shell = Box("shell", {0, 0});
  Box("ship", {0, 0});
  shell->Get<Ear>()->react = [shell] {
    shell->Get<Ear>()->react = {};
    Box("blast", {0.5f, 0});
  };
  EXPECT_EQ(Step(), (Story{"shell meets ship", "ship meets shell"}));
  EXPECT_EQ(Step(),
            (Story{"shell meets blast", "blast meets shell", "ship meets blast", "blast meets ship"}));
}

TEST_F(ContactTest, SilentLayersTouchNothing) {
  Contacts::AddSilentLayer("layer 7");
  Object* trader = Box("trader", {0, 0}, {1, 1}, false);
  trader->SetLayer("layer 7");
  Box("ship", {0, 0});
  Box("island", {0.2f, 0}, {5, 5}, false)->SetLayer("Terrain");
  EXPECT_EQ(Step(), (Story{"ship meets island", "island meets ship"}));
  EXPECT_EQ(trader->Pos(), (Vector2{0, 0}));
  EXPECT_EQ(Contacts::At({0, 0}, {"layer 7"})->object(), trader) << "yet it can be found";
}

// --- Land

TEST_F(ContactTest, LandPushesOutByTheShortestWaySoThatAShipSlidesAlongTheCoast) {
  Object* island = Box("island", {0, 0}, {10, 4}, false);
  island->SetLayer("Terrain");
  Object* ship = Box("ship", {0, 2.4f}, {1, 1}, false);
  EXPECT_EQ(Step(), (Story{"island hits ship", "ship hits island"}));
  for (int i = 0; i < 20; ++i) {
    ship->SetPos(ship->Pos() + Vector2{0.1f, -0.1f});
    EXPECT_EQ(Step(), Story());
    EXPECT_NEAR(ship->Pos().y, 2.5f, 0.001f);
  }
  EXPECT_NEAR(ship->Pos().x, 2, 0.001f);
  ship->SetPos({4.8f, 0.5f});  // set deep into land, near its right end
  Step();
  EXPECT_NEAR(ship->Pos().x, 5.5f, 0.001f);
  EXPECT_NEAR(ship->Pos().y, 0.5f, 0.001f);
  EXPECT_EQ(island->Pos(), (Vector2{0, 0}));
}

TEST_F(ContactTest, ABayIsNoLand) {
  Object* island = Object::Make("island");  // a "U"
  island->SetLayer("Terrain");
  auto* coast = island->Add<Collider>();
  coast->SetArea(false);
  coast->SetPolygon({{0, 0}, {10, 0}, {10, 10}, {7, 10}, {7, 3}, {3, 3}, {3, 10}, {0, 10}});
  Object* boat = Object::Make("boat");
  auto* hull = boat->Add<Collider>();
  hull->SetArea(false);
  hull->SetCircle(1);
  boat->SetPos({5, 5});
  Step();
  EXPECT_EQ(boat->Pos(), (Vector2{5, 5}));
  boat->SetPos({5, 3.5f});
  Step();
  EXPECT_NEAR(boat->Pos().y, 4, 0.001f);
  boat->SetPos({3.5f, 3.6f});  // both the left wall and the ground: into the free corner
  Step();
  EXPECT_GE(boat->Pos().x, 4);
  EXPECT_GE(boat->Pos().y, 3.99f);
}

// --- Questions

TEST_F(ContactTest, QuestionsAnswerForTheShapesAsTheyStandNow) {
  Object* rock = Box("rock", {0, 0}, {2, 2});
  rock->SetLayer("Terrain");
  Box("ship", {5, 0})->SetTag("MyShip");
  EXPECT_EQ(Contacts::At({0.9f, 0.9f})->object(), rock);
  EXPECT_EQ(Contacts::At({0.9f, 0.9f}, {"UI"}), nullptr);
  RayHit hit = Contacts::Ray({-3, 0}, {2, 0}, 100);
  ASSERT_TRUE(hit);
  EXPECT_EQ(hit.collider->object(), rock);
  EXPECT_NEAR(hit.distance, 2, 1e-5f);
  EXPECT_EQ(hit.at, (Vector2{-1, 0}));
  EXPECT_EQ(Contacts::Ray({0.5f, 0}, {0, 1}, 0.1f).distance, 0) << "begun inside";
  EXPECT_FALSE(Contacts::Ray({-3, 0}, {1, 0}, 1.9f));
  EXPECT_FALSE(Contacts::Ray({-3, 0}, {-1, 0}, 100)) << "not backwards";
  rock->SetPos({0, 7});
  EXPECT_NEAR(Contacts::Ray({-3, 0}, {1, 0}, 100).distance, 7.5f, 1e-5f);
  rock->Destroy();
  EXPECT_EQ(Contacts::At({0, 7}), nullptr);
}

TEST_F(ContactTest, AnySimplePolygonKnowsItsInside) {
  Object* o = Object::Make("star");
  auto* star = o->Add<Collider>();
  std::vector<Vector2> corners;
  for (int i = 0; i < 20; ++i) {
    float angle = 0.314159f * static_cast<float>(i), r = i % 2 ? 1.0f : 3.0f;
    corners.push_back({r * std::cos(angle), r * std::sin(angle)});
  }
  for (int way = 0; way < 2; ++way) {
    star->SetPolygon(corners);
    int inside = 0;
    for (int i = 0; i < 10000; ++i) {  // a grid over -3 to 3
      Vector2 p{-3 + 0.06f * static_cast<float>(i % 100) + 0.03f,
                -3 + 0.06f * static_cast<float>(i / 100) + 0.03f};
      inside += star->Contains(p);
    }
    EXPECT_NEAR(static_cast<float>(inside) * 0.0036f, 10 * 3 * std::sin(0.314159f), 0.15f);
    std::reverse(corners.begin(), corners.end());
  }
}

}  // namespace

TEST_F(ContactTest, ClipsSizeAndMoveAnyShape) {
  Collider* box = Box("box", {0, 0}, {1, 1})->Get<Collider>();
  box->SetMiddle({1, 0});
  box->SetSize({4, 2});
  EXPECT_TRUE(box->Contains({2.9f, 0.9f}));
  EXPECT_FALSE(box->Contains({-1.1f, 0}));
  Collider* circle = Object::Make("circle")->Add<Collider>();
  circle->SetCircle(0.5f);
  circle->SetSize({4, 4});
  circle->SetMiddle({5, 0});
  EXPECT_TRUE(circle->Contains({5, 1.9f}));
  EXPECT_FALSE(circle->Contains({6.9f, 1.9f}));
}
