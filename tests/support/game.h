#pragma once
#include "startup/services.h"
#include "tests/support/signing_in.h"

namespace TestSupport {

// All services of the game against the sandbox, without screens (those: screens_test.h). Call signIn() first.
class GameTest : public SigningInTest {
protected:
    GameTest() { startWithSignIn(); }
    Game::ServiceList makeServices() const override { return Initializer::MakeServices(); }
};

}  // namespace TestSupport
