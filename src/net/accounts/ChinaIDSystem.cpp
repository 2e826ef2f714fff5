/*
 * Takes a name and an ID number through a check of their form, then a check by the server, and
 * stores the resulting age before it calls back. Bad input or a refusal leaves the panel open for
 * another try. IDStr carries the number from the request to the answer, where the birth date is
 * read from it.
 */
#include "net/accounts/ChinaIDSystem.h"

#include "net/accounts/DetecAddiction.h"
#include "net/accounts/IDValidation.h"
#include "net/transport/MessageMgr.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<ChinaIDSystem> madeChinaIDSystem{"Prefab/UI/Panel/Login/IDSystem"};

void ChinaIDSystem::Init() {
  VerifyBtn->SetClick({this, &ChinaIDSystem::VerifyID});
}

void ChinaIDSystem::VerifyID() {
  IDStr = IDInput->GetText();
  NameStr = NameInput->GetText();
  if (NameStr.empty()) {
    UIManager::MessageBox("请输入姓名！");
  } else if (!IDValidation::CheckIDCard(IDStr)) {
    UIManager::MessageBox("身份证号码格式无效！请输入正确的身份证号码！");
  } else {
    UIManager::ShowLoadingPanel(LoadingType::Transparent, "");
    IDValidation::TrueNetVerify(IDStr, NameStr, {this, &ChinaIDSystem::NetVerifyCallBack});
  }
}

void ChinaIDSystem::NetVerifyCallBack(const std::string& code, const Json&) {
  // Comes before either outcome, so a refused player can use the panel again.
  UIManager::KillLoadingPanel();
  if (code == MessageMgr::SUCCESS)
    VerifyID_Handle(IDValidation::CheckOutAge(IDValidation::GetBirthDay(IDStr)));
  else
    UIManager::MessageBox("校验失败！请输入正确的身份证号码与姓名！");
}

void ChinaIDSystem::VerifyID_Handle(int age) {
  // Stored before the panel closes, because the callback leads on to the gate, which reads the age
  // from the settings.
  DetecAddiction::SetLocalAge(age, IDValidation::GetAdultDay(IDValidation::GetBirthDay(IDStr)));
  if (age > 17)
    UIManager::MessageBox("实名认证已通过。", {this, &ChinaIDSystem::ClosePanel});
  else
    ClosePanel();
}

void ChinaIDSystem::ClosePanel() {
  Kill();
  callback_();
}
