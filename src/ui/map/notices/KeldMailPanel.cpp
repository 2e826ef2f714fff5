#include "ui/map/notices/KeldMailPanel.h"

#include "core/tLog.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "net/accounts/KeldMailData.h"
#include "net/accounts/PlayerProfile.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/NetLog.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"
#include "ui/map/notices/KeldMailInfoPanel.h"
#include "ui/map/notices/KeldMailItemWidget.h"

namespace KeldSea {

static const MadeFrom<KeldMailPanel> madeKeldMailPanel{"Prefab/KeldSeaMod/UI/Mail/MailListPanel"};

void KeldMailPanel::Open() {
  if (auto* panel = KeldUIManager::CreatePanel<KeldMailPanel>())
    panel->SetSortingOrder(UIOrderLayer::UpWindow);
}

void KeldMailPanel::Init() {
  btn_Quit->SetClick({this, &KeldMailPanel::Quit_});
  Show();
}

void KeldMailPanel::Clear_() {
  for (auto info = MailInfos.rbegin(); info != MailInfos.rend(); ++info) (*info)->KillSelf();
  MailInfos.clear();
}

void KeldMailPanel::Show() {
  Clear_();
  go_None->SetActive(!PlayerProfile::CheckHasMail());
  for (auto& mail : PlayerProfile::Mails) {
    tLog::Log(mail->ToString(), "邮件");
    auto* info = KeldMailItemWidget::CreatMe(sc_Mails->Content());
    info->SetData(mail);
    info->ClickCb = {this, &KeldMailPanel::Open_};
    MailInfos.push_back(info);
  }
}

void KeldMailPanel::Open_(Mail mail) {
  auto* panel = KeldUIManager::CreatePanel<KeldMailInfoPanel>();
  if (!panel) return;
  MailInfoPanel = panel;
  panel->SetSortingOrder(GetSortingOrder());
  panel->SetData(std::move(mail));
  panel->ClickCb = {this, &KeldMailPanel::Read_};
  Clear_();
}

// The server gives a reward only once, so a letter stays unread while there is no room for what it brings.
void KeldMailPanel::Read_(Mail mail) {
  MailInfoPanel->Kill();
  Show();  // whatever the server answers
  if (auto rewards = mail->GetRewards())
    for (auto& [matId, count] : *rewards)
      if (count > 0 && KeldGameUtils::RefuseIfFull(matId)) return;
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "");
  KeldNetMgr::NetMailRead(mail->Mid, {this, &KeldMailPanel::OnRead_});
}

void KeldMailPanel::OnRead_(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  NetLog::Log(data, "阅读返回");
  if (code != KeldNetMgr::SUCCESS) {
    tLog::LogError("邮件读取错误!" + code);
    KeldUIManager::MessageBox("邮件阅读失败！");
    return;
  }
  PlayerProfile::RefreshMailList(data["mail"]);
  if (auto rewards = KeldMailData(data["read"]).GetRewards()) KeldGameUtils::GetMats(*rewards, true);
  Show();
  KeldGameEvent::Save([] { KeldUIManager::MessageBox("上传存档成功"); });
}

void KeldMailPanel::Quit_() {
  QuitCb();
  if (MailInfoPanel) MailInfoPanel->Kill();
  Kill();
}

}  // namespace KeldSea
