// A new game without the way through the login, at once on the sea that was asked for (keldsea --sea 8005),
// there in a battle (keldsea --battle 27111), or in a port (keldsea --port 7015).
#pragma once

#include <string>

#include "engine/scene/Component.h"

class QuickStart : public Component {
 public:
  // A fleet's or monster's id in its table, and maybe its level behind a comma; none: only sails. With a
  // skill the player's captain has it in that battle, always ready and for nothing, and does not go down.
  static void Sail(const std::string& sea, const std::string& enemy = {}, const std::string& skill = {},
                   const std::string& captains = {});
  static void Land(const std::string& port, const std::string& captains = {});
  // A land battle of any table, and maybe the level of both sides behind a comma. The captains are those of
  // the story unless others are named (8001,8040); the first has the skill, if there is one.
  static void FightAshore(const std::string& battle, const std::string& captains, const std::string& skill);
  // By way of the login, but every new game begins after the tutorial.
  static void SkipTutorial();

  static inline std::string With;  // materials that the new game begins with: 6601,50000;1011,99

 protected:
  void Update() override;

 private:
  void NewGame_();
  void Fight_();
  void FightAshore_();
  void Learn_();
  void Load_();
  std::string sea_, enemy_, skill_, port_, landBattle_, captains_, landSkill_;
  bool isStarted_ = false;
};
