#include "net/screens/NoticePanel.h"

static const MadeFrom<NoticePanel> madeNoticePanel{"Prefab/UI/Panel/PrefacePanel"};

void NoticePanel::Init(const std::string& title, const std::string& text, SimpleCallback cb) {
  callback = std::move(cb);
  TitleText->SetText(title);
  NoticeText->SetText(text);
  NoticeText->FitHeight();
  OKBtn->SetClick({this, &NoticePanel::OnOK});
}

void NoticePanel::OnOK() {
  callback();
  Kill();
}
