#pragma once
#include "engine/async/task.h"
#include "engine/reactive/event.h"
#include "engine/text/ordered_map.h"

#include <QString>
#include <QStringList>

namespace Platform {

// The service behind links that open the game, also after it was installed through one. It shortens them and tells
// which link the player opened. Tests and scripts open links: `device link https://…`; `sdk links late 5`, `fail` and
// `absent` say how it shortens.
class DynamicLinkSdk {
public:
    enum class PathLength { Default = 0, Short = 1, Unguessable = 2 };
    struct Components {
        QString Link;
        QString DomainUriPrefix;
        QString IosBundleId;
        QString AndroidPackageName;
    };
    struct ShortLink {
        QString Url;
        QStringList Warnings;
    };

    static DynamicLinkSdk& Instance();

    // The link's whole address, also when a short one was opened. Arrives inside frames.
    Engine::Event<const QString&> DynamicLinkReceived;
    // Throws when the service fails.
    Engine::Task<ShortLink> GetShortLink(Components components, PathLength length);

    // The player has opened a link. From any thread; one opened before anybody listened waits.
    void Open(const QString& address);
    // Whoever listens says so, and gets the link that started the game.
    void StartListening();
    static void AddOrders();

private:
    void deliver(const QString& address);
    Engine::OrderedMap<QString> m_targets;  // of short links
    QStringList m_waiting;
    bool m_isHeard = false;
};

}  // namespace Platform
