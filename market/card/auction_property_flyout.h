/*
 * Declares the card that shows one auction while it runs. Three mirrors ask for the venue's level,
 * the auction and its bids; show() merges the last two and passes the result to the parts of the
 * layout.
 */
#pragma once
#include "engine/object/layout_part.h"
#include "game/changes.h"
#include "game/market/auction_payload.h"
#include "game/market/marketplace_service.h"
#include "game/property/property_level_service.h"
#include "market/card/auction_info.h"
#include "market/card/bidders_info.h"
#include "property/card/base_flyout.h"
#include "property/header/property_info.h"
#include "property/sale/shares_value_info.h"
#include "ui/loading/view_mirror.h"

namespace Market {

// The card of an auction, and the only place to bid. It reloads itself every few seconds, and closes with the auction.
class AuctionPropertyFlyout : public Property::BaseFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Property::PropertyInfo, propertyInfo)
    LAYOUT_PART(Property::SharesValueInfo, ownedSharesInfo)
    LAYOUT_PART(Market::AuctionInfo, auctionInfo)
    LAYOUT_PART(Market::BiddersInfo, biddersInfo)

public:
    using Payload = Game::AuctionPayload;

    static constexpr double REFRESH_UPDATE_SECONDS_RATE = 5;

    using BaseFlyout::BaseFlyout;

    int Identifier() const override;
    void OnInstantiated(const Game::PayloadPtr& given, int sortOrder, bool skipAnimation) override;

protected:
    void onOpened() override;
    void onClosed() override;

private:
    using Latest = std::optional<Game::Auction>;  // none when it has ended

    Engine::TimeSpan timeLeft() const;
    void showTime();
    Engine::Task<Server::HttpResponseWithContent<Latest>> askLatest();
    // Runs for each new pair of auction and bids, so whatever must happen once is guarded by a
    // flag.
    void show(Latest latest, const std::optional<QList<Game::Bid>>& told);
    void end();
    void showVenue();
    void showShares();
    // False when the marketplace config is missing. Nothing has been bound then, and the call may
    // be repeated.
    bool bindBid();
    Engine::Task<> placeBid();

    std::shared_ptr<Payload> payload;
    // Shared with AuctionInfo: show() writes the limits here, and AuctionInfo writes the bid that
    // placeBid() sends.
    std::shared_ptr<AuctionInfo::AuctionViewModel> auctionViewModel;
    // The loader reads payload when it runs, not when this member is built, as payload is still
    // null at that time. The same holds for the two mirrors below.
    Core::BackendCalls::Mirror<Game::PropertyLevelInfo> level{
        [this] { return level.Keep(service<Game::IPropertyLevelService>()->GetPropertyLevel(payload->ID, {})); },
        Game::Holds::Shares};
    UI::ViewMirror<Latest> auction{[this] { return askLatest(); }, Game::Holds::Auctions};
    Core::BackendCalls::Mirror<QList<Game::Bid>> bids{
        [this] {
            return bids.Keep(service<Game::IMarketplaceService>()->GetBids(payload->ID, payload->Auction.ID, {}));
        },
        Game::Holds::Auctions};
    bool isFilled = false;
    bool isBidBound = false;
    Engine::Slot tick;
};

}  // namespace Market
