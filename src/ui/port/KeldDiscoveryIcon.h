// A discovery in a list, grey once the college has researched it; or an empty place.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldDiscoveryData;

class KeldDiscoveryIcon : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/College/DiscoveryIconWidget";
  using Discovery = Shared<KeldDiscoveryData>;
  static constexpr const char* IconPath = "Sprite/KeldSea/UI/Icon/Icon_discovery/";
  static KeldDiscoveryIcon* CreatMe(Object* parent);
  void SetData(Discovery discovery);  // none: an empty place
  void Show();
  void SetSelect(bool selected) { go_Select->SetActive(selected); }

  Discovery DiscoveryData;
  SimpleCallbackOf<Discovery> ClickCb;

 protected:
  void Init() override;

 private:
  Child<Button> btn_Icon{this, ""};
  Child<Image> img_Icon{this, "Icon"};
  Child<Object> go_Select{this, "Select"};
  Child<Object> go_None{this, "None"};
};

}  // namespace KeldSea
