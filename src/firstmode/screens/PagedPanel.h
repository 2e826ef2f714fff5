// A panel of the first mode whose list has a fixed number of cells and is leafed through. The arrows show
// only where there is another page.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class PagedPanel : public PanelBase {
 public:
  void LastPage() { Turn_(-1); }
  void NextPage() { Turn_(1); }

  int curPage = 0, maxPage = 0;

 protected:
  // The cells are the children `cellName` 0 to pageCap - 1 of `father`. Shows the first page.
  void InitPages_(const Object& father, const std::string& cellName, int pageCap, int count, Button& last,
                  Button& next);
  virtual void ShowCell_(Object& cell, size_t index) = 0;  // of the whole list
  void ShowAgain_(int count);                              // the same page, or the last one that is left
  virtual void OnTurned_() {}

 private:
  void Turn_(int by);
  void ShowPage_(int page);

  std::vector<Ref<Object>> cells_;
  Ref<Button> last_, next_;
  int count_ = 0;
};
