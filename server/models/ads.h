/*
 * Carries the settings for interstitial adverts: general limits and a list of placements with
 * pacing values of their own. Fields ties the members to snake_case names, which must stay as they
 * are for the values to be found.
 */
#pragma once
#include <QList>
#include <QString>

#include <optional>

namespace Server {

struct Placement {
    QString Name;
    bool InterstitialPurchasedEnabled = false;
    // These three can be unset, which is not the same as 0; the reader of the settings has to tell
    // the two apart.
    std::optional<qint64> InterstitialPurchasedPacingSec;
    std::optional<qint64> InterstitialPurchasedPacingNumber;
    std::optional<qint64> InterstitialPurchasedFirstAd;
    static void Fields(auto& model, auto& field)
    {
        field("name", model.Name);
        field("interstitial_purchased_enabled", model.InterstitialPurchasedEnabled);
        field("interstitial_purchased_pacing_sec", model.InterstitialPurchasedPacingSec);
        field("interstitial_purchased_pacing_number", model.InterstitialPurchasedPacingNumber);
        field("interstitial_purchased_first_ad", model.InterstitialPurchasedFirstAd);
    }
};

struct InterstitialAdsConfig {
    // Until the settings are filled in, interstitials are off and the numbers below are 0.
    bool InterstitialEnabled = false;
    qint64 InterstitialMinSession = 0;
    qint64 InterstitialMinLevel = 0;
    qint64 InterstitialMaxRvSession = 0;  // rewarded adverts after which none is shown
    qint64 InterstitialPacing = 0;        // seconds
    qint64 InterstitialHourCap = 0;
    qint64 InterstitialDailyCap = 0;
    qint64 InterstitialSessionCap = 0;
    // The type needs its namespace here because the member has the same name and would otherwise
    // clash with it inside the struct.
    std::optional<QList<Server::Placement>> Placement;
    static void Fields(auto& model, auto& field)
    {
        field("interstitial_enabled", model.InterstitialEnabled);
        field("interstitial_min_session", model.InterstitialMinSession);
        field("interstitial_min_level", model.InterstitialMinLevel);
        field("interstitial_max_rv_session", model.InterstitialMaxRvSession);
        field("interstitial_pacing", model.InterstitialPacing);
        field("interstitial_hour_cap", model.InterstitialHourCap);
        field("interstitial_daily_cap", model.InterstitialDailyCap);
        field("interstitial_session_cap", model.InterstitialSessionCap);
        field("placement", model.Placement);
    }
};

}  // namespace Server
