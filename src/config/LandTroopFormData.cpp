#include "config/LandTroopFormData.h"

#include "core/tLog.h"
#include "core/values/JsonDataMgr.h"
#include "core/values/StringExtend.h"
#include "engine/base/Number.h"
#include "engine/scene/Object.h"
#include "engine/service/Files.h"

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

// --- For authors

void LandTroopFormData::GenerateTroopFormDic(const Object* transform) {
  TroopFormDic.Clear();
  for (auto* form : transform->Children())
    for (auto& places = TroopFormDic[form->Name()]; auto* place : form->Children())
      places.push_back({place->LocalPos(), StringExtend::PInt(place->Name())});
}

void LandTroopFormData::SaveToJson() const {
  Json forms = Json::Object();
  for (auto& [name, places] : TroopFormDic) {
    Json list = Json::Array();
    for (auto& place : places) list.Add(Format("{0},{1},{2}", place.Pos.x, place.Pos.y, place.Index));
    forms[name] = list.Write();
  }
  Files::Write(SavePath.substr(1) + ".json", forms.Write());
}

}  // namespace KeldSea
