// Somebody in a port town who stands, or walks to and fro between two points. A click stops them for one
// random line of their chat. They also people the backdrop of the login screen, where they cannot be clicked.
#pragma once

#include <string>
#include <vector>

#include "core/values/NpcTalkStruct.h"
#include "core/views/ViewObjBase.h"

enum class PortNpcType { Stand = 0, Move = 1 };
enum class PortNpcState { Walk = 0, Idle = 1 };
enum class PortNpcFaceDir { Up = 0, Down = 1 };
enum class NpcDes { ToEnd = 0, ToStart = 1 };

class PortNpcBase : public ViewObjBase {
 public:
  static constexpr float speed = 0.006f;  // a frame
  static constexpr const char* ResPath = "Prefab/Port/Seaport/NPC/NPC_wld/";

  std::vector<NpcTalkStruct> myTalks;
  PortNpcType MyType = PortNpcType::Stand;
  PortNpcState MyState = PortNpcState::Walk;
  std::string NpcId;
  SimpleCallback ClickCb;  // told on every plain click

  static PortNpcBase* CreateMe(const std::string& npcId, Object* root);
  using ViewObjBase::Init;
  virtual void Init(const std::string& npcId, Object* root);
  virtual void PortNpcUpdate();  // every frame
  virtual void RefreshNpc() {}
  virtual void OnClick();
  virtual void EndAction();
  bool Flip() override;  // to the left, never back

 protected:
  void LateUpdate() override;

 private:
  void SetTalks_(const std::string& talkId, const std::string& name, const std::string& icon);
  void SetFace_();
  void CheckTurn_();

  Vector2 StartPoint_, EndPoint_, CurDir_;
  PortNpcFaceDir FaceDir_ = PortNpcFaceDir::Down;
  NpcDes MyDes_ = NpcDes::ToEnd;
  Ref<Animator> anim_;
  bool walks_ = false;  // in this frame
};
