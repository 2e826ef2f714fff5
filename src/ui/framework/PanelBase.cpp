#include "ui/framework/PanelBase.h"

#include "core/tLog.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/UIManager.h"

void PanelBase::SetSortingOrder(int so) {
  object()->GetOrAdd<Canvas>()->SetOrder(so);
}

void PanelBase::Kill(SimpleCallback cb) {
  tLog::Log(pKey + "Destroy");
  cb();
  if (!Gone()) UIManager::DestoryPanel(pKey);  // else the key may be a newer panel's
}

void PanelBase::OnDestroyed() {
  UIManager::OnDestoryPanel(pKey);
  OnKill();
}
