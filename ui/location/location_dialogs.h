#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/gps_response.h"
#include "ui/locale/translatable_text.h"

namespace UI::Screens::Map::GPSPermissionDialogs {

// Says why there is no position, in the player's language.
void showLocationMessage(UI::LocaleSystem::TranslatableText& text, Services::GPS::ResponseError error);

// Says inside a screen why there is no position. Its button offers the way out.
class GPSDialog : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, messageText)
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
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::GPSDialog, gpsPermissionPostponed)
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::GPSDialog, gpsPermissionDenied)
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::GPSDialog, gpsDisabledDialog)
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::GPSDialog, gpsLocationNullError)
    LAYOUT_PART(UI::Screens::Map::GPSPermissionDialogs::GPSDialog, gpsPermissionUnknownError)

public:
    using Engine::Behaviour::Behaviour;

    void CloseAll();
    // Shows the one for the response's error; none for a position.
    void SetError(const Services::GPS::GPSResponse& response);
};

}  // namespace UI::Screens::Map::GPSPermissionDialogs
