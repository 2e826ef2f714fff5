// A land battle is fought alike whatever brought it about. Its mode says what happens before the opening,
// before the result is shown, and when the player has closed that.
#pragma once

#include <string>

#include "core/scenes/LandBattleScene.h"

namespace KeldSea {

class LandBattleMain;

class LandBattleModBase {
 public:
  SimpleCallback WinCb, LossCb;
  LandBattleMod BatlleModType;
  LandBattleMain* Host;

  LandBattleModBase(LandBattleMod batlleMod, LandBattleMain* host) : BatlleModType(batlleMod), Host(host) {}
  virtual ~LandBattleModBase() = default;

  virtual void BeforBattleStart(SimpleCallback endCb) { endCb(); }
  virtual void BeforBattleEnd(bool /*isWin*/, SimpleCallback endCb) { endCb(); }
  virtual void BattleEnd(bool /*isWin*/) {}

 protected:
  void Report(bool isWin) const { (isWin ? WinCb : LossCb)(); }
};

// Met on a landing, which goes on or has failed.
class LandBattleMod_Expolore : public LandBattleModBase {
 public:
  using LandBattleModBase::LandBattleModBase;
  void BattleEnd(bool isWin) override;
};

// Of a task, with its talks. The fleet pays for the fallen at once.
class LandBattleMod_Task : public LandBattleModBase {
 public:
  std::string BattleID;

  LandBattleMod_Task(LandBattleMod batlleMod, LandBattleMain* host, const std::string& battleId)
      : LandBattleModBase(batlleMod, host), BattleID(battleId) {}
  void BeforBattleStart(SimpleCallback endCb) override { Talk_("schat", std::move(endCb)); }
  void BeforBattleEnd(bool isWin, SimpleCallback endCb) override {
    Talk_(isWin ? "vchat" : "lchat", std::move(endCb));
  }
  void BattleEnd(bool isWin) override;

 private:
  void Talk_(const char* column, SimpleCallback endCb) const;
};

// Clears the field without leaving the scene.
class LandBattleMod_SeaEvents : public LandBattleModBase {
 public:
  using LandBattleModBase::LandBattleModBase;
  void BattleEnd(bool isWin) override;
};

class LandBattleMod_Test : public LandBattleModBase {
 public:
  using LandBattleModBase::LandBattleModBase;
};

}  // namespace KeldSea
