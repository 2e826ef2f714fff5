// The figure of a fighter on land, or of somebody who only walks there: it wears its clothes, faces one way,
// plays its clips and tells its fighter what touches it. Its place is its middle; "body" stands at its feet.
#pragma once

#include <string>
#include <vector>

#include "core/views/SmoothMove.h"
#include "core/views/ViewObjBase.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Tween.h"

namespace KeldSea {

class LandNpcBase;

enum class LandRoleType {
  Avartar = 0,
  Simple = 1,
  Elite = 2
};  // a captain, a soldier or beast, an enemy's leader

class LandRoleView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/LandExplore/LandCaptain/LandRole_";
  static constexpr const char* NPCResPath = "Prefab/KeldSeaMod/LandExplore/LandBattle/LandTroops/";
  static constexpr const char* ShadowResPath = "Prefab/KeldSeaMod/SFX/LandRoleShadow";

  // roleId is a sailor's or an elite's id, or the name of a troop's template. None for "null".
  static LandRoleView* CreateMe(LandRoleType roleType, const std::string& roleId, Vector2 pos,
                                LandNpcBase* host);
  void InitSimple(Vector2 pos, LandNpcBase* host);
  void InitAvartar(Vector2 pos, LandNpcBase* host, const std::string& avatarStr);

  void PlayAnim(const std::string& clipName, SimpleCallback EndCb = {});  // from its start
  void SetFace(bool isLeft);
  bool Flip() override;  // only the body turns
  bool IsLeader() const { return pennant.Get(); }
  Vector2 GetFaceDir() const { return {FaceLeft ? -1.0f : 1.0f, 0}; }
  void ShowSide(bool isEnemy);                                 // by a leader's pennant and cape
  void SeeLarger(float times);                                 // from its feet up
  void SeeTurned(bool on);                                     // his body alone, in the drawing
  void SeeAt(Vector2 place);                                   // at once
  void LeapAmongFoes(float seconds) { amongFoes_ = seconds; }  // for a blow; then back to his own
  bool IsAmongFoes() const { return amongFoes_ > 0; }
  void ShowHit();  // is heard, and blushes for a moment

  Object* GetFeetSpot() const { return body.Get(); }
  Object* GetHpBarPos() const { return hpBarPos.Get(); }
  Object* GetBuffsPos() const { return buffIconPos.Get(); }
  Ref<Object> GetShadow() const { return shadow; }
  void InitShadow();
  void FadeShadow(float time);
  void DestoryShadow() { shadow->Destroy(); }

  void SetCollisionState(bool on);
  bool GetCollisionState() const;
  void SetSortingGroup(const std::string& type) { SortGroup->SetDrawingLayer(type); }

  LandNpcBase* Host = nullptr;  // a fighter that goes before its figure clears this
  Child<Animator> Anim{this, ""};
  Child<SortingGroup> SortGroup{this, ""};
  Ref<Object> shadow;
  Tween ColorTween;
  std::string avatar;
  bool FaceLeft = true;
  float Breadth = 0.45f;  // of his figure
  Vector2 SeenAside;      // where it wants to be seen, from its place; it gets there by and by
  Vector2 SeenApart;      // of that, what it makes way for its neighbours

 protected:
  void Init() override;
  void Start() override;
  void LateUpdate() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void InitAvartar();
  void InkContour_();
  void Tint_(Color color);
  void StayOnTheGround_();
  float LeanBack_();
  void KeepStep_();
  void RaiseDust_();

  Child<Collider> rigiBody{this, ""};
  Child<Object> body{this, "body"}, hpBarPos{this, "HpBarPos"}, buffIconPos{this, "BuffIconPos"};
  OptionalChild<Picture> pennant{this, "body/body/pennant"}, cape{this, "body/body/cape"};
  std::vector<Picture*> parts_;
  Ref<SmoothLook> seenAside_;
  Ref<Aside> turned_;
  Color plain_;
  float blush_ = 0;  // seconds until it can again
  Vector2 aside_;    // as far as it has got
  Vector2 seen_;     // where it was in the last frame
  float pace_ = 0, amongFoes_ = 0;
  float sinceBlow_ = 1;  // that made him lean back
  Ref<Object> torso_;
  float upright_ = 0, leant_ = 0;
};

}  // namespace KeldSea
