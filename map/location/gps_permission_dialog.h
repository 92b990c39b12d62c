#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/input/button.h"
#include "game/map/gps_service.h"
#include "ui/locale/translatable_text.h"

namespace UI::Screens::Map::GPSPermissionDialogs {

// "{appName} needs your location", in the player's language.
void showLocationMessage(UI::LocaleSystem::TranslatableText& text);

// Says inside a screen why there is no position, and offers the way out: to be asked again, or the system's settings.
class GPSPermissionDialog : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::LocaleSystem::TranslatableText, messageText)
    LAYOUT_PART(Engine::Button, enableGpsButton)

public:
    using Engine::Behaviour::Behaviour;
    // For a response with an error.
    void Init(const Services::GPS::GPSResponse& response);
    void Close() { object()->setActive(false); }

protected:
    void onCreated() override;

private:
    void OnEnableClicked();

    Services::IGPSService* gpsService = nullptr;
    Services::GPS::ResponseError error = Services::GPS::ResponseError::None;
};

}  // namespace UI::Screens::Map::GPSPermissionDialogs
