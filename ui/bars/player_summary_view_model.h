#pragma once
#include "engine/reactive/stream.h"
#include "engine/text/big_integer.h"
#include "game/navigation/view_model.h"

namespace Game {
struct PlayerSummary;
}

namespace UI {

// The player's money as the top bar shows it. All are 0 until the first summary.
class PlayerSummaryViewModel {
public:
    Engine::Property<Engine::BigInteger> Cash{Engine::BigInteger()};
    Engine::Property<qint64> Coins{0};
    Engine::Property<qint64> Influence{0};

    // Without a summary, or without its balance, nothing changes.
    void Update(const Game::PlayerSummary* summary);
};

class TopBarViewModel : public Game::ViewModel {
public:
    PlayerSummaryViewModel PlayerSummary;
};

}  // namespace UI
