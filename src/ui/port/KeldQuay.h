// Where the fleet lies in a port or village: the harbour and its people, how ships and crew are, supplies, repairs, and
// the way back to sea. It stands in for the scenes of towns and villages and gives way to them by itself.
#pragma once

#include <memory>
#include <string>

#include "core/scenes/KeldPortScene.h"
#include "engine/base/Dic.h"

class PreviewPortBG;

namespace KeldSea {

class KeldQuayPanel;
class KeldSceneUIBase;

class KeldQuay : public KeldPortMainBase {
 public:
  explicit KeldQuay(std::shared_ptr<KeldPortData> port);
  ~KeldQuay() override;
  void Open();  // once, right after the constructor

  void InitNormalMod() override {}
  void InitPreviewMod(SimpleCallback quitCb) override;  // only to look at
  void NormalUpdate() override;
  void Kill() override;

 private:
  struct Needs {
    int food = 0, supplies = 0, sailors = 0;
    Dic<std::string, int> cost;
    bool None() const { return food == 0 && supplies == 0 && sailors == 0; }
  };
  Needs Needs_() const;
  Needs Affordable_() const;
  void SetCost_(Needs& needs) const;
  void Refresh_();
  void AskSupply_();
  void Supply_();
  void Repair_();
  void OpenFleets_();
  void Collect_();
  void Sail_();

  std::shared_ptr<KeldPortData> port_;
  std::shared_ptr<KeldSceneUIBase> ui_;
  Ref<PreviewPortBG> harbour_;
  Ref<KeldQuayPanel> panel_;
};

}  // namespace KeldSea
