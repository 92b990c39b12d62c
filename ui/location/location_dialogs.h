#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/gps_response.h"
#include "ui/locale/translatable_text.h"

namespace UI {

// Says why there is no position, in the player's language.
void showLocationMessage(TranslatableText& text, Game::ResponseError error);

// Says inside a screen why there is no position. Its button offers the way out.
class GPSDialog : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::TranslatableText, messageText)
    LAYOUT_PART(Engine::Button, button)
    Q_PROPERTY(WayOut wayOut MEMBER wayOut FINAL)

public:
    // Asking leaves the dialog open until the answer comes; the settings close it.
    enum WayOut { Wait, AskAgain, OpenSettings };
    Q_ENUM(WayOut)

    using Engine::Behaviour::Behaviour;
    void Init() { setActive(true); }
    void Close() { setActive(false); }

protected:
    void onCreated() override;

private:
    void takeWayOut();

    WayOut wayOut = Wait;
};

// The five dialogs of a screen or list that needs a position; at most one is shown. Its layout has the same name:
//     LocationDialogs { id: dialogs }
class LocationDialogs : public Engine::Behaviour {
    Q_OBJECT
    QML_NAMED_ELEMENT(LocationDialogsView)
    LAYOUT_PART(UI::GPSDialog, gpsPermissionPostponed)
    LAYOUT_PART(UI::GPSDialog, gpsPermissionDenied)
    LAYOUT_PART(UI::GPSDialog, gpsDisabledDialog)
    LAYOUT_PART(UI::GPSDialog, gpsLocationNullError)
    LAYOUT_PART(UI::GPSDialog, gpsPermissionUnknownError)

public:
    using Engine::Behaviour::Behaviour;

    void CloseAll();
    // Shows the one for the response's error; none for a position.
    void SetError(const Game::GPSResponse& response);
};

}  // namespace UI
