#pragma once
#include "engine/ui/input/button.h"
#include "ui/countdown/countdown.h"
#include "ui/icons/venue_icon.h"

namespace Nearby {

// The current trend on the map: its category, its value and the time that it has left. Hidden until the first Set, and
// once the trend has ended. A tap opens the trends. Its layout is TrendWidget.
class TrendInfoContent : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Button, button)
    LAYOUT_PART(UI::VenueIcon, venueIcon)
    LAYOUT_PART(Engine::Graphic, venueBackground)
    LAYOUT_PART(UI::ExtendedText, timerText)
    LAYOUT_PART(UI::ExtendedText, trendValue)

public:
    struct Payload {
        QString CollectionID;
        QString CategoryNameID;  // its name id
        Engine::DateTime EndDate;
        float Trend = 0;
    };

    using Behaviour::Behaviour;

    // For as long as the screen is shown.
    void Set(const Engine::Owner* screen, const Payload& payload);
    void OpenTrendsFlyout();

protected:
    void onCreated() override;

private:
    void setBackgroundColor(const QString& collectionID);

    UI::Countdown countdown;
    Engine::Slot configSubscription;
};

}  // namespace Nearby
