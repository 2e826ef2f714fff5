#include "ui/map/notices/KeldSeasonReportPanel.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "engine/base/Number.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeason.h"
#include "ui/framework/KeldStrUtils.h"

namespace KeldSea {

static const char* const DateStr = "{0}年{1}月{2}日";
static const char* const StageStr = "第<size=24><color=#FF2A00>{0}</color></size>期";
static const MadeFrom<KeldSeasonReportPanel> madeKeldSeasonReportPanel{
    "Prefab/KeldSeaMod/UI/Common/SeasonReport"};

void KeldSeasonReportPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Quit->SetClick({this, &KeldSeasonReportPanel::OnQuit_});
}

void KeldSeasonReportPanel::SetData(const Season& curSeasonData, const Season& lastSeasonData) {
  CurSeasonData = curSeasonData;
  LastSeasonData = lastSeasonData;
  const Dic<std::string, int>& forces = CurSeasonData->NPCForceDic;
  NationRankLs = forces.Keys();
  std::stable_sort(NationRankLs.begin(), NationRankLs.end(),
                   [&](auto& a, auto& b) { return forces.Get(a) > forces.Get(b); });
  ShowRanks_();
  ShowValue_(*txt_Force, *txt_ForceChange, &KeldSeasonData::ForceValue);
  ShowValue_(*txt_Port, *txt_PortChange, &KeldSeasonData::ForcePort);
  ShowValue_(*txt_Trade, *txt_TradeChange, &KeldSeasonData::TradeCount);
  txt_Date->SetText(Format(DateStr, Split(CurSeasonData->Date, ',')));
  txt_Stage->SetText(Format(StageStr, CurSeasonData->Stage));
}

// There are rows for four nations.
void KeldSeasonReportPanel::ShowRanks_() {
  for (size_t i = 0; i < 4; ++i) {
    Object* row = ranks_->Find("Rank" + ToText(static_cast<int>(i)));
    row->SetActive(i < NationRankLs.size());
    if (i >= NationRankLs.size()) continue;
    const std::string& nation = NationRankLs[i];
    row->Find<Image>("ForceIcon")->SetSprite(Icons::Nation + KeldFactionTools::GetFactoinIcon(nation));
    row->Find<Text>("ForceIcon/ForceName")->SetText(KeldStrUtils::GetNationName(nation));
    row->Find<Text>("ForceNum")->SetText(KeldGameUtils::GetSimpleNumStr(CurSeasonData->NPCForceDic[nation]));
  }
}

void KeldSeasonReportPanel::ShowValue_(Text& now, Text& change, int KeldSeasonData::* value) {
  int current = CurSeasonData.get()->*value;
  now.SetText(KeldGameUtils::GetSimpleNumStr(current));
  change.SetText(
      KeldGameUtils::GetColorChangeNumber(LastSeasonData ? current - LastSeasonData.get()->*value : 0));
}

void KeldSeasonReportPanel::OnQuit_() {
  QuitCb();
  Kill();
}

}  // namespace KeldSea
