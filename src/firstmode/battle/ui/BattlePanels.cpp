#include "firstmode/battle/ui/BattlePanels.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/battle/BattleMain.h"

static const MadeFrom<BattleOpening> madeBattleOpening{"Prefab/UI/Panel/Battle/BattleOpening",
                                                       {BattleBanner::Clip}};
static const MadeFrom<SkillSplash> madeSkillSplash{"Prefab/UI/Panel/Battle/SkillBanner",
                                                   {BattleBanner::Clip}};
static const MadeFrom<BattleHelpPanel> madeBattleHelpPanel{"Prefab/UI/Panel/Battle/HelpPanel"};

void BattleBanner::Run_(SimpleCallback afterwards) {
  Global::battleMain->SetBattlePause(BattlePauser::Banner, true);
  animator_->SetRealTime(true);
  ActionOnAnimEnd(animator_.Get(), Clip, {this, &BattleBanner::OnAnimEnd, std::move(afterwards)}, true);
}

void BattleBanner::OnAnimEnd(SimpleCallback afterwards) {
  Global::battleMain->SetBattlePause(BattlePauser::Banner, false);
  Kill();
  afterwards();
}

void BattleOpening::Init_(const std::string& battleType, SimpleCallback AnimEndCallback) {
  static const Dic<std::string, std::pair<std::string, std::string>> banners{
      {GameConfig::Piratefleet, {"pirateFleet", "海贼来袭"}},
      {GameConfig::Merchantfleet, {"merchantFleet", "进攻商船队"}},
      {GameConfig::Warfleet, {"WarshipFleet", "战舰队"}},
      {GameConfig::Treasurefleet, {"merchantFleet", "宝藏舰队"}},
      {GameConfig::Monster, {"monster", "海怪来袭"}},
      {GameConfig::Floatingfleet, {"pirateFleet", "海贼来袭"}},
      {GameConfig::Knightfleet, {"WarshipFleet", "禁卫舰队"}},
      {GameConfig::Royalfleet, {"WarshipFleet", "警卫舰队"}},
      {GameConfig::Bountyfleet, {"WarshipFleet", "赏金舰队"}},
      {GameConfig::Taskfleet, {"pirateFleet", "海贼来袭"}},
      {GameConfig::TaskMonster, {"monster", "海怪来袭"}}};
  auto* banner = banners.Find(battleType);
  if (!banner) {
    tLog::LogError("战斗初始化类型错误" + battleType);
    return Kill();
  }
  std::string picture = banner->first;
  if (picture == "monster")
    picture += "-" + GameConfig::MonsterCfg[Global::battleMain->FleetId].Str("maplogoid");
  picture_->SetSprite(Icons::BattleBanner + picture);
  title_->SetText(banner->second);
  Run_(std::move(AnimEndCallback));
}

void SkillSplash::Init_(const std::string& name, const std::string& iconPath, SimpleCallback cb) {
  name_->SetText(name);
  icon_->SetSprite(iconPath);
  Run_(std::move(cb));
}

void BattleHelpPanel::Init(SimpleCallback exitCb) {
  ExitCb = std::move(exitCb);
  SetSortingOrder(100);
  btn_Left->OnClick({this, [this] { ShowPage_(CurPage - 1); }});
  btn_Right->OnClick({this, [this] { ShowPage_(CurPage + 1); }});
  btn_Exit->OnClick({this, &BattleHelpPanel::OnOkClick});
  ShowPage_(0);
}

void BattleHelpPanel::ShowPage_(int page) {
  CurPage = page;
  HelpImage->SetSprite(SpriteName + ToText(page));
  btn_Left->object()->SetActive(page > 0);
  btn_Right->object()->SetActive(page + 1 < PageCount);
}

void BattleHelpPanel::OnOkClick() {
  Kill(ExitCb);
}
