/*
 * Cancels a source and checks that a token's state taken earlier by asOfNow() stays uncancelled.
 */
#include "engine/async/cancellation.h"

#include <gtest/gtest.h>

TEST(CancellationToken, TheStateOfNowHearsOfNothingLater)
{
    Engine::CancellationSource source;
    const auto before = source.token().asOfNow();
    source.cancel();
    EXPECT_FALSE(before.isCancelled());
    EXPECT_TRUE(source.token().asOfNow().isCancelled());
}
