#include "config/Table.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

template <class Test>
static std::string OneRow(const Table& cfg, const std::string& error, Test test) {
  std::vector<std::string> ids;
  for (auto& [id, row] : cfg)
    if (test(row)) ids.push_back(id);
  if (!ids.empty()) return Random::Game().OneOf(ids);
  tLog::LogError(error);
  return {};
}

std::string KeldGameUtils::RandomByBank(const std::string& bank, const std::string& bankKey,
                                        const Table& cfg) {
  return OneRow(cfg, "不存在该库:" + bank, [&](const Row& row) { return row.Str(bankKey) == bank; });
}

std::string KeldGameUtils::RandomByBank(const std::string& bank0, const std::string& bankKey0,
                                        const std::string& bank1, const std::string& bankKey1,
                                        const Table& cfg) {
  return OneRow(cfg, "不存在该库:", [&](const Row& row) {
    return row.Str(bankKey0) == bank0 && row.Str(bankKey1) == bank1;
  });
}

}  // namespace KeldSea
