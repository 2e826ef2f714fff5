// Rows, columns and grids: place their visible children and skip hidden and destroyed ones. Everything is in
// place before it is drawn, and when it is read.
#pragma once

#include "engine/ui/Element.h"

class Layout : public Component {
 public:
  enum class Kind { Row, Column, Grid };

  void Set(Kind kind, Vector2 gap = {}) {
    kind_ = kind, gap_ = gap;
    Changed();
  }
  void SetPadding(float left, float top, float right, float bottom);
  void SetCell(Vector2 size) {
    cell_ = size;
    Changed();
  }  // grids; (0, 0): the first child's size
  void SetColumns(int columns) {
    columns_ = columns;
    Changed();
  }  // grids; 0: as many as fit
  void SetAlign(Vector2 share) {
    align_ = share;
    Changed();
  }  // where the whole stands: (0, 1) upper left
  void SetStretch(bool on) {
    stretch_ = on;
    Changed();
  }  // children fill the other direction
  void SetFitSize(bool on) {
    fit_ = on;
    Changed();
  }  // its own size follows the children: scroll contents
  void SetLeastCells(int rows, int columns) {
    leastRows_ = rows, leastColumns_ = columns;
    Changed();
  }
  void SetEnabled(bool on) { Component::SetEnabled(on), Changed(); }  // off: its children stay where they are
  void Changed();

 protected:
  void Init() override { Changed(); }

 private:
  friend struct UiAccess;
  bool waits_ = false;
  Kind kind_ = Kind::Column;
  Vector2 gap_, cell_, align_{0.5f, 1};
  float left_ = 0, top_ = 0, right_ = 0, bottom_ = 0;
  int columns_ = 0, leastRows_ = 0, leastColumns_ = 0;
  bool stretch_ = false, fit_ = false;
};
