// How the second mode speaks to the player: panels and the clock, hints, messages, talks. With the real
// templates.
#include <set>

#include "../../engine/scene_fixture.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Hooks.h"
#include "core/KeldSceneMainBase.h"
#include "core/SoundMgr.h"
#include "core/scenes/LandBattleScene.h"
#include "core/scenes/TovrinSplash.h"
#include "engine/draw/Window.h"
#include "engine/scene/Passes.h"
#include "engine/service/Sound.h"
#include "engine/ui/Canvas.h"
#include "fixtures/by_sight.h"
#include "fixtures/kept.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldHistoryMgr.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/SeaSceneUIBase.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/BlackBorder.h"
#include "ui/framework/boxes/BlackPlotPanel.h"
#include "ui/framework/boxes/HintChoicePanel.h"
#include "ui/framework/boxes/HintPanel.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/boxes/KeldHintPanel.h"
#include "ui/framework/boxes/KeldSystemHintPanel.h"
#include "ui/framework/boxes/MaskPanel.h"
#include "ui/framework/talks/KeldDialog.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"
#include "ui/map/hud/KeldSailPanel.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

struct ClockMain : KeldSceneMainBase {
  void OnTimePause() override { paused = true; }
  void OnTimeContinue() override { paused = false; }
  bool paused = false;
};

class Framework : public testing::Test {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    main = Scenes::Root()->Add<GameMain>();
    Frames(3);
    for (Object* top : Scenes::Tops())  // it leads to the login, whose panels would stop the clock
      if (top->GetBelow<TovrinSplash>()) top->GetBelow<TovrinSplash>()->object()->Destroy();
    clock = MakeHeld<ClockMain>();
    ui = MakeHeld<KeldSceneUIBase>();
    ClearLogErrors();
  }
  void TearDown() override {
    UI::CloseAll();
    ui = nullptr;
    clock = nullptr;
    Loop::CloseForTest();
    UI::Flush();
    UI::Notes.clear();
  }
  static void Frames(int count) {
    while (count-- > 0) Loop::Frame();
  }
  static void Seconds(float seconds) { Frames(static_cast<int>(std::lround(seconds * 60))); }
  static std::string Shown(const Object* o, const char* path) { return o->Find<Text>(path)->GetText(); }
  static bool Logged(const std::string& text) {
    for (const std::string& line : LogErrors())
      if (line.find(text) != std::string::npos) return true;
    return false;
  }
  SimpleCallback Note(const std::string& what) {
    return SimpleCallback([this, what] { log += what + " "; });
  }
  // The full-screen button of talks.
  static void Touch(const Component* talk) {
    Frames(1);
    talk->object()->Find<Button>("background_btn")->Press();
  }

  GameMain* main = nullptr;
  Shared<ClockMain> clock;
  Shared<KeldSceneUIBase> ui;
  std::string log;
};

// --- Panels and the clock

TEST_F(Framework, OnePanelOfAKindAndTheClockStandsWhileAnyIsOpen) {
  auto* mask = UI::CreatePanel<MaskPanel>();
  ASSERT_TRUE(mask);
  EXPECT_TRUE(clock->paused);
  EXPECT_EQ(mask->GetSortingOrder(), 61);
  EXPECT_EQ(UI::CreatePanel<MaskPanel>(), nullptr);
  EXPECT_TRUE(Logged("重复创建"));

  UI::MessageBox("一");
  mask->Kill({mask, [&] {
                EXPECT_EQ(UI::CreatePanel<MaskPanel>(), nullptr) << "still open while its callback runs";
              }});
  EXPECT_TRUE(clock->paused);
  EXPECT_TRUE(UI::CreatePanel<MaskPanel>()) << "the same frame may open it again";
  UI::ClearAllPanel();
  EXPECT_FALSE(clock->paused);
  EXPECT_FALSE(UI::CheckPanel<MaskPanel>());
  EXPECT_EQ(UI::GetPanel<MaskPanel>(), nullptr);
}

