// An island on the map of its sea.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldIslandData;

class KeldIslandUIView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/Environment/IslandPreview/Island";
  static KeldIslandUIView* CreateMe(const Shared<KeldIslandData>& iData, const Rect& rect, Object* parent,
                                    const std::string& tid);
  // Its shallow water, which lies below all islands.
  static KeldIslandUIView* CreateCoast(const Shared<KeldIslandData>& iData, const Rect& rect, Object* parent);

  Shared<KeldIslandData> myData;

 private:
  static KeldIslandUIView* Show_(const Shared<KeldIslandData>& iData, const Rect& rect, Object* parent,
                                 const std::string& look);
  Child<Image> image_{this, ""};
};

}  // namespace KeldSea
