#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const MadeFrom<KeldTalkChoice_Two> madeKeldTalkChoice_Two{KeldTalkChoice_Two::ResPath};

KeldTalkChoice_Two* KeldTalkChoice_Two::CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                                 const std::string& BtnStrLeft,
                                                 const std::string& BtnStrRight, bool autoKill) {
  auto* row = Make<KeldTalkChoice_Two>(ResPath, parent);
  row->Reload(std::move(cb_l), std::move(cb_r), BtnStrLeft, BtnStrRight, autoKill);
  return row;
}

void KeldTalkChoice_Two::Reload(SimpleCallback cb_l, SimpleCallback cb_r, const std::string& BtnStrLeft,
                                const std::string& BtnStrRight, bool autoKill) {
  AutoKill = autoKill;
  cb_left = std::move(cb_l), cb_right = std::move(cb_r);
  Set(*btnLeft, BtnStrLeft, {this, &KeldTalkChoice_Two::OnClickLeft});
  Set(*btnRight, BtnStrRight, {this, &KeldTalkChoice_Two::OnClickRight});
}

}  // namespace KeldSea
