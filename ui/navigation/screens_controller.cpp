#include "ui/navigation/screens_controller.h"

#include "core/session/game_session.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/text/text_format.h"
#include "engine/ui/input/input.h"
#include "game/navigation/flyout_identifiers.h"
#include "game/navigation/popup_identifiers.h"
#include "game/navigation/screen_identifiers.h"
#include "ui/navigation/config/flyouts_config.h"
#include "ui/navigation/config/popups_config.h"
#include "ui/navigation/config/prefabs.h"
#include "ui/navigation/config/screen_type_sort_order_config.h"
#include "ui/navigation/config/screens_config.h"
#include "ui/navigation/flyout/flyout_stack.h"
#include "ui/navigation/popup/info_popup.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/popup/popup_queue.h"
#include "ui/navigation/popup/toast_queue.h"
#include "ui/navigation/screen/navigation_marks.h"
#include "ui/navigation/screen/screen_stack.h"
#include "ui/navigation/sort_orders.h"

#include <cxxabi.h>

using UI::Flyout::Flyout;
using UI::Screens::ScreenCanvas;
using UI::Widget::Popup;
using UI::Widget::Toast;

namespace {

// Beyond the width that layouts are made for, half of what is more goes into larger things, half into more room.
qreal scaleOf(qreal width)
{
    const qreal relative = width / 1080;
    return relative <= 1 ? relative : 1 + (relative - 1) * 0.5;
}

bool hasNavigationBar(int screenId)
{
    using Screen = UI::ScreenIdentifier;
    return screenId == Screen::MapScreen || screenId == Screen::DashboardScreen || screenId == Screen::ProfileScreen
           || screenId == Screen::OtherPlayerProfileScreen;
}

QString typeNameOf(const UI::PayloadPtr& payload)
{
    if (!payload)
        return QString();
    const UI::IPayload& object = *payload;
    const std::unique_ptr<char, void (*)(void*)> name(
        abi::__cxa_demangle(typeid(object).name(), nullptr, nullptr, nullptr), std::free);
    return QString::fromUtf8(name.get()).replace(QLatin1String("::"), QLatin1String("."));
}

std::vector<SortOrders::Open> canvasesOf(const std::vector<Popup*>& popups)
{
    std::vector<SortOrders::Open> all;
    for (Popup* popup : popups)
        all.push_back({popup->Identifier(), popup});
    return all;
}

std::vector<SortOrders::Open> canvasesOf(const std::vector<FlyoutStack::Open>& flyouts)
{
    std::vector<SortOrders::Open> all;
    for (const FlyoutStack::Open& open : flyouts)
        all.push_back({open.id, open.flyout});
    return all;
}

}  // namespace

struct ScreensController::Private {
    explicit Private(ScreensController* navigator)
        : self(navigator),
          screens(screenHost()),
          flyouts(flyoutHost()),
          popups(popupHost()),
          toasts(
              TOAST_QUEUE_MAX_AMOUNT, [this](int id) { return popupPrefabs.make<Toast>(id, self); },
              [this] { return overlayOrder(UI::ScreenType::Popup, UI::PopupIdentifier::Toast); }),
          orders(nullptr, QString())
    {
    }

    int overlayOrder(UI::ScreenType kind, int id)
    {
        return orders.overlay(kind, id, canvasesOf(popups.open()), canvasesOf(flyouts.shown()));
    }

    // The button of what the player looks at, in the navigation bar.
    template <class Id>
    void mark(Id id)
    {
        if (auto* const marks = dynamic_cast<UI::Common::INavigationMarks*>(navigationBar.get()))
            marks->Set(id);
    }

    void coverScreen()
    {
        if (ScreenCanvas* const screen = screens.current())
            screen->OnMoveToBackground();
    }

