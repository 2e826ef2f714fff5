// The book of everybody there is to meet, the best first; those not met yet are grey.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class KeldAtlasSailorWidget;
class KeldFilterWidget;
class KeldSailorData;
class KeldSailorDetailPanel;

class KeldSailorRecordPanel : public KeldPanelBase {
 public:
  static void SailorSort(std::vector<Shared<KeldSailorData>>& sailors);
  void ShowFilterSailor(const std::string& key);
  void OnSailorWidgetClick(KeldAtlasSailorWidget* card);
  void OnDetailPanelClose();
  void OnRetrunClick();

  SimpleCallback ExitCb;  // after it has closed
  std::vector<Ref<KeldAtlasSailorWidget>> WidgetList;
  Ref<KeldFilterWidget> FilterWidget;
  Ref<KeldSailorDetailPanel> DetailPanel;

 protected:
  void Init() override;

 private:
  void InitSailors_();
  Child<Object> grid_{this, "root/List/Content"}, filterSpot_{this, "root/BottomArea/FilterPos"};
  Child<Text> txt_Count{this, "root/Count/num"};
  Child<Button> btn_Return{this, "Return"};
};

}  // namespace KeldSea
