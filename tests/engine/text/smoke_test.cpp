/*
 * Passes without checking anything, which shows that the test program starts.
 */
#include <gtest/gtest.h>
TEST(Smoke, Runs) { SUCCEED(); }
