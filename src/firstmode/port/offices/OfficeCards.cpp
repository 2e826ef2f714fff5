#include "firstmode/port/offices/OfficeCards.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"

static const MadeFrom<PortInfoWidget> madePortInfoWidget{PortInfoWidget::ResPath};
static const MadeFrom<NationInfoWidget> madeNationInfoWidget{NationInfoWidget::ResPath};

void PortInfoWidget::Init(const PortData& port, SimpleCallback onCancel, SimpleCallback onAttack,
                          SimpleCallback onInvest) {
  btnCancel->SetClick(std::move(onCancel));
  btnCancel->OnClick({this, &PortInfoWidget::KillSelf});
  btnAttack->SetClick(std::move(onAttack));
  btnInvest->SetClick(std::move(onInvest));
  Show(port);
}

void PortInfoWidget::Show(const PortData& port) {
  const FleetData& fleet = MyFleetData();
  const Row& row = GameConfig::PortCfg[port.PortID];
  if (std::ranges::count(fleet.InvestPorts, port.PortID)) {
    btnInvest->SetInteractable(false);
    btnInvest->SetLabel("已投资");
  }
  txt_Portname->SetText(row.Str("name"));
  txt_Nation->SetText(GameConfig::NationDic.Get(port.nation));
  txt_ProductName->SetText("无");
  int k = 0;
  for (const char* nation :
       {GameConfig::NationIce, GameConfig::NationJpn, GameConfig::NationGod, GameConfig::NationFre}) {
    const auto yield = Split(row.Str("repay" + ToText(++k)), ',');
    const bool isMine = nation == fleet.Nation;
    yields_->Find<Image>("MaterialIcon0" + ToText(k))->SetSprite(Icons::Material + yield.at(0));
    yields_->Find<Text>("MaterialNum0" + ToText(k))
        ->SetText(isMine ? GameUtils::GetColorStr(yield.at(1), GameConfig::PositiveCol) : yield.at(1));
    if (isMine) txt_ProductName->SetText(GameConfig::MateCfg[yield[0]].Str("name"));
  }
}

void NationInfoWidget::Init(const PortData& port, SimpleCallback onCancel, SimpleCallback onJoin) {
  btnCancel->SetClick(std::move(onCancel));
  btnCancel->OnClick({this, &NationInfoWidget::KillSelf});
  btnJoin->SetClick(std::move(onJoin));
  CountPorts_(port.nation);
  Show(port);
}

void NationInfoWidget::CountPorts_(const std::string& nation) {
  Dic<std::string, int> AreaPorts;
  int PortC = 0;
  for (auto& [seaId, sea] : Global::GameWorldData->WorldMapDic) {
    int ports = 0;
    for (auto& [id, port] : sea->AreaPorts) ports += port->nation == nation;
    AreaPorts[GameConfig::MapCfg[seaId].Str("area")] += ports;
    PortC += ports;
  }
  txt_PortC->SetText(ToText(PortC));
  for (auto& [area, count] : AreaPorts)
    PortInfoFather->Find<Text>("MaterialNum" + area)->SetText(ToText(count));
}

void NationInfoWidget::Show(const PortData& port) {
  const FleetData& fleet = MyFleetData();
  const int friendship = fleet.NationFriend.Get(port.nation);
  banner_->SetSprite(Icons::Banner + port.nation);
  txt_NationName->SetText(GameConfig::NationDic.Get(port.nation));
  txt_NatinoInfo->SetText(GameConfig::CountryCfg.Cell(port.nation, "info"));
  txt_Friend->SetText(ToText(friendship));
  txt_InvertC->object()->SetActive(fleet.Nation == port.nation);
  txt_InvertC->SetText(ToText(CountOf(fleet.InvestPorts)));
  btnJoin->SetLabel(friendship < 0 ? "和解" : "加入势力");
}
