#include "net/screens/KeldAgreementPanel.h"

#include "net/accounts/KeldLoginCfg.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldAgreementPanel> madeKeldAgreementPanel{"Prefab/KeldSeaMod/UI/Login/AgreementPanel"};

void KeldAgreementPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_UserInfo->SetClick({this, &KeldAgreementPanel::ShowUserInfo_});
  btn_PrivateInfo->SetClick({this, &KeldAgreementPanel::ShowPrivateInfo_});
  btn_Agree->SetClick({this, [this] { Close_(agreeCb); }});
  btn_Refuse->SetClick({this, [this] { Close_(refuseCb); }});
  btn_Read->SetClick({this, [this] { Close_(closeCb); }});
}

void KeldAgreementPanel::InitAccept(SimpleCallback agree, SimpleCallback refuse) {
  agreeCb = std::move(agree);
  refuseCb = std::move(refuse);
  btn_Agree->object()->SetActive(true);
  btn_Refuse->object()->SetActive(true);
  ShowUserInfo_();
}

void KeldAgreementPanel::InitRead(SimpleCallback cb) {
  closeCb = std::move(cb);
  btn_Read->object()->SetActive(true);
  ShowUserInfo_();
}

void KeldAgreementPanel::ShowToRead() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldAgreementPanel>()) panel->InitRead();
}

void KeldAgreementPanel::ShowUserInfo_() {
  Show_(KeldLoginCfg::GetUserAgreement(), true);
}
void KeldAgreementPanel::ShowPrivateInfo_() {
  Show_(KeldLoginCfg::GetPrivacyAgreement(), false);
}

void KeldAgreementPanel::Show_(const std::string& text, bool user) {
  btn_UserInfo->SetInteractable(!user);
  btn_PrivateInfo->SetInteractable(user);
  txt_Info->SetText(text);
  txt_Info->FitHeight();
  if (auto* area = txt_Info->object()->GetAbove<ScrollArea>()) area->SetPlace(0);
}

void KeldAgreementPanel::Close_(const SimpleCallback& cb) {
  cb();
  Kill();
}

}  // namespace KeldSea
