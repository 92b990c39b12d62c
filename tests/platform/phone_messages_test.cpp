/*
 * Tests the messages that reach the player through the phone: cloud messages, what the backend is
 * told about this device, and planned local notifications. A message enters through PushSdk,
 * passes CloudMessages and arrives at the fixture's take, while registrations are read from the
 * requests the backend got. The SDK objects and CloudMessages are shared by the whole program, so
 * a test can play a later run by resetting the game's side and keeping the phone's. Results appear
 * after a frame or some time, hence the calls of pass and frame.
 */
#include "account/services/rate_us/rate_us_service.h"
#include "core/native/location.h"
#include "engine/device/native_calls.h"
#include "platform/links/dynamic_link_sdk.h"
#include "platform/messages/local_notifications.h"
#include "platform/messages/notification_sdk.h"
#include "tests/account/account.h"
#include "ui/phone/messages/cloud_messages.h"

using Core::SettingsKey;

namespace {

// Listens to the shared signal for as long as the test lives. The destructor must remove the same
// pair of object and method, or a later message would call an object that is gone.
class PhoneMessages : public AccountTest {
protected:
    PhoneMessages() { Core::PushMessages::OnCloudMessageReceived().add({this, &PhoneMessages::take}); }
    ~PhoneMessages() override
    {
        Core::PushMessages::OnCloudMessageReceived().remove({this, &PhoneMessages::take});
        UI::CloudMessages::Reset();
    }
    void take(const Core::PushMessages::MessageData& data)
    {
        // One line for each message, as title|text|action|id. A missing part leaves its place
        // empty, as in "Hi|Rent||8".
        received += QStringList{data.title, data.text, data.mkAction, data.notificationId}.join(u'|');
    }
    void deliver(const Platform::PushSdk::Message& message)
    {
        Platform::PushSdk::Instance().Deliver(message);
        pass(0.1);
    }
    QStringList received;
};

TEST_F(PhoneMessages, ComeOnlyWhileThePlayerWantsThem)
{
    // Switched off before Init, so that starting up does not fetch a token.
    settings()->SetValue(SettingsKey::IS_NOTIFICATIONS_ON, false);
    UI::CloudMessages::Init();
    pass(0.1);
    EXPECT_TRUE(Core::PushMessages::Token().value().isEmpty());
    signIn();

    ASSERT_TRUE(finish(UI::CloudMessages::TurnNotifications(true)));
    EXPECT_FALSE(Core::PushMessages::Token().value().isEmpty());
    // The request to the backend may follow after the task itself has finished.
    pass(1);
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("POST /register"));
    const Platform::PushSdk::Notification news{QStringLiteral("News"), QStringLiteral("Rent")};
    deliver({.MessageId = QStringLiteral("1"), .Notification = news});
    EXPECT_EQ(received.size(), 1);

    ASSERT_TRUE(finish(UI::CloudMessages::TurnNotifications(false)));
    EXPECT_EQ(Core::PushMessages::Token().value(), QStringLiteral(""));
    pass(1);
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("DELETE /unregister"));
    deliver({.MessageId = QStringLiteral("2"), .Notification = news});
    // The message delivered after switching off was dropped, so the count stays at 1.
    EXPECT_EQ(received.size(), 1);

    // The choice is kept, and carried out as soon as the phone's service works.
    auto* const phone = Engine::FakeService::find(QStringLiteral("push"));
    phone->set(Engine::FakeService::Manner::Failing);
    // Switching on succeeds even though the phone's service fails. Nothing is sent yet, because
    // there is no token to register.
    ASSERT_TRUE(finish(UI::CloudMessages::TurnNotifications(true)));
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList());
    phone->set(Engine::FakeService::Manner::Ready);
    pass(5);
    EXPECT_EQ(requests(QStringLiteral("PUSH_NOTIFICATION_URL")), QStringList("POST /register"));
}

