// Objects and components: the tree, lifetime, hooks and passes.
#include "engine/base/Number.h"
#include "scene_fixture.h"

namespace {

Story story;

struct Teller : Component {
  std::string name;
  Ref<Teller> child;
  int value = 7;

  void Tell(const char* what) { story.push_back(name + " " + what); }
  void Init() override { name = object()->Name(); }
  void Start() override { Tell("start"); }
  void Update() override { Tell("update"); }
  void FixedUpdate() override { Tell("step"); }
  void LateUpdate() override { Tell("late"); }
  void OnShow() override { Tell("show"); }
  void OnHide() override { Tell("hide"); }
  void OnDestroyed() override {
    Tell("destroyed");
    if (child->value == 8) Tell("read its child");
  }
};

struct Objects : SceneTest {
  void SetUp() override {
    SceneTest::SetUp();
    story.clear();
  }
};

TEST_F(Objects, HooksAndPassesComeInOrder) {
  auto* ship = Object::Make("ship")->Add<Teller>();
  EXPECT_TRUE(story.empty());
  Loop::Frame(0.04f);
  EXPECT_EQ(story, (Story{"ship start", "ship update", "ship step", "ship step", "ship late"}));

  story.clear();
  ship->object()->SetActive(false);
  Loop::Frame(0.02f);
  ship->object()->SetActive(true);
  ship->SetEnabled(false);
  Loop::Frame(0.02f);
  EXPECT_EQ(story, (Story{"ship hide", "ship show"}));
}

TEST_F(Objects, StartWaitsUntilItCanBeSeen) {
  Object* parent = Object::Make("parent");
  parent->SetActive(false);
  Object::Make("child", parent)->Add<Teller>();
  auto* off = Object::Make("off")->Add<Teller>();
  off->SetEnabled(false);
  Frames(2);
  EXPECT_TRUE(story.empty());
  parent->SetActive(true);
  off->SetEnabled(true);
  Loop::Frame(0);
  EXPECT_EQ(story, (Story{"child show", "child start", "off start", "child update", "off update",
                          "child late", "off late"}));
}

struct Maker : Component {
  void FixedUpdate() override {
    if (made++ == 0) Object::Make("shell")->Add<Teller>();
  }
  int made = 0;
};

TEST_F(Objects, WhatAStepMakesStartsBeforeTheNextStep) {
  Object::Make("gun")->Add<Maker>();
  Loop::Frame(0.06f);
  EXPECT_EQ(story, (Story{"shell start", "shell step", "shell step", "shell late"}));
}

TEST_F(Objects, DestroyedOnesAreSilentAtOnceAndReadableUntilTheFrameEnds) {
  auto* parent = Object::Make("parent")->Add<Teller>();
  auto* child = Object::Make("child", parent->object())->Add<Teller>();
  parent->child = child;
  child->value = 8;
  Frames(1);
  story.clear();

  child->object()->SetLocalPos({3, 4});
  Ref<Object> object = child->object();
  Ref<Teller> ref = child;
  parent->object()->Destroy();
  parent->object()->Destroy();
  EXPECT_FALSE(ref);
  EXPECT_FALSE(object);
  EXPECT_EQ(object.Get(), nullptr);
  EXPECT_EQ(ref->value, 8);
  EXPECT_EQ(object->Pos(), (Vector2{3, 4}));
  EXPECT_EQ(Scenes::First(), nullptr);

  Frames(1);
  EXPECT_EQ(story, (Story{"parent destroyed", "parent read its child", "child destroyed"}));
  EXPECT_EQ(ref->value, 7);  // the stand-in's
  ref->value = 9;
  object->SetPos({1, 1});
  object->Add<Teller>()->Tell("is harmless");
  EXPECT_EQ(object->DelayDo([] { FAIL(); }, 0).id, 0u);
  Frames(1);
  EXPECT_EQ(ref->value, 7);
}

TEST_F(Objects, ACallbackKeepsWhatItIsBoundTo) {
  Object* screen = Object::Make("screen");
  Object* page = Object::Make("page", screen);
  auto* dialog = Object::Make("dialog", page)->Add<Teller>();
  dialog->object()->SetPos({5, 5});
  SimpleCallback confirm(dialog, [dialog] {
    dialog->Tell(dialog->object()->Pos() == Vector2{5, 5} ? "ran" : "lost");
    dialog->Tell(("of " + dialog->object()->Path()).c_str());
  });
  page->Destroy();
  Frames(2);
  screen->Destroy();
  Frames(1);
  story.clear();
  EXPECT_TRUE(confirm.Gone());
  confirm();
  EXPECT_EQ(story, (Story{"dialog ran", "dialog of screen/page/dialog"}));
}

TEST_F(Objects, WhatIsMadeBelowTheGoneGoesAtOnce) {
  ExpectFault("No child \"nobody\"");
  auto* dialog = Object::Make("dialog")->Add<Teller>();
  SimpleCallback confirm(dialog, &Teller::OnDestroyed);
  dialog->object()->Destroy();
  Frames(1);
  for (Object* gone : {dialog->object(), Object::Make("panel")->Find("nobody")}) {
    EXPECT_TRUE(Object::Make("box", gone)->Gone());
    Frames(1);
    EXPECT_EQ(gone->FindOptional("box"), nullptr);
  }
  Object::Make("box", dialog->object());
  confirm = {};
  Frames(1);
}

TEST_F(Objects, AComponentCanBeTakenOff) {
  auto* teller = Object::Make("ship")->Add<Teller>();
  auto* second = teller->object()->Add<Maker>();
  Ref<Teller> ref = teller;
  Object* ship = teller->object();
  ship->Remove(teller);
  EXPECT_FALSE(ref);
  EXPECT_EQ(ship->Get<Teller>(), nullptr);
  EXPECT_EQ(ship->Get<Component>(), second);
  Frames(1);
  EXPECT_EQ(story, Story{"ship destroyed"});
}

struct Failing : Component {
  void Update() override { ParseInt("x"); }
};

TEST_F(Objects, AFailingPassStopsNobodyElse) {
  ExpectFault("not a whole number");
  Object::Make("bad")->Add<Failing>();
  Object::Make("good")->Add<Teller>();
  Loop::Frame(0);
  EXPECT_EQ(story, (Story{"good start", "good update", "good late"}));
  EXPECT_EQ(LogErrorCount(), 1);
}

struct Panel : Component {
  ::Child<Object> root{this, "root"};
  ::Child<Teller> missing{this, "root/nobody"};
  OptionalChild<Teller> badge{this, "root/badge"};
};

TEST_F(Objects, DeclaredChildrenAreBoundAndMissingOnesLogged) {
  ExpectFault("root/nobody");
  Object* o = Object::Make("panel");
  Object* root = Object::Make("root", o);
  auto* panel = o->Add<Panel>();
  EXPECT_EQ(panel->root.Get(), root);
  EXPECT_FALSE(panel->badge);
  panel->missing->Tell("nothing happens");
  ASSERT_EQ(LogErrorCount(), 1);
  EXPECT_NE(LogErrors()[0].find("panel has no \"root/nobody\""), std::string::npos);
}

TEST_F(Objects, ChildrenAreFoundByPathAndOrdered) {
  ExpectFault("cannot move below itself");
  Object* top = Object::Make("top");
  Object* a = Object::Make("a", top);
  Object* twin = Object::Make("a", top);
  Object* b = Object::Make("GuardButton ", twin);
  twin->SetActive(false);
  EXPECT_EQ(top->Find("a"), a);
  EXPECT_EQ(top->Find("a/GuardButton "), b);
  EXPECT_EQ(top->FindOptional("a/GuardButton"), nullptr);
  EXPECT_EQ(b->Path(), "top/a/GuardButton ");
  a->MoveToLast();
  EXPECT_EQ(top->Child(1), a);
  EXPECT_EQ(a->SiblingIndex(), 1);
  a->SetSiblingIndex(0);
  EXPECT_EQ(top->Child(0), a);
  a->Destroy();
  EXPECT_EQ(top->Find("a"), twin);
  EXPECT_EQ(top->ChildCount(), 1);
  twin->SetParent(b);  // refused
  EXPECT_EQ(twin->Parent(), top);
}

TEST_F(Objects, PlacesFollowTurnedMirroredAndScaledParents) {
  ExpectFault("no number");
  Object* fleet = Object::Make("fleet");
  fleet->SetPos({10, 0});
  fleet->SetTurn(90);
  fleet->SetLocalScale({-2, 2});
  Object* ship = Object::Make("ship", fleet);
  ship->SetLocalPos({1, 1});
  ship->SetLocalTurn(30);
  EXPECT_EQ(ship->Pos(), (Vector2{8, -2}));
  EXPECT_NEAR(ship->Turn(), 60, 1e-4);
  EXPECT_EQ(ship->WorldScale(), (Vector2{-2, 2}));
  EXPECT_EQ(ship->LocalPoint(ship->WorldPoint({3, 4})), (Vector2{3, 4}));

  ship->SetPos({1, 2});
  ship->SetTurn(10);
  ship->SetParent(nullptr);
  EXPECT_EQ(ship->Pos(), (Vector2{1, 2}));
  EXPECT_NEAR(ship->Turn(), 10, 1e-4);
  EXPECT_EQ(ship->LocalScale(), (Vector2{-2, 2}));

  ship->SetPos({0.0f / std::stof("0"), 1});
  EXPECT_EQ(ship->Pos(), (Vector2{1, 2}));
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(Objects, FacesADirection) {
  Object* o = Object::Make("o");
  o->Face({0, 1}, {0, 0});
  EXPECT_NEAR(o->Turn(), 90, 1e-4);
  o->Face({-1, 0}, {0, -1});
  EXPECT_NEAR(o->Turn(), -90, 1e-4);
  o->SetPos({1, 0});
  o->SetTurn(0);
  o->TurnAround({0, 0}, 90);
  EXPECT_EQ(o->Pos(), (Vector2{0, 1}));
  EXPECT_NEAR(o->Turn(), 90, 1e-4);
}

}  // namespace

TEST_F(Objects, WhatIsMissingStopsOneOperationAndNotItsCaller) {
  ExpectFault("No child \"nobody\"");
  ExpectFault("Teller at");
  ExpectFault("not there");
  Object* panel = Object::Make("panel");
  panel->Find("nobody")->Find("below")->SetActive(false);
  panel->FindBelow<Teller>()->SetEnabled(false);
  panel->Destroy();
  panel->Find<Teller>("gone")->SetEnabled(false);

  Shared<std::string> none;
  bool wentOn = false;
  SimpleCallback([&] { wentOn = none->empty(); })();
  EXPECT_FALSE(wentOn);
}
