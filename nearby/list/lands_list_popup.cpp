/*
 * Fills a popup with the places on offer near the player or the agent, whichever has the focus.
 * OnInstantiated takes the venues controller from the payload and follows both sides with the same
 * code, each merging its venues into the shared view model and keeping its own load flags. When a
 * merge reports a change, draw sizes and fills the list; showState then picks between loader,
 * failure and empty message.
 */
#include "nearby/list/lands_list_popup.h"

#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/map/agent_service.h"
#include "game/map/venues_controller.h"
#include "game/navigation/popup_identifiers.h"
#include "nearby/list/venue_rows.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/screens_controller.h"

namespace Nearby {

int LandsListPopup::Identifier() const { return Game::PopupIdentifier::LandsListPopup; }

void LandsListPopup::onCreated()
{
    constexpr int POOL_SIZE = 10;
    Popup::onCreated();
    objectPool->SetPoolElement(venueItemPrefab, POOL_SIZE);
    closeButton->onClick.add({this, &LandsListPopup::Close});
}

void LandsListPopup::OnInstantiated(const Game::PayloadPtr& payload, int sortOrder)
{
    using Game::NearVenues;
    Popup::OnInstantiated(payload, sortOrder);
    lands = Game::payloadAs<Payload>(payload);
    // Without a controller there is nothing to follow, and the retry in showState would have
    // nothing to call.
    if (!lands || !lands->NearVenuesController) {
        Engine::Log::error("Wrong payload for popup!");
        return Close();
    }
    // Serves both sides: rows points to the side's list, merge to the method that updates it, and
    // state to the flags it keeps. The pointers lead to members of the popup, so they stay valid
    // after this method has returned.
    const auto follow = [this](Engine::Stream<bool> loading, Engine::Stream<bool> failures,
                               Engine::Stream<NearVenues> records, const auto* rows, auto merge, State* state) {
        Engine::combineLatest(loading, failures, records)
            .subscribe([this, rows, merge, state](const auto& latest) {
                const auto& [isLoading, hasFailed, venues] = latest;
                // On a fast ride newer ones are always on their way.
                const bool waits = isLoading && rows->empty() && venues.empty();
                // isFollowing comes last on purpose: the merge must also run for the values that
                // arrive during subscription, when drawing is still held back.
                if (!waits && (venuesViewModel.*merge)(venues) && isFollowing)
                    draw();
                *state = {isLoading, hasFailed};
                // draw has already called showState, but with the former flags, so it runs again
                // now that the new ones are stored.
                showState();
            })
            .untilHidden(this);
    };
    const auto& source = *lands->NearVenuesController;
    follow(source.IsAgentVenuesLoading(), source.HaveAgentVenuesFailed(), source.AgentVenuesToDisplay(),
           &venuesViewModel.AgentVenues, &Game::NearVenuesViewModel::UpdateAgentVenues, &agentState);
    follow(source.IsPlayerVenuesLoading(), source.HavePlayerVenuesFailed(), source.PlayerVenuesToDisplay(),
           &venuesViewModel.PlayerVenues, &Game::NearVenuesViewModel::UpdatePlayerVenues, &playerState);
    // What is there already is drawn once, not once for each side.
    isFollowing = true;
    draw();
}

void LandsListPopup::draw()
{
    using Platform::AnalyticsLogger;
    using Game::PurchaseContext;
    const bool isOnAgent = service<Game::IAgentService>()->IsAgentEnabled();
    const auto& near = isOnAgent ? venuesViewModel.AgentVenues : venuesViewModel.PlayerVenues;
    // Venues can be there while this comes out empty; the event is then logged with a count of 0.
    const auto rows = VenueRows::lands(near);
    // Without any venue the side is still loading, and nothing counts as displayed.
    if (!near.empty()) {
        AnalyticsLogger::LogEvent(AnalyticsLogger::Events::AREAS_LIST_POPUP_DISPLAYED,
                                  {{AnalyticsLogger::EventParams::PROPERTY_COUNT, qint64(rows.size())},
                                   {AnalyticsLogger::EventParams::AGENT_ENABLED, isOnAgent}});
    }
    showState();
    // In rows. The cut one shows that the list goes on.
    constexpr double TALLEST = 4.5, WHEN_EMPTY = 4;
    // Three rows give a height of 3, ten give 4.5, and none gives 4, which leaves room for the
    // loader or a message.
    const double rowsHigh = rows.empty() ? WHEN_EMPTY : std::min(double(rows.size()), TALLEST);
    listSize->setPreferredHeight(rowsHigh * VenueRows::pitch(venueItemPrefab));
    // A walk brings others while the player reads.
    const double scrolled = objectPool->ScrollRectElement()->content->anchoredPosition().y();
    VenueRows::show(*objectPool, venueItemPrefab, rows, isOnAgent ? PurchaseContext::Agent : PurchaseContext::Player);
    // The offset was read before the rows were replaced, so it can be put back only after them.
    UI::returnTo(*objectPool, scrolled);
}

void LandsListPopup::showState()
{
    const bool isOnAgent = service<Game::IAgentService>()->IsAgentEnabled();
    // With rows on screen, none of the three notices shows. Without rows, loading shows the
    // loader, loading with a failure shows the retry, and no loading shows the empty message.
    const auto& [isLoading, hasFailed] = isOnAgent ? agentState : playerState;
    const auto& near = isOnAgent ? venuesViewModel.AgentVenues : venuesViewModel.PlayerVenues;
    const bool hasRows = !VenueRows::lands(near).empty();
    const bool isUnknown = !hasRows && isLoading;
    loader->setActive(isUnknown && !hasFailed);
    if (isUnknown && hasFailed)
        loadFailed->Show([this] { return lands->NearVenuesController->ReloadVenues(); });
    else
        loadFailed->Hide();
    emptyListInfo->setActive(!hasRows && !isLoading);
}

}  // namespace Nearby
