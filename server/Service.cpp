#include "Service.h"

#include <algorithm>
#include <set>

#include "Dates.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace {

constexpr const char* Fail = "600";
constexpr const char* NotYet = "602";
constexpr const char* Illegal = "606";
constexpr const char* Damaged = "607";  // or full: the player is told to look into the data folder
constexpr long long FiveDays = 432000;
constexpr int Slots = 6;  // of the first mode
constexpr size_t ShortText = 128, SaveText = 16 << 20;

// Ends the request with this code.
struct Refused {
  std::string code, why;
};

std::string TextIn(const Json& request, const char* name, size_t longest = ShortText) {
  const Json& value = request[name];
  if (value.kind() != Json::Kind::String || value.AsString().empty() || value.AsString().size() > longest)
    throw Refused{Fail, std::string("member ") + name};
  return value.AsString();
}

const Json& RolesIn(const Json& request) {
  const Json& roles = request["prdata"];
  int carrots = 0;
  if (!roles.IsObject() || !roles["allrole"].IsArray() || !TryInt(roles["carrot"].AsString(), carrots) ||
      carrots < 0)
    throw Refused{Illegal, "role data"};
  return roles;
}

int SlotIn(const Json& request) {
  int slot = -1;
  if (request["idx"].kind() != Json::Kind::Number || !TryInt(request["idx"].AsString(), slot) || slot < 0 ||
      slot >= Slots)
    throw Refused{Fail, "slot"};
  return slot;
}

std::string EmptySlots() {
  Json slots = Json::Object();
  for (int i = 0; i < Slots; ++i)
    slots[std::to_string(i)] = Json::Object({{"idx", i}, {"data", Json::Object()}});
  return slots.Write();
}

bool IsIdNumber(const std::string& text) {
  auto digits = std::count_if(text.begin(), text.end(), [](char c) { return c >= '0' && c <= '9'; });
  bool checked = text.ends_with('x') || text.ends_with('X');
  return (text.size() == 15 && digits == 15) || (text.size() == 18 && digits == (checked ? 17 : 18));
}

}  // namespace

std::string NoticeText() {
  return Json::Object({{"title", "港务告示"},
                       {"content",
                        "各位船长：\n\n　　欢迎上船。"
                        "您的航海日志就存放在这台电脑上，由存档员替您妥善保管。\n\n　　"
                        "出港前请检查食物与淡水，遇到风暴莫要逞强。祝一帆风顺！"}})
      .Write();
}

const std::map<std::string, Service::Operation>& Service::Operations(Mode mode) {
  static const std::map<std::string, Operation> keld = {
      {"login/", &Service::Login},
      {"login/new", &Service::NewGame},
      {"login/save", &Service::KeldSave},
      {"login/load", &Service::KeldLoad},
      {"bclock/bclock", &Service::Clock},
      {"info/mail", &Service::MailList},
      {"info/mailread", &Service::MailRead},
      {"VerifyId/", &Service::VerifyId},
      {"account/checkreg", &Service::CheckDelete},
      {"account/delete", &Service::Delete},
      {"account/checkreborn", &Service::CheckRestart},
      {"account/reborn", &Service::Restart},
      {"coin/exchange", &Service::Exchange},
      {"debug/", &Service::Debug},
  };
  static const std::map<std::string, Operation> sea = {
      {"login/", &Service::Login},       {"login/save", &Service::SeaSave}, {"login/load", &Service::SeaLoad},
      {"info/notice", &Service::Notice}, {"VerifyId/", &Service::VerifyId}, {"debug/", &Service::Debug},
  };
  return mode == Mode::Keld ? keld : sea;
}

