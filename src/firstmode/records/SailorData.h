// A named sailor of the first mode: captain or officer. All of them exist from the start of a game, hired or
// not; the fleet and its cabins refer to the records that the world owns.
#pragma once

#include <string>

#include "config/Table.h"
#include "engine/base/Json.h"

struct SailorCfg {  // a row of the sailor table
  explicit SailorCfg(const Row& row);
  std::string id, name, icon, info, sexual, job, anime, rare, port;
  // At level 1 and for each further level: lead, cannon, sailing, knowledge.
  float lp, lplvup, fp, fplvup, sa, salvup, kl, kllvup;
  std::string autoskill, skill, clone, pop;
  int fire;  // 1: may be dismissed
};

class SailorData {
 public:
  static constexpr const char* PortSailorCfg = "1170";  // the row of every port's own sailor

  explicit SailorData(const std::string& sid);
  SailorData(const std::string& pid, const std::string& cfgid);
  explicit SailorData(const Json& save);
  Json SaveToJson() const;

  void RefreshData_();
  void AddExpBuffer(int exp) { ExpBuffer += exp; }
  bool LeveUp();         // with what is buffered; whether the level rose
  bool AddExp(int exp);  // likewise
  bool CanStarUp() const;
  void StarUp();
  void Hire() { IsHired = 1; }
  void Fire() { IsHired = 0; }

  std::string id, cid;
  SailorCfg cfg;
  int TotalExp = 0, star = 1, lv = 1, IsHired = 0;
  std::string HomePort;
  int AttrLead = 0, AttrSail = 0, AttrCannon = 0, AttrKnow = 0;
  int ExpBuffer = 0;  // earned since the last port; not saved

 private:
  explicit SailorData(const std::vector<std::string>& infos);
  int LevelCap_() const;
};
