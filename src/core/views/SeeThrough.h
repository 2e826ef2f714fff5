// A part of the screen that pales while what one looks at lies beneath it.
#pragma once

#include <vector>

#include "engine/scene/Component.h"

class SeeThrough : public Component {
 public:
  void WatchFor(Object* thing) { watched_.emplace_back(thing); }  // of the world

 protected:
  void LateUpdate() override;

 private:
  bool Covers_(const Object& thing) const;
  std::vector<Ref<Object>> watched_;
};
