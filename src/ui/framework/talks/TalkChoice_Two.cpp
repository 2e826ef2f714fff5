#include "ui/framework/talks/TalkChoice_Two.h"

static const MadeFrom<TalkChoice_Two> madeTalkChoice_Two{TalkChoice_Two::ResPath};

TalkChoice_Two* TalkChoice_Two::CreateMe(Object* parent, SimpleCallback cb_l, SimpleCallback cb_r,
                                         const std::string& BtnStrLeft, const std::string& BtnStrRight) {
  auto* row = Make<TalkChoice_Two>(ResPath, parent);
  row->AutoKill = true;
  row->cb_left = std::move(cb_l), row->cb_right = std::move(cb_r);
  Set(*row->left_, BtnStrLeft, {row, &TalkChoice_Two::OnClickLeft});
  Set(*row->right_, BtnStrRight, {row, &TalkChoice_Two::OnClickRight});
  return row;
}
