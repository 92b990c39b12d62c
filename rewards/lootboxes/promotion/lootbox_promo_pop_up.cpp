/*
 * OnInstantiated checks the payload and starts loadData, which works in stages: first the venues
 * of the cases, then their estimates and pictures, and at last the tabs. The stages write into the
 * shared loaded, which the tabs group is given. Estimates aren't waited for and pictures only for
 * a limited time, so slow ones don't hold the pages back for long. After each wait loadData checks
 * the token and, if cancelled, stops without touching the tabs.
 */
#include "rewards/lootboxes/promotion/lootbox_promo_pop_up.h"

#include "core/session/game_session.h"
#include "core/utils/reload_schedule.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/map/nft_service.h"
#include "game/map/venues_service.h"
#include "game/navigation/popup_identifiers.h"
#include "rewards/lootboxes/lootbox_shop.h"
#include "ui/loading/show_loader.h"
#include "ui/navigation/popup/failure.h"

namespace Rewards {

int LootboxPromoPopUp::Identifier() const { return Game::PopupIdentifier::LootboxPromoPopup; }

void LootboxPromoPopUp::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    Popup::OnInstantiated(payload, sortOrder);
    if (!PopUpPayload) {
        Engine::Log::error("Failed to instantiate the LootboxPromoPopUp due to unexpected the payload type");
        return Close();
    }
    if (auto* const shop = lootboxShop())
        shop->OnPurchaseStarted.add({this, &LootboxPromoPopUp::Close});
    loadingCloseButton->onClick.add({this, &LootboxPromoPopUp::Close});
    loadData(PopUpPayload, CTS().token());
}

void LootboxPromoPopUp::onPopupClosed()
{
    if (auto* const shop = lootboxShop())
        shop->OnPurchaseStarted.remove({this, &LootboxPromoPopUp::Close});
}

Engine::Task<> LootboxPromoPopUp::loadData(std::shared_ptr<Payload> shown, Engine::CancellationToken token)
{
    UI::showLoader(loader, true);
    QStringList venueIds;
    for (const Game::Lootboxes::LootboxBundle& lootbox : std::as_const(shown->LootboxesToDisplay)) {
        // Several cases may feature one venue, so each id is kept once; cases without a venue are
        // passed over.
        if (!lootbox.VenueId.isEmpty() && !venueIds.contains(lootbox.VenueId))
            venueIds += lootbox.VenueId;
    }

    co_await loadVenuesData(venueIds, token);
    if (token.isCancelled())
        co_return;
    for (const QString& id : std::as_const(venueIds)) {
        if (loaded.Venues.contains(id))
            loadEstimation(id, token);  // added to the pages when it comes
    }
    co_await Engine::endsWithin(loadPremiumVenueData(venueIds, token), Engine::PATIENCE, token);
    if (token.isCancelled())
        co_return;

    loadingCloseButton->setActive(false);
    UI::showLoader(loader, false);
    lootboxesTabsGroup->SetData(
        shown->LootboxesToDisplay, shown->FocusOnLootboxById, loaded, [this] { Close(); }, shown->SourceScreen);
}

// Those that fail are asked for once more, and further on only while there is nothing else to show.
Engine::Task<> LootboxPromoPopUp::loadVenuesData(QStringList venueIds, Engine::CancellationToken token)
{
    constexpr int NOT_FOUND = 404;
    for (int attempts = 1;; ++attempts) {
        QStringList failed;
        std::optional<Server::ErrorResponse> error;
        // Taken before the round, so a round that finds the first venues is still followed by one
        // more for those that failed. If one of three ids fails at first, it alone is asked for
        // again, and the second round ends the loop whatever comes. If all fail, the rounds go on
        // while nothing is known.
        const bool wasAnyKnown = !loaded.Venues.isEmpty();
        for (const QString& id : std::as_const(venueIds)) {
            const auto response = co_await service<Game::IVenuesService>()->SendGetVenueById(id, token);
            if (token.isCancelled())
                co_return;
            if (response.Content)
                loaded.Venues.insert(response.Content->Id, *response.Content);
            // Not found is taken as a final answer; an id with another error goes on the list for
            // the next round.
            if (response.HasNoErrors() || response.StatusCode() == NOT_FOUND)
                continue;
            failed += id;
            error = response.Error;
        }
        if (failed.isEmpty() || wasAnyKnown)
            co_return;
        if (attempts == 1 && loaded.Venues.isEmpty())
            UI::showFailure(error);
        // The wait follows the number of attempts only while nothing is known; after a partial
        // success it is that of a first attempt.
        co_await Engine::delay(Core::ReloadSchedule::SecondsAfter(loaded.Venues.isEmpty() ? attempts : 1), token);
        venueIds = failed;
    }
}

Engine::Task<> LootboxPromoPopUp::loadEstimation(QString venueId, Engine::CancellationToken token)
{
    co_await loaded.LoadEstimation(venueId, token);
    lootboxesTabsGroup->AddEstimations(loaded);
}

Engine::Task<> LootboxPromoPopUp::loadPremiumVenueData(QStringList venueIds, Engine::CancellationToken token)
{
    if (loaded.Venues.isEmpty()) {
        Engine::Log::error("No venues found for ids given in the lootboxBundle");
        co_return;
    }
    QStringList withRecord;
    QStringList ownPictures;
    for (const QString& id : std::as_const(venueIds)) {
        const auto venue = loaded.Venue(id);
        // A venue goes to the record request or, when isPremiumWithoutRecord holds and it has
        // Extras, to the direct load of its own picture. One that did not load goes to neither.
        if (venue && !isPremiumWithoutRecord(*venue))
            withRecord += id;
        else if (venue && venue->Extras)
            ownPictures += venue->Extras->CardUrl;
    }

    if (!withRecord.isEmpty()) {
        const auto response = co_await service<Game::INFTService>()->GetVenues(withRecord, token);
        if (token.isCancelled())
            co_return;
        if (!response.Content)
            LootboxVenuesLoader::ReportFailure("nft venues data", response);
        // An answer without content gives an empty list here, so the pictures of the other venues
        // are still loaded.
        const auto records = response.Content.value_or(QList<Game::NFT::Venue>());
        for (const Game::NFT::Venue& record : records) {
            if (withRecord.contains(record.VenueID))
                co_await loaded.AddNftVenue(record, token);
        }
    }
    for (const QString& url : std::as_const(ownPictures))
        co_await loaded.LoadBackground(url, token);
}

}  // namespace Rewards
