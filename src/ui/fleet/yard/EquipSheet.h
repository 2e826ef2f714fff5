// All that is said of one piece of equipment: card, which places it fits, description and up to four figures.
// It goes on an object that looks like `equip-sheet`.
#pragma once

#include "config/KeldConfig.h"
#include "config/Table.h"
#include "game/fleet/KeldEquipData.h"
#include "ui/fleet/KeldEquiIcon.h"

namespace KeldSea {

class EquipSheet : public ViewObjBase {
 public:
  void SetData(const Shared<KeldEquipData>& piece) {
    EquipData = piece;
    EquiIcon->SetEquipData(piece);
    txt_Kind_->SetText(KeldConfig::SlotName.Get(piece->Type));
    txt_Info->SetText(piece->Cfg->Str("e_info"));
    KeldEquiIcon::ShowInfos(EquipInfos.Get(), *piece);
  }

  Shared<KeldEquipData> EquipData;

 protected:
  void Init() override {
    EquiIcon = KeldEquiIcon::CreatMe(iconSpot_.Get());
    EquiIcon->ShowNameRank();
    iconSpot_->GetOrAdd<AlphaGroup>()->SetTouchable(false);  // it is only looked at
  }

 private:
  Ref<KeldEquiIcon> EquiIcon;
  Child<Object> iconSpot_{this, "IconSpot"}, EquipInfos{this, "Infos"};
  Child<Text> txt_Kind_{this, "Kind"}, txt_Info{this, "Intro"};
};

}  // namespace KeldSea
