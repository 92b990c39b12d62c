/*
 * Wires the map screen's buttons and keeps the widgets around the map up to date. followWidgets
 * stores the guest flag and the marketplace level from the player's models, and goToAuction reads
 * them to choose between a reminder, a tip and the marketplace. The AR button works in two stages:
 * initializeARButton decides whether it shows, and onArModeSwitched installs support if needed and
 * checks again before it opens the view. Work that waits holds a cancellation token, so a new
 * entry to the screen can end it. The screens opened here receive BackPayload() for the way back.
 */
#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/account/register_reminder_payload.h"
#include "game/balance/balance_lookup.h"
#include "game/dashboard/ranking_screen_payload.h"
#include "game/map/agent_service.h"
#include "game/map/gps_service.h"
#include "game/market/marketplace_screen_payload.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/lands_list_payload.h"
#include "game/rewards/lootboxes_service.h"
#include "map/ar/ar_payload.h"
#include "map/ar/support_checker.h"
#include "map/screen/map_screen_canvas.h"
#include "map/services/near_venues_controller.h"
#include "map/services/owned_venues_controller.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/composite_selectable.h"
#include "ui/filters/filter_venues_popup.h"
#include "ui/loading/show_loader.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;
using Platform::AnalyticsLogger;

namespace Map {
namespace {

// A desktop has no camera picture, and shows the view without one.
bool canShowAR() { return Engine::Platform::instance().isEditor() || SupportChecker::Status() >= State::Ready; }

}  // namespace

void MapScreenCanvas::bindButtons()
{
    filterButton->onClick.add({this, &MapScreenCanvas::openFilteringFlyout});
    goToRankingButton->onClick.add({this, &MapScreenCanvas::goToRanking});
    goToAuctionButton->onClick.add([this] { goToAuction(); });
    landPopupButton->onClick.add({this, &MapScreenCanvas::onLandPopupOpened});
    arModeButton->onClick.add([this] { onArModeSwitched(); });
}

void MapScreenCanvas::followWidgets()
{
    const Core::ServiceRegistry& game = *Core::GameSession::Game;
    const auto* const player = game.GetService<Game::IPlayerService>();
    // Shared by the trend and the marketplace lock below, since both need the balance tables to
    // make sense of the player's data.
    const auto balances = Engine::present(game.GetService<Core::IConfigsService>()->Configs().stream());

    Engine::combineLatest(game.GetService<Game::ICategoriesService>()->CurrentTrendModel(), balances)
        .subscribe([this](const auto& now) { setUpTrend(std::get<0>(now), std::get<1>(now)); })
        .untilHidden(this);
    player->PlayerProfileModel()
        .subscribe([this](const Game::Profile::PlayerProfile& profile) { isGuest = profile.IsGuest; })
        .untilHidden(this);
    // Recomputed when either the player's summary or the balance changes, so a level gained during
    // the visit unlocks the button. The first run also gives marketplaceUnlockLevel its value,
    // which a waiting goToAuction looks for.
    Engine::combineLatest(player->PlayerSummaryModel(), balances)
        .subscribe([this](const auto& now) {
            marketplaceUnlockLevel = Game::BalanceLookup::marketplaceLock(std::get<1>(now), std::get<0>(now).Level);
            goToAuctionButton->setLocked(IsMarketplaceLocked());
        })
        .untilHidden(this);
    nearVenuesController->FilteringOptions()
        ->IsActiveFiltering()
        .subscribe([this](bool isActive) {
            filterMark->setActive(isActive);
            auto* const shimmer = filterButton->get<UI::IdleShimmerCompositeButton>();
            isActive ? shimmer->Play() : shimmer->Stop();
        })
        .untilHidden(this);

    using Promotions = Game::ILootboxesService::Promotions;
    // Hidden until the lootboxes service has reported, so no button stands there without a
    // promotion behind it.
    openPromotedLootboxesButton->setActive(false);
    game.GetService<Game::ILootboxesService>()
        ->PromotedLootboxes()
        .subscribe([this](const Promotions& promoted) {
            openPromotedLootboxesButton->Setup(Game::Lootboxes::lootboxesForPopUp(promoted));
        })
        .untilHidden(this);
}

void MapScreenCanvas::setUpTrend(const Game::Categories::CategoriesTrendPtr& trends, const Core::BalanceConfig& balance)
{
    // Each early return in this method leaves the widget as it was; nothing is cleared when data
    // is missing.
    if (!trends || !balance->Categories)
        return;
    if (!trends->Current) {
        Log::error("Failed to setup the trend value due to Current trend is null");
        return;
    }
    const Game::Categories::CategoryTrend& trend = *trends->Current;
    const auto category = Game::BalanceLookup::category(balance, trend.CategoryID);
    if (!category)
        return;
    // A trend without an end time is passed on with a default DateTime, and one without a value as
    // 0.
    trendInfoContent->Set(this, {category->CollectionID, category->NameID, trend.EndTime.value_or(Engine::DateTime()),
                                 trend.Trend.value_or(0)});
}

void MapScreenCanvas::openFilteringFlyout()
{
    using UI::FilterVenuesPopup;
    // The payload gets bare pointers while this screen keeps the shared ones, so both controllers
    // have to outlive the popup's use of them.
    const std::vector<const UI::IFilterable*> lists{nearVenuesController.get(), ownedVenuesController.get()};
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::FilterVenues,
                                                    std::make_shared<FilterVenuesPopup::Payload>(true, true, lists));
}

