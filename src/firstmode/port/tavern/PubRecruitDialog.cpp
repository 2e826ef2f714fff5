/*
 * Wins a sailor over with drinks and hires him. PubRecruitDialog keeps the count of drinks and the
 * conditions; PubRecruit is the card whose buttons call back into it. A successful hiring changes
 * the fleet, tells the room through RecruitSucceedCallback and then presents the sailor.
 */
#include "firstmode/port/tavern/PubRecruitDialog.h"

#include <algorithm>

#include "core/tLog.h"
#include "engine/base/Random.h"
#include "firstmode/port/tavern/GetMarinerPanel.h"
#include "firstmode/screens/PriceButton.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<PubRecruit> madePubRecruit{PubRecruit::ResPath};

PubRecruit* PubRecruit::CreateMe(const SailorData& sailorData, PubRecruitDialog& father) {
  auto* card = CreateAtSpot<PubRecruit>(father.GetChatWidgetSpot());
  card->DrinkBtn->SetClick({&father, &PubRecruitDialog::RefreshDrinkText});
  // A drink costs gold, so the same click also has the price shown again.
  card->DrinkBtn->OnClick({card, &PubRecruit::CheckGold});
  card->RecruitBtn->SetClick({&father, &PubRecruitDialog::RefreshRecruitText});
  card->Cancel->SetClick({&father, &PubRecruitDialog::Kill});
  card->Show_(sailorData.cfg);
  return card;
}

void PubRecruit::Show_(const SailorCfg& cfg) {
  price_->SetText(ToText(GameConfig::DrinkPrice));
  Intro->SetText(cfg.info);
  Job->SetText(GameConfig::SailorJobDic.Get(cfg.job));
  // Kept as well as shown, because RefreshDrinkText later puts it into the sailor's words.
  GoodAt->SetText(GoodAtStr = GetGoodAtName(cfg));
  // The text 0 means no skill and must not reach the table.
  Skill1->SetText(cfg.skill == "0" ? "无" : GameConfig::SkillCfg[cfg.skill].Str("name"));
  tLog::Log(cfg.autoskill);
  Skill2->SetText(cfg.autoskill == "0" ? "无" : GameConfig::AutoSkillCfg[cfg.autoskill].Str("name"));
  CheckGold();
}

std::string PubRecruit::GetGoodAtName(const SailorCfg& cfg) {
  using Attribute = std::pair<float, const char*>;
  // The order decides ties: with lp 70, fp 80, sa 80 and kl 60 the answer is that of fp.
  const Attribute attributes[] = {{cfg.lp, "统帅"}, {cfg.fp, "炮术"}, {cfg.sa, "航海术"}, {cfg.kl, "知识"}};
  return std::ranges::max_element(attributes, {}, &Attribute::first)->second;  // the first of equals
}

void PubRecruit::CheckGold() {
  ShowPrice(*DrinkBtn, DrinkInfo, GameConfig::DrinkPrice);
}

// DrinkMax is drawn anew for each dialog. The speaker is blank at first, because the base is built
// before sailorData has been looked up.
PubRecruitDialog::PubRecruitDialog(const std::string& rid, SimpleCallback recruitSucceed,
                                   SimpleCallback onExit)
    : BuildingDialog("", "", std::move(onExit)),
      sailorData(Global::GameWorldData->AllSailorDic.Get(rid)),
      DrinkMax(Random::Game().Range(3, 9)),
      RecruitSucceedCallback(std::move(recruitSucceed)) {
  curTalk = curTalk.ChangeNameIcon(sailorData->cfg.icon, sailorData->cfg.name);
  Say_(OneLine("nchat4"), {this, &PubRecruitDialog::ShowSailorInfoPanel});
}

void PubRecruitDialog::RefreshDrinkText() {
  if (MyFleetData().UseGold(GameConfig::DrinkPrice) < 0) {
    UIManager::MessageBox(LackGold);
    return;
  }
  SetGolds();
  // The count stops at DrinkMax, though further drinks still cost gold. With a DrinkMax of 4, the
  // fourth drink is the first to bring nchat6, which names his strength.
  DrinkCount = std::min(DrinkCount + 1, DrinkMax);
  Say_(DrinkCount < DrinkMax ? OneLine("nchat5") : Replace(OneLine("nchat6"), "%g", recruitPanel->GoodAtStr));
}

void PubRecruitDialog::RefreshRecruitText() {
  const std::string& pop = sailorData->cfg.pop;
  // Reputation is asked before drinks; exactly pop is enough.
  if (MyFleetData().AllReputation() < ParseInt(pop)) return Say_(Talk(LackRepuTalk, {pop}).at(0).message);
  if (DrinkCount < DrinkMax) return Say_(OneLine("nchat7"));
  // Hiding the card takes its buttons away until RecruitSuccess runs.
  recruitPanel->object()->SetActive(false);
  Say_(OneLine("nchat9"), {this, &PubRecruitDialog::RecruitSuccess});
}

void PubRecruitDialog::RecruitSuccess() {
  MyFleetData().HireSailor(sailorData->id);
  RecruitSucceedCallback();
  Hide();
  // Either way the dialog gets closed: by the panel's OK, or at once without a panel.
  if (auto* panel = UIManager::CreatePanel<GetMarinerPanel>())
    panel->Init(nullptr, sailorData->cid, {this, &PubRecruitDialog::Kill});
  else
    Kill();
}
