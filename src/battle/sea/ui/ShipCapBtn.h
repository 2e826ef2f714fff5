// The button of a ship's captain: a tap uses the captain's skill, once it is ready and there is energy for
// it.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/UIObjBase.h"

namespace KeldSea {

class KeldBattleMain;
class KeldBattleShip;
class KeldCapSkillBase;

enum class SkillIconState { NotReady = 0, Ready = 1, Disable = 2, NotActive = 3 };

class ShipCapBtn : public UIObjBase {
 public:
  static constexpr const char *LeftResPath = "Prefab/KeldSeaMod/UI/Panel/Battle/SeaCaptainSkillBtnLeft",
                              *RightResPath = "Prefab/KeldSeaMod/UI/Panel/Battle/SeaCaptainSkillBtnRight";
  static constexpr const char *NotActiveHint = "未有火炮室生效，无法释放", *NotReadyHint = "技能还没有准备好",
                              *NotPow = "能量不足", *SkillNotActiveHint = "当前无法释放技能";

  static ShipCapBtn* CreateMe(bool isLeft, KeldBattleMain* host, KeldBattleShip* ship, Object* parent,
                              Object* hintSpot);

  KeldBattleMain* Host = nullptr;
  KeldBattleShip* HostShip = nullptr;
  Shared<KeldCapSkillBase> SkillObj;
  SkillIconState State = SkillIconState::NotReady;
  bool SkillActive = false;

 protected:
  void Update() override;

 private:
  void Init_(KeldBattleMain* host, KeldBattleShip* ship);
  void OnCameraFollow_();
  void OnClickSkill_();
  void Refuse_(const char* hint, const std::string& log, const char* why = "");
  void DisableMe_();

  Ref<Object> hintSpot_;
  Child<Image> CapIcon_{this, "SkillButton/Hero"}, CDMask_{this, "SkillButton/SkillCDFill"};
  Child<Text> CapName_{this, "TextArea/CapName"}, SkillName_{this, "TextArea/SkillName"},
      Pow_{this, "Mana/Text"};
  Child<Button> CapBtn_{this, "SkillButton"}, FollowBtn_{this, "CameraFollowButton"};
  Child<Object> FireObj_{this, "FireAnim"}, DisableObj_{this, "SkillButton/Disable"};
};

}  // namespace KeldSea
