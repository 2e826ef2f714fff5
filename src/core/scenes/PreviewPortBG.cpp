#include "core/scenes/PreviewPortBG.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "firstmode/port/PortNpcBase.h"

static const Dic<std::string, std::string> NationSeaportsDic{
    {"31004", "FRE"}, {"31003", "GOD"}, {"31001", "ICE"}, {"31002", "JPN"}, {"0", "WLD"}};

PreviewPortBG* PreviewPortBG::CreateMe() {
  auto nations = NationSeaportsDic.Keys();
  const std::string& nation = Random::Decor().OneOf(nations);
  Global::Main->soundMgr->PlayNationMusic(nation);
  return CreateMe(NationSeaportsDic.Get(nation));
}

PreviewPortBG* PreviewPortBG::CreateMe(const std::string& coast) {
  auto* backdrop = StagioUtils::CreateObjBinding<PreviewPortBG>(std::string(Res) + "Preview_" + coast);
  backdrop->CreateNpcs_();
  return backdrop;
}

void PreviewPortBG::CreateNpcs_() {
  for (auto& [id, row] : GameConfig::PortNpcCfg) {
    Object* spot = object()->FindOptional("NpcPath/" + id);
    if (!spot) continue;
    PortNpcBase* npc = PortNpcBase::CreateMe(id, spot);
    if (Object* button = npc->object()->FindOptional("Canvas/Button")) button->SetActive(false);
    // The sun stands behind them to the right.
    if (Object* shadow = npc->object()->FindOptional("figure/shadow"))
      if (auto* picture = shadow->Get<Picture>()) picture->SetMirrored(true);
    NpcList_.push_back(npc);
  }
}

void PreviewPortBG::NpcUpdate() {
  for (auto& npc : NpcList_) npc->PortNpcUpdate();
}
