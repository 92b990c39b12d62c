#pragma once
#include "engine/object/layout_part.h"
#include "engine/reactive/subscription.h"
#include "engine/ui/look/image.h"

namespace Core {
struct Config;
}

namespace UI {

// The strip behind the head of a venue's sheet, in the colour of the venue's collection.
class TopMask : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, image)

public:
    struct Payload {
        QString CollectionID;
    };

    using Engine::Behaviour::Behaviour;
    void Initialize(const Payload& payload);
    // An unknown collection, or one without a readable colour, leaves the strip as it is.
    void Set(const Core::Config& config);
    QColor CollectionColor() const { return image->color(); }

protected:
    void onCreated() override;

private:
    Payload payload;
    Engine::Slot disposable;
};

}  // namespace UI
