#include "net/screens/KeldPlayerSavePack.h"

#include "core/views/StagioUtils.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/screens/KeldSaveInfo.h"

namespace KeldSea {

static const MadeFrom<KeldPlayerSavePack> madeKeldPlayerSavePack{KeldPlayerSavePack::Res};

KeldPlayerSavePack* KeldPlayerSavePack::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldPlayerSavePack>(Res, parent);
}

void KeldPlayerSavePack::Init() {
  KeldSaveInfo info = KeldSaveInfo::Of(KeldSaveMgr::miniJson);
  txt_SaveTime->SetText("");
  txt_SaveGameTime->SetText(info.Date);
  txt_SavePort->SetText(info.Port);
  txt_SaveSea->SetText(info.Sea);
  txt_SaveTask->SetText(info.Task);
}

}  // namespace KeldSea
