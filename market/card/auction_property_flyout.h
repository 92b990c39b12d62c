#pragma once
#include "engine/object/layout_part.h"
#include "game/changes.h"
#include "game/market/auction_payload.h"
#include "game/property/property_level_service.h"
#include "market/card/auction_info.h"
#include "market/card/bidders_info.h"
#include "property/card/base_flyout.h"
#include "property/header/property_info.h"
#include "property/sale/shares_value_info.h"
#include "ui/loading/view_mirror.h"

namespace UI::New {

// The card of an auction, and the only place to bid. It reloads itself every few seconds, and closes with the auction.
class AuctionPropertyFlyout : public UI::New::Property::BaseFlyout {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::New::PropertyInfo, propertyInfo)
    LAYOUT_PART(UI::New::SharesValueInfo, ownedSharesInfo)
    LAYOUT_PART(UI::New::AuctionInfo, auctionInfo)
    LAYOUT_PART(UI::New::BiddersInfo, biddersInfo)

public:
    using Payload = AuctionPayload;

    static constexpr double REFRESH_UPDATE_SECONDS_RATE = 5;

    using BaseFlyout::BaseFlyout;

    int Identifier() const override;
    void OnInstantiated(const UI::PayloadPtr& given, int sortOrder, bool skipAnimation) override;

protected:
    void OnOpened() override;
    void OnClosed() override;

private:
    struct Latest {
        std::optional<Models::Marketplace::Auction> Auction;  // none when it has ended
        BiddersInfo::Profiles Bidders;
    };

    Engine::TimeSpan timeLeft() const;
    void Tick();
    Engine::Task<HttpResponseWithContent<Latest>> askLatest();
    void show(const Latest& latest);
    Engine::Task<BiddersInfo::Profiles> profilesOf(QList<Models::Marketplace::Bid> bids);
    void showVenue();
    void showShares();
    bool bindBid();
    Engine::Task<> PlaceBid();

    std::shared_ptr<Payload> payload;
    std::shared_ptr<AuctionInfo::AuctionViewModel> auctionViewModel;
    UI::ViewMirror<Models::PropertyLevel::PropertyLevelInfo> level{
        [this] { return service<Services::IPropertyLevelService>()->GetPropertyLevel(payload->ID, {}); },
        Holds::Shares};
    UI::ViewMirror<Latest> auction{[this] { return askLatest(); }, Holds::Auctions};
    bool isFilled = false;
    bool isBidBound = false;
    Engine::Slot tick;
};

}  // namespace UI::New
