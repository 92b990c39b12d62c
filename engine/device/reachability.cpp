/*
 * Copies the system's network state into isReachable, once at the call of followSystem() and then
 * after each change; without a suitable backend the property stays as it is.
 */
#include "engine/device/reachability.h"

#include <QNetworkInformation>

namespace Engine {

Reachability& Reachability::instance()
{
    static Reachability* const reachability = new Reachability;
    return *reachability;
}

void Reachability::followSystem()
{
    if (!QNetworkInformation::loadBackendByFeatures(QNetworkInformation::Feature::Reachability))
        return;
    const auto read = [this] {
        using State = QNetworkInformation::Reachability;
        // Only a certain disconnection counts as no network; an unknown state gives true.
        isReachable = QNetworkInformation::instance()->reachability() != State::Disconnected;
    };
    read();
    // The posted reading takes the state of the moment it runs, not the one signalled.
    QObject::connect(QNetworkInformation::instance(), &QNetworkInformation::reachabilityChanged,
                     QNetworkInformation::instance(), [read] { MainLoop::instance().post(read); });
}

}  // namespace Engine
