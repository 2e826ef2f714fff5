// The little story of something that the first mode's fleet has fished out of the sea: a find, a trap, or
// merchants who call for help. It sits on the panel that shows it, and grants what was found when that
// closes.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "firstmode/records/MapRecords.h"

class FloatingDropPanel;

class Floating : public ViewObjBase {
 public:
  static constexpr const char *SailorFloating = "SS", *PirateFloating = "S", *RobFloating = "A",
                              *TreasureBox = "B", *WoodBox = "C", *Vat = "D";
  struct Kind {
    const char *look, *story;  // its lines between "/"
  };
  static const Kind& KindOf(const std::string& type);  // throws ParseError when there is none

  static Floating* CreatMe(const Shared<FloatingData>& Data);
  static inline Ref<Floating> CurFloating;  // meanwhile nothing else is picked up

  Shared<FloatingData> floatingData;
  Ref<FloatingDropPanel> FloatingUI;
  std::vector<std::string> Infos;
  std::string Mats;

 private:
  void Init_();
  void Continue_(size_t line, void (Floating::*onConfirm)());
  void Decide_(size_t line, void (Floating::*onConfirm)());

  void OnFind_();
  std::string RollLoot_() const;
  void OnPlunder();
  void OnPlunderConfirm();
  void OnTake_();

  void OnAmbush_();
  void OnHelp_();
  void OnLeave_();
};
