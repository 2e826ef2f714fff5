#include "ui/framework/talks/KeldTalkChoice_Three.h"

namespace KeldSea {

static const MadeFrom<KeldTalkChoice_Three> madeKeldTalkChoice_Three{KeldTalkChoice_Three::ResPath};

KeldTalkChoice_Three* KeldTalkChoice_Three::CreateMe(Object* parent, SimpleCallback cb_r,
                                                     const std::string& str_r, SimpleCallback cb_m,
                                                     const std::string& str_m, SimpleCallback cb_l,
                                                     const std::string& str_l, bool autoKill) {
  auto* row = Make<KeldTalkChoice_Three>(ResPath, parent);
  row->AutoKill = autoKill;
  row->rightCb = std::move(cb_r), row->midCb = std::move(cb_m), row->leftCb = std::move(cb_l);
  Set(*row->btnRight, str_r, {row, &KeldTalkChoice_Three::OnClickRight_});
  Set(*row->btnMid, str_m, {row, &KeldTalkChoice_Three::OnClickMid_});
  Set(*row->btnLeft, str_l, {row, &KeldTalkChoice_Three::OnClickLeft_});
  return row;
}

}  // namespace KeldSea
