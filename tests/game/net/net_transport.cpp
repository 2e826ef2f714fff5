// The transport of both modes: what it sends, and what it makes of good and bad replies. Boxes are noted and
// confirmed by themselves, as there is no screen.
#include <sys/wait.h>

#include <algorithm>
#include <csignal>
#include <fstream>
#include <iterator>

#include "../../engine/scene_fixture.h"
#include "../../engine/talker.h"
#include "core/values/DataProcess.h"
#include "engine/base/Number.h"
#include "engine/scene/Scenes.h"
#include "engine/service/Settings.h"
#include "fixtures/kept.h"
#include "net/channels/WeChatManager.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/LocalServer.h"
#include "net/transport/MessageMgr.h"
#include "net/transport/NetLog.h"
#include "net/transport/NetMessager.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/HintPanel.h"

using namespace KeldSea;

namespace {

std::string Reply(const std::string& code, const std::string& data = {}) {
  Json inner = data.empty() ? Json(0) : Json(DataProcess::NetEncryptData(data));
  return Talker::Ok(Json::Object({{"code", Json::Object({{"code", code}})}, {"data", inner}}).Write());
}

std::string Unescape(const std::string& text) {
  std::string plain;
  for (size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '%')
      plain += static_cast<char>(std::stoi(text.substr(i + 1, 2), nullptr, 16)), i += 2;
    else
      plain += text[i];
  }
  return plain;
}

// What the server found in the form.
Json Heard(const Talker& talker, size_t which = 0) {
  const std::string& request = talker.heard.at(which);
  return Json::Parse(
      DataProcess::NetDecryptData(Unescape(request.substr(request.find("\r\n\r\ndata=") + 9))));
}

class Transport : public SceneTest {
 protected:
  void SetUp() override {
    Loop::OpenForTest("build/assets");
    ClearLogErrors();
    net = Object::Make("net")->Add<NetMessager>();
    KeldNetMgr make(net->object());
    NetMessager::GAMEMODE = NetMessager::MOD_KELD;
    KeldUIManager::Notes.clear();
  }
  void TearDown() override {
    NetMessager::SER_URL.clear();
    KeldUIManager::Notes.clear();
    SceneTest::TearDown();
  }
  HttpCallback Said() {
    return
        [this](const std::string& code, const Json& data) { answers.push_back(code + " " + data.Write()); };
  }
  SimpleCallback Failed() {
    return [this] { answers.push_back("failed"); };
  }
  // One request of the second mode, answered so.
  Story Ask(const std::string& path, const std::string& reply) {
    Talker talker({reply});
    NetMessager::SER_URL = talker.address;
    answers.clear();
    KeldUIManager::Notes.clear();
    net->SendNetMsg(path, Json::Object(), Said(), Failed());
    Loop::Frame();
    return answers;
  }
  NetMessager* net = nullptr;
  Story answers;
};

TEST_F(Transport, SendsWhatEachKindOfRequestHolds) {
  std::string place = R"({"srv": {"ip": "127.0.0.1", "port": 5}, "notice": "n"})";
  Talker talker({Reply("100", place), Reply("100"), Reply("100", R"({"time": "2023-7-15-9-5-30"})")});
  Settings::SetString("EntranceUrl", talker.address);
  std::string found;
  KeldNetMgr::GetEntrence(
      [&](bool ok, const std::string& notice) { found = (ok ? "found " : "not ") + notice; }, "KELD");
  Loop::Frame();
  EXPECT_EQ(found, "found n");
  EXPECT_EQ(NetMessager::SER_URL, "http://127.0.0.1:5/");
  EXPECT_EQ(Heard(talker).Write(), R"({"uch":2,"chid":"PUB","mod":"KELD"})");
  EXPECT_TRUE(talker.heard[0].starts_with("POST /Enter "));

  NetMessager::SER_URL = talker.address;
  net->SendNetMsg("debug/", Json::Object({{"version", "old"}, {"uid", "x"}}));
  Loop::Frame();
  EXPECT_EQ(Heard(talker, 1).Write(), R"({"version":"1.0.0","uid":"x"})");
  KeldNetMgr::SyncBattleClock({});
  Loop::Frame();
  EXPECT_EQ(Heard(talker, 2).Write(), "{}");
}

