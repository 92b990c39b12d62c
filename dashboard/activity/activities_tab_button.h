#pragma once
#include "engine/object/layout_part.h"
#include "ui/text/extended_text.h"

namespace Dashboard {

// The badge on the activity tab's button: how many offers wait for the player's answer and have not been seen.
class ActivitiesTabButton : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Behaviour, notificationsCounter)
    LAYOUT_PART(UI::ExtendedText, notificationsCounterText)

public:
    using Behaviour::Behaviour;

protected:
    void onEnabled() override;
};

}  // namespace Dashboard
