// The figures at work in a ship's cabins, in both modes. They walk and play clips; when they stop and turn is
// decided by their cabin.
#pragma once

#include <string>

#include "core/views/RoleBase.h"

// Who mans a cabin. Each mode looks its sailors up in its own tables.
struct CabinCrew {
  static constexpr const char* PlainSailor = "sailor";

  // By sailor id. An empty id is nobody, PlainSailor one of the nameless crew.
  static CabinCrew OfFirstMode(const std::string& id);
  static CabinCrew OfSecondMode(const std::string& id);

  explicit operator bool() const { return present; }
  bool IsFat() const { return avatar.starts_with("fat_"); }

  bool present = false;
  std::string avatar;  // empty: the plain sailor
  const RoleBase::Avatars* avatars = nullptr;
  int quartersRaise = 0;  // added to the order of the figure in the crew's quarters
};

class CabinRole : public RoleBase {
 public:
  static CabinRole* CreatMe(Vector2 pos, const CabinCrew& crew, CabinState roleState, Object* parent,
                            int layer);

  void Init(Vector2 pos, CabinState roleState, Object* parent, int layer) override;
  void RoleUpdate() override;  // one step, while it walks
  void Walk();
  void Idle();         // then walks on
  void SpecialIdel();  // likewise
  void Interactive() { IsWalking = false; }
  void Raise(int orders);

  void PlayWalkAnim() { Anim->Keep(AnimWalk + StateAnim(meState)); }
  void PlayIdleAnim(SimpleCallback OnAnimEnd);  // a hidden figure does neither
  void PlayIdleAnim(float idleTime, SimpleCallback OnAnimEnd);
  void PlaySpecialIdleAnim(SimpleCallback OnAnimEnd);
  void PlayInteractiveAnim() { Anim->Play(AnimInteractive); }

  bool IsWalking = false;

 protected:
  using RoleBase::Init;
  float wkSpeed = 0.003f;
};

// The nameless hand in the hold, who is always in a hurry.
class SailorRole : public CabinRole {
 public:
  static SailorRole* CreateMe(Vector2 pos, CabinState roleState, Object* parent, int layer) {
    return CreateSailorRole<SailorRole>(pos, roleState, parent, layer);
  }
  SailorRole() { wkSpeed = 0.005f; }

  void Idle(float idleTime);  // then walks on
  void PlayAnimEndCallback(const std::string& clip, SimpleCallback onEnd) {
    ActionOnAnimEnd(Anim.Get(), clip, std::move(onEnd));
    Anim->Play(clip);
  }
};