TEST_F(Framework, APanelWithoutItsRowIsAFault) {
  struct Forgotten : KeldPanelBase {};
  struct ForgottenToo : PanelBase {};
  ExpectFault("此预制体不在列表中：Forgotten");
  EXPECT_EQ(UI::CreatePanel<Forgotten>(), nullptr);
  ExpectFault("ForgottenToo");
  EXPECT_EQ(UIManager::CreatePanel<ForgottenToo>(), nullptr);
}

TEST_F(Framework, HudBarsNeverStopTheClock) {
  auto *one = UI::CreateMainUIObj<KeldSailPanel>(), *two = UI::CreateMainUIObj<KeldSailPanel>();
  ASSERT_TRUE(one && two);
  EXPECT_FALSE(clock->paused);
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(Framework, APanelThatWentWithItsSceneIsNoLongerOpen) {
  UI::CreatePanel<MaskPanel>()->KillSelf();
  EXPECT_TRUE(UI::IsUIEmpty());
  EXPECT_TRUE(UI::CreatePanel<MaskPanel>());
}

TEST_F(Framework, HidingTheScreensHidesOnlyWhatIsOpenNow) {
  Object* root = ui->UIRoot.Get();
  auto* before = UI::CreatePanel<MaskPanel>();
  UI::HideUI();
  EXPECT_FALSE(before->object()->Visible());
  auto* box = UI::MessageBox("一");
  auto* choice = UI::CreatePanel<KeldHintChoicePanel>(root);
  EXPECT_TRUE(box->object()->Visible());
  EXPECT_TRUE(choice->object()->Visible()) << "though the hidden root was named";
  EXPECT_TRUE(UI::GetSceneUIRoot()->Visible());
  UI::ShowUI();
  EXPECT_TRUE(before->object()->Visible() && box->object()->Visible());
}

// --- Boxes

TEST_F(Framework, BoxesCloseBeforeOrAfterTheirAction) {
  auto* hint = UI::MessageBox(
      "修好了", {ui.get(), [&] { log += UI::MessageBox("再") ? "opened " : "refused "; }}, "知道了");
  EXPECT_EQ(Shown(hint->object(), "root/Notice"), "修好了");
  EXPECT_EQ(Shown(hint->object(), "root/ConfirmBtn/Text"), "知道了");
  hint->object()->Find<Button>("root/ConfirmBtn")->Press();
  EXPECT_EQ(std::exchange(log, {}), "refused ");

  auto* choice = UI::MessageBoxChoice(
      "进港吗", {ui.get(), [&] { log += UI::MessageBoxChoice("真的", {}) ? "opened " : "refused "; }},
      Note("cancelled"));
  choice->SetButtonInfo("不", "是");
  choice->object()->Find<Button>("root/RightBtn")->Press();
  EXPECT_EQ(std::exchange(log, {}), "opened ");
  KeldHintChoicePanel::Me->OnCancelClick();
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(Framework, AnActionMayCloseEverythingAndOpenTheNextBox) {
  auto start = [&] {
    UI::ClearAllPanel();
    UI::MessageBox("二");
  };
  UI::MessageBox("一", {ui.get(), start})->OnConfirmClick();
  ASSERT_TRUE(UI::CheckPanel<KeldHintPanel>());
  EXPECT_EQ(Shown(UI::GetPanel<KeldHintPanel>()->object(), "root/Notice"), "二");
  EXPECT_TRUE(clock->paused);
}

// --- Hints and system messages

int Hints() {
  int count = 0;
  for (Object* top : Scenes::Tops()) count += top->Get<KeldSimpleFloatingWidget>() != nullptr;
  return count;
}

TEST_F(Framework, HintsComeHalfASecondApartAndTheTwelfthIsDropped) {
  for (int i = 1; i <= 12; ++i) UI::FloatingHint("木材+" + std::to_string(i));
  EXPECT_EQ(Hints(), 1);
  EXPECT_FALSE(clock->paused);
  Seconds(0.6f);
  EXPECT_EQ(Hints(), 2);
  Seconds(0.6f);
  EXPECT_EQ(Hints(), 2) << "the first has gone after 1.1 s";
  std::string last;
  for (int i = 0; i < 400; ++i) {
    Frames(1);
    for (Object* top : Scenes::Tops())
      if (top->Get<KeldSimpleFloatingWidget>()) last = Shown(top, "root/InforArea/text");
  }
  EXPECT_EQ(last, "木材+11");
  EXPECT_EQ(Hints(), 0);
  UI::FloatingHint("一", false);
  UI::FloatingHint("二", false);
  EXPECT_EQ(Hints(), 2) << "beside the queue";
}

void ConfirmSystemMessage() {
  UI::GetPanel<KeldSystemHintPanel>()->object()->Find<Button>("root/ConfirmBtn")->Press();
}

TEST_F(Framework, SystemMessagesWaitForEachOther) {
  for (const char* name : {"a", "b", "c"}) UI::SystemMessageBox(name, Note(name));
  EXPECT_EQ(Shown(UI::GetPanel<KeldSystemHintPanel>()->object(), "root/Notice"), "a");
  EXPECT_EQ(UI::GetPanel<KeldSystemHintPanel>()->GetSortingOrder(), 151);
  ConfirmSystemMessage();
  ConfirmSystemMessage();
  EXPECT_EQ(log, "a b ");
  ConfirmSystemMessage();
  EXPECT_FALSE(UI::CheckPanel<KeldSystemHintPanel>());
  UI::SystemMessageBox("d");
  EXPECT_TRUE(UI::CheckPanel<KeldSystemHintPanel>());
}

TEST_F(Framework, ASystemMessageOutlivesASceneSwitch) {
  UI::SystemMessageBox("时间不对", Note("synchronised"));
  UI::SystemMessageBox("第二条");
  main->LoadSceneShowWhite<LandBattleScene>({});
  Seconds(0.4f);
  UI::SystemMessageBox("第三条");
  EXPECT_FALSE(UI::CheckPanel<KeldSystemHintPanel>()) << "none opens while scenes change";
  Seconds(1);
  ASSERT_TRUE(UI::CheckPanel<KeldSystemHintPanel>());
  EXPECT_EQ(Shown(UI::GetPanel<KeldSystemHintPanel>()->object(), "root/Notice"), "时间不对");
  ConfirmSystemMessage();
  EXPECT_EQ(log, "synchronised ");
  ConfirmSystemMessage();
  ConfirmSystemMessage();
  EXPECT_FALSE(UI::CheckPanel<KeldSystemHintPanel>());
}

// --- Talks

TEST_F(Framework, ATextIsTypedCharacterByCharacterAndAColouredRunAtOnce) {
  struct Case {
    std::string text;
    int steps;
  };
  for (const Case& c : std::vector<Case>{{"你好吗", 3},
                                         {"", 1},
                                         {"<color=#FF0000>三成</color>了", 2},
                                         {"一<color=#FF0000>不关", 2},
                                         {"<size=30>大</size>", 1},
                                         {"一@二", 3},
                                         {"a<b", 3}}) {
    auto* chat = UI::CreatNpcChat(KeldNpcTalkStruct(c.text, "", "洛汀", "8070"));
    auto* typed = chat->object()->Find("talk/TalkTextObj")->Get<AutoText>();
    int steps = 0;
    while (typed->IsAutoOn() && steps < 20) {
      Time::SetScale(Time::Hold, 0);  // typing never waits for the game
      Frames(4);
      ++steps;
    }
    Time::SetScale(Time::Hold, 1);
    EXPECT_EQ(steps, c.steps) << c.text;
    EXPECT_TRUE(chat->object()->Find("talk/TalkTextObj/EndTalkTag")->ActiveSelf());
    chat->Kill();
  }
}

TEST_F(Framework, AConversationEndsWithOkOrWithItsOwnersAnswers) {
  auto* chat = UI::CreatNpcChat(KeldNpcTalkStruct("前方就是海风港了。", "", "沈棠", "8069"), Note("closed"));
  EXPECT_TRUE(clock->paused);
  EXPECT_EQ(chat->GetClosBtn(), nullptr);
  Touch(chat);
  EXPECT_EQ(chat->GetClosBtn(), nullptr) << "the first touch completes the text";
  Touch(chat);
  ASSERT_NE(chat->GetClosBtn(), nullptr);
  chat->GetClosBtn()->Get<Button>()->Press();
  EXPECT_EQ(std::exchange(log, {}), "closed ");
  EXPECT_FALSE(clock->paused);

  chat = UI::CreatNpcChat(KeldNpcTalkStruct("进港吗？", "", "沈棠", "8069"), Note("closed"), Note("read"));
  Touch(chat);
  Touch(chat);
  Touch(chat);
  EXPECT_EQ(std::exchange(log, {}), "read ");
  auto* answers = KeldTalkChoice_Two::CreateMe(chat->GetWidgetSpot(), Note("left"),
                                               {chat,
                                                [&, chat] {
                                                  log += "right ";
                                                  chat->Reload(KeldNpcTalkStruct("好。", "", "沈棠", "8069"),
                                                               Note("read again"));
                                                }},
                                               "再看看", "进港", true);
  EXPECT_EQ(Shown(answers->object(), "YesBtn/Text"), "进港");
  answers->SetRightInteractable(false);
  answers->GetRightBtnPos()->Get<Button>()->Press();
  EXPECT_EQ(log, "");
  answers->ForceClickRight();
  EXPECT_TRUE(answers->Gone());
  chat->ForceTalkEnd();
  EXPECT_EQ(std::exchange(log, {}), "right read again ");
  Frames(40);  // the line types itself to its end
  const Object* arrow = chat->object()->Find("talk/TalkTextObj/EndTalkTag");
  EXPECT_EQ(arrow->LocalScale().x, 0);
  for (bool leadsOn : {true, false}) {  // or the answers are there already
    chat->Reload(KeldNpcTalkStruct("请便。", "", "沈棠", "8069"), leadsOn ? Note("read") : SimpleCallback());
    EXPECT_EQ(arrow->LocalScale().x, leadsOn);
  }
  chat->Kill();
}

// Each line of the tables has room beside its speaker, in letters that stay alike through the talk.
TEST_F(Framework, WhateverIsSaidFitsIntoItsBox) {
  const auto lettersOf = [](Object* box, const std::string& line) {
    Text* words = box->Find<Text>("TalkTextObj/TalkText");
    words->SetText(Replace(line, "@", "\n"));
    EXPECT_LE(words->WantedSize().y, box->Find("TalkTextObj")->element()->Size().y) << line;
    EXPECT_LE(box->element()->Size().y, 380) << line;  // or he would hide what is asked above him
    return words->FontSize();
  };
  for (const auto& [id, row] : KeldConfig::KXStoryChatCfg) {
    auto* dialog = KeldDialog::CreateTaskDialog(id, true, {});
    std::set<int> sizes;
    for (const auto& line : KeldGameUtils::GetTaskTalks(id))
      for (const char* box : {"body/t_up", "body/t_down"})
        sizes.insert(lettersOf(dialog->object()->Find(box), line.message));
    EXPECT_EQ(sizes.size(), 1u) << id;
    EXPECT_GE(*sizes.begin(), 29) << id;
    dialog->object()->Destroy();
  }
  for (const auto& [id, row] : KeldConfig::KXNpcChatCfg)
    for (const std::string& message : row.Texts("message")) {
      const auto line = KeldGameUtils::SimpleTalk("洛汀", "8070", message, "");
      auto* chat = UI::CreatNpcChat(line);
      lettersOf(chat->object()->Find("talk"), line.message);
      chat->Kill();
    }
}

TEST_F(Framework, ASpeakersFaceSuitsHisLine) {
  const std::pair<const char*, const char*> lines[] = {
      {"椅子会转！", "-loud"},
      {"放下！那是本钱！@我数过的。", "-loud"},
      {"全舰队——<color=#B8402F>点灯</color>！", "-loud"},
      {"……飞了多久？", "-doubtful"},
      {"谁把海床掀起来了？地图上说这儿深三百丈！", "-loud"},
      {"船！那是谁的？", "-doubtful"},
      {"补屋顶？我可以借你们。利息嘛……", "-wistful"},
      {"“顾无灯亲启”……十二年。", "-wistful"},
      {"船头那盏灯往哪边晃，哪边就是家。", ""},
      {"哈哈，你来了！", ""},  // he has no such face
  };
  for (const auto& [line, mood] : lines) {
    auto* chat = UI::CreatNpcChat(KeldGameUtils::SimpleTalk("洛汀", "8070", line, ""));
    EXPECT_EQ(chat->object()->Find<Image>("talk/icon")->GetSprite()->path,
              std::string("Sprite/KeldSea/UI/Icon/Icon_Roles/bust/8070") + mood)
        << line;
    chat->Kill();
  }
}

TEST_F(Framework, StoryTalksComeOneAfterTheOther) {
  using Line = KeldNpcTalkStruct;
  UI::CreatKeldDialog(
      {Line("一", "1", "金不换", "8071"), Line("二", "", "洛汀", "8070"), Line("三", "1", "金不换", "8071")},
      Note("first"));
  Ref<KeldDialog> first = KeldDialog::Me;
  UI::CreatKeldDialog({Line("四", "2", "洛汀", "8070")}, Note("second"));
  Ref<KeldDialog> second = KeldDialog::Me;
  EXPECT_TRUE(first->object()->Visible());
  EXPECT_FALSE(second->object()->Visible());
  Object *up = first->object()->Find("body/t_up"), *down = first->object()->Find("body/t_down");
  EXPECT_TRUE(up->ActiveSelf() && !down->ActiveSelf());
  Touch(first.Get());
  EXPECT_FALSE(down->ActiveSelf()) << "only completed";
  Touch(first.Get());
  EXPECT_TRUE(up->ActiveSelf() && down->ActiveSelf());
  for (int i = 0; i < 4; ++i) Touch(first.Get());
  EXPECT_EQ(log, "first ");
  EXPECT_TRUE(first->Gone());
  EXPECT_TRUE(second->object()->Visible());
  EXPECT_TRUE(clock->paused);
  Touch(second.Get());
  Touch(second.Get());
  EXPECT_EQ(log, "first second ");
  EXPECT_FALSE(clock->paused);

  UI::CreatKeldDialog(UI::Talks{}, Note("nothing said"));
  EXPECT_EQ(log, "first second nothing said ");
  EXPECT_TRUE(UI::IsUIEmpty());
}

TEST_F(Framework, ATalkAlsoOpensWhileABattleStandsStill) {
  auto* dialog = KeldDialog::CreateMe({KeldNpcTalkStruct("都站稳！", "1", "洛汀", "8070")}, true, {});
  Time::SetScale(Time::Hold, 0);
  Frames(30);
  Time::SetScale(Time::Hold, 1);
  EXPECT_EQ(dialog->object()->Find("body/t_up")->Get<AlphaGroup>()->Alpha(), 1);
  dialog->object()->Destroy();
}

TEST_F(Framework, WhatTheWordsNameIsSeenWithThem) {
  UI::CreatTaskTalk("20108b");
  Ref<KeldDialog> dialog = KeldDialog::Me;
  Object* sights = dialog->object()->Find("Sights");
  EXPECT_EQ(sights->ChildCount(), 1) << "the lamp";
  for (int line = 2; line <= 11; ++line)
    for (int touch = 0; touch < 2; ++touch) BySight::Tap("QuestDialog/background_btn");
  EXPECT_EQ(sights->ChildCount(), 2) << "and all the lanterns";
  dialog->RefreshDialog({KeldNpcTalkStruct("一", "1", "金不换", "8071")}, true, {});
  EXPECT_EQ(sights->ChildCount(), 0);
}

TEST_F(Framework, SightsFadeWhileTheNextAlreadySpeaks) {
  UI::CreatTaskTalk("20014");
  UI::CreatKeldDialog({KeldNpcTalkStruct("一", "1", "金不换", "8071")}, Note("next"));
  EXPECT_TRUE(BySight::Shows("QuestDialog/Sights/20014-1"));
  while (!BySight::Shows("LastSight")) BySight::Tap("QuestDialog/background_btn");
  EXPECT_TRUE(BySight::Shows("LastSight/Sights/20014-1"));
  for (int touch = 0; touch < 2; ++touch) BySight::Tap("QuestDialog/background_btn");
  EXPECT_EQ(log, "next ");
  Seconds(0.7f);
  EXPECT_FALSE(BySight::Shows("LastSight"));
}

TEST_F(Framework, NobodyTalksIntoASheetOfTheChronicle) {
  auto listen = [] {
    while (BySight::Usable("QuestDialog/background_btn")) BySight::Tap("QuestDialog/background_btn");
  };
  for (const char* tip : {"tip01", "tip02"})
    KeldHistoryTools::ShowHistoryEventUI(KeldHistoryData(KeldConfig::KXEventTipCfg[tip]));
  UI::CreatKeldDialog({KeldNpcTalkStruct("一", "1", "金不换", "8071")}, Note("last"));
  for (const char* tip : {"tip01", "tip02"}) {
    listen();
    EXPECT_EQ(BySight::Reads("HistoricalEventPanel/TitleBg/Text"),
              KeldConfig::KXEventTipCfg[tip].Str("title"));
    EXPECT_EQ(log, "");
    for (int i = 0; i < 3; ++i) BySight::Tap("HistoricalEventPanel/Btn");
    EXPECT_TRUE(BySight::Shows("QuestDialog"));
  }
  listen();
  EXPECT_EQ(log, "last ");
  EXPECT_FALSE(clock->paused);
}

// --- What goes wrong behind a button

SimpleCallback Failing(int& runs) {
  ExpectFault("no such row");
  return [&runs] {
    ++runs;
    throw ParseError("no such row");
  };
}

TEST_F(Framework, AQuestionThatGoesUnreadLetsItsOwnerGo) {
  struct Owner : Held {
    explicit Owner(bool& left) : gone(left) {}
    ~Owner() override { gone = true; }
    void Answer() {}
    bool& gone;
  };
  bool gone = false;
  Shared<Owner> owner = MakeHeld<Owner>(gone);
  auto* question = KeldDialog::CreateChoice(KeldGameUtils::GetKXTalks("30049"), "否", "是",
                                            {owner.get(), &Owner::Answer}, {});
  owner = nullptr;
  EXPECT_FALSE(gone);
  question->KillSelf();
  Frames(2);
  EXPECT_TRUE(gone);
}

TEST_F(Framework, AFailingCallbackLeavesNoTalkWaiting) {
  int runs = 0;
  UI::CreatKeldDialog({KeldNpcTalkStruct("一", "1", "金不换", "8071")}, Failing(runs));
  Ref<KeldDialog> first = KeldDialog::Me;
  UI::CreatKeldDialog({KeldNpcTalkStruct("二", "2", "洛汀", "8070")}, Note("second"));
  Ref<KeldDialog> second = KeldDialog::Me;
  for (int i = 0; i < 2; ++i) Touch(first.Get());
  EXPECT_FALSE(first);
  ASSERT_TRUE(second->object()->Visible());
  for (int i = 0; i < 2; ++i) Touch(second.Get());
  EXPECT_EQ(log, "second ");

  auto* chat = UI::CreatNpcChat(KeldNpcTalkStruct("三", "", "沈棠", "8069"), Failing(runs));
  chat->ForceTalkEnd();
  chat->GetClosBtn()->Get<Button>()->Press();
  EXPECT_EQ(runs, 2);
  EXPECT_TRUE(UI::IsUIEmpty());
  EXPECT_FALSE(clock->paused);
}

TEST_F(Framework, AFailingCallbackLeavesNoBoxMessageOrCurtainOpen) {
  int runs = 0;
  UI::MessageBox("一", Failing(runs))->object()->Find<Button>("root/ConfirmBtn")->Press();
  EXPECT_TRUE(UI::IsUIEmpty());
  for (const char* answer : {"root/LeftBtn", "root/RightBtn"}) {
    UI::MessageBoxChoice("二", Failing(runs), Failing(runs))->object()->Find<Button>(answer)->Press();
    EXPECT_TRUE(UI::IsUIEmpty()) << answer;
  }
  UI::SystemMessageBox("三", Failing(runs));
  UI::SystemMessageBox("四", Note("next"));
  ConfirmSystemMessage();
  ConfirmSystemMessage();
  EXPECT_EQ(log, "next ");
  UI::CreatePanel<BlackPlotPanel>()->PlayFadeIn("五", Failing(runs));
  Seconds(5);
  EXPECT_EQ(runs, 5);
  EXPECT_TRUE(UI::IsUIEmpty());
  EXPECT_FALSE(clock->paused);
}

TEST_F(Framework, AFailingSceneCallbackLeavesNoLoadingCurtain) {
  int runs = 0;
  ExpectFault("no such row");
  auto failing = [&runs](GameSceneBase*) {
    ++runs;
    throw ParseError("no such row");
  };
  main->LoadSceneShowWhite<LandBattleScene>(failing, failing);
  UI::SystemMessageBox("换景之后");
  Seconds(3);
  EXPECT_EQ(runs, 2);
  BySight::Tap("root/ConfirmBtn");
  EXPECT_FALSE(UI::CheckPanel<KeldSystemHintPanel>());
}

TEST_F(Framework, AButtonSoundsUnderTheFinger) {
  const std::string click = main->soundMgr->GetClip(SoundKey::Button);
  ASSERT_GT(Sound::Length(click), 0);
  Button* confirm = UI::MessageBox("一")->object()->Find<Button>("root/ConfirmBtn");
  Seconds(1);
  ASSERT_FALSE(Sound::Playing(click));
  std::vector<RawInput> finger{{RawInput::Down, Canvas::ScreenPoint(confirm->object()), ""}};
  passes::Input(finger);
  EXPECT_TRUE(Sound::Playing(click));
}

TEST_F(Framework, TheCurtainTakesFourAndAHalfSeconds) {
  UI::CreatePanel<BlackPlotPanel>()->PlayFadeIn("三百年前。", Note("black"));
  Seconds(4.4f);
  EXPECT_EQ(log, "");
  Seconds(0.3f);
  EXPECT_EQ(log, "black ");
  EXPECT_FALSE(UI::CheckPanel<BlackPlotPanel>());
  EXPECT_FALSE(clock->paused);
}

TEST_F(Framework, OnlyWideAndVeryTallScreensGetTheBlackFrame) {
  UIManager::GetPanel("BlackBorder")->Kill();  // the one from the start
  const Vector2 before = Window::Pixels();
  const struct {
    int height;
    bool wide, framed;
  } cases[] = {{2400, false, false}, {2520, false, true}, {2400, true, true}};
  for (const auto& c : cases) {
    Window::SetPixels(1080, c.height);
    main->IsChangeCanvesModel = c.wide;
    UI::CheckCanvasMod(UI::GetSceneUIRoot());
    EXPECT_EQ(UIManager::GetPanel("BlackBorder") != nullptr, c.framed) << c.height;
    if (c.framed) UIManager::GetPanel("BlackBorder")->Kill();
  }
  Window::SetPixels(static_cast<int>(before.x), static_cast<int>(before.y));
}

TEST_F(Framework, AFrameThatLacksADialHidesTheOther) {
  ExpectFault("has no \"right/dial\"");
  Object* frame = Object::Make("Frame", UI::GetSceneUIRoot());
  Object* dial = Object::Make("dial", Object::Make("left", frame));
  frame->Add<BlackBorder>();
  EXPECT_FALSE(dial->ActiveSelf());  // the screen has no room for it
}

// --- The first mode

TEST_F(Framework, FirstModeBoxesNeverStopTheClock) {
  auto* box = UIManager::MessageBox("存档已成功上传至服务器！", Note("confirmed"));
  ASSERT_TRUE(box);
  EXPECT_FALSE(clock->paused);
  EXPECT_EQ(UIManager::MessageBox("再"), nullptr);
  box->KillCallback = Note("gone");
  box->object()->Find<Button>("DetermineButton")->Press();
  EXPECT_EQ(log, "confirmed ");
  EXPECT_TRUE(UIManager::MessageBox("再"));
  Frames(1);
  EXPECT_EQ(log, "confirmed gone ");
  EXPECT_TRUE(UIManager::GetPanel("HintPanel")) << "the new one stays known";
  UIManager::GetPanel("HintPanel")->Kill();

  UIManager::ShowLoadingPanel(LoadingType::Transparent, "", Note("one"));
  UIManager::ShowLoadingPanel(LoadingType::AllBlack, "读取中", Note("two"));
  Frames(1);
  EXPECT_EQ(log, "confirmed gone one ");
  UIManager::KillLoadingPanel();
  Frames(1);
  EXPECT_EQ(log, "confirmed gone one two ");
}

TEST_F(Framework, AFirstModeBoxThatTakesTheOthersPlaceDoesNotFadeIn) {
  const auto alpha = [](const Component* box) {
    Frames(1);
    const auto* group = box->object()->Get<AlphaGroup>();
    return group ? group->Alpha() : 1;
  };
  Frames(1);  // the splash has gone
  auto* question = UIManager::MessageBoxChoice("造吗", [] { UIManager::MessageBox("材料不足"); });
  EXPECT_EQ(question->object()->Get<AlphaGroup>()->Alpha(), 0);  // a frame may be drawn before its first step
  EXPECT_LT(alpha(question), 0.5f);
  Frames(20);
  EXPECT_EQ(alpha(question), 1);
  question->object()->Find<Button>("DetermineButton")->Press();
  EXPECT_EQ(alpha(UIManager::GetPanel("HintPanel")), 1);
}

TEST(SceneUI, EventsShowOneAtATimeAndDepthLeavesTheHomePage) {
  struct Home : SeaSceneUIBase {
    void ExitHomePage() override { log += "out "; }
    void ReturnHomePage() override { log += "home "; }
    std::string log;
  };
  auto home = MakeHeld<Home>();
  std::vector<SimpleCallback> ends;
  for (int i = 0; i < 3; ++i) home->AddUIEvent([&](SimpleCallback end) { ends.push_back(end); });
  EXPECT_EQ(ends.size(), 1u);
  ends[0]();
  EXPECT_EQ(ends.size(), 2u);
  ends[1](), ends[2]();
  home->ReduceDeepth();
  home->AddDeepth();
  home->AddDeepth();
  home->ReduceDeepth();
  home->ReduceDeepth();
  EXPECT_EQ(home->log, "home out out out home ");
}

// --- Rules are tested without a screen

TEST(WithoutAScreen, CallsAreNotedAndTheFirstAnswerIsTaken) {
  std::string log;
  auto note = [&](const char* what) { return SimpleCallback([&log, what] { log += what; }); };
  UI::Notes.clear();
  UI::FloatingHint("木材不足");
  EXPECT_EQ(UI::MessageBoxChoice("卖掉吗", note("yes "), note("no ")), nullptr);
  UI::SystemMessageBox("网络错误", note("ok "));
  UI::CreatKeldDialog({KeldNpcTalkStruct("你好", "", "", "")}, note("heard "));
  EXPECT_EQ(UI::CreatePanel<MaskPanel>(), nullptr);
  EXPECT_EQ(log, "yes ok heard ");
  EXPECT_EQ(UI::Notes,
            (std::vector<std::string>{"hint: 木材不足", "choice: 卖掉吗", "system message: 网络错误",
                                      "talk: 你好", "panel: MaskPanel"}));
  UI::Notes.clear();
}

}  // namespace
