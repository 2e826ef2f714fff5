// Screens of the login and the account, with their real templates.
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "fixtures/game_screen.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/channels/KeldDebugLogin.h"
#include "net/screens/KeldLoginSelectPanel.h"
#include "net/screens/KeldNoticePanel.h"
#include "net/screens/LoginPanel.h"
#include "net/screens/SelectModPanel.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

class LoginScreens : public GameScreen {};

TEST_F(LoginScreens, ANoticeShowsItsFirstThousandCharacters) {
  std::string text;
  for (int i = 0; i < 1200; ++i) text += "海";
  auto* panel = UI::CreatePanel<KeldNoticePanel>();
  panel->Init("告示", text, {});
  const char* notice = "root/Popup/InfoArea/Mask/TextArea/Notice";
  EXPECT_EQ(CharCount(Shown(panel->object(), notice)), 1000);
  EXPECT_FALSE(panel->object()->Find("root/Popup/InfoArea/Mask/None")->ActiveSelf());
  panel->Init("告示", "", {});
  EXPECT_EQ(Shown(panel->object(), notice), "");
  EXPECT_EQ(Shown(panel->object(), "root/Popup/InfoArea/Mask/TextArea/NoticeTitle"), "");
  EXPECT_TRUE(panel->object()->Find("root/Popup/InfoArea/Mask/None")->ActiveSelf());
}

TEST_F(LoginScreens, TheChoiceOfTheGameIsLockedWhileItsPictureMoves) {
  auto* panel = UI::CreatePanel<SelectModPanel>();
  int sea = 0;
  panel->ModSeaCb = [&] { ++sea; };
  Button* confirm = panel->object()->Find("root/GameStartBtn")->Get<Button>();
  panel->ChangeSelectMod(KeldSelectMod::ModKeld);  // already chosen
  EXPECT_TRUE(confirm->Interactable());
  panel->ChangeSelectMod(KeldSelectMod::ModSea);
  EXPECT_FALSE(confirm->Interactable());
  Seconds(0.5f);
  EXPECT_TRUE(confirm->Interactable());
  confirm->Press();
  EXPECT_EQ(sea, 1);
}

TEST_F(LoginScreens, TheFirstModesGameBeginsOnlyFromItsMenu) {
  auto* panel = StagioUtils::CreateObjBinding<LoginPanel>("Prefab/UI/Panel/LoginPanel");
  for (const char* button : {"GameStartBtn", "LoadSaveBtn"}) EXPECT_FALSE(On(panel->object(), button));
  panel->ShowGameMenu();  // the notice has been read
  for (const char* button : {"GameStartBtn", "LoadSaveBtn"}) EXPECT_TRUE(On(panel->object(), button));
}

TEST_F(LoginScreens, TheMenuTellsWhereTheSavedGameIs) {
  KeldSaveMgr::RefreshMini(
      Json::Parse(R"({"port": "0", "sea": "8005", "mtask": "20001", "date": "300年1月6日"})"));
  auto* panel = UI::CreatePanel<KeldLoginSelectPanel>();
  panel->ShowLoadGame({});
  const std::string info = "root/Save/Auto/AutoSave/InfoArea/";
  EXPECT_EQ(Shown(panel->object(), (info + "Location/Text").c_str()), "无");
  EXPECT_EQ(Shown(panel->object(), (info + "Sea/Text").c_str()), "归灯海");
  EXPECT_EQ(Shown(panel->object(), "root/GameBtn/Text"), "继续冒险");
}

// The typed account is id and name at once, and is offered again.
TEST_F(LoginScreens, ADebugLoginRemembersItsAccount) {
  Ref<KeldDebugLogin> login = KeldDebugLogin::CreatMe({});
  login->object()->Find<Button>("LoginBtn")->Press();
  EXPECT_TRUE(login) << "without an account";
  login->object()->Find<InputField>("Input")->SetText("tester");
  login->object()->Find<Button>("LoginBtn")->Press();
  EXPECT_FALSE(login);
  EXPECT_EQ(KeldDebugLogin::CreatMe({})->object()->Find<InputField>("Input")->GetText(), "tester");
}

}  // namespace
