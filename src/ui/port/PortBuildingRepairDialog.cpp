#include "ui/port/PortBuildingRepairDialog.h"

#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

struct RepairTalks {
  const char *cannot, *underWay, *done;
};
static RepairTalks RepairTalksOf(const std::string& id) {
  if (id == PortBuildingCfg::BuildingPub) return {"fnchat41", "fnchat39", "fnchat40"};
  if (id == PortBuildingCfg::BuildingShipyard) return {"fnchat116", "fnchat51", "fnchat53"};
  if (id == PortBuildingCfg::BuildingCollege) return {"fnchat82", "fnchat79", "fnchat80"};
  return {"fnchat170", "fnchat170", "fnchat170"};  // nobody is there
}

PortBuildingRepairDialog* PortBuildingRepairDialog::CreatMe(Object* parent,
                                                            const Shared<BuildingDataBase>& data,
                                                            SimpleCallback exitcb) {
  auto* dialog = Make_<PortBuildingRepairDialog>("PortBuildingRepairDialog", parent, std::move(exitcb));
  dialog->BuildingData = data;
  dialog->ShowTalk();
  return dialog;
}

void PortBuildingRepairDialog::ShowTalk() {
  const std::string& id = BuildingData->ID;
  RepairTalks talks = RepairTalksOf(id);
  if (BuildingData->CheckIsBuilding() && BuildingData->CheckBuildComplete())
    return Say_(talks.done, {this, &PortBuildingRepairDialog::CompleteRepair});
  if (BuildingData->CheckIsBuilding()) return SayAndQuit_(talks.underWay);
  auto talk = KeldGameUtils::GetKXNpcTalk(talks.cannot);
  if (KeldBuildingCalculator::CheckBuildingUnlock(KeldPortMain::me->portData->PortId, id))
    talk = talk.GetMessageFormat({KeldBuildingCalculator::CommandUnlcokBuildingLv(id)});
  SayAndQuit_(talk);
}

void PortBuildingRepairDialog::CompleteRepair() {
  CompleteCb();
  Quit();
}

}  // namespace KeldSea
