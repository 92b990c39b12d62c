#pragma once
#include "core/services/service.h"
#include "core/services/service_registry.h"
#include "core/settings/settings_key.h"
#include "engine/json/json.h"

#include <QByteArray>
#include <QString>

#include <optional>
#include <type_traits>
#include <utility>

namespace Core {

template <class T>
inline constexpr bool isSmallValue =
    std::is_same_v<T, QString> || std::is_same_v<T, int> || std::is_same_v<T, float> || std::is_same_v<T, bool>;

template <class T>
inline constexpr bool isOptionalSmallValue = false;
template <class T>
inline constexpr bool isOptionalSmallValue<std::optional<T>> = isSmallValue<T> || std::is_integral_v<T>;

// What the client remembers between launches. Texts, 32-bit integers, floats and booleans lie in the preferences,
// the player's credentials in the protected key store, and any other value in a JSON file of its own. A number lies in
// the same place whichever type of integer, optional or not, it is written and read as. Nothing is kept in memory: two
// stores see the same values. No operation throws; a failure is logged and a read gives the default.
class ISettingsService : public virtual IService {
public:
    template <class T>
    T GetValue(const SettingsKey& key, const T& defaultValue) const
    {
        static_assert(!isSmallValue<T>);
        if constexpr (isOptionalSmallValue<T>) {
            if (hasPreference(key))
                return GetValue(key, typename T::value_type());
        } else if constexpr (std::is_integral_v<T>) {
            if (hasPreference(key))
                return T(GetValue(key, 0));
        }
        const std::optional<QByteArray> text = readFile(key);
        if (!text || text->isEmpty())
            return defaultValue;
        Engine::JsonResult<T> read = Engine::readJson<T>(*text);
        if (read.error)
            reportUnreadable(key, read.error->toString());
        return read.value.value_or(defaultValue);
    }
    template <class T>
    void SetValue(const SettingsKey& key, const T& value)
    {
        static_assert(!isSmallValue<T>);
        if constexpr (isOptionalSmallValue<T>) {
            if (value)
                return SetValue(key, *value);
        } else if constexpr (std::is_integral_v<T>) {
            if (std::in_range<int>(value))
                return SetValue(key, int(value));
        }
        if (hasPreference(key))
            DeleteKey(key);
        writeFile(key, Engine::writeJson(value));
    }
    virtual QString GetValue(const SettingsKey& key, const QString& defaultValue) const = 0;
    virtual int GetValue(const SettingsKey& key, const int& defaultValue) const = 0;
    virtual float GetValue(const SettingsKey& key, const float& defaultValue) const = 0;
    virtual bool GetValue(const SettingsKey& key, const bool& defaultValue) const = 0;
    virtual void SetValue(const SettingsKey& key, const QString& value) = 0;
    virtual void SetValue(const SettingsKey& key, const int& value) = 0;
    virtual void SetValue(const SettingsKey& key, const float& value) = 0;
    virtual void SetValue(const SettingsKey& key, const bool& value) = 0;
    QString GetValue(const SettingsKey& key, const char* defaultValue) const = delete;
    void SetValue(const SettingsKey& key, const char* value) = delete;

    // The preference entry, or else the file.
    virtual void DeleteKey(const SettingsKey& key) = 0;
    // Everything that belongs to the signed-in player.
    virtual void DeleteCredentialKeys() = 0;
    virtual void DeleteAll() = 0;

protected:
    virtual bool hasPreference(const SettingsKey& key) const = 0;
    virtual std::optional<QByteArray> readFile(const SettingsKey& key) const = 0;
    virtual void writeFile(const SettingsKey& key, const QByteArray& text) = 0;
    static void reportUnreadable(const SettingsKey& key, const QString& reason);
};

class SettingsService : public ISettingsService {
public:
    SettingsService();

    using ISettingsService::GetValue;
    using ISettingsService::SetValue;
    QString GetValue(const SettingsKey& key, const QString& defaultValue) const override;
    int GetValue(const SettingsKey& key, const int& defaultValue) const override;
    float GetValue(const SettingsKey& key, const float& defaultValue) const override;
    bool GetValue(const SettingsKey& key, const bool& defaultValue) const override;
    void SetValue(const SettingsKey& key, const QString& value) override;
    void SetValue(const SettingsKey& key, const int& value) override;
    void SetValue(const SettingsKey& key, const float& value) override;
    void SetValue(const SettingsKey& key, const bool& value) override;
    void DeleteKey(const SettingsKey& key) override;
    void DeleteCredentialKeys() override;
    void DeleteAll() override;

    // Takes over, once an installation, what an earlier native version of the application stored.
    void Migrate();
    void IncrementLaunchCount();
    void HookIntoEvents(ServiceRegistry&) override {}

protected:
    bool hasPreference(const SettingsKey& key) const override;
    std::optional<QByteArray> readFile(const SettingsKey& key) const override;
    void writeFile(const SettingsKey& key, const QByteArray& text) override;

private:
    bool existDirectory() const;
    QString filePath(const SettingsKey& key) const;
    template <class F>
    void deleteFiles(const F& matches);

    QString savePath;
};

// The store of the running game.
ISettingsService* registeredSettings();

template <class T>
T SettingsKey::GetValue(const T& defaultValue) const
{
    const ISettingsService* const settings = registeredSettings();
    return settings ? settings->GetValue(*this, defaultValue) : defaultValue;
}

template <class T>
void SettingsKey::SetValue(const T& value) const
{
    if (ISettingsService* const settings = registeredSettings())
        settings->SetValue(*this, value);
}

}  // namespace Core
