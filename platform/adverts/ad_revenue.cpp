/*
 * Reports what advert impressions earn to analytics and to attribution. LogImpression() logs the
 * impression and hands a known revenue to AddToThreshold(), which keeps a running sum in the
 * settings and logs it when it reaches a remote threshold. ReportToAttribution() is a separate
 * path that sends two events and leaves the sum alone.
 */
#include "platform/adverts/ad_revenue.h"

#include "core/config/remote/remote_config_key.h"
#include "core/settings/settings_service.h"
#include "engine/text/number_text.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/analytics/attribution_sdk.h"
#include "platform/remote/remote_config_handler.h"

namespace Platform {

using Core::SettingsKey;

namespace {

constexpr const char* MEDIATION_PLATFORM = "placeholder";

// Replaces a null text by one that is not null, so the names an impression lacks still go out as
// texts.
QString orEmpty(const QString& text) { return text.isNull() ? QStringLiteral("") : text; }

}  // namespace

void AdRevenue::LogImpression(const AdSdk::Impression& impression)
{
    // A missing revenue is logged as 0 and looks like a real zero here; only a known one is added
    // to the sum below.
    AnalyticsLogger::LogEvent(QStringLiteral("Ad_Impression_Revenue"),
                              {{QStringLiteral("revenue"), impression.Revenue.value_or(0)},
                               {QStringLiteral("currency"), QStringLiteral("USD")},
                               {QStringLiteral("ad_platform"), QString::fromLatin1(MEDIATION_PLATFORM)},
                               {QStringLiteral("ad_source"), orEmpty(impression.AdNetwork)},
                               {QStringLiteral("ad_unit_name"), orEmpty(impression.AdUnit)},
                               {QStringLiteral("ad_format"), orEmpty(impression.InstanceName)},
                               {QStringLiteral("value"), impression.LifetimeRevenue.value_or(0)}});
    if (impression.Revenue)
        AddToThreshold(float(*impression.Revenue));
}

void AdRevenue::AddToThreshold(float revenue)
{
    // Written as a negation so that NaN is turned away along with zero and negative amounts; once
    // added, NaN would spoil the stored sum for good.
    if (!(revenue > 0))
        return;
    bool isNumber = false;
    const float threshold = RemoteConfigHandler::Text(Core::RemoteConfigKey::TAICHI_THRESHOLD()).toFloat(&isNumber);
    // Without a numeric threshold the revenue is not collected either, and the stored sum stays as
    // it was.
    if (!isNumber)
        return;
    float sum = SettingsKey::TAICHI_CACHE.GetValue(0.0F) + revenue;
    // With a threshold of 0.5 and 0.4 stored, a revenue of 0.25 logs 0.65 and stores 0; the 0.15
    // above the threshold is not carried over.
    if (sum >= threshold) {
        AnalyticsLogger::LogEvent(
            QStringLiteral("ad_revenue_with_threshold"),
            {{QStringLiteral("value"), sum}, {QStringLiteral("currency"), QStringLiteral("USD")}});
        sum = 0;
    }
    SettingsKey::TAICHI_CACHE.SetValue(sum);
}

void AdRevenue::ReportToAttribution(const AdSdk::Impression& impression, const QString& placement)
{
    if (!impression.Revenue)
        return;
    const QString revenue = Engine::plainDecimal(*impression.Revenue);
    auto& attribution = AttributionSdk::Instance();
    Engine::OrderedMap<QString> report;
    report[QStringLiteral("monetizationNetwork")] = impression.AdNetwork;
    report[QStringLiteral("mediationNetwork")] = QString::fromLatin1(MEDIATION_PLATFORM);
    report[QStringLiteral("revenue")] = revenue;
    report[QStringLiteral("currency")] = QStringLiteral("USD");
    report[QStringLiteral("country")] = impression.Country;
    attribution.LogEvent(QStringLiteral("ad_revenue"), report);
    Engine::OrderedMap<QString> event;
    event[QStringLiteral("af_adrev_ad_type")] = placement;
    event[QStringLiteral("af_impression_revenue")] = revenue;
    event[QStringLiteral("af_ad_mediator")] = impression.AdNetwork;
    attribution.LogEvent(QStringLiteral("af_ad_impression"), event);
}

}  // namespace Platform
