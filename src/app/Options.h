// What the command line asks for.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector2.h"
#include "engine/scene/Loop.h"

struct Options {
  LoopOptions loop;
  bool gallery = false, checkTemplates = false, help = false;
  bool tutorialDone = false;
  std::string picture, file;   // a template or scene, and the PNG it is drawn into
  std::vector<float> moments;  // seconds after its making, one picture each
  int simulate = 0;            // years of the world without a window
  std::string sea;             // a new game there, without a login
  std::string battle;          // and in a battle against this fleet
  std::string land, captains;  // or in this land battle, with them
  std::string skill;           // of the player's captain there
  std::string port;            // likewise, in a port or village
  std::string with;            // materials that such a game begins with
  std::string chapter;         // the task before which a steward hands over his game
  std::string onward;          // the game from which he goes on, instead of a new one
  std::string fleets;          // the file of the fleets that he pays for on the way
  std::string clip;            // played from the start
  float zoom = 0;              // half the height of the world that it shows
  Vector2 look;                // the middle of it

  // Throws ParseError saying what was expected.
  static Options Read(const std::vector<std::string>& arguments);
  static const char* Help();
};
