// The bars over the office's chart. A button for each kind of event counts what is still to be done and shows
// that kind alone; a clock counts down to the next offer.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldMapView;

class KeldOfficeMapPanel : public KeldPanelBase {
 public:
  Dic<std::string, Ref<Button>> EventButtonDic;  // by kind
  std::string CurSelectEvent;                    // empty: all are shown
  Ref<KeldMapView> mapView;                      // hears its messages

  void SetMapView(KeldMapView* view);
  void SelectEvent(const std::string& eventId);
  void OpenHelp() { go_Help->SetActive(true); }
  void CloseHelp() { go_Help->SetActive(false); }
  void OnExit();
  void OnSecondRefresh() { ShowRefreshTme(); }

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  void InitComponent();
  void Show();
  void ShowBtnSelect();
  void ShowRefreshTme();

  Child<Object> go_Help{this, "Root/HelpInfo"}, none_{this, "Root/None"};
  Child<Text> txt_TimeRefresh{this, "Root/RefreshTime/Time"};
  Child<Button> btn_Exit{this, "Root/ExitBtn"}, btn_Help{this, "Root/Top/MapInfo/Help"},
      btn_HelpConfirm{this, "Root/HelpInfo/ConfirmBtn"}, btn_Monster{this, "Root/EventBot/MonsterBtn"},
      btn_Rob{this, "Root/EventBot/HelpShipBtn"}, btn_Storm{this, "Root/EventBot/StormBtn"},
      btn_MRock{this, "Root/EventBot/MermaidBtn"}, btn_TRock{this, "Root/EventBot/TLandBtn"};
};

}  // namespace KeldSea
