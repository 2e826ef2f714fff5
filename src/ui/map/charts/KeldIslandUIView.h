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
  static KeldIslandUIView* CreateMe(const Shared<KeldIslandData>& iData, const Rect& rect, Object* parent,
                                    const std::string& tid);

  Shared<KeldIslandData> myData;

 private:
  Child<Image> image_{this, ""};
};

}  // namespace KeldSea
