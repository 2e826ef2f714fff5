#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

static const char* const ResPath = "Prefab/KeldSeaMod/UI/Common/TalkChoice_1";
static const MadeFrom<KeldTalkChoice_One> made{ResPath};

KeldTalkChoice_One* KeldTalkChoice_One::CreateMe(Object* parent, SimpleCallback cb, const std::string& BtnStr,
                                                 bool) {
  auto* row = Make<KeldTalkChoice_One>(ResPath, parent);
  row->callback = std::move(cb);
  Set(*row->mainBtn, BtnStr, {row, &KeldTalkChoice_One::OnClick});
  return row;
}

}  // namespace KeldSea
