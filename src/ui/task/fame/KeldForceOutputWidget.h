// The second page of the adjutant's report: what the player's ports yield, and how full their stores are. It
// is drawn again with each new day.
#pragma once

#include "core/views/ViewObjBase.h"

namespace KeldSea {

class KeldForceOutputWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/Port/Government/GoverResPanel";
  static KeldForceOutputWidget* CreatMe(Object* parent);

  SimpleCallback CloseCb;

  void OnCloseClick();

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  void RefreshInfo_();

  Child<Object> rows_{this, "root/Board"}, choiceSpot_{this, "root/Board/Buttons"};
};

}  // namespace KeldSea
