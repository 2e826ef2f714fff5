/*
 * Writes the values it is given into two small sheets and keeps no copy of the numbers. Both are
 * made through CreatMe, which for ReputationInfo also wires the cancel button and hides the
 * target. SetNavTarget shows the target again, and OnCancelNavClick reports the cancelling and
 * hides it.
 */
#include "firstmode/screens/explore/ShippingInfo.h"

#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"

static const MadeFrom<ShippingInfo> madeShippingInfo{ShippingInfo::ResPath};
static const MadeFrom<ReputationInfo> madeReputationInfo{ReputationInfo::ResPath};

ShippingInfo* ShippingInfo::CreatMe(Object* father) {
  return StagioUtils::CreateObjBinding<ShippingInfo>(ResPath, father);
}

void ShippingInfo::ShowTripDay(int days) {
  txt_TripDays->SetText(ToText(days));
}

void ShippingInfo::SetTimeTag(bool isRunning) {
  img_TimeSta->SetSprite(isRunning ? "Sprite/UI/MainPanel/play" : "Sprite/UI/MainPanel/Suspend");
}

void ShippingInfo::ShowWind(int windSpeed, Vector2 dir) {
  // Wind needs both a speed and a direction, since a zero vector has no angle. Otherwise a dot
  // replaces the arrow.
  const bool blows = windSpeed != 0 && !(dir == Vector2{});
  txt_WindSpeed->SetText(ToText(windSpeed));
  img_WindDir->SetSprite(blows ? "Sprite/UI/MainPanel/WindDirection" : "Sprite/UI/MainPanel/WhiteDot");
  // The angle is measured from straight up, and dir.x gives it its side: at 90 degrees, (1, 0)
  // turns the arrow by -90 and (-1, 0) by 90.
  if (blows) img_WindDir->object()->SetLocalTurn(Utils::AngleBetween({0, 1}, dir) * (dir.x > 0 ? -1 : 1));
}

ReputationInfo* ReputationInfo::CreatMe(Object* father) {
  auto* info = StagioUtils::CreateObjBinding<ReputationInfo>(ResPath, father);
  info->btn_Cancel->SetClick({info, &ReputationInfo::OnCancelNavClick});
  info->ShowTarget_(false);
  return info;
}

void ReputationInfo::Show(int advanceRepu, int battleRepu) {
  // The total is summed here, so it cannot disagree with its two parts.
  txt_TotalRepu->SetText(ToText(advanceRepu + battleRepu));
  txt_AdvanceRepu->SetText(ToText(advanceRepu));
  txt_BattleRepu->SetText(ToText(battleRepu));
}

void ReputationInfo::SetNavTarget(const std::string& port, SimpleCallback onCancel) {
  txt_targetPort->SetText(port);
  // A new target replaces the former callback without calling it.
  OnCancelNavigation = std::move(onCancel);
  ShowTarget_(true);
}

void ReputationInfo::OnCancelNavClick() {
  OnCancelNavigation();
  ShowTarget_(false);
}

void ReputationInfo::ShowTarget_(bool isBound) {
  for (Object* part : {&*targetGround_, txt_targetPort->object(), btn_Cancel->object()})
    part->SetActive(isBound);
}
