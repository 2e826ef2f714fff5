/*
 * Fills the widgets of the fleet's home page with the values they are given and turns button
 * presses into callbacks. Relay reads the owner's callback only when the button is pressed, so an
 * owner may set it after the widget exists. Pages count from 0 to a highest index, and the page
 * strip and the page list share the colours of ColorOf. The ship panel has a full and a folded
 * form: CreatMe picks the prefab and notes the form, and Show then leaves out the details when
 * folded.
 */
#include "firstmode/fleet/FleetWidgets.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/port/workshop/EquipmentWidget.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/ShipData.h"

static const MadeFrom<PageScrollWidget> madePageScrollWidget{PageScrollWidget::ResPath};
static const MadeFrom<FleetSceneLeft> madeFleetSceneLeft{FleetSceneLeft::ResPath};
static const MadeFrom<FleetSceneRight> madeFleetSceneRight{FleetSceneRight::ResPath};
static const MadeFrom<FleetManageMenu> madeFleetManageMenu{FleetManageMenu::ResPath};
static const MadeFrom<SailorWidget> madeSailorWidget{SailorWidget::ResPath};
static const MadeFrom<ShipHintInfoWidget> madeShipHintInfoWidget{ShipHintInfoWidget::ResPath};
// One class stands behind two prefabs, the full and the folded one, so both paths are tied to it
// here.
static const MadeFrom<ShipInforWidget> madeShipInforWidget{ShipInforWidget::ResPath},
    madeFoldedShipInforWidget{ShipInforWidget::FloadResPath};

// A press runs whatever the widget's own field holds by then.
static void Relay(Button& button, ViewObjBase* widget, const SimpleCallback& field,
                  const char* log = nullptr) {
  // The field is captured by reference, so it has to be a member of the widget itself; a local or
  // temporary callback would dangle by the time of the press. The log text is kept as a bare
  // pointer, which suits string literals.
  button.SetClick({widget, [&field, log] {
                     if (log) tLog::Log(log);
                     field();
                   }});
}

// --- Pages

void PageScrollWidget::Init() {
  Relay(*btn_Last, this, OnLastShip, "点击上一艘战舰");
  Relay(*btn_Next, this, OnNextShip, "点击下一艘战舰");
}

// MaxID is the highest valid index, not a count. With Cur 1 and MaxID 2, page 1 is selected, pages
// 0 and 2 are normal and pages 3 to 8 are grey. The range is tested first, so a page beyond MaxID
// stays grey even if it equals Cur.
Color PageScrollWidget::ColorOf(int page, int Cur, int MaxID) {
  return page > MaxID ? NonactiveCol : page == Cur ? SelectedCol : NormalCol;
}

void PageScrollWidget::Show(int Cur, int MaxID) {
  for (int page = 0; page < MaxBtnNum; ++page)
    object()->Find<Image>(Format("SubBG{0}", page))->SetColor(ColorOf(page, Cur, MaxID));
}

void FleetSceneLeft::Init() {
  Relay(*btn_LastShip, this, OnLastShip);
  Relay(*btn_Reduce, this, OnReduce);
  btn_Select->SetClick({this, &FleetSceneLeft::OnSelectClick});
  // The page number is bound by value, so each button reports its own index.
  for (int page = 0; page < PageScrollWidget::MaxBtnNum; ++page)
    PageBtn_(page)->SetClick({this, &FleetSceneLeft::OnPageClick, page});
}

void FleetSceneLeft::Show(int CurId, int MaxId) {
  for (int page = 0; page < PageScrollWidget::MaxBtnNum; ++page) {
    Button* button = PageBtn_(page);
    // Pages past the last ship are blocked as well as greyed, so OnTargetShip gets no index above
    // the MaxId last shown.
    button->SetInteractable(page <= MaxId);
    button->object()->Find<Image>("")->SetColor(PageScrollWidget::ColorOf(page, CurId, MaxId));
  }
}

