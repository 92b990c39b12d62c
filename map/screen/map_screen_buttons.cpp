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
using GameServices::AnalyticsLogger;

namespace UI::Screens::Map {
namespace {

// A desktop has no camera picture, and shows the view without one.
bool canShowAR() { return Engine::Platform::instance().isEditor() || AR::SupportChecker::Status() >= AR::State::Ready; }

}  // namespace

void MapScreenCanvas::bindButtons()
{
    filterButton->onClick.add({this, &MapScreenCanvas::OpenFilteringFlyout});
    goToRankingButton->onClick.add({this, &MapScreenCanvas::GoToRanking});
    goToAuctionButton->onClick.add([this] { GoToAuction(); });
    landPopupButton->onClick.add({this, &MapScreenCanvas::OnLandPopupOpened});
    arModeButton->onClick.add([this] { OnArModeSwitched(); });
}

void MapScreenCanvas::followWidgets()
{
    const Game& game = *GameSession::Game;
    const auto* const player = game.GetService<Services::IPlayerService>();
    const auto balances = Engine::present(game.GetService<Services::IConfigsService>()->Configs().stream());

    Engine::combineLatest(game.GetService<Services::ICategoriesService>()->CurrentTrendModel(), balances)
        .subscribe([this](const auto& now) { SetUpTrend(std::get<0>(now), std::get<1>(now)); })
        .untilHidden(this);
    player->PlayerProfileModel()
        .subscribe([this](const Models::Profile::PlayerProfile& profile) { isGuest = profile.IsGuest; })
        .untilHidden(this);
    Engine::combineLatest(player->PlayerSummaryModel(), balances)
        .subscribe([this](const auto& now) {
            marketplaceUnlockLevel = BalanceLookup::marketplaceLock(std::get<1>(now), std::get<0>(now).Level);
            goToAuctionButton->setLocked(IsMarketplaceLocked());
        })
        .untilHidden(this);
    nearVenuesController->FilteringOptions()
        ->IsActiveFiltering()
        .subscribe([this](bool isActive) {
            filterMark->setActive(isActive);
            auto* const shimmer = filterButton->get<UI::Buttons::Animations::Composite::IdleShimmerCompositeButton>();
            isActive ? shimmer->Play() : shimmer->Stop();
        })
        .untilHidden(this);

    using Promotions = Services::ILootboxesService::Promotions;
    openPromotedLootboxesButton->setActive(false);
    game.GetService<Services::ILootboxesService>()
        ->PromotedLootboxes()
        .subscribe([this](const Promotions& promoted) {
            openPromotedLootboxesButton->Setup(Models::Lootboxes::lootboxesForPopUp(promoted));
        })
        .untilHidden(this);
}

void MapScreenCanvas::SetUpTrend(const Models::Categories::CategoriesTrendPtr& trends,
                                 const Services::BalanceConfig& balance)
{
    if (!trends || !balance->Categories)
        return;
    if (!trends->Current) {
        Log::error(QStringLiteral("Failed to setup the trend value due to Current trend is null"));
        return;
    }
    const Models::Categories::CategoryTrend& trend = *trends->Current;
    const auto category = BalanceLookup::category(balance, trend.CategoryID);
    if (!category)
        return;
    trendInfoContent->Set(this, {category->CollectionID, category->NameID, trend.EndTime.value_or(Engine::DateTime()),
                                 trend.Trend.value_or(0)});
}

void MapScreenCanvas::OpenFilteringFlyout()
{
    using Popups::SortingAndFiltering::FilterVenuesPopup;
    const std::vector<const Popups::SortingAndFiltering::IFilterable*> lists{nearVenuesController.get(),
                                                                             ownedVenuesController.get()};
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::FilterVenues,
                                                std::make_shared<FilterVenuesPopup::Payload>(true, true, lists));
}

void MapScreenCanvas::GoToRanking()
{
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_LEADERBOARD);
    ScreensController::Instance()->OpenScreen(
        UI::ScreenIdentifier::RankingScreen,
        std::make_shared<Ranking::RankingScreenPayload>(UI::ScreenIdentifier::MapScreen, BackPayload()), false);
}

