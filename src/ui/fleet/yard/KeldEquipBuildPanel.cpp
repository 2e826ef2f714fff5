#include "ui/fleet/yard/KeldEquipBuildPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/port/BuildingDataBase.h"

namespace KeldSea {

static const MadeFrom<KeldEquipBuildPanel> madeKeldEquipBuildPanel{
    "Prefab/KeldSeaMod/UI/Port/Shipyard/KeldEquipBuild"};

void KeldEquipBuildPanel::Init() {
  Open_(DefaultTalk, LackMatTalk);
  EquipInfo = sheet_->Add<EquipSheet>();
  BuildSelect = select_->Add<EquipCards>();
  BuildSelect->SelectCb = {this, &KeldEquipBuildPanel::OnSelect_};
  BuildSelect->Open(PageCap, {this, &KeldEquipBuildPanel::DressCard_});
}

void KeldEquipBuildPanel::InitData(const Shared<BuildingData_Shipyard>& shipyard) {
  BuildingData = shipyard;
  auto pieces = KeldEquipTools::GetCanBuildEquips();
  std::ranges::stable_sort(pieces, {}, [&](const Equip& piece) { return SortValue_(*piece); });
  BuildSelect->ShowAndSelectFirst(std::move(pieces));
}

bool KeldEquipBuildPanel::IsUnlocked_(const KeldEquipData& piece) const {
  return KeldEquipTools::CheckEquipUnlock(piece.Id, *BuildingData);
}

// What can be built, then the lower shipyard level, then cannon, deck gun and armour, then the higher rank.
int KeldEquipBuildPanel::SortValue_(const KeldEquipData& piece) const {
  static const Dic<std::string, int> EquipTypeRank{{"Cannon", 0}, {"DeckSlot", 1}, {"ArmSlot", 2}};
  return (IsUnlocked_(piece) ? 0 : 1000) + piece.Cfg->Int("e_lv") * 100 + EquipTypeRank.Get(piece.Type) * 10 +
         5 - KeldConfig::RankDic.Get(piece.Cfg->Str("e_rank"));
}

void KeldEquipBuildPanel::DressCard_(KeldEquiIcon& card, const KeldEquipData& piece) {
  card.SetLocalScale(0.85f, 0.85f);
  card.ShowNameRank();
  card.SetLock(!IsUnlocked_(piece));
}

void KeldEquipBuildPanel::OnSelect_(const Equip& piece) {
  EquipInfo->SetData(piece);
  if (IsUnlocked_(*piece))
    ShowCosts_(KeldEquipTools::GetEquipBuildMats(piece->Id), piece->Cfg->Int("time"));
  else
    ShowLock_(Format(UnlockStr, piece->Cfg->Str("e_lv")));
}

}  // namespace KeldSea
