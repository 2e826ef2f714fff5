// A mail from the server: text, and perhaps a reward. The game takes it in when the mail is read, and it
// counts from the next save on; until then the server gives the mail back at the next login.
#pragma once

#include <optional>
#include <string>

#include "engine/base/Json.h"

namespace KeldSea {

class KeldMailData {
 public:
  KeldMailData(std::string mid, std::string title, std::string text, std::string item);
  explicit KeldMailData(const Json& data);
  virtual ~KeldMailData() = default;
  virtual std::string ToString() const;

  // Amounts by material; materials that do not exist are left out. None without a reward.
  std::optional<Dic<std::string, int>> GetRewards() const;

  std::string Mid, Title, Text;
  std::string Item;  // the reward as JSON text, or empty
  bool Read = false;
};

}  // namespace KeldSea
