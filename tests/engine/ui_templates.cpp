#include "engine/draw/Picture.h"
#include "engine/ui/Template.h"
#include "ui_fixture.h"

namespace {

using Templates = UiTest;

// Each mistake is one line that names file, line and what was expected; the rest still shows.
TEST_F(Templates, MistakesAreNamedWhereTheyStand) {
  ExpectFault("Prefab/Test.yaml:");
  struct Case {
    const char* text;
    std::vector<std::string> expected;
  };
  Write("theme/a", "gold-button: {sprite: x, button: true}\n");
  for (const Case& c : std::vector<Case>{
           {"order: 1\nsise: [3, 4]\n", {"Test.yaml:2", "sise", "\"size\""}},
           {"order: 1\norder: 2\n", {"Test.yaml:2", "order", "repeated"}},
           {"size: [3, 4, 5]\n", {"Test.yaml:1", "two numbers"}},
           {"size: 10\n/A:\n  color: reddish\n", {"Test.yaml:3", "colour", "reddish"}},
           {"like: gold-buton\n", {"Test.yaml:1", "gold-buton", "\"gold-button\""}},
           {"like: Prefab/Test\n", {"Test.yaml:1", "takes over itself"}},
           {"like: Prefab/None\n", {"Test.yaml:1", "Prefab/None"}},
           {"size: 10\n/A: 12\n", {"Test.yaml:2", "expected values"}},
           {"size: 10\n/A: {size: 10\n", {"Test.yaml:3", "end of"}},
           {"anchor: topleft\n", {"Test.yaml:1", "top-left"}},
           {"/A/B: remove\n", {"Test.yaml:1", "remove"}},
           {"button: {colour: red}\n", {"Test.yaml:1", "colour", "button"}},
           {"behaviours: {Nobody: {}}\n", {"Test.yaml:1", "Nobody"}},
       }) {
    ClearLogErrors();
    Object* made = Make(c.text);
    ASSERT_EQ(LogErrors().size(), 1u) << c.text << (LogErrors().empty() ? "" : LogErrors().back());
    for (const std::string& part : c.expected)
      EXPECT_NE(LogErrors()[0].find(part), std::string::npos) << LogErrors()[0];
    EXPECT_EQ(made->Name(), "Test");
  }
}

TEST_F(Templates, TakeOverAndChangeAtAnyDepth) {
  Write("theme/a",
        "colors: {ink: '#102030'}\n"
        "label: {text: '', color: ink, font-size: 20}\n"
        "box: {size: 50, /Mark: {like: label, text: old, off: true}, /Last: }\n");
  Write("Prefab/Base", "width: 99\n/Box: {like: box}\n/Other: {size: 5}\n");
  Object* made = Make(
      "like: Prefab/base\nsize: [10, 20]\n/New: {size: 1}\n/Box/Mark: {text: new}\n/Box/Last: remove\n"
      "/Slot{1..3}: {size: 2}\n");
  EXPECT_TRUE(LogErrors().empty()) << LogErrors()[0];
  std::string names;
  for (Object* child : made->Children()) names += child->Name() + " ";
  EXPECT_EQ(names, "Box Other New Slot1 Slot2 Slot3 ");
  Text* mark = made->Find("Box/Mark")->Get<Text>();
  EXPECT_EQ(mark->GetText(), "new");
  EXPECT_EQ(mark->FontSize(), 20);
  EXPECT_FLOAT_EQ(mark->GetColor().b, 0x30 / 255.0f);
  EXPECT_FALSE(mark->object()->ActiveSelf());
  EXPECT_EQ(made->FindOptional("Box/Last"), nullptr);
  EXPECT_EQ(made->element()->Size(), (Vector2{10, 20}));
}

// A panel's size is that of its window, a button's text that of its label.
TEST_F(Templates, HandDownWhatBelongsToAChild) {
  ExpectFault("Sprite x is missing");
  Write("theme/a",
        "window: {canvas: screen, /root: {size: 10}}\nbutton: {sprite: x, size: 8, button: true, /Text: "
        "{font-size: 33}}\n");
  Object* made = Make("like: window\norder: 5\nsize: [300, 200]\n/root/Btn: {like: button, text: 确认}\n");
  EXPECT_EQ(made->element()->Size(), Canvas::ScreenSize());
  EXPECT_EQ(made->Find("root")->element()->Size(), (Vector2{300, 200}));
  EXPECT_EQ(made->Find<Text>("root/Btn/Text")->GetText(), "确认");
  EXPECT_EQ(made->Find<Button>("root/Btn")->Label()->FontSize(), 33);
  EXPECT_EQ(made->Find("root/Btn")->Layer(), "UI");
}

TEST_F(Templates, PlacesFromCornersAndEdges) {
  Object* made = Make(
      "size: [200, 100]\n"
      "/Corner: {size: [20, 10], anchor: top-left, at: [4, -6]}\n"
      "/Free: {size: [20, 10], at: [30, 0]}\n"
      "/Turned: {size: [20, 10], anchor: bottom-right, pivot: left}\n"
      "/Fill: {anchor: fill, margin: [1, 2, 3, 4]}\n"
      "/Foot: {anchor: fill-bottom, height: 30, margin: [10, 4]}\n"
      "/Half: {anchor: [0, 0, 0.5, 1]}\n");
  struct Case {
    const char* child;
    Rect rect;  // from the parent's centre
  };
  for (const Case& c : std::vector<Case>{{"Corner", {-96, 34, 20, 10}},
                                         {"Free", {20, -5, 20, 10}},
                                         {"Turned", {100, -55, 20, 10}},
                                         {"Fill", {-99, -46, 196, 94}},
                                         {"Foot", {-90, -46, 180, 30}},
                                         {"Half", {-100, -50, 100, 100}}})
    EXPECT_EQ(made->Find(c.child)->element()->WorldRect(), c.rect)
        << c.child << " " << made->Find(c.child)->element()->WorldRect().x << " "
        << made->Find(c.child)->element()->WorldRect().y;
}

TEST_F(Templates, MissingOneGivesAStandInAndOneLine) {
  ExpectFault("Prefab/Nowhere/Ship is missing");
  Object* made = Resources::Create("Prefab/Nowhere/Ship");
  Resources::Create("Prefab/Nowhere/Ship");
  EXPECT_EQ(made->Name(), "Ship");
  EXPECT_TRUE(made->Get<Picture>());
  EXPECT_FALSE(Resources::HasTemplate("Prefab/Nowhere/Ship"));
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(Templates, MayBeMadeBelowWhatIsGoneOrMissing) {
  ExpectFault("No child \"Spot\"");
  Write("Prefab/Late/Sign",
        "size: [20, 10]\n/Text: {text: a, touch: false, crop: true, free: true, ground: dark}\n");
  Object* parent = Object::Make("Panel");
  EXPECT_TRUE(Resources::Create("Prefab/Late/Sign", parent->Find("Spot"))->Gone());
  parent->Destroy();
  EXPECT_TRUE(Resources::Create("Prefab/Late/Sign", parent)->Gone());
}

TEST_F(Templates, PathsInAnyLetterCase) {
  ExpectFault("differ only in letter case");
  Write("Prefab/UI/Common/Row", "/Door: {at: [3, 4]}\n");
  EXPECT_TRUE(Resources::HasTemplate("prefab/ui/common/ROW"));
  EXPECT_EQ(Resources::ChildPlace("Prefab/UI/common/Row", "Door"), (Vector2{3, 4}));
  Write("Prefab/ui/common/Row", "/Door:\n");
  ClearLogErrors();
  Resources::HasTemplate("x");
  ASSERT_EQ(LogErrorCount(), 1);
  EXPECT_NE(LogErrors()[0].find("letter case"), std::string::npos);
}

class Spin : public Component {
 public:
  float speed = 0;
};
const Behaviour<Spin> madeSpin{"TestSpin",
                               [](Spin& spin, const Values& v) { spin.speed = v.Number("speed", 1); }};

TEST_F(Templates, CarryBehavioursWithValues) {
  Object* made = Make("behaviours: {TestSpin: {speed: 2.5}}\n/A: {behaviours: {TestSpin: }}\n");
  EXPECT_FLOAT_EQ(made->Get<Spin>()->speed, 2.5f);
  EXPECT_FLOAT_EQ(made->Find<Spin>("A")->speed, 1);
  EXPECT_TRUE(LogErrors().empty());
}

}  // namespace
