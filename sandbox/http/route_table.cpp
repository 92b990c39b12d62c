/*
 * Maps a request's method, host and path to the handler that answers it. The constructor enters
 * each known call with an empty handler, add() fills these in or appends further calls, and find()
 * picks the service by host and base path and then the most fixed matching pattern. Patterns and
 * paths are both cut by segments(), so they are compared part by part. A result distinguishes an
 * unknown host, an unknown call and a known call without a handler. Routes and matches point to
 * entries of the one static service list.
 */
#include "sandbox/http/route_table.h"

#include <QUrl>

namespace Sandbox {
namespace {

struct KnownCall {
    const char* service;
    const char* method;
    const char* pattern;
};

// Each service named here must also be in services(), or the assertion in add() fails as the table
// is built. Some services, such as STORE and TILES, have no row, so their calls exist only once
// add() has been called for them. The order of rows does not decide between a fixed part and a
// place; isMoreFixed() does.
constexpr KnownCall KNOWN_CALLS[] = {
    {"ACHIEVEMENT_URL", "GET", "/"},
    {"ACTIVITIES_URL", "GET", "/"},
    {"AGENT_V1_URL", "GET", "/cards/instant-travel"},
    {"AGENT_V1_URL", "POST", "/cards/instant-travel/{cardId}"},
    {"AGENT_V2_URL", "GET", "/"},
    {"AGENT_V2_URL", "GET", "/speed-up/advert/ad-reward-token"},
    {"AGENT_V2_URL", "POST", "/speed-up/advert/ad-reward-token/claim"},
    {"AGENT_V2_URL", "POST", "/speed-up/coin"},
    {"AGENT_V2_URL", "GET", "/speed-up/coin/cost"},
    {"AGENT_V2_URL", "POST", "/travel"},
    {"ANOUNCEMENT_URL", "GET", "/"},
    {"ASSET_BUNDLES_URL", "GET", "/mainfest.json"},
    {"ASSET_BUNDLES_URL", "GET", "/{platform}/{folder}/version.json"},
    {"ASSET_BUNDLES_URL", "GET", "/{platform}/{folder}/{bundle}"},
    {"AUTHENTICATION_SVC_URL", "POST", "/firebase/migrate"},
    {"AUTHENTICATION_SVC_URL", "POST", "/firebase/register"},
    {"AUTHENTICATION_SVC_URL", "POST", "/guest/register"},
    {"CATEGORY_TRENDS_URL", "GET", "/next/unlock"},
    {"CATEGORY_TRENDS_URL", "POST", "/next/unlock"},
    {"CATEGORY_TRENDS_URL", "GET", "/v2"},
    {"CATEGORY_TRENDS_URL", "GET", "/venues"},
    {"CHESTS_URL", "GET", "/multi"},
    {"CHESTS_URL", "POST", "/multi/{chestId}"},
    {"COLLECTION_URL", "GET", "/player/{playerId}"},
    {"CONFIGS_URL", "GET", "/"},
    {"CONTRACT_BUNDLES_URL", "GET", "/"},
    {"CONTRACT_BUNDLES_URL", "POST", "/{bundleId}/buy"},
    {"DOUBLE_RENT_URL", "GET", "/double-rent/ad-reward-token"},
    {"DOUBLE_RENT_URL", "POST", "/double-rent/ad-reward-token/claim"},
    {"LEADERBOARDS", "GET", "/qev/api/v1.0/player_position"},
    {"LOOTBOXES_URL", "GET", "/config"},
    {"LOOTBOXES_URL", "GET", "/promoted"},
    {"LOOTBOXES_URL", "GET", "/{venueId}"},
    {"MARKETPLACE_URL", "GET", "/"},
    {"MARKETPLACE_URL", "POST", "/"},
    {"MARKETPLACE_URL", "POST", "/{venueId}/{auctionId}/bid"},
    {"MARKETPLACE_URL", "GET", "/{venueId}/{auctionId}/bids"},
    {"NFT_URL", "GET", "/"},
    {"NFT_URL", "GET", "/{venueId}"},
    {"OFFERS_URL", "GET", "/"},
    {"OFFERS_URL", "GET", "/config"},
    {"OFFERS_URL", "POST", "/make"},
    {"OFFERS_URL", "POST", "/{offerId}/accept"},
    {"OFFERS_URL", "POST", "/{offerId}/counter"},
    {"OFFERS_URL", "POST", "/{offerId}/reject"},
    {"PAPERWORK_URL", "GET", "/"},
    {"PERSONALIZED_OFFERS_URL", "GET", "/nomination"},
    {"PLAYER_URL", "GET", "/"},
    {"PLAYER_URL", "POST", "/boost"},
    {"PLAYER_URL", "GET", "/player/{playerId}/skills"},
    {"PLAYER_URL", "GET", "/profile/completed"},
    {"PLAYER_URL", "PUT", "/profile/completed"},
    {"PLAYER_URL", "GET", "/profile/update/cost"},
    {"PLAYER_URL", "POST", "/profile/update"},
    {"PLAYER_URL", "GET", "/profile/{playerId}"},
    {"PLAYER_URL", "POST", "/refill"},
    {"PLAYER_URL", "GET", "/skills"},
    {"PLAYER_URL", "POST", "/skills/buy"},
    {"PLAYER_URL", "GET", "/v2/profile/update/cost"},
    {"PLAYER_URL", "POST", "/validate/bad-words"},
    {"PORTFOLIO_URL", "GET", "/"},
    {"PORTFOLIO_URL", "POST", "/buy"},
    {"PORTFOLIO_URL", "GET", "/config"},
    {"PORTFOLIO_URL", "GET", "/daily-rent-estimations"},
    {"PORTFOLIO_URL", "GET", "/owned"},
    {"PORTFOLIO_URL", "POST", "/player/property/{venueId}/completePaperwork"},
    {"PORTFOLIO_URL", "POST", "/player/property/{venueId}/level-up"},
    {"PORTFOLIO_URL", "PUT", "/player/property/{venueId}/level-up/finish"},
    {"PORTFOLIO_URL", "POST", "/player/property/{venueId}/upgrade/{upgradeId}/buy"},
    {"PORTFOLIO_URL", "GET", "/player/{playerId}"},
    {"PORTFOLIO_URL", "GET", "/property/state/view"},
    {"PORTFOLIO_URL", "GET", "/property/states/view"},
    {"PORTFOLIO_URL", "GET", "/property/valuation-level"},
    {"PORTFOLIO_URL", "GET", "/property/{venueId}/card"},
    {"PORTFOLIO_URL", "POST", "/sell"},
    {"PORTFOLIO_URL", "GET", "/{venueId}/details"},
    {"PORTFOLIO_URL", "GET", "/{venueId}/shareholders"},
    {"PORTFOLIO_URL", "GET", "/{venueId}/shareholders/tiers"},
    {"PROFIT_URL", "GET", "/cash-recovery"},
    {"PROFIT_URL", "POST", "/cash-recovery"},
    {"PROFIT_URL", "GET", "/daily-estimations-detailed/{venueId}"},
    {"PROFIT_URL", "GET", "/property/{venueId}/buy-estimation"},
    {"PROFIT_URL", "GET", "/rent"},
    {"PROFIT_URL", "POST", "/rent"},
    {"PROFIT_URL", "GET", "/rent-extensions"},
    {"PROFIT_URL", "GET", "/{playerId}/collection-date"},
    {"PROPERTY_LEVEL_URL", "GET", "/{venueId}"},
    {"PUSH_NOTIFICATION_URL", "POST", "/register"},
    {"PUSH_NOTIFICATION_URL", "DELETE", "/unregister"},
    {"QUESTS_CHALLENGES_URL", "PUT", "/claim/challenge-checkpoint"},
    {"QUESTS_CHALLENGES_URL", "PUT", "/claim/task"},
    {"QUESTS_CHALLENGES_URL", "GET", "/summary"},
    {"QUESTS_URL", "GET", "/beginner"},
    {"QUESTS_URL", "POST", "/beginner"},
    {"REFERRAL_URL", "PUT", "/link/open"},
    {"REWARDS_URL", "POST", "/double-chest/{chestId}/double"},
    {"REWARDS_URL", "GET", "/free-boost"},
    {"REWARDS_URL", "POST", "/free-boost/claim"},
    {"REWARDS_URL", "GET", "/free-coins"},
    {"REWARDS_URL", "GET", "/free-coins/ad-reward-token"},
    {"REWARDS_URL", "POST", "/free-coins/ad-reward-token/claim"},
    {"REWARDS_URL", "GET", "/free-influence"},
    {"REWARDS_URL", "GET", "/free-influence/ad-reward-token"},
    {"REWARDS_URL", "POST", "/free-influence/ad-reward-token/claim"},
    {"REWARDS_URL", "GET", "/levelup"},
    {"REWARDS_URL", "POST", "/levelup/claim"},
    {"REWARDS_URL", "POST", "/levelup/double"},
    {"REWARDS_URL", "GET", "/paperwork/{venueId}"},
    {"REWARDS_URL", "POST", "/paperwork/{venueId}/duration"},
    {"REWARDS_URL", "POST", "/paperwork/{venueId}/percentage"},
    {"REWARDS_URL", "GET", "/property-levelup/{venueId}"},
    {"REWARDS_URL", "POST", "/property-levelup/{venueId}/duration"},
    {"REWARDS_URL", "POST", "/property-levelup/{venueId}/percentage"},
    {"SHARES_URL", "GET", "/cards/printing"},
    {"SHARES_URL", "POST", "/cards/printing/{cardId}/venue/{venueId}"},
    {"SHARES_URL", "GET", "/ondemand/{venueId}"},
    {"SHARES_URL", "POST", "/ondemand/{venueId}/print"},
    {"STARTER_PACK_URL", "GET", "/config"},
    {"STARTER_PACK_URL", "GET", "/player-state"},
    {"STOCK_EXCHANGE_URL", "GET", "/broker/is-busy/{sell}/{buy}"},
    {"STOCK_EXCHANGE_URL", "PUT", "/broker/{sell}/{buy}"},
    {"STOCK_EXCHANGE_URL", "GET", "/paperwork/speed-up/{sell}/{buy}"},
    {"STOCK_EXCHANGE_URL", "PUT", "/paperwork/speed-up/{sell}/{buy}"},
    {"STOCK_EXCHANGE_URL", "GET", "/paperwork/{sell}/{buy}"},
    {"STOCK_EXCHANGE_URL", "GET", "/price-graph/{sell}/{buy}/sell"},
    {"TIME_URL", "GET", "/now"},
    {"TRANSLATIONS_URL", "GET", "/languages"},
    {"TRANSLATIONS_URL", "GET", "/translation-file/{language}"},
    {"UPGRADES_URL", "GET", "/cards/free-upgrade"},
    {"UPGRADES_URL", "POST", "/cards/free-upgrade/{cardId}"},
    {"VENUES_URL", "GET", "/"},
    {"VENUES_URL", "GET", "/nearby"},
};

// An address without a path and one that ends in a slash arrive alike.
QStringList segments(const QString& path) { return (path.isEmpty() ? QStringLiteral("/") : path).mid(1).split('/'); }

// Only the opening brace is checked, so a place has to fill its whole part: "{venueId}" is one,
// while "v{venueId}" would be compared as fixed text.
bool isPlace(const QString& part) { return part.startsWith('{'); }

// A place accepts any text, even none: "/" is cut into one empty part and so fits "/{venueId}" as
// well as "/". Parts are still percent-encoded here, and a trailing slash counts, as "/rent/" has
// two parts and "/rent" has one.
bool matches(const QStringList& pattern, const QStringList& parts)
{
    if (pattern.size() != parts.size())
        return false;
    for (qsizetype i = 0; i < parts.size(); ++i) {
        if (!isPlace(pattern[i]) && pattern[i] != parts[i])
            return false;
    }
    return true;
}

// Whether `a` has a fixed part where `b` first has a place.
bool isMoreFixed(const QStringList& a, const QStringList& b)
{
    // Both patterns have matched the same path, so they have equally many parts and b[i] is in
    // range.
    for (qsizetype i = 0; i < a.size(); ++i) {
        // The leftmost difference decides. For "/profile/completed" against "/profile/{playerId}"
        // the first parts are both fixed; at the second only `b` has a place, so `a` wins.
        if (isPlace(a[i]) != isPlace(b[i]))
            return isPlace(b[i]);
    }
    // Same layout of fixed parts and places: neither is preferred, and find() keeps the route it
    // met first.
    return false;
}

}  // namespace

const std::vector<Service>& services()
{
    // Order matters where services share a host, since find() tries them from the top. "agent"
    // with "/v2" stands before "agent" with an empty base path, which would fit any path on that
    // host. The list is never changed after it is built, so pointers to its entries stay valid and
    // can be compared for identity.
    static const std::vector<Service> list = {
        {"TERMS_OF_SERVICE_URL", "legal", "/legal/terms.html", true},
        {"PRIVACY_POLICY_OF_SERVICE_URL", "legal", "/legal/privacypolicy.html", true},
        {"ACTIVITIES_URL", "activities", ""},
        {"AUTHENTICATION_SVC_URL", "authentication", "", true},
        {"VENUES_URL", "venues", ""},
        {"TRANSLATIONS_URL", "translations", "", true},
        {"PLAYER_URL", "player", ""},
        {"ANOUNCEMENT_URL", "announcements", "", true},
        {"PORTFOLIO_URL", "portfolio", ""},
        {"PROFIT_URL", "profit", ""},
        {"ACHIEVEMENT_URL", "achievements", ""},
        {"COLLECTION_URL", "collections", ""},
        {"CONFIGS_URL", "configs", "", true},
        {"LEADERBOARDS", "leaderboards", ""},
        {"MARKETPLACE_URL", "marketplace", ""},
        {"CATEGORY_TRENDS_URL", "trends", ""},
        {"MARKERS_URL", "marker-assets", "", true},
        {"OFFERS_URL", "offers", ""},
        {"PUSH_NOTIFICATION_URL", "notifications", ""},
        {"DOUBLE_RENT_URL", "rewards", ""},
        {"REWARDS_URL", "rewards", ""},
        {"STARTER_PACK_URL", "starter-packs", ""},
        {"CHESTS_URL", "chests", ""},
        {"AGENT_V2_URL", "agent", "/v2"},
        {"AGENT_V1_URL", "agent", ""},
        {"REFERRAL_URL", "referral", ""},
        {"STOCK_EXCHANGE_URL", "stock-exchange", ""},
        {"ASSET_BUNDLES_URL", "assets", "/tarvenor-go/assetbundles", true},
        {"CONTRACT_BUNDLES_URL", "contract-bundles", ""},
        {"PROPERTY_LEVEL_URL", "property-level", ""},
        {"SHARES_URL", "shares", ""},
        {"UPGRADES_URL", "upgrades", ""},
        {"TIME_URL", "time", "", true},
        {"PAPERWORK_URL", "paperwork", ""},
        {"QUESTS_URL", "quests", "/v2"},
        {"PERSONALIZED_OFFERS_URL", "personalized-offers", ""},
        {"NFT_URL", "premium-venues", ""},
        {"LOOTBOXES_URL", "lootboxes", ""},
        {"QUESTS_CHALLENGES_URL", "challenges", ""},
        // Beside the backend: what a store tells it, pictures, and the map.
        {"STORE", "store", ""},
        {"PICTURES", "pictures", "", true, true},
        {"TILES", "tiles", "", true, true},
    };
    return list;
}

// Compares the name exactly, including case, and gives null for an unknown one.
const Service* findService(const QString& name)
{
    for (const Service& service : services()) {
        if (name == QLatin1String(service.name))
            return &service;
    }
    return nullptr;
}

RouteTable::RouteTable()
{
    // The empty handler marks a call as known but not built; unbuilt() lists these, and find()
    // still returns their route.
    for (const KnownCall& call : KNOWN_CALLS)
        add(call.method, call.service, call.pattern, {});
}

// Adding the same call again replaces its handler. The names of places count as part of the
// pattern: "/{id}" does not replace "/{venueId}" but becomes a second route, and because both fit
// the same paths, find() goes on choosing the earlier one.
void RouteTable::add(const QByteArray& method, const QString& service, const QString& pattern, Handler handler)
{
    const Service* owner = findService(service);
    // The service must be one of services(), as unbuilt() later reads its name through this
    // pointer.
    Q_ASSERT_X(owner, "RouteTable::add", qPrintable(service));
    const QStringList parts = segments(pattern);
    for (Route& route : m_routes) {
        if (route.service == owner && route.method == method && route.pattern == parts) {
            route.handler = std::move(handler);
            return;
        }
    }
    // May move the stored routes, so a Match obtained earlier must not be used after a new call is
    // added.
    m_routes.push_back({owner, method, parts, std::move(handler)});
}

// Expects the host in lower case and without its port, and the path without its query and still
// encoded. The Match points into this table and must not outlive it.
RouteTable::Match RouteTable::find(const QByteArray& method, const QByteArray& host, const QString& path) const
{
    Match best;
    for (const Service& service : services()) {
        // An empty base path fits any path, so for most services the host alone decides here.
        if (host != QByteArray(service.host) + ".localhost" || !path.startsWith(QLatin1String(service.basePath)))
            continue;
        const QString below = path.mid(qstrlen(service.basePath));
        // The base path has to end at a part boundary: with "/v2", the path "/v2/travel" leaves
        // "/travel" and is accepted, while "/v2x" leaves "x" and is not.
        if (!below.isEmpty() && !below.startsWith('/'))
            continue;
        // Remembers the first service that fits even if it has no such call, so that the caller
        // can tell a wrong path from a wrong host.
        if (!best.service) {
            best.service = &service;
            best.path = below;
        }
        const QStringList parts = segments(below);
        for (const Route& route : m_routes) {
            if (route.service != &service || route.method != method || !matches(route.pattern, parts))
                continue;
            // A later match replaces the current one only if it is strictly more fixed, so GET
            // "/profile/completed" reaches its own route and not "/profile/{playerId}".
            if (best.route && !isMoreFixed(route.pattern, best.route->pattern))
                continue;
            // Sets service and path anew, because the service remembered above may be another one
            // on the same host. GET "/free-coins" on "rewards" first notes DOUBLE_RENT_URL, finds
            // no call there, and ends with REWARDS_URL.
            best = {&service, below, &route, {}};
        }
        // Two services may share a host; the first with such a call answers.
        if (best.route)
            break;
    }
    if (best.route) {
        // Cuts the same path that matched, so parts and pattern have equal length and the index is
        // valid for both.
        const QStringList parts = segments(best.path);
        for (qsizetype i = 0; i < parts.size(); ++i) {
            // Drops the braces for the key: "{venueId}" has 9 characters, and 7 from index 1 give
            // "venueId". Decoding comes only after the path is cut, so an encoded slash (%2F)
            // stays inside its value and does not start a new part.
            if (const QString& part = best.route->pattern[i]; isPlace(part))
                best.places[part.mid(1, part.size() - 2)] = QUrl::fromPercentEncoding(parts[i].toUtf8());
        }
    }
    return best;
}

// Gives one line for each call without a handler, such as "GET PROFIT_URL /rent". The slash is
// written in the format because segments() removed the leading one; the pattern "/" is one empty
// part and so comes out as "/" again.
QStringList RouteTable::unbuilt() const
{
    QStringList list;
    for (const Route& route : m_routes) {
        if (!route.handler)
            list.append(QString("%1 %2 /%3").arg(route.method, route.service->name, route.pattern.join('/')));
    }
    return list;
}

}  // namespace Sandbox
