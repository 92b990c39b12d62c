#pragma once
#include "engine/text/text_format.h"
#include "game/rewards/reward_models.h"
#include "ui/buttons/ad_button.h"
#include "ui/countdown/countdown.h"

#include <optional>

namespace UI::New {

enum class SpeedUpType { Duration = 0, Percent = 1 };
enum class Process { Paperwork, Construction };

// The two adverts that shorten a wait, how many are left today, and when there are new ones. It claims one speed-up for
// each advert that was started from it, and tells the player of no errors. Its layout is SpeedUps.
class SpeedUpPanel : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::Buttons::AdButton, durationSpeedUpButton)
    LAYOUT_PART(UI::Buttons::AdButton, percentSpeedUpButton)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, leftToWatchText)
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, cooldownText)

public:
    static constexpr QLatin1String LEFT_TO_WATCH{"paperwork_finish_speedup_description"};
    static constexpr QLatin1String PERCENT_SPEED_UP{"paperwork_finish_ad_percent_action"};
    static constexpr QLatin1String DURATION_SPEED_UP{"paperwork_finish_ad_duration_action"};
    static constexpr QLatin1String COOLDOWN_FINISH_PREFIX_KEY{"paperwork_finish_cooldown_prefix"};

    using Behaviour::Behaviour;

    // Asks for the venue's status.
    void Begin(Process process, const QString& venueID);
    // Answers whether a status came. The buttons are usable again after it.
    Engine::Task<bool> GetStatus();
    const Models::Rewards::PaperworkSpeedUp& Status() const { return m_status; }

    // With the kind, and whether it was granted.
    Engine::Event<SpeedUpType, bool> OnClaimed;

protected:
    void onCreated() override;
    void onEnabled() override;

private:
    // What an advert was started for.
    struct Wish {
        Process Of = Process::Paperwork;
        SpeedUpType Type = SpeedUpType::Duration;
        QString VenueID;
    };

    void show();
    void offer(Buttons::AdButton* button, const QString& key, const Engine::TextArgument& amount);
    void showCooldown();
    Engine::Task<> claim();

    // Every button of the placement hears of every advert, also those of other panels. One of them claims when the
    // panel that began it is gone.
    static inline Engine::Ref<SpeedUpPanel> s_pressed;
    static inline std::optional<Wish> s_wish;
    Process m_process = Process::Paperwork;
    QString m_venueID;
    Models::Rewards::PaperworkSpeedUp m_status;
    bool m_hasAsked = false;
    Countdown m_cooldown;
};

}  // namespace UI::New
