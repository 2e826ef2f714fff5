// What sea events look like on the sailing map.
#pragma once

#include "engine/base/Dic.h"
#include "engine/scene/Animator.h"
#include "game/sea/scene/SeaEventBase.h"

namespace KeldSea {

// Plays its way out before it goes.
class VanishingView : public SeaEventViewBase {
 public:
  SimpleCallback DisappearCallback;
  void Kill() override;

 private:
  void Gone_();
  Child<Animator> Anim{this, ""};
};

class MermaidView : public VanishingView {
 public:
  static MermaidView* CreatMe(Object* parent);
};

class TurtalIslandView : public VanishingView {
 public:
  static TurtalIslandView* CreatMe(Object* parent);
};

class StormIslandView : public SeaEventViewBase {
 public:
  static StormIslandView* CreatMe(Object* parent);
};

class EventPirateView : public SeaEventViewBase {
 public:
  static EventPirateView* CreatMe(Object* parent);
};

class EventSeaMonsterView : public SeaEventViewBase {
 public:
  static const Dic<std::string, std::string> ResDic;  // a monster's sign on maps to its template
  static EventSeaMonsterView* CreatMe(Object* parent, const std::string& objId);
};

// The song that hangs around the fleet.
class MermaidMusicSFX : public ViewObjBase {
 public:
  static MermaidMusicSFX* CreatMe(Object* parent);
  void FadeIn(SimpleCallback cb = {});
  void Continue() { Anim->Play("Idle"); }
  void FadeOut(SimpleCallback cb = {});

 protected:
  void OnDestroyed() override;

 private:
  void Notes_(bool on);
  Child<Animator> Anim{this, "body"};
  Child<Object> ts_Particle{this, "body/Particle"};
};

}  // namespace KeldSea