TEST_F(PhoneMessages, ComeAgainInALaterRunWhateverHasChanged)
{
    const auto sentBy = [this](const Engine::Task<>& work) {
        EXPECT_TRUE(finish(work));
        pass(1);
        return requests(QStringLiteral("PUSH_NOTIFICATION_URL"));
    };
    // Plays a new start of the game: the state in memory is dropped, the phone's token is set, and
    // the session is rebuilt from the stored player before signing in. The default token is read
    // at the time of the call, before Reset, so without an argument the phone keeps the token it
    // had.
    const auto sentByRun = [this](QString token = Core::PushMessages::Token().value()) {
        Account::ProviderController::Destroy();
        Core::GameSession::Reset();
        UI::CloudMessages::Reset();
        Platform::PushSdk::Instance().ChangeToken(token);
        Core::GameSession::Initialize();
        Core::GameSession::SetHeaders(Core::GameSession::GetPlayerInfo(Core::SettingsService()));
        startWithSignIn();
        UI::CloudMessages::Init();
        pass(1);
        return requests(QStringLiteral("PUSH_NOTIFICATION_URL"));
    };
    const QStringList registered("POST /register");
    signIn();
    EXPECT_EQ(sentByRun(QStringLiteral("another player's")), registered);
    // A token left over from someone else is not taken over: the game registers under a different
    // one.
    EXPECT_NE(Core::PushMessages::Token().value(), QStringLiteral("another player's"));
    // Same token, same choice: the backend already knows both, so nothing is sent.
    EXPECT_EQ(sentByRun(), QStringList());
    EXPECT_EQ(sentByRun(QStringLiteral("second")), registered) << "the phone has changed it meanwhile";
    EXPECT_EQ(sentBy(UI::CloudMessages::TurnNotifications(false)), QStringList("DELETE /unregister"));
    EXPECT_EQ(sentBy(UI::CloudMessages::TurnNotifications(true)), registered);
    // What the backend has not heard is told in the next run.
    backend.command("fail PUSH_NOTIFICATION_URL 409");
    expectRefusal();
    TestSupport::expectLog(QStringLiteral("The backend was not told of this device"));
    // The backend refuses this, so the removal stays open. The returned requests are not checked,
    // but reading them clears the list for the next run.
    sentBy(UI::CloudMessages::TurnNotifications(false));
    backend.command("ok");
    EXPECT_EQ(sentByRun(), QStringList("DELETE /unregister"));
    // The removal went through in the run before and is not sent again.
    EXPECT_EQ(sentByRun(), QStringList());
    EXPECT_EQ(sentBy(UI::CloudMessages::TurnNotifications(true)), registered);
    // A device that it doesn't know is as good as removed.
    backend.command("fail PUSH_NOTIFICATION_URL 404 NOT_REGISTERED times 1");
    sentBy(UI::CloudMessages::TurnNotifications(false));
    // The 404 counted as done, unlike the 409 above, so the next run has nothing to catch up on.
    EXPECT_EQ(sentByRun(), QStringList());
}

TEST_F(PhoneMessages, SayWhatTheyHoldAndKeepSecretsOutOfTheLog)
{
    UI::CloudMessages::Init();
    pass(0.1);
    // Holds a notification as well as data, with different texts, to show which wins: title and
    // text come from the data.
    Platform::PushSdk::Message data{
        .MessageId = QStringLiteral("7"),
        .From = QStringLiteral("desk"),
        .Notification = Platform::PushSdk::Notification{QStringLiteral("unused"), QStringLiteral("unused")}};
    data.Data[QStringLiteral("text")] = QStringLiteral("rateus");
    data.Data[QStringLiteral("title")] = QStringLiteral("T");
    data.Data[QStringLiteral("mk_action")] = QStringLiteral("A");
    data.Data[QStringLiteral("session")] = QStringLiteral("hidden");
    deliver(data);
    // The text rateus is a command to the game: it asks for the rating and is not reported as a
    // notification that led the player in.
    EXPECT_TRUE(service<Game::IRateUsService>()->IsRateUsAwaiting().value());
    EXPECT_TRUE(events(QStringLiteral("notification_enter_game")).isEmpty());

    // Without data, the title and text of the notification are used, and the event carries that
    // text.
    deliver({.MessageId = QStringLiteral("8"),
             .Notification = Platform::PushSdk::Notification{QStringLiteral("Hi"), QStringLiteral("Rent")}});
    EXPECT_EQ(received, QStringList({"T|rateus|A|7", "Hi|Rent||8"}));
    ASSERT_EQ(events(QStringLiteral("notification_enter_game")).size(), 1);
    EXPECT_EQ(parameter(events(QStringLiteral("notification_enter_game")).first(), "notification_txt"),
              QStringLiteral("Rent"));

    const QString log = TestSupport::logLines().join(u'\n');
    EXPECT_TRUE(log.contains(QStringLiteral("Key: text, Value: rateus")));
    // The key of an entry is logged, but the value of session is masked.
    EXPECT_TRUE(log.contains(QStringLiteral("Key: session, Value: ***")));
    // An empty token would be found in any text, so this also relies on Init having fetched one.
    EXPECT_FALSE(log.contains(Core::PushMessages::Token().value()));
}

