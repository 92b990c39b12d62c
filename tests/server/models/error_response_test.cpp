/*
 * Checks that an error answer turns exact subcodes into translation keys, reads and writes its
 * members, and describes itself as text.
 */
#include "server/models/error_response.h"
#include "tests/server/models/wire_case.h"

using Server::ErrorResponse;
using namespace WireTest;

namespace {

TEST(ErrorResponse, KnownSubcodesHaveTextsForThePlayer)
{
    // Matching is exact, so lower case and a trailing space both miss; a null key means no text.
    const struct {
        const char* subcode;
        const char* key;
    } cases[] = {
        {"OPERATION_LOCKED", "message_error_operation_locked"},
        {"RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES", "message_error_venue_slots_full"},
        {"TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "message_error_venue_in_paperwork"},
        {"RECEIVING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "message_error_venue_in_paperwork"},
        {"operation_locked", nullptr},
        {"OPERATION_LOCKED ", nullptr},
        {"LINK_EXPIRED", nullptr},
        {"  ", nullptr},
        {"", nullptr},
    };
    for (const auto& [subcode, key] : cases) {
        ErrorResponse error;
        error.Subcode = subcode;
        EXPECT_EQ(error.TranslationKey(), QString(key)) << subcode;
        // A null QString equals an empty one, so the comparison above alone would let an empty key
        // pass.
        EXPECT_EQ(error.TranslationKey().isNull(), !key) << subcode;
    }
}

TEST(ErrorResponse, ReadsAndDescribesItself)
{
    // The unknown member is dropped and the absent subcode comes out as null.
    EXPECT_EQ(rewrite<ErrorResponse>(R"({"Reason":"no","code":7,"more":[]})"),
              R"({"reason":"no","subcode":null,"code":7})");
    const ErrorResponse error("100 %2");
    EXPECT_TRUE(error.TranslationKey().isNull());
    // With chained QString::arg calls the %2 in the reason would be replaced by the subcode.
    EXPECT_EQ(error.ToString(), "Reason: 100 %2, Subcode: , Code: 0");
}

}  // namespace
