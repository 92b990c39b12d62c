/*
 * Declares the flyout that lists the player's own properties in a pooled list, with overlays for
 * loading, failure, an empty portfolio and filters that let nothing through. The hooks for being
 * created, opened, closed and destroyed are its entry points. Its private steps work on state kept
 * here between them: the view model, the subscriptions, the scroll steps and two flags.
 */
#pragma once
#include "game/portfolio/portfolio_view_model.h"
#include "portfolio/rent/portfolio_rent_ui.h"
#include "ui/bars/content_header_animation.h"
#include "ui/lists/buttons/flyout_functional_buttons.h"
#include "ui/lists/load_failure.h"
#include "ui/lists/pool/custom_object_pool_d.h"
#include "ui/navigation/flyout/flyout_content.h"

namespace Platform {
// A forward declaration is enough, because a std::shared_ptr member may point to an incomplete
// type. Code that uses the logger itself has to include its header.
class ScreenLoadAnalyticLogger;
}
namespace Game::Profile {
// Named below only as a reference parameter, so its full definition is not needed here.
struct PlayerProfile;
}

namespace Portfolio {

// The player's properties, under their rent and value. It follows every portfolio that is published while it is open.
class PortfolioContentFlyout : public UI::FlyoutContent {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_TEMPLATE(portfolioElement)
    LAYOUT_PART(UI::CustomObjectPoolD, customObjectPoolD)
    LAYOUT_PART(Engine::Behaviour, loadingOverlay)
    LAYOUT_PART(Engine::Behaviour, noPropertiesOverlay)
    LAYOUT_PART(UI::LoadFailure, loadFailed)
    LAYOUT_PART(Engine::Button, buyVenuesButton)
    LAYOUT_PART(Engine::Behaviour, noPropertiesMatchingFilters)
    LAYOUT_PART(Engine::Behaviour, empireValueRect)
    LAYOUT_PART(UI::ExtendedText, empireValueText)
    LAYOUT_PART(Portfolio::PortfolioRentUI, rentUIElementRect)
    LAYOUT_PART(UI::ContentHeaderAnimation, contentHeaderAnimation)
    LAYOUT_PART(UI::FlyoutFunctionalButtons, functionalButtons)

public:
    static constexpr int PORTFOLIO_REMINDER_THRESHOLD = 10;
    static constexpr double POOL_LIST_BOTTOM_PADDING = 650;

    using FlyoutContent::FlyoutContent;
    int Identifier() const override;
    Game::PopupIdentifier SortingFlyoutIdentifier() const override;

protected:
    void onCreated() override;
    void onDestroyed() override;
    void onOpened() override;
    void onClosed() override;

private:
    Engine::Task<> load();
    void showProfile(const Game::Profile::PlayerProfile& profile);
    void setUp(const QList<Game::Portfolio::Property>& properties);
    void showContent();
    void showRows();
    void showEmptiness(bool isEmpty);
    void checkLoginReminder();

    // Empty until a portfolio has been stored, so check that it is there before reading it.
    std::optional<Game::PortfolioViewModel> portfolioViewModel;
    std::shared_ptr<Platform::ScreenLoadAnalyticLogger> loadingTimer;
    Engine::Bag rxSubscriptions;
    UI::ScrollSteps scrollSteps;
    bool isGuest = false;
    // Shares may have been bought since the last visit: only news can call the portfolio empty.
    bool hearsNews = false;
};

}  // namespace Portfolio
