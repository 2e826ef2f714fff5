// The login's fixed settings, and the texts of the two agreements.
#pragma once

#include <string>

namespace KeldSea {

class KeldLoginCfg {
 public:
  static constexpr const char* PrivacyAgreementPath = "Data/Text/privacyagreement";
  static constexpr const char* UserAgreementPaht = "Data/Text/useragreement";
  static constexpr const char* AgreementKey = "AgreementReadKey";  // a stored setting
  static constexpr int AgreeID = 1, RefuseID = 0;

  static std::string GetPrivacyAgreement();
  static std::string GetUserAgreement();

  static bool IsAgreed();
  static void SetAgreed(bool agreed);
};

}  // namespace KeldSea
