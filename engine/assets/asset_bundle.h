#pragma once
#include "engine/assets/bundle_files.h"
#include "engine/picture/sprite.h"

#include <QFile>
#include <QHash>
#include <QString>
#include <QStringList>

#include <map>
#include <memory>
#include <optional>

namespace Engine {

// An opened bundle: a read-only set of pictures, atlases and raw files. It takes its assets along when it is unloaded:
// textures that were had from it are empty then, in all copies.
class AssetBundle {
public:
    // None when the file is no bundle. Any bytes may stand in it.
    static std::shared_ptr<AssetBundle> mount(const QString& path, const QString& name, const QString& hash);
    ~AssetBundle();
    AssetBundle(const AssetBundle&) = delete;
    AssetBundle& operator=(const AssetBundle&) = delete;

    const QString& name() const { return m_name; }
    const QString& hash() const { return m_hash; }
    bool isLoaded() const { return m_file != nullptr; }
    void unload();

    // With folders and extensions, sorted.
    const QStringList& assetNames() const { return m_assets; }

    // The asset of that type: Texture, Sprite, SpriteAtlas or QByteArray (files that are neither picture nor atlas).
    // The name may lack its folders and its extension, and letter case does not matter. None when it is missing or of
    // another type. Every picture can be had both as Texture and as Sprite.
    template <class T>
    std::optional<T> load(const QString& name);

private:
    enum class Kind { Picture, Atlas, File };
    struct Look;  // how a sprite is to be shown
    AssetBundle() = default;
    bool open(const QString& path);
    static Kind kindOf(const QString& asset);
    QString find(const QString& name, Kind kind) const;
    QByteArray content(const QString& asset) const;  // no copy: gone with the bundle
    Texture texture(const QString& asset);
    void readLooks();

    QString m_name;
    QString m_hash;
    std::unique_ptr<QFile> m_file;  // none once unloaded
    QByteArray m_bytes;             // of the file, as a rule mapped
    BundleFiles m_files;
    QStringList m_assets;
    QHash<QString, QStringList> m_byName;
    std::map<QString, Texture> m_textures;
    std::map<QString, SpriteAtlas> m_atlases;
    std::map<QString, Sprite> m_sprites;
};

template <>
std::optional<Texture> AssetBundle::load(const QString& name);
template <>
std::optional<Sprite> AssetBundle::load(const QString& name);
template <>
std::optional<SpriteAtlas> AssetBundle::load(const QString& name);
template <>
std::optional<QByteArray> AssetBundle::load(const QString& name);

}  // namespace Engine
