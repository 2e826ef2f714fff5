// What a governor tells of his port and a king of his nation, at the conversation box's spot. The cards show
// and pass presses on.
#pragma once

#include "firstmode/frame/SmallWidgets.h"

class PortData;

class PortInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Government/PortInfoWidget";
  static PortInfoWidget* CreatMe(Object* father) { return CreateAtSpot<PortInfoWidget>(father); }
  using ViewObjBase::Init;
  void Init(const PortData& port, SimpleCallback onCancel, SimpleCallback onAttack, SimpleCallback onInvest);
  void Show(const PortData& port);

 private:
  Child<Text> txt_Portname{this, "MessageArea/PortNameData"},
      txt_Nation{this, "MessageArea/AffiliatedForcesData"},
      txt_ProductName{this, "MessageArea/PortOutputData"};
  Child<Object> yields_{this, "PortOutputInfo"};
  Child<Button> btnCancel{this, "CancelButton"}, btnAttack{this, "OccupyButton"},
      btnInvest{this, "PortInvestmentButton"};
};

class NationInfoWidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/Government/NationInfoWidget";
  static NationInfoWidget* CreatMe(Object* father) { return CreateAtSpot<NationInfoWidget>(father); }
  using ViewObjBase::Init;
  void Init(const PortData& port, SimpleCallback onCancel, SimpleCallback onJoin);
  void Show(const PortData& port);

 private:
  void CountPorts_(const std::string& nation);

  Child<Text> txt_NationName{this, "Title"}, txt_NatinoInfo{this, "CountryIntroduction"},
      txt_Friend{this, "ContributionDegreeData"}, txt_InvertC{this, "PortOutputInfo/InvestmentPortNumData"},
      txt_PortC{this, "PortOutputInfo/AlliancesNumData"};
  Child<Image> banner_{this, "Banner"};
  Child<Object> PortInfoFather{this, "PortOutputInfo"};
  Child<Button> btnCancel{this, "CancelButton"}, btnJoin{this, "PortInvestmentButton"};
};
