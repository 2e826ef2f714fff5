// At home after a lost voyage: somebody greets the player, then shows what it has cost.
#pragma once

#include <memory>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldFailReportData;
class KeldFailReportWidget;
class KeldNpcChat;

class KeldFailReportDialog : public ViewObjBase {
 public:
  using Report = Shared<KeldFailReportData>;
  static constexpr const char* ReturnMainPortTalk = "fnchat287";

  static KeldFailReportDialog* CreatMe(Object* parent, const Report& reportData);
  void OnClose();
  void OnRepair();

  Ref<KeldNpcChat> chatObj;
  Ref<KeldFailReportWidget> ReportWidget;
  Report ReportData;

 private:
  void ShowFailReportWidget_();
};

}  // namespace KeldSea
