#include "firstmode/port/PortBuildBase.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/GameMain.h"
#include "core/tLog.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/panels/SaveLoadPanels.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/college/CollegeInDoor.h"
#include "firstmode/port/market/MarketInDoor.h"
#include "firstmode/port/offices/OfficeIndoor.h"
#include "firstmode/port/offices/TransferIndoor.h"
#include "firstmode/port/tavern/PubInDoor.h"
#include "firstmode/port/wharf/WharfIndoor.h"
#include "firstmode/port/workshop/WorkshopIndor.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"

static const MadeFrom<BuildIcon> madeBuildIcon{BuildIcon::ResPath};
static const MadeFrom<PortBuildBase> madePortBuildBase{"Prefab/Port/Seaport/Builds/Builds_wld/Wharf"};

const Dic<std::string, std::string> PortBuildBase::BuildResDic = {
    {Wharf, "Wharf"},       {Market, "Market"},   {Pub, "Pub"},
    {Transfer, "Transfer"}, {College, "College"}, {Workshop, "Workshop"},
    {Gov, "Gov"},           {Palace, "Palace"},   {Save, "Save"}};
const Dic<std::string, std::string> PortBuildBase::BuildTagDic = [] {
  auto spots = BuildResDic;
  for (auto& [id, name] : spots) name += "Spot";
  return spots;
}();

BuildIcon* BuildIcon::CreatMe(Object* parent, const std::string& icon) {
  auto* sign = CreateAtSpot<BuildIcon>(parent);
  sign->icon = icon;
  sign->picture_->SetSprite(IconPath + icon + "Icon");
  return sign;
}

PortBuildBase* PortBuildBase::CreateMe(const std::string& id, Object* spot) {
  tLog::Log(id);
  if (Object* vacant = spot->FindOptional("Vacant")) vacant->SetActive(false);
  auto* building = StagioUtils::CreateObjBinding<PortBuildBase>(ResPath + BuildResDic.Get(id), spot);
  building->SetPos(spot->Pos());
  building->BuildId = id;
  building->InitComponent_();
  BuildInLocalStyle(*building->object());
  return building;
}

void PortBuildBase::CreatEmptyBuild(const std::string& name, Object* parent) {
  BuildInLocalStyle(*StagioUtils::CreateObj(ResPath + name, parent));
}

// Below "body/Houses" each child is named after the kind of house that it shows. The town's tag names its
// land.
void PortBuildBase::BuildInLocalStyle(const Object& building) {
  const Object* town = &building;
  while (town->Parent()) town = town->Parent();
  const std::string& land = town->Tag();
  for (Object* house : building.Find("body/Houses")->Children())
    for (Picture* picture : house->GetAllBelow<Picture>())
      picture->SetSprite(Icons::Building + land + "/" + house->Name());
}

void PortBuildBase::InitComponent_() {
  Btn->SetClick({this, &PortBuildBase::OnClick});
  Object* spot = object()->FindOptional("Icon");
  if (!spot) return;
  Icon = BuildIcon::CreatMe(spot, BuildResDic.Get(BuildId));
  TaskHint = StagioUtils::CreateObj(TaskHintPath, Icon->GetTipsPos());
}

void PortBuildBase::OnClick() {
  tLog::Log("建筑被点击了！");
  CheckClick();
}

bool PortBuildBase::CheckNation() {
  const std::string& nation = Global::portMain->PortData->nation;
  return nation == GameConfig::NationNon || MyFleetData().NationFriend.Get(nation) >= -3000;
}

void PortBuildBase::CheckClick() {
  tLog::Log(BuildId);
  PortMain& town = *Global::portMain;
  if (!CheckNation() && std::ranges::count(NationFriendBuilds, BuildId)) {
    town.OnTalk();
    QuestDialog::CreateMe(LackNationFriendTalk, true, {&town, &PortMain::OnTalkEnd});
    return;
  }
  Open_(town.PortData);
  town.EnterBuilding();
  Global::Main->GameEvent->EnterBuilding(town.PortData->PortID, BuildId);
}

void PortBuildBase::Open_(const Shared<PortData>& port) const {
  if (BuildId == Wharf)
    WharfIndoor::CreateMe();
  else if (BuildId == Market)
    MarketInDoor::CreateMe(port);
  else if (BuildId == Save)
    UIManager::CreatePanel<NPCSaveLoadPanel>()->Init_({Global::portMain.Get(), &PortMain::ExitBuilding});
  else if (BuildId == Pub)
    PubInDoor::CreateMe(*port);
  else if (BuildId == Transfer)
    TransferIndoor::CreatMe({Global::portMain.Get(), &PortMain::ExitBuilding});
  else if (BuildId == College)
    CollegeInDoor::CreateMe();
  else if (BuildId == Workshop)
    WorkshopIndor::CreateMe();
  else if (BuildId == Gov)
    GovIndoor::CreateMe();
  else if (BuildId == Palace)
    PalaceIndoor::CreateMe(port->PortID);
  else
    tLog::LogError("建筑物ID错误" + BuildId);
}
