#include "battle/sea/ui/KeldBattleHelpPanel.h"

#include "engine/base/Number.h"

namespace KeldSea {

static const MadeFrom<KeldBattleHelpPanel> madeKeldBattleHelpPanel{
    "Prefab/KeldSeaMod/UI/Panel/Battle/HelpPanel"};

void KeldBattleHelpPanel::Init(SimpleCallback exitCb) {
  ExitCb_ = std::move(exitCb);
  SetSortingOrder(UIOrderLayer::Top);
  btn_Left_->OnClick({this, &KeldBattleHelpPanel::Turn_, -1});
  btn_Right_->OnClick({this, &KeldBattleHelpPanel::Turn_, 1});
  btn_Exit_->OnClick({this, &KeldBattleHelpPanel::OnExit_});
  Turn_(0);
}

void KeldBattleHelpPanel::Turn_(int pages) {
  CurPage += pages;
  HelpImage_->SetSprite("Sprite/UI/HelpAtlas/help_battle" + ToText(CurPage));
  btn_Left_->object()->SetActive(CurPage > 0);
  btn_Right_->object()->SetActive(CurPage < PageCount - 1);
}

void KeldBattleHelpPanel::OnExit_() {
  ExitCb_();
  Kill();
}

}  // namespace KeldSea
