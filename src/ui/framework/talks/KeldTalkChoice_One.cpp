#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

static const MadeFrom<KeldTalkChoice_One> madeKeldTalkChoice_One{KeldTalkChoice_One::ResPath};

KeldTalkChoice_One* KeldTalkChoice_One::CreateMe(Object* parent, SimpleCallback cb, const std::string& BtnStr,
                                                 bool) {
  auto* row = Make<KeldTalkChoice_One>(ResPath, parent);
  row->callback = std::move(cb);
  Set(*row->mainBtn, BtnStr, {row, &KeldTalkChoice_One::OnClick});
  return row;
}

}  // namespace KeldSea
