#include "ui/framework/widgets/KeldFilterWidget.h"

#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/ui/Canvas.h"

namespace KeldSea {

static const char* const BtnRes = "Prefab/KeldSeaMod/UI/Filter/FilterBtn";
static const char* const NormalBG = "Sprite/KeldSea/UI/Common/Btn_MainButton_Blue";
static const char* const HighLightBG = "Sprite/KeldSea/UI/Common/Btn_MainButton_Yellow";
static const MadeFrom<KeldFilterBtn> madeBtn{BtnRes};
static const MadeFrom<KeldFilterWidget> madeKeldFilterWidget{KeldFilterWidget::Res};

KeldFilterBtn* KeldFilterBtn::CreatMe(Object* parent, const std::string& key, const std::string& name) {
  auto* btn = StagioUtils::CreateObjBinding<KeldFilterBtn>(BtnRes, parent);
  btn->FilterKey = key;
  btn->txt_Button->SetText(name);
  btn->btn_Main->SetClick({btn, &KeldFilterBtn::OnClick});
  return btn;
}

void KeldFilterBtn::SetHighLight(bool on) {
  img_BG->SetSprite(on ? HighLightBG : NormalBG);
}

KeldFilterWidget* KeldFilterWidget::CreatMe(Object* parent, const Dic<std::string, std::string>& fDic,
                                            SimpleCallback_String cb) {
  auto* filter = StagioUtils::CreateObjBinding<KeldFilterWidget>(Res, parent);
  filter->Unfold(false);
  if (fDic.Empty()) {
    LogFault("筛选组件初始化失败：" + filter->object()->Path());
    return filter;
  }
  filter->FilterCb = std::move(cb);
  filter->btn_Main->SetClick({filter, &KeldFilterWidget::OnMainBtnClick});
  filter->btn_Mask->SetClick({filter, &KeldFilterWidget::OnMaskClick});
  for (auto& [key, name] : fDic) {
    auto* btn = KeldFilterBtn::CreatMe(filter->ts_Root.Get(), key, name);
    btn->ClickCb = {filter, &KeldFilterWidget::OnBtnSelect};
    filter->BtnList.emplace_back(btn);
  }
  filter->ResetFilter();
  return filter;
}

void KeldFilterWidget::SetBoardPos(bool isLeft) {
  ts_Root->SetPos((isLeft ? left_ : right_)->Pos());
}

void KeldFilterWidget::ResetFilter() {
  if (!BtnList.empty()) Choose(BtnList.front().Get());
  Unfold(false);
}

void KeldFilterWidget::Choose(KeldFilterBtn* btn) {
  CurKey = btn->FilterKey;
  txt_CurText->SetText(btn->GetName());
  for (const Ref<KeldFilterBtn>& one : BtnList) one->SetHighLight(one == btn);
}

void KeldFilterWidget::OnBtnSelect(KeldFilterBtn* btn) {
  if (btn->FilterKey == CurKey) return;
  Choose(btn);
  FilterCb(CurKey);
  if (auto* list = Canvas::Of(object())->object()->GetBelow<ScrollArea>()) list->SetPlace(0);
}

// The open board lies above all else of its panel, the mask over the rest takes the touches beside it.
void KeldFilterWidget::Unfold(bool on) {
  const Canvas* panel = on ? Canvas::Of(object()) : nullptr;
  for (Object* part : {btn_Mask->object(), &*ts_Root}) {
    if (panel) part->GetOrAdd<Canvas>()->SetOrder(panel->Order() + 1);
    part->SetActive(on);
  }
}

}  // namespace KeldSea
