#pragma once
#include "engine/reactive/event.h"
#include "engine/ui/input/touch_filter.h"

namespace Tutorial {

// While it is live, fingers press only the objects of one list and drag only those of another. Both begin empty. The
// mouse and the keys go their usual way.
class TutorialInputModule : public Engine::Behaviour, private Engine::TouchFilter {
    Q_OBJECT
    QML_ELEMENT

public:
    using Objects = std::vector<Engine::Ref<Engine::Behaviour>>;
    using Engine::Behaviour::Behaviour;

    void PassInteractableObjects(Objects toPress, Objects toDrag);
    // Either may be absent.
    void AddInteractableObject(Engine::Behaviour* toPress, Engine::Behaviour* toDrag);

    Engine::Event<Engine::Behaviour*> OnTap;

protected:
    void onEnabled() override;
    void onDisabled() override;

private:
    bool allowsPress(const Engine::Behaviour* target) const override;
    bool allowsDrag(const Engine::Behaviour* target) const override;
    void onTapped(Engine::Behaviour* target) override { OnTap(target); }

    Objects _pressInteractableObjects;
    Objects _dragInteractableObjects;
};

}  // namespace Tutorial
