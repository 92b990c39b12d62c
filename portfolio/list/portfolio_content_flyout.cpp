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

namespace UI::Screens::Portfolio {

using Services::SettingsService::SettingsKey;

UI::PopupIdentifier PortfolioContentFlyout::SortingFlyoutIdentifier() const
{
    return UI::PopupIdentifier::SortPortfolioVenues;
}

int PortfolioContentFlyout::Identifier() const { return UI::FlyoutIdentifier::PortfolioListFlyout; }

void PortfolioContentFlyout::onCreated()
{
    FlyoutContent::onCreated();
    loadingTimer = GameServices::AnalyticsLogger::InitScreenPerformanceMeasurement(QStringLiteral("portfolio_list"));
    const Engine::Action<> show(this, &PortfolioContentFlyout::ShowContent);
    filteringOptions =
        UI::Popups::SortingAndFiltering::FilteringOptionsController::GetData(SettingsKey::PORTFOLIO_FILTER, show);
    sortingOptions = SortingOptionsData::GetData(SettingsKey::PORTFOLIO_SORTING, show);
    scrollSteps.OnScrolledY.add([this](float delta) {
        contentHeaderAnimation->OnScrollHeaderAnimation(delta, customObjectPoolD->ScrollRectElement()->content);
    });
    buyVenuesButton->onClick.add([] {
        const auto nearby = std::make_shared<Map::MapScreenPayload>(Map::MapContext::Buy, std::nullopt);
        ScreensController::Instance()->OpenScreen(ScreenIdentifier::MapScreen, nearby, false);
    });
}

void PortfolioContentFlyout::onDestroyed()
{
    filteringOptions->RemoveCallback({this, &PortfolioContentFlyout::ShowContent});
    FlyoutContent::onDestroyed();
}

void PortfolioContentFlyout::OnOpened()
{
    FlyoutContent::OnOpened();
    if (loadingTimer)
        loadingTimer->StartLogging();
    rxSubscriptions.clear();
    hearsNews = false;
    rxSubscriptions += service<Services::IPlayerService>()
                           ->PlayerProfileModel()
                           .subscribe([this](const auto& profile) { showProfile(profile); })
                           .untilHidden(this);
    rxSubscriptions += service<Services::IPortfolioService>()
                           ->PortfolioModel()
                           .subscribe([this](const auto& properties) {
                               if (properties && (hearsNews || !properties->isEmpty()))
                                   SetUp(*properties);
                           })
                           .untilHidden(this);
    hearsNews = true;
    // Venues on trend earn more. The trend that is heard of first is in the estimates already.
    const bool hasTrend = service<Services::ICategoriesService>()->CurrentTrend() != nullptr;
    rxSubscriptions += RunningTrend::turns()
                           .subscribe([isKnown = hasTrend](bool) mutable {
                               if (std::exchange(isKnown, true))
                                   BackendCalls::touch(Holds::Rent);
                           })
                           .untilHidden(this);
    SubscribeShimmeringButtons(rxSubscriptions);
    load();
}

void PortfolioContentFlyout::OnClosed()
{
    FlyoutContent::OnClosed();
    rxSubscriptions.clear();
    loadingTimer.reset();
}

Engine::Task<> PortfolioContentFlyout::load()
{
    const Engine::CancellationToken token = CTS().token();
    const auto answer = co_await service<Services::IPortfolioService>()->GetPortfolio(token);
    if (token.isCancelled())
        co_return;
    loadingOverlay->setActive(false);
    if (!answer.Content)
        showFailure(answer.Error);
    if (!portfolioViewModel)
        loadFailed->show([this] { return load(); });
}

void PortfolioContentFlyout::showProfile(const Models::Profile::PlayerProfile& profile)
{
    empireValueText->setText(Amounts::shortCash(profile.EmpireValue));
    // The list knows better, once it is there.
    if (!portfolioViewModel)
        showEmptiness(hearsNews && profile.EmpireValue <= 0 && profile.NumberOfProperties <= 0);
    isGuest = profile.IsGuest;
    CheckLoginReminder();
}

void PortfolioContentFlyout::showEmptiness(bool isEmpty)
{
    noPropertiesOverlay->setActive(isEmpty);
    contentHeaderAnimation->object()->setActive(!isEmpty);
}

void PortfolioContentFlyout::SetUp(const QList<Models::Portfolio::Property>& properties)
{
    portfolioViewModel.emplace(properties);
    loadingOverlay->setActive(false);
    loadFailed->hide();
    showEmptiness(portfolioViewModel->Properties.empty());
    rentUIElementRect->Init(portfolioViewModel->dailyProfit());

    showRows();

    if (const auto timer = std::exchange(loadingTimer, {}))
        timer->LogComplete();
    CheckLoginReminder();
}

void PortfolioContentFlyout::ShowContent()
{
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
    const double top = rentUIElementRect->rectSize().height() + empireValueRect->rectSize().height() + GAP_UNDER_HEAD;
    const auto fill = [this](Behaviour* row, const PoolData& data) {
        row->get<PortfolioElementWithEstimation>()->SetData({data.ItemIndex, CTS().token(), data.Property});
    };
    const double scrolled = customObjectPoolD->ScrollRectElement()->content->anchoredPosition().y();
    if (!showProperties(*customObjectPoolD, portfolioElement, top, listed, fill))
        return;

    auto* const scroll = customObjectPoolD->ScrollRectElement();
    ObjectPool::Dynamic::addRoomBelow(*customObjectPoolD, POOL_LIST_BOTTOM_PADDING);
    functionalButtons->Initalize(scrollSteps.OnScrolledY, scroll,
                                 [this] { contentHeaderAnimation->ForceShowAnimation(); });

    ObjectPool::Dynamic::returnTo(*customObjectPoolD, scrolled);
    scrollSteps.follow(scroll);
}

void PortfolioContentFlyout::CheckLoginReminder()
{
    const auto count = qint32(portfolioViewModel ? portfolioViewModel->Properties.size() : 0);
    if (!isGuest || count == 0 || count % PORTFOLIO_REMINDER_THRESHOLD != 0)
        return;
    auto& settings = *service<Services::SettingsService::ISettingsService>();
    if (settings.GetValue(SettingsKey::REMINDER_PORTFOLIO_COUNT, 0) >= count)
        return;
    settings.SetValue(SettingsKey::REMINDER_PORTFOLIO_COUNT, count);
    ScreensController::Instance()->EnqueuePopup(
        PopupIdentifier::RegisterReminderPopup,
        std::make_shared<UI::Popups::RegisterReminderPayload>(UI::Popups::ReminderType::PROGRESS));
}

}  // namespace UI::Screens::Portfolio
