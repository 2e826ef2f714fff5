#include "battle/sea/units/KeldBuffIcon.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<KeldBuffIcon> madeKeldBuffIcon{KeldBuffIcon::Res};

KeldBuffIcon* KeldBuffIcon::CreateMe(Object* host, const std::string& buffIcon) {
  auto* self = StagioUtils::CreateObjBinding<KeldBuffIcon>(Res, host);
  self->Init(buffIcon);
  return self;
}

void KeldBuffIcon::Init(const std::string& buffIcon) {
  myRenderer_->SetSprite(IconPath + buffIcon);
  SetLocalPos(0, 0);
}

}  // namespace KeldSea
