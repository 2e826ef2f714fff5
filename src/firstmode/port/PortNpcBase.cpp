#include "firstmode/port/PortNpcBase.h"

#include <cmath>
#include <utility>

#include "config/GameConfig.h"
#include "core/Global.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "firstmode/frame/NpcChat.h"
#include "firstmode/port/PortMain.h"

PortNpcBase* PortNpcBase::CreateMe(const std::string& npcId, Object* root) {
  std::string path = ResPath + GameConfig::PortNpcCfg[npcId].Str("res");
  auto* npc = StagioUtils::CreateObjBinding<PortNpcBase>(path, root);
  npc->Init(npcId, root);
  return npc;
}

void PortNpcBase::Init(const std::string& npcId, Object* root) {
  const Row& row = GameConfig::PortNpcCfg[npcId];
  NpcId = npcId;
  MyType = row.Str("type") == "0" ? PortNpcType::Stand : PortNpcType::Move;
  SetLocalScale(1, 1);
  anim_ = object()->GetBelow<Animator>();
  if (Object* button = object()->FindOptional("Canvas/Button"))
    if (auto* click = button->Get<Button>()) click->OnClick({this, &PortNpcBase::OnClick});
  SetTalks_(row.Str("talkid"), row.Str("name"), row.Str("icon"));

  Object *start = root->FindOptional("s"), *end = root->FindOptional("e");
  if (MyType == PortNpcType::Stand || !start || !end) {
    MyType = PortNpcType::Stand;
    SetLocalPos(0, 0);
    Flip();
    return;
  }
  StartPoint_ = start->LocalPos();
  EndPoint_ = end->LocalPos();
  CurDir_ = (EndPoint_ - StartPoint_).Unit();
  SetLocalPos(StartPoint_);
  SetFace_();
}

void PortNpcBase::SetTalks_(const std::string& talkId, const std::string& name, const std::string& icon) {
  auto* lines = GameConfig::NpcChatCfg.Find(talkId);
  if (!lines) return;
  bool asksForGoods = Global::portMain && (NpcId == "lady" || NpcId == "pot");
  std::string lacking =
      asksForGoods ? GameConfig::GoodsJsonCfg.Cell(Global::portMain->PortRow().Str("lgoods"), "good") : "";
  for (const std::string& line : *lines)
    myTalks.push_back({asksForGoods ? Format(line, lacking) : line, "", name, icon});
}

// --- Walking

bool PortNpcBase::Flip() {
  Vector2 scale = object()->LocalScale();
  SetLocalScale(-std::abs(scale.x), scale.y);
  return IsFlip = !IsFlip;
}

void PortNpcBase::SetFace_() {
  Vector2 dir = Utils::GetAnim8DirTag(CurDir_);
  bool up = dir == GameConfig::dirUp || dir == GameConfig::dirRightUp || dir == GameConfig::dirLeftUp ||
            dir == GameConfig::dirLeft;
  FaceDir_ = up ? PortNpcFaceDir::Up : PortNpcFaceDir::Down;
  if (dir == GameConfig::dirRightUp || dir == GameConfig::dirUp || dir == GameConfig::dirLeftDown ||
      dir == GameConfig::dirDown)
    Flip();
}

void PortNpcBase::PortNpcUpdate() {
  if (!object()->Visible() || MyType == PortNpcType::Stand || MyState == PortNpcState::Idle) return;
  SetLocalPos(GetLocalPos() + CurDir_ * speed);
  CheckTurn_();
  walks_ = true;
}

// Who is held up by a talk stands.
void PortNpcBase::LateUpdate() {
  const bool up = FaceDir_ == PortNpcFaceDir::Up, walks = std::exchange(walks_, false);
  if (anim_) anim_->Keep(up ? (walks ? "MoveUp" : "IdleUp") : (walks ? "MoveDown" : "IdleDown"));
}

// Turns round once the target lies behind.
void PortNpcBase::CheckTurn_() {
  Vector2 target = MyDes_ == NpcDes::ToStart ? StartPoint_ : EndPoint_;
  if (Dot(CurDir_, target - GetLocalPos()) >= 0) return;
  Vector2 other = MyDes_ == NpcDes::ToStart ? EndPoint_ : StartPoint_;
  CurDir_ = (other - target).Unit();
  MyDes_ = MyDes_ == NpcDes::ToStart ? NpcDes::ToEnd : NpcDes::ToStart;
  SetFace_();
}

// --- Talking

void PortNpcBase::OnClick() {
  MyState = PortNpcState::Idle;
  ClickCb();
  SimpleCallback end(this, &PortNpcBase::EndAction);
  if (myTalks.empty()) return end();
  NpcChat::CreateMe({Random::Decor().OneOf(myTalks)}, end, {});
}

void PortNpcBase::EndAction() {
  MyState = PortNpcState::Walk;
  if (Global::portMain) Global::portMain->OnTalkEnd();
}
