#pragma once
#include "core/services/service_registry.h"
#include "engine/object/behaviour.h"

namespace Startup {

// What the boot object needs to know of the game.
class IInitializable {
public:
    virtual ~IInitializable() = default;
    virtual QString ConfigPath() const = 0;
    // New services on every call.
    virtual Core::ServiceRegistry::ServiceList Services() const = 0;
    virtual int InitialScreen() const = 0;
};

class GameInitializer : public Engine::Behaviour, public IInitializable {
    Q_OBJECT
    QML_ELEMENT
public:
    using Engine::Behaviour::Behaviour;
    QString ConfigPath() const override { return QStringLiteral("Config"); }
    Core::ServiceRegistry::ServiceList Services() const override;
    int InitialScreen() const override;
};

}  // namespace Startup
