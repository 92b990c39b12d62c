#pragma once
#include "core/balance/configs_service.h"
#include "game/account/activity.h"
#include "game/account/announcement.h"
#include "game/market/offer.h"
#include "market/messages/messages_tab.h"

namespace Market {

// The game's announcements.
class MessagesScreenTab : public Market::MessagesTab {
    Q_OBJECT
    QML_ELEMENT

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void setUp(const QList<Game::Announcement>& announcements);
};

// What happened to the player's empire in the last month, offers aside.
class ActivitiesContent : public Market::MessagesTab {
    Q_OBJECT
    QML_NAMED_ELEMENT(ActivityFeedTab)

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void setUp(const QList<Game::Activity>& activities, const Core::BalanceConfig& config);
};

// The offers that wait for the player's answer.
class OffersTabContent : public Market::MessagesTab {
    Q_OBJECT
    QML_ELEMENT

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void setUp(const QList<Game::Offers::Offer>& offers);
};

}  // namespace Market
