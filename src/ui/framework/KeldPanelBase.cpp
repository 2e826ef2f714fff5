#include "ui/framework/KeldPanelBase.h"

#include "core/tLog.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

void KeldPanelBase::Kill(SimpleCallback cb) {
  tLog::Log(pKey + " Destroy");
  cb();
  if (!Gone()) KeldUIManager::DestoryPanel(pKey);  // else the key may be a newer panel's
  LeaveFather();
}

}  // namespace KeldSea
