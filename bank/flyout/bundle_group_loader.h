#pragma once
#include "engine/object/behaviour.h"
#include "engine/ui/motion/timeline.h"

namespace Bank {

// Stands in for what is loading: its children are a row of coins, along which one raised coin travels. Its layout is
// CoinRowLoader.
class BundleGroupLoader : public Engine::Behaviour {
    Q_OBJECT
    QML_ELEMENT

public:
    using Behaviour::Behaviour;

    void Play() { setActive(true); }
    void Stop() { setActive(false); }

protected:
    void onCreated() override;
    void onEnabled() override;
    void onDisabled() override;

private:
    static constexpr double Y_OFFSET = 18;
    static constexpr double DURATION = 1;  // seconds for the whole row

    Engine::Timeline coinsSequence;
};

}  // namespace Bank
