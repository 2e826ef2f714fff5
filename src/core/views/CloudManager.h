// Clouds that drift to the left over a sea: two to four at each call, each for one play of its clip.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"

class CloudWeight;
class Picture;

class CloudManager {
 public:
  explicit CloudManager(Object* parent);
  CloudManager(const CloudManager&) = delete;
  ~CloudManager();
  void GenarateClouds(Vector2 Pos);
  void GenarateClouds(const Rect& CloudRect, float cloudSize);
  void KillCloud(CloudWeight* obj);
  void Kill();
  // From now on: nobody hides under a cloud. On land their shadows lie on the ground, not on faces.
  void ShowOnlyShadows(bool onLand = false);

  static constexpr int MaxCloudCount = 5;  // never reached
  static constexpr float CloudSize = 2.56f;
  static constexpr Vector2 CloudRectSize{20.24f, 20.24f};
  std::vector<Ref<CloudWeight>> CloudList;
  Ref<Object> RootObj;

 private:
  void Make_(Vector2 corner, int rows, int columns);
  bool onlyShadows_ = false, onLand_ = false;
};

class CloudWeight : public ViewObjBase {
 public:
  static CloudWeight* CreateMe(Vector2 pos, Vector2 dir, float sp2);
  void ShowOnlyShadow(bool onLand = false);

  CloudManager* master = nullptr;
  Ref<Animator> Anim;
  Vector2 Direction;
  float speed = 0;

 protected:
  void Start() override;
  void FixedUpdate() override { SetPos(GetPos() + Direction * speed); }
  void LateUpdate() override;  // thin in the middle of the screen, where the player's ship is

 private:
  void KillByMaster();
  bool WouldHide_() const;
  std::vector<Picture*> white_;
};
