#pragma once
#include "engine/object/behaviour.h"
#include "platform/plugins/pending_login.h"

namespace Platform {

// Signs in at the service that knows the venues, through its own Android class. The component lives on a hidden object
// that the class answers by name. `sdk venuelogin fail` refuses the player, `absent` is a phone without the class.
class VenueServiceLoginPlugin : public Engine::Behaviour {
    Q_OBJECT

public:
    static constexpr const char* GAME_OBJECT_NAME = "VenueServiceLogin";
    static constexpr const char* CLASS_NAME = "com.morveskgames.appbase.VenueServiceLogin";
    static constexpr const char* LOGIN_METHOD_NAME = "login";

    using Engine::Behaviour::Behaviour;

    static bool IsInitialized();
    static void Init();
    // Ignored while one runs. Throws where the phone has no such class.
    static void Login(const QString& appUri, const QString& clientId, const QString& clientSecret,
                      const QString& keyHash);
    // Its answer.
    static PendingLogin& Pending();

protected:
    void onCreated() override;
};

}  // namespace Platform
