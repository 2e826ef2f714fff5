#include "firstmode/sea/SeaMonster.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/contact/Collider.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/world/GameEventManager.h"

SeaMonsterView* SeaMonsterView::CreateMe(const MapMonsterData& data) {
  static const Dic<std::string, std::string> ResDic{{"Oct", "Prefab/Battle/Monsters/Octopus"},
                                                    {"Hyd", "Prefab/Battle/Monsters/Hydrophis"}};
  auto* view = StagioUtils::CreateObjBinding<SeaMonsterView>(
      ResDic.Get(GameConfig::MonsterCfg[data.Id].Str("maplogoid")));
  view->SetPos(data.Pos);
  return view;
}

void SeaMonsterView::OnTriggerEnter(Collider& other) {
  if (other.object()->Tag() == GameConfig::ObjectTag_MyShip) OnMeetMyShip();
}

SeaMonster::SeaMonster(Shared<MapMonsterData> data)
    : Data(std::move(data)), myView(SeaMonsterView::CreateMe(*Data)) {
  myView->OnMeetMyShip = {this, &SeaMonster::OnCollision};
}

void SeaMonster::OnCollision() {
  if (Global::exploreMain->PutOff({this, &SeaMonster::OnCollision})) return;
  tLog::Log("撞到了海怪，我是：" + Data->Id);
  Data->Killed();
  Global::Main->GameEvent->EnterMonsterBattle(Data->Id, {this, &SeaMonster::OnSucceed}, {});
}
