#include "net/transport/OpenURLMgr.h"

#include "engine/service/Platform.h"
#include "engine/service/Settings.h"
#include "ui/framework/UIManager.h"

std::string OpenURLMgr::CustomerUrl() {
  return Settings::GetString("StoreUrl");
}

void OpenURLMgr::CallUs() {
  Platform::OpenAddress(CustomerUrl());
}
void OpenURLMgr::GiveStar() {
  Platform::OpenAddress(AppraiseUrl());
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