Engine::Task<> MapScreenCanvas::GoToAuction()
{
    if (!isGuest && !marketplaceUnlockLevel) {
        goToAuctionButton->setInteractable(false);
        UI::showLoader(auctionLoader, true);
        const bool isKnown =
            co_await Engine::until([this] { return marketplaceUnlockLevel.has_value(); }, CTS().token());
        UI::showLoader(auctionLoader, false);
        goToAuctionButton->setInteractable(true);
        if (!isKnown)
            co_return;
    }
    ScreensController* const navigator = ScreensController::Instance();
    if (isGuest) {
        navigator->EnqueuePopup(UI::PopupIdentifier::RegisterReminderPopup,
                                std::make_shared<Popups::RegisterReminderPayload>(Popups::ReminderType::MARKETPLACE));
    } else if (IsMarketplaceLocked()) {
        showTip(LEVEL_TIP_KEY, filledWith(*marketplaceUnlockLevel), goToAuctionButton,
                {LEVEL_TIP_SIZE, LEVEL_TIP_OFFSET});
    } else {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::VIEW_MARKETPLACE);
        navigator->OpenScreen(
            UI::ScreenIdentifier::MarketplaceScreen,
            std::make_shared<Marketplace::MarketplaceScreenPayload>(UI::ScreenIdentifier::MapScreen, BackPayload()));
    }
}

void MapScreenCanvas::OnLandPopupOpened()
{
    const Services::GPSResponsePtr position = gpsService->GetLocation();
    const Models::GPS::Coordinates place = position ? position->Coordinates : Models::GPS::Coordinates();
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AREAS_BUTTON_CLICKED,
                              {{AnalyticsLogger::EventParams::PLAYER_LAT, place.Latitude},
                               {AnalyticsLogger::EventParams::PLAYER_LON, place.Longitude},
                               {AnalyticsLogger::EventParams::AGENT_ENABLED, agentService->IsAgentEnabled()}});
    ScreensController::Instance()->EnqueuePopup(UI::PopupIdentifier::LandsListPopup,
                                                std::make_shared<Popups::LandsListPayload>(nearVenuesController));
}

Engine::Task<> MapScreenCanvas::InitializeARButton(Engine::CancellationToken token)
{
    const AR::State state = co_await AR::SupportChecker::CheckSupport();
    if (token.isCancelled())
        co_return;
    arModeButton->setActive(canShowAR() || state == AR::State::NeedsInstall);
    if (!arModeButton->isActive())
        Log::info(QStringLiteral("Will not show AR mode button due to AR support status being: {0}"), state);
}

Engine::Task<> MapScreenCanvas::OnArModeSwitched()
{
    const Engine::CancellationToken token = CTS().token();
    if (AR::SupportChecker::Status() == AR::State::NeedsInstall) {
        const UI::Buttons::BusyButton busy(arModeButton);
        co_await AR::SupportChecker::Install();
    }
    if (token.isCancelled())
        co_return;
    const Data::NearVenues venues = nearVenuesController->LastVenuesToDisplay();
    if (!canShowAR()) {
        Log::error(QStringLiteral("AR not available!"));
        showToastOfKey(QStringLiteral("ar_not_installed"));
    } else if (venues.empty()) {
        Log::error(QStringLiteral("There are no venues that can be shown in AR mode, will not open AR mode."));
        showToastOfKey(QStringLiteral("ar_no_venues"));
    } else {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AR_ACTIVATED);
        ScreensController::Instance()->OpenScreen(
            UI::ScreenIdentifier::ARNearbyVenues,
            std::make_shared<ARNearbyVenues::ARNearbyVenuesPayload>(venues, nearVenuesController->LastVenuesPlace(),
                                                                    UI::ScreenIdentifier::MapScreen, BackPayload()));
    }
}

}  // namespace UI::Screens::Map
