#include "net/screens/KeldNoticePanel.h"

#include "engine/base/Number.h"

namespace KeldSea {

static const MadeFrom<KeldNoticePanel> madeKeldNoticePanel{"Prefab/KeldSeaMod/UI/Login/NoticeBorad"};

void KeldNoticePanel::Init(const std::string& title, const std::string& noticeStr, SimpleCallback cb) {
  SetSortingOrder(UIOrderLayer::WindowFrame);
  callback = std::move(cb);
  btn_Read->SetClick({this, &KeldNoticePanel::OnRead_});
  bool empty = noticeStr.empty();
  go_None->SetActive(empty);
  txt_Title->SetText(empty ? "" : title);
  txt_Notice->SetText(empty ? "" : SubChars(noticeStr, 0, NoticeMaxLength));
  txt_Notice->FitHeight();
}

void KeldNoticePanel::OnRead_() {
  callback();
  Kill();
}

}  // namespace KeldSea
