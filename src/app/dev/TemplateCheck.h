// Binds every class to its template without running its code, and lists every missing template, child, clip
// and sprite (keldsea --check-templates).
#pragma once

class TemplateCheck {
 public:
  static bool Run();  // true when nothing is missing

 private:
  static void Bind(const struct MadeFromBase& made);
};
