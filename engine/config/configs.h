#pragma once
#include "engine/config/config_file.h"
#include "engine/json/json.h"
#include "engine/text/type_name.h"

#include <QString>

#include <memory>
#include <vector>

namespace Engine {

// The configuration assets by type: each is loaded on first use and kept for the rest of the run.
//
//     const auto* audio = GameSession::Configuration->GetConfig<Core::AudioConfig>();
//
// An asset is a JSON file named after its class; on the staging backend a copy in the folder "Staging" takes its place.
// Folders given by addFolder are searched first: a deployment or a test puts its own values there.
class Configs {
public:
    static constexpr const char* ConfigOverrideFolder = "Staging";

    Configs(const QString& pathInResourcesToConfigsDir, bool isStagingEnv);

    // Nothing, with an error in the log, when there is no such asset.
    template <class T>
    const T* GetConfig()
    {
        for (const auto& asset : Cfg) {
            if (const auto* found = dynamic_cast<const T*>(asset.get()))
                return found;
        }
        return load<T>(typeName<T>());
    }
    // One of several assets of a type, by the name of its file.
    template <class T>
    const T* GetConfig(const QString& name)
    {
        for (const auto& asset : Cfg) {
            if (const auto* found = dynamic_cast<const T*>(asset.get()); found && found->Name == name)
                return found;
        }
        return load<T>(name);
    }

    // A folder of files, as deployments and tests have it.
    static void addFolder(const QString& folder);
    static void clearFolders();
    // Members of one asset that this run knows better than its file: a JSON record.
    static void setMembers(const QString& name, const QByteArray& record);

    // A registry over "Config" without the staging switch.
    static Configs& Default();

    const QString PathInResourcesToConfigsDir;
    const bool IsStagingEnv;

private:
    template <class T>
    const T* load(const QString& name)
    {
        const std::optional<QByteArray> text = read(name);
        if (!text)
            return nullptr;
        auto asset = std::make_shared<T>();
        if (!fill(*asset, *text, name))
            return nullptr;
        asset->Name = name;
        const T* const loaded = asset.get();
        Cfg.push_back(std::move(asset));
        return loaded;
    }
    template <class T>
    static bool fill(T& asset, const QByteArray& text, const QString& name)
    {
        std::optional<JsonError> error = fillFromJson(text, asset);
        if (!error)
            error = fillFromJson(members(name), asset);
        if (error)
            reportUnreadable(name, error->toString());
        return !error;
    }
    static QByteArray members(const QString& name);
    static void reportUnreadable(const QString& name, const QString& reason);
    std::optional<QByteArray> read(const QString& name) const;

    std::vector<std::shared_ptr<ConfigFile>> Cfg;
};

}  // namespace Engine
