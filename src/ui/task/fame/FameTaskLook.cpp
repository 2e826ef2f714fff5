/*
 * Works out once, from a task and the config, the icon, progress texts and rewards that the fame
 * widgets show.
 */
#include "ui/task/fame/FameTaskLook.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldAchieveTools.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

// A count of 14 with 10 needed gives "10/10". ColoredProgress reads Progress, so Progress must
// stay declared before it: members are built in the order of their declaration.
FameTaskLook::FameTaskLook(const KeldChildAchData& task)
    : Icon(Icons::Task + KeldConfig::KXAchieveInfoCfg[task.Type].Str("Icon")),
      Progress(Format("{0}/{1}",
                      std::min(KeldAchieveTools::GetAchieveCount(task.Type, task.Pid), task.NeedNum),
                      task.NeedNum)),
      ColoredProgress(task.CheckComplete() ? KeldGameUtils::GetColorStr(Progress, "00FF00") : Progress),
      Rewards(KeldGameUtils::GetMatsDic(KeldConfig::KXCAchieveCfg[task.Id].Str("normal"))) {}

}  // namespace KeldSea
