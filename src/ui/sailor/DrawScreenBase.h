// What both ways to find a sailor share: a poster with the odds, a button, and the person who comes.
#pragma once

#include <vector>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "game/fleet/GachaSailorData.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldDrawItemInfoPanel;

class DrawScreenBase : public KeldPanelBase {
 public:
  virtual void Show() = 0;
  void DrawSailorQuit();  // the result has been read
  void OnSecondRefresh();
  void Kill(SimpleCallback cb = {}) override;

  Ref<KeldDrawItemInfoPanel> OneDrawPanel;

 protected:
  void Open_(GachaType type);
  static void PlaySound_();
  // The player's from here on. A sailor who is there already brings word of themselves.
  static void Grant_(GachaSailorData& result);
  KeldDrawItemInfoPanel* ShowOne_(const GachaSailorData& result, const char* mat, int cost,
                                  SimpleCallback again);
  void ShowOdds_(GachaType type);

 private:
  void OpenPoolInfo_() { info_->SetActive(true); }
  void ClosePoolInfo_() { info_->SetActive(false); }
  Child<Button> btn_Info{this, "root/ChanceBG"}, btn_CloseInfo{this, "root/PoolInfoWidget/board/Confirm"};
  Child<Object> info_{this, "root/PoolInfoWidget"};
  Child<Object> odds_{this, "root/PoolInfoWidget/board/Odds"};
};

}  // namespace KeldSea
