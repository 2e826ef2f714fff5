#include "ui/map/controls/MapTagBtn.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<MapTagBtn> madeMapTagBtn{MapTagBtn::ResPath};

MapTagBtn* MapTagBtn::CreatMe(Object* parent, const std::string& tagId) {
  auto* button = StagioUtils::CreateObjBinding<MapTagBtn>(ResPath, parent);
  button->TagId = tagId;
  button->icon_->SetSprite(Icons::Tag + KeldConfig::KXTagCfg[tagId].Str("icon"));
  button->btn_->OnClick({button, [button] { button->ClickCb(button->TagId); }});
  return button;
}

std::vector<Ref<MapTagBtn>> MapTagBtn::CreateAll(Object* parent, SimpleCallback_String clickCb) {
  std::vector<Ref<MapTagBtn>> buttons;
  for (const std::string& id : KeldConfig::KXTagKeys) {
    buttons.push_back(CreatMe(parent, id));
    buttons.back()->ClickCb = clickCb;
  }
  return buttons;
}

void MapTagBtn::Choose(const std::vector<Ref<MapTagBtn>>& buttons, const std::string& tagId) {
  for (auto& button : buttons) button->SetSelect(button->TagId == tagId);
}

}  // namespace KeldSea
