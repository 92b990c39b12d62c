#pragma once
#include "game/navigation/payload.h"
#include "game/property/shares_data.h"

#include <QString>

#include <functional>
#include <optional>

namespace Game {

// What every certificate of ownership says. Open each popup with its own kind below.
struct CertificatePayload : IPopupPayload {
    QString ID;
    QString Name;
    QString CollectionID;
    QString CategoryNameID;  // as the venue's icon takes it: "category.cafe"
    QString City;
    QString Country;
    std::optional<qint64> Level;
    std::optional<qint32> Valuation;  // stars
    OwnedSharesData Shares;
    std::optional<qint64> NewValuation;  // of the player's shares
};

// After a purchase.
struct PropertyCertificatePayload : CertificatePayload {
    QString CategoryName;  // a key, with "." for "_"
};

// After a lootbox gave shares of a premium venue.
struct PremiumCertificatePayload : CertificatePayload {
    qint32 NftTier = 0;
    QString CardUrl;  // may be empty
    bool ShowPortfolioButton = false;
    std::function<void()> OnCloseCallback;  // may be absent
};

// After a construction.
struct LevelCertificatePayload : CertificatePayload {};

}  // namespace Game
