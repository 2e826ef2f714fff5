/*
 * Runs buying and selling at the market. The shared seller keeps its own count of the port's
 * stock, turns a chosen amount into the parcel departGoods, and pays for it in Buy_ once the
 * confirmation sheet says yes. The chairman adds a card duel that can lower that parcel's total,
 * and a second path that sells from the fleet's cargo. The vendor checks rank, nation and means
 * before he opens the buy panel at all.
 */
#include "firstmode/port/market/MarketDialog.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "engine/base/Random.h"
#include "firstmode/cards/CardData.h"
#include "firstmode/cards/CardPrepare.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/Calculators.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/boxes/HintChoicePanel.h"

// --- Buying

GoodsSellerDialog::GoodsSellerDialog(std::string name, std::string icon, SimpleCallback onExit, bool isBlack,
                                     Refusals refusals)
    : BuildingDialog(std::move(name), std::move(icon), std::move(onExit)),
      portData(Global::portMain->PortData),
      goodsObj(Global::portMain->PortRow().Str(isBlack ? "bgoods" : "sgoods"),
               isBlack ? portData->hsupply : portData->supply),
      sGoods(GameConfig::GoodsJsonCfg[goodsObj.id].Str("good")),
      isBlack_(isBlack),
      refusals_(std::move(refusals)) {
  // The initializers above depend on the order of the fields in the class: goodsObj reads
  // portData, and sGoods reads goodsObj.id. Reordering the fields would read them before they are
  // made.
  SetGolds();
}

// With the list of kinds full, goods already aboard can still be bought, as they need no new kind.
bool GoodsSellerDialog::HasRoomForKind_() const {
  const auto& cargo = MyFleetData().CargeList;
  return CountOf(cargo) < FleetData::MaxCargeType ||
         std::ranges::any_of(cargo, [&](auto& parcel) { return parcel->id == goodsObj.id; });
}

// The first reason that applies wins: no stock, not enough gold for one unit, no free space, no
// room for another kind. The pointer leads into refusals_, so it lives as long as the dialog.
const BuildingDialog::Texts* GoodsSellerDialog::Refusal_() const {
  const FleetData& fleet = MyFleetData();
  if (goodsObj.Count <= 0) return &refusals_.LackSupplyTalk;
  if (fleet.Gold < TradeCaculator::CalculateBuyPrice(goodsObj.id)) return &refusals_.LackGoldsTalk;
  if (fleet.GetEmptyCargeCount() <= 0) return &refusals_.WarehouseFullTalk;
  return HasRoomForKind_() ? nullptr : &refusals_.GoodsKindTalk;
}

int GoodsSellerDialog::GetMaxBuyNum() {
  if (!HasRoomForKind_()) return 0;
  const FleetData& fleet = MyFleetData();
  const int price = TradeCaculator::CalculateBuyPrice(goodsObj.id);
  const int fits = std::min(goodsObj.Count, fleet.GetEmptyCargeCount());
  // With 40 in stock, 25 places free, a price of 30 and 600 gold, fits is 25 and the gold buys 20,
  // so 20 is the answer. A price of 0 skips the division.
  return price > 0 ? std::min(fits, fleet.Gold / price) : fits;
}

// The panel gets functions for the stock and the maximum, not numbers, so that showing it again
// after a purchase gives fresh figures.
void GoodsSellerDialog::OpenBuyPanel_(SimpleCallback onCancel) {
  marketBuy =
      MarketBuyPanel::CreatMe(goodsObj, GetChatWidgetSpot(), {this, &GoodsSellerDialog::GetSupplyCount},
                              {this, &GoodsSellerDialog::GetMaxBuyNum}, std::move(onCancel),
                              {this, &GoodsSellerDialog::OnBuyCountClick});
}

void GoodsSellerDialog::OnBuyCountClick(int count) {
  tLog::Log(count);
  auto* panel = UIManager::CreatePanel<MarketBuyConfirmPanel>();
  // Checked before departGoods is replaced, so a sheet that fails to open changes nothing.
  if (!panel) return;
  departGoods = std::make_shared<GoodsData>(goodsObj, count);
  // The total has to be set before the sheet's Init, which prints it from the parcel.
  departGoods->SetTotalBuyPrice(TradeCaculator::GetTotalBuyPrice(*departGoods));
  marketBuyConfirm = panel;
  panel->Init(*departGoods, {this, &GoodsSellerDialog::OnBargainClick},
              {this, &GoodsSellerDialog::OnBuyConfirmClick});
  panel->SetBargainButton(!isBlack_);
}

