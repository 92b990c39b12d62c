#pragma once
#include "engine/reactive/event.h"

#include <QString>

namespace Core {

enum class SignInProvider {
    GOOGLE_PLAY_GAMES = 0,
    FACEBOOK = 1,
    APPLE_SIGN_IN = 2,
    GOOGLE_SIGN_IN = 3,
    GAME_CENTER = 4,
    GUEST = 5
};

// A registration that the authentication service has completed.
struct SignInResultEventArgs {
    QString PlayerID;
    QString Token;
    SignInProvider Provider = SignInProvider::GUEST;
};

// What the sign-in raises and the session listens to; both know this and not each other.
struct SignInEvents {
    static Engine::Event<const SignInResultEventArgs&>& Registered();
    static Engine::Event<>& SignedOut();
};

}  // namespace Core
