#include "game/task/KeldMainTaskObj.h"

#include "config/KeldConfig.h"
#include "engine/base/Dic.h"

namespace KeldSea {

KeldMainTaskObj::KeldMainTaskObj(const std::string& id) : KeldTaskObjBase(KeldConfig::TaskType_Main) {
  Id = id;
  State = TaskState::Open;
  StartCounter_();
  ReadRow_();
}

// Saves may name tasks that the story no longer has; each goes on with the one that follows.
KeldMainTaskObj::KeldMainTaskObj(const Json& data) : KeldTaskObjBase(KeldConfig::TaskType_Main) {
  static const Dic<std::string, std::string> followers{
      {"end", "20035"}, {"20099", "20100"}, {"20102", "20103"}};
  InitFromJson(data);
  if (auto* follower = followers.Find(Id)) Id = *follower;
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
