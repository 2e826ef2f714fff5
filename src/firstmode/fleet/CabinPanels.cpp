/*
 * Fills the panels of a ship's cabins: one for a cabin that can be manned, one for the hold. Both
 * begin with Open_, which stores the cabin that the later steps read, and both end Show with
 * ShowBottom for the upgrade. Lists go into a fixed row of numbered boxes: those with an entry are
 * filled and the rest switched off, so a repeated Show leaves nothing stale.
 */
#include "firstmode/fleet/CabinPanels.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "engine/draw/Picture.h"
#include "firstmode/fleet/RaiseCost.h"
#include "firstmode/fleet/ShipBodyView.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<CabinPanel> madeCabinPanel{"Prefab/UI/Panel/Cabin/CabinPanel"};
static const MadeFrom<CargoCabinPanel> madeCargoCabinPanel{"Prefab/UI/Panel/Cabin/WarehousePanel"};

// Takes a fraction: 0.25 is shown as 25%.
static std::string CutPercent(float rate) {
  return Format("{0}%", CutToInt(rate * 100));
}

// --- What both have

void CabinPanelBase::Open_(Shared<CabinData> cabin) {
  cabinData = std::move(cabin);
  txt_CabinName->SetText(GameConfig::CabinCNName.Get(cabinData->Type));
  btn_Upgrade->SetClick({this, &CabinPanelBase::OnUpgradeClick});
}

void CabinPanelBase::Update() {
  // An empty cabin without guns is drawn as a plain object and gets no view, so there may be
  // nothing to update.
  if (cabinView) cabinView->CabinUpdate();
}

// The hold passes a null ship, so CreatCabin has to accept one.
void CabinPanelBase::AddCabinView_(const ShipData* ship) {
  cabinView = CabinManager::CreatCabin(ship, *cabinData, scene_.Get());
  cabinView->SetLocalPos(0, 0);
  cabinView->SetLocalScale(cabinViewScale, cabinViewScale);
  for (Drawn* part : cabinView->object()->GetAllBelow<Drawn>()) part->SetDrawingLayer("Forground");
}

void CabinPanelBase::ShowBottom(const Object& materials) {
  // The message is looked up under the present level, not the next: a cabin at level 3 reads row
  // "3".
  txt_NextLevelInfo->SetText(
      GameConfig::CabinCfg[cabinData->Type][ToText(cabinData->Level)].Str("upmessage"));
  const RaiseCost cost = RaiseCost::Of(*cabinData);
  for (int i = 0; i < MaterialsCount; ++i) {
    Object* box = materials.Find(Format("UpgradeMaterial{0}", i));
    // With two materials, boxes 0 and 1 are shown and the rest switched off.
    box->SetActive(i < CountOf(cost.materials));
    // ActiveSelf is the box's own flag, just set above, so past this point i is a valid index into
    // the materials.
    if (!box->ActiveSelf()) continue;
    const auto& [id, needed] = cost.materials[static_cast<size_t>(i)];
    // The widget is added on the first showing and reused on later ones.
    box->GetOrAdd<MaterialWidget>()->Show(id, needed);
  }
  // No materials to pay stands for the highest level, which hides the upgrade button.
  const bool isHighest = cost.materials.empty();
  head_->SetText(isHighest ? "最高级" : "下一级");
  highest_->SetActive(isHighest);
  btn_Upgrade->object()->SetActive(!isHighest);
  cost.ShowOn(*btn_Upgrade, "建造");
}

// --- A cabin that is manned

void CabinPanel::Init(Shared<ShipData> ship, Shared<CabinData> cabin) {
  shipData = std::move(ship);
  Open_(std::move(cabin));
  btn_Sailor->SetClick({this, &CabinPanel::OnSailorClick});
  btn_RemoveSialor->SetClick({this, &CabinPanel::OnRemoveSailorClick});
  // Tints the one sailor attribute that matters in this cabin. A type missing from the table gives
  // null, and no attribute is tinted.
  const Dic<std::string, Text*> whatCounts{{GameConfig::EngCabin, txt_SailorSail.Get()},
                                           {GameConfig::SailorCabin, txt_SailorLeader.Get()},
                                           {GameConfig::CannonCabin, txt_SailorCannon.Get()},
                                           {GameConfig::KitchenCabin, txt_SailorKnow.Get()}};
  if (Text* attribute = whatCounts.Get(cabinData->Type)) attribute->SetColor(EffectCol);
  if (cabinData->Type == GameConfig::CannonCabin) img_SailorEmpty->Find<Text>("Text")->SetText(NoGunnerHint);
  Show();
}

