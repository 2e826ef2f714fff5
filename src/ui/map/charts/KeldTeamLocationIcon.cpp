#include "ui/map/charts/KeldTeamLocationIcon.h"

#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"
#include "game/faction/KeldFactionTools.h"

namespace KeldSea {

static const char* const UIRes = "Prefab/KeldSeaMod/UI/Map/TeamLocation";
static const char *const IconRes = Icons::Roles, *const NationRes = Icons::Nation;
static const char* const DefaultIcon = "6037";
static const MadeFrom<KeldTeamLocationIcon> madeKeldTeamLocationIcon{UIRes};

KeldTeamLocationIcon* KeldTeamLocationIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldTeamLocationIcon>(UIRes, parent);
}

void KeldTeamLocationIcon::SetCapShow(const std::string& capid, TeamIconType type) {
  cap_->object()->SetActive(true);
  cap_->SetSprite(IconRes + (capid.empty() ? DefaultIcon : capid));
  SetTeamIconType(type);
}

void KeldTeamLocationIcon::SetFactionShow(const std::string& nation, TeamIconType iconType) {
  nation_->object()->SetActive(true);
  nation_->SetSprite(NationRes + KeldFactionTools::GetFactoinIcon(nation));
  SetTeamIconType(iconType);
}

void KeldTeamLocationIcon::SetTeamIconType(TeamIconType type) {
  for (Object* sign : ts_Type->Children()) sign->SetActive(false);
  const char* name = type == TeamIconType::Explore  ? "Explore"
                     : type == TeamIconType::Trade  ? "Trade"
                     : type == TeamIconType::Battle ? "War"
                                                    : "";
  if (Object* sign = ts_Type->FindOptional(name)) sign->SetActive(true);
  here_->SetActive(type == TeamIconType::Explore);
}

void KeldTeamLocationIcon::SetTimeInfo(bool isShow, const std::string& info) {
  go_Time->SetActive(isShow);
  txt_Time->SetText(info);
}

// Off the face: above it in two rows, then left and right of those, then two rows higher.
void KeldTeamLocationIcon::ScaleClock(float scale, int place) {
  constexpr float Foot = 118;
  constexpr Vector2 Size{150, 44}, Places[] = {{0, 0}, {0, 1}, {-1, 0}, {1, 0}, {-1, 1}, {1, 1}};
  const Vector2 at = Places[place % 6];
  const float row = at.y + static_cast<float>(place / 6 * 2) + 0.5f;
  go_Time->SetLocalScale({scale, scale});
  go_Time->element()->SetAt({at.x * Size.x * scale, Foot + row * Size.y * scale});
}

}  // namespace KeldSea
