// The button of one skill of the flagship's captain. A ring fills while it cools down; a press starts it, or
// says why not.
#pragma once

#include "engine/ui/Widgets.h"
#include "firstmode/battle/skills/CapSkillBase.h"

class SkillIcon : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/UI/Widget/SkillWidget", *SkillReadyAnim = "SkillWidget",
                              *WaitingAnim = "Waiting";
  static constexpr const char *NotActiveHint = "未有火炮室生效，无法释放",
                              *AIOnHint = "自动战斗时无法手动释放技能", *NotReadyHint = "能量不足",
                              *SkillNotActiveHint = "当前无法释放技能";
  static constexpr float OffsetY = 140;  // from one button to the next
  static SkillIcon* CreateMe(Shared<CapSkillBase> CapSkill, Object* parent, float offsetY);

 protected:
  void Update() override;

 private:
  void OnClickSkill_();
  struct Refusal {
    const char* hint = nullptr;  // none when it may start
    std::string reason;          // for the log
    const char* why = "";        // for the player, where the hint does not say
  };
  Refusal Refusal_() const;
  void ActiveSkill_();

  Child<Image> Icon{this, "SkillIconBtn"}, BG{this, "BG"};
  Child<Button> Btn{this, "SkillIconBtn"};
  Child<Text> Name{this, "Text"};
  Child<Animator> animator{this, ""};
  Shared<CapSkillBase> SkillObj;
  bool SkillIsReady = false;
};