void CabinPanel::Show() {
  ShowCabinSprite();
  ShowHead();
  ShowSailor();
  ShowBottom(*Materials);
}

void CabinPanel::ShowCabinSprite() {
  // Show can run again, and without this each run would leave another picture on top of the last.
  CabinAnimObj->Destroy();
  const std::string& type = cabinData->Type;
  // A cannon cabin gets the live view even when unmanned; the others need a sailor in them.
  if (cabinData->Role || type == GameConfig::CannonCabin) {
    AddCabinView_(shipData.get());
    CabinAnimObj = cabinView->object();
  } else {
    // Only the engine cabin has a picture for each engine type, so the others add nothing to the
    // path.
    const std::string engine = type == GameConfig::EngCabin ? cabinData->EngineeType : "";
    CabinAnimObj = StagioUtils::CreateObj(CabinNoBodyPath + type + engine, scene_.Get());
  }
}

void CabinPanel::ShowHead() {
  std::vector<Line> lines = Effects_();
  // The level goes in front, so the effects start at Buffer1: a kitchen has two lines and fills
  // Buffer0 and Buffer1.
  lines.insert(lines.begin(), Line{"舱室等级", ToText(cabinData->Level)});
  for (size_t i = 0; i < BuffersCount; ++i) {
    Object* row = Buffers->Find(Format("Buffer{0}", i));
    row->SetActive(i < lines.size());
    if (i >= lines.size()) continue;
    row->Find<Text>("Name")->SetText(lines[i].name);
    row->Find<Text>("Info")->SetText(lines[i].info);
  }
}

std::vector<CabinPanel::Line> CabinPanel::Effects_() const {
  const CabinData& cabin = *cabinData;
  // A bonus that needs a sailor shows a hint instead of a number while the cabin is empty. Plain
  // figures, such as the sailor counts, are shown either way.
  auto manned = [&](float rate) { return cabin.Role ? CutPercent(rate) : NoRoleHint; };
  if (cabin.Type == GameConfig::EngCabin) return {{"航速加成", manned(cabin.rsp)}};
  if (cabin.Type == GameConfig::KitchenCabin) return {{"节约补给", manned(cabin.foodRat)}};
  if (cabin.Type == GameConfig::SailorCabin)
    return {{"最大水手数", ToText(cabin.SailorNum)},
            {"必要水手数", ToText(FleetCalculator::GetCabinNecessarySailorC(cabin))},
            {"防御加成", manned(cabin.mAmrRat)}};
  if (cabin.Type == GameConfig::CannonCabin) {
    const auto cannon = shipData->GetCannonSlotData();
    // Zero when the slot holds no cannon. The attack itself is worked out even with nobody in the
    // cabin.
    const int attack = cannon ? CutToInt(ShipCalculator::CannonAtk(cannon->CannonAtk, cabin, *shipData)) : 0;
    return {{"火炮攻击", ToText(attack)}, {"火炮攻击加成", manned(cabin.fAtkRat)}};
  }
  // Reached by each type that is not one of the four above.
  return CaptainEffects_();
}

std::vector<CabinPanel::Line> CabinPanel::CaptainEffects_() const {
  const CabinData& cabin = *cabinData;
  const std::pair<const char*, float> rates[] = {
      {"航速加成", cabin.rsp},         {" 转向力加成", cabin.rste},     {"火炮攻击加成", cabin.fAtkRat},
      {"火炮防御加成", cabin.fAmrRat}, {"撞击防御加成", cabin.mAmrRat}, {"撞击伤害加成", cabin.mAtkRat}};
  std::vector<Line> lines;
  for (auto& [name, rate] : rates)
    if (rate != 0) lines.push_back({name, CutPercent(rate)});
  return lines;
}

