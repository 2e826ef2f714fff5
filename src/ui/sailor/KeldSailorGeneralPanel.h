// Who sails with the player, and of whom the player has heard: a card each. A tap on one opens the sheet.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAtlasSailorWidget;
class KeldFilterWidget;
class KeldSailorDetailPanel;

class KeldSailorGeneralPanel : public KeldPanelBase {
 public:
  void Init(SimpleCallback exitCb);
  void InitSailors();
  void ShowFilterSailor(const std::string& key);
  void OnSailorWidgetClick(KeldAtlasSailorWidget* card);
  void OnDetailPanelClose();
  void RefreshShow();  // the collection has changed
  void OnStoryClick();
  void OnRecordPanelClose() { object()->SetActive(true); }
  void OnRetrunClick();
  static bool CheckShowCap(const std::string& sailorId);

  SimpleCallback ExitCb;
  std::vector<Ref<KeldAtlasSailorWidget>> WidgetList;
  Ref<KeldFilterWidget> FilterWidget;
  Ref<KeldSailorDetailPanel> DetailPanel;

 protected:
  using KeldPanelBase::Init;

 private:
  KeldAtlasSailorWidget* AddCard_(const std::string& id);
  void ShowCount_();
  Child<Object> grid_{this, "root/List/Content"}, filterSpot_{this, "root/BottomArea/FilterPot"};
  Child<Text> txt_Count{this, "root/Count/num"};
  Child<Button> btn_Return{this, "Return"}, btn_Story{this, "Story"};
};

}  // namespace KeldSea
