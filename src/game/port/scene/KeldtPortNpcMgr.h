// The people of a town. Some are there when one arrives: two passers-by, whoever goes their round in this
// town's streets, and one who saunters. Then somebody comes out of a door each second until the streets are
// lively enough, and every nine seconds somebody says a line.
#pragma once

#include <functional>
#include <memory>
#include <vector>

#include "config/GridPos.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "game/port/scene/KeldPortNPC.h"

namespace KeldSea {

class KeldPortView;

class KeldtPortNpcMgr : public Held {
 public:
  using Path = KeldNpcModBase::Path;
  inline static Single<KeldtPortNpcMgr> me;

  explicit KeldtPortNpcMgr(KeldPortView* father);
  ~KeldtPortNpcMgr() override;
  void InitNpcs();  // once, right after the constructor

  int NpcCount = 5;  // the most in the streets, whoever goes his round among them
  float Timer = 0, TalkBubbleTimer = 0;
  std::vector<Shared<KeldPortNPC>> npcLs;
  Ref<KeldPortView> Father;
  Ref<Object> npcRoot;
  SimpleCallback_String NpcClickCb;

  void NpcMgrUpdate();
  void Kill();  // with the scene
  void NpcClick(std::string npcId) { NpcClickCb(npcId); }
  Path GetNpcPath(GridPos start, GridPos end) const;
  Path GetStrollFrom(Vector2 worldPos) const;  // to a door that is not this one
  Vector2 WorldToLocal(Vector2 world) const { return npcRoot->LocalPoint(world); }

 private:
  void CreatNormalNpc_(int birthIdx, bool isInit);
  void CreatRoundNpc_(const Object* spot);
  void CreatSaunterNpc_(int birthIdx);
  void Add_(const std::string& id, const Path& path);
  void Remove_(KeldPortNPC* person);
  int OtherDoor_(const std::function<bool(int)>& isHere) const;
};

}  // namespace KeldSea
