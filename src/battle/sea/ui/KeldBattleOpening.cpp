#include "battle/sea/ui/KeldBattleOpening.h"

#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Dic.h"
#include "engine/scene/Animator.h"

namespace KeldSea {

static const MadeFrom<KeldBattleOpening> madeKeldBattleOpening{
    "Prefab/KeldSeaMod/UI/Panel/Battle/BattleOpening", {"init"}};

struct Kind {
  const char *picture, *title;
};
static const Dic<std::string, Kind> battleKinds{
    {KeldConfig::Piratefleet, {"pirateFleet", "海贼来袭"}},
    {KeldConfig::StoryMonster, {"monster", "海怪来袭"}},
    {KeldConfig::BattleFleet, {"WarshipFleet", "战舰队"}},
    {KeldConfig::StoryFleet, {"pirateFleet", "神秘舰队"}},
    {KeldConfig::RobFleet, {"pirateFleet", "人道救援"}},
    {KeldConfig::EventMonster, {"monster", "海怪来袭"}},
    {KeldConfig::StormFleet, {"pirateFleet", "神秘舰队"}},
    {KeldConfig::NationFleet, {"WarshipFleet", "战舰队"}},
    {KeldConfig::AITradeFleet, {"merchantFleet", "商船队"}},
};

void KeldBattleOpening::Init(const std::string& battleType, SimpleCallback animEnd) {
  AnimEndCallback = std::move(animEnd);
  auto* kind = battleKinds.Find(battleType);
  auto* anim = object()->Get<Animator>();
  anim->SetRealTime(true);
  // The battle waits for its end, so an unknown kind may only cost the picture.
  if (!ActionOnAnimEnd(anim, "init", {this, &KeldBattleOpening::OnAnimEnd}, true)) return OnAnimEnd();
  if (!kind) return tLog::LogError("战斗初始化类型错误" + battleType);
  BattleTypeImage_->SetSprite(std::string(Icons::BattleBanner) + kind->picture);
  TypeText_->SetText(kind->title);
}

void KeldBattleOpening::ShowMonster(const std::string& kind) {
  BattleTypeImage_->SetSprite(KeldMonsterMgr::PictureOf(kind, Icons::BattleBanner + std::string("monster-")));
}

void KeldBattleOpening::ShowCaptain(const std::string& sailor) {
  captain_->SetSprite(Icons::Roles + sailor);
  captain_->object()->Parent()->SetActive(true);
}

void KeldBattleOpening::OnAnimEnd() {
  Kill();
  AnimEndCallback();
}

}  // namespace KeldSea
