// Who came, in their own words, and another try.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "game/fleet/GachaSailorData.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldDrawRewardBtn;
class KeldGetRoleInfoPanel;

class KeldDrawItemInfoPanel : public KeldPanelBase {
 public:
  void Init(const GachaSailorData& result, const std::string& costMat, int cost);
  void Reset(const GachaSailorData& result);
  void SetDrawBtnShow(bool on) { btn_Redraw->object()->SetActive(on); }
  void SetCallback(SimpleCallback onReturn, SimpleCallback onRedraw);
  void SetExtraInfo(StringSimpleCallback info);
  void OnReturnClick();
  void OnRedrawClick() { RedrawCallback(); }
  void OnIconClick(const GachaSailorData& result);
  void OnRoleInfoClose() { object()->SetActive(true); }
  void OnSecondRefresh();
  void Kill(SimpleCallback cb = {}) override;

  // A spare sailor of a chosen rarity becomes essence. Both result screens show it on the card.
  static void ConvertSpare(KeldDrawRewardBtn& card, const GachaSailorData& result);

  std::string CostMatId;
  int CostCount = 0;
  Ref<KeldDrawRewardBtn> btn_Icon;
  Ref<KeldGetRoleInfoPanel> RoleInfoPanel;
  SimpleCallback ReturnCallback, RedrawCallback;
  StringSimpleCallback GetExtraInfoCb;

 protected:
  using KeldPanelBase::Init;

 private:
  void SetSailorInfo_(const GachaSailorData& result);
  Child<Object> spot_{this, "root/CardPos"};
  Child<Text> txt_Info{this, "root/Info/Text"}, txt_Held{this, "root/Held"}, txt_Extra{this, "root/FreeText"},
      txt_Cost{this, "root/DrawBtn/cost/num"};
  Child<Image> img_Held{this, "root/Held/mat"}, img_Cost{this, "root/DrawBtn/cost/icon"};
  Child<Button> btn_Return{this, "root/CancelBtn"}, btn_Redraw{this, "root/DrawBtn"};
};

}  // namespace KeldSea
