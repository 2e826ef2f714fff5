/*
 * Keeps a side task's id and progress and reads everything else from its table row, splitting the
 * trigger text to tell where a story begins.
 */
#include "game/task/KeldSideTaskObj.h"

#include "config/KeldConfig.h"

namespace KeldSea {

KeldSideTaskObj::KeldSideTaskObj(const std::string& id) : KeldTaskObjBase(KeldConfig::TaskType_Side) {
  Id = id;
  StartCounter_();
}

KeldSideTaskObj::KeldSideTaskObj(const Json& data) : KeldTaskObjBase(KeldConfig::TaskType_Side) {
  KeldSideTaskObj::InitFromJson(data);
}

void KeldSideTaskObj::InitFromJson(const Json& data) {
  KeldTaskObjBase::InitFromJson(data);
  // Comes on top of the base record, which also restores the Id that row lookups need.
  IsNewTask = data["isnew"].AsInt();
}

Json KeldSideTaskObj::SaveToJson() {
  Json data = KeldTaskObjBase::SaveToJson();
  data["isnew"] = IsNewTask;
  return data;
}

const Row& KeldSideTaskObj::Cfg_() const {
  return KeldConfig::KXSideTaskCfg[Id];
}

std::vector<std::string> KeldSideTaskObj::GetTriggerType() const {
  return Split(GetTriggerInfo(), ',');
}

std::string KeldSideTaskObj::GetAcceptPort() const {
  auto trigger = GetTriggerType();
  // A trigger of "n,p1,T1,t_old" gives port "p1", and GetAcceptNpc then gives "T1,t_old" for that
  // port.
  return CheckStartTask() && trigger.size() > 1 ? trigger[1] : "";
}

std::string KeldSideTaskObj::GetAcceptNpc(const std::string& portId) const {
  auto trigger = GetTriggerType();
  return trigger.size() > 3 && GetAcceptPort() == portId ? trigger[2] + "," + trigger[3] : "null";
}

}  // namespace KeldSea
