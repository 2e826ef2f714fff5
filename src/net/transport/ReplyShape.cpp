#include "net/transport/ReplyShape.h"

#include <vector>

#include "engine/base/Number.h"

namespace {

enum Kind { Object, Array, Text, Record, Date, Number };  // Record: an object as JSON text

struct Member {
  const char* name;
  Kind kind;
};
using Members = std::vector<Member>;

const Members Login = {{"player", Object}, {"minisave", Record}};
const Dic<std::string, Members> Keld = {
    {"login/", {{"player", Object}, {"minisave", Record}, {"mdata", Object}, {"regdate", Date}}},
    {"login/new", {{"mini", Record}, {"roles", Object}, {"startdate", Date}}},
    {"login/load",
     {{"mini", Record}, {"save", Record}, {"anti", Record}, {"startdate", Date}, {"roles", Object}}},
    {"bclock/bclock", {{"time", Date}}},
    {"info/mailread", {{"mail", Array}, {"read", Object}}},
    {"account/checkreg", {{"timestr", Date}}},
    {"account/checkreborn", {{"timestr", Date}}},
    {"coin/exchange", {{"gcarrot", Number}, {"mdata", Object}, {"prdata", Object}}},
};
const Dic<std::string, Members> Sea = {
    {"login/", Login},
    {"login/load", {{"mini", Record}, {"save", Record}}},
    {"info/notice", {{"notice", Text}}},
};

bool IsMoment(const std::string& text) {
  int number = 0;
  auto pieces = Split(text, '-');
  for (auto& piece : pieces)
    if (!TryInt(piece, number)) return false;
  return pieces.size() == 6;
}

bool IsRecord(const std::string& text) {
  try {
    return Json::Parse(text).IsObject();
  } catch (const ParseError&) {
    return false;
  }
}

bool Is(const Json& value, Kind kind) {
  int number = 0;
  switch (kind) {
    case Object:
      return value.IsObject();
    case Array:
      return value.IsArray();
    case Text:
      return !value.IsNull();
    case Record:
      return IsRecord(value.AsString());
    case Date:
      return IsMoment(value.AsString());
    case Number:
      return TryInt(value.AsString(), number);
  }
  return false;
}

}  // namespace

bool ReplyShape::Fits(const std::string& mode, const std::string& path, const std::string& code,
                      const Json& data) {
  bool tellsDate = path == "account/checkreg" || path == "account/checkreborn";  // also when it is too early
  if (code != "100" && !(code == "602" && tellsDate)) return true;
  const Members* members = (mode == "SEA" ? Sea : Keld).Find(path);
  if (!members) return true;
  for (const Member& member : *members)
    if (!Is(data[member.name], member.kind)) return false;
  const Json& player = data["player"];
  return path != "login/" || (player["tags"].IsArray() && player["mail"].IsArray());
}
