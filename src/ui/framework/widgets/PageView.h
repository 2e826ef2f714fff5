// Shows a long list a page at a time. The list's object has the slots "Grids/grid0", "grid1" … and the
// buttons "btn/left" and "btn/right"; one view is made for each slot and filled again for every page.
//
//   pages_ = list->Add<PageView>();
//   pages_->InitPageView(8, count, [](Object* slot) { return ShipIcon::CreatMe(slot); }, {this,
//   &MyPanel::Fill});
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

using PageViewCreatCb = Callback<ViewObjBase*(Object*)>;        // the slot's object
using PageViewRefreshCb = SimpleCallbackOf<ViewObjBase*, int>;  // the view and the item's index

class PageView : public ViewObjBase {
 public:
  void InitPageView(int pageCap, int count, PageViewCreatCb creatCb, PageViewRefreshCb refreshCb);
  void RefreshObjCount(int newCount);
  int GetCurPageFirst() const { return PageCap * curPage; }
  void LastPage();  // the one before
  void NextPage();
  void ShowCurPage();

  int PageCap = 1, curPage = 0, maxPage = 0, Count = 0;
  std::vector<Ref<ViewObjBase>> ViewObjs;

 protected:
  void Init() override;

 private:
  Child<Object> GridsFather{this, "Grids"};
  Child<Button> btn_LastPage{this, "btn/left"};
  Child<Button> btn_NextPage{this, "btn/right"};
  PageViewCreatCb CreatViewCb;
  PageViewRefreshCb RefreshViewCb;
};

}  // namespace KeldSea
