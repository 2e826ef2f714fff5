// The top bar of every scene of the first mode: portrait, date, place and gold, and spots at which the
// scene's screen hangs its own widgets.
#pragma once

#include "engine/base/Number.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class HeadPanel : public PanelBase {
 public:
  static inline Ref<HeadPanel> Instance;

  using PanelBase::Init;
  void Init(Object* parent);
  void Show();
  void ShowDate(const std::string& date) { txt_Date->SetText(date); }
  void ShowPos(Vector2 pos) { txt_Pos->SetText(Format("{0}，{1}", pos.x, pos.y)); }
  void ShowGolds(int golds) { txt_Golds->SetText(ToText(golds)); }
  void SetWidgetActive(bool isActive);
  void SetPlayInteractable(bool interactable) { btn_Info->SetInteractable(interactable); }
  void OnInfoClick();

  Object* GetUpWidgetSpot() const { return up_.Get(); }
  Object* GetDownWidgetSpot() const { return down_.Get(); }
  Object* GetLeftWidgetSpot() const { return left_.Get(); }
  Object* GetRightWidgetSpot() const { return right_.Get(); }
  Object* GetshipManagePos1() const { return ship1_.Get(); }
  Object* GetshipManagePos2() const { return ship2_.Get(); }
  Object* GetshipManagePos6() const { return ship6_.Get(); }
  Object* GetFallingInfoPos() const { return hints_.Get(); }
  Object* GetPortScalePos() const { return scale_.Get(); }
  Object* GetIndoorTitlePos() const { return title_.Get(); }

  SimpleCallback OnProtaClick;

 protected:
  void Update() override;

 private:
  Child<Button> btn_Info{this, "root/information"};
  Child<Text> txt_Date{this, "root/date"}, txt_Pos{this, "root/location_text"},
      txt_Golds{this, "root/money_text"};
  Child<Object> up_{this, "upPos"}, down_{this, "downPos"}, left_{this, "leftPos"}, right_{this, "rightPos"};
  Child<Object> ship1_{this, "shipManagePos1"}, ship2_{this, "shipManagePos2"},
      ship6_{this, "shipManagePos6"};
  Child<Object> hints_{this, "FallingInfoPos"}, belowBeam_{this, "BelowBeam"},
      belowBoard_{this, "BelowBoard"};
  Child<Object> scale_{this, "portScalePos"}, title_{this, "IndoorTitlePos"};
};
