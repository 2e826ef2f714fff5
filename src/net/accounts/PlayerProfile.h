// Who is logged in, for both modes: ids and name as the game server returned them, and the server's mails.
// Every login replaces it whole.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Shared.h"

namespace KeldSea {
class KeldMailData;
}

struct PlayerData {
  explicit PlayerData(const Json& player)
      : UID(player["uid"].AsString()), GID(player["gid"].AsString()), Name(player["name"].AsString()) {}
  std::string UID;  // the login id
  std::string GID;  // the server's number
  std::string Name;
};

class PlayerProfile {
 public:
  static inline Shared<PlayerData> playerData;  // empty until the first login
  static inline std::vector<Shared<KeldSea::KeldMailData>> Mails;

  static void InitPlayerData(const Json& player);
  static void RefreshMailList(const Json& mail);
  static bool CheckHasMail() { return !Mails.empty(); }
  static std::string Uid() { return playerData ? playerData->UID : ""; }
};
