// A ship that can be picked up and dropped: its large picture with its captain's face. It always returns to
// its place; what the drop means is its owner's business.
#pragma once

#include "core/views/ViewObjBase.h"
#include "engine/ui/DragCard.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldShipWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/PortIndoor/ShipWidget";
  static KeldShipWidget* CreatMe(Object* parent, int shipKey);
  void SetFalg() { flag_->SetActive(true); }
  int GetShipKey() const { return ShipKey; }

  SimpleCallbackOf<KeldShipWidget*> BeginDragCb;
  SimpleCallbackOf<int, Object*> DragEndCb;  // the ship's key, and what lies under the finger

 protected:
  void Init() override;

 private:
  void OnPicked_(Object*) { BeginDragCb(this); }
  void OnDropped_(Object*, Object* below) { DragEndCb(ShipKey, below); }
  Child<DragCard> drag_{this, ""};
  Child<Image> img_ShipIcon{this, "Icon"};
  Child<Object> go_Cap{this, "Cap"}, go_NoCap{this, "NoCap"}, flag_{this, "Flag"};
  Child<Image> img_CapBg{this, "Cap/BG"}, img_Cap{this, "Cap/Icon"};
  int ShipKey = 0;
};

// A numbered place of the formation.
class ShipPosWidget : public ViewObjBase {
 public:
  static ShipPosWidget* CreatMe(Object* parent, int pos, SimpleCallback_Int callback = {});
  void Init(int pos, SimpleCallback_Int callback);
  void SetSelect(bool on) { select_->SetActive(on); }

  int Pos = 0;
  SimpleCallback_Int ClickCb;

 private:
  void OnClick_() { ClickCb(Pos); }
  using ViewObjBase::Init;
  Child<Text> txt_Pos{this, "num"};
  Child<Object> select_{this, "LightUp"};
};

}  // namespace KeldSea
