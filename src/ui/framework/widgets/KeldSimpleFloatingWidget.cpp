#include "ui/framework/widgets/KeldSimpleFloatingWidget.h"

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
  Vector2 up{body->Pos().x, GetPos().y + 100};
  Tween::Sequence(object())
      .Wait(0.3f)
      .Then(Tween::Move(body.Get(), up, 0.5f))
      .Then(Tween::Alpha(object(), 0, 0.3f))
      .Call({this, &KeldSimpleFloatingWidget::End});
}

void KeldSimpleFloatingWidget::End() {
  KillSelf();
  KillCb();
}

}  // namespace KeldSea
