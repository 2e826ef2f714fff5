#include <map>

#include "engine/base/Number.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/script/Seen.h"
#include "engine/ui/DragCard.h"
#include "engine/ui/Layout.h"
#include "ui_fixture.h"

namespace {

class TouchTest : public UiTest {
 protected:
  // Writes down what an object hears.
  void Listen(Object* o, const std::string& name) {
    TouchEvents* e = o->GetOrAdd<TouchEvents>();
    auto note = [this, name](const char* what) {
      return TouchCallback([this, name, what](const Touch&) { log += name + what + " "; });
    };
    e->down.push_back(note("+")), e->up.push_back(note("-")), e->click.push_back(note("!"));
    e->enter.push_back(note("(")), e->leave.push_back(note(")"));
  }
  void ListenToDrags(Object* o, const std::string& name) {
    TouchEvents* e = o->GetOrAdd<TouchEvents>();
    e->dragBegin.push_back(TouchCallback([this, name](const Touch&) { log += name + "[ "; }));
    e->drag.push_back(TouchCallback([this](const Touch& t) { dragged += t.moved; }));
    e->dragEnd.push_back(TouchCallback(
        [this, name](const Touch& t) { log += name + "]" + (t.under ? t.under->Name() : "nothing") + " "; }));
  }
  SimpleCallback Count() {
    return SimpleCallback([this] { ++clicks; });
  }
  std::string Take() { return std::exchange(log, {}); }

