/*
 * Finds and adds players, and takes changes to the game's data from outside. set and restore read
 * JSON into a separate GameData, check it and only then put it in place, so a failed one leaves
 * the game as it was. Paths that begin with "balance" do not touch GameData: they are kept in a
 * list of their own, and changed lays them over a configuration that it is given. The lookups of a
 * player hand out pointers into his lists, null when nothing fits.
 */
#include "sandbox/state/game_state.h"

#include "sandbox/http/json_building.h"

#include <QRandomGenerator>

namespace Sandbox {
namespace {

// `parent` with the value at the path replaced; nothing when a list on the way is shorter.
std::optional<Json> replaced(Json parent, const QStringList& path, const Json& value)
{
    if (path.isEmpty())
        return value;
    if (parent.isList()) {
        bool isNumber = false;
        const int index = path.first().toInt(&isNumber);
        QList<Json> elements = parent.elements();
        // An index equal to the size adds an element: a list of three takes 3 but refuses 4.
        if (!isNumber || index < 0 || index > elements.size())
            return {};
        // Gives the step below an element to work on; it is then replaced like the others.
        if (index == elements.size())
            elements.append(Json());
        const auto element = replaced(elements.at(index), path.mid(1), value);
        if (!element)
            return {};
        elements[index] = *element;
        return Json::list(elements);
    }
    // A missing member is made on the way, so a misspelt name does not fail here; set finds it
    // with exists.
    const auto member = replaced(parent[path.first()], path.mid(1), value);
    if (!member)
        return {};
    if (!parent.isRecord())
        parent = Json::record();
    parent.set(path.first(), *member);
    return parent;
}

bool exists(const Json& value, const QStringList& path)
{
    if (path.isEmpty())
        return true;
    if (value.isList())
        return exists(value.elements().value(path.first().toInt()), path.mid(1));
    const Json* member = value.find(path.first());
    return member && exists(*member, path.mid(1));
}

// Everything may rely on the venues of holdings, auctions and offers being there.
bool namesOnlyVenues(const GameData& data, const Venues& venues)
{
    const auto isKnown = [&](const auto& one) { return venues.venue(one.venueId).has_value(); };
    return std::ranges::all_of(data.players,
                               [&](const auto& entry) { return std::ranges::all_of(entry.second.holdings, isKnown); })
           && std::ranges::all_of(data.auctions, isKnown) && std::ranges::all_of(data.offers, isKnown);
}

}  // namespace

Holding* Player::holding(const QString& venueId)
{
    const auto found = std::ranges::find(holdings, venueId, &Holding::venueId);
    // Points into holdings, so adding or removing a holding can leave it dangling.
    return found == holdings.end() ? nullptr : &*found;
}

qint64 Player::sharesOf(const QString& venueId) const
{
    const Holding* found = holding(venueId);
    return found ? found->shares : 0;
}

Card* Player::card(const QString& id, const QString& kind)
{
    const auto found =
        std::ranges::find_if(cards, [&](const Card& card) { return card.id == id && card.kind == kind; });
    return found == cards.end() ? nullptr : &*found;
}

QString randomId()
{
    auto* random = QRandomGenerator::system();
    // Two 64-bit numbers of 16 hex digits each, padded with zeros, so an id has 32 characters
    // whatever the numbers are.
    return QString("%1%2").arg(random->generate64(), 16, 16, QChar('0')).arg(random->generate64(), 16, 16, QChar('0'));
}

Player& GameState::addPlayer()
{
    const QString id = randomId();
    Player& player = players[id];
    player.id = id;
    // The new player is in the map already and counts, so the first one is Guest 1001.
    player.name = QString("Guest %1").arg(1000 + players.size());
    player.avatarId = "fox";
    player.joined = player.rentCollected = now;
    player.balance = {.cash = 150'000, .coins = 120, .influence = 60, .contract1 = 3, .contract2 = 1};
    for (const char* skill : {"Accountant", "Zantho", "Lawyer", "Auctioner", "Speculator", "Tarvenor", "Innovator"})
        player.skills[skill] = 0;
    const DateTime expiry = now + TimeSpan::fromDays(7);
    player.cards = {{.id = randomId(), .kind = "travel", .usesLeft = 2, .expiresAt = expiry},
                    {.id = randomId(), .kind = "upgrade", .usesLeft = 1, .expiresAt = expiry},
                    {.id = randomId(), .kind = "printing", .usesLeft = 1, .shares = 50, .expiresAt = expiry}};
    return player;
}

QString GameState::signIn(const QString& playerId)
{
    const QString token = randomId() + randomId();
    tokens.insert(token, playerId);
    // There is one for the whole state: the last to sign in is the one whom set means by "player".
    // Earlier tokens are kept.
    currentPlayer = playerId;
    return token;
}

// Gives an empty text on success, otherwise what went wrong.
QString GameState::set(const QString& path, const QByteArray& json)
{
    QStringList names = path.split('/', Qt::SkipEmptyParts);
    if (names.isEmpty() || json.isEmpty())
        return "'set' needs a path and a value";
    if (names.first() == "player") {
        if (currentPlayer.isEmpty())
            return "no player has signed in yet";
        // "player/name" becomes "players/ID/name", which is the way through GameData.
        names = QStringList{"players", currentPlayer} + names.mid(1);
    }
    const auto value = Engine::readJson<Json>(json);
    if (value.error)
        return "the value is no JSON: " + value.error->toString();
    if (names.first() == "balance") {
        const QString way = names.mid(1).join('/');
        balance.remove(way);  // later changes are laid over earlier ones
        balance.insert(way, value.value.value_or(Json()));
        return {};
    }
    const auto changed = replaced(toJson<GameData>(*this), names, value.value.value_or(Json()));
    if (!changed)
        return "no such value: " + path;
    // Reading the changed JSON back as GameData finds values of the wrong type before they reach
    // the game.
    const auto data = Engine::readJson<GameData>(Engine::writeJson(*changed));
    if (!data.value)
        return "the value does not fit: " + data.error->toString();
    // What no record knows is gone after the way through them.
    if (!exists(toJson(*data.value), names))
        return "no such value: " + path;
    // The reckoning of rent and levels takes the venue of a holding without asking whether it is
    // there.
    if (!namesOnlyVenues(*data.value, venues))
        return "there is no such venue";
    // Assigns the GameData part alone; what GameState adds to it stays.
    static_cast<GameData&>(*this) = *data.value;
    return {};
}

Json GameState::changed(Json configuration) const
{
    // Goes in the order in which they were set, so "a" and then "a/b" both take effect, while an
    // "a" set later covers "a/b".
    for (const auto& [path, value] : balance) {
        const QStringList names = path.split('/', Qt::SkipEmptyParts);
        if (exists(configuration, names))
            configuration = replaced(configuration, names, value).value_or(configuration);
        else
            qWarning("The sandbox's configuration has no %s", qPrintable(path));
    }
    return configuration;
}

QByteArray GameState::save() const { return Engine::writeJson<GameData>(*this, Engine::JsonStyle::Indented); }

bool GameState::restore(const QByteArray& text)
{
    auto data = Engine::readJson<GameData>(text);
    // Venues are checked as in set, and a text that fails changes nothing.
    if (!data.value || !namesOnlyVenues(*data.value, venues))
        return false;
    static_cast<GameData&>(*this) = std::move(*data.value);
    return true;
}

}  // namespace Sandbox
