// The government and the palace: rooms whose master may speak first when the player enters, to offer a
// reconciliation or to confer a title.
#pragma once

#include "core/values/NpcTalkStruct.h"
#include "firstmode/port/IndoorBase.h"

class OfficeIndoor : public IndoorBase {
 public:
  // Each answers whether it has begun a talk.
  bool CheckMakeFriend();
  bool CheckFleetTitle();

 protected:
  virtual void OfferReconciliation_() = 0;
  virtual const char* GetTitleTalk() const = 0;

 private:
  static void OnTalkEnd(int targetTitle);
};

class GovIndoor : public OfficeIndoor {
 public:
  static constexpr const char* ResPath = "Prefab/Port/PortIndoor/GovernmentIndoor";
  static GovIndoor* CreateMe();
  void OnGovernorClick();
  void OnGuardClick();

 private:
  void OfferReconciliation_() override;
  const char* GetTitleTalk() const override { return "25067"; }
  void Update() override { doze_->SetActive(IsGuardAsleep_()); }
  std::string GetRandomNpcTalk_(const Speaker& speaker) override;
  bool IsGuardAsleep_() const;

  Child<Object> GovernorT{this, "body/Role1"}, GuardT{this, "body/Role2"}, doze_{this, "body/Role2/Doze"};
  Child<Button> btnGovernor{this, "body/UI/GovernorButton"}, btnGuard{this, "body/UI/GuardButton "};
};

class PalaceIndoor : public OfficeIndoor {
 public:
  static constexpr const char *ResPath = "Prefab/Port/PortIndoor/PalaceIndoor", *MinisterId = "indoornpc5";
  static PalaceIndoor* CreateMe(const std::string& portId);
  void OnKingClick();
  void OnGovernorClick();  // the minister

 private:
  void InitObj_(const std::string& portId);
  static InDoorNpc* Place_(Object& pos, const std::string& id, SimpleCallback onClick);
  void OfferReconciliation_() override;
  const char* GetTitleTalk() const override { return "25097"; }
  std::string GetRandomNpcTalk_(const Speaker& speaker) override;

  Child<Object> KingPos{this, "body/RolePos0"}, MinisterPos{this, "body/RolePos1"},
      MaidPos{this, "body/RolePos2"};
  NpcTalkStruct king_;  // his name and face
};
