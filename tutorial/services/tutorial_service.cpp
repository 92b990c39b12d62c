/*
 * Runs a tutorial made of configured steps. Initialize finds out whether anything is left to do
 * and then listens to the navigator; each opened screen, flyout or popup starts a routine that
 * looks for the first step that is not completed and can be shown. DoneStep stores a step as
 * completed, and NextStep goes on to a named one on the same piece of interface. Once all are
 * done, Complete stops the routines, the listening and the object that holds the steps.
 */
#include "tutorial/services/tutorial_service.h"

#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "ui/navigation/config/layout_reference.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;
using Core::ScreenType;

namespace Tutorial {
namespace {

constexpr auto NO_CONTENT = Core::ContentType::NONE;

Core::StepKey keyOf(const TutorialService::StepConfig& config)
{
    return {config->ScreenIdentifier, config->ContentType, config->ScreenType};
}

// A popup comes before a flyout and a flyout before the screen. Where not even a screen has an id,
// -1 stands in.
Core::StepKey topmostUI()
{
    const UI::ScreensController* const navigator = UI::ScreensController::Instance();
    if (const auto popup = navigator->CurrentPopupReference().ID())
        return {*popup, NO_CONTENT, ScreenType::Popup};
    if (const auto flyout = navigator->CurrentFlyoutReference().ID())
        return {*flyout, NO_CONTENT, ScreenType::Flyout};
    return {navigator->CurrentScreenReference().ID().value_or(-1), NO_CONTENT, ScreenType::Default};
}

}  // namespace

TutorialService::TutorialService(const QString& name, const TutorialSaveData& saveData) : SaveData(saveData), name(name)
{
}

const Core::TutorialConfig* TutorialService::tutorialConfig()
{
    return Core::GameSession::Configs().GetConfig<Core::TutorialConfig>();
}

QUrl TutorialService::layoutAddress(const QString& file)
{
    return UI::LayoutFile{QStringLiteral("Tutorial/Layouts/") + file}.Address();
}

// Keeps the order of getAllSteps, which decides what handleUIOpened tries first and which index
// currentStep gets.
QList<TutorialService::StepConfig> TutorialService::getConfigs(const Core::StepKey& key) const
{
    QList<StepConfig> configs = getAllSteps();
    configs.removeIf([&](const StepConfig& config) { return keyOf(config) != key; });
    return configs;
}

// An empty list counts as done, so a tutorial without steps completes as soon as it is
// initialized.
bool TutorialService::areAllDone() const
{
    const QList<StepConfig> all = getAllSteps();
    return std::all_of(all.begin(), all.end(),
                       [this](const StepConfig& config) { return SaveData.IsCompleted(config->StepName()); });
}

// --- Beginning and end

void TutorialService::Initialize()
{
    if (state == TutorialState::COMPLETE)
        return;
    // Only there has an earlier, native version left its mark.
    if (Engine::Platform::instance().isIos() && SaveData.IsMarkedDone()) {
        Complete();
        return;
    }
    SaveData.Load();
    // Old progress is compared by number alone: with 8 steps today, 8 old entries complete the
    // tutorial, while 7 do not and the player starts from the newer data.
    if (areAllDone() || SaveData.DeprecatedCount() >= getAllSteps().size()) {
        SaveData.DeleteDeprecated();
        Complete();
        return;
    }
    // The parent of the steps; without it spawn makes none.
    if (!TutorialController) {
        TutorialController = Engine::Scene::instance().add(new Engine::Behaviour, nullptr);
        TutorialController->setObjectName(name);
    }
    UI::ScreensController* const navigator = UI::ScreensController::Instance();
    // Complete removes these three with the same pairs of object and method, so the two places
    // have to change together.
    navigator->OnScreenActive.add({this, &TutorialService::onScreenOpened});
    navigator->OnFlyoutActive.add({this, &TutorialService::onFlyoutOpened});
    navigator->OnPopupActive.add({this, &TutorialService::onPopupOpened});
    Log::warning("Tutorial initialized!");
}

void TutorialService::Complete()
{
    // The state changes before OnComplete is raised, so a listener already finds the tutorial
    // complete and a nested call returns here.
    if (std::exchange(state, TutorialState::COMPLETE) == TutorialState::COMPLETE)
        return;
    OnComplete();
    stopAllRoutines();
    // Without a controller Initialize never came to the subscriptions, so there is nothing to
    // undo.
    if (!TutorialController)
        return;
    TutorialController->destroy();
    if (UI::ScreensController* const navigator = UI::ScreensController::Instance()) {
        navigator->OnScreenActive.remove({this, &TutorialService::onScreenOpened});
        navigator->OnFlyoutActive.remove({this, &TutorialService::onFlyoutOpened});
        navigator->OnPopupActive.remove({this, &TutorialService::onPopupOpened});
    }
}

// --- What steps report

void TutorialService::DoneStep(const StepConfig& config)
{
    // A step is ignored when this tutorial has none for its key.
    if (state == TutorialState::COMPLETE || !config || getConfigs(keyOf(config)).isEmpty())
        return;
    SaveData.Add(keyOf(config), config->StepName());
    SaveData.Save();
    // Cleared because checkStepAvability takes a matching config for a step that is still showing.
    activeStepConfig.reset();
    if (areAllDone())
        Complete();
}

void TutorialService::NextStep(const QString& stepName)
{
    // A routine that still waits to show another step could otherwise overtake the named one. This
    // happens even if the name turns out to be unknown.
    stopAllRoutines();
    if (state == TutorialState::COMPLETE)
        return;
    // Only steps with the key of currentStep are searched, so a name that belongs to another
    // screen is not found.
    const QList<StepConfig> configs =
        getConfigs({currentStep.ScreenIdentifier, currentStep.ContentType, currentStep.ScreenType});
    const auto next = std::find_if(configs.begin(), configs.end(),
                                   [&](const StepConfig& config) { return config->StepName() == stepName; });
    if (next == configs.end())
        Log::error("Trying to open step:{0}, but it's not present in:TutorialConfig", stepName);
    else if (SaveData.IsCompleted(stepName))
        Log::error("Already showed this step!");
    else
        Engine::startRoutine(this, [&] { return handleNextStep(*next); });
}

// --- Finding the step

// A screen that opens a flyout on its way in is announced after it: what counts is what lies on top.
void TutorialService::onScreenOpened(int, Game::ScreenPayloadPtr) { onUIOpened(topmostUI()); }

void TutorialService::onFlyoutOpened(int id, Game::PayloadPtr)
{
    // A new flyout is announced before it counts as the current one.
    const Core::StepKey top = topmostUI();
    // This is why the id comes from the event. If flyout 7 opens while popup 3 is up, the key is
    // that of popup 3; without a popup it is that of flyout 7.
    onUIOpened(top.ScreenType == ScreenType::Popup ? top : Core::StepKey{id, NO_CONTENT, ScreenType::Flyout});
}

void TutorialService::onPopupOpened(int id) { onUIOpened({id, NO_CONTENT, ScreenType::Popup}); }

void TutorialService::onUIOpened(const Core::StepKey& key)
{
    Engine::startRoutine(this, [&] { return handleUIOpened(key); });
}

// Takes its key by value, as the routines below take their config, because the caller's variables
// may be gone once it has waited.
Engine::Task<> TutorialService::handleUIOpened(Core::StepKey key)
{
    const QList<StepConfig> configs = getConfigs(key);
    if (configs.isEmpty()) {
        Log::warning("No screen: {0} in tutorial config", key.uIIdentifier);
        co_return;
    }
    for (const StepConfig& config : configs) {
        // Tries steps in configured order, and waits for one answer before asking the next.
        if (!SaveData.IsCompleted(config->StepName()) && co_await checkStepAvability(config))
            co_return;
    }
}

Engine::Task<> TutorialService::handleNextStep(StepConfig config)
{
    // A condition may reload the list under the finger, whose tap would then be lost.
    if (config->Type == Core::TutorialStepType::ONLINE)
        co_await Engine::until([] { return !Engine::Input::instance().isPointerHeld(); });
    co_await checkStepAvability(config);
}

// True means that the search is over, not that a step was shown: it is also the answer when the
// step is already active, cannot be made or has been overtaken. False comes only from CanShow and
// lets the caller try the next step.
Engine::Task<bool> TutorialService::checkStepAvability(StepConfig config)
{
    // Set before any check, so NextStep looks under this key even if the step is not shown in the
    // end.
    currentStep = {config->ScreenIdentifier, config->ContentType, config->ScreenType,
                   qint32(getConfigs(keyOf(config)).indexOf(config))};
    if (config == activeStepConfig) {
        Log::error("CurrentStep is:{0} and you are trying to activate the same step", config->StepName());
        co_return true;
    }
    // The sample serves only to be asked for Delay and CanShow. It is kept by step name and made
    // again if it is gone; what the player gets is a separate copy.
    Engine::Ref<TutorialStep> sample = availableScreenTutorialSteps.value(config->StepName());
    if (!sample)
        sample = availableScreenTutorialSteps[config->StepName()] = spawn(config);
    if (!sample)
        co_return true;
    // Read before waiting on CanShow, so the sample is not needed afterwards.
    const double delay = sample->Delay();
    if (!co_await sample->CanShow())
        co_return false;
    co_await Engine::delay(delay);
    // Meanwhile the player may have gone on, or another routine may have shown this very step.
    if (topmostUI() != keyOf(config) || config == activeStepConfig || SaveData.IsCompleted(config->StepName()))
        co_return true;
    // The config is recorded only when a copy exists, and before Activate, so that a DoneStep
    // during activation clears it for good.
    if ((activeStep = spawn(config))) {
        activeStepConfig = config;
        activeStep->Activate();
    }
    co_return true;
}

TutorialStep* TutorialService::spawn(const StepConfig& config)
{
    if (!TutorialController)
        return nullptr;
    // Prepare hands each copy this service and its config, samples as well as shown steps.
    return Engine::Scene::instance().copy<TutorialStep>(layoutAddress(config->TutorialStepTemplate), TutorialController,
                                                        Engine::Scene::As::LastChild,
                                                        [&](TutorialStep* step) { step->Prepare(*this, config); });
}

void TutorialService::resetStep()
{
    // Clearing the config lets the same step be shown again later; without that,
    // checkStepAvability would take it for active.
    if (activeStep && activeStep->State() == TutorialStepState::ACTIVE) {
        activeStep->Deactivate();
        activeStepConfig.reset();
    }
}

}  // namespace Tutorial
