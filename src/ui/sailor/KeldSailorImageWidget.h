// A captain's portrait on the ground of their rarity, with stars; or an empty frame.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorData;

class KeldSailorImageWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/PortIndoor/LeaderImage";
  using Sailor = Shared<KeldSailorData>;

  static KeldSailorImageWidget* CreatMe(Object* parent, const std::string& capId);
  static KeldSailorImageWidget* CreatMe(Object* parent, const Sailor& sailor);
  void Show(const Sailor& sailor);
  void Show(const std::string& capId);  // owned; empty: none
  void SetClickCallback(SimpleCallback cb);
  void SetClickable(bool on);  // at first it is not
  void OnClick() { ClickCb(); }

  SimpleCallback ClickCb;

 protected:
  void Init() override;

 private:
  void ShowStar(int lit, int count);
  Child<Button> btn_{this, ""};
  Child<Object> empty_{this, "Empty"};
  Child<Object> role_{this, "Role"};
  Child<Image> bg_{this, "Role/BG"};
  Child<Image> body_{this, "Role/Body"};
  Child<Object> stars_{this, "Role/Stars"};
};

}  // namespace KeldSea
