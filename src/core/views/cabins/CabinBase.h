// One cabin of a ship that is cut open, in either mode: the room, and whoever works in it. It only decorates
// and knows neither ship nor scene; its owner calls CabinUpdate once a step or frame. The kinds are in
// Cabins.h.
#pragma once

#include <string>

#include "core/views/cabins/CabinRole.h"

class CabinBase : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/FleetView/Cabins/";
  static const Dic<std::string, std::string> CabinResPathDic;  // cabin id -> template

  // The cabin of that id ("CapCabin", "EngCabinB2"), in the middle of its spot and at the spot's scale.
  // nullptr for an id that is none. A gun room begins without its cannon.
  static CabinBase* CreateCabin(const std::string& cabinId, const CabinCrew& crew, Object* spot,
                                SimpleCallback onClick = {});

  using ViewObjBase::Init;
  // The second half of CreateCabin, for a room that is there already.
  void Init(const std::string& cabinId, const CabinCrew& crew, Object* spot, SimpleCallback onClick = {});

  virtual void CabinUpdate() {}
  virtual void ShowCannon(const std::string& /*cannonId*/) {}  // gun rooms only; empty: none
  void OnClick();
  CabinState ChangeState(CabinState state) const { return state == State ? CabinState::None : State; }

  std::string CabinID;
  CabinState State = CabinState::Normal;
  Ref<CabinRole> Role;
  bool hasRole = false;
  SimpleCallback OnClickCallback;

 protected:
  static constexpr int RoleLayer = 100, RoleRaise = 10;
  static constexpr float OffsetY = -0.5f;  // the floor

  explicit CabinBase(const char* name = nullptr) : name_(name) {}
  virtual void Man_(const CabinCrew& /*crew*/) {}
  virtual void LeaveEmpty_() {}
  void AddRole_(const CabinCrew& crew, Vector2 offset, int raise = RoleRaise);

  OptionalChild<Animator> Anim{this, ""};

 private:
  const char* name_;  // as the log says it
  Child<Button> btn_{this, "body/Canvas/Button"};
};
