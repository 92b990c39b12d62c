#pragma once
#include "engine/text/date_time.h"

#include <QString>
#include <optional>

namespace Game {

struct DashboardBannerBundle {
    QString ID;  // the store's product
    QString UUID;
    bool IsPermanent = false;  // its banner stays until it is bought
};

// A short announcement: a banner on the dashboard, a picture for a popup, and what its button does.
struct DashboardBanner {
    QString UUID;
    QString PromoBitmapUrl;
    std::optional<Engine::DateTime> StartDateTime;  // UTC
    std::optional<Engine::DateTime> EndDateTime;    // UTC
    QString BannerImageUrl;
    QString BannerText;  // a key
    QString ButtonText;  // a key
    QString Action;
    QString ActionParam;
    std::optional<DashboardBannerBundle> Bundle;

    bool HasBanner() const { return !BannerImageUrl.trimmed().isEmpty() || !BannerText.trimmed().isEmpty(); }
    bool HasPopUp() const { return !PromoBitmapUrl.trimmed().isEmpty(); }
    bool HasAction() const { return !Action.trimmed().isEmpty(); }
    bool IsBundle() const { return Action == QLatin1String("bundle"); }
    bool IsBundlePermanent() const { return IsBundle() && Bundle && Bundle->IsPermanent; }
};

}  // namespace Game
