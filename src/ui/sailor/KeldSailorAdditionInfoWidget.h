// Everything that a sailor's abilities bring: at sea, on land and in trade.
#pragma once

#include <memory>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class KeldSailorData;

class KeldSailorAdditionInfoWidget : public ViewObjBase {
 public:
  void SetData(const Shared<KeldSailorData>& sailor);
  void Show();
  // A bonus as the ability that brings it writes it.
  static std::string GetInfoStr(float value, const std::string& effect, const KeldSailorData& sailor);

  Shared<KeldSailorData> SailorData;

 private:
  void OnClose_() { object()->SetActive(false); }
  void ShowRow_(const std::string& row, const std::string& text);
  Child<Button> btn_Close{this, "root/Close"};
};

}  // namespace KeldSea