TEST_F(Transport, RepliesReachTheCallerAsCodeAndData) {
  EXPECT_EQ(Ask("info/mail", Reply("600")), Story{"600 0"});
  EXPECT_EQ(Ask("info/mail", Reply("100", R"({"mail":[]})")), Story{R"(100 {"mail":[]})"});
  EXPECT_EQ(Ask("info/mail", Talker::Ok(R"({"code": {"code": 100}, "data": 0})")), Story{"100 0"});
  EXPECT_EQ(Ask("info/mail", Reply("114")), Story());
  EXPECT_EQ(KeldUIManager::Notes, Story{"system message: 当前版本号过低，请下载最新版本！"});
}

TEST_F(Transport, WhatIsNoReplyCountsAsAFailureOfTheNetwork) {
  std::string load = R"({"mini":"{}","save":"{}","anti":"{}","startdate":"2024-1-1-0-0-0","roles":{}})";
  EXPECT_EQ(Ask("login/load", Reply("100", load)).size(), 1u);
  const std::string bad[] = {
      "",
      "HTTP/1.1 500 Oops\r\nContent-Length: 0\r\n\r\n",
      "HTTP/1.1 200 OK\r\nContent-Length: 900\r\n\r\n{\"code\":",
      Talker::Ok("<html>hotel wifi</html>"),
      Talker::Ok("[]"),
      Talker::Ok("{}"),
      Talker::Ok(R"({"code": {"code": "100"}, "data": "bm9uc2Vuc2U="})"),
      Reply("100", "not json"),
      Reply("100"),
      Reply("100", R"({"mini":"{}","save":"{","anti":"{}","startdate":"2024-1-1-0-0-0","roles":{}})"),
      Reply("100", R"({"mini":"{}","save":"{}","anti":"{}","startdate":"soon","roles":{}})"),
  };
  for (auto& reply : bad) {
    EXPECT_EQ(Ask("login/load", reply), Story{"failed"}) << reply;
    EXPECT_EQ(KeldUIManager::Notes, Story{"system message: 网络连接失败！"}) << reply;
  }
  EXPECT_EQ(Ask("account/checkreg", Reply("602", R"({"timestr":"2024-1-1-0-0-0"})")).size(), 1u);
  EXPECT_EQ(Ask("coin/exchange", Reply("602")), Story{"602 0"});
  Ask("account/checkreg", Reply("602"));
  EXPECT_EQ(KeldUIManager::Notes, Story{"system message: 网络连接失败！"}) << "too early, but since when?";
  Talker talker({Talker::Ok("nonsense")});
  NetMessager::SER_URL = talker.address;
  answers.clear();
  KeldUIManager::Notes.clear();
  KeldNetMgr::SyncBattleClock(Said());
  Loop::Frame();
  EXPECT_EQ(answers.size(), 1u) << "the clock is told";
  EXPECT_TRUE(KeldUIManager::Notes.empty()) << "the player is not";
}

TEST_F(Transport, OnlyLoginSaveAndLoadFailSoftlyInTheSecondMode) {
  for (const char* path : {"login/", "login/save", "login/load"})
    EXPECT_TRUE(NetMessager::CheckAPIWhiteLs(path));
  EXPECT_FALSE(NetMessager::CheckAPIWhiteLs("info/mailread"));
  EXPECT_FALSE(NetMessager::CheckAPIWhiteLs("login/new"));
  NetMessager::GAMEMODE = NetMessager::MOD_SEA;
  EXPECT_TRUE(NetMessager::CheckAPIWhiteLs("info/mailread"));
  NetMessager::SER_URL.clear();
  net->SendNetMsg("login/", Json::Object(), Said(), Failed());
  Loop::Frame();
  EXPECT_TRUE(answers.empty()) << "before the entrance has answered nothing is sent";
}

// The pids of this process's children.
std::vector<int> Children() {
  std::ifstream list("/proc/self/task/" + std::to_string(getpid()) + "/children");
  return {std::istream_iterator<int>(list), {}};
}

TEST_F(Transport, TheComputersOwnServerComesBackWithItsAccounts) {
  std::string gid;
  auto login = [&] {
    KeldNetMgr::NetLogin("ann", "安",
                         [&](auto&, const Json& data) { gid = data["player"]["gid"].AsString(); }, {});
    Loop::Frame();
    return std::exchange(gid, "");
  };
  KeldNetMgr::GetEntrence({}, "KELD");
  Loop::Frame();
  std::string first = login();
  EXPECT_NE(first, "");
  for (auto whenOneEnds : {SIG_IGN, SIG_DFL}) {  // who starts the game may have it ignored
    signal(SIGCHLD, whenOneEnds);
    ASSERT_EQ(Children().size(), 1u);
    int server = Children()[0];
    kill(server, SIGKILL);
    siginfo_t ended;
    waitid(P_PID, static_cast<id_t>(server), &ended, WEXITED | WNOWAIT);
    {
      Talker other({Reply("100")}, ParseInt(Split(Split(NetMessager::SER_URL, ':')[2], '/')[0]));
      answers.clear();
      net->SendNetMsg("login/save", Json::Object(), Said(), Failed());
      Loop::Frame();
      EXPECT_EQ(answers, Story{"failed"}) << "somebody else has the port, and would confirm any save";
    }
    EXPECT_EQ(login(), first);
  }
  LocalServer::Stop();
  EXPECT_TRUE(Children().empty());
}

TEST_F(Transport, AWeChatUserIsLoggedIntoTheChosenGame) {
  ExpectFault("GameMain");  // the refused login leads back to a login scene, which is not here
  Kept sid(NetMessager::SID);
  for (const char* mode : {NetMessager::MOD_KELD, NetMessager::MOD_SEA}) {
    Talker talker({Reply("600")});
    NetMessager::SER_URL = talker.address;
    NetMessager::GAMEMODE = mode;
    WeChatManager::RefreshLoginToken("secret");
    WeChatManager::LoginSuccess(R"({"openid": "wx1", "nickname": "安", "city": "x"})");
    Loop::Frame();
    Json body = Heard(talker);
    EXPECT_EQ(body["uid"].AsString() + body["sid"].AsString() + body["name"].AsString(), "wx1WeChat安")
        << mode;
  }
  EXPECT_EQ(Settings::GetString("wxToken"), "secret");
  WeChatManager::LoginFail("7", "请重新授权");
  EXPECT_FALSE(Settings::Has("wxToken"));
}

TEST_F(Transport, AUserThatCannotBeReadIsTold) {
  WeChatManager::LoginSuccess("{\"openid\": ");
  EXPECT_TRUE(LogErrors().at(0).starts_with("未知原因导致登陆失败")) << LogErrors()[0];
  auto tops = Scenes::Tops();
  EXPECT_TRUE(std::any_of(tops.begin(), tops.end(), [](Object* top) { return top->GetBelow<HintPanel>(); }));
}

TEST(NetLogTest, HidesWhoPlaysAndCutsLongTexts) {
  Json body =
      Json::Object({{"uid", "secret"},
                    {"data", R"({"player":{"name":"secret","gid":"7"}})"},
                    {"list", Json::Array({Json::Object({{"openid", "secret"}, {"nickname", "secret"}})})},
                    {"save", std::string(5000, 's')}});
  std::string line = NetLog::Masked(body).Write();
  EXPECT_EQ(line.find("secret"), std::string::npos) << line;
  EXPECT_NE(line.find("gid"), std::string::npos);
  EXPECT_LT(line.size(), 600u);
}

}  // namespace
