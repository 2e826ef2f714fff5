/*
 * Starts the script registered for a step, or logs an error and returns null.
 */
#include "game/task/KeldFTUETools.h"

#include "core/tLog.h"

namespace KeldSea {

KeldFTUETools::Script KeldFTUETools::CreatFtueEffect(const std::string& ftueId, SimpleCallback cb) {
  if (auto* run = Scripts_.Find(ftueId)) return (*run)(std::move(cb));
  tLog::LogError("未处理该步骤：" + ftueId);
  return nullptr;
}

}  // namespace KeldSea
