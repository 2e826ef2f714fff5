#include "ui/sailor/KeldSailorImageWidget.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const MadeFrom<KeldSailorImageWidget> madeKeldSailorImageWidget{KeldSailorImageWidget::Res};

KeldSailorImageWidget* KeldSailorImageWidget::CreatMe(Object* parent, const std::string& capId) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSailorImageWidget>(Res, parent);
  widget->Show(capId);
  return widget;
}

KeldSailorImageWidget* KeldSailorImageWidget::CreatMe(Object* parent, const Sailor& sailor) {
  auto* widget = StagioUtils::CreateObjBinding<KeldSailorImageWidget>(Res, parent);
  widget->Show(sailor);
  return widget;
}

void KeldSailorImageWidget::Init() {
  btn_->SetClick({this, &KeldSailorImageWidget::OnClick});
  SetClickable(false);
}

// Else touches reach what holds it.
void KeldSailorImageWidget::SetClickable(bool on) {
  object()->GetOrAdd<AlphaGroup>()->SetTouchable(on);
}

void KeldSailorImageWidget::Show(const std::string& capId) {
  Show(capId.empty() ? nullptr : KeldPlayerGameData::Me->GetMySailorData(capId));
}

void KeldSailorImageWidget::Show(const Sailor& sailor) {
  role_->SetActive(sailor != nullptr);
  empty_->SetActive(!sailor);
  if (!sailor) return;
  bg_->SetSprite(Icons::Quality + sailor->cfg.rare);
  body_->SetSprite(Icons::Roles + sailor->cfg.icon);
  ShowStar(sailor->star, sailor->MaxStar);
}

void KeldSailorImageWidget::ShowStar(int lit, int count) {
  for (int i = 0; i < stars_->ChildCount(); ++i) {
    Object* star = stars_->Child(i);
    star->SetActive(i < count);
    star->Find<Image>("")->SetSprite(i < lit ? Icons::StarA : Icons::StarB);
  }
}

void KeldSailorImageWidget::SetClickCallback(SimpleCallback cb) {
  SetClickable(true);
  ClickCb = std::move(cb);
}

}  // namespace KeldSea
