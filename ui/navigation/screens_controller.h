#pragma once
#include "core/templates/singleton.h"
#include "engine/async/waits.h"
#include "engine/reactive/event.h"
#include "game/navigation/identifiers.h"
#include "game/navigation/payload.h"
#include "ui/navigation/flyout/flyout.h"
#include "ui/navigation/popup/popup.h"
#include "ui/navigation/screen/screen_canvas.h"

#include <memory>
#include <optional>

namespace UI {
class Toast;
}

namespace UI {

// What the navigator treats as current. Empty when there is none, or when it is gone.
template <class T>
struct CurrentReference {
    Engine::Ref<T> Object;

    std::optional<int> ID() const { return Object ? std::optional(Object->Identifier()) : std::nullopt; }
    explicit operator bool() const { return bool(Object); }
    T* operator->() const { return Object.get(); }
    friend bool operator==(const CurrentReference& a, const CurrentReference& b) { return a.ID() == b.ID(); }
};
using ScreenReference = CurrentReference<ScreenCanvas>;
using PopupReference = CurrentReference<Popup>;
using FlyoutReference = CurrentReference<Flyout>;

// The one navigator: full screens, flyouts over them, popups over those, and toasts. Features reach it by Instance()
// and name what they want by identifier; the configuration knows the layouts. It owns everything that it makes: hold
// it by Engine::Ref, and never destroy it.
//
//   Screens: one at a time, one instance each, kept for the next visit.
//   Flyouts: one instance of each identifier, the one asked for last on top.
//   Popups:  most urgent first, at most three at once. None is lost, none opens again by itself.
//   Toasts:  one after the other, at most six waiting.
//
// All of it may be called at any time, also from inside the calls and events of the navigator itself.
class ScreensController : public Engine::Behaviour, public Core::Singleton<ScreensController> {
    Q_OBJECT
    QML_ELEMENT

public:
    static constexpr int POPUP_QUEUE_MAX_AMOUNT = 4;
    static constexpr int TOAST_QUEUE_MAX_AMOUNT = 6;
    static constexpr int POPUP_OPENED_MAX_AMOUNT = 3;

    explicit ScreensController(QQuickItem* parent = nullptr);
    ~ScreensController() override;

    // --- Screens. Nothing comes back for an identifier without a layout; the player reads why.
    // Popups and flyouts that were open make way, so that what the player asked for lies on top. Without
    // `closeOpenedFlyouts` they stay where the screen is the current one.
    ScreenCanvas* OpenScreen(int id, const Game::ScreenPayloadPtr& screenPayload = {}, bool closeOpenedFlyouts = true);
    // Destroys all screens and opens this one anew.
    void ClearScreens(int screenIdToOpen);
    // The screen that opens when the navigator starts.
    void SetFirstScreen(int id) { m_firstScreen = id; }

    // --- Flyouts. Opens a new one, or hands the payload to the one that is open.
    Flyout* EnqueueFlyout(int identifier, const Game::PayloadPtr& payload = {}, bool skipAnimation = false,
                          bool forceCloseOtherFlyouts = false);
    void CloseFlyouts();

    // --- Popups. Nothing comes back for one that has to wait, or that closed at once.
    Popup* EnqueuePopup(int identifier, const Game::PayloadPtr& payload = {});
    // Waits until all others of its kind have closed; otherwise the one on top would take the payload for itself.
    Engine::Task<> EnqueuePopupInTurn(int identifier, Game::PayloadPtr payload);
    Toast* EnqueueToast(int identifier, const Game::PayloadPtr& payload);
    // Open or waiting.
    bool HasPopup(int identifier) const;

    // --- What is open. Identifiers, the one on top last.
    std::vector<int> OpenFlyouts() const;
    std::vector<int> OpenPopups() const;

    ScreenReference CurrentScreenReference() const;
    FlyoutReference CurrentFlyoutReference() const;
    PopupReference CurrentPopupReference() const;
    std::optional<Game::PopupIdentifier> CurrentToastReference() const;

    // --- What has become visible. Identifiers are those of Game::ScreenIdentifier and its like.
    Engine::Event<int> OnScreenWillOpen;  // also for one that then cannot open
    Engine::Event<int> OnScreenWillClose;
    Engine::Event<int, Game::ScreenPayloadPtr> OnScreenActive;
    Engine::Event<int, Game::PayloadPtr> OnFlyoutActive;
    Engine::Event<int> OnPopupActive;

    void AllowBackButton(bool value) { m_allowSystemBackButton = value; }
    // Ends the program after one more frame.
    Engine::Task<> QuitDelayed();
    // Window pixels a layout unit: wider screens show more, not only larger.
    static float GetScaleFactor();

protected:
    void onCreated() override;
    void onStarted() override;
    void onFrame(float frameTime) override;

private:
    void loadConfigs();
    void spawnNavigationBar();
    ScreenCanvas* goToScreen(int id, const Game::ScreenPayloadPtr& payload);
    // Shown over some screens only.
    void showNavigationBar(int screenId);
    void markCurrentScreen();
    void screenIsUncovered(const Game::ScreenPayloadPtr& payload);
    void sendBackButtonPress();

    struct Private;
    std::unique_ptr<Private> d;
    int m_firstScreen = 0;
    bool m_allowSystemBackButton = true;
};

}  // namespace UI
