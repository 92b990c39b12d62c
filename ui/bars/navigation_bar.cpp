/*
 * Marks one of the places in the navigation bar and opens what a clicked place leads to. A click
 * runs the action paired with its button in places(); the action asks goTo, which refuses the
 * place already marked, otherwise marks it and logs the view, and only then is the screen or
 * flyout opened. The Set calls with a screen or flyout move the mark without opening anything.
 * Both paths share activeButton, which is NONE until the first mark.
 */
#include "ui/bars/navigation_bar.h"

#include "core/session/game_session.h"
#include "game/map/agent_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/navigation/screens_controller.h"

using Platform::AnalyticsLogger;
using Game::FocusTarget;
using Game::MapContext;
using Game::MapScreenPayload;

namespace UI {
namespace {

// Profiles mark the dashboard's button, which leads there all the same.
bool isAtProfile()
{
    // With no current screen the empty optional equals neither identifier, so the answer is no.
    const std::optional<int> shown = ScreensController::Instance()->CurrentScreenReference().ID();
    return shown == Game::ScreenIdentifier::ProfileScreen || shown == Game::ScreenIdentifier::OtherPlayerProfileScreen;
}

}  // namespace

int NavigationBar::Identifier() const { return Game::ScreenIdentifier::NavigationBar; }

void NavigationBar::onCreated()
{
    ScreenCanvas::onCreated();
    agentService = Core::GameSession::Game ? Core::GameSession::Game->FindService<Game::IAgentService>() : nullptr;
}

void NavigationBar::onStarted()
{
    ScreenCanvas::onStarted();
    // The first screen that shows the bar may have marked its own place already.
    if (activeButton == ButtonType::NONE)
        Set(ButtonType::MAP);
}

std::array<NavigationBar::Place, 5> NavigationBar::places() const
{
    // ActivateButton uses the ButtonType value as the index here, so a change of order must be
    // made in both: MAP is 2 and finds the third entry.
    return {{{buyButton, &NavigationBar::openBuy},
             {portfolioButton, &NavigationBar::openPortfolio},
             {mapButton, &NavigationBar::openMap},
             {dashboardButton, &NavigationBar::openDashboard},
             {bankButton, &NavigationBar::openBank}}};
}

void NavigationBar::onEnabled()
{
    ScreenCanvas::onEnabled();
    for (const auto& [button, action] : places())
        button->Button()->onClick.add({this, action});
}

void NavigationBar::onDisabled()
{
    // Takes off exactly the pairs that onEnabled added, so that the bar hears no clicks while
    // disabled.
    for (const auto& [button, action] : places())
        button->Button()->onClick.remove({this, action});
    ScreenCanvas::onDisabled();
}

void NavigationBar::Set(ButtonType type)
{
    // The bank never becomes activeButton through here, so goTo lets each click on it through.
    if (type == ButtonType::BANK)
        return;
    for (const Place& place : places())
        place.button->Deselect();
    activeButton = type;
    ActivateButton(type);
}

void NavigationBar::ActivateButton(ButtonType type)
{
    // NONE is 5, one past the last entry of places().
    if (type != ButtonType::NONE)
        places()[std::size_t(type)].button->Select();
}

void NavigationBar::Set(Game::ScreenIdentifier screen)
{
    ButtonType type = ButtonType::DASHBOARD;
    switch (screen) {
    case Game::ScreenIdentifier::MapScreen:
        type = ButtonType::MAP;
        break;
    case Game::ScreenIdentifier::DashboardScreen:
    case Game::ScreenIdentifier::ProfileScreen:
    case Game::ScreenIdentifier::OtherPlayerProfileScreen:
        break;
    default:
        return;
    }
    // Selecting again would replay the button's effects, so going from the dashboard to a profile
    // changes nothing.
    if (IsDifferentState(type))
        Set(type);
}

void NavigationBar::Set(Game::FlyoutIdentifier flyout)
{
    ButtonType type = ButtonType::BUY;
    switch (flyout) {
    case Game::FlyoutIdentifier::NearVenuesListFlyout:
        break;
    case Game::FlyoutIdentifier::PortfolioListFlyout:
        type = ButtonType::PORTFOLIO;
        break;
    // Flyouts with no button of their own leave the mark as it is.
    default:
        return;
    }
    if (IsDifferentState(type))
        Set(type);
}

bool NavigationBar::goTo(ButtonType type, QLatin1String nameInEvents)
{
    if (!IsDifferentState(type) && !(type == ButtonType::DASHBOARD && isAtProfile()))
        return false;
    Set(type);
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::SCREEN_VIEW,
        {{AnalyticsLogger::EventParams::SCREEN_TYPE, nameInEvents}, {AnalyticsLogger::EventParams::SOURCE, SOURCE}});
    return true;
}

void NavigationBar::OpenMapScreen(MapContext context)
{
    // Buy and Portfolio open the same screen as openMap, told apart by the context; the focus here
    // is the player even when an agent is enabled.
    ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen,
                                              std::make_shared<MapScreenPayload>(context, FocusTarget::Player));
}

void NavigationBar::openBuy()
{
    if (goTo(ButtonType::BUY, QLatin1String("nearby_list")))
        OpenMapScreen(MapContext::Buy);
}

void NavigationBar::openPortfolio()
{
    if (goTo(ButtonType::PORTFOLIO, QLatin1String("portfolio")))
        OpenMapScreen(MapContext::Portfolio);
}

void NavigationBar::openMap()
{
    if (!goTo(ButtonType::MAP, QLatin1String("map")))
        return;
    // Without a session agentService is null, and the focus falls on the player.
    const bool atAgent = agentService && agentService->IsAgentEnabled();
    const FocusTarget focus = atAgent ? FocusTarget::Agent : FocusTarget::Player;
    ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen,
                                              std::make_shared<MapScreenPayload>(MapContext::None, focus));
}

void NavigationBar::openDashboard()
{
    if (goTo(ButtonType::DASHBOARD, QLatin1String("dashboard")))
        ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::DashboardScreen);
}

void NavigationBar::openBank()
{
    if (goTo(ButtonType::BANK, QLatin1String("bank")))
        ScreensController::Instance()->EnqueueFlyout(Game::FlyoutIdentifier::BankFlyout, {}, true);
}

}  // namespace UI
