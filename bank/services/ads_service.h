#pragma once
#include "engine/reactive/subscription.h"
#include "game/bank/ads_service.h"

#include <QMap>
#include <optional>

namespace Bank {

struct InterstitialAdsConfig {
    bool InterstitialEnabled = false;
    qint64 InterstitialMinSession = 0;
    qint64 InterstitialMinLevel = 0;
    qint64 InterstitialMaxRvSession = 0;  // a player who has watched so many videos is left in peace
    qint64 InterstitialPacing = 0;        // seconds between two
    qint64 InterstitialSessionCap = 0;
    QMap<QString, bool> Placement;  // by name, whether it is enabled
};

class AdsService : public Game::IAdsService, public Engine::Owner {
public:
    static constexpr QLatin1String SESSION_COUNT{"session_count"};
    static constexpr double TICK_INTERVAL = 1;          // seconds
    static constexpr qint64 SESSION_COUNTED_TIME = 15;  // ticks after which a launch counts as a session

    void HookIntoEvents(Core::ServiceRegistry&) override;
    void ShowIntersitial(const QString& placement, int userLevel) override;

private:
    // Whether an advert was asked for.
    bool showIntersitialConditions(const QString& placementName, int userLevel);
    void rewardedVideoDuringSessionWatched() { ++rewardedWatched; }
    void countInterstitial();

    std::optional<InterstitialAdsConfig> intersitialAdsConfig;
    int sessionCount = 0;
    int rewardedWatched = 0;
    int intersitialWatched = 0;
    Engine::Slot sessionClock;
    Engine::Slot cooldown;  // runs through the pause after an advert
};

}  // namespace Bank
