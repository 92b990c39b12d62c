/*
 * Loads the shipped navigation configs and runs the common asset check on them, with two known
 * gaps announced beforehand.
 */
#include "tests/support/config_assets.h"
#include "tests/support/screens_test.h"
#include "ui/navigation/config/flyouts_config.h"
#include "ui/navigation/config/popups_config.h"
#include "ui/navigation/config/screen_type_sort_order_config.h"
#include "ui/navigation/config/screens_config.h"

namespace {

using ShippedLayouts = ScreensTest;

TEST_F(ShippedLayouts, EveryScreenPopupAndFlyoutHasOneThatAnswersToItsName)
{
    // Has to come before the configs are made, so that the assets checked are the shipped ones
    // from Config.
    Engine::Configs::clearFolders();  // those of the gallery
    Engine::Configs configs(QStringLiteral("Config"), false);
    // Nothing opens these two.
    for (const char* const popup : {"MarketplaceOfferPopup", "ChestRewardPopupBase"})
        TestSupport::expectLog(QStringLiteral("No popup with identifier %1 registered").arg(QLatin1String(popup)));
    TestSupport::checkAsset<UI::ScreensConfig>(configs);
    TestSupport::checkAsset<UI::PopupsConfig>(configs);
    TestSupport::checkAsset<UI::FlyoutsConfig>(configs);
    // The last two hold orderings of popups and screens and go through the same check.
    TestSupport::checkAsset<UI::PopupsPriorityConfig>(configs);
    TestSupport::checkAsset<UI::ScreenTypeSortOrderConfig>(configs);
}

}  // namespace
