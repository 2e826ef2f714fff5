#include "game/landexplore/scene/LandEventTextWidget.h"

#include "config/KeldConfig.h"
#include "game/landexplore/LandExploreTools.h"

namespace KeldSea {

static const char* const EventBannerRes = "Prefab/KeldSeaMod/SFX/LandEventSfx";
static const MadeFrom<LandEventTextWidget> eventBannerMade{EventBannerRes};

LandEventTextWidget* LandEventTextWidget::CreateMe(Object* parent, const std::string& type,
                                                   const std::string& eventId, SimpleCallback endCb) {
  constexpr float seconds = 2;
  auto* me = CreateObjBinding<LandEventTextWidget>(EventBannerRes, parent);
  const std::string& kind = LandExploreTools::GetEvent(type, eventId).Str("etype");
  if (kind == KeldConfig::EventBattle)
    me->Show_("遭遇敌人", "yellow");
  else if (kind == KeldConfig::EventBoss)
    me->Show_("BOSS来袭", "red");
  else
    me->Show_("遭遇事件", "blue");
  SimpleCallback over{me, [me, endCb] {
                        me->KillSelf();
                        endCb();
                      }};
  me->DelayDo(over, seconds);
  return me;
}

void LandEventTextWidget::Show_(const char* words, const char* cloth) {
  EventText->SetText(words);
  EventBG->SetSprite(std::string("Sprite/KeldSea/LandExplore/LandUI/") + cloth);
}

}  // namespace KeldSea
