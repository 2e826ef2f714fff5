// A port of one of the five nations behind the login screen, with its music and its people walking about.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"

class PortNpcBase;

class PreviewPortBG : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/Preview/";
  static PreviewPortBG* CreateMe();
  static PreviewPortBG* CreateMe(const std::string& coast);  // "FRE", without its music
  void NpcUpdate();                                          // every frame

 private:
  void CreateNpcs_();
  std::vector<Ref<PortNpcBase>> NpcList_;
};
