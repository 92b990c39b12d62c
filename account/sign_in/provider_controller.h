#pragma once
#include "engine/async/cancellation.h"
#include "engine/async/task.h"
#include "game/account/authentication_service.h"

#include <functional>
#include <optional>

namespace Account {

// The one entry to signing in. Stored credentials are used again; otherwise the asked provider, or a new guest, is
// registered, and the session has credentials and headers before SignIn() returns. Main thread only.
//
// One registration for one sign-in: while one runs, another call ends at once without a result. Every sign-in ends:
// with a success, with a failure to show, or without a result once its token was cancelled. So give it a token that
// leaving the screen cancels.
//
// A guest keeps his account under the identity. When the identity has one already, he is asked before it replaces his;
// and so is a guest whom the backend no longer knows, before he begins anew.
//
// An answer that comes after its sign-in was given up is not lost, unless somebody has signed in since: a guest's is
// there for his next sign-in, and a provider's signs the player in, which SignInEvents::Registered tells.
class ProviderController {
public:
    // A provider that has said nothing for so long, with the game in front, has failed.
    static constexpr int PROVIDER_PATIENCE_SECONDS = 30;
    static constexpr int GUEST_PATIENCE_SECONDS = 10;

    static void Initialize();
    static void Destroy();

    // Asks a guest whether he leaves his game: for that of the account, or for a new guest's.
    using LeavingQuestion = std::function<Engine::Task<bool>()>;

    static bool IsPlayerRegistered();
    static bool IsGuest();
    // Without a question a guest stays one, and then there is no result.
    static Engine::Task<std::optional<Game::UserInfoResponse>>
    SignIn(Engine::CancellationToken token, Core::SignInProvider provider, LeavingQuestion leavesGuest = {});
    // For the session, which ends the program after it.
    static void SignOut();
};

}  // namespace Account
