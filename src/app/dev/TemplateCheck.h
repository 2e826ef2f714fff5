// Binds every class to its template without running its code, and lists every missing template, child, clip
// and sprite, and every panel that its manager's table does not know (keldsea --check-templates).
#pragma once

#include <string>

#include "engine/base/Dic.h"

class TemplateCheck {
 public:
  static bool Run();  // true when nothing is missing

 private:
  // Takes the row of a panel out of `panels`: what stays has no class.
  static void Bind(const struct MadeFromBase& made, Dic<std::string, std::string>& panels);
};
