/*
 * Connects the events of buttons, flyouts and the top bar to clips named in the audio config. On
 * creation the base class fetches the config and hands it to listen(), where each listener picks
 * its events and clips. When an event fires, the clip goes to the AudioController, which decides
 * whether it is heard.
 */
#include "ui/audio/audio_listeners.h"

#include "core/config/look/audio_config.h"
#include "core/session/game_session.h"
#include "engine/reactive/operators.h"
#include "engine/text/logging.h"
#include "ui/audio/audio_controller.h"
#include "ui/bars/top_bar_drawer.h"
#include "ui/navigation/flyout/transaction_flyout.h"

namespace UI {
namespace {

void play(const QString& clip)
{
    // Looked up for each sound, so a listener may be created before the controller; without a
    // controller the event stays silent.
    if (AudioController* const controller = AudioController::Instance())
        controller->PlayClip(QUrl(clip));
}

// The sound stays when the game takes all of its own listeners away.
template <class Subject, class Owner, class... Arguments>
void playAt(const Engine::Behaviour* listener, Engine::Event<Arguments...> Owner::*event, const QString& clip)
{
    // The subject is looked up by type on the listener's own object. The clip is captured by
    // value, so the handler doesn't depend on the config reference.
    if (Subject* const subject = listener->get<Subject>())
        (subject->*event).addFixed([clip](Arguments...) { play(clip); });
    else
        Engine::Log::error("{0}: there is nothing to listen to", listener->object()->name());
}

}  // namespace

void AudioListener::onCreated()
{
    Behaviour::onCreated();
    if (const auto* const config = Core::GameSession::Configs().GetConfig<Core::AudioConfig>())
        listen(*config);
    else
        Engine::Log::error("No audio config");
}

void ButtonAudioListener::listen(const Core::AudioConfig& config)
{
    playAt<Engine::Button>(this, &Engine::Button::onClick, config.ButtonClickClip);
}

void RefillButtonAudioListener::listen(const Core::AudioConfig& config)
{
    playAt<Engine::Button>(this, &Engine::Button::onClick, config.RefillButtonClickClip);
}

void FlyoutAudioListener::listen(const Core::AudioConfig& config)
{
    playAt<Flyout>(this, &Flyout::OnOpenedHandler, config.FlyoutOpenClip);
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutClosedClip);
}

void ContentFlyoutAudioListener::listen(const Core::AudioConfig& config)
{
    // Differs from FlyoutAudioListener only in the closing clip.
    playAt<Flyout>(this, &Flyout::OnOpenedHandler, config.FlyoutOpenClip);
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutCollapsedClip);
}

void TransactionFlyoutAudioListener::listen(const Core::AudioConfig& config)
{
    // Opening makes no sound here. Both component types must be found on the object, or the
    // missing one is logged and its sound left out.
    playAt<Flyout>(this, &Flyout::OnClosedHandler, config.FlyoutClosedClip);
    playAt<TransactionFlyout>(this, &TransactionFlyout::OnTransactionCompleted, config.TransactionClosedClip);
}

void TopBarAudioListener::listen(const Core::AudioConfig& config)
{
    auto* const bar = get<TopBarDrawer>();
    if (!bar)
        return;
    const auto& cash = bar->TopBarViewModel().PlayerSummary.Cash;
    // Starts with the present cash, so a first call that brings the same value is silent. It is
    // shared because the handler has to change it from call to call.
    const auto before = std::make_shared<Engine::BigInteger>(cash.value());
    cash.subscribe([before, clip = config.CalculatorCashClip](const Engine::BigInteger& now) {
            // The exchange stores the new amount whether or not it grew. For 100, 150, 120, 130
            // the clip plays at 150 and at 130, since each amount is compared with the one just
            // before.
            if (now > std::exchange(*before, now))
                play(clip);
        })
        .until(this);
}

}  // namespace UI
