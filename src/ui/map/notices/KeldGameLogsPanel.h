// The diary: the last fifty entries, the newest first. Each opens its whole story, the end of a season its
// report.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldGameLogsData;
class KeldLogData;

// One line of it.
class KeldLogItemWidget : public ViewObjBase {
 public:
  using Entry = Shared<KeldLogData>;
  static KeldLogItemWidget* CreatMe(Object* parent, SimpleCallbackOf<const Entry&> clickCb);
  void SetData(const Entry& entry) { LogData = entry; }
  void SetCb(SimpleCallbackOf<const Entry&> cb) { ClickCb = std::move(cb); }
  void Show();

  Entry LogData;
  SimpleCallbackOf<const Entry&> ClickCb;

 private:
  void OnClick_();
  Child<Button> btn_{this, ""};
  Child<Text> txt_Date{this, "Date"};
  Child<Text> txt_Thing{this, "Thing"};
  Child<Object> black_{this, "BlackBg"};
  Child<Object> white_{this, "WhiteBG"};
  Child<Object> new_{this, "New"};
};

class KeldGameLogsPanel : public KeldPanelBase {
 public:
  using Entry = KeldLogItemWidget::Entry;
  static constexpr int LogItemsCount = 50;
  void RefreshShow();
  void OnLogItemClick(const Entry& entry) { ShowLogDetial(entry); }
  void ShowLogDetial(const Entry& entry);
  void OnExit();
  void OnReadAll();
  void HidePanel() { object()->SetActive(false); }
  void ShowPanel() { object()->SetActive(true); }

  Shared<KeldGameLogsData> GameLogsData;
  std::vector<Ref<KeldLogItemWidget>> LogItems;
  SimpleCallback QuitCb;

 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  Child<Object> LogItemsFather{this, "root/PanelScroll/PanelMask/layout"};
  Child<Button> btn_Quit{this, "root/QuitBtn"};
  Child<Button> btn_ReadAll{this, "root/Button_ReadAll"};
};

}  // namespace KeldSea