  std::string log;
  int clicks = 0;
  Vector2 dragged;
  const Vector2 middle = Canvas::ScreenSize() / 2;
};

TEST_F(TouchTest, BelongsToTheTopmostAndGoesUpToTheNearestThatHears) {
  Object* low = Screen(
      "color: white\nanchor: fill\n/a: {color: white, size: 200}\n/a/icon: {color: white, size: 50}\n/b: "
      "{color: white, size: 60, at: [80, 0]}\n");
  Listen(low, "low");
  Listen(low->Find("a"), "a");
  Tap(middle);
  EXPECT_EQ(Take(), "a( low( a+ a- a! a) low) ");
  Tap(middle + Vector2{80, 0});  // b lies over a and hears nothing itself
  EXPECT_EQ(Take(), "low( low+ low- low! low) ");

  Object* high = Make(
      "order: 2\n/shield: {color: '#00000000', size: 300}\n/hint: {text: 好, size: 300, at: [0, 300]}\n");
  Tap(middle);
  EXPECT_EQ(Take(), "") << "swallowed, though it is invisible";
  high->Find("shield")->element()->SetTouchable(false);
  Tap(middle);
  EXPECT_NE(Take(), "");
  high->Find("shield")->element()->SetTouchable(true);
  high->Find("shield")->SetLocalScale(0);
  Tap(middle);
  EXPECT_NE(Take(), "") << "shrunk to nothing, it covers nothing";
  high->Find("shield")->SetLocalScale(1);
  high->Get<Canvas>()->SetOrder(0);
  Tap(middle);
  EXPECT_NE(Take(), "");
}

TEST_F(TouchTest, EqualOrdersTheLaterMadeIsTouchedFirst) {
  for (const char* name : {"one", "two"})
    Listen(Make("order: 5\n/x: {color: white, size: 100}\n")->Find("x"), name);
  Tap(middle);
  EXPECT_EQ(Take(), "two( two+ two- two! two) ");
}

TEST_F(TouchTest, CroppedPartsPolygonsAndClearPixelsLetTouchesThrough) {
  Object* screen = Screen(
      "/back: {color: white, size: 400}\n"
      "/view: {size: 100, crop: true}\n/view/row: {color: white, size: [300, 50]}\n"
      "/cell: {color: white, size: 100, at: [0, 150], touch-area: [[-50, -50], [50, -50], [0, 50]]}\n");
  Listen(screen->Find("back"), "back");
  Listen(screen->Find("view/row"), "row");
  Listen(screen->Find("cell"), "cell");
  struct Case {
    Vector2 at;
    const char* who;
  };
  for (const Case& c : {Case{{0, 0}, "row"}, {{100, 0}, "back"}, {{0, 150}, "cell"}, {{-45, 195}, "back"}}) {
    Tap(middle + c.at);
    EXPECT_EQ(Take().substr(0, strlen(c.who)), c.who);
  }
  unsigned char rgba[8] = {9, 9, 9, 255, 9, 9, 9, 10};  // left half solid
  Image* image = screen->Find("cell")->Get<Image>();
  image->SetTouchArea({});
  image->SetSprite(Resources::MakeSprite("half", 2, 1, rgba));
  image->SetTouchByAlpha(true);
  Tap(middle + Vector2{-25, 150});
  EXPECT_EQ(Take().substr(0, 4), "cell");
  Tap(middle + Vector2{25, 150});
  EXPECT_EQ(Take().substr(0, 4), "back");
}

// --- Clicks

TEST_F(TouchTest, AClickComesAtReleaseOverThePressedButton) {
  Object* screen = Screen(
      "/a: {color: white, size: 100, button: true}\n/b: {color: white, size: 100, at: [200, 0], button: "
      "true}\n");
  for (Button* button : screen->GetAllBelow<Button>()) button->OnClick(Count());
  Down(middle);
  Move(middle + Vector2{200, 0});
  Up(middle + Vector2{200, 0});
  EXPECT_EQ(clicks, 0);
  Loop::Frame();
  Down(middle);
  Move(middle + Vector2{200, 0});
  Move(middle + Vector2{40, 0});
  Up(middle + Vector2{40, 0});
  EXPECT_EQ(clicks, 1) << "however far the finger went meanwhile";
  EXPECT_EQ(Pointer::Selected(), screen->Find("a"));
}

TEST_F(TouchTest, AButtonMayGrowWhileAFingerPassesOverIt) {
  Object* a = Screen("/a: {color: white, size: 100, button: {hover: 1.2}}\n")->Find("a");
  const Vector2 beside = middle + Vector2{200, 0};
  auto expect = [a](float scale, const char* when) {
    for (int i = 0; i < 30; ++i) Loop::Frame();
    EXPECT_FLOAT_EQ(a->LocalScale().x, scale) << when;
  };
  Down(beside);
  Move(middle);
  expect(1.2f, "over it");
  Move(beside);
  expect(1, "gone");
  Up(beside);
  for (int i = 0; i < 2; ++i) {
    Down(middle);
    expect(0.95f, "pressed");
    Move(beside);
    Move(middle);
    expect(0.95f, "still pressed");
    Up(middle);
    expect(1.2f, "pressed last");
  }
}

TEST_F(TouchTest, DisabledButtonsTakeTheTouchWithoutAClick) {
  Object* screen =
      Screen("/back: {color: white, size: 300, button: true}\n/a: {color: white, size: 100, button: true}\n");
  screen->Find<Button>("back")->OnClick(Count());
  Button* a = screen->Find("a")->Get<Button>();
  a->OnClick(Count());
  a->SetInteractable(false);
  EXPECT_EQ(a->object()->Get<Image>()->Gray(), 1);
  Tap(middle);
  a->Press();
  EXPECT_EQ(clicks, 0);
  a->RunHandlers();
  EXPECT_EQ(clicks, 1);
  a->SetInteractable(true);
  EXPECT_EQ(a->object()->Get<Image>()->Gray(), 0);
  a->SetEnabled(false);
  Tap(middle);
  EXPECT_EQ(clicks, 1);
  a->SetEnabled(true);
  Tap(middle);
  a->Press();
  EXPECT_EQ(clicks, 3);
}

TEST_F(TouchTest, HandlersMayEndOrReplaceEverything) {
  Object* panel = Screen("/a: {color: white, size: 100, button: true}\n");
  Button* button = panel->Find("a")->Get<Button>();
  std::string order;
  auto* next = &order;
  button->OnClick({panel, [&, panel] {
                     *next += "1";
                     button->SetClick({}), button->OnClick({});
                     panel->Destroy();
                     Resources::Create("Prefab/Test")->Find<Button>("a")->OnClick(Count());
                   }});
  button->OnClick([&] { *next += "2"; });
  const std::vector<RawInput> twice{{RawInput::Down, middle, ""},
                                    {RawInput::Up, middle, ""},
                                    {RawInput::Down, middle, ""},
                                    {RawInput::Up, middle, ""}};
  Loop::Frame();
  Send(twice);
  EXPECT_EQ(order, "12");
  EXPECT_EQ(clicks, 0);
  Rest();
  Send(twice);
  EXPECT_EQ(clicks, 1) << "two taps within one frame are one";
}

TEST_F(TouchTest, ADoubleTapPressesNothingThatItHasBroughtUp) {
  auto open = [this](const std::string& size, const std::string& words = "''") {
    Object* screen = Screen("/a: {color: white, " + size + ", button: true, /Text: {text: " + words + "}}\n");
    screen->Find<Button>("a")->OnClick(Count());
    return screen;
  };
  auto tap = [this](float pause) {  // without waiting first
    for (float left = pause; left > 0; left -= 0.05f) Loop::Frame(0.05f);
    Down(middle);
    Up(middle);
  };
  open("size: 100")->Find<Button>("a")->OnClick([&] { open("size: 90", "买"); });
  for (int i = 0; i < 60; ++i) Loop::Frame(0.1f);
  Tap(middle);
  for (int i = 0; i < 10; ++i) tap(0.15f);
  EXPECT_EQ(clicks, 1) << "the other one has the same path";
  Loop::Frame(0.5f);  // has opened it, and the second tap came meanwhile
  tap(0);
  EXPECT_EQ(clicks, 1);
  tap(0.45f);
  tap(0.1f);
  EXPECT_EQ(clicks, 3) << "the same button again";

  Object* story = open("anchor: fill");
  tap(0.1f);
  EXPECT_EQ(clicks, 4) << "what fills the screen is read quickly";
  Window::SetPixels(1536, 2048);
  story->Destroy();
  story = open("anchor: fill");
  tap(0.1f);
  EXPECT_EQ(clicks, 5) << "also between the frames of a wide one";
  Window::SetPixels(540, 960);
  story->Destroy();
  tap(0.1f);
  EXPECT_EQ(clicks, 5);
  Down(middle + Vector2{42, 0});
  Up(middle + Vector2{42, 0});
  EXPECT_EQ(clicks, 6) << "meant, as the finger has moved there";
}

TEST_F(TouchTest, ASingleButtonTakesADoubleTapAsOneAndLosesNoCalmTap) {
  Button* sell = Screen("/a: {color: white, size: 100, button: true}\n")->Find<Button>("a");
  sell->OnClick(Count());
  sell->SetSingle(true);
  auto tapAfter = [this](float pause) {
    for (float left = pause; left > 0; left -= 0.05f) Loop::Frame(0.05f);
    Down(middle), Up(middle);
  };
  tapAfter(0.5f);
  EXPECT_FALSE(Pointer::Takes(middle)) << "a script waits";
  tapAfter(0.2f);
  EXPECT_EQ(clicks, 1);
  tapAfter(0.2f);
  EXPECT_EQ(clicks, 2) << "whoever taps on isn't kept waiting by the tap that didn't count";
  for (int taps = 0; taps < 8; ++taps) tapAfter(0.4f);
  EXPECT_EQ(clicks, 10);
}

TEST_F(TouchTest, WhatAButtonSaysTellsWhetherItIsTheSame) {
  auto tapFourTimesASecond = [this](int times) {
    while (times-- > 0) {
      for (int i = 0; i < 13; ++i) Loop::Frame();
      Down(middle), Up(middle);
    }
  };
  Button* raise =
      Screen("/a: {color: white, size: 100, button: true, /Text: {text: 升到1级}}\n")->Find<Button>("a");
  raise->OnClick([this, raise] {
    raise->object()->GetBelow<Text>()->SetText(++clicks < 5 ? "升到" + ToText(clicks) + "级" : "突破");
  });
  Rest();
  tapFourTimesASecond(12);
  EXPECT_EQ(clicks, 5) << "the break-through waits for a rest";
  Rest();
  tapFourTimesASecond(1);
  EXPECT_EQ(clicks, 6);

  for (int order = 2; order < 6; ++order) {
    Object* room = Make("order: " + ToText(order) +
                        "\n/out: {color: white, size: 100, button: true, /Text: {text: 返回}}\n");
    room->Find<Button>("out")->OnClick([this, room] { ++clicks, room->Destroy(); });
  }
  Rest();
  tapFourTimesASecond(7);
  EXPECT_EQ(clicks, 10) << "one out of four rooms, and none by a double tap";
}

TEST_F(TouchTest, WhoTapsTwiceASecondIsHeardHoweverLongHeTouches) {
  Button* next =
      Screen("/a: {color: white, size: 100, button: true, /Text: {text: 继续}}\n")->Find<Button>("a");
  next->OnClick([this, next] { ++clicks, next->object()->GetBelow<Text>()->SetText("确定"); });
  Rest();
  for (int taps = 0; taps < 3; ++taps) {
    Down(middle);
    for (int i = 0; i < 15; ++i) Loop::Frame();
    Up(middle);
    for (int i = 0; i < 15; ++i) Loop::Frame();
  }
  EXPECT_EQ(clicks, 2) << "the second tap came too soon after the new word";
}

TEST_F(TouchTest, WhoHasMissedAButtonMayTapAgainAtOnce) {
  Object* screen = Screen(
      "/back: {color: white, size: 300}\n/a: {color: white, size: 100, button: true, /Text: {text: 买}}\n");
  screen->Find<Button>("a")->OnClick(Count());
  Tap(middle);
  for (float beside : {60.0f, 40.0f}) {
    Loop::Frame(0.1f);
    Down(middle + Vector2{beside, 0});
    Up(middle + Vector2{beside, 0});
  }
  EXPECT_EQ(clicks, 2);
}

TEST_F(TouchTest, ATapSurvivesTheRebuildingOfItsList) {
  Write("Prefab/Row", "color: white\nsize: [300, 80]\n/Btn: {color: white, size: 60, button: true}\n");
  Object* list = Screen("/list: {size: [300, 400], column: {gap: 10}}\n")->Find("list");
  int chosen = -1;
  auto build = [&] {
    for (Object* row : list->Children()) row->Destroy();
    for (int i = 0; i < 3; ++i)
      Resources::Create("Prefab/Row", list)->Find<Button>("Btn")->OnClick([&chosen, i] { chosen = i; });
  };
  build();
  Vector2 second = list->Child(1)->Pos(), third = list->Child(2)->Pos();
  Loop::Frame();
  Down(second);
  Loop::Frame();
  build();
  Loop::Frame();
  Up(second + Vector2{5, 5});
  EXPECT_EQ(chosen, 1);

  chosen = -1;
  Loop::Frame();
  Down(second);
  build();
  Loop::Frame();
  Up(third);
  EXPECT_EQ(chosen, -1) << "the row in another place is another row";
}

// --- Drags

TEST_F(TouchTest, DragsBeginAfterTenUnitsAndLeaveNoClick) {
  Object* screen = Screen(
      "/slot: {color: white, size: 100, at: [200, 0]}\n/slot/frame: {color: white, size: 90, touch: "
      "false}\n/card: {color: white, size: 100, button: true}\n");
  Object* card = screen->Find("card");
  card->Get<Button>()->OnClick(Count());
  ListenToDrags(card, "card");
  Down(middle);
  Move(middle + Vector2{9, 0});
  EXPECT_EQ(Take(), "");
  Move(middle + Vector2{12, 0});
  EXPECT_EQ(Take(), "card[ ");
  card->element()->SetTouchable(false);
  Move(middle + Vector2{200, 0});
  EXPECT_EQ(dragged, (Vector2{191, 0}));
  Up(middle + Vector2{200, 0});
  EXPECT_EQ(Take(), "card]slot ");
  EXPECT_EQ(clicks, 0);

  card->element()->SetTouchable(true);
  Loop::Frame();
  Down(middle);
  Move(middle + Vector2{20, 0});
  card->Destroy();
  Resources::Create("Prefab/Test")->Find<Button>("card")->OnClick(Count());
  Loop::Frame();
  Up(middle + Vector2{20, 0});
  EXPECT_EQ(Take(), "card[ ") << "gone while it was dragged";
  EXPECT_EQ(clicks, 0) << "nor on the one in its place";
}

TEST_F(TouchTest, SpritesHearThroughTheirCollidersAfterAllScreens) {
  Camera* camera = Object::Make("camera")->Add<Camera>();
  camera->SetMain(true);
  std::map<std::string, Object*> made;
  for (const char* name : {"back", "front"}) {
    Object* o = made[name] = Object::Make(name);
    o->Add<Picture>()->SetOrder(name[0] == 'f' ? 5 : 1);
    o->Add<Collider>()->SetBox({2, 2});
    Listen(o, name);
  }
  Loop::Frame();
  Tap(middle);
  EXPECT_EQ(Take(), "front( front+ front- front! front) ");
  Object* hud = Screen("/x: {color: white, size: 10}\n");
  Tap(middle);
  EXPECT_EQ(Take(), "");
  hud->Destroy();
  Loop::Frame();
  Down(middle), Up(middle);
  EXPECT_EQ(Take().find('+'), std::string::npos) << "the second half of a tap that has closed what lay above";
  camera->SetPicks(false);
  Tap(middle);
  EXPECT_EQ(Take(), "");
}

TEST_F(TouchTest, CardsAreDroppedOnWhatLiesUnderTheFingerAndReturn) {
  Object* screen = Screen(
      "/slot: {color: white, size: 100, at: [200, 0]}\n"
      "/hand: {size: [300, 100], row: 0}\n/hand/card: {color: white, size: 80, behaviours: {DragCard: }, "
      "/face: {color: white, size: 60}}\n"
      "/lid: {color: white, size: 30, at: [200, 0], canvas: nested, order: 5}\n");
  Object* card = screen->Find("hand/card");
  card->Get<DragCard>()->dropped = {card, [this, card](Object*, Object* below) {
                                      log += below->Name();
                                      EXPECT_EQ(card->Pos(), (middle + Vector2{185, 3}));
                                    }};
  Down(middle + Vector2{10, 5});
  Move(middle + Vector2{30, 5});
  EXPECT_EQ(card->Get<Canvas>()->Order(), 1000);
  Move(middle + Vector2{195, 8});
  Up(middle + Vector2{195, 8});
  EXPECT_EQ(Take(), "lid");
  EXPECT_EQ(card->Pos(), middle);
  EXPECT_EQ(card->Get<Canvas>()->Order(), 0);
  Down(middle);
  Move(middle + Vector2{0, 300});
  Up(middle + Vector2{0, 300});
  EXPECT_EQ(Take(), "") << "dropped on nothing";
  EXPECT_EQ(card->Pos(), middle);
  Down(middle);
  EXPECT_EQ(Pointer::First(), card->Find("face")) << "it takes touches again";
  Up(middle);
}

// --- What scene code asks

TEST_F(TouchTest, MovementIsHandedOutOnce) {
  Down({100, 100});
  EXPECT_TRUE(Pointer::WentDown());
  Move({105, 100});
  Move({110, 103});
  EXPECT_EQ(Pointer::TakeMovement(), (Vector2{10, 3}));
  EXPECT_EQ(Pointer::TakeMovement(), (Vector2{}));
  Move({120, 103});
  Up({120, 103});
  EXPECT_TRUE(Pointer::WentUp());
  EXPECT_EQ(Pointer::TakeMovement(), (Vector2{})) << "nothing is left of a press that is over";
  Send({});
  EXPECT_EQ(Pointer::At(), (Vector2{}));
  Down({50, 50});
  EXPECT_EQ(Pointer::TakeMovement(), (Vector2{})) << "a new press starts anew";
  Up({50, 50});
}

TEST_F(TouchTest, OnlyElementsOfTheLayerUiCountAsUi) {
  Object* screen = Screen("/x: {color: white, size: 100}\n/hint: {text: 好, size: 100, at: [200, 0]}\n");
  Down(middle);
  EXPECT_TRUE(Pointer::OnUI());
  screen->Find("x")->SetLayer("Default");
  EXPECT_FALSE(Pointer::OnUI());
  Up(middle);
  Send({});
  Down(middle + Vector2{200, 0});
  EXPECT_FALSE(Pointer::OnUI()) << "one can steer through a text";
  Up(middle);
}

// --- Widgets

TEST_F(TouchTest, SlidersClampTellOnceAndMayBeSetFromTheirHandler) {
  Object* screen = Screen(
      "/s: {color: white, size: [200, 40], slider: {from: 0, to: 10, whole: true}, /Fill: {color: white, "
      "size: [200, 20], anchor: left, pivot: left}, /Handle: {size: 30, color: white}}\n");
  Slider* slider = screen->Find("s")->Get<Slider>();
  std::string told;
  slider->OnChange([&](float v) {
    told += ToText(v) + " ";
    if (v > 7) slider->SetValue(7);
  });
  slider->SetValue(4);
  slider->SetValue(4.2f);
  slider->SetValue(99);
  slider->SetValue(-5);
  EXPECT_EQ(told, "4 10 7 0 ");
  EXPECT_EQ(screen->Find("s/Fill")->element()->Size().x, 0);
  Down(middle);
  EXPECT_EQ(slider->Value(), 5);
  EXPECT_EQ(screen->Find("s/Fill")->element()->Size().x, 100);
  EXPECT_EQ(screen->Find("s/Handle")->Pos(), middle);
  Move(middle + Vector2{-500, 30});
  EXPECT_EQ(slider->Value(), 0);
  Up(middle + Vector2{-500, 30});
}

TEST_F(TouchTest, ScrollAreasFollowTheFingerAndStopAtTheirEnds) {
  Object* screen = Screen(
      "/list: {size: [200, 300], scroll: down, crop: true}\n/list/Content: {anchor: fill-top, column: {gap: "
      "0, fit: true}}\n"
      "/list/Content/row{0..9}: {size: [200, 100], color: white, button: true}\n");
  ScrollArea* list = screen->Find("list")->Get<ScrollArea>();
  screen->Find<Button>("list/Content/row1")->OnClick(Count());
  auto top = [&] { return screen->Find("list/Content/row0")->element()->WorldRect().yMax() - middle.y; };
  EXPECT_EQ(top(), 150);
  Down(middle);
  Move(middle + Vector2{0, 50});
  EXPECT_EQ(top(), 200);
  Move(middle + Vector2{0, -400});
  EXPECT_EQ(top(), 150);
  for (int i = 0; i < 60; ++i) Loop::Frame();  // a finger that rests leaves no speed behind
  Up(middle + Vector2{0, -400});
  EXPECT_EQ(clicks, 0);
  Tap(middle);
  EXPECT_EQ(clicks, 1);

  Object* closing = Screen("/x: {color: white, anchor: fill, button: true}\n");
  Tap(middle);
  closing->Destroy();  // what was touched last is gone when the wheel turns
  Loop::Frame();
  Send({{RawInput::Wheel, middle, {}, -2}, {RawInput::Wheel, middle + Vector2{200, 0}, {}, -2}});
  for (int i = 0; i < 10; ++i) Loop::Frame();
  EXPECT_EQ(top(), 330) << "two notches, only over the list, and no gliding";

  list->SetPlace(1);
  EXPECT_EQ(top(), 850);
  EXPECT_EQ(list->Place(), 1);
  list->Show(screen->Find("list/Content/row2"));
  EXPECT_EQ(top(), 350);
  for (int i = 3; i < 10; ++i) screen->Find("list/Content/row" + std::to_string(i))->SetActive(false);
  Loop::Frame();
  EXPECT_EQ(top(), 150) << "what is left fits into the view";
  EXPECT_EQ(list->Place(), 0);
  Rest();
  Down(middle);
  Move(middle + Vector2{3, 40});
  Up(middle + Vector2{3, 40});
  EXPECT_EQ(clicks, 2) << "nothing to scroll takes no movement";
}

TEST_F(TouchTest, ATouchStopsAGlidingListAndTapsNothing) {
  Object* screen = Screen(
      "/list: {size: [200, 300], scroll: down, crop: true}\n/list/Content: {anchor: fill-top, column: {gap: "
      "0, fit: true}}\n/list/Content/row{0..99}: {size: [200, 100], color: white, button: true}\n");
  for (Button* row : screen->GetAllBelow<Button>()) row->OnClick(Count());
  ScrollArea* list = screen->Find("list")->Get<ScrollArea>();
  auto flick = [&](float by) {
    Down(middle);
    for (int i = 1; i <= 3; ++i) Loop::Frame(), Move(middle + Vector2{0, by * static_cast<float>(i)});
    Up(middle + Vector2{0, by * 3});
    for (int i = 0; i < 3; ++i) Loop::Frame();
  };
  auto touch = [&] { Down(middle), Up(middle); };
  flick(40);
  const float place = list->Place();
  touch();
  Loop::Frame();
  EXPECT_EQ(list->Place(), place);
  EXPECT_EQ(clicks, 0);
  touch();
  EXPECT_EQ(clicks, 1);
  flick(-80);
  EXPECT_EQ(list->Place(), 0);
  touch();
  EXPECT_EQ(clicks, 2) << "it stands still at its end";
}

TEST_F(TouchTest, AListGlidesAsFarWhenTheFingerIsSeldomHeard) {
  ScrollArea* list = Screen("/list: {size: [200, 300], scroll: down}\n/list/Content: {size: [200, 9000]}\n")
                         ->Find("list")
                         ->Get<ScrollArea>();
  auto flick = [&](int each) {  // it moves in every frame, and is heard in every so many
    list->SetPlace(0);
    Down(middle);
    for (int i = 1; i <= 12; ++i) {
      if (i % each == 0) Move(middle + Vector2{0, 30.0f * static_cast<float>(i)});
      Loop::Frame();
    }
    Up(middle + Vector2{0, 360});
    for (int i = 0; i < 120; ++i) Loop::Frame();
    return list->Place();
  };
  EXPECT_NEAR(flick(3) / flick(1), 1, 0.25);
}

TEST_F(TouchTest, AListThatIsDrawnSmallerEndsWithItsLastRow) {
  Object* screen = Screen(
      "/list: {size: [200, 300], scroll: down, crop: true}\n"
      "/list/Content: {anchor: fill-top, scale: 0.5, column: {gap: 0, fit: true}}\n"
      "/list/Content/row{0..9}: {size: [200, 100], color: white}\n");
  screen->Find("list")->Get<ScrollArea>()->SetPlace(1);
  EXPECT_EQ(screen->Find("list/Content/row9")->element()->WorldRect().yMin() - middle.y, -150);
}

TEST_F(TouchTest, ARowThatItsListCropsIsOutOfReach) {
  Object* screen = Screen(
      "color: white\nanchor: fill\n/list: {size: [200, 300], scroll: down, crop: true}\n"
      "/list/Content: {anchor: fill-top, column: {gap: 0, fit: true}}\n"
      "/list/Content/row{0..5}: {size: [200, 100], color: white, button: true}\n");
  const Object *first = screen->Find("list/Content/row0"), *last = screen->Find("list/Content/row5");
  EXPECT_TRUE(Seen::Usable(first));
  EXPECT_FALSE(Seen::Usable(last));
  Seen::ScrollTo(last);
  EXPECT_FALSE(Seen::Usable(first));
  EXPECT_TRUE(Seen::Usable(last));
}

TEST_F(TouchTest, WhatTakesTouchesInTheWorldCoversNoScreen) {
  Object::Make("camera")->Add<Camera>()->SetMain(true);
  const Object* title = Screen("/title: {text: 好, size: 100, touch: false}\n")->Find("title");
  Object* sign = Make("order: 2\nlayer: Default\n/board: {color: white, size: 9000}\n");
  EXPECT_FALSE(Seen::Uncovered(title));
  sign->Get<Canvas>()->SetWorld("Default");
  EXPECT_TRUE(Seen::Uncovered(title));
  sign->Get<Canvas>()->SetCamera(Camera::Main());
  EXPECT_TRUE(Seen::Uncovered(title));
}

TEST_F(TouchTest, EntryFieldsTakeWhatTheyAllow) {
  Object* screen = Screen(
      "/f: {color: white, size: [300, 60], input: {longest: 4}, /Hint: {text: 名字, size: 10}, /Text: {text: "
      "'', size: 10}}\n");
  InputField* field = screen->Find("f")->Get<InputField>();
  Send({{RawInput::Char, {}, "无"}});
  EXPECT_EQ(field->GetText(), "");
  Tap(middle);
  Send({{RawInput::Char, {}, "洛九灯\n"}, {RawInput::Char, {}, "ab"}});
  EXPECT_EQ(field->GetText(), "洛九灯a");
  EXPECT_FALSE(screen->Find("f/Hint")->ActiveSelf());
  Send({{RawInput::Key, {}, "Backspace"}, {RawInput::Key, {}, "Backspace"}, {RawInput::Key, {}, "Return"}});
  EXPECT_EQ(field->GetText(), "洛九");
  EXPECT_EQ(InputField::Focused(), nullptr);
  field->SetLongest(20);
  field->SetText("<color=red>Ann");
  EXPECT_EQ(screen->Find<Text>("f/Text")->CharCount(), 14) << "shown as typed";
  field->SetDigitsOnly(true);
  field->SetText("");
  field->SetFocus(true);
  Send({{RawInput::Char, {}, "1x2"}});
  EXPECT_EQ(field->GetText(), "12");
  screen->Destroy();
  EXPECT_EQ(InputField::Focused(), nullptr);
}

}  // namespace

TEST_F(TouchTest, NoTouchLeavesTheScreen) {
  int clicks = 0;
  Screen("/back: {color: white, anchor: fill, button: true}\n")->Find<Button>("back")->OnClick([&] {
    ++clicks;
  });
  Tap({378, 1280});
  Tap({720, 988});
  EXPECT_EQ(clicks, 2);
  Down({700, 1200});
  Move({900, 1500});
  EXPECT_LT(Pointer::At().x, 720);
  EXPECT_LT(Pointer::At().y, 1280);
  EXPECT_TRUE(Pointer::First());
  Up({900, 1500});
}
