/*
 * Sets up what a purchase test needs around a signed-in game session: the test backend's
 * addresses, the default remote values and the purchase listener. The constructor fills the
 * addresses and the remote values before it signs in. A test may then change single values with
 * setRemote(), and calls prepare() before it takes services from shop(). The launch settings and
 * the remote configuration are shared by the whole process, so the destructor puts them back.
 */
#pragma once
#include "core/config/remote/remote_config_defaults.h"
#include "engine/device/launch.h"
#include "game/account/player_service.h"
#include "game/bank/in_app_purchase_listener.h"
#include "platform/remote/remote_config_handler.h"
#include "platform/remote/remote_config_sdk.h"
#include "tests/support/game.h"

namespace TestSupport {

// A signed-in player, the shipped remote configuration and a store. prepare() makes the catalogue ready.
class ShopTest : public GameTest {
protected:
    ShopTest()
    {
        Engine::Launch::current().backend = backend.addresses();
        remoteValues = Platform::RemoteConfigHandler::CreateDefaults(
            Core::GameSession::Configs().GetConfig<Core::RemoteConfigDefaults>()->Values);
        finish(Platform::RemoteConfigSdk::Instance().SetDefaults(remoteValues));
        signIn();
    }
    ~ShopTest() override
    {
        Engine::Launch::current().backend.clear();
        // IsFetchCompleted() hands out a reference to a shared flag, which would otherwise stay
        // set for the next test.
        Platform::RemoteConfigHandler::IsFetchCompleted() = false;
        Platform::RemoteConfigSdk::Instance().Forget();
    }

    void setRemote(const QString& key, const QString& value)
    {
        // The SDK is given the whole map again, so values changed by earlier calls stay in force.
        remoteValues[key] = value;
        finish(Platform::RemoteConfigSdk::Instance().SetDefaults(remoteValues));
    }

    bool prepare()
    {
        finish(Game::InAppPurchaseListener::Instance()->Initialize());
        pass(0.2);
        return Game::InAppPurchaseListener::IsInitialized();
    }

    template <class T>
    static T* shop()
    {
        return Game::InAppPurchaseListener::GetService<T>();
    }
    static QString product(const char* name)
    {
        return QStringLiteral("com.morveskgames.tarvenorgo.") + QLatin1String(name);
    }

    // As the screens know it.
    static Game::PlayerBalance balance()
    {
        // The subscription is disposed at once, so just a summary delivered during subscribe()
        // counts; without one the result is a default PlayerBalance.
        Game::PlayerBalance known;
        service<Game::IPlayerService>()
            ->PlayerSummaryModel()
            .subscribe([&](const auto& summary) { known = *summary.Balance; })
            .dispose();
        return known;
    }

    Engine::Owner owner;

private:
    Engine::OrderedMap<QString> remoteValues;
};

}  // namespace TestSupport
