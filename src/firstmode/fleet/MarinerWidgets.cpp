/*
 * Draws a sailor's row and runs the menu of filter buttons. A row remembers only the id it was
 * last given and reads the rest from the world data and from the fleet's maps of who serves where.
 * The filter menu starts closed; the list gives each button its state and its action through
 * SetButton.
 */
#include "firstmode/fleet/MarinerWidgets.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/fleet/FleetMain.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<MarinerWidget> madeMarinerWidget{MarinerWidget::ResPath};
static const MadeFrom<MarinerClassifyWidget> madeMarinerClassifyWidget{MarinerClassifyWidget::ResPath};

// The list needs at least StarCount children. With 4 stars, children 0 to 3 are lit and 4 and 5
// dark.
void MarinerWidget::ShowStar(const Object& starList, int starNum) {
  for (int i = 0; i < StarCount; ++i)
    starList.Child(i)->Find<Image>("")->SetSprite(i < starNum ? StarLightPath : StarDarkPath);
}

void MarinerWidget::Show(const std::string& sailor) {
  // Set before ShowPlace_, which looks the sailor up by this field, and later sent along with a
  // tap.
  sailorID = sailor;
  const SailorData& data = *Global::GameWorldData->AllSailorDic.Get(sailor);
  auto nameOf = [](const Table& skills, const std::string& id) -> std::string {
    return id == "0" ? "无" : skills[id].Str("name");
  };
  img_Icon->SetSprite(Icons::Role + data.cfg.icon);
  ShowStar(*StarList, data.star);
  ShowPlace_();
  txt_Name->SetText(data.cfg.name);
  LeveUp->SetActive(data.CanStarUp());
  txt_Job->SetText(GameConfig::SailorJobDic.Get(data.cfg.job));
  txt_Level->SetText(Format("Lv.{0}", data.lv));
  txt_Leader->SetText(ToText(data.AttrLead));
  txt_Know->SetText(ToText(data.AttrKnow));
  txt_Cannon->SetText(ToText(data.AttrCannon));
  txt_Sailing->SetText(ToText(data.AttrSail));
  txt_Skill->SetText(nameOf(GameConfig::SkillCfg, data.cfg.skill));
  txt_AutoSkill->SetText(nameOf(GameConfig::AutoSkillCfg, data.cfg.autoskill));
}

void MarinerWidget::ShowPlace_() {
  const auto cabin = Global::fleetMain->SailorCabinMap.Get(sailorID);
  ShipNum->SetActive(static_cast<bool>(cabin));
  // Ships are stored from 0 and shown from 1. For a sailor without a cabin the number means
  // nothing, but it sits inside ShipNum, which has just been hidden.
  txt_ShipNum->SetText(ToText(Global::fleetMain->SailorShipMap.Get(sailorID) + 1));
  txt_Pos->SetText(cabin ? GameConfig::CabinCNName.Get(cabin->Type) : "无");
}

void MarinerClassifyWidget::Init() {
  btn_Main->SetClick({this, &MarinerClassifyWidget::OnMainClick});
  CloseMainPage();
}

void MarinerClassifyWidget::SetButton(int number, bool isInteractable, SimpleCallback onClick) {
  auto* button = buttons_->Find<Button>(Format("Btn ({0})", number));
  button->SetInteractable(isInteractable);
  // SetClick first, then OnClick adds the choice beside it. The list calls this again after each
  // return from hiding, so the order has to be kept for one press to run both.
  button->SetClick({this, &MarinerClassifyWidget::CloseMainPage});
  button->OnClick(std::move(onClick));
}
