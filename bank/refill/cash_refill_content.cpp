/*
 * Lets the player choose how many coins to turn into cash and sends the refill. follow() takes in
 * each player summary and configuration, works out the rate and sets the slider to what is
 * missing; showAmounts() then redraws texts and colours for the slider's value. refill() sends the
 * chosen amount and either completes the transaction or gives the controls back. Initialize() must
 * run before the first balance arrives, since the target amount is fixed then.
 */
#include "bank/refill/cash_refill_content.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "core/utils/string_format.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/bank/cash_refill_payload.h"
#include "game/bank/shortfall.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/popup/notices.h"
#include "ui/particles/counter_bursts.h"
#include "ui/text/amounts.h"
#include "ui/text/string_utils.h"

namespace Bank {

using UI::LocalizationManager;
using UI::StringUtils::IconCoins;

namespace {

void reportRefill(qint64 coins, const Engine::BigInteger& cash)
{
    LocalizationManager::SetLocalizedString(QStringLiteral("refill_done"), [&](const QString& text) {
        UI::showToast(Core::Translations::StringFormat(text, UI::Amounts::grouped(cash), coins));
    });
    using Platform::AnalyticsLogger;
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::REFILL_EVENT,
        {{AnalyticsLogger::EventParams::COINS_SPENT, coins}, {AnalyticsLogger::EventParams::CASH_EARNED, cash}});
}

}  // namespace

void CashRefillContent::onCreated()
{
    TransactionContent::onCreated();
    closeButton->onClick.add({this, &CashRefillContent::Close});
    slider->OnValueChanged.add([this](qint64) { showAmounts(); });
    refillButton->onClick.add([this] {
        // Without coins the click leads to the shortfall guide, as there is nothing to refill
        // with.
        if (balance.Coins < 1)
            Game::Shortfall::coins(0, {refillButton});
        else
            refill();
    });
}

void CashRefillContent::Initialize(const std::shared_ptr<Game::ITransactionPayload>& payload)
{
    // The top bar opens the page without one.
    if (const auto shortfall = Game::payloadAs<Game::CashRefillContentPayload>(payload)) {
        missingToBuy = shortfall->MissingToBuy;
        coinsToKeep = shortfall->CoinsToKeep;
    } else if (payload) {
        Engine::Log::error("Payload for cash shop content isn't the right type!");
    }
}

void CashRefillContent::OnOpened()
{
    showControls();
    UI::awaitBalance(refillButton, std::nullopt);
    const auto summaries = service<Game::IPlayerService>()->PlayerSummaryModel();
    const auto configs = service<Core::IConfigsService>()->Configs().stream();
    Engine::combineLatest(summaries, Engine::present(configs))
        .subscribe([this](const auto& both) { follow(std::get<0>(both), std::get<1>(both)); })
        .untilHidden(this);
}

void CashRefillContent::follow(const Game::PlayerSummary& summary, const Core::BalanceConfig& config)
{
    using Core::RefillConfig;
    const QList<RefillConfig> rules = config->Refills ? config->Refills->ID : QList<RefillConfig>();
    // A level without a rule has that of the highest level below.
    const RefillConfig* rule = nullptr;
    // With rules for levels 1, 5 and 10, a player of level 7 gets the rule of level 5. The list
    // needn't be sorted.
    for (const RefillConfig& one : rules) {
        if (one.Level <= summary.Level && (!rule || one.Level > rule->Level))
            rule = &one;
    }
    // A negative divider counts as 0, the same as no rule, and showControls() then turns slider
    // and button off.
    const qint64 rate = rule ? std::max<qint64>(0, rule->CashRefillCostDivider) : 0;
    // The balance is optional, and the lines below read it without another check.
    if (!UI::awaitBalance(refillButton, summary.Balance))
        return;
    const Game::PlayerBalance& money = *summary.Balance;
    // A summary that changes neither rate nor money must not move the slider the player has set.
    const bool isNew = !cashNeeded || rate != cashPerCoin || money.Coins != balance.Coins || money.Cash != balance.Cash;
    // Stored even while a refill is waiting, so that the controls use the latest money if it
    // fails.
    cashPerCoin = rate;
    balance = money;
    // What the player has asked for stays on the page until its answer is there.
    if (refillButton->isWaiting() || !isNew)
        return;
    // Fixed once, at the first known balance: 300 cash with 200 missing makes 500. Later changes
    // are measured against that 500, so cash from elsewhere brings the goal nearer.
    if (!cashNeeded)
        cashNeeded = balance.Cash + missingToBuy;
    // Others have paid what was missing for a purchase. The least amount means any refill.
    else if (missingToBuy > 1 && balance.Cash >= *cashNeeded)
        return Close();

    rateText->setText(cashPerCoin ? IconCoins + QStringLiteral("1 = ") + UI::Amounts::cash(cashPerCoin) : QString());
    showControls();
    // Follows showControls(), which sets the limits this value has to fit in.
    slider->SetValue(coinsToCover());
    showAmounts();
}

