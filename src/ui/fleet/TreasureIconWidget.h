// One place of the treasure hold: a treasure that can be tapped, a free place, or one that the fleet does not
// have.
#pragma once

#include <memory>

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class TreasureData;

class TreasureIconWidget : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Treasure/TreasureIconWidget";
  using Treasure = Shared<KeldSea::TreasureData>;
  static constexpr const char* IconRes = Icons::Treasure;

  static TreasureIconWidget* CreatMe(Object* parent);
  void SetTreasureData(const Treasure& treasure);
  void ShowInfo();
  void SetEmpty() { Show_(false, false); }
  void SetNone() { Show_(false, true); }
  void SetSelectShow(bool on) { select_->SetActive(on); }
  void OnClick() { ClickCb(TreasureData); }

  Treasure TreasureData;
  SimpleCallbackOf<const Treasure&> ClickCb;

 private:
  void Show_(bool icon, bool none);
  Child<Button> btn_{this, ""};
  Child<Image> img_Icon{this, "Icon"};
  Child<Object> none_{this, "None"}, select_{this, "Select"};
};

}  // namespace KeldSea
