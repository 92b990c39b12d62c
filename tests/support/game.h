#pragma once
#include "startup/services.h"
#include "tests/support/signing_in.h"

namespace TestSupport {

// All services of the game against the sandbox, without screens (those: screens_test.h). Call signIn() first.
class GameTest : public SigningInTest {
protected:
    GameTest() { startWithSignIn(); }
    Core::ServiceRegistry::ServiceList makeServices() const override { return Startup::makeServices(); }
};

}  // namespace TestSupport