Reply Service::Answer(Mode mode, const std::string& path, const Json& request, const std::string& now) {
  auto& operations = Operations(mode);
  auto operation = operations.find(path);
  if (operation == operations.end()) return {Fail};
  mode_ = mode;
  now_ = now;
  try {
    return (this->*operation->second)(request);
  } catch (const Refused& refused) {
    LogLine(path + " refused: " + refused.why);
    return {refused.code};
  } catch (const std::exception& error) {
    LogError(path + ": " + error.what());
    return {Fail};
  }
}

// The account that a request names; the login channel, where it is given, must be that of its login.
Account Service::AccountOf(const Json& request) {
  auto account = store_.Find(mode_, TextIn(request, "uid"));
  if (!account || (request.Has("sid") && TextIn(request, "sid") != account->sid))
    throw Refused{Fail, "account"};
  return *account;
}

// A JSON object that travels as text.
std::string Service::RecordIn(const Json& request, const char* name) {
  std::string text = TextIn(request, name, SaveText);
  if (!store_.IsRecord(text)) throw Refused{Illegal, std::string("record ") + name};
  return text;
}

Reply Service::Login(const Json& request) try {
  std::string uid = TextIn(request, "uid"), sid = TextIn(request, "sid");
  std::string name = request["name"].AsString().empty() ? "船长" : TextIn(request, "name");
  auto account = store_.Find(mode_, uid);
  if (!account)
    account = store_.Add(
        mode_,
        {.uid = uid, .sid = sid, .registered = now_, .mini = mode_ == Mode::Sea ? EmptySlots() : "{}"});
  account->sid = sid;
  account->name = name;
  store_.Update(*account);
  store_.ReturnMails(*account);
  Json player = Json::Object({{"uid", uid},
                              {"gid", account->gid},
                              {"name", name},
                              {"tags", Json::Array()},
                              {"mail", store_.Mails(*account)}});
  return {.data = Json::Object({{"player", player},
                                {"minisave", account->mini},
                                {"mdata", Json::Object({{"gcarrot", account->gold}})},
                                {"regdate", account->registered}})};
} catch (const DatabaseError& error) {
  throw Refused{Damaged, error.what()};
}

// Sailors and currencies outlive a restart of the progress; a new player gets an empty collection.
Reply Service::NewGame(const Json& request) {
  Account account = AccountOf(request);
  if (store_.GetSave(account, 0)) throw Refused{Fail, "there is a save already"};
  account.roles = RolesOf(account);
  account.started = now_;
  store_.Update(account);
  return {.data = Json::Object(
              {{"mini", account.mini}, {"roles", account.roles}, {"startdate", account.started}})};
}

// Sailors who have joined the game since are in older collections, too.
Json Service::RolesOf(const Account& account) const {
  Json roles = account.roles;
  if (roles.IsNull()) {
    for (const char* currency : {"carrot", "wallet", "policy", "spriteB", "spriteA", "spriteS", "spriteSS"})
      roles[currency] = 0;
    roles["allrole"] = Json::Array();
  }
  Json& all = roles["allrole"];
  if (!all.IsArray()) return account.roles;  // damaged: an empty one in its place would be saved
  std::set<std::string> known;
  for (auto& role : all.Items()) known.insert(role.Str("cid"));
  for (auto& id : sailors_)
    if (!known.contains(id)) all.Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
  return roles;
}

Reply Service::KeldSave(const Json& request) {
  Account account = AccountOf(request);
  account.mini = RecordIn(request, "mini");
  Json::Parse(account.mini, "mini");  // as each login does: SQLite can read more than that
  account.roles = RolesIn(request);
  store_.PutSave(account, {0, RecordIn(request, "save"), RecordIn(request, "anti")});
  return {};
}

Reply Service::KeldLoad(const Json& request) {
  Account account = AccountOf(request);
  auto save = store_.GetSave(account, 0);
  // All of them are damaged: the game finds an empty one and tells the player what is wrong. From the next
  // login on he can begin anew.
  if (!save && account.mini != "{}") {
    save = Save{0, "{}", "{}"};
    account.mini = "{}";
    store_.Update(account);
  }
  if (!save) throw Refused{Fail, "no save"};
  return {.data = Json::Object({{"mini", account.mini},
                                {"save", save->save},
                                {"anti", save->anti},
                                {"startdate", account.started},
                                {"roles", RolesOf(account)}})};
}

