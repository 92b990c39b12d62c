#include "account/sign_in/deletion_requests.h"

#include "core/settings/settings_service.h"

#include <QStringList>

namespace Account::DeletionRequests {
namespace {

using Core::SettingsKey;

// Ids with a blank between. A mark that names none counts for all.
SettingsKey requestersKey() { return {QStringLiteral("account-deletion-requested-by"), false}; }

QStringList readRequesters() { return requestersKey().GetValue(QString()).split(' ', Qt::SkipEmptyParts); }

}  // namespace

bool has(const QString& playerID)
{
    const QStringList requesters = readRequesters();
    return SettingsKey::IS_DELETION_REQUESTED.GetValue(false)
           && (requesters.isEmpty() || requesters.contains(playerID));
}

void add(const QString& playerID)
{
    requestersKey().SetValue((readRequesters() << playerID).join(' '));
    SettingsKey::IS_DELETION_REQUESTED.SetValue(true);
}

}  // namespace Account::DeletionRequests
