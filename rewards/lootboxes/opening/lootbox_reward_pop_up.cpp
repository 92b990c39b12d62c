/*
 * Runs the opening of a bought case from loading to summary. OnInstantiated copies the purchase
 * and starts the loads, which fill Loaded and LootboxBundleToPurchase. Once they end or the time
 * limit passes, the chests are copied into ChestsToOpen and the first step starts. Steps call back
 * into ShowOpenChestStep, which chooses between another chest and the summary. Loads that finish
 * later refresh a summary that is already live.
 */
#include "rewards/lootboxes/opening/lootbox_reward_pop_up.h"

#include "core/session/game_session.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/map/nft_service.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "game/property/property_level_service.h"
#include "game/rewards/lootboxes_service.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "ui/loading/show_loader.h"
#include "ui/loading/until_known.h"
#include "ui/navigation/screens_controller.h"

namespace Rewards {

int LootboxRewardPopUp::Identifier() const { return Game::PopupIdentifier::LootboxRewardPopup; }

void LootboxRewardPopUp::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    // Measuring starts before the base class sets the popup up, so that work is counted in the
    // loading time.
    popupLoadingCounter = Platform::AnalyticsLogger::InitScreenPerformanceMeasurement(
        Platform::SourceScreen::LootboxRewardScreen().Value);
    popupLoadingCounter->StartLogging();
    Popup::OnInstantiated(payload, sortOrder);
    // Connected before the payload is checked: if that check fails, the loader stays up and this
    // button is the way out.
    loadingCloseButton->onClick.add({this, &LootboxRewardPopUp::Close});
    UI::showLoader(loader, true);
    if (!PopUpPayload || !PopUpPayload->LootboxPurchaseData) {
        Engine::Log::error("Failed to spawn the LootboxRewards pop up due to payload data is null");
        return;
    }
    Purchase = *PopUpPayload->LootboxPurchaseData;
    loadLootboxRewardData(CTS().token());
}

void LootboxRewardPopUp::OnReopened(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnReopened(payload, sortOrder);
    // Purchase is left alone here, so the case being opened isn't swapped halfway through.
    laterPurchases.push_back(payload);
}

void LootboxRewardPopUp::onPopupClosed()
{
    // The counter is cleared once loading completes. If it is still set, the popup closed before
    // that, and the load is logged as failed.
    if (popupLoadingCounter)
        popupLoadingCounter->LogFailed();
    for (const Game::PayloadPtr& payload : laterPurchases)
        UI::ScreensController::Instance()->EnqueuePopup(Identifier(), payload);
}

// Only tests the list and takes nothing off it. A step that returns here with its chest still
// listed would be started again.
void LootboxRewardPopUp::ShowOpenChestStep()
{
    if (ChestsToOpen.isEmpty())
        ShowSummaryRewardsStep();
    else
        lootboxStepShowChest->Init(this);
}

void LootboxRewardPopUp::ShowSummaryRewardsStep()
{
    // Chests that were skipped are dropped, so a later ShowOpenChestStep also leads to the
    // summary.
    ChestsToOpen.clear();
    lootboxStepRewardsSummary->Init(this);
}

// It is paid for. When the backend is slow to tell of its venues, it is opened with what is known of them by then.
Engine::Task<> LootboxRewardPopUp::loadLootboxRewardData(Engine::CancellationToken token)
{
    constexpr double LONGEST_WAIT = 5;
    co_await Engine::endsWithin(loadEverything(token), LONGEST_WAIT, token);
    // The popup may have been closed during the wait, so the token is checked before any part of
    // it is touched.
    if (token.isCancelled())
        co_return;

    UI::showLoader(loader, false);
    loadingCloseButton->setActive(false);
    // A copy, so Purchase.Rewards still lists the whole case after ChestsToOpen has been emptied.
    ChestsToOpen = Purchase.Rewards;
    ShowOpenChestStep();
    // Exchanging the pointer for null keeps onPopupClosed from logging a failure after a completed
    // load.
    std::exchange(popupLoadingCounter, nullptr)->LogComplete();
}

