#pragma once
#include "engine/object/layout_part.h"
#include "engine/ui/look/image.h"
#include "engine/ui/motion/timeline.h"
#include "ui/buttons/behaviour_component.h"

namespace Core {
class GifImage;
}

// What turns while something loads. Each loader layout has one of these on its root object.
namespace UI {

class ILoadable : public IBehaviourComponent {};

// A ring that fills and empties. Its object is a picture whose fill masks the ring.
class DefaultLoadable : public Engine::Behaviour, public ILoadable {
    Q_OBJECT
    QML_ELEMENT
    LAYOUT_PART(Engine::Image, fill)

public:
    using Engine::Behaviour::Behaviour;
    void Play() override { sequence.restart(); }
    void Stop() override { sequence.pause(); }

protected:
    void onCreated() override;
    void onDisabled() override;

private:
    Engine::Timeline sequence;
};

// An animated picture.
class GifLoadable : public Engine::Behaviour, public ILoadable {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;
    void Play() override;
    void Stop() override;

protected:
    void onCreated() override;

private:
    Core::GifImage* gifImage = nullptr;
};

}  // namespace UI
