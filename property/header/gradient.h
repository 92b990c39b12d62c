#pragma once
#include "engine/reactive/subscription.h"
#include "engine/ui/input/scroll_view.h"
#include "engine/ui/look/panel.h"

namespace Property {

// The colour of the venue's collection behind the head of its card. An unknown collection leaves it as it is.
class Gradient : public Engine::Behaviour {
    Q_OBJECT
    QML_NAMED_ELEMENT(CollectionGradient)
    LAYOUT_PART(Engine::Panel, image)

public:
    struct Payload {
        QString CollectionID;
    };

    using Behaviour::Behaviour;

    void Initialize(const Payload& payload);
    QColor CollectionColor() const { return image->color(); }

protected:
    void onCreated() override;

private:
    Engine::Slot m_configs;
};

// The same, moving with the card's sections.
class ScrolledGradient : public Property::Gradient {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::ScrollView, scrollRect)

public:
    using Gradient::Gradient;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    void follow(const QPointF&);
};

}  // namespace Property
