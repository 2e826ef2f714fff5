#include "firstmode/records/SailorData.h"

#include <utility>

#include "config/GameConfig.h"
#include "engine/base/Number.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/SaveTexts.h"

static int ExpToLeave(int level) {
  return GameConfig::SailorLvUpCfg[ToText(level)].Int("expneed");
}

SailorCfg::SailorCfg(const Row& row)
    : id(row.Str("id")),
      name(row.Str("name")),
      icon(row.Str("interfaceid")),
      info(row.Str("info")),
      sexual(row.Str("sexual")),
      job(row.Str("job")),
      anime(row.Str("anime")),
      rare(row.Str("rare")),
      port(row.Str("port")),
      lp(row.Float("lp")),
      lplvup(row.Float("lplvup")),
      fp(row.Float("fp")),
      fplvup(row.Float("fplvup")),
      sa(row.Float("sa")),
      salvup(row.Float("salvup")),
      kl(row.Float("kl")),
      kllvup(row.Float("kllvup")),
      autoskill(row.Str("autoskill")),
      skill(row.Str("skill")),
      clone(row.Str("clone")),
      pop(row.Str("pop")),
      fire(row.Int("fire")) {}

SailorData::SailorData(const std::string& sid) : SailorData(sid, sid) {
  HomePort = cfg.port;
}

SailorData::SailorData(const std::string& pid, const std::string& cfgid)
    : id(pid), cid(cfgid), cfg(GameConfig::SailorCfg[cfgid]), HomePort(pid) {
  RefreshData_();
}

SailorData::SailorData(const Json& save)
    : SailorData(SaveTexts::Fields(SaveTexts::Str(save, "infos"), ';', 7)) {}

SailorData::SailorData(const std::vector<std::string>& infos)
    : id(infos[0]),
      cid(infos[1]),
      cfg(GameConfig::SailorCfg[cid]),
      TotalExp(ParseInt(infos[4])),
      star(ParseInt(infos[2])),
      lv(ParseInt(infos[3])),
      IsHired(ParseInt(infos[5])),
      HomePort(infos[6]) {
  if (lv < 1 || lv > LevelCap_()) throw ParseError("sailor " + id + " cannot have level " + infos[3]);
  RefreshData_();
}

Json SailorData::SaveToJson() const {
  return Json::Object(
      {{"infos", Format("{0};{1};{2};{3};{4};{5};{6}", id, cid, star, lv, TotalExp, IsHired, HomePort)}});
}

void SailorData::RefreshData_() {
  AttrLead = CutToInt(SailorCalculator::CalculateSailorLead(cid, lv, star));
  AttrSail = CutToInt(SailorCalculator::CalculateSailorSail(cid, lv, star));
  AttrCannon = CutToInt(SailorCalculator::CalculateSailorCannon(cid, lv, star));
  AttrKnow = CutToInt(SailorCalculator::CalculateSailorKnow(cid, lv, star));
}

int SailorData::LevelCap_() const {
  return GameConfig::SailorRankUpCfg[ToText(star)].Int("maxlevel");
}

bool SailorData::LeveUp() {
  return AddExp(std::exchange(ExpBuffer, 0));
}

bool SailorData::AddExp(int exp) {
  const int before = lv, cap = LevelCap_(), total = TotalExp + exp;
  while (lv < cap && total >= ExpToLeave(lv)) ++lv;
  TotalExp = std::min(total, ExpToLeave(cap - 1));
  RefreshData_();
  return lv > before;
}

bool SailorData::CanStarUp() const {
  return star < GameConfig::MaxSailorStar && TotalExp == ExpToLeave(LevelCap_() - 1);
}

void SailorData::StarUp() {
  if (star >= GameConfig::MaxSailorStar) return;
  ++star;
  RefreshData_();
}
