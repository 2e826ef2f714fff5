#include "ui/framework/KeldPanelBase.h"

#include "core/tLog.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void KeldPanelBase::Kill(SimpleCallback cb) {
  tLog::Log(pKey + " Destroy");
  cb();
  KeldUIManager::DestoryPanel(pKey);
  LeaveFather();
}

}  // namespace KeldSea
