// Message boxes. While one of its type is open, another is refused and its callbacks never run.
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldCostChoicePanel.h"
#include "ui/framework/boxes/KeldHintChoicePanel.h"
#include "ui/framework/boxes/KeldHintPanel.h"
#include "ui/framework/boxes/KeldTradeHintPanel.h"
#include "ui/framework/boxes/MaskPanel.h"

namespace KeldSea {

static const MadeFrom<MaskPanel> madeMaskPanel{"Prefab/KeldSeaMod/UI/Common/MaskPanel"};

KeldHintPanel* KeldUIManager::MessageBox(const std::string& info, SimpleCallback cb,
                                         const std::string& btnInfo) {
  if (Note_("box", info)) return cb(), nullptr;
  auto* panel = CreatePanel<KeldHintPanel>();
  if (panel) panel->Init(info, std::move(cb), btnInfo);
  return panel;
}

KeldTradeHintPanel* KeldUIManager::TradeMessageBox(const std::string& info, SimpleCallback cb,
                                                   const std::string& btnInfo) {
  if (Note_("box", info)) return cb(), nullptr;
  auto* panel = CreatePanel<KeldTradeHintPanel>();
  if (panel) panel->Init(info, std::move(cb), btnInfo);
  return panel;
}

KeldHintChoicePanel* KeldUIManager::MessageBoxChoice(const std::string& info, SimpleCallback cb,
                                                     SimpleCallback cancelCb) {
  if (Note_("choice", info)) return cb(), nullptr;
  auto* panel = CreatePanel<KeldHintChoicePanel>();
  if (panel) panel->Init(info, std::move(cb), std::move(cancelCb));
  return panel;
}

KeldCostChoicePanel* KeldUIManager::MessageCostChoice(const std::string& info,
                                                      const Dic<std::string, int>& cost, SimpleCallback cb,
                                                      SimpleCallback cancelCb) {
  if (Note_("choice", info)) return cb(), nullptr;
  auto* panel = CreatePanel<KeldCostChoicePanel>();
  if (!panel) return nullptr;
  panel->Init(info, std::move(cb), std::move(cancelCb));
  panel->SetCostInfo(cost);
  return panel;
}

MaskPanel* KeldUIManager::CreaMaskPanel(Object* parent) {
  return CreatePanel<MaskPanel>(parent);
}

}  // namespace KeldSea
