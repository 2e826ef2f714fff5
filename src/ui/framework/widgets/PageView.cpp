#include "ui/framework/widgets/PageView.h"

#include <algorithm>

namespace KeldSea {

void PageView::Init() {
  btn_LastPage->SetClick({this, &PageView::LastPage});
  btn_NextPage->SetClick({this, &PageView::NextPage});
}

void PageView::InitPageView(int pageCap, int count, PageViewCreatCb creatCb, PageViewRefreshCb refreshCb) {
  PageCap = std::max(1, pageCap);
  CreatViewCb = std::move(creatCb);
  RefreshViewCb = std::move(refreshCb);
  curPage = 0;
  for (const Ref<ViewObjBase>& old : std::exchange(ViewObjs, {})) old->KillSelf();
  for (int i = 0; i < PageCap; ++i)
    ViewObjs.emplace_back(CreatViewCb(GridsFather->Find("grid" + std::to_string(i))));
  RefreshObjCount(count);
}

void PageView::RefreshObjCount(int newCount) {
  Count = newCount;
  maxPage = std::max(0, (Count - 1) / PageCap);
  curPage = std::clamp(curPage, 0, maxPage);
  ShowCurPage();
}

void PageView::LastPage() {
  if (curPage == 0) return;
  --curPage;
  ShowCurPage();
}

void PageView::NextPage() {
  if (curPage == maxPage) return;
  ++curPage;
  ShowCurPage();
}

void PageView::ShowCurPage() {
  int first = GetCurPageFirst();
  for (int i = 0; i < static_cast<int>(ViewObjs.size()); ++i) {
    bool filled = first + i < Count;
    ViewObjs[i]->object()->SetActive(filled);
    if (filled) RefreshViewCb(ViewObjs[i].Get(), first + i);
  }
  btn_LastPage->object()->SetActive(curPage != 0);
  btn_NextPage->object()->SetActive(curPage != maxPage);
}

}  // namespace KeldSea
