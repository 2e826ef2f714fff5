// What the server says of an account that starts over, for games that are played without one.
#pragma once

#include "config/KeldConfig.h"

namespace KeldSea {

inline Json NewAccount() {
  Json account = Json::Object();
  for (auto* key : {"carrot", "wallet", "policy", "spriteB", "spriteA", "spriteS", "spriteSS"})
    account[key] = 0;
  account["allrole"] = Json::Array();
  for (auto& [id, sailor] : KeldConfig::KXSailorCfg)
    account["allrole"].Add(Json::Object({{"cid", id}, {"num", 0}, {"own", 0}}));
  return account;
}

}  // namespace KeldSea
