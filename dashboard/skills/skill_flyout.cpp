#include "dashboard/skills/skill_flyout.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "core/utils/lookup.h"
#include "core/utils/number_signs.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"

namespace UI::Flyout {
namespace {

// "25 %" with the sign of the player's language.
QString written(QString effect)
{
    return effect.replace(QLatin1String(" %"), Auxiliary::NumberSigns::Current().Percent);
}

}  // namespace

int SkillFlyout::Identifier() const { return UI::FlyoutIdentifier::SkillFlyout; }

void SkillFlyout::onCreated()
{
    Flyout::onCreated();
    service<Services::IPlayerService>()
        ->PlayerSummaryModel()
        .subscribe([this](const Models::Summary::PlayerSummary& summary) {
            if (summary.Balance)
                coins = summary.Balance->Coins;
            armBuyButton();
        })
        .until(this);
    service<Services::IPlayerService>()
        ->PlayerSkillsModel()
        .subscribe([this](const QList<Models::Skills::Skill>& now) {
            skills = now;
            followSkill();
        })
        .until(this);
}

// It may have risen although the answer to the purchase was lost, and a sale may have ended.
void SkillFlyout::followSkill()
{
    const auto skill =
        payload ? Auxiliary::firstWith(skills, &Models::Skills::Skill::Name, payload->Name) : std::nullopt;
    if (!skill || isBuying)
        return;
    const auto offer = std::make_shared<Payload>(*skill, payload->Config);
    if (offer->CurrentLevel == payload->CurrentLevel && offer->Price.Net == payload->Price.Net)
        return;
    if (skill->Level < payload->Config.Max)
        show(offer);
    else
        Close();
}

void SkillFlyout::OnInstantiated(const UI::PayloadPtr& data, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(data, sortOrder, skipAnimation);
    show(data);
    // The page beneath may have been open for hours: a sale has ended, or another phone has bought the level.
    service<Services::IPlayerService>()->GetSkills(CTS().token());
}

void SkillFlyout::OnReopened(const UI::PayloadPtr& data, int sortOrder)
{
    Flyout::OnReopened(data, sortOrder);
    show(data);
}

void SkillFlyout::show(const UI::PayloadPtr& data)
{
    const auto given = payloadAs<Payload>(data);
    if (!given)
        return;
    payload = given;
    const bool canRise = payload->CurrentLevel < payload->Config.Max;
    currentLevelText->SetKey(QStringLiteral("text_current_level"), filledWith(payload->CurrentLevel));
    nextLevelText->SetKey(QStringLiteral("text_next_level"), filledWith(payload->NextLevel));
    currentImpactText->setOutsideText(written(payload->CurrentLevelImpact));
    nextImpactText->setOutsideText(written(canRise ? payload->NextLevelImpact : payload->CurrentLevelImpact));
    titleText->SetKey(Auxiliary::textKey(payload->NameID));
    descriptionText->SetKey(canRise ? Auxiliary::textKey(payload->DescriptionID) : QStringLiteral("skill_maxed"));
    for (Engine::Behaviour* part : {arrow, nextLevel, static_cast<Engine::Behaviour*>(buyButton)})
        part->setActive(canRise);
    skillImage->LoadSprite(QStringLiteral("assets_characters"),
                           QStringLiteral("skill_%1.png").arg(payload->Name.toLower()));
    if (payload->IsDiscount)
        discountIndicator->StartGlowing();
    else
        discountIndicator->StopGlowing();
    armBuyButton();
}

// A summary that comes during the purchase leaves the waiting button alone.
void SkillFlyout::armBuyButton()
{
    namespace ButtonExtensions = ::Utils::Extensions::ButtonExtensions;
    if (!payload || isBuying)
        return;
    const QString& sign = UI::Utils::StringUtils::IconCoins;
    const Models::Discount::Price& price = payload->Price;
    ButtonExtensions::SetDiscount(buyButton, sign, price.List, price.Net, false);
    priceText->setText(Engine::filled(QStringLiteral("{0}{1}"), sign, price.Net));
    if (payload->IsDiscount)
        ButtonExtensions::SetDiscount(buyButton, sign, price.List, price.Net, true);
    if (!coins)
        return;
    const auto cost = qint64(price.Net);
    Buttons::bindCoinPrice(buyButton, *coins, cost, [this] { BuySkill(); });
}

Engine::Task<> SkillFlyout::BuySkill()
{
    using GameServices::AnalyticsLogger;
    const auto bought = payload;
    if (bought->Name.isEmpty()) {
        qCritical("Payload is null or name is null");
        co_return;
    }
    const Engine::CancellationToken token = CTS().token();
    Services::IPlayerService::BuySkillResponse response;
    {
        const UI::Buttons::BusyButton busy(buyButton);
        isBuying = true;
        response = co_await service<Services::IPlayerService>()->BuySkill(bought->Name, token);
        isBuying = false;
    }
    if (!succeeded(response, token)) {
        armBuyButton();
        followSkill();
        co_return;
    }
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::BUY_SKILL,
                              {{AnalyticsLogger::EventParams::COINS_SPENT, bought->Price.Net},
                               {AnalyticsLogger::EventParams::SKILL_ID, bought->NameID},
                               {AnalyticsLogger::EventParams::SKILL_LVL, bought->NextLevel}});
    Close();
}

}  // namespace UI::Flyout
