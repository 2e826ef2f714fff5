#include "ui/framework/widgets/PressHelp.h"

#include "core/tLog.h"
#include "ui/framework/widgets/LongPressWidget.h"
#include "ui/framework/widgets/WidgetHelpInfo.h"

namespace KeldSea {

void PressHelp::Watch(Object* pressed, Object* helpPos, std::vector<Ref<Graphic>> parts) {
  helpPos_ = helpPos;
  parts_ = std::move(parts);
  auto* press = pressed->Add<LongPressWidget>();
  press->PressCb = {this, &PressHelp::Darken};
  press->PressUpCb = {this, &PressHelp::Brighten};
  press->LongPressCb = {this, &PressHelp::ShowHelp};
  press->ExitLongPressCb = {this, &PressHelp::HideHelp};
}

void PressHelp::Darken(Object*) {
  for (const Ref<Graphic>& part : parts_) {
    Color own = part->GetColor();
    colors_.push_back(own);
    part->SetColor({own.r * DarkColor.r, own.g * DarkColor.g, own.b * DarkColor.b, own.a});
  }
}

void PressHelp::Brighten(Object*) {
  for (size_t i = 0; i < colors_.size(); ++i) parts_[i]->SetColor(colors_[i]);
  colors_.clear();
}

void PressHelp::ShowHelp(Object*) {
  tLog::Log("显示提示");
  Vector2 at = helpPos_->Pos();
  widgetHelp_ = WidgetHelpInfo::CreatMe(object(), at.x, at.y, Info);
}

void PressHelp::HideHelp(Object*) {
  tLog::Log("隐藏提示");
  widgetHelp_->KillSelf();
}

}  // namespace KeldSea
