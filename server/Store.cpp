#include "Store.h"

#include <algorithm>

#include "Dates.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace {

const char* const Tables[] = {
    "CREATE TABLE IF NOT EXISTS account (gid INTEGER PRIMARY KEY AUTOINCREMENT, mode INTEGER, uid TEXT, "
    "sid TEXT, name TEXT, registered TEXT, started TEXT, gold INTEGER, roles TEXT, mini TEXT, "
    "UNIQUE (mode, uid))",
    "CREATE TABLE IF NOT EXISTS save (gid INTEGER REFERENCES account ON DELETE CASCADE, slot INTEGER, "
    "number INTEGER, save TEXT, anti TEXT, PRIMARY KEY (gid, slot, number))",
    "CREATE TABLE IF NOT EXISTS mail (id INTEGER PRIMARY KEY AUTOINCREMENT, "
    "gid INTEGER REFERENCES account ON DELETE CASCADE, title TEXT, text TEXT, item TEXT, "
    "read INTEGER DEFAULT 0)"};

std::string Number(Mode mode) {
  return std::to_string(static_cast<int>(mode));
}

Json MailOf(const Database::Row& row, bool read) {
  Json mail = Json::Object({{"_id", row[0]}, {"title", row[1]}, {"text", row[2]}});
  if (!row[3].empty()) mail["item"] = row[3];
  mail["read"] = read;
  return mail;
}

// A damaged date may keep nobody from his game, so it counts as one of long ago.
std::string WholeDate(const std::string& date) try {
  if (!date.empty()) SecondsOf(date);
  return date;
} catch (const ParseError&) {
  return DateAt(0);
}

}  // namespace

Store::Store(const std::string& folder) : data_(folder + "/server.db") {
  for (const char* table : Tables) data_.Run(table);
  Check();
}

void Store::Check() {
  // With the first of these the free pages are looked at, too, which the next saves take.
  for (const char* table : {"sqlite_schema", "sqlite_sequence", "account", "mail"}) {
    std::string found = data_.Run("SELECT * FROM pragma_integrity_check(?)", {table})[0][0];
    if (found != "ok") throw DamagedData(found);
  }
  if (data_.Run("SELECT gid, slot, number FROM save NOT INDEXED ORDER BY 1, 2, 3") !=
      data_.Run("SELECT gid, slot, number FROM save INDEXED BY sqlite_autoindex_save_1 ORDER BY 1, 2, 3"))
    throw DamagedData("the saves and their index differ");
}

std::optional<Account> Store::Find(Mode mode, const std::string& uid) {
  auto rows = data_.Run(
      "SELECT gid, uid, sid, name, registered, started, gold, roles, mini FROM account "
      "WHERE mode = ? AND uid = ?",
      {Number(mode), uid});
  if (rows.empty()) return {};
  auto& r = rows[0];
  try {
    const Json roles = r[7].empty() ? Json() : Json::Parse(r[7], "sailors");
    Json::Parse(r[8], "summary");
    return Account{r[0], r[1], r[2], r[3], WholeDate(r[4]), WholeDate(r[5]), ParseLong(r[6]), roles, r[8]};
  } catch (const ParseError& error) {
    throw DamagedData("the account of player " + r[0] + " is damaged: " + error.what());
  }
}

Account Store::Add(Mode mode, const Account& account) {
  data_.Run(
      "INSERT INTO account (mode, uid, sid, name, registered, started, gold, roles, mini) "
      "VALUES (?, ?, ?, ?, ?, '', 0, '', ?)",
      {Number(mode), account.uid, account.sid, account.name, account.registered, account.mini});
  Account added = account;
  added.gid = std::to_string(data_.LastId());
  return added;
}

void Store::Update(const Account& a) {
  data_.Run("UPDATE account SET sid = ?, name = ?, started = ?, gold = ?, roles = ?, mini = ? WHERE gid = ?",
            {a.sid, a.name, a.started, std::to_string(a.gold), a.roles.IsNull() ? "" : a.roles.Write(),
             a.mini, a.gid});
}

void Store::Delete(const Account& account) {
  data_.Run("DELETE FROM account WHERE gid = ?", {account.gid});
}

bool Store::IsRecord(const std::string& text) {
  return data_.Run("SELECT CASE WHEN json_valid(?1) THEN json_type(?1) END", {text})[0][0] == "object";
}

