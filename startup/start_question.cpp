/*
 * Opens the key store and settles which stored identity the start goes on with, asking the player
 * only where the keys leave it open. ReadKeys() drives it all: it creates the layout when opening
 * takes long or something has to be settled, and destroys it at the end. Questions go through
 * ask(), which fills the one popup with texts, waits for a click and returns true for the first
 * button. The buttons and ask() meet in `answer`, so only one question can be open at a time.
 */
#include "startup/start_question.h"

#include "core/session/game_session.h"
#include "core/session/next_player.h"
#include "core/settings/settings_service.h"
#include "engine/async/waits.h"
#include "engine/device/key_store.h"
#include "engine/object/scene.h"
#include "engine/reactive/operators.h"

namespace Startup {

using Core::SettingsKey;

namespace {

constexpr double SPLASH_AFTER = 0.3;  // seconds in which the phone has not given the keys

}  // namespace

void StartQuestion::onCreated()
{
    Behaviour::onCreated();
    firstButton->onClick.add([this] { answer = true; });
    secondButton->onClick.add([this] { answer = false; });
}

Engine::Task<> StartQuestion::ReadKeys()
{
    Engine::KeyStore& keys = Engine::KeyStore::instance();
    // Stays null on a quick start; otherwise the layout is made once, by the timer or by the first
    // need to ask, whichever comes earlier.
    StartQuestion* question = nullptr;
    const auto show = [&question] {
        if (!question) {
            question = Engine::Scene::instance().copy<StartQuestion>(
                QUrl(QStringLiteral("qrc:/qt/qml/Startup/Layouts/StartQuestion.qml")), nullptr);
        }
    };
    Engine::Slot splash;
    // The subscription refers to a local of this coroutine and would go on firing, so it is
    // cleared as soon as open() has returned.
    splash = Engine::interval(SPLASH_AFTER).subscribe([show](qint64) { show(); });
    co_await keys.open();
    splash.clear();
    if (!question && !keys.isLocked() && !keys.hasEarlier())
        co_return;
    show();
    // The first answer opens the store again and the loop looks anew; the second leaves the loop
    // with the store still locked.
    while (keys.isLocked()
           && co_await question->ask(
               {"start_locked_title", "start_locked_text", "start_locked_again", "start_locked_anew"}))
        co_await keys.open();
    // Asked afresh, since a repeated open() may have changed it. Earlier keys are either taken
    // back or forgotten before the start goes on.
    if (keys.hasEarlier() && co_await question->returnsToEarlier())
        keys.returnToEarlier();
    else if (keys.hasEarlier())
        keys.forgetEarlier();
    question->destroy();
}

// Whoever has an identity can sign in with it again, and after a sign-out nobody else gets his account.
Engine::Task<bool> StartQuestion::returnsToEarlier()
{
    const Engine::KeyStore& keys = Engine::KeyStore::instance();
    const auto earlier = [&](const SettingsKey& key) { return keys.readEarlier(key.Key).value_or(QString()); };
    const Core::GameSession::PlayerInfo before{earlier(SettingsKey::PLAYER_TOKEN_KEY),
                                               earlier(SettingsKey::PLAYER_ID_KEY)};
    Core::SettingsService settings;
    const bool wasGuest = earlier(SettingsKey::IS_GUEST_KEY).toInt() > 0;
    // A sign-out rules out the earlier keys unless they were a guest's, who has no sign-in to come
    // back with.
    if (!wasGuest && settings.GetValue(SettingsKey::HAS_SIGNED_OUT, false))
        co_return false;
    const Core::GameSession::PlayerInfo now = Core::GameSession::GetPlayerInfo(settings);
    // Without a complete identity now, no current game is at stake, so the player is not asked.
    if (!now.IsComplete())
        co_return true;
    const bool isGuest = settings.GetValue(SettingsKey::IS_GUEST_KEY, false);
    // The question needs two complete, different identities of which at least one is a guest's.
    // With equal ids, or with two accounts that can both be signed in to, the current keys stay.
    if (!before.IsComplete() || before.Id == now.Id || !(wasGuest || isGuest))
        co_return false;
    if (!co_await ask({"start_games_title", "start_games_text", "start_games_earlier", "start_games_new"}))
        co_return false;
    Core::forgetSeen(settings);
    co_return true;
}

Engine::Task<bool> StartQuestion::ask(Wording wording)
{
    title->SetKey(QString::fromLatin1(wording.title));
    text->SetKey(QString::fromLatin1(wording.text));
    firstText->SetKey(QString::fromLatin1(wording.first));
    secondText->SetKey(QString::fromLatin1(wording.second));
    // The answer to the previous question would otherwise end the wait below at once.
    answer.reset();
    popup->setActive(true);
    co_await Engine::until([this] { return answer.has_value(); });
    popup->setActive(false);
    co_return *answer;
}

}  // namespace Startup
