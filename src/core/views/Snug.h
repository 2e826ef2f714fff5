// Makes a sheet no higher than the list needs that it opens with. The template gives its greatest height.
#pragma once

#include "core/views/ViewObjBase.h"

class Snug : public ViewObjBase {
 public:
  float Least = 0;

 protected:
  void Start() override;
};
