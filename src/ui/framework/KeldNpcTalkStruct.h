// One line of talk: what is said, by whom, with which face, and in which half of a dialog. A plain value; the
// operations answer changed copies.
#pragma once

#include <string>
#include <vector>

namespace KeldSea {

struct KeldNpcTalkStruct {
  std::string message;
  std::string part;  // "1": the upper half
  std::string name;
  std::string icon;  // of the portrait's sprite

  KeldNpcTalkStruct GetMessageFormat(const std::vector<std::string>& args) const;  // fills {0}, {1} ...
  KeldNpcTalkStruct ReName(const std::string& Name) const { return {message, part, Name, icon}; }
  KeldNpcTalkStruct ChangeIcon(const std::string& newIcon) const { return {message, part, name, newIcon}; }
  KeldNpcTalkStruct ChangeNameIcon(const std::string& newIcon, const std::string& newName) const {
    return {message, part, newName, newIcon};
  }
  KeldNpcTalkStruct ChangeMessage(const std::string& msg) const { return {msg, part, name, icon}; }
};

}  // namespace KeldSea

// The first mode's lines are the same.
using NpcTalkStruct = KeldSea::KeldNpcTalkStruct;
