#pragma once
#include "core/balance/configs_service.h"
#include "game/account/activity.h"
#include "game/account/announcement.h"
#include "game/market/offer.h"
#include "market/messages/messages_tab.h"

namespace UI::Screens::Messages {

// The game's announcements.
class MessagesScreenTab : public UI::Screens::Messages::MessagesTab {
    Q_OBJECT
    QML_ELEMENT

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void SetUp(const QList<Models::Anouncement::Anouncement>& announcements);
};

// What happened to the player's empire in the last month, offers aside.
class ActivitiesContent : public UI::Screens::Messages::MessagesTab {
    Q_OBJECT
    QML_NAMED_ELEMENT(ActivityFeedTab)

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void SetUp(const QList<Models::Activities::Activity>& activities, const Services::BalanceConfig& config);
};

// The offers that wait for the player's answer.
class OffersTabContent : public UI::Screens::Messages::MessagesTab {
    Q_OBJECT
    QML_ELEMENT

public:
    using MessagesTab::MessagesTab;

private:
    Engine::Task<> load() override;
    void SetUp(const QList<Models::Offers::Offer>& offers);
};

}  // namespace UI::Screens::Messages
