#include "ui/sailor/GetRoleScreenSfx.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"

namespace KeldSea {

static const MadeFrom<GetRoleScreenSfx> madeScreenSfx{"Prefab/KeldSeaMod/UI/DrawSailor/GetSalilorPanel",
                                                      {GetRoleScreenSfx::Anim_Main}};

void GetRoleScreenSfx::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  Anim->Play(Anim_Main);
  ActionOnAnimEnd(Anim.Get(), Anim_Main, {this, [this] { Kill(); }});
}

void GetRoleScreenSfx::SetSailor(const std::string& id) {
  const Row& sailor = KeldConfig::KXSailorCfg[id];
  txt_Info->SetText("“" + sailor.Str("info") + "”");
  img_Sailor->SetSprite(Icons::Busts + sailor.Str("icon"));
}

}  // namespace KeldSea
