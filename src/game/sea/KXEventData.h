// A sea event on a map: mermaid rock "e1", turtle island "e2", storm island "e3", pirate hideout "e7",
// monster "e8".
#pragma once

#include <string>

#include "core/values/DataSaveBase.h"
#include "engine/base/Vector2.h"

namespace KeldSea {

class KXEventData : public DataSaveBase {
 public:
  KXEventData(std::string id, std::string sid) : ID(std::move(id)), Sid(std::move(sid)) {}
  explicit KXEventData(const Json& data) { InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string ID;
  Vector2 Pos;
  int IsDone = 0;
  int IsOccupy = 0;         // being dealt with; never saved
  std::string Sid;          // its variant, a row of the event's own table
  std::string ObjId = "0";  // the opponent's fleet
  std::string MapIdx;       // map and place in its list, "8005-2"
  int IsVisited = 0;

  void SetObjId(const std::string& objId) { ObjId = objId; }
  void SetPos(Vector2 pos) { Pos = pos; }
  void SetMapIdx(const std::string& mapId, int idx) { MapIdx = mapId + "-" + std::to_string(idx); }
  std::string GetMapId() const { return MapIdx.substr(0, MapIdx.find('-')); }
  std::string GetSoleKey() const { return ID + Sid; }
  bool CheckVisited() const { return IsVisited == 1; }
  void SetVisited() { IsVisited = 1; }
  bool CheckIsDone() const { return IsDone == 1; }
  void Dnoe() { IsDone = 1; }
  void Recover() { IsDone = 0; }
  bool CheckOccupy() const { return IsOccupy == 1; }
  void SetOccupy(bool on) { IsOccupy = on; }
  int GetDiffLv() const;
  bool CheckRecoder() const;  // the world remembers this variant as won
};

}  // namespace KeldSea
