// One room of a ship of the first mode. From its kind, its level and the sailor in it come a few values,
// which the ship adds up.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/base/Json.h"
#include "engine/base/Shared.h"

class SailorData;
using SailorDic = Dic<std::string, Shared<SailorData>>;

struct CabinValues {
  int SailorNum = 0, CargoNum = 0;  // room for crew and for cargo
  float rsp = 0, rste = 0;          // speed and steering
  float fAtkRat = 0, mAtkRat = 0, mAmrRat = 0, fAmrRat = 0, foodRat = 0, rangeRat = 0;
  float MeleeRat = 0, OneOnOneRat = 0, MeleeAtkRat = 0;
};

class CabinData : public CabinValues {
 public:
  explicit CabinData(const std::string& CabinType);
  CabinData(const Json& save, const SailorDic& allSailorDic);
  Json SaveToJson() const;

  void RefreshData() { BuildData_(); }
  void CabinLvUp();
  void SetSailor(const std::string& sid);  // a hired one
  void RemoveSailor();
  void SetEngineeType(const std::string& engType) { EngineeType = engType; }

  std::string Type;
  int Level = 1;
  Shared<SailorData> Role;
  std::string EngineeType;

 private:
  void BuildData_();
};
