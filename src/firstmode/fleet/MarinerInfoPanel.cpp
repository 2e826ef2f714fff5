/*
 * Shows one sailor in full and offers to dismiss him or raise his star. Init looks the sailor up,
 * stores the owner's callbacks, binds the buttons, adds the exit button and then calls Show, which
 * rewrites all the parts from the shared record. The panel changes nothing about the sailor
 * itself: a press only hands him to the owner, who can call Show again once the data has changed.
 * The exit button is a separate object, so hiding and closing have to treat it along with the
 * panel.
 */
#include "firstmode/fleet/MarinerInfoPanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/fleet/FleetUI.h"
#include "firstmode/fleet/MarinerWidgets.h"
#include "firstmode/fleet/RaiseCost.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<MarinerInfoPanel> madeMarinerInfoPanel{"Prefab/UI/Panel/FleetManage/SailorInfoPanel"};

// Where each job is done; whoever has another is among the crew.
static const Dic<std::string, std::string> WorkPlaces{{"1", "CapCabin"},    {"2", "EngCabinA"},
                                                      {"4", "CannonCabin"}, {"5", "KitchenCabin"},
                                                      {"6", "CargoCabin"},  {"7", "CapCabin"}};

// The cap is kept as text because it is only displayed. The star needs a row in the table, so
// callers asking for the next star must first rule out the highest.
static const std::string& LevelCapAt(int star) {
  return GameConfig::SailorRankUpCfg[ToText(star)].Str("maxlevel");
}

void MarinerInfoPanel::Init(const std::string& sailor, SailorAction onFire, SailorAction onLevelUp,
                            SimpleCallback onExit) {
  // Comes first, since Show and the button handlers all go through this pointer. The id must
  // belong to a sailor the player has.
  Sailor = Global::GameWorldData->AllSailorDic.Get(sailor);
  OnFire = std::move(onFire);
  OnLevelUp = std::move(onLevelUp);
  OnExit = std::move(onExit);
  btn_Fire->SetClick({this, &MarinerInfoPanel::Fire});
  btn_StarlUp->SetClick({this, &MarinerInfoPanel::LevelUp});
  exitWidget = FleetUI::AddExit({this, &MarinerInfoPanel::Exit});
  Show();
}

void MarinerInfoPanel::SetShown_(bool isShown) {
  object()->SetActive(isShown);
  exitWidget->object()->SetActive(isShown);
}

void MarinerInfoPanel::Exit() {
  Kill();
  OnExit();
}

void MarinerInfoPanel::Kill(SimpleCallback cb) {
  // The panel's own closing does not cover the exit button, which would otherwise be left on the
  // screen.
  PanelBase::Kill(std::move(cb));
  exitWidget->KillSelf();
}

// --- What it shows

void MarinerInfoPanel::Show() {
  ShowSailor_();
  ShowExp_();
  ShowNextStar_();
  ShowCost_();
  btn_Fire->SetInteractable(Sailor->cfg.fire == 1);
}

void MarinerInfoPanel::ShowSailor_() {
  // An id of "0" means no skill and has no row to read, so it is caught before the table is asked.
  auto showSkill = [](Text& name, Text& info, const Table& skills, const std::string& id) {
    name.SetText(id == "0" ? "无" : skills[id].Str("name"));
    info.SetText(id == "0" ? "" : skills[id].Str("info"));
  };
  const SailorCfg& cfg = Sailor->cfg;
  txt_Lv->SetText(Format("Lv.{0}", Sailor->lv));
  img_Icon->SetSprite(Icons::RoleBusts + cfg.icon);
  quarters_->SetSprite("Sprite/UI/Quarters/" + WorkPlaces.Get(cfg.job, "SailorCabin"));
  MarinerWidget::ShowStar(*starList, Sailor->star);
  txt_Name->SetText(cfg.name);
  txt_Story->SetText(cfg.info);
  showSkill(*txt_SkillName, *txt_SkillInfo, GameConfig::SkillCfg, cfg.skill);
  showSkill(*txt_AutoSkillName, *txt_AutoSkillInfo, GameConfig::AutoSkillCfg, cfg.autoskill);
}

void MarinerInfoPanel::ShowExp_() {
  // Experience is counted in total, and each row holds the total at which its level is left.
  // Nothing comes before level 1, so its base is 0 and no row is read.
  auto toLeave = [](int lv) { return lv < 1 ? 0 : GameConfig::SailorLvUpCfg[ToText(lv)].Int("expneed"); };
  const int base = toLeave(Sailor->lv - 1);
  txt_CurLvLimit->SetText(LevelCapAt(Sailor->star));
  // Shows progress within the level. If levels 4 and 5 are left at 300 and 500, a sailor of level
  // 5 with 350 in total shows 50/200.
  txt_CurExp->SetText(Format("{0}/{1}", Sailor->TotalExp - base, toLeave(Sailor->lv) - base));
}

void MarinerInfoPanel::ShowNextStar_() {
  const SailorData& sailor = *Sailor;
  const bool isHighest = sailor.star >= GameConfig::MaxSailorStar;
  // The calculation runs only below the highest star, so star + 1 is never asked for beyond it. At
  // the top the second value is blank and the arrow hidden.
  auto show = [&](int number, int now, auto calculate) {
    attributes_->Find<Text>(Format("PostAttributeData ({0})", number))->SetText(ToText(now));
    attributes_->Find<Text>(Format("CurrentAttributeData ({0})", number))
        ->SetText(isHighest ? "" : ToText(CutToInt(calculate(sailor.cid, sailor.lv, sailor.star + 1))));
    attributes_->Find(Format("arrow{0}", number))->SetActive(!isHighest);
  };
  show(1, sailor.AttrLead, SailorCalculator::CalculateSailorLead);
  show(2, sailor.AttrCannon, SailorCalculator::CalculateSailorCannon);
  show(3, sailor.AttrKnow, SailorCalculator::CalculateSailorKnow);
  show(4, sailor.AttrSail, SailorCalculator::CalculateSailorSail);
  txt_LevelInfo->SetText(isHighest ? "" : "升级后等级上限提升到 " + LevelCapAt(sailor.star + 1));
  LvUpMaterial->SetActive(!isHighest);
  MaxLevelHint->SetActive(isHighest);
}

void MarinerInfoPanel::ShowCost_() {
  const RaiseCost cost = RaiseCost::Of(*Sailor);
  // Only the first material is shown. At least one must be listed for the sailor's present star,
  // the highest included, because Show always comes through here.
  const auto& [id, needed] = cost.materials.at(0);
  txt_matInfo->SetText(MaterialWidget::NeedText(id, needed));
  LvUpMaterial->Find<Image>("Icon")->SetSprite(Icons::Material + id);
  LvUpMaterial->Find<Text>("Name")->SetText(GameConfig::MateCfg[id].Str("name"));
  // Must run before the check below: it sets the button by gold alone, and the check may then
  // block it for the sailor's own reasons.
  cost.ShowOn(*btn_StarlUp, "升星");
  if (Sailor->CanStarUp()) return;
  btn_StarlUp->SetInteractable(false);
  btn_StarlUp->SetLabel("升星");  // not red: gold is not what he lacks
}
