#include "ui/fleet/yard/KeldDockMgrUI.h"

#include "ui/fleet/yard/KeldEquipStockPanel.h"
#include "ui/fleet/yard/KeldShipStockPanel.h"

namespace KeldSea {

static const MadeFrom<KeldDockMgrPanel> madeKeldDockMgrPanel{
    "Prefab/KeldSeaMod/UI/Port/Shipyard/KeldDockMgrPanel"};

void KeldDockMgrPanel::ShowSide(bool ships) {
  btn_ShipPage->Label()->SetColor(ships ? SelectCol : NormalCol);
  btn_EquipPage->Label()->SetColor(ships ? NormalCol : SelectCol);
  shipMark_->SetActive(ships);
  equipMark_->SetActive(!ships);
}

template <class T>
T* KeldDockMgrUI::CreatStock_() {
  T* stock = KeldUIManager::CreatePanel<T>(object());
  if (stock) stock->CloseCb = {this, &KeldDockMgrUI::OnQuit};
  return stock;
}

KeldDockMgrUI* KeldDockMgrUI::CreatMe(Object* parent, SimpleCallback quitCb, bool shipLock, bool equipLock) {
  auto* dock = Object::Make("KeldDockMgrUI", parent)->Add<KeldDockMgrUI>();
  dock->QuitCb = std::move(quitCb);
  dock->DockMgrPanel = KeldUIManager::CreatePanel<KeldDockMgrPanel>(dock->object());
  dock->DockMgrPanel->btn_Quit->SetClick({dock, &KeldDockMgrUI::OnQuit});
  dock->DockMgrPanel->btn_ShipPage->SetClick({dock, &KeldDockMgrUI::OpenShipStockPanel});
  dock->DockMgrPanel->btn_EquipPage->SetClick({dock, &KeldDockMgrUI::OpenEquipStockPanel});
  if (!shipLock) dock->ShipStockPanel = dock->CreatStock_<KeldShipStockPanel>();
  if (!equipLock) dock->EquipStockPanel = dock->CreatStock_<KeldEquipStockPanel>();
  if (!shipLock)
    dock->OpenShipStockPanel();
  else if (!equipLock)
    dock->OpenEquipStockPanel();
  return dock;
}

void KeldDockMgrUI::OpenSide_(const Ref<KeldPanelBase>& stock, const char* lockedHint) {
  if (!stock) return KeldUIManager::FloatingHint(lockedHint);
  for (auto& side : {ShipStockPanel, EquipStockPanel})
    if (side) side->object()->SetActive(side == stock);
  DockMgrPanel->ShowSide(stock == ShipStockPanel);
}

void KeldDockMgrUI::OnQuit() {
  for (auto& panel : {ShipStockPanel, EquipStockPanel, Ref<KeldPanelBase>(DockMgrPanel)})
    if (panel) panel->Kill();
  KillSelf();
  QuitCb();
}

}  // namespace KeldSea
