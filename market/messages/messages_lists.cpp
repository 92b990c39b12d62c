/*
 * Loads the announcements, activities and offers and turns them into rows for the base class. Each
 * load makes its request and then follows the service's model even if the request failed, so data
 * that the model holds or gets later is still shown. Every new value runs setUp, which rebuilds
 * the whole list through showRows. The functions that fill the rows run after setUp's loop has
 * moved on, so they hold copies of their data.
 */
#include "market/messages/messages_lists.h"

#include "core/services/time_service.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "game/account/announcement_service.h"
#include "game/account/player_service.h"
#include "game/market/activities_service.h"
#include "game/market/offers_service.h"
#include "market/messages/activity_list_item.h"
#include "market/messages/announcement_list_item.h"
#include "market/messages/offer_list_item.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace Market {

Engine::Task<> MessagesScreenTab::load()
{
    auto* const news = service<Game::IAnnouncementService>();
    const Engine::CancellationToken token = CTS().token();
    const auto response = co_await news->GetAnnouncements(token);
    if (!UI::succeeded(response, token)) {
        Engine::Log::error("Failed to recieve Message tab data due to error: {0}", textOf(response.Error));
        showFailed();
    }
    // The subscription of an earlier load goes first. Otherwise a retry would leave two of them,
    // each rebuilding the list.
    Disposables().clear();
    Disposables() += news->AnnouncementModel().subscribe([this](const auto& announcements) { setUp(announcements); });
}

void MessagesScreenTab::setUp(const QList<Game::Announcement>& announcements)
{
    using Core::ColorStyleID;
    // Read once before the loop, because measuring changes texts and asking for the width again
    // could lay out the scene for each row.
    const double width = scrollWidth();
    auto* const measure = Engine::Scene::instance().sample<AnnouncementListItem>(rowTemplate);
    std::vector<Row> rows;
    for (const Game::Announcement& announcement : announcements) {
        const double height = measure->GetPreferredTextHeight(announcement, width);
        // The colours alternate by the rows added so far: the first and third get BgLayer01, the
        // second BgLayer02.
        const ColorStyleID color = rows.size() % 2 ? ColorStyleID::BgLayer02 : ColorStyleID::BgLayer01;
        rows.push_back({height, [=](Engine::Behaviour* row) {
                            row->get<AnnouncementListItem>()->Set(announcement, height, color);
                        }});
    }
    showRows(rows);
}

Engine::Task<> ActivitiesContent::load()
{
    auto* const activities = service<Game::IActivitiesService>();
    const Engine::CancellationToken token = CTS().token();
    auto* const balance = service<Core::IConfigsService>();
    const auto configs = balance->GetConfigs(token);
    const auto feed = activities->GetActivities(Core::TimeService::UtcNow().addMonths(-1), token);
    // The outcome for the configs does not lead to showFailed; only the feed's does. Without a
    // config setUp shows an empty list until one arrives through the subscription below.
    UI::succeeded(co_await configs, token);
    if (!UI::succeeded(co_await feed, token))
        showFailed();
    Disposables().clear();
    // Rows depend on both sources, so a change of either one builds them anew. A feed without a
    // value counts as an empty one.
    Disposables() += Engine::combineLatest(activities->Activities(), balance->Configs().stream())
                         .subscribe([this](const auto& latest) {
                             const auto& [activities, config] = latest;
                             setUp(activities.value_or(Game::IActivitiesService::ActivityList()), config);
                         });
}

void ActivitiesContent::setUp(const QList<Game::Activity>& activities, const Core::BalanceConfig& config)
{
    if (!config || !config->Activities)
        return showRows({});
    const QList<Core::ActivityConfig>& kinds = config->Activities->Id;
    const double width = scrollWidth();
    auto* const measure = Engine::Scene::instance().sample<ActivityListItem>(rowTemplate);
    std::vector<Row> rows;
    // The index counts skipped entries too. With an offer at 1, the rows shown carry 0 and 2.
    for (qint32 index = 0; index < activities.size(); ++index) {
        const Game::Activity& activity = activities[index];
        if (ActivityListItem::IsOffer(activity))
            continue;
        const auto kind = std::ranges::find(kinds, activity.Type, &Core::ActivityConfig::Type);
        // A type that the config doesn't know has no icon or texts to show, so the entry is logged
        // and left out.
        if (kind == kinds.end()) {
            Engine::Log::error("Config doesn't exist for this activity: {0}", activity.Id);
            continue;
        }
        // The same field of the payload carries the width here and the measured height in the
        // payload below, which is the one the row is filled with.
        const double height = measure->GetPreferredHeight({activity, *kind, index, width});
        const ActivityListItem::Payload payload{activity, *kind, index, height};
        rows.push_back({height, [payload](Engine::Behaviour* row) { row->get<ActivityListItem>()->SetData(payload); }});
    }
    showRows(rows);
}

Engine::Task<> OffersTabContent::load()
{
    auto* const offers = service<Game::IOffersService>();
    const Engine::CancellationToken token = CTS().token();
    if (!UI::succeeded(co_await offers->GetOffers(token), token))
        showFailed();
    Disposables().clear();
    Disposables() += offers->Offers().subscribe(
        [this](const auto& offers) { setUp(offers.value_or(Game::IOffersService::OfferList())); });
}

void OffersTabContent::setUp(const QList<Game::Offers::Offer>& offers)
{
    // Offer rows all take the template's height, so nothing is measured here.
    const double height = UI::rowHeightOf(rowTemplate);
    std::vector<Row> rows;
    for (qint32 index = 0; index < offers.size(); ++index) {
        if (!offers[index].WaitsFor(service<Game::IPlayerService>()->CurrentPlayerID()))
            continue;
        // An offer without a venue gives an empty payload. It still gets a row, which
        // OfferListItem::SetData shows without details.
        const auto payload = OfferListItem::PayloadOf(offers[index], index);
        rows.push_back({height, [payload](Engine::Behaviour* row) { row->get<OfferListItem>()->SetData(payload); }});
    }
    showRows(rows);
}

}  // namespace Market
