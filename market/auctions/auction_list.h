#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/venues_service.h"
#include "game/market/marketplace_service.h"
#include "market/auctions/auction_order.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/loading/loading_indicator.h"
#include "ui/loading/view_mirror.h"

namespace Platform {
class ScreenLoadAnalyticLogger;
}

namespace Market {

// The running auctions, on the marketplace and on the auctions page alike. Between Open() and Close() they are asked
// for again every half minute. A reload keeps the place that the player has scrolled to.
class AuctionList : public Engine::Behaviour, public UI::IFilterable, public UI::ISortable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_TEMPLATE(auctionElement)
    LAYOUT_PART(Engine::Behaviour, noAuctions)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(UI::ListLoadingIndicator, loadingIndicator)
    LAYOUT_PART(Engine::Button, sortingButton)
    LAYOUT_PART(Engine::Button, filteringButton)
    LAYOUT_PART(Engine::Button, scrollUpButton)
    Q_PROPERTY(double topPadding MEMBER topPadding FINAL)
    Q_PROPERTY(double rowGap MEMBER rowGap FINAL)
    Q_PROPERTY(double bottomPadding MEMBER bottomPadding FINAL)
    // The way back to the top shows the loader in place of the rows.
    Q_PROPERTY(bool emptiesOnScrollUp MEMBER emptiesOnScrollUp FINAL)

public:
    using FilteringData = UI::FilteringData;
    using SortingOptionsData = UI::SortingOptionsData;

    static constexpr double TIMER_TICK = 1;  // seconds
    static constexpr double REFRESH_UPDATE_RATE = 30;
    static constexpr int OBJECT_POOL_SIZE = 10;
    static constexpr double SCROLL_UP_BUTTON_HEIGHT_SHOW_THRESHOLD = 800;

    using Behaviour::Behaviour;

    void Open();
    void Close();

    FilteringData* FilteringOptions() const override { return filteringOptions; }
    std::shared_ptr<SortingOptionsData> SortingOptions() const override { return sortingOptions; }

protected:
    void onCreated() override;
    void onDestroyed() override;

private:
    using Auctions = Game::IMarketplaceService::AuctionList;

    Engine::Task<> take(std::optional<Auctions> list);
    Engine::Task<> askForOthers(Engine::CancellationToken token);
    void askForVenues();
    QStringList missingVenues() const;
    Engine::Task<Game::IVenuesService::VenuesByIdResponse> fetchMissingVenues();
    Engine::Task<> takeFreshBids(Game::Auction auction, Engine::CancellationToken token);
    Engine::Task<> reload();
    void buildRows();
    void buildRowsInPlace();
    void showScrollUpButton(const QPointF&);
    void scrollUp();

    double topPadding = 0;
    double rowGap = 0;
    double bottomPadding = 0;
    bool emptiesOnScrollUp = false;

    Game::IMarketplaceService* marketplaceService = nullptr;
    FilteringData* filteringOptions = nullptr;
    std::shared_ptr<SortingOptionsData> sortingOptions;
    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> loadingTimer;  // until the first rows of a visit
    std::optional<std::vector<Game::Auction>> auctions;
    Engine::CancellationSource newest{this};  // of the list that was told last
    VenuesById venues;
    UI::ViewMirror<Game::IVenuesService::VenuesById> newVenues{[this] { return fetchMissingVenues(); }};
    QStringList answeredVenues;  // that were asked for last; of these, those that are still missing have closed
    Engine::Slot venueNews;
    bool isOpen = false;
    bool areOver = false;           // all auctions of the last list
    Engine::Subject<qint64> timer;  // one for all rows, so that they count in step
    Engine::Bag disposables;
};

}  // namespace Market