TEST_F(PhoneMessages, WhatThePhoneSaysOnItsOwnThreadsReachesTheGameInAFrame)
{
    UI::CloudMessages::Init();
    Platform::DynamicLinkSdk::Instance().StartListening();
    pass(0.1);
    Engine::Owner listener;
    std::vector<std::thread::id> threads;
    const auto hear = [&] { threads.push_back(std::this_thread::get_id()); };
    // The handlers capture locals of this test, so they are tied to listener, which is a local as
    // well.
    UI::CloudMessages::OnCloudMessageReceived().add(
        Engine::guard(&listener, [&](const UI::CloudMessages::MessageData&) { hear(); }));
    Platform::DynamicLinkSdk::Instance().DynamicLinkReceived.add(
        Engine::guard(&listener, [&](const QString&) { hear(); }));
    Core::Location::Instance().OnStatusChanged.add(Engine::guard(&listener, [&](bool) { hear(); }));
    // Speaks from a foreign thread, as the phone does. The join makes sure that all three messages
    // have been sent before the check, so an empty list means that they are waiting, not that they
    // are late.
    std::thread([] {
        Platform::PushSdk::Instance().Deliver({});
        Platform::DynamicLinkSdk::Instance().Open(QStringLiteral("https://a.example"));
        Engine::NativeMessages::instance().send(QStringLiteral("LocationPlugin"), QStringLiteral("StatusUpdated"),
                                                QStringLiteral("1"));
    }).join();
    EXPECT_TRUE(threads.empty());
    frame();
    // One frame hands over all three, on the thread that runs the game.
    EXPECT_EQ(threads, std::vector(3, std::this_thread::get_id()));
}

TEST_F(PhoneMessages, APlannedNotificationFiresOnceOrIsTakenBack)
{
    Platform::LocalNotifications::Init();
    const Platform::NotificationSdk& phone = Platform::NotificationSdk::Instance();
    ASSERT_EQ(phone.Channels().size(), 1U);
    EXPECT_EQ(phone.Channels().begin()->second.Importance, 3);
    Platform::LocalNotifications::SetName(QStringLiteral("Neues"), {});
    // A new name changes the existing channel and does not add a second one.
    ASSERT_EQ(phone.Channels().size(), 1U);
    EXPECT_EQ(phone.Channels().begin()->second.Name, QStringLiteral("Neues"));
    QStringList ids;
    for (const int minutes : {1, 60}) {
        Platform::LocalNotifications::ScheduleNotification(
            {QStringLiteral("t"), QStringLiteral("b"), Engine::TimeSpan::fromMinutes(minutes)},
            [&](const QString& id) { ids += id; });
    }
    // The ids are used by index below, so the test cannot go on without both.
    ASSERT_EQ(ids.size(), 2);
    // In seconds: just past the first notification's minute, far from the other's hour.
    pass(61);
    EXPECT_EQ(phone.CheckStatus(ids[0].toInt()), Platform::NotificationSdk::Status::Delivered);
    EXPECT_EQ(phone.CheckStatus(ids[1].toInt()), Platform::NotificationSdk::Status::Scheduled);
    // Removing works for the delivered notification as well as for the one still planned.
    for (const QString& id : ids)
        Platform::LocalNotifications::RemoveScheduledNotification(id);
    // An id that is not a number is ignored.
    Platform::LocalNotifications::RemoveScheduledNotification(QStringLiteral("none"));
    EXPECT_TRUE(phone.Notifications().empty());
}

}  // namespace
