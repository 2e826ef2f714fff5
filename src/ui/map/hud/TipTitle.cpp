#include "ui/map/hud/TipTitle.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<TipTitle> madeTipTitle{TipTitle::ResPath};

TipTitle* TipTitle::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<TipTitle>(ResPath, parent);
}

void TipTitle::ShowInfo(const std::string& info) {
  object()->SetActive(true);
  txt_Info->SetText(info);
}

}  // namespace KeldSea
