/*
 * Lets the player pick a number of shares, shows what they cost and hands the order to the card
 * through the callbacks in the payload. Init() replaces the figures, subscribes to the player's
 * summary and opens the section at once while shares are for sale; with none left it waits for a
 * printing offer and the player's level. Slider moves and balance changes both end in redraw(),
 * which reads buyvenueViewModel, so the model has to be brought up to date first. The mode flag
 * isBuyAndPrint decides what the shared labels mean and in which unit the slider counts.
 */
#include "property/buy/buy_info.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "engine/reactive/patience.h"
#include "engine/ui/text/markup.h"
#include "game/account/player_service.h"
#include "game/bank/shortfall.h"
#include "game/property/own_portfolio.h"
#include "game/rewards/usable_cards.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/text/amounts.h"
#include "ui/text/unknown.h"

namespace Property {
namespace {

using Core::TextColorStyle;

// Cash, after the influence where that is asked for too.
QString combinedPrice(const BuyvenueViewModel& model)
{
    // A cash price below 1 shows a bare 0, and an influence price is then left out as well.
    if (model.Price.Cash < 1)
        return QStringLiteral("0");
    const QString cash = UI::Amounts::cash(model.CashCost());
    return model.Price.Influence > 0
               ? UI::StringUtils::IconInfluence + UI::Amounts::grouped(model.InfluenceCost()) + u' ' + cash
               : cash;
}

// The key is set even for a label that stays hidden; a percent of zero or less hides it.
void showBoost(UI::TranslatableText* label, const QString& key, double percent)
{
    label->SetKey(key, UI::filledWith(percent));
    label->setActive(percent > 0);
}

}  // namespace

void BuyInfo::onCreated()
{
    CardSection::onCreated();
    sharesSlider->OnValueChanged.add({this, &BuyInfo::onSliderChanged});
    buyButton->onClick.add({this, &BuyInfo::onBuyButton});
    infoToolTipBtn->onClick.add({this, &BuyInfo::displayToolTip});
    // What is being bought stays on the slider.
    connect(buyButton, &Engine::Control::interactableChanged, sharesSlider, [this] {
        // The slider follows the button both ways. updateTextCosts() skips its work during a
        // payment, so the colours are brought up to date when the button changes state.
        sharesSlider->SetInteractable(buyButton->isInteractable());
        updateTextCosts();
    });
}

void BuyInfo::Init(const Payload& newPayload)
{
    payload = newPayload;
    // This replaces the whole model, so the balance, the level, the chosen shares and the printing
    // price of an earlier call are gone until follow(), open() and offerPrinting() fill them in
    // again.
    buyvenueViewModel = {.Price = payload.Price,
                         .AvailableShares = payload.Share.MaxShares - payload.Share.BoughtShares};
    // With 1000 shares at most and 1000 bought, 0 are available and the section turns to printing.
    isBuyAndPrint = buyvenueViewModel.AvailableShares < 1;
    setUI();
    // Has to come before open(): a balance that is delivered on subscribing is then already in the
    // model when SharesUserCanBuy() picks the start of the slider. Without a balance that start
    // would be 1 for a share that costs cash.
    follow();
    if (!isBuyAndPrint)
        return open(1, buyvenueViewModel.AvailableShares, buyvenueViewModel.SharesUserCanBuy());
    // The section may be open with figures that hold no longer.
    buyButton->setInteractable(false);
    // Only the level is taken from the summary, and repeats are dropped, so a mere change of
    // balance does not go through offerPrinting() again.
    const auto levels = Engine::map(service<Game::IPlayerService>()->PlayerSummaryModel(),
                                    [](const Game::PlayerSummary& summary) { return summary.Level; });
    subscriptions += Engine::combineLatest(payload.Printing, Engine::distinct(levels))
                         .subscribe([this](const auto& latest) {
                             const auto& [offer, level] = latest;
                             offerPrinting(offer, level);
                         })
                         .until(this);
}

// Clearing the subscriptions means that neither a new balance nor a new printing offer reaches the
// section before the next Init(). Cancelling also ends the token given to the inventory, and the
// reset of offered makes the next open() count as a first one, which unfolds the section and
// places the slider anew.
void BuyInfo::Hide()
{
    subscriptions.clear();
    CTS().cancel();
    offered.reset();
    setExpanded(false);
    setActive(false);
}

void BuyInfo::follow()
{
    const auto followSummary = [this](const std::optional<Game::PlayerSummary>& summary) {
        const auto balance = summary ? summary->Balance : std::nullopt;
        // Compared before the new balance is stored, so it tells whether the slider still stands
        // where the old figures had put it. If it started at 1 for want of a balance and 40 shares
        // turn out to be affordable, it moves to 40; a player who has already chosen 7 keeps 7.
        const bool isUntouched = sharesSlider->Value() == buyvenueViewModel.SharesUserCanBuy();
        const bool wasKnown = std::exchange(isBalanceKnown, UI::awaitBalance(buyButton, balance));
        if (isBalanceKnown) {
            buyvenueViewModel.PlayerLevel = summary->Level;
            buyvenueViewModel.Balance = *balance;
        }
        // Only the step from an unknown to a known balance may move the slider; later changes of
        // balance leave it alone. During the first Init() offered is still empty, and open() sets
        // the start instead.
        if (isBalanceKnown && !wasKnown && isUntouched && offered && !isBuyAndPrint) {
            sharesSlider->SetValue(buyvenueViewModel.SharesUserCanBuy());
            buyButton->renewTerms();
        }
        redraw();
    };
    // Init() may run again while the section is open. Without this the former listeners, the one
    // for printing included, would go on beside the new ones.
    subscriptions.clear();
    subscriptions += Engine::orNothing(service<Game::IPlayerService>()->PlayerSummaryModel(), 0)
                         .subscribe(followSummary)
                         .until(this);
}

// Turns the offer from shares into slider units. At least 50 and at most 1000 shares give the
// limits 5 and 100; a minimum of 5 shares would divide to 0 and is raised to one unit, which is 10
// shares. An offer that is unavailable or above the player's level hides the section.
void BuyInfo::offerPrinting(const Game::PrintShares& offer, qint64 level)
{
    if (!offer.Restrictions.Available || level < offer.Restrictions.MinLevel)
        return Hide();
    // Stored before open(), since the row of the fee and the fee itself are worked out from it
    // there.
    buyvenueViewModel.Print = offer.PrintPricePerShare;
    const qint64 fewest = std::max<qint64>(offer.MinShares / SLIDER_STEP_SIZE, 1);
    open(fewest, offer.MaxShares / SLIDER_STEP_SIZE, fewest);
}

void BuyInfo::open(qint64 min, qint64 max, qint64 start)
{
    // Keeps the mode shown until now. An empty value differs from both true and false, so the
    // first opening places the slider just as a change of mode does; with the same mode the
    // player's choice is kept.
    const std::optional<bool> before = std::exchange(offered, isBuyAndPrint);
    showMode();
    setActive(true);
    sharesSlider->SetLimits(min, max);
    if (before != isBuyAndPrint)
        sharesSlider->SetValue(start);
    // Called directly because Init() has set the chosen shares back to 0, and the slider need not
    // have moved since.
    onSliderChanged(sharesSlider->Value());
    buyButton->setInteractable(!payload.IsSpecial);
    // Borrows the key that showMode() has just set, so that call has to come earlier.
    buyButtonText->SetKey(buyPrintLabelText->Key());
    setUpButton();
    // Read and cleared in one go, so a used card folds the section for a single update. A change
    // of mode while the section is unfolded runs onExpanded() instead, which offers or withdraws
    // the place for the card.
    const bool closes = std::exchange(closesAfterCard, false);
    if (!before)
        setExpanded(true);
    else if (closes)
        setExpanded(false);
    else if (before != isBuyAndPrint && IsExpanded())
        onExpanded();
}

void BuyInfo::onSliderChanged(qint64 value)
{
    // When printing, the slider counts tens: 7 stands for 70 shares.
    buyvenueViewModel.SharesToBuy = isBuyAndPrint ? value * SLIDER_STEP_SIZE : value;
    redraw();
}

void BuyInfo::setUI()
{
    const Game::Portfolio::Price& price = payload.Price;
    coinsCost->setActive(price.Coins > 0);
    contractsCost->setActive(buyvenueViewModel.ContractPrice() > 0);
    // Reads the states set by the two lines above, so the row disappears when it would be empty.
    otherCosts->setActive(coinsCost->isActive() || contractsCost->isActive());
    comingSoonLayer->setActive(payload.IsSpecial);
    const auto boosts = payload.Estimation ? payload.Estimation->FactorsPercent : Game::Profit::FactorsPercent();
    showBoost(categoryBoost, CATEGORY_BOOST_LABEL_KEY, boosts.Category);
    showBoost(tierBoost, TIER_BOOST_LABEL_KEY, boosts.Tier);
    // This text counts its places from {0}.
    additionalInfluenceFee->SetKey(ADDITIONAL_FEE,
                                   [fee = UI::StringUtils::IconInfluence + QString::number(price.InfluenceFee)](
                                       const QString& text) { return Engine::filled(text, fee); });
    infoTooltip->setActive(price.InfluenceFee > 0);
}

void BuyInfo::showMode()
{
    using Core::ColorStyleID;
    const Game::PrintPricePerShare& printing = buyvenueViewModel.Print;
    buyPrintLabel->LoadSprite(Core::AssetType::Sprite(QStringLiteral("assets_buttons"),
                                                      isBuyAndPrint ? QStringLiteral("button_promo")
                                                                    : QStringLiteral("button_calltoaction")));
    buyButtonImage->SetStyle(isBuyAndPrint ? ColorStyleID::PromoButtonPressedHighlight : ColorStyleID::BgBarPositive);
    buyPrintLabelText->SetKey(isBuyAndPrint ? BUY_PRINT_SHARES_LABEL_KEY : BUY_MORE_SHARES_LABEL_KEY);
    buyProfitOrPrintPriceText->SetKey(isBuyAndPrint ? PRINT_PRICE_LABEL_KEY : PORTFOLIO_PROFIT_LABEL_KEY);
    sharesPriceOrPrintAmount->setActive(!isBuyAndPrint);
    // Init() empties the printing price and only offerPrinting() fills it, so this row stays away
    // while ordinary shares are sold.
    printFeeTitle->setActive(printing.Coin > 0 || printing.CoinMinimalCost > 0);
}

void BuyInfo::redraw()
{
    updateCostOnSlider();
    updateTextCosts();
    setUpButton();
}

void BuyInfo::updateCostOnSlider()
{
    const BuyvenueViewModel& model = buyvenueViewModel;
    sharesText->setText(QString::number(model.SharesToBuy));
    sharesPriceOrPrintAmount->SetKey(BUY_INFO_PRICE, UI::filledWith(combinedPrice(model)));
    // Both labels get the same text, but at most one is shown: which one depends on the mode, and
    // neither appears without a reduction.
    for (UI::ExtendedText* const regular : {notDiscountedPrice, notDiscountedPriceForPrint})
        regular->setText(UI::StringUtils::IconCash + u' ' + UI::Amounts::grouped(model.RegularCashCost()));
    notDiscountedPrice->setActive(model.IsReduced() && !isBuyAndPrint);
    notDiscountedPriceForPrint->setActive(model.IsReduced() && isBuyAndPrint);
    coinsCost->setText(UI::StringUtils::IconCoins + u' ' + UI::Amounts::grouped(model.CoinsCost()));
    printFee->setText(UI::StringUtils::IconCoins + u' ' + UI::Amounts::grouped(model.PrintingFee()));
    // Without a contract the old text stays, which does no harm as setUI() has hidden the label.
    if (model.Price.Contract)
        contractsCost->setText(UI::Amounts::contractSign(model.Price.Contract->Tier)
                               + model.ContractsCost().toString());

    dailyProfitOrPrintPrice->setText(isBuyAndPrint ? combinedPrice(model) : dailyProfit());
}

// A guaranteed profit other than 0 goes before the estimate per share. The product is formed
// before the conversion to a whole number, so 2.5 per share makes 25 for 10 shares.
QString BuyInfo::dailyProfit() const
{
    if (!payload.Estimation)
        return UI::UNKNOWN;
    const double guaranteed = payload.Estimation->Guaranteed.value_or(0);
    const double perShare = guaranteed != 0 ? guaranteed : payload.Estimation->ProfitPerShare;
    const auto profit = Engine::BigInteger::fromDouble(perShare * double(buyvenueViewModel.SharesToBuy));
    return UI::StringUtils::IconCash + u' ' + UI::Amounts::grouped(profit);
}

void BuyInfo::updateTextCosts()
{
    // What is being paid, or was, may be gone from the balance already.
    if (UI::isPaying(buyButton) || !isCardOpen())
        return;
    const BuyvenueViewModel& model = buyvenueViewModel;
    // While the balance is unknown nothing is marked as too expensive.
    const auto mark = [this](UI::ExtendedText* text, bool canPay, TextColorStyle colour = TextColorStyle::Primary) {
        text->SetTextColor(canPay || !isBalanceKnown ? colour : TextColorStyle::Negative);
    };
    const bool hasCash = model.CashCost() <= model.Balance.Cash;
    mark(sharesPriceOrPrintAmount, hasCash, model.IsReduced() ? TextColorStyle::Promo : TextColorStyle::Primary);
    if (isBuyAndPrint)
        mark(dailyProfitOrPrintPrice, hasCash, model.IsReduced() ? TextColorStyle::Highlight : TextColorStyle::Primary);
    else
        dailyProfitOrPrintPrice->SetTextColor(TextColorStyle::Positive);
    mark(coinsCost, model.CoinsCost() <= model.Balance.Coins);
    // The fee is due once on top of the influence for the shares: 10 shares at 2 and a fee of 5
    // need 25.
    mark(additionalInfluenceFee,
         model.InfluenceCost() + double(model.Price.InfluenceFee) <= double(model.Balance.Influence));
    mark(printFee, model.PrintingFee() <= model.Balance.Coins);
    mark(contractsCost, model.ContractsCost() <= model.PlayerContracts());
}

void BuyInfo::setUpButton()
{
    const BuyvenueViewModel::Outcome outcome = buyvenueViewModel.GetOutcome();
    Core::ButtonExtensions::setLocked(buyButton, outcome.LooksLocked);
    // The terms name the count, the cash and the next step, so 20 shares at 250 that can be bought
    // give "20 for 5000, 0". They change as soon as one of the three does.
    buyButton->setTerms(QStringLiteral("%1 for %2, %3")
                            .arg(QString::number(buyvenueViewModel.SharesToBuy),
                                 buyvenueViewModel.CashCost().toString(), QString::number(outcome.Step)));
}

// The step is worked out afresh on the tap. The refusal is passed as a function, so it is put
// together when it is asked for, with the figures of that moment.
void BuyInfo::onBuyButton()
{
    using Outcome = BuyvenueViewModel::Outcome;
    const Outcome outcome = buyvenueViewModel.GetOutcome();
    const Game::Shortfall::Order order{buyButton, [this] { return refusal(); }};
    switch (outcome.Step) {
    case Outcome::Buy:
        buyClick();
        break;
    case Outcome::OfferCoins:
        Game::Shortfall::coins(outcome.Missing.toInt64(), order, Game::Shortfall::Report::None);
        break;
    case Outcome::OfferInfluence:
        Game::Shortfall::influence(order);
        break;
    case Outcome::OfferCash:
        Game::Shortfall::cash(outcome.Missing, order, buyvenueViewModel.PrintingFee());
        break;
    }
}

QString BuyInfo::refusal() const
{
    // Contracts are looked at here because GetOutcome() does not consider them.
    if (buyvenueViewModel.ContractsCost() > buyvenueViewModel.PlayerContracts())
        return QStringLiteral("message_error_not_enough_contracts");
    return Game::refusalToBuy(payload.VenueID);
}

Engine::Task<> BuyInfo::buyClick()
{
    // Lives in the coroutine until OnBought has finished, so the button stays busy for the whole
    // order.
    const UI::BusyButton busy(buyButton);
    co_await payload.OnBought(buyvenueViewModel.SharesToBuy, buyvenueViewModel.PrintingFee(), isBuyAndPrint);
}

Engine::Task<bool> BuyInfo::onCardClaimed(Game::CardPtr card)
{
    // The cast gives null for another kind of card and for no card, and both are declined, as is a
    // card that comes during a payment.
    const auto printing = std::dynamic_pointer_cast<Game::PrintingFreeCard>(card);
    if (!printing || UI::isPaying(buyButton))
        co_return false;
    // Set before the wait, because the text built in onExpanded() reads this count.
    printedByCard = printing->Shares();
    const UI::BusyButton busy(buyButton);
    const bool used = co_await payload.OnFreeCard(printing->Shares(), card->Id);
    if (used) {
        withdrawCard();
        // The new figures arrive later through Init(), whose open() then folds the section.
        closesAfterCard = true;
    }
    co_return used;
}

void BuyInfo::onExpanded()
{
    // Also called when the last shares are sold, or some come back, while it is open.
    if (!isBuyAndPrint)
        return withdrawCard();
    freeCardPlace->setActive(true);
    // Holds a reference that can be tested, as the text may be asked for after the section is
    // gone; the count is then 0.
    const auto tell = [section = Engine::Ref(this), name = Engine::Markup::plain(payload.Name)](const QString& text) {
        return Core::Translations::StringFormat(text, section ? section->printedByCard : 0, name);
    };
    inventory.Set({.Type = FreeClaimType(),
                   .Token = CTS().token(),
                   .Transform = freeCardPlace,
                   .ClaimedCallback = std::bind_front(&BuyInfo::onCardClaimed, this),
                   .Transformation = tell});
}

void BuyInfo::withdrawCard()
{
    inventory.Close();
    freeCardPlace->setActive(false);
}

void BuyInfo::collapse()
{
    withdrawCard();
    CardSection::collapse();
}

void BuyInfo::displayToolTip() { UI::showTip(TOOL_TIP_INFO, {}, infoTooltip, {{900, 273}, {520, 180}}); }

}  // namespace Property
