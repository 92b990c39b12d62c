/*
 * Turns the banner list of the remote config into the banner to show, and carries out what a click
 * on it asks for. GetBanners converts the entries, drops those that isToBeShown refuses, raises
 * OnBannersUpdated with the rest and publishes the first as the current banner. The two Mark
 * methods store flags by banner UUID. isToBeShown reads these flags, so a mark takes effect at the
 * next GetBanners and does not change the current banner by itself.
 */
#include "bank/offers/banners_service.h"

#include "bank/common/messages.h"
#include "core/config/remote/remote_config_key.h"
#include "core/services/time_service.h"
#include "core/session/conversion.h"
#include "core/settings/settings_service.h"
#include "engine/device/outside.h"
#include "engine/device/platform.h"
#include "game/dashboard/dashboard_screen_payload.h"
#include "game/map/map_screen_payload.h"
#include "game/navigation/screen_identifiers.h"
#include "platform/analytics/analytics_logger.h"
#include "platform/remote/remote_json.h"
#include "platform/store/rate_app_flow.h"
#include "server/models/banners.h"
#include "ui/navigation/popup/notices.h"
#include "ui/navigation/screens_controller.h"
#include "ui/phone/support/support_desk.h"

namespace Bank {

using Platform::AnalyticsLogger;
using Game::DashboardBanner;
using Core::SettingsKey;

namespace {

// The UUID is part of the key, so a banner sent again under a new UUID counts as unseen.
struct InfoPopUpSettingsKey : SettingsKey {
    explicit InfoPopUpSettingsKey(const DashboardBanner& banner)
        : SettingsKey(QStringLiteral("info_popup_seen_") + banner.UUID, false)
    {
    }
};

// Kept apart from the seen flag, because a banner with a permanent bundle has to outlast being
// seen and end with the purchase.
struct InfoPopUpPurchasedSettingsKey : SettingsKey {
    explicit InfoPopUpPurchasedSettingsKey(const DashboardBanner& banner)
        : SettingsKey(QStringLiteral("info_popup_purchased_") + banner.UUID, false)
    {
    }
};

DashboardBanner ToDashboardBanner(const Server::RCBanner& sent)
{
    DashboardBanner banner{.UUID = sent.UUID,
                           .PromoBitmapUrl = sent.PromoBitmap,
                           .StartDateTime = Core::Conversion::inUtc(sent.StartDateTime),
                           .EndDateTime = Core::Conversion::inUtc(sent.EndDateTime),
                           .BannerImageUrl = sent.BannerImageUrl,
                           .BannerText = sent.BannerText,
                           .ButtonText = sent.ButtonText,
                           .Action = sent.Action,
                           .ActionParam = sent.ActionParam};
    // A bundle that does not say whether it is permanent counts as not permanent.
    if (const auto& bundle = sent.ActionBundleParam)
        banner.Bundle = {bundle->BundleId, bundle->UUID, bundle->Permanent.value_or(false)};
    return banner;
}

bool isToBeShown(const DashboardBanner& banner)
{
    const Engine::DateTime now = Core::TimeService::UtcNow();
    // A banner without either date is not shown. The start belongs to the period and the end does
    // not: from 10:00 to 12:00 it shows at 10:00 sharp, but no longer at 12:00 sharp.
    if (!banner.StartDateTime || !banner.EndDateTime || *banner.StartDateTime > now || *banner.EndDateTime <= now)
        return false;
    // askForRating does nothing on iOS, so the banner would lead nowhere there.
    if (banner.Action == QLatin1String("rateus")
        && (Engine::Platform::instance().isIos() || SettingsKey::RATE_US_RATED.GetValue(false)))
        return false;
    // For a permanent bundle the purchase flag alone decides; neither the seen flag nor HasBanner
    // is asked.
    if (banner.IsBundlePermanent())
        return !InfoPopUpPurchasedSettingsKey(banner).GetValue(false);
    return banner.HasBanner() && !InfoPopUpSettingsKey(banner).GetValue(false);
}

void openSupportRequest(const QString& tag)
{
    const Platform::SupportInterface* const desk = UI::readySupportDesk();
    if (!desk)
        return UI::showToastOfKey(QStringLiteral("error_fault_text"));
    UI::SupportService::Instance()->ResetTagsToDefault();
    desk->ShowNewTicket(tag);
}

void askForRating()
{
    // The rated flag is set from the callback handed to the flow, not by the click itself. Until
    // it is set, isToBeShown lets the banner through on Android.
    if (Engine::Platform::instance().isAndroid())
        Platform::RateAppFlow([] { SettingsKey::RATE_US_RATED.SetValue(true); }).RequestReviewFlow();
}

}  // namespace

void BannersService::GetBanners()
{
    QList<DashboardBanner> banners;
    using Sent = QList<Server::RCBanner>;
    // When the config cannot be read, OnBannersUpdated is not raised, but the current banner is
    // still cleared below.
    if (const auto sent = Platform::readRemoteJson<Sent>(Core::RemoteConfigKey::INFO_SPLASH_POPUP())) {
        std::ranges::transform(*sent, std::back_inserter(banners), ToDashboardBanner);
        banners.removeIf(std::not_fn(isToBeShown));
        // An exception that leaves the event is logged here, so that currentBanner is still
        // updated.
        try {
            OnBannersUpdated(banners);
        } catch (const std::exception& error) {
            Engine::Log::exception(error);
        }
    }
    // removeIf keeps the order, so the config's order decides which of the remaining banners is
    // shown.
    currentBanner.force(banners.isEmpty() ? std::nullopt : std::optional(banners.first()));
}

void BannersService::HandleClick(const DashboardBanner& banner)
{
    // An action that is not among these does nothing. ActionParam is read for two of them: as the
    // tag of the support ticket and as the address to open.
    const QString& action = banner.Action;
    if (action == QLatin1String("support")) {
        openSupportRequest(banner.ActionParam);
    } else if (action == QLatin1String("url")) {
        Engine::Outside::instance().open(banner.ActionParam);
    } else if (action == QLatin1String("agent")) {
        UI::ScreensController::Instance()->OpenScreen(
            Game::ScreenIdentifier::MapScreen,
            std::make_shared<Game::MapScreenPayload>(Game::MapContext::Buy, Game::FocusTarget::Agent));
    } else if (action == QLatin1String("invite")) {
        showReferralLink();
    } else if (action == QLatin1String("skills")) {
        using Game::SubScreenType;
        UI::ScreensController::Instance()->OpenScreen(
            Game::ScreenIdentifier::DashboardScreen,
            std::make_shared<Game::DashboardScreenPayload>(SubScreenType::SKILLS));
    } else if (action == QLatin1String("rateus")) {
        askForRating();
    }
}

void BannersService::MarkPopUpAsSeen(const DashboardBanner& banner)
{
    const InfoPopUpSettingsKey seen(banner);
    // Keeps the analytics event to one per banner UUID, however often the popup opens.
    if (seen.GetValue(false))
        return;
    seen.SetValue(true);
    AnalyticsLogger::LogEvent(AnalyticsLogger::Events::INFO_POPUP_TRIGGERED,
                              {{AnalyticsLogger::EventParams::UUID, banner.UUID}});
}

void BannersService::MarkPopUpAsPurchased(const DashboardBanner& banner)
{
    const InfoPopUpPurchasedSettingsKey purchased(banner);
    // As with the seen flag, a repeated call neither writes nor logs.
    if (purchased.GetValue(false))
        return;
    purchased.SetValue(true);
    // UUID is the bundle's here and the banner's goes under BANNER_UUID, whereas
    // INFO_POPUP_TRIGGERED sends the banner's as UUID. Without a bundle, both bundle fields are
    // sent empty.
    AnalyticsLogger::LogEvent(
        AnalyticsLogger::Events::INFO_POPUP_PURCHASE,
        {{AnalyticsLogger::EventParams::BUNDLE_ID, banner.Bundle ? banner.Bundle->ID : QStringLiteral("")},
         {AnalyticsLogger::EventParams::UUID, banner.Bundle ? banner.Bundle->UUID : QStringLiteral("")},
         {AnalyticsLogger::EventParams::BANNER_UUID, banner.UUID}});
}

}  // namespace Bank
