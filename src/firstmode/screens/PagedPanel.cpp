#include "firstmode/screens/PagedPanel.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Number.h"

void PagedPanel::InitPages_(const Object& father, const std::string& cellName, int pageCap, int count,
                            Button& last, Button& next) {
  cells_.clear();
  for (int i = 0; i < pageCap; ++i) cells_.push_back(father.Find(cellName + ToText(i)));
  (last_ = &last)->SetClick({this, &PagedPanel::LastPage});
  (next_ = &next)->SetClick({this, &PagedPanel::NextPage});
  curPage = 0;
  ShowAgain_(count);
}

void PagedPanel::ShowAgain_(int count) {
  count_ = count;
  maxPage = (count - 1) / CountOf(cells_);
  ShowPage_(curPage);
}

void PagedPanel::Turn_(int by) {
  const int before = curPage;
  ShowPage_(curPage + by);
  if (curPage != before) OnTurned_();
}

void PagedPanel::ShowPage_(int page) {
  curPage = std::clamp(page, 0, maxPage);
  int index = curPage * CountOf(cells_);
  tLog::Log(Format("{0}-{1}", index, std::min(index + CountOf(cells_), count_) - 1));
  for (auto& cell : cells_) {
    cell->SetActive(index < count_);
    if (Object* guest = cell->Parent()->FindOptional(cell->Name() + " guest"))
      guest->SetActive(index >= count_);
    if (index < count_) ShowCell_(*cell, static_cast<size_t>(index++));
  }
  last_->object()->SetActive(curPage != 0);
  next_->object()->SetActive(curPage != maxPage);
}
