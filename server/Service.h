// What the server answers to each path, for both game modes.
//
// Every field that arrives is checked for its kind and length; nonsense is answered with "600" and changes
// nothing.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "Store.h"
#include "Wire.h"

class Service {
 public:
  // `sailors`: the ids of all sailors, for the collection that a new player begins with.
  Service(Store& store, std::vector<std::string> sailors) : store_(store), sailors_(std::move(sailors)) {}

  // `now` is the date in the game's own writing.
  Reply Answer(Mode mode, const std::string& path, const Json& request, const std::string& now);

 private:
  using Operation = Reply (Service::*)(const Json& request);
  static const std::map<std::string, Operation>& Operations(Mode mode);

  Reply Login(const Json& request);
  Reply NewGame(const Json& request);
  Reply KeldSave(const Json& request);
  Reply KeldLoad(const Json& request);
  Reply SeaSave(const Json& request);
  Reply SeaLoad(const Json& request);
  Reply Clock(const Json& request);
  Reply MailList(const Json& request);
  Reply MailRead(const Json& request);
  Reply Notice(const Json& request);
  Reply VerifyId(const Json& request);
  Reply CheckDelete(const Json& request);
  Reply Delete(const Json& request);
  Reply CheckRestart(const Json& request);
  Reply Restart(const Json& request);
  Reply Exchange(const Json& request);
  Reply Debug(const Json& request);

  Account AccountOf(const Json& request);
  std::string RecordIn(const Json& request, const char* name);
  Reply FiveDaysAfter(const std::string& date) const;
  Json RolesOf(const Account& account) const;

  Store& store_;
  std::vector<std::string> sailors_;
  Mode mode_ = Mode::Keld;  // of the request being answered
  std::string now_;
};

// What the entrance and the notice button show: the JSON text of a title and a content.
std::string NoticeText();
