/*
 * Routes each value by its type and key to the preferences, the key store or a file. The overloads
 * here handle the small types, while the templates in the header reach files through
 * hasPreference, readFile and writeFile. The constructor settles the folder that all file
 * operations share. Deleting has to consider several places, because a credential may still lie
 * where an earlier version put it.
 */
#include "core/settings/settings_service.h"

#include "core/session/game_session.h"
#include "core/settings/settings_config.h"
#include "engine/device/files.h"
#include "engine/device/folders.h"
#include "engine/device/key_store.h"
#include "engine/device/preferences.h"
#include "engine/text/logging.h"

#include <QDir>
#include <QFile>

#include <limits>

namespace Core {
namespace {

// Whose token it is lies beside it, or damaged preferences would cost a guest his account.
const std::vector<const SettingsKey*>& protectedKeys()
{
    static const std::vector<const SettingsKey*> keys{
        &SettingsKey::PLAYER_TOKEN_KEY,     &SettingsKey::PLAYER_ID_KEY,     &SettingsKey::IS_GUEST_KEY,
        &SettingsKey::STG_PLAYER_TOKEN_KEY, &SettingsKey::STG_PLAYER_ID_KEY, &SettingsKey::STG_IS_GUEST_KEY};
    return keys;
}

bool isProtected(const SettingsKey& key)
{
    // Compares names and not addresses, so another SettingsKey with the same name finds the same
    // place.
    return std::ranges::any_of(protectedKeys(), [&](const SettingsKey* one) { return one->Key == key.Key; });
}

void deleteEntry(const SettingsKey& key)
{
    // A protected key is removed from both stores. A copy left in the preferences would be found
    // by the next GetValue and moved back into the key store.
    if (isProtected(key))
        Engine::KeyStore::instance().remove(key.Key);
    Engine::Preferences::instance().remove(key.Key);
}

}  // namespace

void ISettingsService::reportUnreadable(const SettingsKey& key, const QString& reason)
{
    Engine::Log::error("{0}: {1}", key.Key, reason);
}

// Null until there is a game; SettingsKey then reads the default and writes nothing.
ISettingsService* registeredSettings() { return GameSession::Game ? service<ISettingsService>() : nullptr; }

SettingsService::SettingsService()
{
    const auto* const config =
        GameSession::Configuration ? GameSession::Configuration->GetConfig<SettingsConfig>() : nullptr;
    // Supplies the default folder when no configuration is loaded.
    const SettingsConfig standard;
    savePath = Engine::Folders::persistentData() + u'/' + (config ? config : &standard)->settingsSavingPath;
    if (existDirectory())
        Engine::removeUnfinishedFiles(savePath);
}

QString SettingsService::GetValue(const SettingsKey& key, const QString& defaultValue) const
{
    auto& preferences = Engine::Preferences::instance();
    if (!isProtected(key))
        return preferences.text(key.Key, defaultValue);
    auto& keys = Engine::KeyStore::instance();
    // The key store comes first, so an old open copy cannot override a newer secret.
    if (const std::optional<QString> secret = keys.read(key.Key))
        return *secret;
    // An earlier version kept it in the open.
    if (!preferences.has(key.Key))
        return defaultValue;
    // The entry may have been saved as an integer, hence the fallback: a guest flag of 1 is taken
    // over as "1", which the bool overload reads as true.
    const QString secret = preferences.text(key.Key, QString::number(preferences.integer(key.Key)));
    keys.write(key.Key, secret);
    // The open copy goes only once the key store confirms that it keeps its entries; until then it
    // may be the only lasting one.
    if (keys.isKept().value())
        preferences.remove(key.Key);
    return secret;
}

// Looks only in the preferences, so protected keys are to be read as text or bool.
int SettingsService::GetValue(const SettingsKey& key, const int& defaultValue) const
{
    return Engine::Preferences::instance().integer(key.Key, defaultValue);
}

float SettingsService::GetValue(const SettingsKey& key, const float& defaultValue) const
{
    return Engine::Preferences::instance().real(key.Key, defaultValue);
}

bool SettingsService::GetValue(const SettingsKey& key, const bool& defaultValue) const
{
    // Protected flags are texts, "1" or "0". Text that is no number gives 0 and so false, not the
    // default.
    if (isProtected(key))
        return GetValue(key, QString::number(defaultValue)).toInt() > 0;
    return Engine::Preferences::instance().integer(key.Key, defaultValue ? 1 : 0) > 0;
}

void SettingsService::SetValue(const SettingsKey& key, const QString& value)
{
    if (isProtected(key))
        Engine::KeyStore::instance().write(key.Key, value);
    else
        Engine::Preferences::instance().setText(key.Key, value);
}

void SettingsService::SetValue(const SettingsKey& key, const int& value)
{
    Engine::Preferences::instance().setInteger(key.Key, value);
}

void SettingsService::SetValue(const SettingsKey& key, const float& value)
{
    Engine::Preferences::instance().setReal(key.Key, value);
}

void SettingsService::SetValue(const SettingsKey& key, const bool& value)
{
    // Written as "1" or "0" to match what GetValue parses.
    if (isProtected(key))
        SetValue(key, QString::number(value));
    else
        Engine::Preferences::instance().setInteger(key.Key, value ? 1 : 0);
}

// Tells the templates in the header whether a number lies here or has to be sought in a file. The
// key store is not asked.
bool SettingsService::hasPreference(const SettingsKey& key) const
{
    return Engine::Preferences::instance().has(key.Key);
}

void SettingsService::DeleteKey(const SettingsKey& key)
{
    const bool stored = Engine::Preferences::instance().has(key.Key)
                        || (isProtected(key) && Engine::KeyStore::instance().read(key.Key));
    if (stored) {
        deleteEntry(key);
        return;
    }
    // Reached only when neither store has an entry. A missing file is no error, so deleting an
    // unknown key stays silent.
    const QString path = filePath(key);
    if (existDirectory() && QFile::exists(path) && !QFile::remove(path))
        Engine::Log::error("Can't delete file: {0}", path);
}

template <class F>
void SettingsService::deleteFiles(const F& matches)
{
    const QDir folder(savePath);
    if (!folder.exists()) {
        Engine::Log::error("{0} directory doesn't exist, can't delete files!", savePath);
        return;
    }
    // The names are listed before the first removal, so deleting does not disturb the loop. Hidden
    // files are included and subfolders are left alone. One failure does not stop the rest.
    for (const QString& name : folder.entryList(QDir::Files | QDir::Hidden)) {
        if (matches(name) && !QFile::remove(folder.filePath(name)))
            Engine::Log::error("Can't delete file: {0}", folder.filePath(name));
    }
}

void SettingsService::DeleteCredentialKeys()
{
    // Lives until the function returns, so it spans all the removals from the key store.
    const Engine::KeyStore::Together together;
    const auto& keys = SettingsKey::CREDENTIAL_KEYS();
    for (const SettingsKey* key : keys)
        deleteEntry(*key);
    // Files are matched by the full name that filePath builds; the two must change together.
    // Unlike DeleteKey, this clears a key's entry and its file alike.
    deleteFiles([&](const QString& name) {
        return std::any_of(keys.begin(), keys.end(),
                           [&](const SettingsKey* key) { return name == key->Key + QStringLiteral(".json"); });
    });
}

void SettingsService::DeleteAll()
{
    const Engine::KeyStore::Together together;
    Engine::Preferences::instance().removeAll();
    // Credentials lie outside the preferences, so clearing those does not reach them.
    for (const SettingsKey* key : protectedKeys())
        Engine::KeyStore::instance().remove(key->Key);
    deleteFiles([](const QString&) { return true; });
}

void SettingsService::IncrementLaunchCount()
{
    const int count = GetValue(SettingsKey::LAUNCH_COUNT, 0);
    // Adding to 2147483647 would overflow, so the count starts again at 1; 0 is what a missing
    // count reads as.
    SetValue(SettingsKey::LAUNCH_COUNT, count == std::numeric_limits<int>::max() ? 1 : count + 1);
}

bool SettingsService::existDirectory() const
{
    // Succeeds for a folder that already exists and otherwise creates it, so even a read may make
    // the folder.
    if (QDir().mkpath(savePath))
        return true;
    Engine::Log::error("{0}: the folder cannot be made", savePath);
    return false;
}

QString SettingsService::filePath(const SettingsKey& key) const
{
    return savePath + u'/' + key.Key + QStringLiteral(".json");
}

std::optional<QByteArray> SettingsService::readFile(const SettingsKey& key) const
{
    if (!existDirectory())
        return std::nullopt;
    const QString path = filePath(key);
    // Logged, and the caller falls back to its default.
    if (!QFile::exists(path)) {
        Engine::Log::error("{0} file doesn't exist", path);
        return std::nullopt;
    }
    const Engine::FileContent content = Engine::readFileNow(path);
    if (!content.isRead()) {
        reportUnreadable(key, content.error);
        return std::nullopt;
    }
    return content.bytes;
}

void SettingsService::writeFile(const SettingsKey& key, const QByteArray& text)
{
    if (!existDirectory())
        return;
    // This is how an empty optional arrives. Removing the file makes the next read give the
    // default instead of an older value.
    if (text == "null") {
        Engine::Log::error("Cannot set null value!, try instead to delete key: {0}", key.Key);
        QFile::remove(filePath(key));
        return;
    }
    const QString error = Engine::writeFileNow(filePath(key), text);
    if (!error.isEmpty())
        reportUnreadable(key, error);
}

}  // namespace Core
