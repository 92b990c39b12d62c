/*
 * Declares a card section that mirrors the list of cases for a venue and keeps beside it what its
 * pages were built from. Initialize supplies the venue, the estimate and the source screen; after
 * that the mirror's news and the player's opening of the section drive the private methods.
 */
#pragma once
#include "core/assets/runtime_texture_bundle_loader.h"
#include "engine/ui/layout/layout_element.h"
#include "game/changes.h"
#include "game/portfolio/rent_models.h"
#include "game/rewards/lootboxes_service.h"
#include "platform/analytics/analytics_catalogue.h"
#include "property/card/card_section.h"
#include "rewards/lootboxes/promotion/promo_lootboxes_tabs_group.h"
#include "ui/lists/load_failure.h"
#include "ui/loading/view_mirror.h"
#include "ui/locale/translatable_text.h"

namespace Property {

// The cases that hold shares of a premium venue, a page for each. Its layout is LootboxSection, hidden until it is
// filled.
class LootboxInfo : public Property::CardSection {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Core::RuntimeTextureBundleLoader, expanderHeader)
    LAYOUT_PART(UI::TranslatableText, expandHeader)
    LAYOUT_PART(Engine::LayoutElement, room)  // of the pages, or of the notice
    LAYOUT_PART(Engine::Behaviour, unavailableObject)
    LAYOUT_PART(UI::LoadFailure, failed)
    LAYOUT_TEMPLATE(lootboxesTabGroup)

public:
    // The three heights belong to the states offered, empty and not loaded; show picks one and
    // takes off the head.
    static constexpr qreal OPTIONS_EXPAND_INCREMENT = 1026;
    static constexpr qreal UNAVAILABLE_EXPAND_INCREMENT = 405;
    static constexpr qreal FAILED_EXPAND_INCREMENT = 900;
    static constexpr QLatin1String SUPER_CASE_TITLE{"super_rare_case"};
    static constexpr QLatin1String UNAVAILABLE_PURCHASE{"lootbox_purchase_unavailabe"};  // sic

    using CardSection::CardSection;

    // May be called repeatedly; each call replaces the subscriptions of the one before.
    void Initialize(const QString& venueId, const std::optional<Game::Profit::BuyEstimation>& estimatedDailyProfit,
                    const Platform::SourceScreen& sourceScreen);

protected:
    void expand() override;
    void collapse() override;

private:
    // Redraws everything from the present state of the mirror and rebuilds the pages if the
    // section is open.
    void show();
    Engine::Task<> retry();
    void showHeader(bool expanded);
    // Does nothing while pages exist or when there are no cases.
    void makePages(const QString& openId = {});

    UI::ViewMirror<QList<Game::Lootboxes::LootboxBundle>> cases{
        [this] { return service<Game::ILootboxesService>()->GetLootboxForVenue(venue, {}); }, Game::Holds::Shop};
    // Has one entry at most, under the venue's ID, and is handed to the pages as it is.
    QHash<QString, Game::Profit::BuyEstimation> estimations;
    Platform::SourceScreen source;
    QString venue;
    Engine::Bag followed;
    Engine::Ref<Rewards::PromoLootboxesTabsGroup> pageTabs;  // made when they are first seen
    // The list behind pageTabs: the index of the selected tab is looked up here, not in the
    // mirror.
    QList<Game::Lootboxes::LootboxBundle> onPages;
};

}  // namespace Property
