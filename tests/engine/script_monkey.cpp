#include <ctime>

#include "engine/script/Monkey.h"
#include "engine/script/Seen.h"
#include "engine/ui/Hit.h"
#include "ui_fixture.h"

class MonkeyTest : public UiTest {
 protected:
  static std::string DeadEndAfter(double seconds) {
    Monkey monkey(seconds, 1);
    while (!monkey.IsDone() && monkey.DeadEnd().empty()) {
      std::vector<RawInput> events;
      monkey.Play(events);
      Send(events);
      Loop::Frame(0.1f);
    }
    Up({});  // he may have stopped with a finger on the screen
    return monkey.DeadEnd();
  }
  Object* Panel() {
    return Screen(
        "/back: {color: white, anchor: fill}\n/Idle: {color: white, size: 90, at: [0, 200], button: true}\n"
        "/Farewell: {color: white, size: 300, at: [0, -300], button: true}\n");
  }
};

TEST_F(MonkeyTest, GivesUpBeforeAScreenThatLeadsNowhereAndLeavesAloneWhatIsSpared) {
  Object* panel = Panel();
  int idle = 0, farewells = 0;
  panel->Find<Button>("Idle")->OnClick([&] { ++idle; });
  panel->Find<Button>("Farewell")->OnClick([&] { ++farewells; });
  Monkey::Spare("Test/Farewell");
  EXPECT_NE(DeadEndAfter(60).find("led away from Test"), std::string::npos);
  EXPECT_GT(idle, 50);
  EXPECT_EQ(farewells, 0);
}

TEST_F(MonkeyTest, GoesOnWhileScreensChangeButNotForEverInAWatchedState) {
  Object* panel = Panel();
  panel->Find<Button>("Idle")->OnClick([panel] {
    Object* back = panel->Find("back");
    back->SetActive(!back->ActiveSelf());
  });
  static bool isBecalmed;
  Monkey::Watch("becalmed", [] { return isBecalmed; });
  EXPECT_EQ(DeadEndAfter(Monkey::LongestState + 5), "");
  isBecalmed = true;
  EXPECT_TRUE(DeadEndAfter(Monkey::LongestState).starts_with("becalmed"));
  isBecalmed = false;
}

// Hours are played in seconds only as long as he does not ask of every widget whether a finger reaches it.
TEST_F(MonkeyTest, IsQuickHoweverManyWidgetsThereAre) {
  constexpr int Touches = 30;
  std::string crowd;
  for (int i = 0; i < 600; ++i)
    crowd += Format("/b{0}: {color: white, size: 20, at: [{1}, {2}], button: true}\n", i, i % 30 * 22 - 330,
                    i / 30 * 22 - 220);
  Screen(crowd);
  Loop::Frame();
  std::clock_t asking = -std::clock(), playing = 0;
  for (Object* widget : Seen::Widgets()) Hit::First(Seen::Middle(widget));
  asking += std::clock();
  Monkey monkey(1e6, 1);
  for (int touches = 0; touches < Touches; Loop::Frame(0.1f)) {
    std::vector<RawInput> events;
    playing -= std::clock();
    monkey.Play(events);
    playing += std::clock();
    touches += !events.empty() && events[0].kind == RawInput::Down;
  }
  EXPECT_LT(playing / Touches, asking / 4);
}
