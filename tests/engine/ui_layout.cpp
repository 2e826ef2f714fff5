#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Window.h"
#include "engine/ui/Layout.h"
#include "ui_fixture.h"

namespace {

using LayoutTest = UiTest;

std::string Places(Object* parent) {
  std::string text;
  for (Object* child : parent->Children())
    if (child->ActiveSelf()) {
      Vector2 at = child->LocalPos();
      text += child->Name() + std::to_string(static_cast<int>(std::lround(at.x))) + "," +
              std::to_string(static_cast<int>(std::lround(at.y))) + " ";
    }
  return text;
}

TEST_F(LayoutTest, RowsSkipHiddenAndDestroyedChildrenAndAreRightWhenRead) {
  Object* row = Make(
      "size: [300, 50]\nrow: {gap: 10, align: left}\n/a: {size: 40}\n/b: {size: 60}\n/c: {size: 40}\n/back: "
      "{free: true, anchor: fill}\n");
  EXPECT_EQ(Places(row), "a-130,0 b-70,0 c-10,0 back0,0 ");
  row->Find("b")->SetActive(false);
  EXPECT_EQ(Places(row), "a-130,0 c-80,0 back0,0 ");
  row->Find("a")->Destroy();
  Object* again = Object::Make("a", row);
  again->Add<Element>()->SetSize({20, 20});
  EXPECT_EQ(Places(row), "c-130,0 back0,0 a-90,0 ");
  row->Find("b")->SetActive(true);
  row->Find("b")->element()->SetWidth(100);
  again->MoveToLast();
  EXPECT_EQ(Places(row), "b-100,0 c-20,0 back0,0 a20,0 ");
}

TEST_F(LayoutTest, ASwitchedOffRowLeavesItsChildrenUntilItIsOnAgain) {
  Object* row = Make("size: [300, 50]\nrow: {gap: 0, align: left}\n/a: {size: 40}\n/b: {size: 40}\n");
  row->Find("a")->LocalPos();
  row->Get<Layout>()->SetEnabled(false);
  row->Find("a")->SetActive(false);
  row->Find("b")->SetLocalPos({7, 8});
  EXPECT_EQ(row->Find("b")->LocalPos(), (Vector2{7, 8}));
  row->Get<Layout>()->SetEnabled(true);
  EXPECT_EQ(row->Find("b")->LocalPos(), (Vector2{-130, 0}));
}

TEST_F(LayoutTest, ColumnsFitTheirChildrenThroughAllLevels) {
  Object* list = Make(
      "size: [200, 10]\nanchor: top\ncolumn: {gap: 5, pad: 10, fit: true, stretch: true}\n"
      "/inner: {size: 10, column: {fit: true}, /x: {size: [30, 40]}}\n/row: {size: [30, 20]}\n");
  EXPECT_EQ(list->element()->Size(), (Vector2{200, 85}));
  EXPECT_EQ(list->Find("row")->element()->Size(), (Vector2{180, 20}));
  Object::Make("y", list->Find("inner"))->Add<Element>()->SetSize({1, 60});
  EXPECT_EQ(list->element()->Size().y, 145);
}

TEST_F(LayoutTest, GridsKeepWholeRowsAndTheirLeastCells) {
  Object* grid = Make(
      "size: [319.9, 10]\npivot: top\ngrid: {cell: [100, 50], gap: [10, 5], fit: true, least: [2, 3]}\n"
      "/a{0..3}: {size: 1}\n");
  EXPECT_EQ(Places(grid), "a0-110,-25 a10,-25 a2110,-25 a3-110,-80 ");
  grid->Find("a3")->Destroy();
  EXPECT_EQ(grid->element()->Size().y, 105) << "two rows at least";
  for (const char* gone : {"a1", "a2"}) grid->Find(gone)->Destroy();
  EXPECT_EQ(Places(grid), "a0-110,-25 ") << "and three columns";
}

TEST_F(LayoutTest, InAGridARowThatFitsItsChildrenKeepsToItsCell) {
  Object* grid = Make("size: [300, 50]\ngrid: {cell: [100, 50]}\n/a: {row: {fit: true}, /x: {size: 20}}\n");
  EXPECT_EQ(grid->Find("a")->element()->Size(), (Vector2{100, 50}));
  EXPECT_EQ(Places(grid->Find("a")), "x0,0 ");
}

TEST_F(LayoutTest, TextsGrowWithWhatTheySay) {
  Object* made = Make(
      "size: [400, 100]\nrow: {gap: 10, align: left}\n/name: {text: 港, font-size: 20}\n/end: {size: 10}\n");
  float before = made->Find("end")->LocalPos().x;
  EXPECT_NEAR(made->Find("name")->element()->Size().x, 20, 1.01);
  made->Find<Text>("name")->SetText("海风港口");
  EXPECT_NEAR(made->Find("end")->LocalPos().x - before, 60, 1.01);
  Text* notice = Make("size: [200, 40]\ntext: ''\nfont-size: 20\n")->Get<Text>();
  notice->SetText("一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十");
  notice->FitHeight();
  EXPECT_GT(notice->object()->element()->Size().y, 60);
  EXPECT_EQ(notice->object()->element()->Size().x, 200);
}

TEST_F(LayoutTest, SettingAPivotMovesNothingAndSettingASizeIsWhatIsRead) {
  Object* made = Make(
      "size: [200, 100]\n/a: {anchor: fill-width, margin: 10, height: 20, at: [0, 5]}\n/b: {size: [30, 40], "
      "at: [1, 2]}\n");
  for (const char* name : {"a", "b"}) {
    Element* e = made->Find(name)->element();
    Rect before = e->WorldRect();
    e->SetPivot({0, 1});
    EXPECT_EQ(e->WorldRect(), before) << name;
    e->SetSize({50, 60});
    EXPECT_EQ(e->Size(), (Vector2{50, 60})) << name;
    EXPECT_FLOAT_EQ(e->WorldRect().x, before.x) << name;
    EXPECT_FLOAT_EQ(e->WorldRect().yMax(), before.yMax()) << name;
  }
}

// --- Canvases

TEST_F(LayoutTest, AScreenFillsTheScreenWhereverItsParentStands) {
  Object* far = Object::Make("interior");
  far->SetPos({10000, 10000});
  far->SetLocalScale(0.5f);
  Object* panel = Make("order: 3\n/Corner: {anchor: top-right, size: 10}\n", far);
  panel->SetLocalPos({55, 66});
  EXPECT_EQ(panel->Pos(), Canvas::ScreenSize() / 2);
  EXPECT_EQ(panel->Find("Corner")->Pos(), (Canvas::ScreenSize() - Vector2{5, 5}));
  Window::SetPixels(1080, 2400);
  Loop::Frame();
  EXPECT_EQ(Canvas::ScreenSize(), (Vector2{720, 1600}));
  EXPECT_EQ(panel->Find("Corner")->Pos(), (Vector2{715, 1595}));
  Window::SetPixels(1536, 2048);
  Loop::Frame();
  EXPECT_EQ(panel->Find("Corner")->Pos(), (Vector2{835, 1275})) << "inside the black frame";
  Window::SetPixels(540, 960);
}

TEST_F(LayoutTest, WorldCanvasesCountAHundredUnitsAndFiguresOnThemKeepTheirSize) {
  Object* ship = Object::Make("ship");
  ship->SetPos({3, 4});
  Object* hud = Make(
      "canvas: Role Layer\nsize: [200, 100]\nat: [0, 1]\n/bar: {size: [90, 10], at: [50, 0]}\n/bar/flag: "
      "{picture: {order: 1}}\n",
      ship);
  EXPECT_EQ(hud->Find("bar")->Pos(), (Vector2{3.5f, 5}));
  EXPECT_FLOAT_EQ(hud->Find("bar")->element()->WorldRect().width, 0.9f);
  EXPECT_EQ(hud->Find("bar/flag")->WorldScale(), (Vector2{1, 1}));
  EXPECT_FLOAT_EQ(hud->Find("bar/flag")->ToWorld().a, 1);
  ship->SetLocalScale({-2, 2});
  EXPECT_EQ(hud->Find("bar")->Pos(), (Vector2{2, 6}));
}

TEST_F(LayoutTest, ScreenPointsOfEveryCanvasAndOfTheWorld) {
  Camera* camera = Object::Make("camera")->Add<Camera>();
  camera->SetMain(true);
  camera->SetSize(6.4f);
  camera->object()->SetPos({10, 0});
  Object* thing = Object::Make("thing");
  thing->SetPos({11, 1});
  Vector2 middle = Canvas::ScreenSize() / 2;
  EXPECT_EQ(Canvas::ScreenPoint(thing), (middle + Vector2{100, 100}));
  Object* slab = Make("canvas: camera\n/spot: {at: [100, -50]}\n/spot/man: {picture: {order: 1}}\n");
  Loop::Frame();
  EXPECT_EQ(slab->Find("spot")->Pos(), (Vector2{11, -0.5f})) << "figures can stand there";
  EXPECT_EQ(Canvas::ScreenPoint(slab->Find("spot/man")), (middle + Vector2{100, -50}));
  camera->object()->SetPos({20, 0});
  Loop::Frame();
  EXPECT_EQ(slab->Find("spot")->Pos(), (Vector2{21, -0.5f}));
  EXPECT_EQ(Canvas::ScreenPoint(Screen("/a: {at: [1, 2]}\n")->Find("a")), (middle + Vector2{1, 2}));
}

}  // namespace
