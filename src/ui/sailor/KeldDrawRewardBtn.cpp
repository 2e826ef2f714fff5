#include "ui/sailor/KeldDrawRewardBtn.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"

namespace KeldSea {

static const char* const IconRes = "Prefab/KeldSeaMod/UI/DrawSailor/TenDrawIcon/Icon_";
static const char* const Anim_Show = "Show";
static const char* const Anim_Convert = "Convert";
static const Dic<std::string, std::string> RankBgDic{
    {"SS", "FFC000"}, {"S", "B640EA"}, {"A", "117BFF"}, {"B", "60D13D"}};
static const MadeFrom<KeldDrawRewardBtn> madeKeldDrawRewardBtn{KeldDrawRewardBtn::Res};

KeldDrawRewardBtn* KeldDrawRewardBtn::CreatMe(Object* spot, const GachaSailorData& result) {
  auto* card = StagioUtils::CreateObjBinding<KeldDrawRewardBtn>(Res, spot);
  card->Init(result);
  return card;
}

void KeldDrawRewardBtn::Init(const GachaSailorData& result) {
  RewardData = result;
  btn_Icon->SetClick({this, &KeldDrawRewardBtn::OnClick});
  Show();
}

Object* KeldDrawRewardBtn::MakeArt_(const std::string& path, const std::string& rare) {
  Object* art = StagioUtils::CreateObj(IconRes + path, spot_.Get());
  art->Find<Image>("root/Icon")->SetSprite(Icons::Roles + KeldConfig::KXSailorCfg[RewardData.ID].Str("icon"));
  art->Find<Image>("root/BG")->SetSprite(Icons::QualityRole + rare);
  art->Find<Image>("root/Light")->SetColor(StagioUtils::ParseColor(RankBgDic.Get(rare, "FFFFFF")));
  art->Find<Text>("root/Rank")->SetText(rare);
  Anim = art->Get<Animator>();
  Anim->Play(Anim_Show);
  return art;
}

void KeldDrawRewardBtn::ShowRoleCard() {
  Object* art = MakeArt_("Hole", RewardData.Rare);
  bool shines = RewardData.Rare == "SS" || RewardData.Rare == "S";
  for (auto [part, number] : {std::pair{"root/Guangquan", "2"}, std::pair{"root/GuangXian", "1"}}) {
    art->Find(part)->SetActive(shines);
    if (shines) art->Find<Image>(part)->SetSprite(Icons::Draw + Lower(RewardData.Rare) + number);
  }
  txt_->SetText(KeldConfig::KXSailorCfg[RewardData.ID].Str("name"));
}

void KeldDrawRewardBtn::ShowRewardIcon() {
  const Row& cfg = KeldConfig::KXSailorCfg[RewardData.ID];
  MakeArt_(cfg.Str("rare"), cfg.Str("rare"))->Find("root/Suipian")->SetActive(true);
  txt_->SetText(Format("{0} 传闻x{1}", cfg.Str("name"), RewardData.GetCount()) + "\n" +
                Format("({0}/{1})", KeldPlayerRoleData::me->SailorMatCount(RewardData.ID),
                       KeldConfig::CompoundSailorCoount));
}

void KeldDrawRewardBtn::SetConvert() {
  ActionOnAnimEnd(Anim.Get(), Anim_Show, {this, &KeldDrawRewardBtn::PlayConvert_});
}
void KeldDrawRewardBtn::PlayConvert_() {
  Anim->Play(Anim_Convert);
}

}  // namespace KeldSea
