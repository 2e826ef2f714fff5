#include "net/accounts/PlayerProfile.h"

#include "core/values/DataProcess.h"
#include "net/accounts/KeldMailData.h"
#include "net/transport/NetLog.h"

static const bool told = (DataProcess::AccountId = PlayerProfile::Uid, true);

void PlayerProfile::InitPlayerData(const Json& player) {
  playerData = std::make_shared<PlayerData>(player);
  RefreshMailList(player["mail"]);
}

void PlayerProfile::RefreshMailList(const Json& mail) {
  Mails.clear();
  if (mail.Count() > 0) NetLog::Log(mail, "：：有邮件：：");
  for (const Json& one : mail.Items()) {
    Mails.push_back(std::make_shared<KeldSea::KeldMailData>(one));
    NetLog::Log(Mails.back()->ToString());
  }
}
