/*
 * Takes an encounter from the roll to its dialog. CheckEncounter tests the sea's limit, rolls and
 * counts; EnterEncounter then picks a sailor or a gift, at once or when the panel is left.
 */
#include "game/fleet/HappyEncounterTools.h"

#include "core/values/Utils.h"
#include "game/fleet/GachaMgr.h"
#include "game/fleet/HappyEncounterMgr.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/fleet/KeldRandomMgr.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/MeetEncounterDialog.h"
#include "ui/sailor/MeetEncounterPanel.h"

namespace KeldSea {

const Dic<std::string, int> HappyEncounterTools::PubMatsRatDic = {
    {KeldPubStoreMgr::MidLvMats, 200}, {KeldPubStoreMgr::LowLvMats, 1000}, {KeldPubStoreMgr::ResMats, 1000}};

bool HappyEncounterTools::CheckEncounter() {
  auto& world = *KeldWorldData::me;
  // The limit comes before the roll, so a sea that has had its encounter rolls nothing.
  if (!world.happyEncounterMgr->CheckMapEncounter(world.CurSeaId)) return false;
  if (!KeldRandomMgr::me->RandomBool(EncounterRat, RandomAction::Enconter)) return false;
  // Counted before anything is shown, so the encounter is spent even if no gift is found later.
  world.happyEncounterMgr->MapEncounterAccount(world.CurSeaId);
  if (auto* panel = KeldUIManager::CreatePanel<MeetEncounterPanel>())
    panel->QuitCb = [] { EnterEncounter(); };
  else
    EnterEncounter();
  return true;
}

void HappyEncounterTools::EnterEncounter() {
  // The draw is made in any case, so that full stocks don't change what comes after.
  bool isSailor = KeldRandomMgr::me->RandomBool(EncounterSailorRat, RandomAction::Enconter);
  // A sailor roll with full fragment stocks turns into a gift.
  if (isSailor && !KeldPlayerRoleData::me->CheckAnySailorFragFull())
    EnterSailorEncounter();
  else
    EnterGoodsEncounter();
}

void HappyEncounterTools::EnterSailorEncounter() {
  GachaSailorData sailor;
  {
    // EncounterDrawCard draws on the generator as it stands, so the stream must be open around it.
    // The block ends it before the dialog opens.
    RandomStream draws(RandomAction::Enconter);
    sailor = KeldPlayerGameData::Me->Gacha->EncounterDrawCard();
  }
  MeetEncounterDialog::CreatMe(nullptr)->InitMeetSailor(sailor);
}

void HappyEncounterTools::EnterGoodsEncounter() {
  KeldPubStoreMgr::Good gift;
  {
    RandomStream draws(RandomAction::Enconter);
    gift = KeldPlayerGameData::Me->StoreMgr->EncountRandomGood(Utils::RandomKey(PubMatsRatDic));
  }
  if (!gift) return;  // no item of the kind is open yet: there is nobody to meet
  MeetEncounterDialog::CreatMe(nullptr)->InitMeetGoods(gift);
}

}  // namespace KeldSea
