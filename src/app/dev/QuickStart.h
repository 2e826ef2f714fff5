// A new game without the way through the login, at once on the sea that was asked for (keldsea --sea 8005),
// there in a battle (keldsea --battle 27111) or in one ashore (--land tb02), or in a port (--port 7015).
#pragma once

#include <string>

#include "engine/scene/Component.h"

struct Options;

class QuickStart : public Component {
 public:
  static bool IsWanted(const Options& options);
  static void Begin(const Options& options);
  // By way of the login, but every new game begins after the tutorial.
  static void SkipTutorial();

 protected:
  void Update() override;

 private:
  void Start_();
  void NewGame_();
  void Fight_();
  void FightAshore_();
  void Learn_();
  void KeepReady_();  // the skill that was asked for
  std::string sea_, enemy_, skill_, port_, landBattle_, captains_, landSkill_, with_;
  bool isStarted_ = false;
};