bool GoodsSellerDialog::Buy_() {
  const int count = departGoods->Count;  // loading may empty the parcel
  // On failure the stock count, the gold display and the sound are all left alone, and the callers
  // learn of it by false.
  if (!TradeCaculator::Buy(departGoods, isBlack_)) return false;
  // goodsObj took its count from the port when the dialog was made, so it is lowered here to keep
  // the panels and GetMaxBuyNum in step.
  goodsObj.Depart(count);
  SetGolds();
  Global::Main->soundMgr->PlaySound(SoundKey::Buy);
  return true;
}

// --- The chairman

MarketDialog::MarketDialog(const std::string& icon, SimpleCallback onExit)
    : GoodsSellerDialog("商会主席", icon, std::move(onExit), false,
                        {{"80210", "80211"}, {"80205", "80206"}, {"80207", "80208"}, {"80209"}}),
      cardDeck("market_" + Global::portMain->PortRow().Str("class")) {
  Say_(OneLine("nchat72", {sGoods}), {this, &MarketDialog::OpenMarketPanel});
}

void MarketDialog::OpenMarketPanel() {
  marketPanel = MarketWeidget::CreatMe(goodsObj, GetChatWidgetSpot(), {this, &MarketDialog::Kill},
                                       {this, &MarketDialog::OnBuyClick}, {this, &MarketDialog::OnSellClick});
}

void MarketDialog::OnBuyClick() {
  if (const Texts* refusal = Refusal_()) return Refuse_(*refusal);
  Say_(OneLine("nchat73"));
  OpenBuyPanel_({this, &MarketDialog::OnBuyCancelClick});
}

void MarketDialog::OnBuyConfirmClick() {
  Say_(OneLine("nchat74"));
  // The buy panel goes whether or not the payment succeeds; the offer behind it is redrawn only
  // after a success. Selling the last unit ends the whole conversation.
  marketBuy->KillSelf();
  if (Buy_()) marketPanel->Show(goodsObj);
  if (goodsObj.Count == 0) Kill();
}

void MarketDialog::OnBargainClick() {
  // The sheet is hidden, not killed, because the parcel is still open: ShowPurchase_ brings it
  // back after a refusal, a retreat or a win.
  marketBuyConfirm->object()->SetActive(false);
  if (!CardNpcData::PlayerHasAHand())
    return Interrupt_(Talk(CardLockedTalk), {this, &MarketDialog::ShowPurchase_});
  Interrupt_(Talk(BargainTalk), {this, &MarketDialog::Bargain_});
}

void MarketDialog::Bargain_() {
  marketBuy->object()->SetActive(false);
  Say_(GameConfig::NpcdeckCfg[cardDeck].Str("talk"));
  auto* prepare = CardPrepare::CreatMe(GetChatWidgetSpot());
  prepare->InitBargain(*departGoods);
  prepare->ExitCb = {this,
                     [this, prepare = Ref<CardPrepare>(prepare)] { ShowPurchase_(), prepare->KillSelf(); }};
  // Going to the duel brings back only the buy panel. The confirmation stays hidden until
  // CardBattleEnd decides: a win shows it with the lower total, a loss closes it and leaves the
  // buy panel for another choice.
  prepare->PlayCardCb = {this, [this, prepare = Ref<CardPrepare>(prepare)] {
                           marketBuy->object()->SetActive(true);
                           prepare->KillSelf();
                           Global::portMain->EnterCardBattle(CardBattleMod::Bargaining, cardDeck,
                                                             {this, &MarketDialog::CardBattleEnd});
                         }};
}

void MarketDialog::ShowPurchase_() {
  marketBuy->object()->SetActive(true);
  marketBuyConfirm->object()->SetActive(true);
}

// Continue is no result yet, so it changes nothing on the screen.
void MarketDialog::CardBattleEnd(CardBattleState state) {
  if (state == CardBattleState::Win)
    Interrupt_(Talk(CardWinTalk), {this, &MarketDialog::LowerPrice_});
  else if (state != CardBattleState::Continue)
    Interrupt_(Talk(CardLossTalk), {this, [this] { marketBuyConfirm->Kill(); }});
  tLog::Log("卡牌战斗回调");
}

void MarketDialog::LowerPrice_() {
  const auto full = static_cast<float>(TradeCaculator::GetTotalBuyPrice(*departGoods));
  // Rounded up, so a fraction of a coin goes to the seller: were BargainRat 0.9, a total of 101
  // would become 90.9 and then 91. The base is worked out anew by the calculator, not taken from
  // the stored total.
  departGoods->SetTotalBuyPrice(CeilToInt(full * GameConfig::BargainRat));
  ShowPurchase_();
  marketBuyConfirm->Refersh(*departGoods);
  // One win per parcel. Choosing an amount again makes a new parcel at full price, with the button
  // back.
  marketBuyConfirm->SetBargainButton(false);
}

