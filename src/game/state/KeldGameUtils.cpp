#include "game/state/KeldGameUtils.h"

#include <cstdlib>

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SceneMgr.h"
#include "core/scenes/KeldPortScene.h"
#include "core/values/LongExtend.h"
#include "core/values/Utils.h"
#include "game/faction/KeldFactionTools.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

// --- Ports, nations, scenes

std::string KeldGameUtils::GetPortName(const std::string& portId) {
  return KeldConfig::KXPortCfg[portId].Str("name");
}
std::string KeldGameUtils::GetPortMapId(const std::string& portId) {
  return KeldConfig::KXPortCfg[portId].Str("map");
}
std::string KeldGameUtils::GetPortMapName(const std::string& portId) {
  return KeldConfig::KXMapCfg[GetPortMapId(portId)].Str("name");
}

std::string KeldGameUtils::GetPortIcon(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  auto map = KeldWorldData::me->GetSeaById(GetPortMapId(portId));
  if (!port || !map) return {};
  bool small = KeldConfig::RankDic.Get(port->PortClass) < KeldConfig::RankDic.Get("A");
  const char* column = !port->CheckBuildComplete() ? "villageresids" : small ? "portC" : "portA";
  return KeldConfig::KXTerrainCfg[map->TerrainID].Str(column);
}

bool KeldGameUtils::IsMyForcePort(const std::string& portId) {
  auto port = KeldWorldData::me->GetPortData(portId);
  return port && IsMyForcePort(*port);
}
bool KeldGameUtils::IsMyForcePort(const KeldPortData& portData) {
  return portData.Nation == KeldForceData::Me->Nation;
}
bool KeldGameUtils::IsFrientPort(const KeldPortData& portData) {
  return portData.GetFriend() == FactionFriend::Friend;
}
Shared<KeldPortData> KeldGameUtils::GetMainPortData() {
  return KeldWorldData::me->GetPortData(KeldConfig::MainPort);
}

static bool InScene(const char* name) {
  return Global::Main && Global::Main->sceneMgr->CurSceneName == name;
}
bool KeldGameUtils::IsInPort() {
  return InScene(SceneMgr::KeldPortScene);
}
bool KeldGameUtils::IsInSeaScene() {
  return InScene(SceneMgr::KeldSeaScene);
}

std::string KeldGameUtils::GetInPortId() {
  if (!IsInPort()) return "0";
  auto* scene = dynamic_cast<KeldPortScene*>(Global::Main->sceneMgr->CurScene.Get());
  return scene && scene->PortData ? scene->PortData->PortId : "0";
}

// --- Numbers and colours

std::string KeldGameUtils::GetColorStr(const std::string& info, const std::string& color) {
  return "<color=#" + color + ">" + info + "</color>";
}

// Digits are cut, never rounded: 123456 is 12.3万.
std::string KeldGameUtils::GetSimpleNumStr(int num) {
  return LongExtend::ToSimple(num);
}

static std::string Signed(float num, const std::string& text, bool onlyNegative) {
  if (num < 0) return KeldGameUtils::GetColorStr(text, "FF0000");
  return num > 0 && !onlyNegative ? KeldGameUtils::GetColorStr(text, "00FF00") : text;
}
std::string KeldGameUtils::GetColorNumber(int num, bool onlyNegative) {
  return Signed(static_cast<float>(num), GetSimpleNumStr(num), onlyNegative);
}
std::string KeldGameUtils::GetColorPerNumber(float num, bool onlyNegative) {
  return Signed(num, Utils::GetPercentStr(num, 0), onlyNegative);
}
std::string KeldGameUtils::GetColorChangeNumber(int num) {
  if (num == 0) return KeldStrConfig::NullStr;
  return num < 0 ? GetColorNumber(num, false) : GetColorStr("+" + GetSimpleNumStr(num), "00FF00");
}

KeldoGoodPriceType KeldGameUtils::GetGoodsPriceType(float price) {
  if (price <= 0.8f) return KeldoGoodPriceType::Cheap;
  return price < 1.2f ? KeldoGoodPriceType::Normal : KeldoGoodPriceType::Expensive;
}

ShowHelpType KeldGameUtils::GetHelpType(const std::string& key) {
  if (key == "kxb_006") return ShowHelpType::WharfHelp;
  if (key == "kxb_009") return ShowHelpType::MarketHelp;
  if (key == "kxb_003") return ShowHelpType::ShipyardHelp;
  return ShowHelpType::DefaultHelp;
}

}  // namespace KeldSea
