#pragma once
#include <QString>

#include <optional>

namespace Game {

// What the icon of a venue shows.
struct VenueIconPayload {
    enum class Decoration { None = 0, Paperwork = 1, Levelup = 2, Trend = 3 };
    struct SkippableElements {
        enum : int { None = 0, Collection = 1, Category = 2, Stars = 4, Level = 8, TopLeft = 16, NoSharesLabel = 32 };
    };

    QString CollectionID;
    QString CategoryNameID;
    qint64 Level = 0;
    std::optional<qint32> Valuation;
    qint64 Shares = 0;
    Decoration TopLeft = Decoration::None;
    int SkipElements = SkippableElements::None;

    bool Shows(int elements) const { return !(SkipElements & elements); }
};

struct PremiumVenueIconPayload {
    // The frame has no bit of its own: it goes with the collection, and with the category.
    struct SkippableElements {
        enum : int { None = 0, Collection = 1, Category = 2, Frame = 3, NoSharesLabel = 32 };
    };

    QString CollectionID;
    QString CategoryNameID;
    QString AreaMarkerName;
    std::optional<qint32> Tier;
    bool IsArea = false;
    qint64 Shares = 0;  // that are still for sale
    int SkipElements = SkippableElements::None;

    bool Shows(int elements) const { return !(SkipElements & elements); }
};

// An icon can be set up any number of times; nothing of the venue before stays.
class IVenueIcon {
public:
    virtual ~IVenueIcon() = default;
    virtual void Setup(const VenueIconPayload& payload) = 0;
};

class IPremiumVenueIcon {
public:
    virtual ~IPremiumVenueIcon() = default;
    virtual void Setup(const PremiumVenueIconPayload& payload) = 0;
};

}  // namespace Game
