// The small parts that screens are made of: costs and rewards, lists with pages and filters, presses that
// explain.
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/script/Seen.h"
#include "engine/ui/Canvas.h"
#include "fixtures/game_screen.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/boxes/KeldBuildAnimationPanel.h"
#include "ui/framework/widgets/HeadPressInfo.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/framework/widgets/KeldFilterWidget.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/framework/widgets/LongPressWidget.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/framework/widgets/PopHint.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/framework/widgets/WidgetHelpInfo.h"

using namespace KeldSea;

namespace {

class Widgets : public GameScreen {
 protected:
  void SetUp() override {
    GameScreen::SetUp();
    screen = Object::Make("Screen", ui->UIRoot.Get());
    screen->Add<Canvas>();
  }
  Object* screen = nullptr;
};

TEST_F(Widgets, ACostSaysWhetherItCanBePaid) {
  KeldGameUtils::UseMat("6601", -KeldGameUtils::GetMatCount("6601"), false);
  KeldGameUtils::GetMat("6601", 800, false);
  auto* cost = KeldCostItem::CreatMe(screen, "6601", 1200, true);
  EXPECT_EQ(Shown(cost->object(), "root/Text"), "800/1200");
  cost->ShowEnough();
  EXPECT_EQ(Shown(cost->object(), "root/Text"), "<color=#FF0000>800/1200</color>");
  cost = KeldCostItem::CreatMe(screen, "6601", 800);
  cost->ShowEnough();
  EXPECT_EQ(Shown(cost->object(), "root/Text"), "800");
  cost->ShowNumCol();
  EXPECT_EQ(Shown(cost->object(), "root/Text"), "<color=#00FF00>800</color>");
  cost = KeldCostItem::CreatMe(screen, "6601", 801);
  cost->ShowNumCol();
  EXPECT_EQ(Shown(cost->object(), "root/Text"), "<color=#FF0000>801</color>");

  auto* word = KeldCaptainFragItem::CreatMe(screen);
  for (const char* text :
       {"<color=#FF0000>自身传闻\n0/30</color>", "<color=#00FF00>自身传闻\n30/30</color>"}) {
    word->InitNormal("8070", 30, true);
    word->ShowNumCol();
    EXPECT_EQ(Shown(word->object(), "root/Text"), text);
    KeldGameUtils::GetMats({{"SA8070", 30}}, false);
  }
}

TEST_F(Widgets, RewardsHaveTheirNames) {
  std::string ship = KeldConfig::KXShipCfg["2101"].Str("name"),
              sailor = KeldConfig::KXSailorCfg["8070"].Str("name");
  for (auto& [id, num, text] : std::vector<std::tuple<std::string, int, std::string>>{
           {"6601", 150000, "15万"}, {"SA8070", 30, sailor + "传闻*30"}, {"SH2101", 1, ship + "图纸*1"}})
    EXPECT_EQ(Shown(KeldRewardItem::CreatMe(screen, id, num)->object(), "root/Text"), text);
}

TEST_F(Widgets, ALongListComesInPages) {
  Object* list = Object::Make("List", screen);
  Object* slots = Object::Make("Grids", list);
  for (int i = 0; i < 5; ++i) Object::Make("grid" + std::to_string(i), slots);
  Object* buttons = Object::Make("btn", list);
  for (auto* name : {"left", "right"}) Object::Make(name, buttons)->Add<Button>();
  auto* pages = list->Add<PageView>();
  std::string filled;
  auto shown = [&] {  // the items on the page, and the buttons that lead on
    std::string all = std::exchange(filled, {});
    for (auto& view : pages->ViewObjs) all += view->object()->ActiveSelf() ? "" : "-";
    return all + (On(list, "btn/left") ? "<" : "") + (On(list, "btn/right") ? ">" : "");
  };
  pages->InitPageView(
      5, 12, [](Object* slot) { return Object::Make("View", slot)->Add<ViewObjBase>(); },
      [&](ViewObjBase*, int item) { filled += std::to_string(item) + " "; });
  EXPECT_EQ(shown(), "0 1 2 3 4 >");
  pages->LastPage();
  EXPECT_EQ(filled, "") << "already the first";
  pages->NextPage();
  EXPECT_EQ(shown(), "5 6 7 8 9 <>");
  pages->NextPage();
  pages->NextPage();
  EXPECT_EQ(shown(), "10 11 ---<");
  pages->RefreshObjCount(6);
  EXPECT_EQ(shown(), "5 ----<");
  pages->RefreshObjCount(0);
  EXPECT_EQ(shown(), "-----");
  EXPECT_EQ(pages->GetCurPageFirst(), 0);
}

TEST_F(Widgets, AFilterTellsOnlyOfChanges) {
  auto* filter = KeldFilterWidget::CreatMe(screen, {{"All", "全部"}, {"War", "战舰"}},
                                           {[this](const std::string& key) { log += key + " "; }});
  auto press = [&](int which) { Press(filter->BtnList[which]->object(), ""); };
  EXPECT_EQ(Shown(filter->object(), "Btn/Text"), "全部");
  EXPECT_FALSE(On(filter->object(), "FilterBoard"));
  Press(filter->object(), "Btn");
  EXPECT_TRUE(On(filter->object(), "FilterBoard"));
  press(0);
  EXPECT_EQ(log, "");
  press(1);
  EXPECT_EQ(log, "War ");
  EXPECT_EQ(Shown(filter->object(), "Btn/Text"), "战舰");
  Press(filter->object(), "FilterMask");
  EXPECT_FALSE(On(filter->object(), "FilterBoard"));
  filter->ResetFilter();
  EXPECT_EQ(log, "War ") << "a reset is no choice";
  filter->ShowCur();
  EXPECT_EQ(log, "War All ");
}

// A finger on a widget, by its handlers.
struct Finger : LongPressWidget {
  using LongPressWidget::OnDown;
  using LongPressWidget::OnLeave;
  using LongPressWidget::OnUp;
};

TEST_F(Widgets, AFingerThatRestsIsALongPress) {
  auto* press = screen->Add<Finger>();
  auto note = [this](const char* what) { return SimpleCallback_Go([this, what](Object*) { log += what; }); };
  press->PressCb = note("("), press->PressUpCb = note(")"), press->LongPressCb = note("long"),
  press->ExitLongPressCb = note("end ");
  press->OnDown({});
  Seconds(0.3f);
  press->OnUp({});
  press->OnLeave({});
  Seconds(1);
  EXPECT_EQ(std::exchange(log, {}), "()");
  press->OnDown({});
  Seconds(0.25f);
  EXPECT_EQ(log, "(long") << "short presses add up";
  Seconds(2);
  press->OnLeave({});
  Frames(1);
  EXPECT_EQ(std::exchange(log, {}), "(long)end ");
  press->OnDown({});
  Seconds(0.4f);
  press->object()->SetActive(false);
  EXPECT_EQ(log, "()") << "what is hidden under the finger lets go";
}

TEST_F(Widgets, ASheetThatGoesOnByATapTakesItOnItsHeadingAndPictureToo) {
  const struct {
    const char *sheet, *button, *part;
  } cases[] = {{"Task/AchieveReward", "root/MainBG", "root/Badge/Plate"},
               {"Task/SideStoryAccept", "root/Mask", "root/Info/Sign"},
               {"Port/College/FindTrove", "Background", "root/Icon"}};
  for (auto& c : cases) {
    Object* sheet = StagioUtils::CreateObj(Format("Prefab/KeldSeaMod/UI/{0}", c.sheet), screen);
    Frames(30);  // it has opened
    EXPECT_EQ(Pointer::AllUnder(Seen::Middle(sheet->Find(c.part))).at(0), sheet->Find(c.button)) << c.sheet;
    sheet->Destroy();
  }
}

TEST_F(Widgets, HelpStaysOnTheScreen) {
  float width = Canvas::ScreenSize().x;
  for (float x : {0.0f, 30.0f, width / 2, width}) {
    auto* help =
        WidgetHelpInfo::CreatMe(screen, x, 600, "水粮：出海每天都要吃。在码头购买，或者捞海上的木桶。");
    Seconds(0.3f);  // it has opened
    Rect box = help->object()->Find("BG")->element()->WorldRect();
    EXPECT_GE(box.x, 0) << x;
    EXPECT_LE(box.xMax(), width) << x;
    EXPECT_FLOAT_EQ(help->object()->Find("Arrow")->Pos().x, x) << "the arrow points at its place";
    help->KillSelf();
  }
}

TEST_F(Widgets, ARedDotFollowsItsQuestionWhenAsked) {
  bool work = false;
  auto* dot = RedDotControl::CreatMe(screen, [&] { return work; }, true);
  EXPECT_FALSE(dot->redDot->object()->ActiveSelf());
  work = true;
  EXPECT_FALSE(dot->redDot->object()->ActiveSelf());
  dot->RefreshShow();
  EXPECT_TRUE(dot->redDot->object()->ActiveSelf());
}

TEST_F(Widgets, NoticesAndAnimationsLeaveByThemselves) {
  Ref<PopHint> notice = PopHint::CreatMe(screen);
  KeldUIManager::CreatePanel<KeldBuildAnimationPanel>()->Init(Note("built"));
  Seconds(2);
  EXPECT_EQ(log, "");
  EXPECT_TRUE(notice);
  Seconds(1);
  EXPECT_EQ(log, "built ");
  EXPECT_FALSE(notice);
  EXPECT_TRUE(KeldUIManager::IsUIEmpty());
}

}  // namespace
