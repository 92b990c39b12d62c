#include "portfolio/progress/speed_up_panel.h"

#include "core/session/game_session.h"
#include "core/utils/date_and_time.h"
#include "core/utils/string_format.h"
#include "game/rewards/rewards_service.h"
#include "platform/adverts/ad_mediation_service.h"
#include "ui/locale/filled_with.h"

namespace UI::New {
namespace {

using SpeedUpStatus = std::optional<Models::Rewards::PaperworkSpeedUp>;

template <class Response>
Engine::Task<SpeedUpStatus> statusIn(Engine::Task<Response> call)
{
    const Response answer = co_await call;
    co_return answer.HasNoErrors() ? answer.Content : std::nullopt;
}

Engine::Task<SpeedUpStatus> fetchStatus(Process process, const QString& venueID)
{
    auto& rewards = *service<Services::IRewardsService>();
    return process == Process::Paperwork ? statusIn(rewards.GetPaperWorkStatus(venueID, {}))
                                         : statusIn(rewards.GetConstructionStatus(venueID, {}));
}

Engine::Task<SpeedUpStatus> sendClaim(Process process, SpeedUpType type, const QString& venueID)
{
    auto& rewards = *service<Services::IRewardsService>();
    if (process == Process::Paperwork)
        return type == SpeedUpType::Duration ? statusIn(rewards.PostSpeedUpDuration(venueID, {}))
                                             : statusIn(rewards.PostSpeedUpPercent(venueID, {}));
    return type == SpeedUpType::Duration ? statusIn(rewards.PostConstructionDurationSpeedUp(venueID, {}))
                                         : statusIn(rewards.PostConstructionPercentSpeedUp(venueID, {}));
}

}  // namespace

void SpeedUpPanel::onCreated()
{
    Behaviour::onCreated();
    const auto listen = [this](Buttons::AdButton* button, SpeedUpType type) {
        // Before the button's own listener, which may end the advert at once.
        button->Button()->onClick.add([this, type] {
            s_pressed = this;
            s_wish = Wish{m_process, type, m_venueID};
        });
        button->OnAdFinished.add([this] {
            if (s_wish && (!s_pressed || s_pressed.get() == this))
                claim();
        });
    };
    listen(durationSpeedUpButton, SpeedUpType::Duration);
    listen(percentSpeedUpButton, SpeedUpType::Percent);
}

void SpeedUpPanel::onEnabled()
{
    Behaviour::onEnabled();
    if (m_hasAsked)
        showCooldown();
}

void SpeedUpPanel::Begin(Process process, const QString& venueID)
{
    m_process = process;
    m_venueID = venueID;
    GetStatus();
}

Engine::Task<bool> SpeedUpPanel::GetStatus()
{
    const SpeedUpStatus status = co_await fetchStatus(m_process, m_venueID);
    m_hasAsked = true;
    if (status)
        m_status = *status;
    show();
    co_return status.has_value();
}

void SpeedUpPanel::show()
{
    leftToWatchText->SetKey(LEFT_TO_WATCH, filledWith(m_status.LeftToWatch, m_status.DailyLimit));
    offer(percentSpeedUpButton, PERCENT_SPEED_UP, m_status.SpeedUpPercentage * 100);
    const auto duration = Engine::TimeSpan::parseIso(m_status.SpeedUpDuration);
    durationSpeedUpButton->setActive(duration.has_value());
    if (duration)
        offer(durationSpeedUpButton, DURATION_SPEED_UP, Auxiliary::DateAndTime::ToOneSignificant(*duration));
    showCooldown();
}

void SpeedUpPanel::offer(Buttons::AdButton* button, const QString& key, const Engine::TextArgument& amount)
{
    const auto caption = [amount](const QString& text) {
        return Utils::StringUtils::IconAds + Auxiliary::Translations::StringFormat(text, amount);
    };
    const auto payWithoutView = [] {
        if (const std::optional<Wish> wish = std::exchange(s_wish, std::nullopt))
            sendClaim(wish->Of, wish->Type, wish->VenueID);
    };
    if (m_status.LeftToWatch > 0)
        return button->Initialize({AdMediationService::PAPERWORK_SPEED_UP, key, caption, payWithoutView});
    button->buttonText->SetKey(key, caption);
    button->SetInteractable(false);
}

void SpeedUpPanel::showCooldown()
{
    const auto reset = Engine::DateTime::parse(m_status.ResetDate);
    if (!reset)
        return cooldownText->setActive(false);
    const auto showTime = [this](Engine::TimeSpan left) {
        const bool isShown = m_status.LeftToWatch < 1 && left > Engine::TimeSpan();
        if (isShown)
            cooldownText->SetKey(COOLDOWN_FINISH_PREFIX_KEY, [left](const QString& text) {
                return text + ' ' + Auxiliary::DateAndTime::ToTwoSignificant(left);
            });
        cooldownText->setActive(isShown);
    };
    m_cooldown.start(this, *reset, {.onTick = showTime, .reload = [this](bool) { return GetStatus(); }});
}

Engine::Task<> SpeedUpPanel::claim()
{
    const Wish wish = *std::exchange(s_wish, std::nullopt);
    const SpeedUpStatus status = co_await sendClaim(wish.Of, wish.Type, wish.VenueID);
    if (wish.Of != m_process || wish.VenueID != m_venueID) {
        // It was ordered for another venue, and has switched off the buttons of this one.
        co_await GetStatus();
        co_return;
    }
    if (status)
        m_status.LeftToWatch = status->LeftToWatch;
    OnClaimed(wish.Type, status.has_value());
}

}  // namespace UI::New
