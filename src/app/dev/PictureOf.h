// Draws one template or scene into a PNG and ends the run: what an author looks at while writing it. Several
// moments stand side by side.
#pragma once

#include <string>
#include <vector>

#include "app/Options.h"
#include "engine/draw/Renderer.h"
#include "engine/scene/Component.h"

class PictureOf : public Component {
 public:
  static void Start(const Options& options);

 protected:
  void LateUpdate() override;

 private:
  void Place(const Options& options);
  std::string file_;
  std::vector<float> moments_;
  std::vector<Renderer::Shot> shots_;
  double began_ = 0;
};
