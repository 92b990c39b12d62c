#pragma once
#include "engine/async/cancellation.h"
#include "engine/object/layout_part.h"
#include "engine/ui/layout/canvas.h"
#include "game/navigation/payload.h"

namespace UI {

// Base of every full screen. The navigator makes one instance on the first visit, hides it when the player leaves,
// and shows the same one again. Overrides call their base first.
//   OnInstantiated       once, with its place among the canvases
//   OnWillEnter, OnEnter every visit, with the payload of that visit, when it is already shown
//   OnReopened           asked for while it is current; nothing else happens then
//   OnMoveToBackground   each time a popup or a new flyout opens over it
//   OnMoveToForeground   when the last of them has closed
//   OnWillExit, OnExit   before the next screen enters, and after it did, when this one is already hidden
//   OnBackButtonPress    the phone's back key, while no popup is open; goes back unless a flyout is, which it closes
// Work for a visit uses CTS().token(): it is cancelled when the player leaves.
class ScreenCanvas : public Engine::Canvas {
    Q_OBJECT
    QML_ELEMENT
    QML_UNCREATABLE("Base of screens")
    Q_PROPERTY(QString screenName MEMBER screenName FINAL)  // by default the object's name
    // Key of the title that bars show.
    Q_PROPERTY(QString translatableScreenNameKey MEMBER translatableScreenNameKey FINAL)
    OPTIONAL_PART(Engine::Behaviour, screenFade)  // covers the screen while it fades
    OPTIONAL_PART(Engine::Behaviour, root)        // by default its first child

public:
    explicit ScreenCanvas(QQuickItem* parent = nullptr);

    virtual int Identifier() const = 0;
    void OnInstantiated(int sortOrder);
    virtual void OnReopened(const Game::ScreenPayloadPtr& payload) { Q_UNUSED(payload) }
    virtual void OnWillEnter(const Game::ScreenPayloadPtr& payload);
    virtual void OnEnter(const Game::ScreenPayloadPtr& payload) { Q_UNUSED(payload) }
    virtual void OnMoveToForeground() {}
    virtual void OnMoveToBackground() {}
    virtual void OnWillExit() {}
    virtual void OnExit();
    virtual void OnBackButtonPress();

    const Game::ScreenPayloadPtr& ScreenPayload() const { return visitPayload; }  // of the last visit
    const QString& ScreenName() const { return screenName; }
    const QString& TranslatableScreenNameKey() const { return translatableScreenNameKey; }
    Engine::Behaviour* ScreenFade() const { return screenFade; }
    Engine::Behaviour* Root() const { return root; }
    QSizeF ScreenSize() const;
    Engine::CancellationSource& CTS() { return cts; }

protected:
    virtual void goBack() {}  // where the back key leads from here
    void onCreated() override;
    void onLateFrame(float frameTime) override;

private:
    QString screenName;
    QString translatableScreenNameKey;
    Game::ScreenPayloadPtr visitPayload;
    Engine::CancellationSource cts;
};

}  // namespace UI
