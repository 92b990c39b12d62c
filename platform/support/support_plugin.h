#pragma once
#include <QString>

#include <functional>

namespace Platform {

// The support desk's own Android library. All calls throw on a phone without it: `sdk supportplugin absent`.
struct SupportPlugin {
    static void Initialize(const QString& playerId, const QString& supportUrl, const QString& applicationId,
                           const QString& oAuthClientId, const std::function<void()>& completed);
    static void ShowHelp(const QString& versionName, const QString& playerId);
    static void ShowHelpForTag(const QString& versionName, const QString& playerId, const QString& subject,
                               const QString& tag);
    static void ShowMyTickets();
};

}  // namespace Platform
