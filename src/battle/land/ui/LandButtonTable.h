// What the buttons of a land battle's screen do, by key. The screen names the keys; the battle fills them in.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Dic.h"
#include "engine/base/Log.h"

namespace KeldSea {

class LandButtonTable {
 public:
  LandButtonTable(std::initializer_list<const char*> keys) {
    for (const char* key : keys) callbacks_.Set(key, {});
  }
  void Register(const std::string& key, SimpleCallback cb) {
    if (!callbacks_.Has(key)) return LogFault("注册了不支持的接口：" + key);
    callbacks_.Set(key, std::move(cb));
  }
  void Run(const std::string& key) const { callbacks_.Get(key)(); }
  void Forget() {
    for (auto& [key, cb] : callbacks_) cb = {};
  }

 private:
  Dic<std::string, SimpleCallback> callbacks_;
};

}  // namespace KeldSea
