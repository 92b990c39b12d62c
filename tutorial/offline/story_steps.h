/*
 * Declares the story's pages as small kinds of one base class, which connects the proceed and skip
 * buttons. A page names the event of its proceed button and, where it has more to do, overrides
 * onCreated or MoveToNextStep. Such overrides must still call the base version, since that
 * connects the buttons in one case and logs and reports the click in the other.
 */
#pragma once
#include "engine/async/task.h"
#include "engine/ui/input/button.h"
#include "tutorial/demo/mock_widgets.h"
#include "tutorial/steps/tutorial_layout_base.h"

// The pages of the story that is told before the sign-in.
namespace Tutorial {

// Pages may change how they go on but not how they are skipped, as MoveToLastPart is not virtual.
class SimpleTutorialStep : public Tutorial::TutorialLayoutBase {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Use one of its kinds")
    LAYOUT_PART(Engine::Button, proceedButton)
    LAYOUT_PART(Engine::Button, skipButton)
    LAYOUT_PART(UI::TranslatableText, skipText)
    // The chapter that the page belongs to, from 1.
    Q_PROPERTY(int tutorialStepIndex MEMBER tutorialStepIndex FINAL)

public:
    // Counts chapters, not pages: the seven kinds below share three chapters, so tutorialStepIndex
    // has to stay within 1 to 3.
    static constexpr int TOTAL_NUMBER_OF_STEPS = 3;
    static constexpr QLatin1String SKIP_KEY{"tutorial_skip"};

    using TutorialLayoutBase::TutorialLayoutBase;
    // Logs first and reports second. An override decides when this happens, but should let it
    // happen once per page.
    virtual void MoveToNextStep();
    void MoveToLastPart();

protected:
    // Asked when the player proceeds. A skip logs its own event and does not use this.
    virtual QString event_KEY_BUTTON() const = 0;
    void onCreated() override;

private:
    // A layout that leaves it out is shown as chapter 1.
    int tutorialStepIndex = 1;
};

class IntroStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using SimpleTutorialStep::SimpleTutorialStep;

protected:
    QString event_KEY_BUTTON() const override;
    void onCreated() override;
};

class MissionStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using SimpleTutorialStep::SimpleTutorialStep;

protected:
    QString event_KEY_BUTTON() const override;
};

class NearbuymapStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using SimpleTutorialStep::SimpleTutorialStep;

protected:
    QString event_KEY_BUTTON() const override;
};

// Sets the bar to the new amount after the click has been logged and reported.
class BuyPropertyStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Tutorial::TutorialTopBar, topbar)

public:
    using SimpleTutorialStep::SimpleTutorialStep;
    // A fixed figure of the story; nothing is subtracted from an earlier amount.
    static constexpr qint64 CASH_AFTER_PURCHASE = 0;
    void MoveToNextStep() override;

protected:
    QString event_KEY_BUTTON() const override;
};

// Its five labels are filled on creation from constants of the tutorial config, without data of
// the real player.
class CertificateTutorialStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Label, propertyName)
    LAYOUT_PART(Engine::Label, propertyValue)
    LAYOUT_PART(Engine::Label, ownerName)
    LAYOUT_PART(Engine::Label, ownerLevel)
    LAYOUT_PART(Engine::Label, sharesAmount)

public:
    using SimpleTutorialStep::SimpleTutorialStep;

protected:
    QString event_KEY_BUTTON() const override;
    void onCreated() override;
};

// Holds back its report until the cash has arrived in the bar, so the click and the end of the
// page lie apart.
class RewardCashStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, topBarCash)
    LAYOUT_PART(Tutorial::TutorialTopBar, topBar)

public:
    using SimpleTutorialStep::SimpleTutorialStep;
    static constexpr qint64 RECEIVED_CASH_AMOUNT = 50000;
    void MoveToNextStep() override;

protected:
    QString event_KEY_BUTTON() const override;

private:
    // Not awaited by MoveToNextStep, which locks the button beforehand because this goes on over
    // several frames.
    Engine::Task<> collect();
};

class GetStartedStep : public Tutorial::SimpleTutorialStep {
    Q_OBJECT
    QML_ELEMENT

public:
    using SimpleTutorialStep::SimpleTutorialStep;

protected:
    QString event_KEY_BUTTON() const override;
};

}  // namespace Tutorial