    ScreenStack::Host screenHost()
    {
        return {
            .make = [this](int id) -> ScreenCanvas* {
                return screenPrefabs.contains(id) ? screenPrefabs.make<ScreenCanvas>(id, self) : nullptr;
            },
            .order = [this] { return orders.screen(); },
            .willOpen = [this](int id) { self->OnScreenWillOpen.raise(id); },
            .willClose = [this](int id) { self->OnScreenWillClose.raise(id); },
            .active = [this](int id, const ScreenPayloadPtr& payload) { self->OnScreenActive.raise(id, payload); },
            .closeFlyouts = [this] { flyouts.closeAll(); },
            .notFound =
                [](int id) {
                    UI::showFault(
                        Engine::filled(QStringLiteral("Could not open screen {0}: screen not found in config!"), id));
                },
        };
    }

    FlyoutStack::Host flyoutHost()
    {
        return {
            .make = [this](int id) { return flyoutPrefabs.make<Flyout>(id, self); },
            .nextOrder = [this](int id) { return overlayOrder(UI::ScreenType::Flyout, id); },
            .closeGaps = [this] { orders.closeGaps(canvasesOf(popups.open()), canvasesOf(flyouts.shown())); },
            .announce = [this](int id, const UI::PayloadPtr& payload) { self->OnFlyoutActive.raise(id, payload); },
            .covered = [this] { coverScreen(); },
            .lastClosed =
                [this] {
                    self->markCurrentScreen();
                    if (popups.open().empty() && screens.current())
                        self->screenIsUncovered(screens.current()->ScreenPayload());
                },
        };
    }

    PopupQueue::Host popupHost()
    {
        return {
            .make = [this](int id) { return popupPrefabs.make<Popup>(id, self); },
            .nextOrder = [this](int id) { return overlayOrder(UI::ScreenType::Popup, id); },
            .announce = [this](int id) { self->OnPopupActive.raise(id); },
            .covered = [this] { coverScreen(); },
            .lastClosed =
                [this] {
                    if (flyouts.count() == 0)
                        self->screenIsUncovered({});
                    else if (const Flyout* const flyout = flyouts.current())
                        self->OnFlyoutActive.raise(flyout->Identifier(), flyout->PayloadData());
                },
        };
    }

    ScreensController* const self;
    Prefabs screenPrefabs{"screen", "ScreenCanvas"};
    Prefabs popupPrefabs{"popup", "IPopup"};
    Prefabs flyoutPrefabs{"flyout", "Flyout"};
    const Config::ScreensConfig* screensConfig = nullptr;
    ScreenStack screens;
    FlyoutStack flyouts;
    PopupQueue popups;
    ToastQueue toasts;
    SortOrders orders;
    Engine::Ref<ScreenCanvas> navigationBar;
};

ScreensController::ScreensController(QQuickItem* parent) : Behaviour(parent), d(std::make_unique<Private>(this)) {}
ScreensController::~ScreensController() = default;

// --- Set-up

void ScreensController::onCreated()
{
    Behaviour::onCreated();
    if (!becomeInstance())
        return;
    Engine::Canvas::setScaleRule(&scaleOf);
    loadConfigs();
    if (Engine::Platform::instance().isIos()) {
        Engine::ScreenFacts::instance().verticalSync = false;
        Engine::ScreenFacts::instance().targetFrameRate = 60;
    }
    setTicking(true);
}

void ScreensController::loadConfigs()
{
    Configs& configs = GameSession::configs();
    d->screensConfig = configs.GetConfig<Config::ScreensConfig>();
    d->orders = SortOrders(configs.GetConfig<Config::ScreenTypeSortOrderConfig>(), name());
    if (d->screensConfig)
        d->screenPrefabs.fill(d->screensConfig->Screens());
    if (const auto* const popups = configs.GetConfig<Config::PopupsConfig>())
        d->popupPrefabs.fill(popups->Popups());
    if (const auto* const flyouts = configs.GetConfig<Config::FlyoutsConfig>())
        d->flyoutPrefabs.fill(flyouts->Flyouts());
    PopupQueue::Rules rules;
    if (const auto* const priorities = configs.GetConfig<Config::PopupsPriorityConfig>()) {
        rules.priorities = priorities->Priorities();
        rules.minPriority = priorities->MinPriority;
        rules.maxDefaultPriority = priorities->MaxDefaultPriority;
        rules.defaultPriority = priorities->DefaultPriority;
    }
    rules.maxWaiting = POPUP_QUEUE_MAX_AMOUNT;
    rules.maxOpen = POPUP_OPENED_MAX_AMOUNT;
    d->popups.setRules(std::move(rules));
}

