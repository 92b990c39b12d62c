/*
 * Coordinates everything that can cover the display: full screens, flyouts, popups, toasts and the
 * navigation bar. Private owns the stacks and queues and gives each a Host of callbacks, through
 * which they make their objects, ask for a place in the drawing order and raise the navigator's
 * events. Configs are loaded in onCreated, and the bar and first screen follow in onStarted. Later
 * requests come in through OpenScreen and the Enqueue methods. When the last popup or flyout over
 * a screen has closed, screenIsUncovered brings that screen back to the foreground.
 */
#include "ui/navigation/screens_controller.h"

#include "core/session/backend_change.h"
#include "core/session/game_session.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "engine/device/screen_facts.h"
#include "engine/text/logging.h"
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

namespace UI {

namespace {

// Beyond the width that layouts are made for, half of what is more goes into larger things, half into more room.
qreal scaleOf(qreal width)
{
    // A width of 540 gives 0.5 and 1080 gives 1. At 1620 the ratio is 1.5 and the scale 1.25,
    // which leaves room for 1620 / 1.25 = 1296 layout units. Both branches meet at 1, so there is
    // no jump.
    const qreal relative = width / 1080;
    return relative <= 1 ? relative : 1 + (relative - 1) * 0.5;
}

bool hasNavigationBar(int screenId)
{
    using Screen = Game::ScreenIdentifier;
    // A screen that is not listed here hides the bar when it is opened.
    return screenId == Screen::MapScreen || screenId == Screen::DashboardScreen || screenId == Screen::ProfileScreen
           || screenId == Screen::OtherPlayerProfileScreen;
}

QString typeNameOf(const Game::PayloadPtr& payload)
{
    if (!payload)
        return QString();
    // Through a reference to the object, typeid gives the type it really has and not just the
    // interface.
    const Game::IPayload& object = *payload;
    // The demangled name is allocated with malloc, so it must go back through free.
    // UI::Toast::Payload comes out as UI.Toast.Payload; if demangling fails, the pointer is null
    // and the result is an empty string.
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

std::vector<SortOrders::Open> canvasesOf(const std::vector<FlyoutStack::OpenFlyout>& flyouts)
{
    std::vector<SortOrders::Open> all;
    for (const FlyoutStack::OpenFlyout& open : flyouts)
        all.push_back({open.id, open.flyout});
    return all;
}

}  // namespace

// The parts behind the navigator and the wiring between them. The stacks and queues do not know
// each other; what one needs of another goes through the callbacks built here.
struct ScreensController::Private {
    // The callbacks capture this and reach members that are built later, such as orders. They may
    // therefore be stored during construction but not called. The orders made here are only a
    // placeholder until loadConfigs replaces them.
    explicit Private(ScreensController* navigator)
        : self(navigator),
          screens(ScreenHost()),
          flyouts(FlyoutHost()),
          popups(PopupHost()),
          toasts(
              TOAST_QUEUE_MAX_AMOUNT, [this](int id) { return popupPrefabs.Make<Toast>(id, self); },
              [this] { return OverlayOrder(Core::ScreenType::Popup, Game::PopupIdentifier::Toast); }),
          orders(nullptr, QString())
    {
    }

    int OverlayOrder(Core::ScreenType kind, int id)
    {
        // The place depends on what is open at this moment, so it has to be asked for anew for
        // each popup, flyout or toast. Toasts ask as popups, but they are not in the list of open
        // popups.
        return orders.Overlay(kind, id, canvasesOf(popups.Open()), canvasesOf(flyouts.Shown()));
    }

    // The button of what the player looks at, in the navigation bar.
    template <class Id>
    void Mark(Id id)
    {
        // Without a bar, or with one that does not implement INavigationMarks, the cast gives null
        // and nothing is marked.
        if (auto* const marks = dynamic_cast<INavigationMarks*>(navigationBar.get()))
            marks->Set(id);
    }

    void CoverScreen()
    {
        if (ScreenCanvas* const screen = screens.Current())
            screen->OnMoveToBackground();
    }