Reply Service::SeaSave(const Json& request) {
  Account account = AccountOf(request);
  int slot = SlotIn(request);
  account.mini = RecordIn(request, "mini");
  Json slots = Json::Parse(account.mini);
  for (int i = 0; i < Slots; ++i)
    if (!slots[std::to_string(i)].IsObject()) throw Refused{Illegal, "slots"};
  store_.PutSave(account, {slot, RecordIn(request, "save"), ""});
  return {};
}

Reply Service::SeaLoad(const Json& request) {
  Account account = AccountOf(request);
  auto save = store_.GetSave(account, SlotIn(request));
  if (!save) throw Refused{Fail, "no save"};
  return {.data = Json::Object({{"mini", account.mini}, {"save", save->save}})};
}

Reply Service::Clock(const Json&) {
  return {.data = Json::Object({{"time", now_}})};
}

Reply Service::MailList(const Json& request) {
  return {.data = Json::Object({{"mail", store_.Mails(AccountOf(request))}})};
}

Reply Service::MailRead(const Json& request) {
  Account account = AccountOf(request);
  Json read = store_.ReadMail(account, TextIn(request, "mid"));
  if (read.IsNull()) throw Refused{Fail, "mail"};
  return {.data = Json::Object({{"mail", store_.Mails(account)}, {"read", read}})};
}

Reply Service::Notice(const Json&) {
  return {.data = Json::Object({{"notice", NoticeText()}})};
}

// Whether the name belongs to the number is known to the authorities, not to this computer. Nothing is kept.
Reply Service::VerifyId(const Json& request) {
  TextIn(request, "name");
  if (!IsIdNumber(TextIn(request, "idnum"))) throw Refused{Fail, "number"};
  return {};
}

Reply Service::FiveDaysAfter(const std::string& date) const {
  bool open = date.empty() || SecondsBetween(date, now_) >= FiveDays;
  return {open ? "100" : NotYet, Json::Object({{"timestr", date.empty() ? now_ : date}})};
}

Reply Service::CheckDelete(const Json& request) {
  return FiveDaysAfter(AccountOf(request).registered);
}

Reply Service::Delete(const Json& request) {
  Account account = AccountOf(request);
  Reply reply = FiveDaysAfter(account.registered);
  if (reply.code == "100") store_.Delete(account);
  return {reply.code};
}

Reply Service::CheckRestart(const Json& request) {
  return FiveDaysAfter(AccountOf(request).started);
}

Reply Service::Restart(const Json& request) {
  Account account = AccountOf(request);
  Reply reply = FiveDaysAfter(account.started);
  if (reply.code != "100") return {reply.code};
  account.mini = "{}";
  store_.DropSaves(account);
  return {};
}

// Turns all gold carrots into carrots and keeps the game that comes with the request, so that both agree.
Reply Service::Exchange(const Json& request) {
  Account account = AccountOf(request);
  Json record = Json::Parse(RecordIn(request, "save"));
  if (account.gold <= 0) throw Refused{Fail, "no gold carrots"};
  long long gold = account.gold;
  account.roles = RolesIn(record);
  account.roles["carrot"] = account.roles.Long("carrot") + gold;
  account.gold = 0;
  account.mini = RecordIn(record, "mini");
  Json::Parse(account.mini, "mini");
  store_.PutSave(account, {0, RecordIn(record, "save"), RecordIn(record, "anti")});
  return {.data = Json::Object(
              {{"gcarrot", gold}, {"mdata", Json::Object({{"gcarrot", 0}})}, {"prdata", account.roles}})};
}

Reply Service::Debug(const Json&) {
  return {};
}
