#include "platform/phone_orders.h"

#include "engine/device/outside.h"
#include "engine/script/script_facts.h"
#include "platform/adverts/ad_mediation_service.h"
#include "platform/analytics/analytics_sdk.h"
#include "platform/links/app_links.h"
#include "platform/links/dynamic_link_sdk.h"
#include "platform/messages/push_sdk.h"
#include "platform/remote/remote_config_sdk.h"
#include "platform/store/store_sdk.h"
#include "platform/traces/performance_plugin.h"

namespace Platform {

namespace {

// Somebody must wait for the outcome, or the service does not report it.
QString showAdvert(const QStringList& words)
{
    if (words.size() != 1)
        return QStringLiteral("say the placement");
    const QString placement = words[0];
    if (!AdMediationService::CurrentPlacements().contains(placement)) {
        AdMediationService::OnRewardedAdStarted()[placement].add({[] {}});
        AdMediationService::OnRewardedAdReady()[placement].add({[](bool) {}});
        AdMediationService::AddCurrentPlacement(placement);
    }
    return AdMediationService::ShowRewardedVideo(placement, [] {}) ? QString() : QStringLiteral("no advert is ready");
}

Engine::ScriptFacts::Answer wasOpened(const QStringList& words)
{
    const QStringList& opened = Engine::Outside::instance().opened();
    return {opened.contains(words.value(0)), QStringLiteral("opened: ") + opened.join(u' ')};
}

}  // namespace

void addPhoneOrders()
{
    AnalyticsSdk::AddFacts();
    RemoteConfigSdk::AddOrders();
    PushSdk::AddOrders();
    StoreSdk::AddOrders();
    DynamicLinkSdk::AddOrders();
    AppLinks::AddFacts();
    PerformancePlugin::AddFacts();
    Engine::ScriptFacts::instance().addFact(QStringLiteral("opened"), &wasOpened);
    Engine::ScriptFacts::instance().addOrder(QStringLiteral("open advert"), &showAdvert);
}

}  // namespace Platform
