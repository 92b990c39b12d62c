#pragma once
#include <QtGlobal>
#include <variant>

namespace Game {

// A number of shares that belong to nobody in particular, such as those of an auction.
struct TotalSharesData {
    qint64 Shares = 0;
};

// Some of a venue's shares.
struct OwnedSharesData {
    qint64 OwnedShares = 0;
    qint64 Shares = 0;  // all that the venue has
};

using SharesDatum = std::variant<TotalSharesData, OwnedSharesData>;

// The number that the datum is about.
inline qint64 countOf(const SharesDatum& datum)
{
    const auto* const owned = std::get_if<OwnedSharesData>(&datum);
    return owned ? owned->OwnedShares : std::get<TotalSharesData>(datum).Shares;
}

}  // namespace Game
