// The local game server, asked as the game asks it: over HTTP, enciphered.
#include "Server.h"

#include <gtest/gtest.h>
#include <httplib.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>
#include <fstream>

#include "Dates.h"
#include "engine/base/Number.h"
#include "engine/service/Cipher.h"

namespace fs = std::filesystem;

namespace {

const char* const Key = "0123456789abcdef";

class ServerTest : public ::testing::Test {
 protected:
  ServerTest() {
    char name[] = "/tmp/keldsea-server-XXXXXX";
    folder = mkdtemp(name);
    std::ofstream(folder + "/kxsailor.json") << R"({"8001": {"id": "8001"}, "8069": {"id": "8069"}})";
  }
  ~ServerTest() override { fs::remove_all(folder); }

  void Open() {
    server = std::make_unique<Server>(ServerOptions{folder, folder + "/kxsailor.json", Key, 0, true});
    keld = Enter("KELD");
    sea = Enter("SEA");
  }
  // Where a mode's paths lie, as the game puts it together.
  std::string Enter(const std::string& mode) {
    Json place =
        Ask("", "Enter", Json::Object({{"uch", 2}, {"chid", "PUB"}, {"mod", mode}}).Write())["data"]["srv"];
    std::string address = place["ip"].AsString() + ":" + place["port"].AsString() + "/";
    return address.substr(address.find('/') + 1);
  }

  // The reply as the game reads it: "code" a text, "data" deciphered.
  Json Ask(const std::string& mode, const std::string& path, const std::string& request) {
    std::string data = Cipher::Encrypt(request, Key);
    for (size_t at; (at = data.find('+')) != std::string::npos;) data.replace(at, 1, "%2B");
    return AskRaw(mode, path, "data=" + data);
  }
  Json AskRaw(const std::string& mode, const std::string& path, const std::string& body) {
    httplib::Client client("127.0.0.1", server->Port());
    auto result =
        client.Post("/" + mode + path, {{"Game-Date", date}}, body, "application/x-www-form-urlencoded");
    if (!result) return "no answer";
    Json reply = Json::Parse(result->body);
    std::string data;
    if (reply["data"].kind() == Json::Kind::String && Cipher::Decrypt(reply["data"].AsString(), Key, data))
      reply["data"] = Json::Parse(data);
    reply["code"] = reply["code"]["code"].AsString();
    return reply;
  }
  Json AskOnFullDisk(const std::string& mode, const std::string& path, const std::string& request) {
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    getrlimit(RLIMIT_FSIZE, &limit);
    const rlimit full{1, limit.rlim_max};
    setrlimit(RLIMIT_FSIZE, &full);
    const Json reply = Ask(mode, path, request);
    setrlimit(RLIMIT_FSIZE, &limit);
    return reply;
  }
  std::string Code(const std::string& path, const std::string& request) {
    return Ask(keld, path, request)["code"].AsString();
  }

  static std::string SaveRequest(const std::string& port, int carrots = 0) {
    Json roles = Json::Object({{"carrot", carrots}, {"allrole", Json::Array()}});
    return Json::Object({{"uid", "ann"},
                         {"sid", "EDITOR"},
                         {"mini", Json::Object({{"port", port}}).Write()},
                         {"save", Json::Object({{"curpos", port}}).Write()},
                         {"anti", Json::Object({{"at", port}}).Write()},
                         {"prdata", roles}})
        .Write();
  }
  void LogIn() {
    Open();
    ASSERT_EQ(Code("login/", Ann), "100");
  }

