/*
 * Offers two videos that shorten a wait and shows when new ones come. Begin creates a mirror of
 * the backend's status for one venue, follow subscribes to it while the panel is shown, and show
 * spreads a status over the texts and buttons. When no video is left, the buttons are withdrawn
 * and a cooldown counts down to the reset.
 */
#include "portfolio/progress/speed_up_panel.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "engine/reactive/operators.h"
#include "game/changes.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/locale/filled_with.h"

namespace Portfolio {
namespace {

using Game::Rewards::PaperworkSpeedUp;

// Gives no time when the date cannot be parsed or no video has been used yet. The mirror and the
// cooldown text share this rule.
std::optional<Engine::DateTime> resetOf(const PaperworkSpeedUp& status)
{
    const auto reset = Engine::DateTime::parse(status.ResetDate);
    return reset && Game::isAnyUsed(status) ? std::optional(reset->toUtc()) : std::nullopt;
}

QLatin1String kindOf(Process process, SpeedUpType type)
{
    using Reward = Game::VideoReward;
    if (process == Process::Paperwork)
        return type == SpeedUpType::Duration ? Reward::PAPERWORK_DURATION : Reward::PAPERWORK_PERCENT;
    return type == SpeedUpType::Duration ? Reward::CONSTRUCTION_DURATION : Reward::CONSTRUCTION_PERCENT;
}

}  // namespace

void SpeedUpPanel::onCreated()
{
    Behaviour::onCreated();
    durationSpeedUpButton->OnPaid.add([this] { OnPaid(SpeedUpType::Duration); });
    percentSpeedUpButton->OnPaid.add([this] { OnPaid(SpeedUpType::Percent); });
}

void SpeedUpPanel::onEnabled()
{
    Behaviour::onEnabled();
    follow();
}

void SpeedUpPanel::Begin(Process process, const QString& venueID)
{
    // Both fields are set before the mirror is made, because its request reads them whenever it
    // runs.
    m_process = process;
    m_venueID = venueID;
    m_status.emplace(
        [this] {
            auto& rewards = *service<Game::IRewardsService>();
            return m_status->Keep(m_process == Process::Paperwork ? rewards.GetPaperWorkStatus(m_venueID, {})
                                                                  : rewards.GetConstructionStatus(m_venueID, {}));
        },
        Game::Holds::Videos);
    m_status->TurnsAt(resetOf, Game::SECONDS_TO_RECOUNT);
    follow();
}

void SpeedUpPanel::follow()
{
    // The panel can be enabled before Begin, when there is nothing to follow yet. Hiding ends the
    // subscription, so onEnabled has to subscribe again.
    if (m_status)
        Engine::distinct(m_status->Stream(), Game::isSameOffer<PaperworkSpeedUp>)
            .subscribe([this](const PaperworkSpeedUp& status) { show(status); })
            .untilHidden(this);
}

void SpeedUpPanel::show(const PaperworkSpeedUp& status)
{
    // Comes first: offer and showCooldown read m_shown, not the argument.
    m_shown = status;
    leftToWatchText->SetKey(LEFT_TO_WATCH, UI::filledWith(status.LeftToWatch, status.DailyLimit));
    // The status holds a fraction: 0.25 becomes 25 in the caption.
    offer(percentSpeedUpButton, SpeedUpType::Percent, PERCENT_SPEED_UP, status.SpeedUpPercentage * 100);
    const auto duration = Engine::TimeSpan::parseIso(status.SpeedUpDuration);
    // A duration that cannot be parsed hides its button, as there would be no amount to name.
    durationSpeedUpButton->setActive(duration.has_value());
    if (duration)
        offer(durationSpeedUpButton, SpeedUpType::Duration, DURATION_SPEED_UP,
              Core::DateAndTime::ToOneSignificant(*duration));
    showCooldown();
}

void SpeedUpPanel::offer(UI::AdButton* button, SpeedUpType type, const QString& key, const Engine::TextArgument& amount)
{
    // The amount is captured by value because the caption may be called after offer has returned.
    const auto caption = [amount](const QString& text) {
        return UI::StringUtils::IconAds + Core::Translations::StringFormat(text, amount);
    };
    if (m_shown.LeftToWatch > 0)
        return button->Initialize(
            {{Platform::AdMediationService::PAPERWORK_SPEED_UP, m_venueID, kindOf(m_process, type)}, key, caption});
    // Without videos left the button cannot be paid, but its caption still names the amount.
    button->Withdraw();
    button->buttonText->SetKey(key, caption);
}

void SpeedUpPanel::showCooldown()
{
    const auto reset = resetOf(m_shown);
    // The cooldown needs both a reset time and a used-up limit. With one video left of five it
    // stays hidden, and a countdown from an earlier status is stopped.
    if (!reset || m_shown.LeftToWatch > 0) {
        m_cooldown.Stop();
        return cooldownText->setActive(false);
    }
    const auto showTime = [this](Engine::TimeSpan left) {
        // The tick at zero hides the text, so a wait of nothing is not shown.
        const bool isShown = left > Engine::TimeSpan();
        if (isShown)
            cooldownText->SetKey(COOLDOWN_FINISH_PREFIX_KEY, [left](const QString& text) {
                return text + ' ' + Core::DateAndTime::ToTwoSignificant(left);
            });
        cooldownText->setActive(isShown);
    };
    m_cooldown.Start(this, *reset, {.onTick = showTime});
}

}  // namespace Portfolio
