// Where the fleet lies in a village: the landing and its people, food, hands and repairs, and the way back to sea. It
// stands in for the village's own scene and gives way to that by itself.
#pragma once

#include <memory>
#include <string>

#include "core/scenes/KeldPortScene.h"
#include "engine/base/Dic.h"

class PreviewPortBG;

namespace KeldSea {

class KeldQuayPanel;
class KeldSceneUIBase;

class KeldQuay : public KeldSceneMainBase {
 public:
  explicit KeldQuay(std::shared_ptr<KeldPortData> port);
  ~KeldQuay() override;
  void Open();  // once, right after the constructor

  void NormalUpdate() override;
  void Kill() override;

 private:
  struct Needs {
    int food = 0, sailors = 0;
    Dic<std::string, int> cost;
    bool None() const { return food == 0 && sailors == 0; }
  };
  Needs Needs_() const;
  Needs Affordable_() const;
  void SetCost_(Needs& needs) const;
  void Refresh_();
  void AskSupply_();
  void Supply_();
  void Repair_();
  void OpenFleets_();
  void Sail_();

  std::shared_ptr<KeldPortData> port_;
  std::shared_ptr<KeldSceneUIBase> ui_;
  Ref<PreviewPortBG> harbour_;
  Ref<KeldQuayPanel> panel_;
};

}  // namespace KeldSea
