#include "game/task/KeldMainTaskObj.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"

namespace KeldSea {

KeldMainTaskObj::KeldMainTaskObj(const std::string& id) : KeldTaskObjBase(KeldConfig::TaskType_Main) {
  Id = id;
  State = TaskState::Open;
  StartCounter_();
  ReadRow_();
}

KeldMainTaskObj::KeldMainTaskObj(const Json& data) : KeldTaskObjBase(KeldConfig::TaskType_Main) {
  InitFromJson(data);
  if (Id == "end") Id = "20035";  // where the story once ended
  ReadRow_();
}

const Row& KeldMainTaskObj::Cfg_() const {
  return KeldConfig::KXMainTaskCfg[Id];
}

void KeldMainTaskObj::ReadRow_() {
  NextTask = Cfg_().Str("nexttask");
  TalkId = Cfg_().Str("talk");
}

}  // namespace KeldSea
