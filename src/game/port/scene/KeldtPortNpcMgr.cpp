#include "game/port/scene/KeldtPortNpcMgr.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "game/port/PortMapCfg.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

// Who walks where decides nothing, so it takes nothing from the game's own chance.
static int Any(size_t count) {
  return Random::Decor().Range(0, static_cast<int>(count));
}

KeldtPortNpcMgr::KeldtPortNpcMgr(KeldPortView* father) : Father(father) {
  me = this;
  npcRoot = Object::Make("NpcRoot", father->object());
}
KeldtPortNpcMgr::~KeldtPortNpcMgr() {
  me.Leave(this);
}

void KeldtPortNpcMgr::InitNpcs() {
  int doors = static_cast<int>(Father->BirthPots.size());
  if (doors < 2) return tLog::LogError("This town has too few doors");
  for (int door : Utils::GetRandomFromList(2, doors, Random::Decor())) CreatNormalNpc_(door, true);
  if (Father->RoundNpcPots)
    for (Object* spot : Father->RoundNpcPots->Children()) CreatRoundNpc_(spot);
  CreatSaunterNpc_(Any(Father->BirthPots.size()));
}

int KeldtPortNpcMgr::OtherDoor_(const std::function<bool(int)>& isHere) const {
  int count = static_cast<int>(Father->BirthPots.size()), door = Any(Father->BirthPots.size());
  for (int tries = 0; isHere(door) && tries < count; ++tries) door = (door + 1) % count;
  return door;
}

void KeldtPortNpcMgr::CreatNormalNpc_(int birthIdx, bool isInit) {
  auto door = [this](int index) {
    return WorldToLocal(Father->RelativeToWorld(Father->BirthPots[static_cast<size_t>(index)]));
  };
  int target = OtherDoor_([=](int other) { return other == birthIdx; });
  Path path = GetNpcPath(Father->CollidePots[static_cast<size_t>(birthIdx)],
                         Father->CollidePots[static_cast<size_t>(target)]);
  if (!isInit) path.insert(path.begin(), door(birthIdx));
  path.push_back(door(target));
  Add_("kimono", path);
}

void KeldtPortNpcMgr::CreatRoundNpc_(const Object* spot) {
  if (!KeldConfig::KXNPCCfg.Find(spot->Name())) return;
  Path path;
  for (Object* point : spot->Children()) path.push_back(WorldToLocal(point->Pos()));
  Add_(spot->Name(), path);
}

void KeldtPortNpcMgr::CreatSaunterNpc_(int birthIdx) {
  int target = OtherDoor_([=](int other) { return other == birthIdx; });
  Add_("godfather", GetNpcPath(Father->CollidePots[static_cast<size_t>(birthIdx)],
                               Father->CollidePots[static_cast<size_t>(target)]));
}

void KeldtPortNpcMgr::Add_(const std::string& id, const Path& path) {
  auto person = KeldPortNPC::CreatMe(id, npcRoot.Get(), path);
  person->KillCb.push_back({this, &KeldtPortNpcMgr::Remove_, person.get()});
  person->SetNpcClickCb({this, &KeldtPortNpcMgr::NpcClick});
  npcLs.push_back(person);
}

void KeldtPortNpcMgr::Remove_(KeldPortNPC* person) {
  std::erase_if(npcLs, [person](auto& one) { return one.get() == person; });
}

void KeldtPortNpcMgr::Kill() {
  for (auto& person : npcLs) {
    person->KillCb.clear();
    person->npcView->object()->StopAllDelays();
  }
  npcLs.clear();
  NpcClickCb = {};
}

// --- Ways

KeldtPortNpcMgr::Path KeldtPortNpcMgr::GetNpcPath(GridPos start, GridPos end) const {
  Path path;
  for (GridPos cell : PortMapFindPath::FindPath(*Father->PortData->BuildMapCfg, start, end))
    path.push_back(WorldToLocal(
        Father->RelativeToWorld(PortMapTools::GetPositionByPos(cell.x, cell.y) + Vector2{0.5f, 0.1f})));
  return path;
}

KeldtPortNpcMgr::Path KeldtPortNpcMgr::GetStrollFrom(Vector2 worldPos) const {
  GridPos here = PortMapTools::GetPos(Father->Orign->Pos(), worldPos);
  auto& cells = Father->CollidePots;
  return GetNpcPath(here, cells[static_cast<size_t>(OtherDoor_(
                              [&](int door) { return cells[static_cast<size_t>(door)] == here; }))]);
}

// --- Each frame

void KeldtPortNpcMgr::NpcMgrUpdate() {
  for (size_t i = npcLs.size(); i-- > 0;)
    if (i < npcLs.size()) npcLs[i]->NpcUpdate();
  if ((Timer += Time::Delta()) > 1) {
    Timer = 0;
    const size_t doors = Father->BirthPots.size();
    if (doors > 0 && std::ssize(npcLs) < NpcCount) CreatNormalNpc_(Any(doors), false);
  }
  if ((TalkBubbleTimer += Time::Delta()) > 9) {
    TalkBubbleTimer = 0;
    for (size_t tries = npcLs.size(); tries > 0; --tries)
      if (npcLs[static_cast<size_t>(Any(npcLs.size()))]->npcView->ShowTalkBubble()) break;
  }
}

}  // namespace KeldSea
