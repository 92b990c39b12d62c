#pragma once

#include "engine/object/layout_part.h"
#include "engine/reactive/event.h"
#include "game/rewards/lootbox.h"
#include "platform/analytics/analytics_catalogue.h"
#include "rewards/lootboxes/lootbox_venues.h"
#include "ui/tabs/runtime_tabs_group.h"

namespace Rewards {

// What a page gets: `payload<PromoLootboxTabPayload>()`. On the venue card only the case, the estimate and the source
// are there.
struct PromoLootboxTabPayload : UI::RuntimeTabContentPayload {
    Game::Lootboxes::LootboxBundle LootboxBundle;
    std::function<void()> OnClosePressedAction;
    std::optional<Game::Profit::BuyEstimation> EstimatedDailyProfit;
    Engine::Event<> OnEstimated;  // when it comes after the page
    std::optional<Game::NFT::Venue> NftVenueData;
    std::optional<Game::Venues::Venue> VenueData;
    Platform::SourceScreen SourceScreen;
};

// A page for each case, to swipe through. Its layout is LootboxPages; whoever places it names the page.
class PromoLootboxesTabsGroup : public UI::RuntimeTabsGroup {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(tabButtonPrefab)
public:
    using Bundles = QList<Game::Lootboxes::LootboxBundle>;
    using RuntimeTabsGroup::RuntimeTabsGroup;

    // For the venue card. Another call builds the pages anew; an empty list changes nothing.
    void SetData(const Bundles& lootboxes, const QString& focusOnLootboxById,
                 const QHash<QString, Game::Profit::BuyEstimation>& venueEstimations,
                 const Platform::SourceScreen& sourceScreen);
    // For the popup: only the cases whose venue has loaded. Without any it runs the callback.
    void SetData(Bundles lootboxes, const QString& focusOnLootboxById, const LootboxVenues& venues,
                 const std::function<void()>& popupCloseCallback, const Platform::SourceScreen& sourceScreen);
    // For pages that show already.
    void AddEstimations(const LootboxVenues& venues);

protected:
    std::vector<std::shared_ptr<UI::RuntimeTabContentPayload>> tabContentPayloads() override { return pages; }

private:
    void show(const Bundles& lootboxes, const QString& focusId, const LootboxVenues& venues,
              const std::function<void()>& close, const Platform::SourceScreen& sourceScreen);

    std::vector<std::shared_ptr<UI::RuntimeTabContentPayload>> pages;
};

}  // namespace Rewards
