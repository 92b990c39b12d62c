#include "dashboard/activity/activities_content.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "game/account/player_service.h"
#include "game/market/activities_service.h"
#include "game/market/offers_service.h"
#include "market/messages/activity_list_item.h"
#include "market/messages/offer_list_item.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Dashboard {
namespace {

using Messages::Activity::ActivitiesListItemWithContent;
using Messages::Activity::ActivityListItem;
using Messages::Activity::OfferListItem;

constexpr double OFFER_GAP = 10;
constexpr double ROW_ALLOWANCE = 30;
constexpr double ACTIVITY_GAP = 25;
constexpr double BOTTOM_SPACE = 150;

// A row of either kind.
struct FeedEntry : ObjectPool::Dynamic::IPoolDataD {
    Engine::Template Content;
    std::function<void(Engine::Behaviour*)> Fill;
};

}  // namespace

void ActivitiesContent::onCreated()
{
    Tab::onCreated();
    objectPool->SetPoolElement(rowHolder, 1);
}

// Rows lose their content when the tab is hidden.
void ActivitiesContent::OnTabOpen()
{
    Tab::OnTabOpen();
    objectPool->Clear();
    emptyNote->setActive(false);
    loadFailed->hide();
    open();
}

Engine::Task<> ActivitiesContent::load()
{
    const Engine::CancellationToken token = CTS().token();
    auto* const offersService = service<Services::IOffersService>();
    auto* const activitiesService = service<Services::IActivitiesService>();
    const auto balance = service<Services::IConfigsService>()->GetConfigs(token);
    const auto offers = offersService->GetOffers(token);
    const auto feed = activitiesService->GetActivities(Services::TimeService::UtcNow().addMonths(-1), token);
    succeeded(co_await balance, token);
    succeeded(co_await offers, token);
    succeeded(co_await feed, token);
}

Engine::Task<> ActivitiesContent::open()
{
    const Engine::CancellationToken token = CTS().token();
    co_await load();
    if (token.isCancelled())
        co_return;

    GameServices::AnalyticsLogger::LogEvent(GameServices::AnalyticsLogger::Events::PLAYER_ACTIVITY_TAB);
    loader->OnStop();
    loadFailed->show([this] { return load(); });  // unless there are lists to show
    const auto activities = service<Services::IActivitiesService>()->Activities();
    const auto offers = service<Services::IOffersService>()->Offers();
    const auto balance = service<Services::IConfigsService>()->Configs().stream();
    Disposables() += Engine::combineLatest(activities, offers, balance).subscribe([this](const auto& latest) {
        const auto& [activities, offerList, config] = latest;
        if (!activities || !offerList) {
            qCritical("Null offers or activities");
            return;
        }
        SetLastSeenDate(*offerList);
        SetUp(*activities, *offerList, config);
    });
}

void ActivitiesContent::SetLastSeenDate(const QList<Models::Offers::Offer>& offers)
{
    if (offers.isEmpty())
        return;
    Engine::DateTime latest;
    for (const Models::Offers::Offer& offer : offers)
        latest = std::max(latest, offer.ActiveUntil.toUtc());
    service<Services::IOffersService>()->LastSeenDate() = latest + Engine::TimeSpan::fromSeconds(1);
}

void ActivitiesContent::SetUp(const QList<Models::Activities::Activity>& feed,
                              const QList<Models::Offers::Offer>& offers, const Services::BalanceConfig& config)
{
    ObjectPool::Dynamic::RowStack<FeedEntry> entries;
    const auto add = [&](const Engine::Template& content, double height, double gap,
                         std::function<void(Engine::Behaviour*)> fill) {
        FeedEntry& entry = entries.add(height, gap);
        entry.Content = content;
        entry.Fill = std::move(fill);
    };

    const QString playerId = service<Services::IPlayerService>()->CurrentPlayerID();
    const double offerHeight = ObjectPool::Dynamic::rowHeightOf(offerRow);
    for (qint32 index = 0; index < offers.size(); ++index) {
        if (offers[index].WaitsFor(playerId))
            add(offerRow, offerHeight, OFFER_GAP,
                [payload = OfferListItem::PayloadOf(offers[index], index)](Engine::Behaviour* row) {
                    row->get<OfferListItem>()->SetData(payload);
                });
    }

    Engine::Behaviour* const content = objectPool->ScrollRectElement()->content;
    const auto kinds = config && config->Activities ? config->Activities->Id : QList<Models::Configs::ActivityConfig>();
    // Asked between two measured rows, it would lay out the scene each time.
    const double width = content->rectSize().width();
    auto* const measure = Engine::Scene::instance().sample<ActivityListItem>(activityRow);
    for (qint32 index = 0; index < feed.size(); ++index) {
        const Models::Activities::Activity& activity = feed[index];
        if (ActivityListItem::IsOffer(activity))
            continue;
        const auto kind = Auxiliary::firstWith(kinds, &Models::Configs::ActivityConfig::Type, activity.Type);
        if (!kind) {
            qCritical("Config doesn't exist for this activity: %s", qUtf8Printable(activity.Type));
            continue;
        }
        const double height = measure->GetPreferredHeight({activity, *kind, index, width}) + ROW_ALLOWANCE;
        add(activityRow, height, ACTIVITY_GAP,
            [payload = ActivityListItem::Payload{activity, *kind, index, height}](Engine::Behaviour* row) {
                row->get<ActivityListItem>()->SetData(payload);
            });
    }

    loadFailed->hide();
    emptyNote->setActive(entries.count() == 0);
    const double scrolled = content->anchoredPosition().y();
    objectPool->Clear();
    objectPool->Setup(entries.items(), [](Engine::Behaviour* holder, const FeedEntry& entry) {
        holder->get<ActivitiesListItemWithContent>()->SetData(entry.Content, entry.Fill);
    });
    ObjectPool::Dynamic::addRoomBelow(*objectPool, BOTTOM_SPACE);
    ObjectPool::Dynamic::returnTo(*objectPool, scrolled);
}

}  // namespace UI::Screens::Dashboard
