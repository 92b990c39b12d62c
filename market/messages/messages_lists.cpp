#include "market/messages/messages_lists.h"

#include "core/services/time_service.h"
#include "engine/reactive/operators.h"
#include "game/account/anouncement_service.h"
#include "game/market/activities_service.h"
#include "game/market/offers_service.h"
#include "market/messages/activity_list_item.h"
#include "market/messages/announcement_list_item.h"
#include "market/messages/offer_list_item.h"
#include "market/shared/trader.h"
#include "ui/lists/pool/row_stack.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Screens::Messages {

using Activity::ActivityListItem;
using Activity::OfferListItem;

Engine::Task<> MessagesScreenTab::load()
{
    auto* const news = service<Services::IAnouncementService>();
    const Engine::CancellationToken token = CTS().token();
    const auto response = co_await news->GetAnouncements(token);
    if (!succeeded(response, token)) {
        Engine::Log::error(QStringLiteral("Failed to recieve Message tab data due to error: {0}"),
                           Market::textOf(response.Error));
        showFailed();
    }
    Disposables().clear();
    Disposables() += news->AnnouncementModel().subscribe([this](const auto& announcements) { SetUp(announcements); });
}

void MessagesScreenTab::SetUp(const QList<Models::Anouncement::Anouncement>& announcements)
{
    using Config::UI::ColorStyleID;
    const double width = ScrollWidth();
    auto* const measure = Engine::Scene::instance().sample<AnnouncementListItem>(rowTemplate);
    std::vector<Row> rows;
    for (const Models::Anouncement::Anouncement& announcement : announcements) {
        const double height = measure->GetPrefferedTextHeight(announcement, width);
        const ColorStyleID color = rows.size() % 2 ? ColorStyleID::BgLayer02 : ColorStyleID::BgLayer01;
        rows.push_back({height, [=](Engine::Behaviour* row) {
                            row->get<AnnouncementListItem>()->Set(announcement, height, color);
                        }});
    }
    showRows(rows);
}

Engine::Task<> ActivitiesContent::load()
{
    auto* const activities = service<Services::IActivitiesService>();
    const Engine::CancellationToken token = CTS().token();
    auto* const balance = service<Services::IConfigsService>();
    const auto configs = balance->GetConfigs(token);
    const auto feed = activities->GetActivities(Services::TimeService::UtcNow().addMonths(-1), token);
    succeeded(co_await configs, token);
    if (!succeeded(co_await feed, token))
        showFailed();
    Disposables().clear();
    Disposables() += Engine::combineLatest(activities->Activities(), balance->Configs().stream())
                         .subscribe([this](const auto& latest) {
                             const auto& [activities, config] = latest;
                             SetUp(activities.value_or(Services::IActivitiesService::ActivityList()), config);
                         });
}

void ActivitiesContent::SetUp(const QList<Models::Activities::Activity>& activities,
                              const Services::BalanceConfig& config)
{
    if (!config || !config->Activities)
        return showRows({});
    const QList<Models::Configs::ActivityConfig>& kinds = config->Activities->Id;
    const double width = ScrollWidth();
    auto* const measure = Engine::Scene::instance().sample<ActivityListItem>(rowTemplate);
    std::vector<Row> rows;
    for (qint32 index = 0; index < activities.size(); ++index) {
        const Models::Activities::Activity& activity = activities[index];
        if (ActivityListItem::IsOffer(activity))
            continue;
        const auto kind = std::ranges::find(kinds, activity.Type, &Models::Configs::ActivityConfig::Type);
        if (kind == kinds.end()) {
            Engine::Log::error(QStringLiteral("Config doesn't exist for this activity: {0}"), activity.Id);
            continue;
        }
        const double height = measure->GetPreferredHeight({activity, *kind, index, width});
        const ActivityListItem::Payload payload{activity, *kind, index, height};
        rows.push_back({height, [payload](Engine::Behaviour* row) { row->get<ActivityListItem>()->SetData(payload); }});
    }
    showRows(rows);
}

Engine::Task<> OffersTabContent::load()
{
    auto* const offers = service<Services::IOffersService>();
    const Engine::CancellationToken token = CTS().token();
    if (!succeeded(co_await offers->GetOffers(token), token))
        showFailed();
    Disposables().clear();
    Disposables() += offers->Offers().subscribe(
        [this](const auto& offers) { SetUp(offers.value_or(Services::IOffersService::OfferList())); });
}

void OffersTabContent::SetUp(const QList<Models::Offers::Offer>& offers)
{
    const double height = ObjectPool::Dynamic::rowHeightOf(rowTemplate);
    std::vector<Row> rows;
    for (qint32 index = 0; index < offers.size(); ++index) {
        if (!offers[index].WaitsFor(service<Services::IPlayerService>()->CurrentPlayerID()))
            continue;
        const auto payload = OfferListItem::PayloadOf(offers[index], index);
        rows.push_back({height, [payload](Engine::Behaviour* row) { row->get<OfferListItem>()->SetData(payload); }});
    }
    showRows(rows);
}

}  // namespace UI::Screens::Messages
