#include "firstmode/records/PortData.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/records/SaveTexts.h"

static std::string PriceKey(int type) {
  return "goodsper" + ToText(type);
}

// --- Prices

PriceTable::PriceTable(const std::string& pTableStr, bool isLoadData) {
  auto values = SaveTexts::Fields(pTableStr, ',', isLoadData ? 3 : 2);
  buyRat = ParseFloat(values[0]);
  sellRat = ParseFloat(values[1]);
  if (isLoadData) timeRat = ParseFloat(values[2]);
}

std::string PriceTable::ToString() const {
  return Format("{0},{1},{2}", Round(buyRat, 2), Round(sellRat, 2), Round(timeRat, 2));
}

Json PriceTable::SaveToJson() const {
  return Json::Object(
      {{"buyrat", Round(buyRat, 2)}, {"sellrat", Round(sellRat, 2)}, {"timerat", Round(timeRat, 2)}});
}

// --- Ports

PortData::PortData(const std::string& id)
    : PortID(id), nation(GameConfig::PortCfg[id].Str("nation")), IsVisited(id == GameConfig::FirstPort) {
  PortRefresh(1);
}

PortData::PortData(const Json& psave) {
  auto infos = SaveTexts::Fields(SaveTexts::Str(psave, "infos"), ';', 8);
  PortID = SaveTexts::Known(GameConfig::PortCfg, infos[0]);
  supply = ParseInt(infos[1]);
  hsupply = ParseInt(infos[2]);
  lcount = ParseInt(infos[3]);
  nation = infos[4];
  if (!GameConfig::NationDic.Has(nation)) throw ParseError("no nation " + nation);
  IsVisited = ParseInt(infos[5]);
  Pos = SaveTexts::ReadPos(infos[6]);
  ExitPos = SaveTexts::ReadPos(infos[7]);
  auto prices = SaveTexts::Fields(SaveTexts::Str(psave, "prices"), ';', GoodsTypes);
  for (int type = 1; type <= GoodsTypes; ++type)
    priceTable.Set(PriceKey(type), PriceTable(prices[static_cast<size_t>(type - 1)], true));
}

Json PortData::SaveToJson() const {
  std::vector<std::string> prices;
  for (auto& [key, table] : priceTable) prices.push_back(table.ToString());
  return Json::Object(
      {{"infos", Format("{0};{1};{2};{3};{4};{5};{6};{7}", PortID, supply, hsupply, lcount, nation, IsVisited,
                        SaveTexts::WritePos(Pos), SaveTexts::WritePos(ExitPos))},
       {"prices", Join(prices, ";")}});
}

bool PortData::Reduce_(int& stock, int saleNum) {
  if (stock < saleNum) return tLog::LogError("卖出货物超过港口供应量"), false;
  stock -= saleNum;
  return true;
}

void PortData::PortRefresh(int Month) {
  const Row& row = GameConfig::PortCfg[PortID];
  auto goods = [&](const char* column) -> const Row& { return GameConfig::GoodsJsonCfg[row.Str(column)]; };
  supply = goods("sgoods").Int("goodsupport");
  if (Month != 1 && Month != 7) return;
  lcount = CutToInt(row.Float("lrat") * static_cast<float>(goods("lgoods").Int("goodsoos")));
  const Row& sea = GameConfig::MapCfg[row.Str("area")];
  for (int type = 1; type <= GoodsTypes; ++type)
    priceTable.Set(PriceKey(type), PriceTable(sea.Str(PriceKey(type)), false));
  hsupply = row.Str("bgoods") == "0" ? 0 : goods("bgoods").Int("goodsupport");
}

PriceTable& PortData::PricesOf(const std::string& type) {
  PriceTable* prices = priceTable.Find("goodsper" + type);
  if (!prices) throw ParseError("no goods of type " + type);
  return *prices;
}

void PortData::SetTimePrice(const std::string& type, int TotalPrice, bool isBuy) {
  float step = TotalPrice > 100000 ? 0.13f : TotalPrice > 0 && TotalPrice <= 20000 ? 0.03f : 0.06f;
  if (!isBuy) step = -step;
  PriceTable& prices = PricesOf(type);
  prices.SetTimeRat(std::clamp(prices.timeRat + step, 0.5f, 1.5f));
  tLog::Log(Format("{0}--{1}--{2}", TotalPrice, step, prices.timeRat));
}

// --- Villages

VillageData::VillageData(const std::string& id) : vid(id) {
  ReadRow_();
}

VillageData::VillageData(const Json& save) {
  auto infos = SaveTexts::Fields(SaveTexts::Str(save, "infos"), ';', 6);
  vid = infos[0];
  IsVisited = ParseInt(infos[1]);
  Friend = std::clamp(ParseInt(infos[2]), 0, MaxFriend);
  IsPlunder = ParseInt(infos[3]);
  IsDiscoveryed = ParseInt(infos[4]);
  Pos = SaveTexts::ReadPos(infos[5]);
  ReadRow_();
}

void VillageData::ReadRow_() {
  if (!GameConfig::VillageCfg.Has(vid)) tLog::LogError("不包含村庄ID" + vid);
  const Row& row = GameConfig::VillageCfg[vid];
  dis_id = row.Str("discoveryid");
  deb_id = row.Str("debris");
}

Json VillageData::SaveToJson() const {
  return Json::Object({{"infos", Format("{0};{1};{2};{3};{4};{5}", vid, IsVisited, Friend, IsPlunder,
                                        IsDiscoveryed, SaveTexts::WritePos(Pos))}});
}
