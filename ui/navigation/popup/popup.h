#pragma once
#include "engine/async/cancellation.h"
#include "engine/reactive/event.h"
#include "engine/ui/layout/canvas.h"
#include "game/navigation/payload.h"

namespace UI {

class Popup;

// Tells whether a popup has closed. It outlives the popup, so it can be asked at any time:
//     co_await Engine::until([mark = popup->Closable()] { return mark->IsClosed(); });
class IClosable {
public:
    virtual ~IClosable() = default;
    virtual bool IsClosed() const = 0;
};

// Takes its payload out of what the popup was opened with: see PopupWithPayload.
class PayloadReceiver {
public:
    virtual ~PayloadReceiver() = default;
    virtual void TakePayload(const Game::PayloadPtr& payload) = 0;
};

// Base of every popup. Features open them by ScreensController::EnqueuePopup; each is made anew, and gone when it
// closes. Overrides call their base first. Work of a popup uses CTS().token(): cancelled when it closes.
//
// A popup may close itself at any time, also inside OnInstantiated; then it never counts as opened.
class Popup : public Engine::Canvas {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of popups")

public:
    explicit Popup(QQuickItem* parent = nullptr);

    virtual int Identifier() const = 0;
    virtual void OnInstantiated(const Game::PayloadPtr& payload, int sortOrder);
    // Asked for again while it is on top.
    virtual void OnReopened(const Game::PayloadPtr& payload, int sortOrder);
    // Cancels the popup's work, raises OnClose, calls onPopupClosed and destroys the object. Once; later calls do
    // nothing.
    virtual void Close();

    // The navigator's handler comes first.
    Engine::Event<Popup*> OnClose;

    bool IsClosed() const;
    std::shared_ptr<const IClosable> Closable() const;
    Engine::CancellationSource& CTS() { return m_cts; }

protected:
    // After those who listen to OnClose.
    virtual void onPopupClosed() {}

private:
    class Mark;
    void arrive(const Game::PayloadPtr& payload, int sortOrder);

    std::shared_ptr<Mark> m_mark;
    Engine::CancellationSource m_cts;
};

}  // namespace UI