  static constexpr const char* Ann =
      R"({"uid": "ann", "sid": "EDITOR", "name": "安", "uch": "2", "version": "1"})";
  std::string folder, date = "2026-5-1-8-0-0";
  std::unique_ptr<Server> server;
  std::string keld, sea;
};

TEST_F(ServerTest, NewPlayerSavesAndContinuesAfterARestartOfTheServer) {
  Open();
  Json login = Ask(keld, "login/", Ann)["data"];
  EXPECT_EQ(login["player"]["name"], "安");
  EXPECT_EQ(login["player"]["tags"].Count(), 0u);
  EXPECT_EQ(login["minisave"], "{}");
  EXPECT_EQ(login["regdate"], date);

  date = "2026-5-1-9-0-0";
  Json start = Ask(keld, "login/new", R"({"uid": "ann"})")["data"];
  EXPECT_EQ(start["startdate"], date);
  EXPECT_EQ(start["roles"]["allrole"].Write(),
            R"([{"cid":"8001","num":0,"own":0},{"cid":"8069","num":0,"own":0}])");

  EXPECT_EQ(Code("login/save", SaveRequest("7015", 12)), "100");
  server.reset();
  Open();
  EXPECT_EQ(Ask(keld, "login/", Ann)["data"]["minisave"], R"({"port":"7015"})");
  Json load = Ask(keld, "login/load", R"({"uid": "ann", "sid": "EDITOR"})")["data"];
  EXPECT_EQ(load["save"], R"({"curpos":"7015"})");
  EXPECT_EQ(load["anti"], R"({"at":"7015"})");
  EXPECT_EQ(load["roles"]["carrot"], 12);
  EXPECT_EQ(load["roles"]["allrole"], start["roles"]["allrole"]) << "the save's collection was older";
  EXPECT_EQ(load["startdate"], date);
  EXPECT_EQ(Code("login/new", R"({"uid": "ann"})"), "600") << "a new game never replaces a save";
}

TEST_F(ServerTest, ABodyInChunksEndsAtTheLimitToo) {
  Open();
  std::signal(SIGPIPE, SIG_IGN);
  const std::string megabyte(1 << 20, 'x');
  int sent = 0;
  auto result = httplib::Client("127.0.0.1", server->Port())
                    .Post(
                        "/x",
                        [&](size_t, httplib::DataSink& sink) {
                          if (++sent == 200) sink.done();
                          return sent == 200 || sink.write(megabyte.data(), megabyte.size());
                        },
                        "text/plain");
  EXPECT_TRUE(!result || result->status >= 400);
  EXPECT_EQ(Enter("KELD"), keld);
}

TEST_F(ServerTest, NonsenseIsRefusedAndChangesNothing) {
  LogIn();
  ASSERT_EQ(Code("login/save", SaveRequest("7015")), "100");
  const Json before = Ask(keld, "login/load", Ann);
  auto changed = [](const char* member, const Json& value) {
    Json request = Json::Parse(SaveRequest("7017"));
    request[member] = value;
    return request.Write();
  };
  struct {
    std::string path, request, code;
  } cases[] = {
      {"login/save", changed("uid", "bob"), "600"},
      {"login/save", changed("uid", 7), "600"},
      {"login/save", changed("sid", "TapTap"), "600"},
      {"login/save", changed("save", "{\"curpos\":"), "606"},
      {"login/save", changed("save", Json::Object()), "600"},
      {"login/save", changed("mini", "[]"), "606"},
      {"login/save", changed("mini", R"({"time": 1e999})"), "600"},
      {"login/save", changed("prdata", "x"), "606"},
      {"login/load", R"({"uid": "bob", "sid": "EDITOR"})", "600"},
      {"login/", R"({"uid": "", "sid": "EDITOR", "name": "x"})", "600"},
      {"login/", R"({"uid": ")" + std::string(1000, 'x') + R"(", "sid": "EDITOR", "name": "x"})", "600"},
      {"login/nothing", "{}", "600"},
      {"login/load", "[1, 2]", "600"},
      {"VerifyId/", R"({"idnum": "12345", "name": "安"})", "600"},
      {"VerifyId/", R"({"idnum": "11010519491231002X", "name": "安"})", "100"},
  };
  for (auto& c : cases)
    EXPECT_EQ(Code(c.path, c.request), c.code) << c.path << " " << c.request.substr(0, 100);
  for (const char* body : {"", "data=", "data=AAAA", "data=%zz", "date=x", "data=x&data=y"})
    EXPECT_EQ(AskRaw(keld, "login/load", body)["code"], "600") << body;
  EXPECT_EQ(Ask(keld, "login/load", Ann), before);
}

TEST_F(ServerTest, AccountsCloseAndGamesRestartAfterFiveDays) {
  LogIn();
  Ask(keld, "login/new", R"({"uid": "ann"})");
  ASSERT_EQ(Code("login/save", SaveRequest("7015", 5)), "100");
  date = "2026-5-6-7-59-59";
  for (const char* path : {"account/checkreg", "account/delete", "account/checkreborn", "account/reborn"})
    EXPECT_EQ(Code(path, R"({"uid": "ann"})"), "602") << path;
  date = "2026-5-6-8-0-0";
  Json check = Ask(keld, "account/checkreborn", R"({"uid": "ann"})");
  EXPECT_EQ(check["code"], "100");
  EXPECT_EQ(check["data"]["timestr"], "2026-5-1-8-0-0");
  EXPECT_EQ(Code("account/reborn", R"({"uid": "ann"})"), "100");
  EXPECT_EQ(Ask(keld, "login/", Ann)["data"]["minisave"], "{}");
  EXPECT_EQ(Ask(keld, "login/new", R"({"uid": "ann"})")["data"]["roles"]["carrot"], 5)
      << "the collection stays";
  EXPECT_EQ(Code("account/delete", R"({"uid": "ann"})"), "100");
  EXPECT_EQ(Code("account/checkreg", R"({"uid": "ann"})"), "600") << "nobody has that name";
}

// A clock that went back would let all that takes time stand still.
TEST(ServerDate, IsTheSameWhereverTheComputerIs) {
  const std::string before = DateNow();
  for (const char* zone : {"CET-1CEST", "NZST-12NZDT", "PST8PDT"}) {
    setenv("TZ", zone, 1), tzset();
    const long long passed = SecondsBetween(before, DateNow());
    EXPECT_TRUE(passed >= 0 && passed < 60) << zone << ": " << passed;
  }
  unsetenv("TZ"), tzset();
}

TEST_F(ServerTest, AClockThatIsPutRightGoesOnFromTheNewestSave) {
  auto clock = [&] { return Ask(keld, "bclock/bclock", "{}")["data"]["time"].AsString(); };
  date = "2027-5-1-8-0-0";
  LogIn();
  Json save = Json::Parse(SaveRequest("7015"));
  save["mini"] = Json::Object({{"time", SecondsOf(date)}}).Write();
  EXPECT_EQ(Code("login/save", save.Write()), "100");
  server.reset();
  date = "2026-5-1-8-0-0";
  Open();
  EXPECT_EQ(clock(), "2027-5-1-8-0-0");
  date = "2026-5-1-8-0-5";
  EXPECT_EQ(clock(), "2027-5-1-8-0-5");
  server.reset();
  date = "2026-5-3-9-0-0";
  Open();
  EXPECT_EQ(clock(), "2027-5-3-9-0-0") << "only the first absence is lost";
}

TEST_F(ServerTest, AnAccountBegunWhileTheClockWasAheadClosesAfterFiveDaysToo) {
  auto startAt = [&](const char* now) {
    server.reset();
    date = now;
    LogIn();
  };
  startAt("2026-6-1-8-0-0");
  startAt("2026-5-2-8-0-0");
  EXPECT_EQ(Code("account/delete", Ann), "602");
  startAt("2026-5-7-8-0-0");
  EXPECT_EQ(Code("account/delete", Ann), "100");
  LogIn();  // another one, whose date alone tells the server's time
  startAt("2026-5-12-8-0-0");
  EXPECT_EQ(Code("account/delete", Ann), "100");
}

TEST_F(ServerTest, ItsClockGoesOnWhileTheDiskIsFull) {
  LogIn();
  date = "2026-4-1-8-0-0";
  EXPECT_EQ(AskOnFullDisk(keld, "bclock/bclock", "{}")["data"]["time"], "2026-5-1-8-0-0");
  EXPECT_EQ(Store(folder).ClockAhead(), 0) << "it was not full";
}

TEST_F(ServerTest, WhoCannotLogInForAFullDiskIsSentToTheFolder) {
  Open();
  EXPECT_EQ(AskOnFullDisk(keld, "login/", Ann)["code"], "607");
  EXPECT_EQ(Code("login/", Ann), "100");
}

TEST_F(ServerTest, AMailIsReadOnce) {
  LogIn();
  {
    Store store(folder);  // as the command does, while the server runs
    store.PutMail(*store.Find(Mode::Keld, "ann"), "奖励", "收下吧", R"({"1014": 50})");
  }
  Json mail = Ask(keld, "login/", Ann)["data"]["player"]["mail"][0];
  EXPECT_EQ(mail["item"], R"({"1014": 50})");
  std::string read = Json::Object({{"uid", "ann"}, {"mid", mail["_id"]}}).Write();
  Json reply = Ask(keld, "info/mailread", read);
  EXPECT_EQ(reply["data"]["read"]["title"], "奖励");
  EXPECT_EQ(reply["data"]["mail"].Count(), 0u);
  EXPECT_EQ(Code("info/mailread", read), "600") << "or its reward could be taken again";

  auto mails = [&] { return Ask(keld, "login/", Ann)["data"]["player"]["mail"].Count(); };
  EXPECT_EQ(mails(), 1u) << "no save has taken in its reward";
  EXPECT_EQ(Code("info/mailread", read), "100");
  EXPECT_EQ(Code("login/save", SaveRequest("7015")), "100");
  EXPECT_EQ(mails(), 0u);
}

TEST_F(ServerTest, GoldCarrotsBecomeCarrots) {
  LogIn();
  std::string record = Json::Parse(SaveRequest("7015", 40)).Write();
  std::string request = Json::Object({{"uid", "ann"}, {"save", record}}).Write();
  EXPECT_EQ(Code("coin/exchange", request), "600") << "without any";
  {
    Store store(folder);
    Account ann = *store.Find(Mode::Keld, "ann");
    ann.gold = 250;
    store.Update(ann);
  }
  Json reply = Ask(keld, "coin/exchange", request)["data"];
  EXPECT_EQ(reply["gcarrot"], 250);
  EXPECT_EQ(reply["prdata"]["carrot"], 290);
  EXPECT_EQ(Ask(keld, "login/load", Ann)["data"]["roles"]["carrot"], 290);
  EXPECT_EQ(Code("coin/exchange", request), "600");
}

TEST_F(ServerTest, TheFirstModeHasSixSlotsAndAccountsOfItsOwn) {
  LogIn();
  Json slots = Json::Parse(Ask(sea, "login/", Ann)["data"]["minisave"].AsString());
  ASSERT_EQ(slots.Keys(), (std::vector<std::string>{"0", "1", "2", "3", "4", "5"}));
  slots["3"]["data"]["port"] = "101";
  auto request = [&](int slot) {
    return Json::Object({{"uid", "ann"},
                         {"sid", "EDITOR"},
                         {"uch", "2"},
                         {"idx", slot},
                         {"mini", slots.Write()},
                         {"save", R"({"world":{}})"}})
        .Write();
  };
  for (int slot : {3, 5, 5, 5}) EXPECT_EQ(Ask(sea, "login/save", request(slot))["code"], "100");
  EXPECT_EQ(Ask(sea, "login/save", request(6))["code"], "600");
  EXPECT_EQ(Ask(sea, "login/load", request(3))["data"]["save"], R"({"world":{}})") << "whatever slot 5 keeps";
  EXPECT_EQ(Ask(sea, "login/load", request(2))["code"], "600");
  EXPECT_EQ(Code("login/load", Ann), "600") << "the second mode has no save yet";
}

// --- Faults. A child process is killed, or finds its disk full, in the middle of saving.

std::string Numbered(int n) {
  return Json::Object({{"n", n}, {"filler", std::string(300000, 'x')}}).Write();
}

void SaveForEver(const std::string& folder) {
  Store store(folder);
  Account ann = *store.Find(Mode::Keld, "ann");
  for (int n = 1;; ++n) {
    ann.mini = Json::Object({{"n", n}}).Write();
    store.PutSave(ann, {0, Numbered(n), "{}"});
  }
}

TEST_F(ServerTest, AKilledServerLeavesAWholeSave) {
  {
    Store store(folder);
    store.PutSave(store.Add(Mode::Keld, {.uid = "ann", .sid = "EDITOR", .mini = R"({"n":0})"}),
                  {0, Numbered(0), "{}"});
  }
  for (int round = 0; round < 5; ++round) {
    pid_t child = fork();
    if (child == 0) SaveForEver(folder);
    usleep(40000 + 7000 * round);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    Store store(folder);
    Account ann = *store.Find(Mode::Keld, "ann");
    auto save = store.GetSave(ann, 0);
    ASSERT_TRUE(save);
    EXPECT_EQ(Json::Parse(save->save)["n"], Json::Parse(ann.mini)["n"]);
  }
}

// In a server that is killed right after its save.
void SaveAndDie(const std::string& folder, int n, const char* first = "SELECT 1") {
  pid_t child = fork();
  if (child == 0) {
    Store store(folder);
    Database(folder + "/server.db").Run(first);
    store.PutSave(*store.Find(Mode::Keld, "ann"), {0, Numbered(n), "{}"});
    kill(getpid(), SIGKILL);
  }
  waitpid(child, nullptr, 0);
}

TEST_F(ServerTest, ACopyOfTheFileCanBePutBackAfterAKill) {
  LogIn();
  ASSERT_EQ(Code("login/save", SaveRequest("7015")), "100");
  server.reset();
  const std::string file = folder + "/server.db", copy = folder + "/copy.db";
  fs::copy_file(file, copy);
  SaveAndDie(folder, 1);
  fs::copy_file(copy, file, fs::copy_options::overwrite_existing);
  Open();
  EXPECT_EQ(Ask(keld, "login/load", Ann)["data"]["save"], R"({"curpos":"7015"})");
}

// Such as earlier versions left behind.
TEST_F(ServerTest, ASaveThatLiesOnlyInTheLogBesideTheFileIsFound) {
  LogIn();
  server.reset();
  const std::string log = folder + "/server.db-wal";
  SaveAndDie(folder, 1, "PRAGMA journal_mode = WAL");
  ASSERT_GT(fs::file_size(log), 300000u);
  Store store(folder);
  EXPECT_EQ(store.GetSave(*store.Find(Mode::Keld, "ann"), 0)->save, Numbered(1));
  EXPECT_FALSE(fs::exists(log));
}

TEST_F(ServerTest, AFileThatCanOnlyBeReadIsRefused) {
  LogIn();
  server.reset();
  fs::permissions(folder, fs::perms::all);
  fs::permissions(folder + "/server.db", fs::perms(0444));
  pid_t child = fork();
  if (child == 0) {
    if (getuid() == 0 && setuid(65534) != 0) _exit(2);  // root can write it all the same
    try {
      Store store(folder);
      _exit(1);
    } catch (const DatabaseError&) {
      _exit(0);
    }
  }
  int result = -1;
  waitpid(child, &result, 0);
  EXPECT_EQ(result, 0);
}

TEST_F(ServerTest, AFullDiskRefusesTheSaveAndKeepsTheLast) {
  {
    Store store(folder);
    store.PutSave(store.Add(Mode::Keld, {.uid = "ann", .sid = "EDITOR", .mini = "{}"}),
                  {0, Numbered(1), "{}"});
  }
  pid_t child = fork();
  if (child == 0) {
    signal(SIGXFSZ, SIG_IGN);
    rlimit limit{400000, 400000};
    setrlimit(RLIMIT_FSIZE, &limit);
    try {
      Store store(folder);
      store.PutSave(*store.Find(Mode::Keld, "ann"), {0, Numbered(2) + std::string(500000, ' '), "{}"});
      _exit(1);
    } catch (const DatabaseError&) {
      _exit(0);
    }
  }
  int result = -1;
  waitpid(child, &result, 0);
  EXPECT_EQ(result, 0) << "the failure is reported";
  Store store(folder);
  EXPECT_EQ(Json::Parse(store.GetSave(*store.Find(Mode::Keld, "ann"), 0)->save)["n"], 1);
}

std::string Contents(const std::string& file) {
  std::ifstream in(file, std::ios::binary);
  return {std::istreambuf_iterator<char>(in), {}};
}

// Damages what lies in the middle of this text on the disk.
void Damage(const std::string& file, const std::string& text, const std::string& by) {
  size_t page = (Contents(file).find(text) / 4096 + 2) * 4096;
  std::fstream(file, std::ios::in | std::ios::out | std::ios::binary).seekp(static_cast<long>(page)) << by;
}

TEST_F(ServerTest, ADamagedSaveHidesNoOther) {
  auto record = [](char fill) { return R"({"n":")" + std::string(30000, fill) + "\"}"; };
  const std::string page(4096, '\xff');
  for (char damaged : {'a', 'b'}) {
    fs::remove(folder + "/server.db");
    {
      Store store(folder);
      Account ann = store.Add(Mode::Keld, {.uid = "ann", .sid = "EDITOR", .mini = "{}"});
      store.PutSave(ann, {0, record('a'), "{}"});
      store.PutSave(ann, {0, record('b'), "{}"});
    }
    Damage(folder + "/server.db", std::string(3000, damaged), page);
    Store store(folder);
    Account ann = *store.Find(Mode::Keld, "ann");
    EXPECT_EQ(store.GetSave(ann, 0)->save, record(damaged == 'a' ? 'b' : 'a'));
    EXPECT_FALSE(store.DropNewestSave(ann, 0)) << "the only whole one";
    store.PutSave(ann, {0, record('c'), "{}"});
    EXPECT_EQ(store.GetSave(ann, 0)->save, record('c'));
    store.PutSave(ann, {0, record('d'), "{}"});
    EXPECT_TRUE(store.DropNewestSave(ann, 0));
    EXPECT_EQ(store.GetSave(ann, 0)->save, record('c'));
    const Save halves[] = {{0, "{\"n\":", "{}"}, {0, record('d'), "{\"n\":"}};
    for (const Save& half : halves) {
      store.PutSave(ann, {0, record('c'), "{}"});
      store.PutSave(ann, half);
      EXPECT_EQ(store.GetSave(ann, 0)->save, record('c')) << "a text that is no record counts as damaged";
    }
  }
}

