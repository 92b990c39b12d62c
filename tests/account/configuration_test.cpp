/*
 * Loads the sign-in configs from the shipped assets and checks each, then runs the checks of two
 * default-constructed configs and expects their complaints in the log.
 */
#include "account/sign_in/config/sign_in_configs.h"
#include "tests/support/config_assets.h"
#include "tests/support/log.h"

TEST(SignInConfiguration, ShippedAssetsAreWholeAndEmptyOnesComplain)
{
    Engine::Configs configs(QStringLiteral("Config"), false);
    TestSupport::checkAsset<Account::GoogleSignInConfig>(configs);
    TestSupport::checkAsset<Account::AppleSignInConfig>(configs);
    TestSupport::checkAsset<Account::SignInProvidersConfig>(configs);

    // Announced before the checks run, so that these messages count as expected ones.
    TestSupport::expectLog(QStringLiteral("NULL CLIENT_ID specified in config!"));
    TestSupport::expectLog(QStringLiteral("Duplicate entry for GOOGLE_PLAY_GAMES in config: 6 entries in config"));
    Account::GoogleSignInConfig().Check();
    Account::SignInProvidersConfig().Check();
}
