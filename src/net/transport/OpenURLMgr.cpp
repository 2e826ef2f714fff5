#include "net/transport/OpenURLMgr.h"

#include "engine/service/Platform.h"
#include "engine/service/Settings.h"
#include "ui/framework/UIManager.h"

std::string OpenURLMgr::CustomerUrl() {
  return Settings::GetString("StoreUrl");
}

// A copy of the game that came from no store has no page there.
static void OpenStorePage(const std::string& address) {
  if (!OpenURLMgr::CustomerUrl().empty()) return Platform::OpenAddress(address);
  UIManager::MessageBox("这份游戏没有商店页面，暂时无法打开。");
}

void OpenURLMgr::CallUs() {
  OpenStorePage(CustomerUrl());
}
void OpenURLMgr::GiveStar() {
  OpenStorePage(AppraiseUrl());
}

void OpenURLMgr::Appraise(SimpleCallback callback) {
  if (Settings::Has(AppraiseKey)) return callback();
  Settings::SetInt(AppraiseKey, 1);
  auto rate = [callback] {
    GiveStar();
    callback();
  };
  UIManager::MessageBoxChoice("恭喜你打通翠潮群岛主线任务，喜欢我的游戏的话，就为她打个评分吧!", rate,
                              callback);
}