qint64 CashRefillContent::coinsToCover() const
{
    // Rounds up, because a coin can't be split: 250 missing at 100 per coin gives (250 + 99) / 100
    // = 3 coins. The default of 1 missing gives 1 coin. A rate of 0 returns 0 and avoids the
    // division.
    return cashPerCoin ? ((missingToBuy + (cashPerCoin - 1)) / cashPerCoin).toInt64() : 0;
}

void CashRefillContent::showAmounts()
{
    const Engine::BigInteger cashAfter = balance.Cash + Engine::BigInteger(slider->Value()) * cashPerCoin;
    coinsPriceText->setText(UI::Amounts::brief(slider->Value(), IconCoins));
    cashAfterText->setText(UI::Amounts::shortCash(cashAfter));
    // All coins together may be too few for the purchase that led here.
    const bool suffices = missingToBuy <= 1 || !cashNeeded || cashAfter >= *cashNeeded;
    using Core::TextColorStyle;
    cashAfterText->SetTextColor(suffices ? TextColorStyle::Primary : TextColorStyle::Negative);
    // With 10 coins of which 8 are to be kept, choosing 3 leaves 7 and turns the price negative.
    // The description warns of this only when the cash suffices; otherwise too little cash is the
    // message.
    const bool leavesEnough = balance.Coins - slider->Value() >= coinsToKeep;
    coinsPriceText->SetTextColor(leavesEnough ? TextColorStyle::Primary : TextColorStyle::Negative);
    if (suffices && !leavesEnough)
        refillDescription->SetKey(QStringLiteral("refill_takes_coins"), UI::filledWith(coinsToKeep));
    else
        refillDescription->SetKey(suffices ? QStringLiteral("refill_description") : QStringLiteral("refill_too_little"),
                                  [](QString text) { return text.replace(u'|', IconCoins); });
    refillButton->setTerms(QString::number(slider->Value()));
}

void CashRefillContent::showControls()
{
    const bool hasCoins = balance.Coins > 0;
    // At least one coin must be chosen when there are any; with none the range is 0 to 0.
    slider->SetLimits(hasCoins ? 1 : 0, balance.Coins);
    slider->SetInteractable(hasCoins && cashPerCoin);
    // Depends on the rate alone. Having no coins locks the button instead, and the click handler
    // has its own branch for that.
    refillButton->setInteractable(cashPerCoin);
    refillButton->setLocked(!hasCoins);
}

Engine::Task<> CashRefillContent::refill()
{
    // Read once before any waiting, so the amount sent and the amount reported are the same.
    const qint64 coins = slider->Value();
    const Engine::CancellationToken token = CTS.token();
    const UI::BusyButton busy(refillButton);
    slider->SetInteractable(false);

    const auto answer = service<Game::IPlayerService>()->PlayerCashRefill(coins, token);
    // The answer is looked at only after this animation, so neither the toast nor the return of
    // the controls cuts into it.
    co_await UI::Particles::flyToCounter(Core::Particles::ParticleType::CashCollectedDynamic,
                                         refillButton->screenPosition());
    if (UI::succeeded(co_await answer, token)) {
        reportRefill(coins, balance.Cash);
        co_return OnTransactionComplete();
    }
    // Turns the slider on again, with limits from the balance that follow() may have updated
    // meanwhile.
    showControls();
    // Only the answer may have been lost.
    showAmounts();
}

}  // namespace Bank
