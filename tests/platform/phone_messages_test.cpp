#include "account/services/rate_us/rate_us_service.h"
#include "core/native/location.h"
#include "engine/device/native_calls.h"
#include "platform/links/dynamic_link_sdk.h"
#include "platform/messages/local_notifications.h"
#include "platform/messages/notification_sdk.h"
#include "tests/account/account.h"
#include "ui/phone/messages/cloud_messages.h"

using Services::SettingsService::SettingsKey;

namespace {

class PhoneMessages : public AccountTest {
protected:
    PhoneMessages() { PushMessages::OnCloudMessageReceived().add({this, &PhoneMessages::take}); }
    ~PhoneMessages() override
    {
        PushMessages::OnCloudMessageReceived().remove({this, &PhoneMessages::take});
        CloudMessages::Reset();
    }
    void take(const PushMessages::MessageData& data)
    {
        received += QStringList{data.title, data.text, data.mkAction, data.notificationId}.join(u'|');
    }
    void deliver(const PushSdk::Message& message)
    {
        PushSdk::instance().deliver(message);
        pass(0.1);
    }
    QStringList received;
};

TEST_F(PhoneMessages, ComeOnlyWhileThePlayerWantsThem)
{
    settings()->SetValue(SettingsKey::IS_NOTIFICATIONS_ON, false);
    CloudMessages::Init();
    pass(0.1);
    EXPECT_TRUE(PushMessages::Token().value().isEmpty());
    signIn();

    ASSERT_TRUE(finish(CloudMessages::TurnNotifications(true)));
    EXPECT_FALSE(PushMessages::Token().value().isEmpty());
    pass(1);
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("POST /register"));
    const PushSdk::Notification news{QStringLiteral("News"), QStringLiteral("Rent")};
    deliver({.MessageId = QStringLiteral("1"), .Notification = news});
    EXPECT_EQ(received.size(), 1);

    ASSERT_TRUE(finish(CloudMessages::TurnNotifications(false)));
    EXPECT_EQ(PushMessages::Token().value(), QStringLiteral(""));
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("DELETE /unregister"));
    deliver({.MessageId = QStringLiteral("2"), .Notification = news});
    EXPECT_EQ(received.size(), 1);

    // The choice is kept, whatever the phone's service does.
    Engine::FakeService::find(QStringLiteral("push"))->set(Engine::FakeService::Manner::Failing);
    const auto failing = CloudMessages::TurnNotifications(true);
    ASSERT_TRUE(finish(failing));
    EXPECT_THROW(failing.result(), Engine::Error);
    EXPECT_TRUE(settings()->GetValue(SettingsKey::IS_NOTIFICATIONS_ON, false));
    ASSERT_TRUE(finish(CloudMessages::TurnNotifications(false)));
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("DELETE /unregister"));
}

TEST_F(PhoneMessages, ComeAgainInALaterRunWhateverHasChanged)
{
    const auto sentBy = [this](const Engine::Task<>& work) {
        EXPECT_TRUE(finish(work));
        pass(1);
        return requests(QStringLiteral("PUSH_NOTIFICATION_URL"));
    };
    const auto sentByRunWith = [this](const char* token) {
        ProviderController::Destroy();
        GameSession::Reset();
        CloudMessages::Reset();
        PushSdk::instance().changeToken(QString::fromLatin1(token));
        GameSession::Initialize();
        GameSession::SetHeaders(GameSession::GetPlayerInfo(Services::SettingsService::SettingsService()));
        startWithSignIn();
        CloudMessages::Init();
        pass(1);
        return requests(QStringLiteral("PUSH_NOTIFICATION_URL"));
    };
    const QStringList registered("POST /register");
    signIn();
    EXPECT_EQ(sentByRunWith("first"), registered);
    EXPECT_EQ(sentByRunWith("first"), QStringList());
    EXPECT_EQ(sentByRunWith("second"), registered) << "the phone has changed it meanwhile";
    EXPECT_EQ(sentBy(CloudMessages::TurnNotifications(false)), QStringList("DELETE /unregister"));
    EXPECT_EQ(sentBy(CloudMessages::TurnNotifications(true)), registered);
    sentBy(CloudMessages::TurnNotifications(false));
    EXPECT_EQ(sentByRunWith("second"), QStringList());
    EXPECT_EQ(sentBy(CloudMessages::TurnNotifications(true)), registered);
}