void ScreensController::onStarted()
{
    Behaviour::onStarted();
    spawnNavigationBar();
    int first = m_firstScreen;
    if (!d->screenPrefabs.contains(first)) {
        qWarning("Could not find first screen to load: %d, it was not present in screens config", first);
        const auto all = d->screensConfig ? d->screensConfig->Screens() : std::vector<Config::ScreenLayout>();
        if (all.empty() || !all.front().id)
            return;
        first = *all.front().id;
    }
    goToScreen(first, {});
}

void ScreensController::spawnNavigationBar()
{
    const Config::ScreenLayout layout = d->screensConfig ? d->screensConfig->NavBarSccreen() : Config::ScreenLayout();
    if (!layout.id || !layout.exists())
        return;
    Prefabs bar("screen", "ScreenCanvas");
    bar.fill(std::vector{layout});
    d->navigationBar = bar.make<ScreenCanvas>(*layout.id, this);
    if (!d->navigationBar)
        return;
    d->navigationBar->OnInstantiated(d->orders.navigationBar());
    d->navigationBar->setActive(false);
}

// --- Screens

ScreenCanvas* ScreensController::OpenScreen(int id, const ScreenPayloadPtr& screenPayload, bool closeOpenedFlyouts)
{
    showNavigationBar(id);
    d->mark(UI::ScreenIdentifier(id));
    if (closeOpenedFlyouts)
        d->flyouts.closeAll();
    const Engine::Ref<ScreenCanvas> current = d->screens.current();
    const bool isOther = !current || current->Identifier() != id;
    const auto left = isOther || closeOpenedFlyouts ? d->popups.leavable() : std::vector<Engine::Ref<Popup>>();
    if (isOther) {
        if (!goToScreen(id, screenPayload))
            return nullptr;
    } else {
        current->OnReopened(screenPayload);
        OnScreenActive.raise(id, screenPayload);
    }
    // Only now: uncovered, the screen that is left would greet the player again.
    for (const Engine::Ref<Popup>& popup : left) {
        if (popup)
            popup->Close();
    }
    return d->screens.current();
}

ScreenCanvas* ScreensController::goToScreen(int id, const ScreenPayloadPtr& payload)
{
    return d->screens.goTo(id, payload);
}

void ScreensController::ClearScreens(int screenIdToOpen)
{
    d->screens.destroyAll();
    goToScreen(screenIdToOpen, {});
}

void ScreensController::showNavigationBar(int screenId)
{
    if (d->navigationBar)
        d->navigationBar->setActive(hasNavigationBar(screenId));
}

void ScreensController::markCurrentScreen()
{
    if (d->screens.current())
        d->mark(UI::ScreenIdentifier(d->screens.current()->Identifier()));
}

void ScreensController::screenIsUncovered(const ScreenPayloadPtr& payload)
{
    const Engine::Ref<ScreenCanvas> screen = d->screens.current();
    if (!screen)
        return;
    screen->OnMoveToForeground();
    // Each handler may have opened another screen.
    if (screen && screen.get() == d->screens.current())
        OnScreenActive.raise(screen->Identifier(), payload);
    if (const Engine::Ref<ScreenCanvas> shown = d->screens.current())
        showNavigationBar(shown->Identifier());
}

// --- Flyouts

