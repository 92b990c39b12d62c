#include "tutorial/services/tutorial_service.h"

#include "core/session/game_session.h"
#include "engine/device/platform.h"
#include "engine/text/logging.h"
#include "engine/ui/input/input.h"
#include "ui/navigation/config/layout_reference.h"
#include "ui/navigation/screens_controller.h"

using Engine::Log;
using UI::ScreenType;

namespace Tutorial {
namespace {

constexpr auto NO_CONTENT = UI::Flyout::ContentType::NONE;

Core::StepKey keyOf(const TutorialService::StepConfig& config)
{
    return {config->ScreenIdentifier, config->ContentType, config->ScreenType};
}

Core::StepKey topmostUI()
{
    const ScreensController* const navigator = ScreensController::Instance();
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

const Config::TutorialConfig* TutorialService::tutorialConfig()
{
    return GameSession::configs().GetConfig<Config::TutorialConfig>();
}

QUrl TutorialService::layoutAddress(const QString& file)
{
    return Config::LayoutFile{QStringLiteral("Tutorial/Layouts/") + file}.address();
}

QList<TutorialService::StepConfig> TutorialService::GetConfigs(const Core::StepKey& key) const
{
    QList<StepConfig> configs = GetAllSteps();
    configs.removeIf([&](const StepConfig& config) { return keyOf(config) != key; });
    return configs;
}

bool TutorialService::areAllDone() const
{
    const QList<StepConfig> all = GetAllSteps();
    return std::all_of(all.begin(), all.end(),
                       [this](const StepConfig& config) { return SaveData.isCompleted(config->StepName()); });
}

// --- Beginning and end

void TutorialService::Initialize()
{
    if (state == TutorialState::COMPLETE)
        return;
    // Only there has an earlier, native version left its mark.
    if (Engine::Platform::instance().isIos() && SaveData.isMarkedDone()) {
        Complete();
        return;
    }
    SaveData.load();
    if (areAllDone() || SaveData.deprecatedCount() >= GetAllSteps().size()) {
        SaveData.deleteDeprecated();
        Complete();
        return;
    }
    if (!TutorialController) {
        TutorialController = Engine::Scene::instance().add(new Engine::Behaviour, nullptr);
        TutorialController->setObjectName(name);
    }
    ScreensController* const navigator = ScreensController::Instance();
    navigator->OnScreenActive.add({this, &TutorialService::OnScreenOpened});
    navigator->OnFlyoutActive.add({this, &TutorialService::OnFlyoutOpened});
    navigator->OnPopupActive.add({this, &TutorialService::OnPopupOpened});
    Log::warning(QStringLiteral("Tutorial initialized!"));
}

void TutorialService::Complete()
{
    if (std::exchange(state, TutorialState::COMPLETE) == TutorialState::COMPLETE)
        return;
    OnComplete();
    stopAllRoutines();
    if (!TutorialController)
        return;
    TutorialController->destroy();
    if (ScreensController* const navigator = ScreensController::Instance()) {
        navigator->OnScreenActive.remove({this, &TutorialService::OnScreenOpened});
        navigator->OnFlyoutActive.remove({this, &TutorialService::OnFlyoutOpened});
        navigator->OnPopupActive.remove({this, &TutorialService::OnPopupOpened});
    }
}

// --- What steps report

void TutorialService::DoneStep(const StepConfig& config)
{
    if (state == TutorialState::COMPLETE || !config || GetConfigs(keyOf(config)).isEmpty())
        return;
    SaveData.add(keyOf(config), config->StepName());
    SaveData.save();
    activeStepConfig.reset();
    if (areAllDone())
        Complete();
}

void TutorialService::NextStep(const QString& stepName)
{
    stopAllRoutines();
    if (state == TutorialState::COMPLETE)
        return;
    const QList<StepConfig> configs =
        GetConfigs({currentStep.ScreenIdentifier, currentStep.ContentType, currentStep.ScreenType});
    const auto next = std::find_if(configs.begin(), configs.end(),
                                   [&](const StepConfig& config) { return config->StepName() == stepName; });
    if (next == configs.end())
        Log::error(QStringLiteral("Trying to open step:{0}, but it's not present in:TutorialConfig"), stepName);
    else if (SaveData.isCompleted(stepName))
        Log::error(QStringLiteral("Already showed this step!"));
    else
        Engine::startRoutine(this, [&] { return handleNextStep(*next); });
}

// --- Finding the step

// A screen that opens a flyout on its way in is announced after it: what counts is what lies on top.
void TutorialService::OnScreenOpened(int, ScreenPayloadPtr) { OnUIOpened(topmostUI()); }

void TutorialService::OnFlyoutOpened(int id, UI::PayloadPtr)
{
    // A new flyout is announced before it counts as the current one.
    const Core::StepKey top = topmostUI();
    OnUIOpened(top.ScreenType == ScreenType::Popup ? top : Core::StepKey{id, NO_CONTENT, ScreenType::Flyout});
}

void TutorialService::OnPopupOpened(int id) { OnUIOpened({id, NO_CONTENT, ScreenType::Popup}); }

void TutorialService::OnUIOpened(const Core::StepKey& key)
{
    Engine::startRoutine(this, [&] { return handleUIOpened(key); });
}

Engine::Task<> TutorialService::handleUIOpened(Core::StepKey key)
{
    const QList<StepConfig> configs = GetConfigs(key);
    if (configs.isEmpty()) {
        Log::warning(QStringLiteral("No screen: {0} in tutorial config"), key.uIIdentifier);
        co_return;
    }
    for (const StepConfig& config : configs) {
        if (!SaveData.isCompleted(config->StepName()) && co_await checkStepAvability(config))
            co_return;
    }
}

Engine::Task<> TutorialService::handleNextStep(StepConfig config)
{
    // A condition may reload the list under the finger, whose tap would then be lost.
    if (config->Type == Config::TutorialStepType::ONLINE)
        co_await Engine::until([] { return !Engine::Input::instance().isPointerHeld(); });
    co_await checkStepAvability(config);
}

Engine::Task<bool> TutorialService::checkStepAvability(StepConfig config)
{
    currentStep = {config->ScreenIdentifier, config->ContentType, config->ScreenType,
                   qint32(GetConfigs(keyOf(config)).indexOf(config))};
    if (config == activeStepConfig) {
        Log::error(QStringLiteral("CurrentStep is:{0} and you are trying to activate the same step"),
                   config->StepName());
        co_return true;
    }
    Engine::Ref<TutorialStep> sample = availableScreenTutorialSteps.value(config->StepName());
    if (!sample)
        sample = availableScreenTutorialSteps[config->StepName()] = spawn(config);
    if (!sample)
        co_return true;
    const double delay = sample->Delay();
    if (!co_await sample->CanShow())
        co_return false;
    co_await Engine::delay(delay);
    // Meanwhile the player may have gone on, or another routine may have shown this very step.
    if (topmostUI() != keyOf(config) || config == activeStepConfig || SaveData.isCompleted(config->StepName()))
        co_return true;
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
    return Engine::Scene::instance().copy<TutorialStep>(layoutAddress(config->TutorialStepTemplate), TutorialController,
                                                        Engine::Scene::As::LastChild,
                                                        [&](TutorialStep* step) { step->prepare(*this, config); });
}

void TutorialService::ResetStep()
{
    if (activeStep && activeStep->State() == TutorialStepState::ACTIVE) {
        activeStep->Deactivate();
        activeStepConfig.reset();
    }
}

}  // namespace Tutorial
