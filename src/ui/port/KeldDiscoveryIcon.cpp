/*
 * Shows one discovery or an empty place. SetData keeps the discovery and redraws; clicks are
 * passed to ClickCb along with it.
 */
#include "ui/port/KeldDiscoveryIcon.h"

#include "core/views/StagioUtils.h"
#include "game/port/KeldDiscoveryData.h"

namespace KeldSea {

static const MadeFrom<KeldDiscoveryIcon> madeKeldDiscoveryIcon{KeldDiscoveryIcon::Res};
static const Color ResearchColor{113 / 255.0f, 110 / 255.0f, 110 / 255.0f, 1}, UnResearchColor{1, 1, 1, 1};

KeldDiscoveryIcon* KeldDiscoveryIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldDiscoveryIcon>(Res, parent);
}

void KeldDiscoveryIcon::Init() {
  // Reads DiscoveryData and ClickCb at the click, so both may be set after Init. An empty place
  // ignores the click.
  btn_Icon->SetClick({this, [this] {
                        if (DiscoveryData) ClickCb(DiscoveryData);
                      }});
}

void KeldDiscoveryIcon::SetData(Discovery discovery) {
  DiscoveryData = std::move(discovery);
  Show();
}

void KeldDiscoveryIcon::Show() {
  bool filled = DiscoveryData != nullptr;
  go_None->SetActive(!filled);
  img_Icon->object()->SetActive(filled);
  // An empty place has to stop here, since the lines below read the discovery. The old sprite
  // stays set but hidden.
  if (!filled) return;
  img_Icon->SetSprite(IconPath + DiscoveryData->Id);
  img_Icon->SetColor(DiscoveryData->CheckUsed() ? ResearchColor : UnResearchColor);
}

}  // namespace KeldSea
