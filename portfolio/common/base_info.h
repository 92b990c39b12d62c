#pragma once
#include "engine/object/layout_part.h"
#include "ui/icons/venue_icon.h"

namespace Portfolio {

// A venue's icon and place, at the head of a popup.
class BaseInfo : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(UI::ExtendedText, venueAdressText)  // sic
    LAYOUT_PART(UI::VenueIcon, venueIcon)

public:
    struct Payload {
        QString Country;
        QString City;
        QString CollectionID;
        QString CategoryNameID;
        std::optional<qint32> Valuation;
    };

    using Behaviour::Behaviour;
    void Initialize(const Payload& payload);
};

}  // namespace Portfolio
