#include "firstmode/records/CabinData.h"

#include "config/GameConfig.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/SaveTexts.h"
#include "firstmode/records/TechnologyEffect.h"
#include "firstmode/records/WorldData.h"

CabinData::CabinData(const std::string& CabinType) : Type(CabinType) {
  BuildData_();
}

CabinData::CabinData(const Json& save, const SailorDic& allSailorDic)
    : Type(SaveTexts::Str(save, "type")),
      Level(SaveTexts::Int(save, "lv")),
      EngineeType(SaveTexts::Str(save, "et")) {
  const std::string role = SaveTexts::Str(save, "role");
  Role = allSailorDic.Get(role);
  if (!Role && !role.empty()) throw ParseError("no sailor " + role);
  BuildData_();
}

Json CabinData::SaveToJson() const {
  return Json::Object({{"type", Type}, {"lv", Level}, {"role", Role ? Role->id : ""}, {"et", EngineeType}});
}

void CabinData::BuildData_() {
  static_cast<CabinValues&>(*this) = {};
  const Row& row = GameConfig::CabinCfg[Type][ToText(Level)];
  if (Type == GameConfig::SailorCabin) SailorNum = row.Int("maxsa");
  if (Type == GameConfig::CargoCabin) CargoNum = row.Int("storage");
  if (!Role) return;

  const float bonus = AutoSkill::AutoSkillEffect(*Role, *this);
  if (Type == GameConfig::SailorCabin) {
    mAmrRat = fAmrRat = ShipCalculator::SailorCabinDefRat(row.Float("ramr"), Role->AttrLead, bonus);
  } else if (Type == GameConfig::EngCabin) {
    rsp = ShipCalculator::EngineSpRat(row.Float("rsp"), Role->AttrSail, bonus);
    rste = ShipCalculator::EngineSteRat(row.Float("rste"), Role->AttrSail, bonus);
  } else if (Type == GameConfig::CannonCabin) {
    fAtkRat = ShipCalculator::CannonCabinAtkRat(row.Float("rcatk"), Role->AttrCannon, bonus);
  } else if (Type == GameConfig::KitchenCabin) {
    foodRat = ShipCalculator::KitchenFoodRat(row.Float("frat"), Role->AttrKnow, bonus);
  } else if (Type == GameConfig::CapCabin) {
    AutoSkill::CapAutoSKillEffect(*Role, *this);
  }
}

void CabinData::CabinLvUp() {
  ++Level;
  BuildData_();
}

void CabinData::SetSailor(const std::string& sid) {
  auto sailor = MyFleetData().MySailors.Get(sid);
  if (!sailor) throw ParseError("sailor " + sid + " is not hired");
  Role = sailor;
  BuildData_();
}

void CabinData::RemoveSailor() {
  Role = nullptr;
  BuildData_();
}
