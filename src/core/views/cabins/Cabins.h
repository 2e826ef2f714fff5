// The kinds of cabins, by what their crew does. CabinBase::CreateCabin makes them.
#pragma once

#include "core/views/cabins/CabinBase.h"
#include "engine/draw/Picture.h"

// Its figure walks from wall to wall, rests there and turns; now and then it stops on the way for something
// of its own.
class WalkingCabin : public CabinBase {
 public:
  void CabinUpdate() override;

 protected:
  WalkingCabin(const char* name, float half) : CabinBase(name), halfSize(half) {}

  void StartWalk_(const CabinCrew& crew);
  void StopEvery_(float least, float most, float pause);  // seconds of walking; `pause` is what a stop takes
  virtual void OnWalkToEnd() { Role->PlayIdleAnim(Turn_()); }
  virtual void OnStop_() { Role->SpecialIdel(); }
  SimpleCallback Turn_() { return {this, &WalkingCabin::TurnAround}; }
  float SpecialIdleTime_() const { return Role->Anim->ClipLength(RoleBase::AnimIdleSpecial); }

  float halfSize;

 private:
  void TurnAround();
  void CountToStop_();

  bool isTurnAround = false;
  float Timer = 0, RoleLoopTimer = 0, least_ = 0, most_ = 0, pause_ = 0;
};

class CapCabin : public WalkingCabin {
 public:
  static constexpr const char* AnimName = "Captain'sRoom";
  CapCabin() : WalkingCabin(nullptr, 0.7f) {}

 protected:
  void Man_(const CabinCrew& crew) override;
};

class CannonCabin : public WalkingCabin {
 public:
  static constexpr const char *CannonPath = "Sprite/FleetView/Cabin/GunRoom/", *TrainingAnim = "Training";
  CannonCabin() : WalkingCabin("火炮室", 0.8f) {}

  void ShowCannon(const std::string& cannonId) override;

 protected:
  void Man_(const CabinCrew& crew) override;
  void OnStop_() override;

 private:
  Child<Picture> CannonSprite{this, "body/body2"};
};

// The hold always has its nameless hand.
class CargoCabin : public WalkingCabin {
 public:
  static constexpr const char* AnimName = "Warehouse";
  static constexpr float IdleTime = 2.5f;
  CargoCabin() : WalkingCabin("货仓", 0.8f) {}

 protected:
  void Man_(const CabinCrew&) override { LeaveEmpty_(); }
  void LeaveEmpty_() override;
  void OnWalkToEnd() override { Role->PlayIdleAnim(IdleTime, Turn_()); }
};

// The cook stirs at the right end and takes a breath at the left.
class KitchenCabin : public WalkingCabin {
 public:
  static constexpr const char *AnimName = "KitChen", *KitchenAnim = "Kitchen";
  static constexpr float fatHalfSize = 0.2f;
  KitchenCabin() : WalkingCabin("厨房", 0.3f) {}

 protected:
  void Man_(const CabinCrew& crew) override;
  void OnWalkToEnd() override;
};

class SailorCabin : public CabinBase {
 public:
  static constexpr const char *AnimSailor = "Sailor", *AnimSailorCarbin = "Sailor'sRoom";
  static constexpr float OffsetX = 0.5f, FatRoleOffsetX = 0.338f;
  SailorCabin() : CabinBase("水手室") {}

 protected:
  void Man_(const CabinCrew& crew) override;
  void LeaveEmpty_() override { seaman_->SetActive(false); }

 private:
  Child<Object> seaman_{this, "body/Seaman"};
};

// One practises here without end. No ship has such a room yet.
class TrainingCabin : public CabinBase {
 public:
  static constexpr const char* RoleAnimTrain = "Training";
  static constexpr float OffsetX = 0.5f;
  TrainingCabin() : CabinBase("训练室") {}

 protected:
  void Man_(const CabinCrew& crew) override;
};

// Of three builds, A to C; its id ends with the build and, for A and B, a number.
class EngineCabin : public CabinBase {
 public:
  EngineCabin() : CabinBase("引擎室") {}

 protected:
  void Man_(const CabinCrew& crew) override;
  void LeaveEmpty_() override;

 private:
  std::string Model_() const { return CabinID.substr(std::string_view("EngCabin").size()); }
};
