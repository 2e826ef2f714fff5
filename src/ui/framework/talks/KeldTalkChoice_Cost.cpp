#include "ui/framework/talks/KeldTalkChoice_Cost.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldTalkChoice_Cost> madeKeldTalkChoice_Cost{KeldTalkChoice_Cost::ResPath};

KeldTalkChoice_Cost* KeldTalkChoice_Cost::CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                                   const std::string& str_l, const std::string& str_r,
                                                   bool autoKill) {
  auto* row = Make<KeldTalkChoice_Cost>(ResPath, parent);
  row->AutoKill = autoKill;
  row->cb_left = std::move(cb_l), row->cb_right = std::move(cb_r);
  row->txt_Left->SetText(str_l);
  row->txt_Right->SetText(str_r);
  row->btnLeft->SetClick({row, &KeldTalkChoice_Cost::OnClickLeft});
  row->btnRight->SetClick({row, &KeldTalkChoice_Cost::OnClickRight});
  return row;
}

void KeldTalkChoice_Cost::SetCost(const std::string& matId, int cost) {
  std::string icon = Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon");
  img_Icon->SetSprite(icon);
  img_UpIcon->SetSprite(icon);
  txt_Have->SetText(KeldGameUtils::GetSimpleNumStr(KeldGameUtils::GetMatCount(matId)));
  std::string amount = KeldGameUtils::GetSimpleNumStr(cost);
  txt_Cost->SetText(KeldGameUtils::CheckMat(matId, cost) ? amount
                                                         : KeldGameUtils::GetColorStr(amount, "FF0000"));
}

}  // namespace KeldSea
