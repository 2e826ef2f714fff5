// The figure of somebody in a town or village: walks along points, turns to where it goes, says a line now
// and then, and tells when it is touched. Who they are stands in the table of people; where they go, in
// KeldPortNPC.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Tween.h"

class NpcDialogBox;
class Picture;
class SortingGroup;

namespace KeldSea {

class KeldNPCView : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/KeldSeaMod/BuildPort/PortNpc/",
                              *HeadIconPath = "Sprite/KeldSea/LandExplore/LandNpcHeadIcon/";
  static constexpr float TriggerRadius = 0.01f, speed = 0.001f;
  static constexpr const char *AnimWalkUp = "MoveUp", *AnimWalkDown = "MoveDown", *AnimIdleUp = "IdleUp",
                              *AnimIdleDown = "IdleDown";
  static KeldNPCView* CreateMe(const std::string& npcId, Object* root);
  static int DepthAt(float y);  // so that who stands further down hides who is behind

  std::string NpcId;
  float Speed = 0;  // a frame
  const std::vector<std::string>* ChatInfos = nullptr;
  std::vector<Vector2> PathStack;  // the next point last, in the parent's coordinates
  bool IsMoving = false;
  SimpleCallback_String ClickCb;
  SimpleCallback WalkEndCb;
  Child<Object> Body{this, "body"};
  Ref<Animator> Anim;
  Ref<NpcDialogBox> DialogBox;
  Tween ColorTween;

  using ViewObjBase::Init;
  virtual void Init(const std::string& npcId);
  bool Flip() override;
  virtual void PortNpcUpdate();
  virtual void RefreshNpc() {}
  virtual void OnClick();

  void SetMoving(const std::vector<Vector2>& path, SimpleCallback endCb);
  void SetStand(bool flip);
  void FadeOut(SimpleCallback cb);
  bool ShowTalkBubble();  // false: says nothing now
  Object* GetBtn() const { return Btn.Get(); }
  Object* GetBubbleSpot() const { return object()->Find("Canvas/BubbleSpot"); }
  void SetClickCallBack(SimpleCallback_String cb) { ClickCb = std::move(cb); }

 protected:
  void LateUpdate() override;
  void OnDestroyed() override { TalkBubbleEnd_(); }

 private:
  void InitHeadIcon_();
  void WalkingUpdate_();
  void CheckTargetDir_(Vector2 target);
  void Sort_();
  void LookRound_();
  bool IsBehindHouse_() const;
  Vector2 Heading_() const;
  bool IsAtSomebodysHeels_() const;
  bool HasRoomToSpeak_() const;
  void TalkBubbleEnd_();
  void CarryBubble_();

  Child<Object> Btn{this, "Canvas/Button"};
  Ref<SortingGroup> group_;
  std::vector<Ref<Picture>> houses_;  // of the town
  std::vector<Ref<Object>> signs_;
  bool walks_ = false;  // in this frame
  bool isHidden_ = false;
};

}  // namespace KeldSea
