#include "game/sea/KXEventData.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/sea/KeldIslandData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

void KXEventData::InitFromJson(const Json& data) {
  auto parts = Split(data.AsString(), ';');
  if (parts.size() < 6) throw ParseError("no sea event: " + data.AsString());
  ID = parts[0];
  IsDone = ParseInt(parts[1]);
  Pos = ReadSeaPos(parts[2]);
  IsVisited = ParseInt(parts[3]);
  Sid = parts[4];
  ObjId = parts[5];
}

Json KXEventData::SaveToJson() {
  return Format("{0};{1};{2};{3};{4};{5}", ID, IsDone, SeaPosText(Pos), IsVisited, Sid, ObjId);
}

int KXEventData::GetDiffLv() const {
  return KeldConfig::KXEventCfgDic[ID][Sid].Int("diff");
}

bool KXEventData::CheckRecoder() const {
  auto won = KeldWorldData::me->CopyLsDic.Get(ID);
  return std::find(won.begin(), won.end(), Sid) != won.end();
}

}  // namespace KeldSea
