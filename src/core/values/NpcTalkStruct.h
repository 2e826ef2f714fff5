// One line of a conversation: what is said, by whom, with which face, and in which half of a dialog. A plain
// value; the operations answer changed copies.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Number.h"

struct NpcTalkStruct {
  std::string message;
  std::string part;  // "1": the upper half
  std::string name;
  std::string icon;   // of the portrait's sprite
  std::string sight;  // a template behind the speakers, from this line on, where there is one

  NpcTalkStruct GetMessageFormat(const std::vector<std::string>& args) const {
    return ChangeMessage(Format(message, args));
  }
  NpcTalkStruct ReName(const std::string& Name) const { return {message, part, Name, icon, sight}; }
  NpcTalkStruct ChangeIcon(const std::string& newIcon) const { return {message, part, name, newIcon, sight}; }
  NpcTalkStruct ChangeNameIcon(const std::string& newIcon, const std::string& newName) const {
    return {message, part, newName, newIcon, sight};
  }
  NpcTalkStruct ChangeMessage(const std::string& msg) const { return {msg, part, name, icon, sight}; }
};

// What the words name may be seen with them: the eleventh line of 20108b brings 20108b-11 from that folder.
template <class Lines>
Lines WithSights(Lines lines, const char* folder, const std::string& talkId) {
  for (size_t i = 0; i < lines.size(); ++i) lines[i].sight = Format("{0}/{1}-{2}", folder, talkId, i + 1);
  return lines;
}
