/*
 * Shows the player's three amounts and opens a flyout when one is clicked. Each summary from the
 * player service goes two ways: to the counters that write the button texts, and to the view model
 * that is handed out through TopBarViewModel(). The click handlers live from onEnabled to
 * onDisabled, while the subscription, the language listener and the arranging last as long as the
 * object.
 */
#include "ui/bars/top_bar_drawer.h"

#include "core/session/game_session.h"
#include "engine/ui/layout/canvas.h"
#include "game/account/player_service.h"
#include "game/account/player_summary.h"
#include "game/bank/transaction_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/bars/bar_places.h"
#include "ui/locale/localization_manager.h"
#include "ui/navigation/config/screen_type_sort_order_config.h"
#include "ui/navigation/screens_controller.h"

using Platform::AnalyticsLogger;
using Game::TransactionFlyoutPayload;
using Game::TransactionType;

namespace UI {

void TopBarDrawer::onCreated()
{
    Engine::Behaviour::onCreated();
    const auto* const player = Core::GameSession::Game ? service<Game::IPlayerService>() : nullptr;
    // Without a session no summary arrives, but the bar is still arranged and follows the
    // language.
    if (player) {
        player->PlayerSummaryModel()
            .subscribe([this](const Game::PlayerSummary& summary) { showSummary(summary); })
            .until(this);
    }
    LocalizationManager::OnLocalizationUpdated().add({this, &TopBarDrawer::writeAnew});
    connect(object(), &Engine::Behaviour::rectChanged, this, &TopBarDrawer::arrange);
    // Places the amounts once at the start, without waiting for the first change of size.
    arrange();
}

void TopBarDrawer::onDestroyed()
{
    // The event is static and outlives this object, so the listener must be taken off by hand.
    LocalizationManager::OnLocalizationUpdated().remove({this, &TopBarDrawer::writeAnew});
    Engine::Behaviour::onDestroyed();
}

void TopBarDrawer::writeAnew()
{
    cash.WriteAnew(cashButton->Text());
    coins.WriteAnew(coinsButton->Text());
    influence.WriteAnew(influenceButton->Text());
}

// The arguments go in as cash, coins, influence, not in the order from left to right; all share a
// type, so a swap would compile.
void TopBarDrawer::arrange() { BarPlaces::Arrange(*object(), cashButton, coinsButton, influenceButton); }

void TopBarDrawer::showSummary(const Game::PlayerSummary& summary)
{
    // A summary without a balance leaves the old numbers standing.
    if (const auto& balance = summary.Balance) {
        cash.Show(cashButton->Text(), balance->Cash);
        coins.Show(coinsButton->Text(), balance->Coins);
        influence.Show(influenceButton->Text(), balance->Influence);
    }
    topBarViewModel.PlayerSummary.Update(&summary);
}

std::array<TopBarDrawer::Entry, 3> TopBarDrawer::entries() const
{
    // The coins lead to the bank, the other two to the transaction flyout with a type of their
    // own.
    return {{{cashButton, &TopBarDrawer::openCashRefill},
             {coinsButton, &TopBarDrawer::openBank},
             {influenceButton, &TopBarDrawer::openInfluenceConvert}}};
}

void TopBarDrawer::onEnabled()
{
    Engine::Behaviour::onEnabled();
    if (auto* const canvas = get<Engine::Canvas>()) {
        canvas->setHasOwnOrder(overrideSorting);
        const auto* const orders = Core::GameSession::Configuration
                                       ? Core::GameSession::Configuration->GetConfig<ScreenTypeSortOrderConfig>()
                                       : nullptr;
        // Without the configuration the canvas keeps the order it already has.
        if (overrideSorting && orders)
            canvas->setOrder(orders->topbarSortOrder);
    }
    for (const auto& [button, action] : entries()) {
        // The amount and its plus sign do the same.
        button->Button()->onClick.add({this, action});
        button->PlusButton()->onClick.add({this, action});
    }
}

void TopBarDrawer::onDisabled()
{
    for (const auto& [button, action] : entries()) {
        button->Button()->onClick.remove({this, action});
        button->PlusButton()->onClick.remove({this, action});
    }
    Engine::Behaviour::onDisabled();
}

void TopBarDrawer::openCashRefill()
{
    ScreensController::Instance()->EnqueueFlyout(
        Game::FlyoutIdentifier::TransactionFlyout,
        std::make_shared<TransactionFlyoutPayload>(TransactionType::CASHREFILL));
}

void TopBarDrawer::openBank()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::SCREEN_VIEW,
                              {{AnalyticsLogger::EventParams::SCREEN_TYPE, QStringLiteral("bank")},
                               {AnalyticsLogger::EventParams::SOURCE, SOURCE}});
    ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout, {}, true);
}

void TopBarDrawer::openInfluenceConvert()
{
    ScreensController::Instance()->EnqueueFlyout(
        Game::FlyoutIdentifier::TransactionFlyout,
        std::make_shared<TransactionFlyoutPayload>(TransactionType::INFLUENCECONVERT));
}

}  // namespace UI
