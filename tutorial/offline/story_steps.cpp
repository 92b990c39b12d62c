/*
 * Moves the player through the pages of the story. A proceed click logs the event that the page
 * names and then reports a positive click to the base class, while a skip click logs one event
 * shared by the pages and reports a skip. Some pages wrap this to change the top bar, and others
 * fill or log something when they are created.
 */
#include "tutorial/offline/story_steps.h"

#include "core/config/tutorial/tutorial_config.h"
#include "engine/async/waits.h"
#include "platform/analytics/analytics_logger.h"
#include "ui/locale/filled_with.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/text/amounts.h"

using Platform::AnalyticsLogger;

namespace Tutorial {

using Events = AnalyticsLogger::Events;

QString IntroStep::event_KEY_BUTTON() const { return Events::TUTORIAL_INTRO_2; }
QString MissionStep::event_KEY_BUTTON() const { return Events::TUTORIAL_INTRO_3; }
QString NearbuymapStep::event_KEY_BUTTON() const { return Events::TUTORIAL_VENUE_CLICKED; }
QString BuyPropertyStep::event_KEY_BUTTON() const { return Events::TUTORIAL_VENUE_BUY; }
QString CertificateTutorialStep::event_KEY_BUTTON() const { return Events::TUTORIAL_PROPERTY_CERTIFICATE_CLOSED; }
QString RewardCashStep::event_KEY_BUTTON() const { return Events::TUTORIAL_CASH_RECEIVED; }
QString GetStartedStep::event_KEY_BUTTON() const { return Events::TUTORIAL_ENTER_GAME; }

void SimpleTutorialStep::onCreated()
{
    TutorialLayoutBase::onCreated();
    // The method is virtual, so the click reaches a page's own override, as in BuyPropertyStep,
    // without a second listener.
    proceedButton->onClick.add({this, &SimpleTutorialStep::MoveToNextStep});
    skipButton->onClick.add({this, &SimpleTutorialStep::MoveToLastPart});
    // A page of chapter 2 fills the text with 2 and 3. This happens once, so a later change of the
    // index would not show.
    skipText->SetKey(SKIP_KEY, UI::filledWith(tutorialStepIndex, TOTAL_NUMBER_OF_STEPS));
}

void SimpleTutorialStep::MoveToNextStep()
{
    AnalyticsLogger::LogEvent(event_KEY_BUTTON());
    OnPositiveButtonClick();
}

void SimpleTutorialStep::MoveToLastPart()
{
    AnalyticsLogger::LogEvent(Events::SKIP_TUTORIAL);
    OnSkipButtonClick();
}

void IntroStep::onCreated()
{
    SimpleTutorialStep::onCreated();
    // The intro logs twice: here on creation, and TUTORIAL_INTRO_2 on its button.
    AnalyticsLogger::LogEvent(Events::TUTORIAL_INTRO_1);
}

void BuyPropertyStep::MoveToNextStep()
{
    SimpleTutorialStep::MoveToNextStep();
    topbar->UpdatedCash(CASH_AFTER_PURCHASE);
}

void CertificateTutorialStep::onCreated()
{
    using Story = Core::TutorialConfig::OfflineTutorialModel;
    SimpleTutorialStep::onCreated();
    propertyName->setText(Story::PROPERTY_NAME);
    propertyValue->setText(UI::Amounts::shortCash(Story::PROPERTY_VALUE));
    ownerName->setText(Story::JOHN_NAME);
    ownerLevel->setText(QString::number(Story::JOHN_LVL));
    sharesAmount->setText(UI::Amounts::shares(Story::SHARES));
}

void RewardCashStep::MoveToNextStep()
{
    // Locked before the flight starts, or a second tap during it would collect again.
    proceedButton->setInteractable(false);
    collect();
}

// Lets the cash fly from the button to the bar, raises the amount when the flight is over, and
// pauses before the page goes on.
Engine::Task<> RewardCashStep::collect()
{
    const auto flight =
        std::make_shared<UI::DynamicParticle>(proceedButton->toScreen({0, 50}), topBarCash->screenPosition());
    co_await UI::Particles::UIParticleController::OfSession->ExecuteParticle(
        Core::Particles::ParticleType::CashCollectedDynamic, flight);
    topBar->UpdatedCash(RECEIVED_CASH_AMOUNT);
    co_await Engine::delay(1);
    // Names the base class on purpose: a plain call would reach the override and start the flight
    // again.
    SimpleTutorialStep::MoveToNextStep();
}

}  // namespace Tutorial
