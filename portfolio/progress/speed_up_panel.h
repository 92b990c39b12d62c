/*
 * Declares the panel and the two enums that other parts of the portfolio use to name a wait and a
 * way to shorten it. The panel is idle until Begin names a process and a venue; from then on the
 * mirror feeds m_shown, which the drawing methods and Status read.
 */
#pragma once
#include "core/session/mirror.h"
#include "engine/text/text_format.h"
#include "game/rewards/reward_models.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"

#include <optional>

namespace Portfolio {

// Duration takes a span of time off the wait, Percent a share of it.
enum class SpeedUpType { Duration = 0, Percent = 1 };
enum class Process { Paperwork, Construction };

// The two videos that shorten a wait, how many are left today, and when there are new ones. Its layout is SpeedUps.
class SpeedUpPanel : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::AdButton, durationSpeedUpButton)
    LAYOUT_PART(UI::AdButton, percentSpeedUpButton)
    LAYOUT_PART(UI::TranslatableText, leftToWatchText)
    LAYOUT_PART(UI::TranslatableText, cooldownText)

public:
    static constexpr QLatin1String LEFT_TO_WATCH{"paperwork_finish_speedup_description"};
    static constexpr QLatin1String PERCENT_SPEED_UP{"paperwork_finish_ad_percent_action"};
    static constexpr QLatin1String DURATION_SPEED_UP{"paperwork_finish_ad_duration_action"};
    // Stands before the time left, with a space between them.
    static constexpr QLatin1String COOLDOWN_FINISH_PREFIX_KEY{"paperwork_finish_cooldown_prefix"};

    using Behaviour::Behaviour;

    // Drops the status of the earlier venue and starts following the new one.
    void Begin(Process process, const QString& venueID);
    // Holds default values until the first status has been shown.
    const Game::Rewards::PaperworkSpeedUp& Status() const { return m_shown; }

    // The wait has become shorter.
    Engine::Event<SpeedUpType> OnPaid;

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    void follow();
    void show(const Game::Rewards::PaperworkSpeedUp& status);
    void offer(UI::AdButton* button, SpeedUpType type, const QString& key, const Engine::TextArgument& amount);
    void showCooldown();

    Process m_process = Process::Paperwork;
    QString m_venueID;
    // Empty until Begin. Its request captures this panel, so it must not outlive it.
    std::optional<Core::BackendCalls::Mirror<Game::Rewards::PaperworkSpeedUp>> m_status;
    Game::Rewards::PaperworkSpeedUp m_shown;
    UI::Countdown m_cooldown;
};

}  // namespace Portfolio