TEST_F(PhoneMessages, SayWhatTheyHoldAndKeepSecretsOutOfTheLog)
{
    CloudMessages::Init();
    pass(0.1);
    PushSdk::Message data{.MessageId = QStringLiteral("7"),
                          .From = QStringLiteral("desk"),
                          .Notification = PushSdk::Notification{QStringLiteral("unused"), QStringLiteral("unused")}};
    data.Data[QStringLiteral("text")] = QStringLiteral("rateus");
    data.Data[QStringLiteral("title")] = QStringLiteral("T");
    data.Data[QStringLiteral("mk_action")] = QStringLiteral("A");
    data.Data[QStringLiteral("session")] = QStringLiteral("hidden");
    deliver(data);
    EXPECT_TRUE(service<Services::IRateUsService>()->IsRateUsAwaiting().value());
    EXPECT_TRUE(events(QStringLiteral("notification_enter_game")).isEmpty());

    deliver({.MessageId = QStringLiteral("8"),
             .Notification = PushSdk::Notification{QStringLiteral("Hi"), QStringLiteral("Rent")}});
    EXPECT_EQ(received, QStringList({"T|rateus|A|7", "Hi|Rent||8"}));
    ASSERT_EQ(events(QStringLiteral("notification_enter_game")).size(), 1);
    EXPECT_EQ(parameter(events(QStringLiteral("notification_enter_game")).first(), "notification_txt"),
              QStringLiteral("Rent"));

    const QString log = TestSupport::logLines().join(u'\n');
    EXPECT_TRUE(log.contains(QStringLiteral("Key: text, Value: rateus")));
    EXPECT_TRUE(log.contains(QStringLiteral("Key: session, Value: ***")));
    EXPECT_FALSE(log.contains(PushMessages::Token().value()));
}

TEST_F(PhoneMessages, WhatThePhoneSaysOnItsOwnThreadsReachesTheGameInAFrame)
{
    CloudMessages::Init();
    DynamicLinkSdk::instance().startListening();
    pass(0.1);
    Engine::Owner listener;
    std::vector<std::thread::id> threads;
    const auto hear = [&] { threads.push_back(std::this_thread::get_id()); };
    CloudMessages::OnCloudMessageReceived().add(
        Engine::guard(&listener, [&](const CloudMessages::MessageData&) { hear(); }));
    DynamicLinkSdk::instance().DynamicLinkReceived.add(Engine::guard(&listener, [&](const QString&) { hear(); }));
    Native::Location::Instance().OnStatusChanged.add(Engine::guard(&listener, [&](bool) { hear(); }));
    std::thread([] {
        PushSdk::instance().deliver({});
        DynamicLinkSdk::instance().open(QStringLiteral("https://a.example"));
        Engine::NativeMessages::instance().send(QStringLiteral("LocationPlugin"), QStringLiteral("StatusUpdated"),
                                                QStringLiteral("1"));
    }).join();
    EXPECT_TRUE(threads.empty());
    frame();
    EXPECT_EQ(threads, std::vector(3, std::this_thread::get_id()));
}

TEST_F(PhoneMessages, APlannedNotificationFiresOnceOrIsTakenBack)
{
    LocalNotifications::Init();
    const NotificationSdk& phone = NotificationSdk::instance();
    ASSERT_EQ(phone.channels().size(), 1U);
    EXPECT_EQ(phone.channels().begin()->second.Importance, 3);
    LocalNotifications::SetName(QStringLiteral("Neues"), {});
    ASSERT_EQ(phone.channels().size(), 1U);
    EXPECT_EQ(phone.channels().begin()->second.Name, QStringLiteral("Neues"));
    QStringList ids;
    for (const int minutes : {1, 60}) {
        LocalNotifications::ScheduleNotification(
            {QStringLiteral("t"), QStringLiteral("b"), Engine::TimeSpan::fromMinutes(minutes)},
            [&](const QString& id) { ids += id; });
    }
    ASSERT_EQ(ids.size(), 2);
    pass(61);
    EXPECT_EQ(phone.CheckStatus(ids[0].toInt()), NotificationSdk::Status::Delivered);
    EXPECT_EQ(phone.CheckStatus(ids[1].toInt()), NotificationSdk::Status::Scheduled);
    for (const QString& id : ids)
        LocalNotifications::RemoveScheduledNotification(id);
    LocalNotifications::RemoveScheduledNotification(QStringLiteral("none"));
    EXPECT_TRUE(phone.notifications().empty());
}

}  // namespace
