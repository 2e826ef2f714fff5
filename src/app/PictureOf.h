// Draws one template or scene into PNG files and ends the run: what an author looks at while writing it.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

class PictureOf : public Component {
 public:
  static void Start(const std::string& path, const std::string& file, std::vector<float> moments);

 protected:
  void LateUpdate() override;

 private:
  void Place(const std::string& path);
  std::string file_;
  std::vector<float> moments_;
  size_t next_ = 0;
  double began_ = 0;
};
