#include "account/sign_in/config/sign_in_configs.h"
#include "tests/support/config_assets.h"
#include "tests/support/log.h"

TEST(SignInConfiguration, ShippedAssetsAreWholeAndEmptyOnesComplain)
{
    Configs configs(QStringLiteral("Config"), false);
    TestSupport::checkAsset<Config::GoogleSignInConfig>(configs);
    TestSupport::checkAsset<Config::AppleSignInConfig>(configs);
    TestSupport::checkAsset<Config::SignInProvidersConfig>(configs);

    TestSupport::expectLog(QStringLiteral("NULL CLIENT_ID specified in config!"));
    TestSupport::expectLog(QStringLiteral("Duplicate entry for GOOGLE_PLAY_GAMES in config: 6 entries in config"));
    Config::GoogleSignInConfig().Check();
    Config::SignInProvidersConfig().Check();
}