    ScreenStack::Host ScreenHost()
    {
        return {
            .make = [this](int id) -> ScreenCanvas* {
                // An unknown id gives null before Make is tried, and the stack then reports it
                // through notFound.
                return screenPrefabs.Contains(id) ? screenPrefabs.Make<ScreenCanvas>(id, self) : nullptr;
            },
            .order = [this] { return orders.Screen(); },
            .willOpen = [this](int id) { self->OnScreenWillOpen.raise(id); },
            .willClose = [this](int id) { self->OnScreenWillClose.raise(id); },
            .active = [this](int id,
                             const Game::ScreenPayloadPtr& payload) { self->OnScreenActive.raise(id, payload); },
            .closeFlyouts = [this] { flyouts.CloseAll(); },
            .notFound =
                [](int id) {
                    showFault(
                        Engine::filled(QStringLiteral("Could not open screen {0}: screen not found in config!"), id));
                },
        };
    }

    FlyoutStack::Host FlyoutHost()
    {
        return {
            .make = [this](int id) { return flyoutPrefabs.Make<Flyout>(id, self); },
            .nextOrder = [this](int id) { return OverlayOrder(Core::ScreenType::Flyout, id); },
            .closeGaps = [this] { orders.CloseGaps(canvasesOf(popups.Open()), canvasesOf(flyouts.Shown())); },
            .announce = [this](int id, const Game::PayloadPtr& payload) { self->OnFlyoutActive.raise(id, payload); },
            .covered = [this] { CoverScreen(); },
            .lastClosed =
                [this] {
                    self->markCurrentScreen();
                    // A popup may still cover the screen. Then nothing is uncovered yet, and the
                    // lastClosed of the popups takes care of it later.
                    if (popups.Open().empty() && screens.Current())
                        self->screenIsUncovered(screens.Current()->ScreenPayload());
                },
        };
    }

    PopupQueue::Host PopupHost()
    {
        return {
            .make = [this](int id) { return popupPrefabs.Make<Popup>(id, self); },
            .nextOrder = [this](int id) { return OverlayOrder(Core::ScreenType::Popup, id); },
            .announce = [this](int id) { self->OnPopupActive.raise(id); },
            .covered = [this] { CoverScreen(); },
            .lastClosed =
                [this] {
                    // With flyouts still there the screen stays covered, and the current flyout is
                    // announced again instead. Only without any does the screen come back, here
                    // with no payload, while the flyouts' path passes the one of the last visit.
                    if (flyouts.Count() == 0)
                        self->screenIsUncovered({});
                    else if (const Flyout* const flyout = flyouts.Current())
                        self->OnFlyoutActive.raise(flyout->Identifier(), flyout->PayloadData());
                },
        };
    }

