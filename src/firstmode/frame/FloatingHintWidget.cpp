#include "firstmode/frame/FloatingHintWidget.h"

#include "config/GameConfig.h"
#include "engine/scene/Tween.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/world/GameUtils.h"

static const MadeFrom<FloatingHintWidget> madeFloatingHintWidget{FloatingHintWidget::ResPath};

static std::string GainHint(const std::string& matId, const std::string& amount) {
  return GameConfig::MateCfg[matId].Str("name") + "," + amount;
}

void FloatingHintWidget::ShowMats(const std::string& hints) {
  if (hints.empty()) return;
  std::vector<std::string> lines;
  for (const std::string& part : Split(hints, ';'))
    lines.push_back(GainHint(Split(part, ',').at(0), Split(part, ',').at(1)));
  ShowHints(std::move(lines));
}

void FloatingHintWidget::ShowMats(const Dic<std::string, int>& hints) {
  std::vector<std::string> lines;
  for (auto& [id, amount] : hints) lines.push_back(GainHint(id, ToText(amount)));
  ShowHints(std::move(lines));
}

void FloatingHintWidget::ShowHints(std::vector<std::string> hints) {
  if (hints.empty() || !HeadPanel::Instance || !HeadPanel::Instance->GetFallingInfoPos()->Visible()) return;
  const auto items = Split(hints.front(), ',');
  hints.erase(hints.begin());
  CreatMe(items.at(0), items.at(1), HeadPanel::Instance->GetFallingInfoPos())->OnMovingEnd = [hints] {
    ShowHints(hints);
  };
}

FloatingHintWidget* FloatingHintWidget::CreatMe(const std::string& Title, const std::string& Info,
                                                Object* parent) {
  auto* hint = CreateAtSpot<FloatingHintWidget>(parent);
  hint->Show(Title, Info);
  return hint;
}

void FloatingHintWidget::Show(const std::string& Title, const std::string& Info) {
  const int amount = ParseInt(Info);
  txt_Title->SetText(Title);
  txt_Info->SetText(amount < 0 ? GameUtils::GetColorStr(ToText(amount), GameConfig::NegativeCol)
                               : GameUtils::GetColorStr("+" + ToText(amount), GameConfig::PositiveCol));
  if (object()->Visible()) Moving();
}

void FloatingHintWidget::Moving() {
  Tween::Sequence(object())
      .Wait(0.3f)
      .Then(Tween::MoveBy(object(), {0, 100}, 0.5f))
      .Call({this, [this] { OnMovingEnd(); }})
      .Then(Tween::Alpha(object(), 0, 0.3f))
      .Call({this, &FloatingHintWidget::KillSelf});
}
