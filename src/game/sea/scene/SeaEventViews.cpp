#include "game/sea/scene/SeaEventViews.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Picture.h"
#include "engine/service/Sound.h"

namespace KeldSea {

#define EVENTS "Prefab/KeldSeaMod/Environment/SeaEvent/"
static const char *const Mermaid = EVENTS "EventMermaid", *const Turtle = EVENTS "EventTurtleLsland",
                         *const Storm = EVENTS "StormLsland", *const Pirate = EVENTS "EventPirate",
                         *const Song = EVENTS "EventMermaid_Effect";
#undef EVENTS
static const char *const Disappear = "Disappear", *const FadeInClip = "FadeIn",
                         *const FadeOutClip = "FadeOut";
static const char* const SongSound = "Music/Sound/siren";

static const MadeFrom<MermaidView> madeMermaid{Mermaid, {Disappear}};
static const MadeFrom<TurtalIslandView> madeTurtle{Turtle, {"Idle", Disappear}};
static const MadeFrom<StormIslandView> madeStorm{Storm};
static const MadeFrom<EventPirateView> madePirate{Pirate};
static const MadeFrom<MermaidMusicSFX> madeSong{Song};

const Dic<std::string, std::string> EventSeaMonsterView::ResDic = {
    {"Oct", "Prefab/Battle/Monsters/Octopus"},       {"Hyd", "Prefab/Battle/Monsters/Hydrophis"},
    {"Puf", "Prefab/Battle/Monsters/MonsterPuffer"}, {"Wha", "Prefab/Battle/Monsters/MonsterWhale"},
    {"Dra", "Prefab/Battle/Monsters/MonsterDragon"}, {"GF", "Prefab/Battle/Monsters/MonsterGoldFish"}};

void VanishingView::Kill() {
  Anim->Play(Disappear);
  if (!ActionOnAnimEnd(Anim.Get(), Disappear, {this, &VanishingView::Gone_})) Gone_();
}

void VanishingView::Gone_() {
  KillSelf();
  DisappearCallback();
}

MermaidView* MermaidView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<MermaidView>(Mermaid, parent);
}
TurtalIslandView* TurtalIslandView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<TurtalIslandView>(Turtle, parent);
}
StormIslandView* StormIslandView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<StormIslandView>(Storm, parent);
}
EventPirateView* EventPirateView::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<EventPirateView>(Pirate, parent);
}

EventSeaMonsterView* EventSeaMonsterView::CreatMe(Object* parent, const std::string& objId) {
  std::string sign = KeldConfig::KXNpcFleetCfg[KeldConfig::EventMonster][objId].Str("maplogoid");
  return StagioUtils::CreateObjBinding<EventSeaMonsterView>(ResDic.Get(sign, ResDic.begin()->second), parent);
}

// --- The song

MermaidMusicSFX* MermaidMusicSFX::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<MermaidMusicSFX>(Song, parent);
}

void MermaidMusicSFX::FadeIn(SimpleCallback cb) {
  Anim->Play(FadeInClip);
  Sound::Play(SongSound);
  Notes_(true);
  ActionOnAnimEnd(Anim.Get(), FadeInClip, std::move(cb));
}

void MermaidMusicSFX::FadeOut(SimpleCallback cb) {
  Anim->Play(FadeOutClip);
  Notes_(false);
  ActionOnAnimEnd(Anim.Get(), FadeOutClip, std::move(cb));
}

void MermaidMusicSFX::OnDestroyed() {
  Sound::Stop(SongSound);
}

void MermaidMusicSFX::Notes_(bool on) {
  for (auto* notes : ts_Particle->GetAllBelow<Particles>()) on ? notes->Emit() : notes->Stop();
}

}  // namespace KeldSea
