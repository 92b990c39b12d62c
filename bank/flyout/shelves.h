#pragma once
#include "engine/ui/layout/groups.h"

namespace Bank {

// The bank's sections below each other, in a scroll view. They load, grow and vanish at their own times: once the
// player has scrolled to one, the others make room around it.
class Shelves : public Engine::VerticalGroup {
    Q_OBJECT
    QML_ELEMENT

public:
    using VerticalGroup::VerticalGroup;
    void layoutChildren() override;

private:
    Engine::Behaviour* lookedAt() const;

    std::vector<Engine::Behaviour*> placed;  // by the last layout; only compared
};

}  // namespace Bank
