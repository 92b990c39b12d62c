#pragma once
#include "engine/reactive/event.h"
#include "engine/reactive/subscription.h"

#include <QString>

namespace Core {

struct LocationModel {
    double latitude = 0;
    double longitude = 0;
    QString provider;
    bool isFromMockProvider = false;

    static void Fields(auto& model, auto& field)
    {
        field("latitude", model.latitude);
        field("longitude", model.longitude);
        field("provider", model.provider);
        field("isFromMockProvider", model.isFromMockProvider);
    }
};

// The phone's position service as its own class offers it. Set up on the phone's side at the first call that needs it;
// positions and the state of the location switch come back as messages.
class Location {
public:
    static Location& Instance();

    bool IsLocationEnabled();
    void StartLocationUpdates();
    void StopLocationUpdates();
    void OpenSettings();

    // What the phone's side sends. An empty text is ignored; one that is no position throws.
    void LocationUpdated(const QString& location);
    void StatusUpdated(const QString& status);

    Engine::Event<const LocationModel&> OnLocationChanged;
    Engine::Event<bool> OnStatusChanged;

private:
    Location();
    void initialize();
    bool isInitialized = false;
    Engine::Bag messages;
};

}  // namespace Core
