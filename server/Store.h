// What the server keeps: accounts, their role data, saves and mails, in one SQLite file.
//
// A save is written in one transaction and the one before it is kept, so neither a full disk nor a killed
// server ever costs more than the save that was under way.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "Database.h"
#include "engine/base/Json.h"

// The two game modes have accounts of their own.
enum class Mode { Keld, Sea };

struct Account {
  std::string gid;  // the player's number
  std::string uid, sid, name;
  std::string registered, started;  // dates
  long long gold = 0;               // gold carrots
  Json roles;                       // role data; null before the first game
  std::string mini;                 // summary of the save, or of all slots
};

struct Save {
  int slot = 0;
  std::string save, anti;
};

class Store {
 public:
  explicit Store(const std::string& folder);  // throws when the file is damaged

  std::optional<Account> Find(Mode mode, const std::string& uid);  // fails when that one is damaged
  Account Add(Mode mode, const Account& account);
  void Update(const Account& account);
  void Delete(const Account& account);  // with everything that belongs to it

  // The text of a JSON object. SQLite finds out in a fraction of the time that reading it takes.
  bool IsRecord(const std::string& text);
  // The account's changed summary and role data go with the save; mails read before it are done with.
  void PutSave(const Account& account, const Save& save);
  // The newest one that can be read.
  std::optional<Save> GetSave(const Account& account, int slot);
  // The way back from a save that the game refuses. False, and nothing goes, when none lies before it.
  bool DropNewestSave(const Account& account, int slot);
  void DropSaves(const Account& account);  // likewise with its summary and role data

  // The last time that an account of the second mode, its game or its save bears; 0 without one.
  long long NewestTime();
  // By how many seconds the server's clock was ahead of the computer's.
  long long ClockAhead();
  void SetClockAhead(long long seconds);  // a failure is only logged

  Json Mails(const Account& account);  // those not read yet, oldest first
  // The mail, once; null when there is none to read.
  Json ReadMail(const Account& account, const std::string& id);
  // Rewards that no save has taken in are lost to the player, so their mails come back.
  void ReturnMails(const Account& account);
  void PutMail(const Account& account, const std::string& title, const std::string& text,
               const std::string& item);

 private:
  // Fails when a damaged page would hide accounts or saves, or refuse new ones. What a save says is not read.
  void Check();
  std::vector<std::string> SaveNumbers(const Account& account, int slot);  // newest first
  void DeleteSave(const Account& account, int slot, const std::string& number);
  std::optional<Save> ReadSave(const Account& account, int slot, const std::string& number);

  Database data_;
};
