// Makes a sheet with a scrolling list no higher than its rows need. The template gives its greatest height.
#pragma once

#include "core/views/ViewObjBase.h"

class Snug : public ViewObjBase {
 public:
  float Least = 0;

 protected:
  void Start() override;
  void LateUpdate() override;

 private:
  float most_ = 0;
};