    ScreensController* const self;
    Prefabs screenPrefabs{"screen", "ScreenCanvas"};
    Prefabs popupPrefabs{"popup", "IPopup"};
    Prefabs flyoutPrefabs{"flyout", "Flyout"};
    const ScreensConfig* screensConfig = nullptr;
    ScreenStack screens;
    FlyoutStack flyouts;
    PopupQueue popups;
    ToastQueue toasts;
    SortOrders orders;
    Engine::Ref<ScreenCanvas> navigationBar;
};

ScreensController::ScreensController(QQuickItem* parent) : Behaviour(parent), d(std::make_unique<Private>(this)) {}

}  // namespace UI
// Defined here, where Private is a complete type, since unique_ptr must know it to delete it.
UI::ScreensController::~ScreensController() = default;

// --- Set-up

namespace UI {

// Prepares what the first screen needs: scale rule, configs and, on iOS, the frame rate. Nothing
// is opened before onStarted.
void ScreensController::onCreated()
{
    Behaviour::onCreated();
    // An object that does not become the instance stops here, without configs and without ticking.
    if (!becomeInstance())
        return;
    // Set before the navigator makes its first canvas, so that canvases and GetScaleFactor follow
    // the same rule.
    Engine::Canvas::setScaleRule(&scaleOf);
    loadConfigs();
    if (Engine::Platform::instance().isIos()) {
        Engine::ScreenFacts::instance().verticalSync = false;
        Engine::ScreenFacts::instance().targetFrameRate = 60;
    }
    Engine::Outside::instance()
        .unopened()
        .subscribe([](const QString&) { showToastOfKey(QStringLiteral("link_not_opened")); })
        .until(this);
    // onFrame, which looks for the back key, depends on this.
    setTicking(true);
}

// Fills the prefabs, drawing orders and popup rules. Each config may be absent: its prefabs then
// stay as they are, and the popup rules keep their defaults.
void ScreensController::loadConfigs()
{
    Engine::Configs& configs = Core::GameSession::Configs();
    d->screensConfig = configs.GetConfig<ScreensConfig>();
    d->orders = SortOrders(configs.GetConfig<ScreenTypeSortOrderConfig>(), name());
    if (d->screensConfig)
        d->screenPrefabs.Fill(d->screensConfig->Screens());
    if (const auto* const popups = configs.GetConfig<PopupsConfig>())
        d->popupPrefabs.Fill(popups->Popups());
    if (const auto* const flyouts = configs.GetConfig<FlyoutsConfig>())
        d->flyoutPrefabs.Fill(flyouts->Flyouts());
    // Without a priority config the defaults of Rules hold: lowest value 0, highest default 5, and
    // 2 for the default priority. The two limits on the number of popups are set in either case.
    PopupQueue::Rules rules;
    if (const auto* const priorities = configs.GetConfig<PopupsPriorityConfig>()) {
        rules.priorities = priorities->Priorities();
        rules.minPriority = priorities->MinPriority;
        rules.maxDefaultPriority = priorities->MaxDefaultPriority;
        rules.defaultPriority = priorities->DefaultPriority;
    }
    rules.maxWaiting = POPUP_QUEUE_MAX_AMOUNT;
    rules.maxOpen = POPUP_OPENED_MAX_AMOUNT;
    d->popups.SetRules(std::move(rules));
}

// Makes the bar and opens the first screen. If that one is not in the config, the first entry of
// the list takes its place; if the list is empty or that entry has no id, no screen opens.
void ScreensController::onStarted()
{
    Behaviour::onStarted();
    spawnNavigationBar();
    int first = m_firstScreen;
    if (!d->screenPrefabs.Contains(first)) {
        Engine::Log::warning("Could not find first screen to load: {0}, it was not present in screens config", first);
        const auto all = d->screensConfig ? d->screensConfig->Screens() : std::vector<ScreenLayout>();
        if (all.empty() || !all.front().id)
            return;
        first = *all.front().id;
    }
    goToScreen(first, {});
}

void ScreensController::spawnNavigationBar()
{
    const ScreenLayout layout = d->screensConfig ? d->screensConfig->NavBarSccreen() : ScreenLayout();
    if (!layout.id || !layout.Exists())
        return;
    // The bar has prefabs of its own, so its id does not become one that OpenScreen could go to as
    // an ordinary screen.
    Prefabs bar("screen", "ScreenCanvas");
    bar.Fill(std::vector{layout});
    d->navigationBar = bar.Make<ScreenCanvas>(*layout.id, this);
    if (!d->navigationBar)
        return;
    d->navigationBar->OnInstantiated(d->orders.NavigationBar());
    // The bar starts hidden. showNavigationBar turns it on, called from OpenScreen and
    // screenIsUncovered but not from goToScreen.
    d->navigationBar->setActive(false);
}

// --- Screens

ScreenCanvas* ScreensController::OpenScreen(int id, const Game::ScreenPayloadPtr& screenPayload,
                                            bool closeOpenedFlyouts)
{
    showNavigationBar(id);
    d->Mark(Game::ScreenIdentifier(id));
    if (closeOpenedFlyouts)
        d->flyouts.CloseAll();
    const Engine::Ref<ScreenCanvas> current = d->screens.Current();
    // Asking for the current screen again does not start a change: it gets OnReopened in place of
    // leaving and entering.
    const bool isOther = !current || current->Identifier() != id;
    // Collected before the change, so popups that the new screen opens on entering are not closed
    // with the old ones. With screen 3 current, opening 4 takes the popups along; opening 3 again
    // does so only if the flyouts are to close as well.
    const auto left = isOther || closeOpenedFlyouts ? d->popups.Leavable() : std::vector<Engine::Ref<Popup>>();
    if (isOther) {
        // If the screen cannot be opened, the popups stay as they are.
        if (!goToScreen(id, screenPayload))
            return nullptr;
    } else {
        current->OnReopened(screenPayload);
        // The stack announces a screen only at the end of a change, and there is none here, so the
        // event is raised by hand.
        OnScreenActive.raise(id, screenPayload);
    }
    // Only now: uncovered, the screen that is left would greet the player again.
    for (const Engine::Ref<Popup>& popup : left) {
        // Closing one popup may destroy another in the list; its reference is then empty.
        if (popup)
            popup->Close();
    }
    // Not necessarily the screen asked for, as a handler may have opened another meanwhile.
    return d->screens.Current();
}

ScreenCanvas* ScreensController::goToScreen(int id, const Game::ScreenPayloadPtr& payload)
{
    // The bare change, without touching the bar, its mark or the popups; flyouts are closed by the
    // stack.
    return d->screens.GoTo(id, payload);
}

void ScreensController::ClearScreens(int screenIdToOpen)
{
    // With every instance gone, the screen that follows is made anew, even if it was the current
    // one, and there is no old screen to leave.
    d->screens.DestroyAll();
    goToScreen(screenIdToOpen, {});
}

void ScreensController::showNavigationBar(int screenId)
{
    if (d->navigationBar)
        d->navigationBar->setActive(hasNavigationBar(screenId));
}

void ScreensController::markCurrentScreen()
{
    if (d->screens.Current())
        d->Mark(Game::ScreenIdentifier(d->screens.Current()->Identifier()));
}

// Brings the current screen back to the foreground and announces it. Reached from the lastClosed
// callbacks of both flyouts and popups, each of which first checks that the other kind does not
// cover the screen.
void ScreensController::screenIsUncovered(const Game::ScreenPayloadPtr& payload)
{
    Core::BackendCalls::lookNow();
    const Engine::Ref<ScreenCanvas> screen = d->screens.Current();
    if (!screen)
        return;
    screen->OnMoveToForeground();
    // Each handler may have opened another screen.
    if (screen && screen.get() == d->screens.Current())
        OnScreenActive.raise(screen->Identifier(), payload);
    // Read again, so that the bar fits the screen that is current after all handlers have run.
    if (const Engine::Ref<ScreenCanvas> shown = d->screens.Current())
        showNavigationBar(shown->Identifier());
}

// --- Flyouts

Flyout* ScreensController::EnqueueFlyout(int identifier, const Game::PayloadPtr& payload, bool skipAnimation,
                                         bool forceCloseOtherFlyouts)
{
    d->Mark(Game::FlyoutIdentifier(identifier));
    // Closing runs the callbacks of the old flyouts, and the last of them may mark the current
    // screen again.
    if (forceCloseOtherFlyouts)
        CloseFlyouts();
    return d->flyouts.Open(identifier, payload, skipAnimation);
}

void ScreensController::CloseFlyouts() { d->flyouts.CloseAllAndForget(); }

// --- Popups and toasts

Popup* ScreensController::EnqueuePopup(int identifier, const Game::PayloadPtr& payload)
{
    // Toasts have their own queue and do not wait behind popups. Any other kind of payload is
    // replaced here, so the toast always gets one of its own type from this path.
    if (identifier == Game::PopupIdentifier::Toast) {
        auto message = payloadAs<Toast::Payload>(payload);
        return EnqueueToast(identifier, message ? message : std::make_shared<Toast::Payload>(QString(), false));
    }
    // An InfoPopup is shown as a toast: its text moves into a toast payload with the default time
    // of 2 seconds, and the caller gets a Toast back. A wrong payload yields null and an error
    // that names its type.
    if (identifier == Game::PopupIdentifier::InfoPopup) {
        const auto message = payloadAs<InfoPopup::Payload>(payload);
        if (!message) {
            Engine::Log::error("Could not open InfoPopup: payload type was invalid - {0}", typeNameOf(payload));
            return nullptr;
        }
        return EnqueueToast(Game::PopupIdentifier::Toast,
                            std::make_shared<Toast::Payload>(message->Text, message->IsTranslationKey));
    }
    return d->popups.Enqueue(identifier, payload);
}

// Waits until no popup with this id is open or waiting, then enqueues it. The payload is taken by
// value because the routine outlives the call that started it. Toast and InfoPopup ids never enter
// the popup queue, so they do not wait here.
Engine::Task<> ScreensController::EnqueuePopupInTurn(int identifier, Game::PayloadPtr payload)
{
    co_await Engine::until([this, identifier] { return !HasPopup(identifier); });
    EnqueuePopup(identifier, payload);
}

Toast* ScreensController::EnqueueToast(int identifier, const Game::PayloadPtr& payload)
{
    return d->toasts.Enqueue(identifier, payload);
}

bool ScreensController::HasPopup(int identifier) const { return d->popups.Contains(identifier); }

std::vector<int> ScreensController::OpenFlyouts() const
{
    std::vector<int> all;
    for (const FlyoutStack::OpenFlyout& open : d->flyouts.Shown()) {
        // A flyout on its way out no longer counts, which lets the back key work on the screen
        // while it is still closing.
        if (!open.flyout->IsClosing())
            all.push_back(open.id);
    }
    return all;
}

std::vector<int> ScreensController::OpenPopups() const
{
    std::vector<int> all;
    for (const Popup* popup : d->popups.Open())
        all.push_back(popup->Identifier());
    return all;
}

ScreenReference ScreensController::CurrentScreenReference() const { return {d->screens.Current()}; }
FlyoutReference ScreensController::CurrentFlyoutReference() const { return {d->flyouts.Current()}; }
PopupReference ScreensController::CurrentPopupReference() const { return {d->popups.Top()}; }

std::optional<Game::PopupIdentifier> ScreensController::CurrentToastReference() const
{
    // The toast at the head while one is shown; requests that merely wait do not count.
    const std::optional<int> id = d->toasts.Current();
    return id ? std::optional(Game::PopupIdentifier(*id)) : std::nullopt;
}

// --- The back key, and the end

void ScreensController::onFrame(float frameTime)
{
    Behaviour::onFrame(frameTime);
    // Reacts to the release, so one press gives one step back however long the key is held.
    if (m_allowSystemBackButton && Engine::Input::instance().isKeyReleased(Qt::Key_Back))
        sendBackButtonPress();
}

// Offers the back key first to the bar and the current screen, then to the top flyout. An open
// popup of any kind keeps it from the screen, while the flyout loses it only to a popup that lies
// above it.
void ScreensController::sendBackButtonPress()
{
    const Engine::Ref<ScreenCanvas> screen = d->screens.Current();
    if (screen && screen->isLive() && d->popups.Open().empty()) {
        if (d->navigationBar)
            d->navigationBar->OnBackButtonPress();
        // The bar's handler may have destroyed the screen, so the reference is checked again.
        if (screen)
            screen->OnBackButtonPress();
    }
    Flyout* const flyout = d->flyouts.Top();
    // Reads flyout without a check, which works because the condition below tests it for null
    // first. With the flyout at order 20, a popup at 30 blocks the key and one at 10 does not.
    const auto covers = [flyout](const Popup* popup) { return popup->order() > flyout->order(); };
    if (!flyout || !flyout->isLive() || std::ranges::any_of(d->popups.Open(), covers))
        return;
    // This is the last flyout, so the mark goes back to the screen's button at once and does not
    // wait for lastClosed.
    if (d->flyouts.Count() == 1)
        markCurrentScreen();
    flyout->OnBackButtonPress();
}

Engine::Task<> ScreensController::QuitDelayed()
{
    // Lets the current frame finish before the program is told to quit.
    co_await Engine::nextFrame();
    Engine::Outside::instance().quit();
}

float ScreensController::GetScaleFactor()
{
    // Computed from the present width on each call, so the result follows a change of size.
    return float(scaleOf(Engine::ScreenFacts::instance().size.value().width()));
}

}  // namespace UI
