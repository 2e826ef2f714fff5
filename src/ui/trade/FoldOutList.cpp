#include "ui/trade/FoldOutList.h"

#include "config/IconPaths.h"
#include "engine/scene/Tween.h"
#include "engine/service/Settings.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

// --- A line

void FoldOutLine::Init() {
  btn_Icon->OnClick({this, [this] { IconCallback(); }});
  btn_Detail->OnClick({this, [this] { DetailCallback(); }});
}

void FoldOutLine::BeginWith(bool isDetail) {
  isDetail_ = isDetail;
  btn_Detail->object()->SetActive(isDetail);
}

void FoldOutLine::SetDetailShow(bool isShow) {
  if (std::exchange(isDetail_, isShow) == isShow) return;
  Object* detail = btn_Detail->object();
  float to = isShow ? 1 : 0;
  detail->SetActive(true);
  detail->SetLocalScale({1 - to, 1});
  Tween::Alpha(detail, to, 0.3f);
  Tween::Scale(detail, Vector2{to, 1}, 0.3f).OnEnd({this, [this] {
                                                      btn_Detail->object()->SetActive(isDetail_);
                                                    }});
}

void FoldOutLine::ShowCap_(const std::string& capId, bool isFree) {
  add_->SetActive(capId.empty());
  free_->SetActive(!capId.empty() && isFree);
  progress_->SetActive(false);
  img_Cap->object()->SetActive(!capId.empty());
  if (!capId.empty()) img_Cap->SetSprite(Icons::Roles + capId);
}

void FoldOutLine::ShowTime_(const std::string& text, float share) {
  progress_->SetActive(true);
  txt_Time->SetText(text);
  img_Fill->SetFill(share);
}

// --- The list

void FoldOutList::Init() {
  UIDeepth = Settings::GetInt(deepthKey_) == 1 ? 1 : 0;
  btn_Click->OnClick({this, &FoldOutList::OnIconClick_});
  btn_Return->OnClick({this, [this] { SwitchUIShow(1); }});
  ShowUIDeepth_();
}

void FoldOutList::RefreshInfo() {
  if (!object()->Visible()) return;
  RefreshSum_();
  RefreshLines_();
}

void FoldOutList::ShowSum_(const std::string& text, float share, bool isAlarm) {
  isAlarm_ = isAlarm;
  DressSum_();
  progress_->SetActive(true);
  txt_Num->SetText(text);
  img_Fill->SetFill(share);
}

// Unfolded, each line tells its own time; an alarm stays.
void FoldOutList::DressSum_() {
  progress_->GetOrAdd<AlphaGroup>()->SetAlpha(UIDeepth > 0 && !isAlarm_ ? 0.f : 1.f);
}

void FoldOutList::ShowUIDeepth_() {
  btn_Return->object()->SetActive(UIDeepth == 2);
  infoRoot_->SetActive(UIDeepth > 0);
  arrow_->SetLocalScale(Vector2{UIDeepth > 0 ? -1.f : 1.f, 1});
  DressSum_();
  for (auto* line : infoRoot_->GetAllBelow<FoldOutLine>()) line->SetDetailShow(UIDeepth == 2);
}

void FoldOutList::SwitchUIShow(int newDeepth) {
  if (newDeepth == UIDeepth) return;
  UIDeepth = newDeepth;
  if (newDeepth == 2)
    UnFoldCb();
  else
    Settings::SetInt(deepthKey_, newDeepth);
  ShowUIDeepth_();
}

void FoldOutList::SetUIDeepth(int count) {
  SetTeamShow_(false, {this, [this, count] {
                         SwitchUIShow(count);
                         if (count > 0) SetTeamShow_(true);
                       }});
}

void FoldOutList::SetTeamShow_(bool isShow, SimpleCallback endCb) {
  isFolding_ = !isShow;
  float to = isShow ? 1 : 0;
  list_->SetLocalScale(Vector2{1, 1 - to});
  Tween::Alpha(list_.Get(), to, 0.3f);
  Tween::Scale(list_.Get(), Vector2{1, to}, 0.3f).OnEnd(std::move(endCb));
}

void FoldOutList::OnIconClick_() {
  if (UIDeepth > 0 && !isFolding_) return SetTeamShow_(false, {this, [this] { SwitchUIShow(0); }});
  if (infoRoot_->ChildCount() == 0) return KeldUIManager::FloatingHint(noneHint_);
  SwitchUIShow(1);
  SetTeamShow_(true);
}

}  // namespace KeldSea
