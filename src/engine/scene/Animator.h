// Plays the clips of a template (key `clips`, see docs/templates.md): tracks of place, scale, turn, alpha,
// colour, sprite, active and collider for the object and its children.
//
// A clip changes only what it has tracks for. A one-shot leaves its last pose; one state may lead to the
// next. The first state of the template starts by itself. "When the clip has ended" is always a delay of
// length + length * (1 - speed), never an event; see ViewObjBase::ActionOnAnimEnd.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/scene/Component.h"

struct Clip;
struct Track;

class Animator : public Component {
 public:
  // From its start, also when it is running. False, and nothing changes, when there is no such state.
  bool Play(std::string_view state);
  // Leaves a running state alone: walkers call it every frame.
  bool Keep(std::string_view state);
  void SetSpeed(float speed) { speed_ = speed; }  // 0 freezes
  float Speed() const { return speed_; }
  void Advance(float seconds);  // as if so much time had passed
  void SetRealTime(bool on) { realTime_ = on; }

  const std::string& StateName() const;           // empty when nothing plays
  float StateTime() const;                        // in lengths of the clip; grows past 1 on loops
  float ClipLength(std::string_view name) const;  // exact letters; 0 when missing
  float FirstClipLength() const;                  // the life of an effect; 0 without clips
  bool HasClip(std::string_view name) const;
  std::vector<std::string> ClipNames() const;

  void SetClips(
      std::vector<const Clip*> clips);  // by the template, once the children stand: begins the first

 protected:
  void Update() override;
  void FixedUpdate() override;

 private:
  struct Target {  // of one track
    Ref<Object> object;
    Ref<Component> part;
    int shown = -1;  // the key whose sprite it shows
  };
  const Clip* Find(std::string_view name) const;
  void Begin(const Clip& clip, float time);
  void Apply(float from, float to);
  static Component* PartFor(const Track& track, Object& object);
  static void Apply(const Track& track, Target& target, float from, float to, bool smooth, bool jumps);

  std::vector<const Clip*> clips_;
  const Clip* clip_ = nullptr;
  std::vector<Target> targets_;
  float time_ = 0, speed_ = 1;
  bool realTime_ = false, ended_ = false;
  bool perStep_ = false;  // a clip that moves colliders: none of its poses is missed by the contacts
};