TEST_F(ServerTest, EveryConfirmedSaveLiesInTheFileItself) {
  LogIn();
  const std::string copy = folder + "/copy";
  fs::create_directory(copy);
  for (const char* port : {"7015", "7017"}) {
    ASSERT_EQ(Code("login/save", SaveRequest(port)), "100");
    fs::copy_file(folder + "/server.db", copy + "/server.db", fs::copy_options::overwrite_existing);
    Store store(copy);
    auto save = store.GetSave(*store.Find(Mode::Keld, "ann"), 0);
    EXPECT_EQ(save->save, Json::Object({{"curpos", port}}).Write());
  }
}

TEST_F(ServerTest, AFileInWhichAccountsOrSavesCannotBeFoundIsRefusedAndLeftAsItIs) {
  LogIn();
  for (int i = 0; i < 3; ++i) ASSERT_EQ(Code("login/save", SaveRequest("7015", i)), "100");
  server.reset();
  const std::string file = folder + "/server.db", whole = Contents(file);
  // The beginning of each table and index, and what the two indices hold.
  for (size_t place :
       {0, 4096, 2 * 4096, 3 * 4096, 4 * 4096, 5 * 4096, 6 * 4096, 3 * 4096 - 96, 6 * 4096 - 96}) {
    std::string damaged = whole;
    damaged.replace(place, 96, 96, '\0');
    std::ofstream(file, std::ios::binary) << damaged;
    EXPECT_THROW(Store{folder}, DatabaseError) << place;
    EXPECT_TRUE(Contents(file) == damaged) << place;
  }
}

