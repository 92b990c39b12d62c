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
        remoteValues =
            RemoteConfigHandler::CreateDefaults(GameSession::configs().GetConfig<RemoteConfigDefaults>()->Values);
        finish(RemoteConfigSdk::instance().setDefaults(remoteValues));
        signIn();
    }
    ~ShopTest() override
    {
        Engine::Launch::current().backend.clear();
        RemoteConfigSdk::instance().forget();
    }

    void setRemote(const QString& key, const QString& value)
    {
        remoteValues[key] = value;
        finish(RemoteConfigSdk::instance().setDefaults(remoteValues));
    }

    bool prepare()
    {
        finish(Services::InAppPurchaseListener::Instance()->Initialize());
        pass(0.2);
        return Services::InAppPurchaseListener::IsInitialized();
    }

    template <class T>
    static T* shop()
    {
        return Services::InAppPurchaseListener::GetService<T>();
    }
    static QString product(const char* name)
    {
        return QStringLiteral("com.morveskgames.tarvenorgo.") + QLatin1String(name);
    }

    // As the screens know it.
    static Models::Summary::PlayerBalance balance()
    {
        Models::Summary::PlayerBalance known;
        service<Services::IPlayerService>()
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
