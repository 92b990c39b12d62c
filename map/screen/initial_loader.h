#pragma once
#include "engine/async/task.h"
#include "engine/object/behaviour.h"

namespace Map {

// Fetches, once, what the map's widgets show from the start: chest, trend, portfolio and cards. The services publish
// it.
class InitialLoader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Engine::Behaviour::Behaviour;

protected:
    void onCreated() override;

private:
    Engine::Task<> loadChest();
    Engine::Task<> loadTrend();
    Engine::Task<> loadPortfolio();

    Engine::CancellationSource loads{this};
};

}  // namespace Map
