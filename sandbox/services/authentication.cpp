// Accounts: guests, and players with an identity provider's token.
#include "sandbox/services/services.h"

namespace Sandbox {
namespace {

Answer signedIn(GameState& state, const QString& playerId)
{
    return record({{"playerId", playerId}, {"token", state.signIn(playerId)}});
}

Answer noIdentity() { return refusal(400, "TOKEN_MISSING", "The request names no identity token"); }

}  // namespace

void addAuthentication(Backend& backend)
{
    // The handlers capture this reference and run long after this function has returned, so the
    // state must outlive the routes.
    GameState& state = backend.state;
    ServiceRoutes routes(backend, "AUTHENTICATION_SVC_URL");
    routes.post("/guest/register", [&state](const Call& call) -> Answer {
        if (call.queryValue("device").isEmpty())
            return refusal(400, "DEVICE_MISSING", "The request names no device");
        return signedIn(state, state.addPlayer().id);
    });
    routes.post("/firebase/register", [&state](const Call& call) -> Answer {
        const QString identity = call.queryValue("token");
        if (identity.isEmpty())
            return noIdentity();
        // The lookup makes an empty entry for a new identity, and the reference lets the new id be
        // written into it. A second call with the same identity finds that id and adds no player.
        QString& playerId = state.identities[identity];
        if (playerId.isEmpty()) {
            Player& player = state.addPlayer();
            player.isGuest = false;
            player.profileCompleted = state.newProfilesComplete;
            playerId = player.id;
        }
        return signedIn(state, playerId);
    });
    // The guest's account goes on under the identity, unless that already has one.
    routes.post("/firebase/migrate", [&state](const Call& call) -> Answer {
        const QString identity = call.queryValue("token"),
                      guestId = state.tokens.value(call.queryValue("anonymousToken"));
        if (identity.isEmpty())
            return noIdentity();
        if (guestId.isEmpty())
            return refusal(401, "REQUEST_IS_MISSING_AUTHORIZED_HEADER", "The guest's token is not valid");
        // Looked up only after both refusals, since the lookup itself makes an entry. If the
        // identity has a player already, the answer signs in that one and the guest's player is
        // left unchanged; otherwise the guest keeps the same id and stops being a guest.
        QString& playerId = state.identities[identity];
        if (playerId.isEmpty()) {
            playerId = guestId;
            state.players[guestId].isGuest = false;
            state.players[guestId].profileCompleted = state.newProfilesComplete;
        }
        return signedIn(state, playerId);
    });
}

}  // namespace Sandbox
