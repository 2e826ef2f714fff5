#include "ui/fleet/KeldEquiIcon.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldEquipData.h"
#include "game/fleet/KeldEquipTools.h"

namespace KeldSea {

static const MadeFrom<KeldEquiIcon> madeKeldEquiIcon{KeldEquiIcon::ResPath};

KeldEquiIcon* KeldEquiIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldEquiIcon>(ResPath, parent);
}

void KeldEquiIcon::Init() {
  btn_Main->SetClick({this, &KeldEquiIcon::OnClick_});
}

void KeldEquiIcon::SetEquipData(const Equip& equip) {
  EquipData = equip;
  Show();
}

void KeldEquiIcon::Show() {
  const Row& cfg = KeldConfig::EquipCfg[EquipData->Id];
  txt_Name->SetText(cfg.Str("e_name"));
  const std::string& rank = cfg.Str("e_rank");
  txt_Rank->SetText(rank);
  txt_Rank->SetColor(StagioUtils::ParseColor(KeldConfig::RankColorDic.Get(rank)));
  img_Icon->SetSprite(Icons::Equip + cfg.Str("icon"));
}

void KeldEquiIcon::ShowNameRank() {
  go_Name->SetActive(true);
  ShowRank();
}

void KeldEquiIcon::ShowInfos(const Object* rows, const KeldEquipData& piece) {
  auto lines = KeldEquipTools::GetEuipInfos(piece);
  for (size_t i = 0; i < 4; ++i) {
    Object* row = rows->Find("List" + ToText(static_cast<int>(i) + 1));
    row->SetActive(i < lines.size());
    if (i >= lines.size()) continue;
    auto parts = Split(lines[i], ',');
    row->Find<Text>("")->SetText(parts[0]);
    row->Find<Text>("Text")->SetText(parts[1]);
  }
}

}  // namespace KeldSea
