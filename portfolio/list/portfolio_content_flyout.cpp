/*
 * Shows the player's own portfolio as a filtered and sorted list under a header with the empire
 * value and rent. Opening subscribes to the profile, the portfolio and the turns of the trend,
 * then starts a load. The list reaches the screen through the portfolio subscription and setUp,
 * while load itself deals with the overlay and failures. A changed filter or order redraws from
 * the kept portfolioViewModel without another request. The subscriptions last until the flyout is
 * closed or hidden.
 */
#include "portfolio/list/portfolio_content_flyout.h"

#include "core/session/game_session.h"
#include "core/settings/settings_service.h"
#include "game/account/player_service.h"
#include "game/account/register_reminder_payload.h"
#include "game/changes.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "game/nearby/categories_service.h"
#include "game/nearby/running_trend.h"
#include "game/property/portfolio_service.h"
#include "platform/analytics/screen_load_analytic_logger.h"
#include "portfolio/list/portfolio_element.h"
#include "portfolio/list/portfolio_order.h"
#include "portfolio/list/property_rows.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"
#include "ui/navigation/screens_controller.h"
#include "ui/text/amounts.h"

namespace Portfolio {

using Core::SettingsKey;

Game::PopupIdentifier PortfolioContentFlyout::SortingFlyoutIdentifier() const
{
    return Game::PopupIdentifier::SortPortfolioVenues;
}

int PortfolioContentFlyout::Identifier() const { return Game::FlyoutIdentifier::PortfolioListFlyout; }

void PortfolioContentFlyout::onCreated()
{
    FlyoutContent::onCreated();
    loadingTimer = Platform::AnalyticsLogger::InitScreenPerformanceMeasurement(QStringLiteral("portfolio_list"));
    // One action serves both filter and order. It may run before a portfolio has come, in which
    // case showRows returns without drawing.
    const Engine::Action<> show(this, &PortfolioContentFlyout::showContent);
    filteringOptions = UI::FilteringOptionsController::getData(SettingsKey::PORTFOLIO_FILTER, show);
    sortingOptions = SortingOptionsData::GetData(SettingsKey::PORTFOLIO_SORTING, show);
    scrollSteps.OnScrolledY.add([this](float delta) {
        contentHeaderAnimation->OnScrollHeaderAnimation(delta, customObjectPoolD->ScrollRectElement()->content);
    });
    buyVenuesButton->onClick.add([] {
        const auto nearby = std::make_shared<Game::MapScreenPayload>(Game::MapContext::Buy, std::nullopt);
        UI::ScreensController::Instance()->OpenScreen(Game::ScreenIdentifier::MapScreen, nearby, false);
    });
}

void PortfolioContentFlyout::onDestroyed()
{
    filteringOptions->RemoveCallback({this, &PortfolioContentFlyout::showContent});
    FlyoutContent::onDestroyed();
}

void PortfolioContentFlyout::onOpened()
{
    FlyoutContent::onOpened();
    // Only the first opening is measured: onCreated makes the timer, and setUp or onClosed takes
    // it away, so a later opening finds none.
    if (loadingTimer)
        loadingTimer->StartLogging();
    rxSubscriptions.clear();
    // Stays false while the subscriptions below are made, which marks values handed over during
    // subscribing as old ones.
    hearsNews = false;
    rxSubscriptions += service<Game::IPlayerService>()
                           ->PlayerProfileModel()
                           .subscribe([this](const auto& profile) { showProfile(profile); })
                           .untilHidden(this);
    rxSubscriptions += service<Game::IPortfolioService>()
                           ->PortfolioModel()
                           .subscribe([this](const auto& properties) {
                               // An empty list that comes during subscribing is passed over, since
                               // it may only mean that nothing is loaded yet. The same empty list
                               // after hearsNews is set goes to setUp and shows the overlay for no
                               // properties.
                               if (properties && (hearsNews || !properties->isEmpty()))
                                   setUp(*properties);
                           })
                           .untilHidden(this);
    hearsNews = true;
    // Venues on trend earn more. The trend that is heard of first is in the estimates already.
    const bool hasTrend = service<Game::ICategoriesService>()->CurrentTrend() != nullptr;
    rxSubscriptions += Game::RunningTrend::turns()
                           .subscribe([isKnown = hasTrend](bool) mutable {
                               // exchange gives the old value and leaves true. With a trend
                               // running at opening, the first turn already touches the rent.
                               // Without one, the first turn only sets isKnown and the second
                               // touches it.
                               if (std::exchange(isKnown, true))
                                   Core::BackendCalls::touch(Game::Holds::Rent);
                           })
                           .untilHidden(this);
    subscribeShimmeringButtons(rxSubscriptions);
    load();
}

void PortfolioContentFlyout::onClosed()
{
    FlyoutContent::onClosed();
    rxSubscriptions.clear();
    loadingTimer.reset();
}

Engine::Task<> PortfolioContentFlyout::load()
{
    const Engine::CancellationToken token = CTS().token();
    const auto answer = co_await service<Game::IPortfolioService>()->GetPortfolio(token);
    // The token was taken before the wait, so a load cancelled meanwhile leaves the parts as they
    // are and shows no failure.
    if (token.isCancelled())
        co_return;
    loadingOverlay->setActive(false);
    if (!answer.Content)
        UI::showFailure(answer.Error);
    // The view model is filled by the portfolio subscription, not from this answer. If a list is
    // already there, a failed reload keeps it on screen, and the retry is offered only when there
    // is nothing to show.
    if (!portfolioViewModel)
        loadFailed->Show([this] { return load(); });
}

void PortfolioContentFlyout::showProfile(const Game::Profile::PlayerProfile& profile)
{
    empireValueText->setText(UI::Amounts::shortCash(profile.EmpireValue));
    // The list knows better, once it is there.
    if (!portfolioViewModel)
        showEmptiness(hearsNews && profile.EmpireValue <= 0 && profile.NumberOfProperties <= 0);
    isGuest = profile.IsGuest;
    // The reminder needs both the guest flag and the property count. These come from separate
    // subscriptions in either order, so setUp makes the same check.
    checkLoginReminder();
}

void PortfolioContentFlyout::showEmptiness(bool isEmpty)
{
    noPropertiesOverlay->setActive(isEmpty);
    contentHeaderAnimation->object()->setActive(!isEmpty);
}

void PortfolioContentFlyout::setUp(const QList<Game::Portfolio::Property>& properties)
{
    // Has to be set before showRows and checkLoginReminder, which both read it.
    portfolioViewModel.emplace(properties);
    loadingOverlay->setActive(false);
    loadFailed->Hide();
    showEmptiness(portfolioViewModel->Properties.empty());
    rentUIElementRect->Init(portfolioViewModel->DailyProfit());

    showRows();

    // The exchange empties loadingTimer, so later updates of the list do not complete the
    // measurement again.
    if (const auto timer = std::exchange(loadingTimer, {}))
        timer->LogComplete();
    checkLoginReminder();
}

void PortfolioContentFlyout::showContent()
{
    // A new filter or order starts from an empty pool, whereas setUp lets showRows work on the
    // rows that stand.
    customObjectPoolD->Clear();
    showRows();
}

// A reload leaves the player where they were in the list.
void PortfolioContentFlyout::showRows()
{
    constexpr double GAP_UNDER_HEAD = 20;
    if (!portfolioViewModel)
        return;
    const auto listed = listedProperties(portfolioViewModel->Properties, *filteringOptions, *sortingOptions);
    noPropertiesMatchingFilters->setActive(listed.empty());
    // The rows start below both header parts: heights of 120 and 80 put the first one at 220.
    const double top = rentUIElementRect->rectSize().height() + empireValueRect->rectSize().height() + GAP_UNDER_HEAD;
    const auto fill = [this](Behaviour* row, const PoolData& data) {
        row->get<PortfolioElementWithEstimation>()->SetData({data.ItemIndex, CTS().token(), data.Property});
    };
    // Read before the rows are laid out again, as that may move the content. returnTo below uses
    // it to restore the place.
    const double scrolled = customObjectPoolD->ScrollRectElement()->content->anchoredPosition().y();
    if (!showProperties(*customObjectPoolD, portfolioElement, top, listed, fill))
        return;

    auto* const scroll = customObjectPoolD->ScrollRectElement();
    UI::addRoomBelow(*customObjectPoolD, POOL_LIST_BOTTOM_PADDING);
    functionalButtons->Initialize(scrollSteps.OnScrolledY, scroll,
                                  [this] { contentHeaderAnimation->ForceShowAnimation(); });

    // Comes after the room below is added, so that the content has its full height when the old
    // position is restored.
    UI::returnTo(*customObjectPoolD, scrolled);
    scrollSteps.Follow(scroll);
}

void PortfolioContentFlyout::checkLoginReminder()
{
    const auto count = qint32(portfolioViewModel ? portfolioViewModel->Properties.size() : 0);
    // Zero needs its own test because 0 is a multiple of any threshold. If the threshold were 5,
    // counts of 5 and 10 would pass and 7 would not.
    if (!isGuest || count == 0 || count % PORTFOLIO_REMINDER_THRESHOLD != 0)
        return;
    auto& settings = *service<Core::ISettingsService>();
    // The highest count reminded of is kept in the settings. A guest who falls from 5 to 4 and
    // returns to 5 is not reminded again, but a later multiple is.
    if (settings.GetValue(SettingsKey::REMINDER_PORTFOLIO_COUNT, 0) >= count)
        return;
    // Stored before the popup is queued, so the next profile or portfolio update with the same
    // count does not queue a second one.
    settings.SetValue(SettingsKey::REMINDER_PORTFOLIO_COUNT, count);
    UI::ScreensController::Instance()->EnqueuePopup(
        Game::PopupIdentifier::RegisterReminderPopup,
        std::make_shared<Game::RegisterReminderPayload>(Game::ReminderType::PROGRESS));
}

}  // namespace Portfolio
