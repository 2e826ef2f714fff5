#include "battle/sea/ui/PortBattleRewardPanel.h"

#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "game/faction/KeldFactinOperation.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/KeldRewardItem.h"

namespace KeldSea {

static const MadeFrom<PortBattleRewardPanel> madePortBattleRewardPanel{
    "Prefab/KeldSeaMod/UI/FleetBattle/PiratePointComplete"};

bool KeldFactinOperation::ShowReward(const std::string& info, const Dic<std::string, int>& mats,
                                     SimpleCallback closed, const std::string& ending) {
  auto* panel = KeldUIManager::CreatePanel<PortBattleRewardPanel>();
  if (!panel) return false;
  panel->Init(info, mats, std::move(closed));
  panel->ShowEnding(ending);
  return true;
}

void PortBattleRewardPanel::Init() {
  SetSortingOrder(UIOrderLayer::Top);
  mask_->OnClick({this, &PortBattleRewardPanel::OnClose});
}

void PortBattleRewardPanel::Init(const std::string& info, const Dic<std::string, int>& rewards,
                                 SimpleCallback closeCb) {
  CloseCallback = std::move(closeCb);
  txt_Success_->SetText(info);
  for (auto& [mat, count] : rewards) KeldRewardItem::CreatMe(MatsFather_.Get(), mat, count);
}

void PortBattleRewardPanel::ShowEnding(const std::string& ending) {
  scene_->SetSprite(KeldMonsterMgr::PictureOf(ending, "Sprite/KeldSea/Ending/"));
  flag_->SetActive(ending == "taken");
}

void PortBattleRewardPanel::OnClose() {
  Kill();
  CloseCallback();
}

}  // namespace KeldSea