void Store::PutSave(const Account& account, const Save& save) {
  std::string slot = std::to_string(save.slot), last;
  data_.Transaction([&] {
    last = data_.Run("SELECT ifnull(max(number), 0) FROM save WHERE gid = ? AND slot = ?",
                     {account.gid, slot})[0][0];
    data_.Run("INSERT INTO save VALUES (?, ?, ? + 1, ?, ?)", {account.gid, slot, last, save.save, save.anti});
    data_.Run("DELETE FROM mail WHERE gid = ? AND read = 1", {account.gid});
    Update(account);
  });
  for (auto& number : SaveNumbers(account, save.slot)) try {
      if (ParseLong(number) < ParseLong(last)) DeleteSave(account, save.slot, number);
    } catch (const DatabaseError& error) {
      LogError("save " + number + " of player " + account.gid + " stays: " + error.what());
    }
}

void Store::DeleteSave(const Account& account, int slot, const std::string& number) {
  data_.Run("DELETE FROM save WHERE gid = ? AND slot = ? AND number = ?",
            {account.gid, std::to_string(slot), number});
}

std::vector<std::string> Store::SaveNumbers(const Account& account, int slot) {
  std::vector<std::string> numbers;
  for (auto& row : data_.Run("SELECT number FROM save WHERE gid = ? AND slot = ? ORDER BY number DESC",
                             {account.gid, std::to_string(slot)}))
    numbers.push_back(row[0]);
  return numbers;
}

// None when it is damaged. Everything else that goes wrong fails, so that no older save takes its place.
std::optional<Save> Store::ReadSave(const Account& account, int slot, const std::string& number) {
  try {
    auto row = data_.Run("SELECT save, anti FROM save WHERE gid = ? AND slot = ? AND number = ?",
                         {account.gid, std::to_string(slot), number})[0];
    if (IsRecord(row[0]) && (row[1].empty() || IsRecord(row[1]))) return Save{slot, row[0], row[1]};
  } catch (const DamagedData&) {
  }
  LogError("save " + number + " of player " + account.gid + " is damaged");
  return {};
}

std::optional<Save> Store::GetSave(const Account& account, int slot) {
  for (auto& number : SaveNumbers(account, slot))
    if (auto save = ReadSave(account, slot, number)) return save;
  return {};
}

bool Store::DropNewestSave(const Account& account, int slot) {
  std::string newest;
  for (auto& number : SaveNumbers(account, slot)) {
    if (!ReadSave(account, slot, number)) continue;
    if (newest.empty()) {
      newest = number;
      continue;
    }
    DeleteSave(account, slot, newest);
    return true;
  }
  return false;
}

void Store::DropSaves(const Account& account) {
  data_.Transaction([&] {
    data_.Run("DELETE FROM save WHERE gid = ?", {account.gid});
    Update(account);
  });
}

long long Store::NewestTime() {
  long long newest = 0;
  for (auto& row : data_.Run("SELECT CAST(ifnull(json_extract(mini, '$.time'), 0) AS INTEGER), registered, "
                             "started FROM account WHERE mode = ? AND json_valid(mini)",
                             {Number(Mode::Keld)})) {
    newest = std::max(newest, ParseLong(row[0]));
    for (auto& date : {row[1], row[2]})
      if (!date.empty()) newest = std::max(newest, SecondsOf(WholeDate(date)));
  }
  return newest;
}

// It lies in the number that SQLite keeps for its user in each file, in minutes, as that has 32 bits. Earlier
// files have 0 there, and no table is made for it, which a full disk would refuse before the game has begun.
long long Store::ClockAhead() {
  return ParseLong(data_.Run("PRAGMA user_version")[0][0]) * 60;
}

void Store::SetClockAhead(long long seconds) try {
  data_.Run(("PRAGMA user_version = " + std::to_string(seconds / 60)).c_str());
} catch (const DatabaseError& error) {
  LogError(std::string("the clock's lead is not kept: ") + error.what());
}

Json Store::Mails(const Account& account) {
  Json mails = Json::Array();
  for (auto& row : data_.Run("SELECT id, title, text, item FROM mail WHERE gid = ? AND read = 0 ORDER BY id",
                             {account.gid}))
    mails.Add(MailOf(row, false));
  return mails;
}

Json Store::ReadMail(const Account& account, const std::string& id) {
  auto rows = data_.Run(
      "UPDATE mail SET read = 1 WHERE gid = ? AND id = ? AND read = 0 RETURNING id, title, text, item",
      {account.gid, id});
  return rows.empty() ? Json() : MailOf(rows[0], true);
}

void Store::ReturnMails(const Account& account) {
  data_.Run("UPDATE mail SET read = 0 WHERE gid = ? AND read = 1", {account.gid});
}

void Store::PutMail(const Account& account, const std::string& title, const std::string& text,
                    const std::string& item) {
  data_.Run("INSERT INTO mail (gid, title, text, item) VALUES (?, ?, ?, ?)",
            {account.gid, title, text, item});
}