TEST_F(ServerTest, ADamagedDateKeepsNobodyFromHisGameAndADamagedAccountNobodyElse) {
  LogIn();
  ASSERT_EQ(Code("login/save", SaveRequest("7015")), "100");
  for (const char* name : {"bob", "eve"})
    Store(folder).Add(Mode::Keld, {.uid = name, .sid = "EDITOR", .registered = date, .mini = "{}"});
  server.reset();
  for (const char* damage : {"registered = '2026-5-x-8-0-0', roles = replace(roles, 'all', 'a|l')",
                             "mini = '{' WHERE uid = 'bob'", "roles = '{' WHERE uid = 'eve'"})
    Database(folder + "/server.db").Run((std::string("UPDATE account SET ") + damage).c_str());
  Open();
  const Json login = Ask(keld, "login/", Ann);
  EXPECT_EQ(login["code"], "100");
  EXPECT_NO_THROW(SecondsOf(login["data"]["regdate"].AsString())) << "the game reads it";
  EXPECT_FALSE(Ask(keld, "login/load", Ann)["data"]["roles"]["allrole"].IsArray())
      << "an empty collection would replace the damaged one";
  EXPECT_EQ(Code("account/delete", Ann), "100");
  for (const char* name : {"bob", "eve"})
    EXPECT_EQ(Code("login/", Json::Object({{"uid", name}, {"sid", "EDITOR"}}).Write()), "607") << name;
}

