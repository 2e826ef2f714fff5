#include "ui/sailor/KeldDrawSailorMgr.h"

#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/GoldDrawSailorPanel.h"
#include "ui/sailor/KeldDrawSailorBgPanel.h"
#include "ui/sailor/KeldDrawSailorPanel.h"
#include "ui/sailor/KeldFragStorePanel.h"

namespace KeldSea {

KeldDrawSailorMgr* KeldDrawSailorMgr::CreatMe(Object* parent) {
  return Object::Make("KeldDrawSailorMgr", parent)->Add<KeldDrawSailorMgr>();
}

void KeldDrawSailorMgr::Init() {
  BGPanel = KeldUIManager::CreatePanel<KeldDrawSailorBgPanel>(object());
  if (BGPanel) BGPanel->SetHandle(this);
  DrawSailorPanel = KeldUIManager::CreatePanel<KeldDrawSailorPanel>(object());
  GoldDrawPanel = KeldUIManager::CreatePanel<GoldDrawSailorPanel>();
  FragStorePanel = KeldUIManager::CreatePanel<KeldFragStorePanel>(object());
  OpenDrawSailorPanel();
}

void KeldDrawSailorMgr::Show_(const std::string& tab) {
  DrawSailorPanel->object()->SetActive(tab == DrawSailor);
  GoldDrawPanel->object()->SetActive(tab == GoldDraw);
  FragStorePanel->object()->SetActive(tab == FragStore);
  BGPanel->ShowSelect(tab);
}

void KeldDrawSailorMgr::Kill() {
  QuitCb();
  if (BGPanel) BGPanel->Kill();
  if (DrawSailorPanel) DrawSailorPanel->Kill();
  if (FragStorePanel) FragStorePanel->Kill();
  if (GoldDrawPanel) GoldDrawPanel->Kill();
  KillSelf();
}

}  // namespace KeldSea
