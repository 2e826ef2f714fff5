// A panel of the first mode whose list has a fixed number of cells and is leafed through. The arrows show
// only where there is another page.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class PagedPanel : public PanelBase {
 public:
  void LastPage() { ShowPage_(curPage - 1); }
  void NextPage() { ShowPage_(curPage + 1); }

  int curPage = 0, maxPage = 0;

 protected:
  // The cells are the children `cellName` 0 to pageCap - 1 of `father`. Shows the first page.
  void InitPages_(const Object& father, const std::string& cellName, int pageCap, int count, Button& last,
                  Button& next);
  virtual void ShowCell_(Object& cell, size_t index) = 0;  // of the whole list

 private:
  void ShowPage_(int page);

  std::vector<Ref<Object>> cells_;
  Ref<Button> last_, next_;
  int count_ = 0;
};
