// Opens the help: a list of topics, or the picture pages of one. The two lead into each other.
#pragma once

#include "engine/base/Callback.h"

namespace KeldSea {

enum class ShowHelpType;

class KeldGuidMgr {
 public:
  static void ShowSimpleGuidPanel(ShowHelpType helpType, SimpleCallback exitCb = {});
  static void ShowGuideCenterPanel(SimpleCallback exitCb = {});
  static void ShowFtueGuidePanel(ShowHelpType helpType,
                                 SimpleCallback exitCb = {});  // without a way to the list
};

}  // namespace KeldSea
