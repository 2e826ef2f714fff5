#include "ui/sailor/KeldSailorImageWidget.h"

#include "core/views/StagioUtils.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/PortIndoor/LeaderImage";
static const char* const IconBGPath = "Sprite/KeldSea/UI/Icon/Icon_Quality/";
static const char* const IconPath = "Sprite/KeldSea/UI/Icon/Icon_Roles/";
static const char* const StarAPath = "Sprite/KeldSea/UI/Common/starA";  // lit
static const char* const StarBPath = "Sprite/KeldSea/UI/Common/starB";
static const MadeFrom<KeldSailorImageWidget> made{Res};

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
  bg_->SetSprite(IconBGPath + sailor->cfg.rare);
  body_->SetSprite(IconPath + sailor->cfg.icon);
  ShowStar(sailor->star, sailor->MaxStar);
}

void KeldSailorImageWidget::ShowStar(int lit, int count) {
  for (int i = 0; i < stars_->ChildCount(); ++i) {
    Object* star = stars_->Child(i);
    star->SetActive(i < count);
    star->Get<Image>()->SetSprite(i < lit ? StarAPath : StarBPath);
  }
}

void KeldSailorImageWidget::SetClickCallback(SimpleCallback cb) {
  SetClickable(true);
  ClickCb = std::move(cb);
}

}  // namespace KeldSea
