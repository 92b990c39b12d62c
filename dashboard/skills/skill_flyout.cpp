/*
 * Shows one offer, the step from a skill's level to the next, and buys it. The offer arrives as a
 * payload through show(), which stores it, draws the page and arms the buy button. Two
 * subscriptions keep it current: a new balance arms the button again, and new skills go through
 * followSkill(), which redraws or closes the page when the offer is out of date. buySkill() closes
 * the page on success and otherwise returns to the same two steps.
 */
#include "dashboard/skills/skill_flyout.h"

#include "core/session/game_session.h"
#include "core/utils/button_extensions.h"
#include "core/utils/lookup.h"
#include "core/utils/number_signs.h"
#include "engine/text/logging.h"
#include "game/account/own_balance.h"
#include "game/account/player_service.h"
#include "game/navigation/flyout_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/buttons/busy_button.h"
#include "ui/buttons/price_binding.h"
#include "ui/locale/filled_with.h"
#include "ui/navigation/popup/failure.h"

namespace Dashboard {
namespace {

// "25 %" with the sign of the player's language.
QString written(QString effect) { return effect.replace(QLatin1String(" %"), Core::NumberSigns::Current().Percent); }

}  // namespace

int SkillFlyout::Identifier() const { return Game::FlyoutIdentifier::SkillFlyout; }

void SkillFlyout::onCreated()
{
    Flyout::onCreated();
    // Either subscription may deliver before there is a payload. armBuyButton() and followSkill()
    // both return early then, and show() arms the button later with the balance kept here.
    Game::ownBalance()
        .subscribe([this](const auto& known) {
            balance = known;
            armBuyButton();
        })
        .until(this);
    service<Game::IPlayerService>()
        ->PlayerSkillsModel()
        .subscribe([this](const QList<Game::Skill>& now) {
            skills = now;
            followSkill();
        })
        .until(this);
}

// It may have risen although the answer to the purchase was lost, and a sale may have ended.
void SkillFlyout::followSkill()
{
    // Without a payload, or when the list lacks the skill, there is nothing to compare and the
    // page stays as it is.
    const auto skill = payload ? Core::firstWith(skills, &Game::Skill::Name, payload->Name) : std::nullopt;
    // While a payment runs the offer stays put. buySkill() calls this method again after a
    // failure, so a change that came meanwhile is still picked up from the stored list.
    if (!skill || UI::isPaying(buyButton))
        return;
    const auto offer = std::make_shared<Payload>(*skill, payload->Config);
    // Only the level and the net price decide. An offer at level 4 for 200 is redrawn when the
    // price becomes 150, but an update that leaves both alone doesn't touch the page.
    if (offer->CurrentLevel == payload->CurrentLevel && offer->Price.Net == payload->Price.Net)
        return;
    // With a Max of 10, a page that offers level 10 closes once the skill is known to have reached
    // it.
    if (skill->Level < payload->Config.Max)
        show(offer);
    else
        Close();
}

void SkillFlyout::OnInstantiated(const Game::PayloadPtr& data, int sortOrder, bool skipAnimation)
{
    Flyout::OnInstantiated(data, sortOrder, skipAnimation);
    // Drawn at once from the given payload. The request that follows isn't awaited, and later
    // changes come in through the skills subscription.
    show(data);
    // The page beneath may have been open for hours: a sale has ended, or another phone has bought the level.
    service<Game::IPlayerService>()->GetSkills(CTS().token());
}

void SkillFlyout::OnReopened(const Game::PayloadPtr& data, int sortOrder)
{
    Flyout::OnReopened(data, sortOrder);
    show(data);
}

void SkillFlyout::show(const Game::PayloadPtr& data)
{
    // A payload of another type leaves both the page and the stored offer untouched.
    const auto given = Game::payloadAs<Payload>(data);
    if (!given)
        return;
    payload = given;
    const bool canRise = payload->CurrentLevel < payload->Config.Max;
    currentLevelText->SetKey(QStringLiteral("text_current_level"), UI::filledWith(payload->CurrentLevel));
    nextLevelText->SetKey(QStringLiteral("text_next_level"), UI::filledWith(payload->NextLevel));
    currentImpactText->SetOutsideText(written(payload->CurrentLevelImpact));
    // At the highest level there is no next impact, so the current one stands in both places.
    nextImpactText->SetOutsideText(written(canRise ? payload->NextLevelImpact : payload->CurrentLevelImpact));
    titleText->SetKey(Core::textKey(payload->NameID));
    descriptionText->SetKey(canRise ? Core::textKey(payload->DescriptionID) : QStringLiteral("skill_maxed"));
    // The cast gives the elements of the braced list one common type, without which the loop
    // cannot deduce it.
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

void SkillFlyout::armBuyButton()
{
    // The balance may arrive before the first offer, and there is no price to show until then.
    if (!payload)
        return;
    const QString& sign = UI::StringUtils::IconCoins;
    const Game::Discount::Price& price = payload->Price;
    // Runs again for every new balance or offer. The call with false comes first in each run, so a
    // page that goes from a sale to the normal price doesn't keep the last call with true.
    Core::ButtonExtensions::setDiscount(buyButton, sign, price.List, price.Net, false);
    priceText->setText(Engine::filled(QStringLiteral("{0}{1}"), sign, price.Net));
    if (payload->IsDiscount)
        Core::ButtonExtensions::setDiscount(buyButton, sign, price.List, price.Net, true);
    UI::bindCoinPrice(buyButton, balance, qint64(price.Net), [this] { buySkill(); });
}

Engine::Task<> SkillFlyout::buySkill()
{
    using Platform::AnalyticsLogger;
    // Holds on to this offer across the wait: show() may replace the member meanwhile, and the
    // analytics below must report the level and price that were bought.
    const auto bought = payload;
    if (bought->Name.isEmpty()) {
        Engine::Log::error("Payload is null or name is null");
        co_return;
    }
    const Engine::CancellationToken token = CTS().token();
    // Declared outside the block so that it outlives the busy state, which ends with the block.
    // The steps after it, followSkill() above all, must not find the button still busy.
    Game::IPlayerService::BuySkillResponse response;
    {
        const UI::BusyButton busy(buyButton);
        response = co_await service<Game::IPlayerService>()->BuySkill(bought->Name, token);
    }
    if (!UI::succeeded(response, token)) {
        // Makes the button usable again for the same offer first; followSkill() may then replace
        // that offer or close the page.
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

}  // namespace Dashboard