Engine::Task<> LootboxRewardPopUp::loadEverything(Engine::CancellationToken token)
{
    // Each load is wrapped in add, so the summary is refreshed after each one and doesn't wait for
    // the slowest.
    std::vector loads{add(loadVenuesData(token)), add(loadLootboxBundle(token)),
                      add(Loaded.LoadEstimation(Purchase.VenueId, token)),
                      add(Loaded.LoadSharePrice(Purchase.VenueId, token))};
    co_await Engine::whenAll(std::move(loads));
}

Engine::Task<> LootboxRewardPopUp::add(Engine::Task<> load)
{
    co_await load;
    if (lootboxStepRewardsSummary->isLive())
        lootboxStepRewardsSummary->ShowWhatIsKnown();
}

Engine::Task<> LootboxRewardPopUp::loadVenuesData(Engine::CancellationToken token)
{
    QStringList ids;
    for (const Game::Lootboxes::Rewards& chest : std::as_const(Purchase.Rewards)) {
        // Several chests may hold shares of the same venue; its id is collected once.
        if (chest.Venue && !ids.contains(chest.Venue->VenueId))
            ids += chest.Venue->VenueId;
    }
    ids += Purchase.VenueId;

    const auto ask = [=] { return service<Game::IVenuesService>()->SendGetVenuesByIds(ids, token); };
    const auto response = co_await UI::untilKnown(ask, token);
    if (token.isCancelled() || !response.Content)
        co_return;
    // Stored first without levels, so names and categories are at hand even if the time limit
    // passes during the level requests below.
    for (const auto& [id, venue] : *response.Content)
        Loaded.Venues.insert(id, venue);
    // Levels are requested one after another. Each entry is a copy, because the level is set on it
    // before it replaces the one stored above. If the level fails to load, the venue goes back as
    // it came.
    for (std::pair<QString, Game::Venues::Venue> entry : *response.Content) {
        const auto level = co_await service<Game::IPropertyLevelService>()->GetPropertyLevel(entry.second.Id, token);
        if (token.isCancelled())
            co_return;
        if (level.Content)
            entry.second.SetVenueLevel(level.Content->ProgressionLevel.Level);
        Loaded.Venues.insert(entry.first, entry.second);
    }
    // Comes last because it looks up the featured venue in Loaded.Venues.
    co_await loadNftVenuesData(token);
}

Engine::Task<> LootboxRewardPopUp::loadNftVenuesData(Engine::CancellationToken token)
{
    const auto venue = Loaded.Venue(Purchase.VenueId);
    // Asks the service only about a special venue that has a record there; for others the lookup
    // of the record stays empty.
    if (!venue || !venue->IsSpecial || isPremiumWithoutRecord(*venue))
        co_return;
    const auto response = co_await service<Game::INFTService>()->GetVenue(Purchase.VenueId, token);
    if (token.isCancelled())
        co_return;
    if (response.Content)
        co_await Loaded.AddNftVenue(*response.Content, token);
    else
        LootboxVenuesLoader::ReportFailure("nft venues data", response);
}

Engine::Task<> LootboxRewardPopUp::loadLootboxBundle(Engine::CancellationToken token)
{
    const auto response = co_await service<Game::ILootboxesService>()->GetLootboxForVenue(Purchase.VenueId, token);
    if (token.isCancelled())
        co_return;
    if (!response.Content)
        co_return LootboxVenuesLoader::ReportFailure("bundles", response);
    const auto same =
        std::ranges::find(*response.Content, Purchase.LootboxBundleId, &Game::Lootboxes::LootboxBundle::Id);
    // If the case isn't among those offered for the venue, LootboxBundleToPurchase stays empty.
    // The match is copied, since the response ends with this coroutine.
    if (same != response.Content->end())
        LootboxBundleToPurchase = *same;
}

}  // namespace Rewards
