#include "ui/port/PortMineManageDialog.h"

#include "engine/base/Number.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

PortMineManageDialog* PortMineManageDialog::CreatMe(Object* parent, const std::string& mineType,
                                                    const std::string& mineClass, SimpleCallback exitcb) {
  auto* dialog = Make_<PortMineManageDialog>("PortMineManageDialog", parent, std::move(exitcb));
  auto bright = [](const std::string& text) { return KeldGameUtils::GetColorStr(text, "FDCC25"); };
  bool isMine = KeldPortMain::me->portData->Nation == KeldForceData::Me->Nation;
  dialog->npcChat = KeldUIManager::CreatNpcChat(
      KeldGameUtils::GetKXNpcTalk(isMine ? "fnchat29" : "fnchat28")
          .GetMessageFormat({bright(KeldStrUtils::GetMineTypeStr(mineType)),
                             bright(ToText(KeldBuildingCalculator::GetMineProduct(mineClass, mineType))),
                             "5分钟"}),
      {dialog, [dialog] {
         dialog->KillSelf();
         dialog->QuitCb();
       }});
  return dialog;
}

}  // namespace KeldSea
