#include "engine/script/Monkey.h"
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
  EXPECT_TRUE(DeadEndAfter(60).starts_with("becalmed"));
  isBecalmed = false;
}
