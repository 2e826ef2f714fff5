#include "config/LandTroopFormData.h"

#include "core/JsonDataMgr.h"
#include "core/StringExtend.h"
#include "core/tLog.h"

namespace KeldSea {

void LandTroopFormData::LoadFormDataJson() {
  std::string path = LoadPath.substr(JsonDataMgr::KeldJsonDataPath.size());
  try {
    for (auto& [name, form] : JsonDataMgr::GetKeldData(path).Entries()) {
      std::vector<TroopPosData> places;
      for (auto& item : Json::Parse(form.AsString(), path).Items()) {
        auto pieces = Split(item.AsString(), ',');
        pieces.resize(3);
        places.push_back({{StringExtend::PFloat(pieces[0]), StringExtend::PFloat(pieces[1])},
                          StringExtend::PInt(pieces[2])});
      }
      TroopFormDic.Set(name, std::move(places));
    }
  } catch (const ParseError& error) {
    tLog::LogError(error.what());
  }
}

const std::vector<TroopPosData>& LandTroopFormData::GetTroopForm(int troopNum) const {
  const char* name = troopNum < 8 ? "small" : troopNum > 13 ? "large" : "middle";
  if (auto* form = TroopFormDic.Find(name)) return *form;
  throw ParseError(std::string("No troop formation \"") + name + '"');
}

}  // namespace KeldSea
