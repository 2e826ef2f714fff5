#include "config/LandTroopFormSave.h"

#include "config/LandTroopFormData.h"
#include "core/tLog.h"

namespace KeldSea {

void LandTroopFormSave::Start() {
  LandTroopFormData forms;
  forms.GenerateTroopFormDic(object());
  forms.SaveToJson();
  tLog::Log("成功", "", 3);
}

}  // namespace KeldSea
