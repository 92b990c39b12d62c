/*
 * Builds one scrolling list from two kinds of rows, offers first and activities below. Opening the
 * tab starts the load, waits for it a limited time and then subscribes to the activities, the
 * offers, the configs and the flag that loading was tried. Each change of these runs setUp, which
 * computes the whole list again and puts it back at the old scroll position. The rows are entries
 * with a height and a filling function, and the pool's holders take their content from these. The
 * same pass decides between the loader, the empty note and a row for trying again.
 */
#include "dashboard/activity/activities_content.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "core/utils/lookup.h"
#include "engine/reactive/operators.h"
#include "engine/reactive/patience.h"
#include "engine/text/logging.h"
#include "game/account/player_service.h"
#include "game/market/activities_service.h"
#include "game/market/offers_service.h"
#include "market/messages/activity_list_item.h"
#include "market/messages/offer_list_item.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {
namespace {

using Market::ActivitiesListItemWithContent;
using Market::ActivityListItem;
using Market::OfferListItem;

constexpr double OFFER_GAP = 10;
constexpr double ROW_ALLOWANCE = 30;
constexpr double ACTIVITY_GAP = 25;
constexpr double BOTTOM_SPACE = 150;

// A row of either kind.
struct FeedEntry : UI::IPoolDataD {
    // What the holder is given to show; Fill then sets the data on it.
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
    // Back to false before the load, or the failure row of an earlier visit could show while this
    // one still loads.
    hasTried = false;
    open();
}

Engine::Task<> ActivitiesContent::load()
{
    const Engine::CancellationToken token = CTS().token();
    auto* const offersService = service<Game::IOffersService>();
    auto* const activitiesService = service<Game::IActivitiesService>();
    // All three requests are made before the first is awaited, so none has to wait for the answer
    // of another.
    const auto balance = service<Core::IConfigsService>()->GetConfigs(token);
    const auto offers = offersService->GetOffers(token);
    const auto feed = activitiesService->GetActivities(Core::TimeService::UtcNow().addMonths(-1), token);
    UI::succeeded(co_await balance, token);
    UI::succeeded(co_await offers, token);
    UI::succeeded(co_await feed, token);
    // Tells that the answers are in, not that they were good: setUp finds out from the missing
    // data whether something failed.
    if (!token.isCancelled())
        hasTried = true;
}

Engine::Task<> ActivitiesContent::open()
{
    const Engine::CancellationToken token = CTS().token();
    co_await Engine::endsWithin(load(), Engine::PATIENCE, token);
    if (token.isCancelled())
        co_return;

    Platform::AnalyticsLogger::LogEvent(Platform::AnalyticsLogger::Events::PLAYER_ACTIVITY_TAB);
    // What has not come yet follows.
    const auto activities = Engine::orNothing(service<Game::IActivitiesService>()->Activities(), 0);
    const auto offers = Engine::orNothing(service<Game::IOffersService>()->Offers(), 0);
    const auto balance = service<Core::IConfigsService>()->Configs().stream();
    const auto show = [this](const auto& latest) {
        const auto& [activities, offerList, config, isTried] = latest;
        // Activities cannot be drawn without their configs, so a feed that comes before them
        // counts as not there yet.
        const bool hasFeed = activities && config && config->Activities;
        // Offers that have not come are drawn as none, but the list is then not complete.
        const auto offers = offerList.value_or(Game::IOffersService::OfferList());
        setLastSeenDate(offers);
        setUp(hasFeed ? *activities : QList<Game::Activity>(), offers, config, hasFeed && offerList);
    };
    Disposables() += Engine::combineLatest(activities, offers, balance, hasTried.stream()).subscribe(show);
}

void ActivitiesContent::setLastSeenDate(const QList<Game::Offers::Offer>& offers)
{
    // Without offers the date stays as it was.
    if (offers.isEmpty())
        return;
    Engine::DateTime latest;
    for (const Game::Offers::Offer& offer : offers)
        latest = std::max(latest, offer.ActiveUntil.toUtc());
    // The badge on the tab's button counts offers that end after this date. With ends at 10:00:00
    // and 12:00:00 it becomes 12:00:01, so neither is counted any more.
    service<Game::IOffersService>()->LastSeenDate() = latest + Engine::TimeSpan::fromSeconds(1);
}

void ActivitiesContent::setUp(const QList<Game::Activity>& feed, const QList<Game::Offers::Offer>& offers,
                              const Core::BalanceConfig& config, bool isComplete)
{
    UI::RowStack<FeedEntry> entries;
    const auto add = [&](const Engine::Template& content, double height, double gap,
                         std::function<void(Engine::Behaviour*)> fill) {
        FeedEntry& entry = entries.Add(height, gap);
        entry.Content = content;
        entry.Fill = std::move(fill);
    };

    const QString playerId = service<Game::IPlayerService>()->CurrentPlayerID();
    const double offerHeight = UI::rowHeightOf(offerRow);
    for (qint32 index = 0; index < offers.size(); ++index) {
        // The index handed to the row is the place in the full list, counting the offers left out
        // here.
        if (offers[index].WaitsFor(playerId))
            add(offerRow, offerHeight, OFFER_GAP,
                [payload = OfferListItem::PayloadOf(offers[index], index)](Engine::Behaviour* row) {
                    row->get<OfferListItem>()->SetData(payload);
                });
    }

    Engine::Behaviour* const content = objectPool->ScrollRectElement()->content;
    const auto kinds = config && config->Activities ? config->Activities->Id : QList<Core::ActivityConfig>();
    // Asked between two measured rows, it would lay out the scene each time.
    const double width = content->rectSize().width();
    // One sample measures all activities, so no row has to be made just to learn its height.
    auto* const measure = Engine::Scene::instance().sample<ActivityListItem>(activityRow);
    for (qint32 index = 0; index < feed.size(); ++index) {
        const Game::Activity& activity = feed[index];
        if (ActivityListItem::IsOffer(activity))
            continue;
        const auto kind = Core::firstWith(kinds, &Core::ActivityConfig::Type, activity.Type);
        if (!kind) {
            Engine::Log::error("Config doesn't exist for this activity: {0}", activity.Type);
            // An activity without a config is left out; the others are still shown.
            continue;
        }
        // The stack needs each height before the row exists. A preferred height of 70 makes a row
        // of 100.
        const double height = measure->GetPreferredHeight({activity, *kind, index, width}) + ROW_ALLOWANCE;
        // The payload is captured by value: the function is kept with the entry and may outlive
        // the feed it was made from.
        add(activityRow, height, ACTIVITY_GAP,
            [payload = ActivityListItem::Payload{activity, *kind, index, height}](Engine::Behaviour* row) {
                row->get<ActivityListItem>()->SetData(payload);
            });
    }

    // The loader goes when all data is there, even if the load has not ended, or when the load has
    // ended, even if data is missing.
    if (isComplete || hasTried.value())
        loader->OnStop();
    // Added last, so it stands below whatever did come. Its button loads everything again.
    if (!isComplete && hasTried.value())
        add(failedRow, UI::rowHeightOf(failedRow), 0,
            [this](Engine::Behaviour* row) { row->get<UI::LoadFailure>()->Show([this] { return load(); }); });
    // An incomplete list is not called empty: what is missing might have brought rows.
    emptyNote->setActive(isComplete && entries.Count() == 0);
    // Read before the pool is cleared and restored after the room below is added, so an update
    // does not throw the reader back to the top.
    const double scrolled = content->anchoredPosition().y();
    objectPool->Clear();
    objectPool->Setup(entries.Items(), [](Engine::Behaviour* holder, const FeedEntry& entry) {
        holder->get<ActivitiesListItemWithContent>()->SetData(entry.Content, entry.Fill);
    });
    UI::addRoomBelow(*objectPool, BOTTOM_SPACE);
    UI::returnTo(*objectPool, scrolled);
}

}  // namespace Dashboard