void MapScreenCanvas::goToRanking()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_LEADERBOARD);
    UI::ScreensController::Instance()->OpenScreen(
        Game::ScreenIdentifier::RankingScreen,
        std::make_shared<Game::RankingScreenPayload>(Game::ScreenIdentifier::MapScreen, BackPayload()), false);
}

Engine::Task<> MapScreenCanvas::goToAuction()
{
    // The level is unknown until the summary and the balance have both arrived. A guest need not
    // wait, because the reminder does not depend on it.
    if (!isGuest && !marketplaceUnlockLevel) {
        // Disabled during the wait, so that a second press cannot start another one alongside.
        goToAuctionButton->setInteractable(false);
        UI::showLoader(auctionLoader, true);
        const bool isKnown =
            co_await Engine::until([this] { return marketplaceUnlockLevel.has_value(); }, CTS().token());
        // The loader and the button are restored before the result is looked at, so a wait that
        // ended without a level does not leave the button dead.
        UI::showLoader(auctionLoader, false);
        goToAuctionButton->setInteractable(true);
        if (!isKnown)
            co_return;
    }
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    // Guests are tested first, as their level may still be unknown here.
    if (isGuest) {
        navigator->EnqueuePopup(Game::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Game::RegisterReminderPayload>(Game::ReminderType::MARKETPLACE));
    } else if (IsMarketplaceLocked()) {
        // Reading the level needs a value, and IsMarketplaceLocked() is true only when there is
        // one above 0. A stored 5 shows the tip with 5 filled in; a stored 0 goes on to the
        // marketplace.
        UI::showTip(LEVEL_TIP_KEY, UI::filledWith(*marketplaceUnlockLevel), goToAuctionButton,
                    {LEVEL_TIP_SIZE, LEVEL_TIP_OFFSET});
    } else {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_MARKETPLACE);
        navigator->OpenScreen(
            Game::ScreenIdentifier::MarketplaceScreen,
            std::make_shared<Game::MarketplaceScreenPayload>(Game::ScreenIdentifier::MapScreen, BackPayload()));
    }
}

void MapScreenCanvas::onLandPopupOpened()
{
    const Game::GPSResponsePtr position = gpsService->GetLocation();
    // Without a position the event is still logged, with default coordinates.
    const Core::Coordinates place = position ? position->Coordinates : Core::Coordinates();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AREAS_BUTTON_CLICKED,
                              {{AnalyticsLogger::EventParams::PLAYER_LAT, place.Latitude},
                               {AnalyticsLogger::EventParams::PLAYER_LON, place.Longitude},
                               {AnalyticsLogger::EventParams::AGENT_ENABLED, agentService->IsAgentEnabled()}});
    UI::ScreensController::Instance()->EnqueuePopup(Game::PopupIdentifier::LandsListPopup,
                                                    std::make_shared<Game::LandsListPayload>(nearVenuesController));
}

Engine::Task<> MapScreenCanvas::initializeARButton(Engine::CancellationToken token)
{
    const State state = co_await SupportChecker::CheckSupport();
    // Support may be reported after a newer entry has cancelled this token; that entry runs its
    // own check and sets the button itself.
    if (token.isCancelled())
        co_return;
    // NeedsInstall also shows the button, although the view cannot open yet, because a press on it
    // is what starts the installation.
    arModeButton->setActive(canShowAR() || state == State::NeedsInstall);
    if (!arModeButton->isActive())
        Log::info("Will not show AR mode button due to AR support status being: {0}", state);
}

Engine::Task<> MapScreenCanvas::onArModeSwitched()
{
    // Taken before the installation. Asked for afterwards, it could belong to a later entry, and
    // this press would open the AR view in a visit that did not ask for it.
    const Engine::CancellationToken token = CTS().token();
    if (SupportChecker::Status() == State::NeedsInstall) {
        // Lives to the end of this block, so the button counts as busy for the length of the
        // installation and no longer.
        const UI::BusyButton busy(arModeButton);
        co_await SupportChecker::Install();
    }
    if (token.isCancelled())
        co_return;
    // Read after the wait, so that the view gets the venues as they stand now and not as they
    // stood at the press.
    const Game::NearVenues venues = nearVenuesController->LastVenuesToDisplay();
    // Asks for the status anew, which catches an installation that was refused or failed.
    if (!canShowAR()) {
        Log::error("AR not available!");
        UI::showToastOfKey(QStringLiteral("ar_not_installed"));
    } else if (venues.empty()) {
        Log::error("There are no venues that can be shown in AR mode, will not open AR mode.");
        UI::showToastOfKey(QStringLiteral("ar_no_venues"));
    } else {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AR_ACTIVATED);
        UI::ScreensController::Instance()->OpenScreen(
            Game::ScreenIdentifier::ARNearbyVenues,
            std::make_shared<ARNearbyVenuesPayload>(venues, nearVenuesController->LastVenuesPlace(),
                                                    Game::ScreenIdentifier::MapScreen, BackPayload()));
    }
}

}  // namespace Map
