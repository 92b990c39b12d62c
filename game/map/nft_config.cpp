/*
 * Keeps the one table of marker names that the whole process shares, next to the fixed lists of
 * categories. SetMarkers builds a complete new table and publishes it in a single step, so a
 * follower of Markers() does not see a half-filled one.
 */
#include "game/map/nft_config.h"

namespace Game {
namespace {

// Being local to the function, the table is created at the first call, so code that runs during
// static initialisation can use it too.
Engine::Replay<QHash<QString, QString>>& markers()
{
    static Engine::Replay<QHash<QString, QString>> all;
    return all;
}

}  // namespace

const QStringList NFTConfig::CATEGORIES_POIs{QStringLiteral("category.nftTouristAttraction"),
                                             QStringLiteral("category.nftHistoricSite"),
                                             QStringLiteral("category.nftTrainStation"),
                                             QStringLiteral("category.nftAirport"),
                                             QStringLiteral("category.nftHq"),
                                             QStringLiteral("category.nftFamousBuilding"),
                                             QStringLiteral("category.nftParliament")};

const QStringList NFTConfig::CATEGORIES_AREAs{QStringLiteral("category.nftAreaCity"),
                                              QStringLiteral("category.nftAreaCountry")};

const Engine::Replay<QHash<QString, QString>>& NFTConfig::Markers() { return markers(); }

void NFTConfig::SetMarkers(const QList<NFT::Venue>& records)
{
    QHash<QString, QString> names;
    for (const NFT::Venue& record : records) {
        // insert() would overwrite, so this check is what lets the first record win: "a" and then
        // "b" for one id leaves "a".
        if (!names.contains(record.VenueID))
            names.insert(record.VenueID, record.Marker);
    }
    // An empty list publishes an empty table, which drops the former names.
    markers().publish(names);
}

}  // namespace Game