void MarketDialog::OnSellClick() {
  if (MyFleetData().GetGoodsAmount() == 0) return Refuse_({"80212", "80213"});
  marketSell = MarketSellPanel::CreatMe(GetChatWidgetSpot(), {this, &MarketDialog::OnSellGoodsClick},
                                        {this, &MarketDialog::OnSellCancelClick});
  const std::string& lGoods = GameConfig::GoodsJsonCfg[Global::portMain->PortRow().Str("lgoods")].Str("good");
  // An lcount of 999 still speaks of a small amount, 1000 of a large one.
  Say_(OneLine("nchat75", {lGoods, portData->lcount < 1000 ? "少量" : "大量"}));
}

void MarketDialog::OnSellGoodsClick(int index) {
  tLog::Log(index);
  // The index is a place in the cargo list. The shared parcel is taken at once and carried through
  // the questions that follow, so a later change of the list can't swap it for another.
  const Shared<GoodsData>& parcel = MyFleetData().CargeList.at(static_cast<size_t>(index));
  const SimpleCallback offer{this, [this, parcel] {
                               MarketSellConfirmPanel::CreatMe(
                                   *parcel, GetChatWidgetSpot(),
                                   {this, &MarketDialog::OnSellConfirmClick, parcel});
                             }};
  // Goods promised to an agent get one more question first; its yes runs the same offer that other
  // goods reach directly.
  if (!GameTaskTool::IsPromised(parcel->id)) return offer();
  auto* question = UIManager::MessageBoxChoice(
      Format(PromisedHint, GameConfig::GoodsJsonCfg[parcel->id].Str("good")), offer);
  if (!question) return;
  // It hangs from the screen's foot, as the list does, so its answer never lies on a row.
  const float lower = (question->object()->element()->Size().y - 1280) / 2;
  // Each part moves by half of what the height exceeds 1280: at 1600 that is 160, at 1280 nothing
  // moves.
  for (Object* part : question->object()->Children())
    part->element()->SetAt(part->element()->At() - Vector2{0, lower});
}

void MarketDialog::OnSellConfirmClick(Shared<GoodsData> parcel) {
  if (!TradeCaculator::Sell(parcel)) return;
  Say_(OneLine("nchat76"));
  SetGolds();
  // After the last parcel the list closes; otherwise it is drawn again, since the rows count by
  // place in the cargo.
  if (MyFleetData().CargeList.empty())
    marketSell->KillSelf();
  else
    marketSell->Show();
  // The offer behind shows the hold's state and whether selling is possible, and both have just
  // changed.
  marketPanel->Show(goodsObj);
  Global::Main->soundMgr->PlaySound(SoundKey::SellOut);
}

void MarketDialog::OnSellCancelClick() {
  Say_(OneLine("nchat72", {sGoods}));
  marketPanel->Show(goodsObj);
}

// --- The vendor

BlackMarketDialog::BlackMarketDialog(const std::string& icon, SimpleCallback onExit)
    : GoodsSellerDialog("黑市商贩", icon, std::move(onExit), true,
                        {{"80239", "80240"}, {"80234", "80235"}, {"80236", "80237"}, {"80238"}}) {
  // When the check fails it has already ended the talk with its reason, so the greeting must not
  // follow.
  if (CanOpenBuyPanel()) Say_(OneLine("nchat79", {sGoods}), {this, &BlackMarketDialog::OpenBuyPanel});
}

// Rank comes first (5 is refused, 6 passes), then nation, then the common reasons for a refusal. A
// port of NationNon skips the nation test.
bool BlackMarketDialog::CanOpenBuyPanel() {
  const FleetData& fleet = MyFleetData();
  if (fleet.FleetTitle < FleetTitleLimit)
    EndWith_(Talk(TitleOrNationTalk));
  else if (portData->nation != GameConfig::NationNon && fleet.Nation != portData->nation)
    EndWith_(Talk(NationDiffTalk, {GameConfig::NationDic.Get(portData->nation)}));
  else if (const Texts* refusal = Refusal_())
    EndWith_(Talk(Random::Game().OneOf(*refusal)));
  else
    return true;
  return false;
}

void BlackMarketDialog::OpenBuyPanel() {
  // There is no offer panel behind this one, so cancelling ends the conversation.
  OpenBuyPanel_({this, &BlackMarketDialog::Kill});
  marketBuy->SetTitle("黑市商品");
}

void BlackMarketDialog::OnBuyConfirmClick() {
  Say_(OneLine("nchat80"));
  if (!Buy_()) return;
  marketBuy->Show(goodsObj);
  // Unlike the chairman's, this buy panel stays open for another purchase, until stock, gold,
  // space or kinds rule one out. Only the fact of a refusal counts here; its words are not spoken.
  if (Refusal_()) Kill();
}
