#pragma once
#include "engine/reactive/stream.h"
#include "engine/text/date_time.h"
#include "engine/ui/input/button.h"
#include "ui/icons/venue_icon.h"

namespace UI::Screens::Map::ActionButtons {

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
        QString CategoryID;  // its name id
        Engine::DateTime EndDate;
        float Trend = 0;
        // At every tick after the end: the owner paces what it does then.
        std::function<void()> OnCompleted;
    };

    using Behaviour::Behaviour;

    void Set(const Payload& payload);
    // Ticks go on while it is hidden.
    void StartTimer(const Engine::Stream<qint64>& ticks);
    void StopTimer() { tickSubscription.clear(); }
    void OpenTrendsFlyout();

protected:
    void onCreated() override;

private:
    void Tick();
    void SetBackgroundColor(const QString& collectionID);

    std::optional<Payload> shown;
    Engine::Slot configSubscription;
    Engine::Slot tickSubscription;
};

}  // namespace UI::Screens::Map::ActionButtons
