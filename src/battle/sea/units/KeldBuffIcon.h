// The sign of a buff over a unit.
#pragma once

#include <string>

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

class KeldBuffIcon : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/Battle/BuffObj", *IconPath = Icons::Buff;
  static KeldBuffIcon* CreateMe(Object* host, const std::string& buffIcon);
  void Init(const std::string& buffIcon);

 protected:
  using ViewObjBase::Init;

 private:
  Child<Picture> myRenderer_{this, "body"};
};

}  // namespace KeldSea
