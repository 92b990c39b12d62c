#pragma once
#include "game/changes.h"
#include "game/map/gps_response.h"
#include "game/nearby/categories_service.h"
#include "nearby/trends/trend_tabs.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/loading/view_mirror.h"
#include "ui/tabs/tab.h"

namespace Nearby {

// The page of one trend: the venues of its category around the player, or the offer to unlock a next trend that is
// still hidden.
class TrendListTab : public UI::Tab {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(Nearby::TrendTabsGroup::TrendType contentType MEMBER contentType FINAL)
    LAYOUT_TEMPLATE(trendListItemPrefab)
    LAYOUT_PART(Engine::Behaviour, venuesListContainer)
    LAYOUT_PART(UI::CustomObjectPoolD, objectPool)
    LAYOUT_PART(Engine::Behaviour, emptyListInfo)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Behaviour, unlockSection)
    LAYOUT_PART(Engine::Button, unlockButton)
    LAYOUT_PART(UI::TranslatableText, unlockButtonText)

public:
    static constexpr int POOL_SIZE = 10;
    static constexpr double LIST_ITEM_SPACING = 30;
    static constexpr double POOL_LIST_TOP_PADDING = -30;
    static constexpr double POOL_LIST_BOTTOM_PADDING = 100;
    static constexpr double WALK_TO_RELOAD = 50;  // metres

    using Tab::Tab;
    void OnTabOpen() override;
    void OnTabClose() override;

protected:
    void onCreated() override;

private:
    using VenueIds = QSet<QString>;

    Engine::Task<> loadTrends();
    void onTrendUpdated(const Game::Categories::CategoriesTrendPtr& trends);
    Engine::Task<> showNearTrendVenuesList(Game::Categories::CategoryTrend newTrendValue);
    // None after a failure.
    Engine::Task<std::optional<VenueIds>> venuesNear(Core::Coordinates position, Engine::CancellationToken token);
    void spawnTrendItemsList();
    Engine::Task<> followPlayer(Game::GPSResponsePtr position);
    // It may leave or arrive while its venues show. None while it travels.
    Engine::Task<> followAgent(std::optional<Core::Coordinates> place);
    void showUnavailable(const char* logLine);
    void loadOnceThereIsAPosition(const Game::Categories::CategoryTrend& newTrendValue);
    void showFailed(const Game::Categories::CategoryTrend& newTrendValue, const char* logLine);
    void offerUnlock();
    void withdrawUnlock()
    {
        priceNews.clear();
        coinsSubscription.clear();
    }
    Engine::Task<> unlockNextTrend();

    TrendTabsGroup::TrendType contentType = TrendTabsGroup::Current;
    std::optional<Game::Categories::CategoryTrend> trend;  // whose venues the list holds
    QList<Game::Categories::Venue> venues;
    std::optional<Core::Coordinates> place;  // of the player, when they were asked for
    bool isFollowing = false;
    VenueIds playerVenues;
    VenueIds agentVenues;
    Engine::CancellationSource listCTS;   // of the trend that was told last
    Engine::CancellationSource agentCTS;  // of its place that was told last
    UI::ViewMirror<Game::Categories::NextTrendUnlock> unlockPrice{
        [] { return service<Game::ICategoriesService>()->GetUnlockNextTrendPrice({}); }, Game::Holds::Trends};
    Engine::Slot priceNews;
    Engine::Slot coinsSubscription;
    Engine::Slot positionAwaited;
};

}  // namespace Nearby
