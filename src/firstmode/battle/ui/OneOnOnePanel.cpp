#include "firstmode/battle/ui/OneOnOnePanel.h"

#include "config/IconPaths.h"
#include "engine/base/Random.h"
#include "ui/framework/talks/TalkBox.h"

static const MadeFrom<OneOnOnePanel> madeOneOnOnePanel{"Prefab/UI/Panel/Battle/OneOnOnePanel"};

static const std::vector<std::string> StartTalks{"还没有人能赢过我！",
                                                 "我一定给你好看！",
                                                 "保险买了吗？",
                                                 "你会后悔你现在的决定的！",
                                                 "嘿哟，嘿哟，嘿哟，嘿呦喂~",
                                                 "祖传跌打药，要不要打之前先买点？",
                                                 "没人见过我的剑，因为我不用剑！"};
static const std::vector<std::string> AttackTalks{"看招！", "注意了！", "嘿呀~", "这下怎么样？"};
static const std::vector<std::string> HitTalks{"哎呀", "可恶", "怎么会...", "好痛！", "你给我小心点！"};

void OneOnOnePanel::Duellist::Enter(const DuelSailorData& data, Object* stage, int layer) {
  constexpr float FigureScale = 1.778f;
  Data = data;
  Role = BattleRole::CreatMe(StartPos->Pos(), Data.id, stage, layer);
  Role->object()->SetLocalScale(FigureScale);
  Role->SetReadyPos(stage->LocalPoint(ReadyPos->Pos()).x);

  TalkBox::Seat(Dialog->Find<Image>("icon"), Icons::Role, Data.icon);
  Dialog->Find<Text>("name_text")->SetText(Data.name);
  AtkNum->SetText(ToText(Data.AttrLead));
  HpBar = BarObj->Add<SailorHpBar>();
  HpBar->Setup(Data.hp, Data.hp);
  Talk = Dialog->Find("TalkTextObj")->Add<AutoText>();
  Say(StartTalks);
}

void OneOnOnePanel::Duellist::Say(const std::vector<std::string>& lines) {
  static std::string last;  // nobody repeats what has just been said
  std::string line = last;
  while (line == last) line = Random::Decor().OneOf(lines);
  Talk->Refresh(last = line);
}

void OneOnOnePanel::Init_(const SailorData& myCap, const NpcCap& enmCap, SimpleCallback_Int endCb) {
  EndCallback = std::move(endCb);
  canvas_->SetCamera(nullptr);
  Object* stage = Object::Make("Stage", arena_.Get());  // counts in the world's units
  Left.Enter(DuelSailorData(myCap), stage, 200);
  Left.Role->Flip();
  Left.Role->RaiseSabre();
  Right.Enter(DuelSailorData(enmCap), stage, 100);

  RoundCount = rounds_->Add<RoundCountWidget>();
  AttackLBtn->OnClick({this, &OneOnOnePanel::OnAttack_, DuelAttackType::Light});
  AttackMBtn->OnClick({this, &OneOnOnePanel::OnAttack_, DuelAttackType::Mid});
  AttackHBtn->OnClick({this, &OneOnOnePanel::OnAttack_, DuelAttackType::Heavy});
  EnableButtons_(false);
  UIAnim->Play("start");
}

void OneOnOnePanel::EnableButtons_(bool on) {
  IsBothReady = on;
  for (Button* button : {&*AttackLBtn, &*AttackMBtn, &*AttackHBtn}) button->SetInteractable(on);
}

// A round begins when both stand ready.
void OneOnOnePanel::Update() {
  if (isOver_ || IsBothReady) return;
  if (Left.Role->State != BattleRoleState::Ready || Right.Role->State != BattleRoleState::Ready) return;
  EnableButtons_(true);
  RoundCount->NextRound();
}

int OneOnOnePanel::IsLeftWin(DuelAttackType left, DuelAttackType right) {
  constexpr int outcomes[] = {0, 1, -1};
  return outcomes[(static_cast<int>(left) - static_cast<int>(right) + 3) % 3];
}

void OneOnOnePanel::OnAttack_(DuelAttackType LeftChoice) {
  if (!IsBothReady) return;
  EnableButtons_(false);
  auto RightChoice = static_cast<DuelAttackType>(Random::Game().Range(0, 3));
  Left.Role->Attack(LeftChoice);
  Right.Role->Attack(RightChoice);
  DelayDo({this, &OneOnOnePanel::Hit_, IsLeftWin(LeftChoice, RightChoice)}, 0.5f);
}

void OneOnOnePanel::Hit_(int outcome) {
  auto takes = [&](Duellist& one, const Duellist& other, bool isHit) {
    if (isHit) one.Data.OnDmg(outcome == 0 ? other.Data.atk / 2 : other.Data.atk);
    one.Say(isHit ? HitTalks : AttackTalks);
    one.HpBar->SetCurNum(one.Data.hp);
  };
  takes(Right, Left, outcome >= 0);
  takes(Left, Right, outcome <= 0);
  arena_->Get<Animator>()->Play("Blow");
  if (CheckDuelOver()) return;
  const bool isRightsLoss = outcome > 0 || (outcome == 0 && Left.Data.atk >= Right.Data.atk);
  if (outcome >= 0) Right.Role->OnHit(isRightsLoss);
  if (outcome <= 0) Left.Role->OnHit(!isRightsLoss);
}

bool OneOnOnePanel::CheckDuelOver() {
  bool lost = Left.Data.IsDead(), won = Right.Data.IsDead();
  if (!lost && !won && !RoundCount->AllRoundOver()) return false;
  if (won) Right.Role->OnHitDie();
  if (lost) Left.Role->OnHitDie();
  DuelOver(won - lost);
  return true;
}

void OneOnOnePanel::DuelOver(int DuelRsult) {
  isOver_ = true;
  UIAnim->Play(DuelRsult > 0 ? "win" : DuelRsult < 0 ? "loss" : "draw");
  DelayDo({this, [this, DuelRsult] { EndCallback(DuelRsult); }}, 1);
}
