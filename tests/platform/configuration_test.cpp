/*
 * Runs the shared asset check over the platform's configs, all read through one Configs object,
 * and then lets a venue config filled in by hand check itself.
 */
#include "platform/adverts/ad_mediation_config.h"
#include "platform/links/app_links_config.h"
#include "platform/links/packages_name_config.h"
#include "platform/messages/local_notification_config.h"
#include "platform/plugins/venue_service_config.h"
#include "platform/reports/user_reporting_service_config.h"
#include "platform/store/app_store_config.h"
#include "platform/support/support_config.h"
#include "platform/surveys/survey_config.h"
#include "tests/support/config_assets.h"
#include "tests/support/log.h"

namespace {

TEST(PhoneConfiguration, IsReadWholeAndSaysWhatIsMissing)
{
    Engine::Configs configs(QStringLiteral("Config"), false);
    TestSupport::checkAsset<Platform::AdMediationConfig>(configs);
    TestSupport::checkAsset<Platform::AppLinksConfig>(configs);
    TestSupport::checkAsset<Platform::AppStoreConfig>(configs);
    TestSupport::checkAsset<Platform::LocalNotificationConfig>(configs);
    TestSupport::checkAsset<Platform::PackagesNameConfig>(configs);
    TestSupport::checkAsset<Platform::SupportConfig>(configs);
    TestSupport::checkAsset<Platform::SurveyConfig>(configs);
    TestSupport::checkAsset<Platform::UserReportingServiceConfig>(configs);
    TestSupport::checkAsset<Platform::VenueServiceConfig>(configs);

    // The log line is announced before Check writes it. Its path ends in the Name given below.
    TestSupport::expectLog(QStringLiteral("Config/Mine: empty string defined for CLIENT_SECRET"));
    Platform::VenueServiceConfig config;
    config.Name = QStringLiteral("Mine");
    // The other fields get some text, so that CLIENT_SECRET is the one field left to complain
    // about.
    config.CLIENT_ID = config.APP_FS_URI = config.ANDROID_KEY_HASH = QStringLiteral("x");
    // Blanks count as empty: the two spaces lead to the same message as a missing value.
    config.CLIENT_SECRET = QStringLiteral("  ");
    config.Check();
}

}  // namespace
