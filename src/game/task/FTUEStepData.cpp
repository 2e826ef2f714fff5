/*
 * Reads and writes a step as "id,state" and matches events against the type column of its table
 * row: a trigger number, then optional arguments.
 */
#include "game/task/FTUEStepData.h"

#include "config/KeldConfig.h"

namespace KeldSea {

void FTUEStepData::InitFromJson(const Json& data) {
  auto fields = Split(data.AsString(), ',');
  // A record without a state still gets a second, empty field to parse.
  fields.resize(2);
  ID = fields[0];
  State = static_cast<TaskState>(ParseInt(fields[1]));
}

Json FTUEStepData::SaveToJson() {
  return ID + "," + ToText(static_cast<int>(State));
}

const std::string& FTUEStepData::TriggerInfo() const {
  return KeldConfig::KXFTUECfg[ID].Str("type");
}
const std::string& FTUEStepData::PreStep() const {
  return KeldConfig::KXFTUECfg[ID].Str("prestep");
}
const std::string& FTUEStepData::NextStep() const {
  return KeldConfig::KXFTUECfg[ID].Str("nextstep");
}

bool FTUEStepData::Is_(FTUETriggerType type) const {
  return ParseInt(Split(TriggerInfo(), ',')[0]) == static_cast<int>(type);
}

bool FTUEStepData::Is_(FTUETriggerType type, const std::string& place) const {
  auto fields = Split(TriggerInfo(), ',');
  return Is_(type) && fields.size() > 1 && fields[1] == place;
}

// Is_ has ensured two fields. "2,x" accepts either value of isPort, while "2,x,1" needs isPort to
// be 1.
bool FTUEStepData::TriggerEnterPort(const std::string& portId, int isPort) const {
  auto fields = Split(TriggerInfo(), ',');
  return Is_(FTUETriggerType::EnterPort, portId) && (fields.size() == 2 || fields[2] == ToText(isPort));
}

}  // namespace KeldSea
