#include "ui/sailor/KeldConvertSelectWidget.h"

#include <algorithm>

#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"

namespace KeldSea {

static const char* const Rares[] = {"B", "A", "S", "SS"};
static const MadeFrom<KeldConvertSelectWidget> madeKeldConvertSelectWidget{KeldConvertSelectWidget::Res};

KeldConvertSelectWidget* KeldConvertSelectWidget::CreatMe(Object* parent, const std::string& selection) {
  auto* board = StagioUtils::CreateObjBinding<KeldConvertSelectWidget>(Res, parent);
  board->Selection = Split(selection, ',');
  board->btn_Mask->SetClick({board, &KeldConvertSelectWidget::Kill});
  for (std::string rare : Rares)
    board->buttons_->Find<Button>(rare)->SetClick({board, [board, rare] { board->OnButtonClick(rare); }});
  board->ShowSelects();
  return board;
}

void KeldConvertSelectWidget::ShowSelects() {
  for (std::string rare : Rares)
    buttons_->Find(rare + "/onclick")
        ->SetActive(std::find(Selection.begin(), Selection.end(), rare) != Selection.end());
}

void KeldConvertSelectWidget::OnButtonClick(const std::string& rare) {
  if (!std::erase(Selection, rare)) Selection.push_back(rare);
  ShowSelects();
  std::string text;
  for (size_t i = 0; i < Selection.size(); ++i) text += (i ? "," : "") + Selection[i];
  SelecetionChange(text);
}

void KeldConvertSelectWidget::Kill() {
  KillSelf();
  QuitCb();
}

}  // namespace KeldSea
