// A small figure made of parts: a sailor, a fighter, somebody in a tavern. Its avatar says which sprite every
// part wears; heirs add walking, moods and clicks.
#pragma once

#include <string>
#include <vector>

#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"

enum class CabinState { None = 0, Normal = 1, Happy = 2, Sad = 3 };

class RoleBase : public ViewObjBase {
 public:
  using Avatars = Dic<std::string, std::vector<std::string>>;  // avatar -> its parts
  static constexpr const char *ResPath = "Prefab/FleetView/Roles/Role_",
                              *SailorRoleRes = "Prefab/FleetView/Roles/Role_Sailor";
  static constexpr const char *AnimIdle = "Idle_", *AnimWalk = "Walk_", *AnimIdleSpecial = "Idle_Special",
                              *AnimInteractive = "Interaction";
  static constexpr const char* Near = "/large";           // below a look: its finer drawings
  static const Dic<std::string, std::string> AvatartDic;  // part -> child below "body/"
  static std::string StateAnim(CabinState state);         // "Normal", "Happy", "Sad"

  // Puts the sprites of parts such as "robe_body_red" on a figure. Who has a portrait has some of his own.
  static void Dress(Object* figure, const std::vector<std::string>& parts, const std::string& look = "");
  static std::string SpriteOf(const std::string& look, const std::string& part, const std::string& usual);

  // In the template of the avatar's body, the text before its first "_". Without a table it is the first
  // mode's.
  template <class T>
  static T* CreateRole(Vector2 pos, const std::string& avatar, CabinState roleState, Object* parent,
                       int layer, const Avatars* table = nullptr);
  template <class T>
  static T* CreateSailorRole(Vector2 pos, CabinState roleState, Object* parent, int layer);

  bool Flip() override;  // answers whether it now faces left
  virtual void Init(Vector2 pos, CabinState roleState, Object* parent, int layer);
  virtual void RoleUpdate() {}
  virtual void InitAvartar();  // parts that the avatar does not name keep the template's sprites
  void DressNear();            // the same in finer drawings, for who is shown large
  void SetLayer();             // adds Layer to the order of every sprite of the body
  void PlaySpecialAnim(const std::string& animName) { Anim->Keep(animName); }
  void PlayAnimEndCallback(const std::string& animName, SimpleCallback cb);
  void SetScale(float sc) { object()->SetLocalScale(object()->LocalScale() * sc); }

  Ref<Animator> Anim;
  int Layer = 100;
  std::string avatar;  // empty: the plain sailor
  CabinState meState = CabinState::Normal;
  bool IsFaceLeft = true;
  Ref<Button> RoleBtn;

 protected:
  using ViewObjBase::Init;

 private:
  void Dress_(const std::string& look);
  // Prefix, part and rest: "robe_Small_arms_l_red" is robe, Small_arms_l, red.
  static void SplitAvatarPartStr_(const std::string& partStr, std::string& prefix, std::string& part,
                                  std::string& rest);

  const Avatars* avatars_ = nullptr;
};

template <class T>
T* RoleBase::CreateRole(Vector2 pos, const std::string& avatar, CabinState roleState, Object* parent,
                        int layer, const Avatars* table) {
  T* role = StagioUtils::CreateObjBinding<T>(ResPath + avatar.substr(0, avatar.find('_')));
  role->avatar = avatar;
  static_cast<RoleBase*>(role)->avatars_ = table;
  static_cast<RoleBase*>(role)->Init(pos, roleState, parent, layer);
  return role;
}
template <class T>
T* RoleBase::CreateSailorRole(Vector2 pos, CabinState roleState, Object* parent, int layer) {
  T* role = StagioUtils::CreateObjBinding<T>(SailorRoleRes);
  static_cast<RoleBase*>(role)->Init(pos, roleState, parent, layer);
  return role;
}