void FleetSceneLeft::OnPageClick(int page) {
  tLog::Log("点击了" + ToText(page));
  OnTargetShip(page);
}

void FleetSceneRight::Init() {
  Relay(*btn_Add, this, OnAdd, "点击放大视角");
  Relay(*btn_Next, this, OnNextShip, "点击下一艘战舰");
}

void FleetManageMenu::Init() {
  Relay(*btn_Sailor, this, OnSailor, "点击海员");
  Relay(*btn_Technology, this, OnTech, "点击科技");
  Relay(*btn_Adjust, this, OnAdjust, "点击布阵");
}

// --- The ship

void ShipHintInfoWidget::Show(bool isLackSailor, bool isLackMariner, bool isLackSta) {
  // Each mark is switched off as well as on, so calling this again after a change clears hints
  // that no longer hold.
  LackSailor->SetActive(isLackSailor);
  LackMariner->SetActive(isLackMariner);
  LackSta->SetActive(isLackSta);
}

ShipInforWidget* ShipInforWidget::CreatMe(Object* parent, bool isfold) {
  auto* widget = StagioUtils::CreateObjBinding<ShipInforWidget>(isfold ? FloadResPath : ResPath, parent);
  // Must be set before the first Show, which relies on it to skip the texts that the folded form
  // may not have.
  widget->isFold = isfold;
  widget->btn_Fold->SetClick({widget, &ShipInforWidget::OnFoldClick});
  Relay(*widget->btn_Equipment, widget, widget->OnEquip, "点击武器");
  return widget;
}

void ShipInforWidget::Show(const ShipData& ship) {
  txt_ShipName->SetText(ship.ShipCfg.Str("name"));
  txt_Level->SetText(Format("Lv.{0}", ship.Level));
  txt_Quality->SetText(ship.ShipCfg.Str("rank"));
  txt_Knock->SetText(ToText(ship.RamAtk));
  txt_Cannon->SetText(ToText(FleetCalculator::GetShipFirePow(ship)));
  txt_Sailor->SetText(Format("{0}/{1}", ship.CurSailorNum, ship.SailorAmount));
  txt_Speed->SetText(ToText(ship.Speed));
  txt_Sta->SetText(Format("{0}/{1}", ship.CurSta, ship.Sta));
  if (!isFold) ShowDetails_(ship);
  ShowCannon(ship);
}

void ShipInforWidget::ShowDetails_(const ShipData& ship) {
  txt_NecessarySailor->SetText(ToText(FleetCalculator::GetShipNecessarySailorC(ship)));
  // The rate is a fraction: 0.25 is shown as 25%.
  txt_ReduceLoss->SetText(Format("{0}%", CutToInt(ship.FoodSaveRat * 100)));
  txt_FArmor->SetText(ToText(ship.FAmmor));
  txt_MArmor->SetText(ToText(ship.MAmmor));
  txt_Steer->SetText(ToText(ship.Steer));
}

void ShipInforWidget::ShowCannon(const ShipData& ship) {
  auto show = [this](const std::string& sprite, const std::string& name, bool canChange) {
    img_Equipment->SetSprite(sprite);
    txt_Equip->SetText(name);
    btn_Equipment->SetInteractable(canChange);
  };
  // Without a cannon cabin the slot button is blocked and the slots are not read. With a cabin the
  // first cannon slot must exist, but it may be empty; then the button stays usable so that a gun
  // can be chosen.
  if (ship.CabinsOf(GameConfig::CannonCabin).empty())
    return show(NoCannonCabinIcon, NoCannonCabinHint, false);
  const auto& gun = ship.SlotsOf(GameConfig::CannonSlot).at(0)->Equip;
  if (!gun) return show(NoCannonIcon, NoCannonHint, true);
  show(EquipmentWidget::IconPath + gun->Cfg.Str("icon"), gun->Cfg.Str("e_name"), true);
}
