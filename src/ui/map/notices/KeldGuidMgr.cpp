#include "ui/map/notices/KeldGuidMgr.h"

#include "ui/framework/KeldUIManager.h"
#include "ui/map/notices/KeldGuideCenterPanel.h"
#include "ui/map/notices/KeldGuidePanel.h"

namespace KeldSea {

void KeldGuidMgr::ShowSimpleGuidPanel(ShowHelpType helpType, SimpleCallback exitCb) {
  auto* pages = KeldUIManager::CreatePanel<KeldGuidePanel>();
  if (!pages) return;
  pages->ReturnCallback = [exitCb] { ShowGuideCenterPanel(exitCb); };
  pages->ExitCallback = exitCb;
  pages->Init(helpType, false);
}

void KeldGuidMgr::ShowGuideCenterPanel(SimpleCallback exitCb) {
  auto* topics = KeldUIManager::CreatePanel<KeldGuideCenterPanel>();
  if (!topics) return;
  topics->ShowHelpCallback = [exitCb](ShowHelpType topic) { ShowSimpleGuidPanel(topic, exitCb); };
  topics->CloseCallback = exitCb;
}

void KeldGuidMgr::ShowFtueGuidePanel(ShowHelpType helpType, SimpleCallback exitCb) {
  auto* pages = KeldUIManager::CreatePanel<KeldGuidePanel>();
  if (!pages) return;
  pages->ExitCallback = std::move(exitCb);
  pages->Init(helpType, true);
}

}  // namespace KeldSea
