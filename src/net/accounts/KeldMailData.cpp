#include "net/accounts/KeldMailData.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"

namespace KeldSea {

KeldMailData::KeldMailData(std::string mid, std::string title, std::string text, std::string item)
    : Mid(std::move(mid)), Title(std::move(title)), Text(std::move(text)), Item(std::move(item)) {}

KeldMailData::KeldMailData(const Json& data)
    : KeldMailData(data["_id"].AsString(), data["title"].AsString(), data["text"].AsString(),
                   Utils::TryJsonStr(data, "item", "")) {
  Read = data["read"].AsBool();
}

std::string KeldMailData::ToString() const {
  return Json::Object({{"Mid", Mid}, {"Title", Title}, {"Text", Text}, {"Item", Item}, {"Read", Read}})
      .Write();
}

std::optional<Dic<std::string, int>> KeldMailData::GetRewards() const {
  if (Item.empty()) return {};
  tLog::Log(Item, "Item");
  Dic<std::string, int> rewards;
  Json items;
  try {
    items = Json::Parse(Item, "reward of a mail");
  } catch (const ParseError& error) {  // the letter itself can still be read
    tLog::LogError(error.what());
  }
  for (auto& [id, count] : items.Entries()) {
    if (KeldConfig::KXMatesCfg.Has(id))
      rewards[id] = count.AsInt();
    else
      tLog::LogError("邮件材料ID错误：" + id);
  }
  return rewards;
}

}  // namespace KeldSea
