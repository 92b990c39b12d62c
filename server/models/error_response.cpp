/*
 * Turns a backend refusal into text for the player and for the log. TranslationKey looks the
 * subcode up in a constant table, while ToString and textOf put the raw fields into one line.
 * isRefusal tells a filled record from one that has neither a reason nor a subcode.
 */
#include "server/models/error_response.h"

namespace Server {
namespace {

struct KnownSubcode {
    const char* subcode;
    const char* key;
};

// Two subcodes may share a key, as the two ending in HAS_VENUE_UNDER_PAPERWORK do. A subcode
// should stand here once, because the lookup stops at the first match. Both columns are read as
// Latin-1.
constexpr KnownSubcode knownSubcodes[] = {
    {"UPGRADE_NOT_AVAILABLE_FOR_PURCHASE", "message_error_upgrade_not_available_for_purchase"},
    {"RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES", "message_error_venue_slots_full"},
    {"NO_BOOST_WITH_SPECIFIED_LENGTH", "message_error_no_boost_with_specified_length"},
    {"MARKETPLACE_CAPACITY_FULL", "message_error_marketplace_capacity_full"},
    {"PAPERWORK_ALREADY_FINISHED", "message_error_paperwork_already_finished"},
    {"NO_PAPERWORK_FOR_PLAYER_AND_VENUE", "message_error_no_paperwork_for_player_and_venue"},
    {"TRANSFERRING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "message_error_venue_in_paperwork"},
    {"RECEIVING_PLAYER_HAS_VENUE_UNDER_PAPERWORK", "message_error_venue_in_paperwork"},
    {"TOO_SOON_FOR_COLLECTION", "message_error_too_soon_for_collection"},
    {"VENUE_ALREADY_HAS_THIS_UPGRADE", "message_error_venue_already_has_this_upgrade"},
    {"BIDDING_FAILED_AMOUNT_TOO_LOW", "message_error_bidding_failed_amount_too_low"},
    {"BIDDING_FAILED_AUCTION_ENDED", "message_error_bidding_failed_auction_ended"},
    {"REQUEST_IS_MISSING_AUTHORIZED_HEADER", "message_error_auth"},
    {"ALREADY_BOOSTED", "message_error_already_boosted"},
    {"ACCOUNT_NOT_YET_INITIALIZED", "message_error_account_not_yet_initialized"},
    {"RECEIVING_PLAYER_CANNOT_HAVE_MORE_PAPERWORKS", "message_error_paperwork_slots_full"},
    {"NOT_ENOUGH_SHARES_ON_VENUE", "message_error_not_enough_shares_on_venue"},
    {"TRANSFERRING_PLAYER_CANNOT_BE_RECEIVER", "message_error_transferring_player_cannot_be_receiver"},
    {"NON_POSITIVE_AMOUNT_OF_SHARES", "message_error_non_positive_amount_of_shares"},
    {"NON_POSITIVE_AMOUNT_OF_COINS", "message_error_non_positive_amount_of_coins"},
    {"ILLEGAL_FINISH_REQUEST", "message_error_illegal_finish_request"},
    {"RECEIVING_PLAYER_HAS_RECEIVING_PLAYER_CANNOT_OWN_MORE_VENUES",
     "message_error_receiving_player_cannot_own_more_venues"},
    {"OPERATION_LOCKED", "message_error_operation_locked"},
};

}  // namespace

// Scans the table from the top and compares the whole subcode, case included: ALREADY_BOOSTED
// gives message_error_already_boosted, but already_boosted gives a null string.
QString ErrorResponse::TranslationKey() const
{
    for (const KnownSubcode& known : knownSubcodes) {
        if (Subcode == QLatin1StringView(known.subcode))
            return QString::fromLatin1(known.key);
    }
    return QString();
}

QString ErrorResponse::ToString() const
{
    // One arg call with three strings fills the markers in a single pass. With chained calls, a %2
    // inside the server's reason would be taken for a marker.
    return QStringLiteral("Reason: %1, Subcode: %2, Code: %3").arg(Reason, Subcode, QString::number(Code));
}

bool isRefusal(const std::optional<ErrorResponse>& error)
{
    // Code plays no part: a record with nothing but a code of 500 is no refusal. The optional is
    // tested first, since reading through an empty one is undefined.
    return error && !(error->Reason.isEmpty() && error->Subcode.isEmpty());
}

QString textOf(const std::optional<ErrorResponse>& error) { return error ? error->ToString() : QString(); }

}  // namespace Server
