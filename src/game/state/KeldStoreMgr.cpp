#include "game/state/KeldStoreMgr.h"

#include "config/KeldConfig.h"
#include "core/values/StringExtend.h"
#include "game/state/KeldGameUtils.h"
#include "net/accounts/KeldSaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

int KeldStoreMgr::GetGoldCarrort() {
  return StringExtend::PInt(KeldSaveMgr::MData.Str("gcarrot", "0"));
}

bool KeldStoreMgr::CheckCarrotFull() {
  if (KeldGameUtils::GetMatCount(KeldConfig::CarrotId) < MaxCarrotCount) return false;
  KeldUIManager::TradeMessageBox(CarrotFullHint, {}, "确认");
  return true;
}

}  // namespace KeldSea
