#include "net/screens/KeldSaveInfo.h"

#include "config/KeldConfig.h"

namespace KeldSea {

// A place or task that the tables do not hold any more is left empty: the player must still get to his save.
static std::string NameIn(const Table& table, const std::string& id, const char* column) {
  const Row* row = table.Find(id);
  return row ? row->Str(column, "") : "";
}

KeldSaveInfo KeldSaveInfo::Of(const Json& mini) {
  if (mini.Count() == 0) return {};
  std::string port = mini["port"].AsString();
  return {mini["date"].AsString(), port == "0" ? "无" : NameIn(KeldConfig::KXPortCfg, port, "name"),
          NameIn(KeldConfig::KXMapCfg, mini["sea"].AsString(), "name"),
          NameIn(KeldConfig::KXMainTaskCfg, mini["mtask"].AsString(), "title")};
}

}  // namespace KeldSea
