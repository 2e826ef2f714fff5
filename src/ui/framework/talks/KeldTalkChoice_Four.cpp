#include "ui/framework/talks/KeldTalkChoice_Four.h"

namespace KeldSea {

static const MadeFrom<KeldTalkChoice_Four> madeKeldTalkChoice_Four{KeldTalkChoice_Four::ResPath};

KeldTalkChoice_Four* KeldTalkChoice_Four::CreateMe(Object* parent, SimpleCallback cb_r,
                                                   const std::string& str_r, SimpleCallback cb_m1,
                                                   const std::string& str_m1, SimpleCallback cb_m2,
                                                   const std::string& str_m2, SimpleCallback cb_l,
                                                   const std::string& str_l, bool autoKill) {
  auto* row = Make<KeldTalkChoice_Four>(ResPath, parent);
  row->AutoKill = autoKill;
  row->rightCb = std::move(cb_r), row->mid1Cb = std::move(cb_m1), row->mid2Cb = std::move(cb_m2),
  row->leftCb = std::move(cb_l);
  Set(*row->btnRight, str_r, {row, &KeldTalkChoice_Four::OnClickRight_});
  Set(*row->btnMid1, str_m1, {row, &KeldTalkChoice_Four::OnClickMid1_});
  Set(*row->btnMid2, str_m2, {row, &KeldTalkChoice_Four::OnClickMid2_});
  Set(*row->btnLeft, str_l, {row, &KeldTalkChoice_Four::OnClickLeft_});
  return row;
}

void KeldTalkChoice_Four::SetMid1ExtraInfo(const std::string& info) {
  extraInfo_->object()->SetActive(true);
  extraInfo_->SetText(info);
}

}  // namespace KeldSea
