// A sheet of facts with its buttons, hung in the talk box of a building's dialog. It only shows, and tells
// the dialog what was pressed.
#pragma once

#include <string>

#include "engine/base/Number.h"
#include "firstmode/frame/SmallWidgets.h"

class ChatWidget : public ViewObjBase {
 protected:
  void CloseBy_(Button& button, SimpleCallback then = {}) {
    button.SetClick({this, [this, then] {
                       KillSelf();
                       then();
                     }});
  }
  static std::string OutOf_(int part, int whole) { return Format("{0}/{1}", part, whole); }
};
