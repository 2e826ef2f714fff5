// A new game without the way through the login, at once on the sea that was asked for (keldsea --sea 8005).
#pragma once

#include <string>

#include "engine/scene/Component.h"

class QuickStart : public Component {
 public:
  static void Sail(const std::string& sea);

 protected:
  void Update() override;

 private:
  void NewGame_();
  std::string sea_;
};
