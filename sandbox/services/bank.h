#pragma once
#include "sandbox/services/services.h"

namespace Sandbox {

// Grants the personal offer that the product sells; none when it sells none.
std::optional<Answer> redeemPersonalOffer(const GameState& state, Player& player, const QString& productId);

}  // namespace Sandbox
