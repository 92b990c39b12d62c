#include "game/bank/in_app_purchase_listener.h"

#include "core/session/game_session.h"
#include "engine/text/logging.h"

namespace Services {

InAppPurchaseListener* InAppPurchaseListener::Instance()
{
    return GameSession::Game ? GameSession::Game->findService<InAppPurchaseListener>() : nullptr;
}

bool InAppPurchaseListener::IsInitialized() { return Instance() && Instance()->state == State::Ready; }

bool InAppPurchaseListener::IsInitializing() { return Instance() && Instance()->state == State::Preparing; }

void InAppPurchaseListener::reportMissing(const QString& type)
{
    Engine::Log::error(QStringLiteral("Service: {0} was not defined in {1} list"), type, "IapServices");
}

}  // namespace Services
