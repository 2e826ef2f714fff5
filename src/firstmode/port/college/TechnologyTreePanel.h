// All forty technologies on two pages: what is known, what can be learned next, and the rest pale. It only
// shows: colleges teach them.
#pragma once

#include <array>

#include "firstmode/frame/SmallWidgets.h"
#include "ui/framework/PanelBase.h"

class TechnologyTreePanel : public PanelBase {
 public:
  using Techs = std::array<const char*, 10>;  // each needs the one before it
  static constexpr Techs BusinessTechs{"4421", "4423", "4422", "4424", "4425",
                                       "4428", "4426", "4427", "4429", "4430"};
  static constexpr Techs ExploreTechs{"4431", "4432", "4433", "4434", "4436",
                                      "4435", "4437", "4438", "4439", "4440"};
  static constexpr Techs CannonTechs{"4401", "4417", "4402", "4405", "4408",
                                     "4409", "4414", "4404", "4413", "4410"};
  static constexpr Techs ArmorTechs{"4411", "4412", "4415", "4418", "4419",
                                    "4416", "4403", "4406", "4407", "4420"};

  using PanelBase::Init;
  void Init(SimpleCallback onExit, SimpleCallback_String onTech = {});  // onTech is never told
  void Kill(SimpleCallback cb = {}) override;
  void OnAdventureClick() { ShowPage_(true); }
  void OnFightClick() { ShowPage_(false); }
  void OnNodeClick(const std::string& techId);
  void OnExitlick() { Kill(ExitCallback); }

 private:
  int ShowGroup_(const Object& group, const Techs& techs);  // how many of them are learned
  void ShowPage_(bool isAdventure);

  Child<Object> AdventurePage{this, "root/AdvTechPanel"}, FightPage{this, "root/BattleTechPanel"};
  Child<Button> btn_AdventurePage{this, "root/AdventureBtn"}, btn_FightPage{this, "root/BattleBtn"};
  Child<Text> txt_AdventureProgress{this, "root/AdvTechPanel/TopNumOfTech/Num"},
      txt_FightProgress{this, "root/BattleTechPanel/TopNumOfTech/Num"};
  const Sprite *spriteSelect = nullptr, *spriteUnSelect = nullptr;
  Ref<ExitWidget> exitWidget;
  SimpleCallback ExitCallback;
};
