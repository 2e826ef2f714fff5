#include "core/views/RoleBase.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "engine/draw/Picture.h"

const Dic<std::string, std::string> RoleBase::AvatartDic{
    {"head", "head"},      {"body", "body"},           {"arm_l", "arm_l1"},   {"Small_arms_l", "arm_l2"},
    {"arm_r", "arm_r1"},   {"Small_arms_r", "arm_r2"}, {"thigh_l", "leg_l1"}, {"shank_l", "leg_l2"},
    {"thigh_r", "leg_r1"}, {"shank_r", "leg_r2"},      {"hand_l", "hand_l"},  {"hand_r", "hand_r"},
    {"leg_l", "leg_l"},    {"leg_r", "leg_r"},
};

std::string RoleBase::StateAnim(CabinState state) {
  switch (state) {
    case CabinState::Happy:
      return "Happy";
    case CabinState::Sad:
      return "Sad";
    default:
      return "Normal";
  }
}

bool RoleBase::Flip() {
  IsFaceLeft = !IsFaceLeft;
  Vector2 scale = object()->LocalScale();
  SetLocalScale(-scale.x, scale.y);
  return IsFaceLeft;
}

void RoleBase::Init(Vector2 pos, CabinState roleState, Object* parent, int layer) {
  Anim = object()->Get<Animator>();
  if (parent) object()->SetParent(parent);
  meState = roleState;
  Layer = layer;
  if (Object* button = object()->FindOptional("UI/RoleBtn")) RoleBtn = button->Get<Button>();
  InitAvartar();
  SetLayer();
  SetPos(pos);
}

void RoleBase::SplitAvatarPartStr_(const std::string& partStr, std::string& prefix, std::string& part,
                                   std::string& rest) {
  size_t first = partStr.find('_'), last = partStr.rfind('_');
  if (first == last)
    throw ParseError("\"" + partStr + "\" is no part of a figure; expected clothes_part_colour");
  prefix = partStr.substr(0, first);
  part = partStr.substr(first + 1, last - first - 1);
  rest = partStr.substr(last + 1);
}

std::string RoleBase::SpriteOf(const std::string& look, const std::string& part, const std::string& usual) {
  const bool hasSide = part.ends_with("_l") || part.ends_with("_r");
  const std::string own = Icons::Figure + look + "/" + part.substr(0, part.size() - (hasSide ? 2 : 0));
  return Resources::HasSprite(own) ? own : Icons::Figure + usual;
}

void RoleBase::Dress(Object* figure, const std::vector<std::string>& parts, const std::string& look) {
  std::string prefix, part, rest;
  for (const std::string& partStr : parts) {
    SplitAvatarPartStr_(partStr, prefix, part, rest);
    figure->Find<Picture>("body/" + AvatartDic.Get(part, part))
        ->SetSprite(SpriteOf(look, part, prefix + "/" + part + "/" + partStr));
  }
}

void RoleBase::InitAvartar() {
  Dress_(avatar);
}

void RoleBase::DressNear() {
  for (auto* part : object()->Find("body")->GetAllBelow<Picture>()) part->SetSize(part->Size());
  Dress_(avatar + Near);
}

void RoleBase::Dress_(const std::string& look) {
  if (!avatar.empty()) Dress(object(), (avatars_ ? *avatars_ : GameConfig::RoleAvatars).Get(avatar), look);
}

void RoleBase::SetLayer() {
  StagioUtils::FunctionAllChildren(object()->Find("body"), [this](Object* child) {
    if (auto* picture = child->Get<Picture>()) picture->SetOrder(picture->Order() + Layer);
  });
}

void RoleBase::PlayAnimEndCallback(const std::string& animName, SimpleCallback cb) {
  ActionOnAnimEnd(Anim.Get(), animName, std::move(cb));
  Anim->Keep(animName);
}
