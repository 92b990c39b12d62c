/*
 * Lets a typed command make a townsperson act towards the player who is signed in. The words name
 * the person, the deed and, if wanted, an amount. They are checked in that order, due events are
 * settled, and the deed is handed to the trading functions. What comes back is a text for whoever
 * typed the command, with problems starting with "error:".
 */
#include "sandbox/services/services.h"
#include "sandbox/state/people.h"

namespace Sandbox {

QString actAs(GameState& state, const QStringList& words)
{
    // A word that was left out becomes an empty string, which then fails the tests below instead
    // of reading past the list.
    const QString who = words.value(0), deed = words.value(1);
    const auto person = std::ranges::find_if(townspeople(), [&](const Person& one) {
        return one.id == who || one.name.section(' ', 0, 0).compare(who, Qt::CaseInsensitive) == 0;
    });
    if (person == townspeople().end() && who != "anybody")
        return "error: nobody in town is called '" + who + "'";
    if (!state.players.contains(state.currentPlayer))
        return "error: nobody has signed in";
    // Text that is no number converts to 0, so the test below refuses it together with real
    // amounts under 1. No third word means no amount, which is allowed.
    const std::optional<qint64> amount = words.size() > 2 ? std::optional(words[2].toLongLong()) : std::nullopt;
    if (amount && *amount < 1)
        return "error: the amount must be a number above 0";

    Player& player = state.players[state.currentPlayer];
    finishDue(state, player);
    // "anybody" leaves this empty. A bid needs a bidder and takes the first of the townspeople,
    // while the other deeds pass the empty id on.
    const QString personId = person == townspeople().end() ? QString() : person->id;
    if (deed == "bid")
        return bidAs(state, player, personId.isEmpty() ? townspeople().front().id : personId, amount);
    if (deed == "offer")
        return offerAs(state, player, personId, amount);
    if (deed == "accept" || deed == "reject" || deed == "counter")
        return answerAs(state, player, personId, deed, amount);
    return "error: a townsperson can bid, offer, accept, reject or counter";
}

}  // namespace Sandbox