void CabinPanel::ShowSailor() {
  // Null for an empty cabin. The texts are written in that case too, as "" or 0, so a sailor just
  // removed leaves nothing behind.
  const SailorData* sailor = cabinData->Role.get();
  btn_RemoveSialor->object()->SetActive(sailor != nullptr);
  img_SailorIcon->object()->SetActive(sailor != nullptr);
  img_SailorEmpty->SetActive(!sailor);
  attributes_->SetActive(sailor != nullptr);
  // Skipped without a sailor, when the icon is hidden anyway.
  if (sailor) img_SailorIcon->SetSprite(Icons::Role + sailor->cfg.icon);
  txt_SailorName->SetText(sailor ? sailor->cfg.name : "");
  txt_SailorLeve->SetText(ToText(sailor ? sailor->lv : 0));
  txt_SailorLeader->SetText(ToText(sailor ? sailor->AttrLead : 0));
  txt_SailorCannon->SetText(ToText(sailor ? sailor->AttrCannon : 0));
  txt_SailorSail->SetText(ToText(sailor ? sailor->AttrSail : 0));
  txt_SailorKnow->SetText(ToText(sailor ? sailor->AttrKnow : 0));
  ShowSkills_();
}

void CabinPanel::ShowSkills_() {
  // Counts the boxes filled and names the next free one, so a sailor with only a passive skill has
  // it in Skill0, with no gap before it.
  size_t used = 0;
  auto show = [&](const Row& skill, bool isActive) {
    Object* box = Skills->Find(Format("Skill{0}", used++));
    box->Find<Text>("Name")->SetText(skill.Str("name"));
    box->Find<Text>("Info")->SetText(skill.Str("info"));
    box->Find("IsActive")->SetActive(isActive);
  };
  if (const auto& sailor = cabinData->Role) {
    // An id of "0" means that the sailor has no such skill.
    if (sailor->cfg.skill != "0") show(GameConfig::SkillCfg[sailor->cfg.skill], false);
    if (sailor->cfg.autoskill != "0") {
      const Row& passive = GameConfig::AutoSkillCfg[sailor->cfg.autoskill];
      // A passive skill is lit only when its "roomtype" is this cabin's type; the skill above is
      // never lit here.
      show(passive, passive.Str("roomtype") == cabinData->Type);
    }
  }
  // Runs last, when the number of boxes used is known.
  for (size_t i = 0; i < SkillsCount; ++i) Skills->Find(Format("Skill{0}", i))->SetActive(i < used);
}

// --- The hold

void CargoCabinPanel::Init(Shared<CabinData> cabin) {
  Open_(std::move(cabin));
  // The view is made once here and not in Show, so refreshing the figures does not rebuild it.
  AddCabinView_(nullptr);
  Show();
}

void CargoCabinPanel::Show() {
  // Level and capacity belong to this cabin, but food, water and goods are those of the whole
  // fleet.
  const FleetData& fleet = MyFleetData();
  txt_Level->SetText(Format("{0}级", cabinData->Level));
  txt_Amount->SetText(ToText(cabinData->CargoNum));
  txt_FoodAmount->SetText(ToText(fleet.FoodAmount));
  txt_WaterAmount->SetText(ToText(fleet.WaterAmount));
  txt_FoodRat->SetText("供给比例 " + CutPercent(fleet.FoodSupRat));
  ShowGoods();
  ShowBottom(*Materials);
}

void CargoCabinPanel::ShowGoods() {
  const auto& cargo = MyFleetData().CargeList;
  noGoods_->SetActive(cargo.empty());
  // Shown while at least one goods box is free, and hidden once the cargo fills them all.
  Goods->Find("room")->SetActive(cargo.size() < GoodsCount);
  for (size_t i = 0; i < GoodsCount; ++i) {
    Object* box = Goods->Find(Format("Goods{0}", i));
    box->SetActive(i < cargo.size());
    // Guards the index: the boxes left over have no cargo entry to read.
    if (i >= cargo.size()) continue;
    box->Find<Image>("icon")->SetSprite(GoodsIconPath + cargo[i]->id);
    box->Find<Text>("GoodsName")->SetText(GameConfig::GoodsCfg.Get(cargo[i]->id)->good);
    box->Find<Text>("GoodsNum")->SetText(ToText(cargo[i]->Count));
    box->Find<Text>("GoodsPrice")->SetText(ToText(cargo[i]->GetUnitBuyPrice()));
  }
}
