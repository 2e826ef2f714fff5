/*
 * Fetches the texts of the two agreements from the resources and keeps in the settings whether the
 * player has agreed.
 */
#include "net/accounts/KeldLoginCfg.h"

#include "core/tLog.h"
#include "engine/scene/Resources.h"
#include "engine/service/Settings.h"

namespace KeldSea {

// A missing text is logged with the caller's message and comes back empty.
static std::string TextOf(const char* path, const char* missing) {
  if (!Resources::HasText(path)) {
    tLog::LogError(missing);
    return "";
  }
  return Resources::GetText(path);
}

std::string KeldLoginCfg::GetPrivacyAgreement() {
  return TextOf(PrivacyAgreementPath, "未获取隐私协议文件");
}
std::string KeldLoginCfg::GetUserAgreement() {
  return TextOf(UserAgreementPaht, "未获取用户协议文件");
}

bool KeldLoginCfg::IsAgreed() {
  // A device with no stored answer counts as refused.
  return Settings::GetInt(AgreementKey, RefuseID) == AgreeID;
}
void KeldLoginCfg::SetAgreed(bool agreed) {
  Settings::SetInt(AgreementKey, agreed ? AgreeID : RefuseID);
}

}  // namespace KeldSea
