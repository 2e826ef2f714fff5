#include "net/screens/KeldLoginSelectPanel.h"

#include "net/accounts/KeldSaveMgr.h"
#include "net/screens/KeldSaveInfo.h"

namespace KeldSea {

static const MadeFrom<KeldLoginSelectPanel> madeKeldLoginSelectPanel{
    "Prefab/KeldSeaMod/UI/Login/KeldSeaLoginin"};

void KeldLoginSelectPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  btn_Game->SetClick({this, [this] { ClickCb(); }});
}

void KeldLoginSelectPanel::Show_(bool save, const char* label, SimpleCallback cb) {
  go_Save->SetActive(save);
  go_NewGame->SetActive(!save);
  txt_Btn->SetText(label);
  SetClickAction(std::move(cb));
}

void KeldLoginSelectPanel::ShowNewGame(SimpleCallback cb) {
  Show_(false, NewGameStr, std::move(cb));
}

void KeldLoginSelectPanel::ShowLoadGame(SimpleCallback cb) {
  Show_(true, LoadGameStr, std::move(cb));
  ShowSaveInfo();
}

void KeldLoginSelectPanel::ShowSaveInfo() {
  KeldSaveInfo info = KeldSaveInfo::Of(KeldSaveMgr::miniJson);
  txt_Date->SetText(info.Date);
  txt_Port->SetText(info.Port);
  txt_Sea->SetText(info.Sea);
  txt_Task->SetText(info.Task);
}

}  // namespace KeldSea