Flyout* ScreensController::EnqueueFlyout(int identifier, const UI::PayloadPtr& payload, bool skipAnimation,
                                         bool forceCloseOtherFlyouts)
{
    d->mark(UI::FlyoutIdentifier(identifier));
    if (forceCloseOtherFlyouts)
        CloseFlyouts();
    return d->flyouts.open(identifier, payload, skipAnimation);
}

void ScreensController::CloseFlyouts() { d->flyouts.closeAllAndForget(); }

// --- Popups and toasts

Popup* ScreensController::EnqueuePopup(int identifier, const UI::PayloadPtr& payload)
{
    if (identifier == UI::PopupIdentifier::Toast) {
        auto message = payloadAs<Toast::Payload>(payload);
        return EnqueueToast(identifier, message ? message : std::make_shared<Toast::Payload>(QString(), false));
    }
    if (identifier == UI::PopupIdentifier::InfoPopup) {
        const auto message = payloadAs<UI::Widget::InfoPopup::Payload>(payload);
        if (!message) {
            qCritical("Could not open InfoPopup: payload type was invalid - %s", qPrintable(typeNameOf(payload)));
            return nullptr;
        }
        return EnqueueToast(UI::PopupIdentifier::Toast,
                            std::make_shared<Toast::Payload>(message->Text, message->IsTranslationKey));
    }
    return d->popups.enqueue(identifier, payload);
}

Engine::Task<> ScreensController::EnqueuePopupInTurn(int identifier, UI::PayloadPtr payload)
{
    co_await Engine::until([this, identifier] { return !HasPopup(identifier); });
    EnqueuePopup(identifier, payload);
}

Toast* ScreensController::EnqueueToast(int identifier, const UI::PayloadPtr& payload)
{
    return d->toasts.enqueue(identifier, payload);
}

bool ScreensController::HasPopup(int identifier) const { return d->popups.contains(identifier); }

std::vector<int> ScreensController::OpenFlyouts() const
{
    std::vector<int> all;
    for (const FlyoutStack::Open& open : d->flyouts.shown()) {
        if (!open.flyout->IsClosing())
            all.push_back(open.id);
    }
    return all;
}

std::vector<int> ScreensController::OpenPopups() const
{
    std::vector<int> all;
    for (const Popup* popup : d->popups.open())
        all.push_back(popup->Identifier());
    return all;
}

ScreenReference ScreensController::CurrentScreenReference() const { return {d->screens.current()}; }
FlyoutReference ScreensController::CurrentFlyoutReference() const { return {d->flyouts.current()}; }
PopupReference ScreensController::CurrentPopupReference() const { return {d->popups.top()}; }

std::optional<UI::PopupIdentifier> ScreensController::CurrentToastReference() const
{
    const std::optional<int> id = d->toasts.current();
    return id ? std::optional(UI::PopupIdentifier(*id)) : std::nullopt;
}

// --- The back key, and the end

void ScreensController::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    if (m_allowSystemBackButton && Engine::Input::instance().isKeyReleased(Qt::Key_Back))
        sendBackButtonPress();
}

void ScreensController::sendBackButtonPress()
{
    const Engine::Ref<ScreenCanvas> screen = d->screens.current();
    if (screen && screen->isLive() && d->popups.open().empty()) {
        if (d->navigationBar)
            d->navigationBar->OnBackButtonPress();
        if (screen)
            screen->OnBackButtonPress();
    }
    Flyout* const flyout = d->flyouts.top();
    const auto covers = [flyout](const Popup* popup) { return popup->order() > flyout->order(); };
    if (!flyout || !flyout->isLive() || std::ranges::any_of(d->popups.open(), covers))
        return;
    if (d->flyouts.count() == 1)
        markCurrentScreen();
    flyout->OnBackButtonPress();
}

Engine::Task<> ScreensController::QuitDelayed()
{
    co_await Engine::nextFrame();
    Engine::Outside::instance().quit();
}

float ScreensController::GetScaleFactor()
{
    return float(scaleOf(Engine::ScreenFacts::instance().size.value().width()));
}
