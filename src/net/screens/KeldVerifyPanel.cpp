#include "net/screens/KeldVerifyPanel.h"

#include "core/tLog.h"
#include "net/accounts/DetecAddiction.h"
#include "net/accounts/IDValidation.h"
#include "net/accounts/KeldLoginCfg.h"
#include "net/screens/KeldAgreementPanel.h"
#include "net/transport/KeldNetMgr.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

namespace KeldSea {

static const MadeFrom<KeldVerifyPanel> madeKeldVerifyPanel{"Prefab/KeldSeaMod/UI/Login/VerifyPanel"};

void KeldVerifyPanel::Init(SimpleCallback cb) {
  Callback = std::move(cb);
  SetSortingOrder(UIOrderLayer::WindowFrame);
  btn_Agree->SetClick({this, &KeldVerifyPanel::OnAgreeClick_});
  btn_Agreement->SetClick([] { KeldAgreementPanel::ShowToRead(); });
  btn_Check->SetClick({this, &KeldVerifyPanel::OnCheckVerify});
  ShowAgreed_();
}

void KeldVerifyPanel::ShowAgreed_() {
  go_Agree->SetActive(KeldLoginCfg::IsAgreed());
}

void KeldVerifyPanel::OnAgreeClick_() {
  KeldLoginCfg::SetAgreed(!KeldLoginCfg::IsAgreed());
  ShowAgreed_();
}

void KeldVerifyPanel::OnCheckVerify() {
  IDStr = if_ID->GetText();
  NameStr = if_Name->GetText();
  if (!KeldLoginCfg::IsAgreed()) return KeldUIManager::SystemMessageBox("请先同意协议！");
  if (NameStr.empty()) return KeldUIManager::SystemMessageBox("请输入姓名！");
  if (!IDValidation::CheckIDCard(IDStr)) {
    tLog::Log("无效", "身份证验证无效");
    return KeldUIManager::SystemMessageBox("身份证号码格式无效！请输入正确的身份证号码！");
  }
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "");
  KeldNetMgr::SendVerifyMsg(NameStr, IDStr, {this, &KeldVerifyPanel::NetVerifyCallBack});
}

void KeldVerifyPanel::NetVerifyCallBack(const std::string& code, const Json&) {
  UIManager::KillLoadingPanel();
  if (code == KeldNetMgr::SUCCESS)
    return VerifyID_Handle(IDValidation::CheckOutAge(IDValidation::GetBirthDay(IDStr)));
  tLog::Log("无效", "身份证验证无效");
  KeldUIManager::SystemMessageBox("校验失败！请输入正确的身份证号码与姓名！");
}

void KeldVerifyPanel::VerifyID_Handle(int age) {
  DetecAddiction::SetLocalAge(age, IDValidation::GetAdultDay(IDValidation::GetBirthDay(IDStr)));
  if (age <= 17)
    return KeldUIManager::SystemMessageBox("年龄未满18岁，无法继续游玩本游戏。", DetecAddiction::QuitGame);
  KeldUIManager::SystemMessageBox("实名认证已通过。", {this, [this] {
                                                         Kill();
                                                         Callback();
                                                       }});
}

}  // namespace KeldSea