TEST_F(ServerTest, WhoHasOnlyDamagedSavesIsToldSoAndCanBeginAnew) {
  LogIn();
  Store store(folder);
  Account ann = *store.Find(Mode::Keld, "ann");
  store.PutSave(ann, {0, "{", "{}"});
  EXPECT_EQ(Code("login/load", Ann), "600") << "an account without a summary has nothing to load";
  ann.mini = R"({"port":"7015"})";
  store.PutSave(ann, {0, "{", "{}"});
  EXPECT_EQ(Ask(keld, "login/load", Ann)["data"]["save"], "{}");
  EXPECT_EQ(Ask(keld, "login/", Ann)["data"]["minisave"], "{}");
  EXPECT_EQ(Code("login/new", Ann), "100");
}

TEST_F(ServerTest, NoSaveIsConfirmedOnceTheDataAreGone) {
  LogIn();
  ASSERT_EQ(Code("login/save", SaveRequest("7015")), "100");
  fs::rename(folder + "/server.db", folder + "/elsewhere.db");
  EXPECT_EQ(Code("login/save", SaveRequest("7017")), "600");
  fs::copy_file(folder + "/elsewhere.db", folder + "/server.db");
  EXPECT_EQ(Code("login/save", SaveRequest("7017")), "600") << "another file of that name";
}

}  // namespace
