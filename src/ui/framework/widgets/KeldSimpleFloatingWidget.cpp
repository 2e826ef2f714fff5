#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/scene/Tween.h"

namespace KeldSea {

static const char* const Res = "Prefab/KeldSeaMod/UI/Common/ShadowNoteWidget";  // its canvas order is UpTop
static const MadeFrom<KeldSimpleFloatingWidget> madeKeldSimpleFloatingWidget{Res};

KeldSimpleFloatingWidget* KeldSimpleFloatingWidget::CreatMe(const std::string& Info, SimpleCallback cb) {
  auto* hint = StagioUtils::CreateObjBinding<KeldSimpleFloatingWidget>(Res);
  hint->KillCb = std::move(cb);
  hint->Show(Info);
  return hint;
}

void KeldSimpleFloatingWidget::Show(const std::string& Info) {
  txt_Info->SetText(Info);
  ShowMaterial_(Info);
  Vector2 up = body->Pos() + Vector2{0, 100};
  Tween::Sequence(object())
      .Wait(0.3f)
      .Then(Tween::Move(body.Get(), up, 0.5f))
      .Then(Tween::Alpha(object(), 0, 0.3f))
      .Call({this, &KeldSimpleFloatingWidget::End});
}

// A gain or a cost shows the thing itself; of a gain a handful flies to its place in the head bar.
void KeldSimpleFloatingWidget::ShowMaterial_(const std::string& info) {
  for (auto& [id, material] : KeldConfig::KXMatesCfg) {
    const std::string name = " " + material.Str("name") + " ";
    const bool isGain = info.starts_with("获得" + name);
    if (!isGain && !info.starts_with("消耗" + name)) continue;
    const std::string picture = Icons::Mates + material.Str("icon");
    icon_->object()->SetActive(true);
    icon_->SetSprite(picture);
    const Object* store = stores_->FindOptional(id);
    handful_->SetPos((store ? store : stores_->Find("Bag"))->Pos());
    handful_->SetActive(isGain);
    for (Object* one : handful_->Children()) one->Find<Image>("")->SetSprite(picture);
    return;
  }
}

void KeldSimpleFloatingWidget::End() {
  KillSelf();
  KillCb();
}

}  // namespace KeldSea
