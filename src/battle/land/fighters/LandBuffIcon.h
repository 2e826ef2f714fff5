// The sign of a buff over a fighter's head.
#pragma once

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/draw/Picture.h"

namespace KeldSea {

// Builds the picture of a buff as a child of a given object, with CreateMe binding the prefab,
// setting the sprite named by IconPath and the icon's name, and placing it on the parent's origin.
class LandBuffIcon : public ViewObjBase {
 public:
  static constexpr const char *Res = "Prefab/Battle/BuffObj", *IconPath = Icons::Buff;
  static constexpr float ScaleMod = 0.45f;

  static LandBuffIcon* CreateMe(Object* parent, const std::string& buffIcon) {
    auto* icon = StagioUtils::CreateObjBinding<LandBuffIcon>(Res, parent);
    icon->myRenderer->SetSprite(IconPath + buffIcon);
    icon->SetLocalPos(0, 0);
    // Multiplies the prefab's own scale instead of replacing it: 2 becomes 0.9.
    icon->object()->SetLocalScale(icon->object()->LocalScale() * ScaleMod);
    return icon;
  }

 private:
  Child<Picture> myRenderer{this, "body"};
};

}  // namespace KeldSea
