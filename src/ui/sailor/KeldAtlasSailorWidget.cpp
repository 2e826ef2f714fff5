#include "ui/sailor/KeldAtlasSailorWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldSailorData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const char* const RankPath = "Sprite/UI/theme/rank-";
static const char* const FillImgPath = "Sprite/KeldSea/UI/Common/BG_Infor01";  // enough for a sailor
static const char* const PaperPath = "Sprite/UI/theme/paper";
static const char* const PartFillPath = "Sprite/UI/theme/bar-fill";
static const MadeFrom<KeldAtlasSailorWidget> madeKeldAtlasSailorWidget{KeldAtlasSailorWidget::Res},
    madeLargeSailorWidget{KeldAtlasSailorWidget::LargeRes};

KeldAtlasSailorWidget* KeldAtlasSailorWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldAtlasSailorWidget>(Res, parent);
}

KeldAtlasSailorWidget* KeldAtlasSailorWidget::CreatLarge(Object* parent) {
  auto* widget = StagioUtils::CreateObjBinding<KeldAtlasSailorWidget>(LargeRes, parent);
  widget->isLarge_ = true;
  return widget;
}

void KeldAtlasSailorWidget::Init() {
  for (Object* star : stars_->Children()) {
    star->SetActive(false);
    StarLs.emplace_back(star->Get<Image>());
  }
  btn_->SetClick({this, &KeldAtlasSailorWidget::ForceClick});
  RedDot = RedDotControl::CreatMe(dot_.Get(), {this, [this] { return ShowDotCb && ShowDotCb(); }}, true);
}

void KeldAtlasSailorWidget::SetSailorData(const std::string& id) {
  SailorId = id;
  SetDefault_();
  SetRareImage_(KeldConfig::KXSailorCfg[id].Str("rare"));
  sailor_->SetActive(true);
  RefreshInfo();
}

Shared<KeldSailorData> KeldAtlasSailorWidget::GetSailorData() const {
  if (KeldPlayerRoleData::me->CheckOwnSailor(SailorId))
    return KeldPlayerGameData::Me->GetMySailorData(SailorId);
  return std::make_shared<KeldSailorData>(SailorId);
}

bool KeldAtlasSailorWidget::HasId_() const {
  if (SailorId.empty()) tLog::Log("未设置SailorData", "", 3);
  return !SailorId.empty();
}

void KeldAtlasSailorWidget::RefreshInfo() {
  if (!HasId_()) return;
  auto sailor = GetSailorData();
  txt_Level->SetText(ToText(sailor->lv));
  txt_Name->SetText(sailor->cfg.name);
  icon_->SetSprite((isLarge_ ? Icons::Busts : Icons::Roles) + sailor->cfg.icon);
  for (int i = 0; i < static_cast<int>(StarLs.size()) && i < sailor->MaxStar; ++i) {
    StarLs[i]->SetSprite(i < sailor->star ? Icons::StarA : Icons::StarB);
    StarLs[i]->object()->SetActive(true);
  }
  int count = KeldPlayerRoleData::me->SailorMatCount(SailorId), whole = KeldConfig::CompoundSailorCoount;
  txt_Frag->SetText(Format("{0}/{1}", count, whole));
  fill_->SetFill(static_cast<float>(count) / static_cast<float>(whole));
  bool enough = count >= whole;
  fill_->SetSprite(enough ? FillImgPath : PartFillPath);
  if (enough)
    fill_->SetColor({1, 1, 1, 1});
  else
    fill_->ResetColor();
  go_ArrowUp->SetActive(false);  // SetUnget shows it
  RedDot->RefreshShow();
}

void KeldAtlasSailorWidget::SetRareImage_(const std::string& rare) {
  bg_->SetSprite(Icons::QualityRole + rare);
  mask_->SetSprite(Icons::QualityMask + rare);
  rank_->SetSprite(RankPath + rare);
  glow_->SetColor(StagioUtils::ParseColor(KeldConfig::BGGlowColDic.Get(rare)));
}

void KeldAtlasSailorWidget::SetDefault_() {
  for (auto* holder : {&sailor_, &add_, &none_, &go_Frag}) (*holder)->SetActive(false);
  SetRareImage_("A");
}
void KeldAtlasSailorWidget::SetNone() {
  SetDefault_();
  none_->SetActive(true);
}
void KeldAtlasSailorWidget::SetAdd() {
  SetDefault_();
  add_->SetActive(true);
}

void KeldAtlasSailorWidget::SetBtnActive(bool on) {
  object()->GetOrAdd<AlphaGroup>()->SetTouchable(on);
}

void KeldAtlasSailorWidget::SetShowDot(BoolSimpleCallback cb) {
  ShowDotCb = std::move(cb);
  RedDot->RefreshShow();
}

void KeldAtlasSailorWidget::SetLocal(bool on, const std::string& text) {
  local_->SetActive(on);
  txt_Local->SetText(text);
}

// Whom the player hasn't met is only a sketch in ink on the ship's paper.
void KeldAtlasSailorWidget::SetSketched_(bool on) {
  icon_->SetGray(on ? 1 : 0);
  if (!on) return icon_->ResetColor();
  icon_->SetColor({1, 0.87f, 0.68f, 0.92f});
  bg_->SetSprite(PaperPath);
  glow_->SetColor({1, 1, 1, 0});
}

void KeldAtlasSailorWidget::SetUnget(bool unget) {
  if (!HasId_()) return;
  cover_->SetActive(unget);
  level_->SetActive(!unget);
  SetSketched_(unget);
  if (unget && KeldGameUtils::CanCompoundSailor(SailorId)) go_ArrowUp->SetActive(true);
}

void KeldAtlasSailorWidget::SetUnRecord(bool unRecord) {
  if (!HasId_()) return;
  cover_->SetActive(unRecord);
  record_->SetActive(unRecord);
  level_->SetActive(false);
  SetSketched_(unRecord);
}

}  // namespace KeldSea
