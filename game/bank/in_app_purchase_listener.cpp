/*
 * Gives static access to the listener of the running game and to its state.
 */
#include "game/bank/in_app_purchase_listener.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"

namespace Game {

InAppPurchaseListener* InAppPurchaseListener::Instance()
{
    return Core::GameSession::Game ? Core::GameSession::Game->FindService<InAppPurchaseListener>() : nullptr;
}

// False also when there is no game or no listener, so false does not imply that preparation is
// under way: IsInitializing() tells that apart.
bool InAppPurchaseListener::IsInitialized() { return Instance() && Instance()->state == State::Ready; }

bool InAppPurchaseListener::IsInitializing() { return Instance() && Instance()->state == State::Preparing; }

void InAppPurchaseListener::reportMissing(const QString& type)
{
    Engine::Log::error("Service: {0} was not defined in {1} list", type, "IapServices");
}

}  // namespace Game
