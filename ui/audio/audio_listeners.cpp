#include "ui/audio/audio_listeners.h"

#include "core/config/look/audio_config.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "ui/audio/audio_controller.h"
#include "ui/bars/top_bar_drawer.h"
#include "ui/navigation/flyout/transaction_flyout.h"

namespace Audio {
namespace {

void play(const QString& clip)
{
    if (AudioController* const controller = AudioController::Instance())
        controller->PlayClip(QUrl(clip));
}

// The sound stays when the game takes all of its own listeners away.
template <class Subject, class Owner, class... Arguments>
void playAt(const Engine::Behaviour* listener, Engine::Event<Arguments...> Owner::*event, const QString& clip)
{
    if (Subject* const subject = listener->get<Subject>())
        (subject->*event).addFixed([clip](Arguments...) { play(clip); });
    else
        qCritical("%s: there is nothing to listen to", qPrintable(listener->object()->name()));
}

}  // namespace

using UI::Flyout::Flyout;
using UI::Flyout::TransactionFlyout;

void AudioListener::onCreated()
{
    Behaviour::onCreated();
    if (const auto* const config = GameSession::configs().GetConfig<Config::AudioConfig>())
        listen(*config);
    else
        qCritical("No audio config");
}

void Profile::ButtonAudioListener::listen(const Config::AudioConfig& config)
{
    playAt<Engine::Button>(this, &Engine::Button::onClick, config.ButtonClickClip);
}

void Profile::RefillButtonAudioListener::listen(const Config::AudioConfig& config)
{
    playAt<Engine::Button>(this, &Engine::Button::onClick, config.RefillButtonClickClip);
}

void Flyouts::FlyoutAudioListener::listen(const Config::AudioConfig& config)
{
    playAt<Flyout>(this, &Flyout::OnOpenedHandler, config.FlyoutOpenClip);
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutClosedClip);
}

void Flyouts::ContentFlyoutAudioListener::listen(const Config::AudioConfig& config)
{
    playAt<Flyout>(this, &Flyout::OnOpenedHandler, config.FlyoutOpenClip);
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutCollapsedClip);
}

void Flyouts::TransactionFlyoutAudioListener::listen(const Config::AudioConfig& config)
{
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutClosedClip);
    playAt<TransactionFlyout>(this, &TransactionFlyout::OnTransactionCompleted, config.TransactionClosedClip);
}

void Common::TopBarAudioListener::listen(const Config::AudioConfig& config)
{
    auto* const bar = get<UI::TopBarDrawer>();
    if (!bar)
        return;
    const auto& cash = bar->TopBarViewModel().PlayerSummary.Cash;
    const auto before = std::make_shared<Engine::BigInteger>(cash.value());
    cash.subscribe([before, clip = config.CalculatorCashClip](const Engine::BigInteger& now) {
            if (now > std::exchange(*before, now))
                play(clip);
        })
        .until(this);
}

}  // namespace Audio
