#pragma once
#include "engine/text/date_time.h"

#include <QString>
#include <QVersionNumber>

// How the program names its pictures: by the bundle that holds them. Plain values; the loaders turn them into pictures.
namespace Core {

enum class EntityType : qint32 {
    STANDALONE = 0,  // a picture of its own
    ATLAS = 1,       // a sprite inside an atlas
};

// The parts of a reference. All are null when the path or a name in it was not acceptable.
struct PathComponent {
    QString RootName;
    QString BundleName;
    QString SpriteAtlasName;  // of sprites in an atlas
    QString AssetName;
    QString FullPath;
    EntityType Type = EntityType::STANDALONE;

    friend bool operator==(const PathComponent& a, const PathComponent& b)
    {
        return a.FullPath == b.FullPath && a.Type == b.Type;
    }
};

// "Bundles/bundle/asset"
struct AssetPathComponent : PathComponent {
    explicit AssetPathComponent(const QString& path);
    AssetPathComponent(const QString& bundleName, const QString& assetName);
    static bool IsValidPath(const QString& path);
};

// "Bundles/bundle/atlas.spriteatlas/sprite"
struct SpriteAtlasAssetPathComponent : PathComponent {
    explicit SpriteAtlasAssetPathComponent(const QString& path);
    SpriteAtlasAssetPathComponent(const QString& bundleName, const QString& spriteAtlasName, const QString& assetName);
    static bool IsValidPath(const QString& path);
};

// A reference to a picture, as screens build it and configuration assets hold it. In JSON it is its path as text.
struct AssetType {
    AssetType() = default;
    AssetType(const PathComponent& pathComponents) : Paths(pathComponents) {}
    // A sprite in an atlas that bears its bundle's name, as nearly all do.
    static AssetType Sprite(const QString& bundle, const QString& name)
    {
        return SpriteAtlasAssetPathComponent(bundle, bundle, name);
    }
    static AssetType fromText(const QString& path);

    QString ToString() const { return Paths.FullPath; }
    QString toText() const { return Paths.FullPath; }
    bool IsEmpty() const { return Paths.BundleName.isEmpty(); }
    friend bool operator==(const AssetType&, const AssetType&) = default;

    PathComponent Paths;
};

// The reference that a picture component of a layout holds; its parts follow from FullName.
struct BundleType {
    BundleType() = default;
    explicit BundleType(const QString& fullName);

    QString FullName;
    QString RootName;
    QString BundleName;
    QString EntityName;
    EntityType Type = EntityType::STANDALONE;
};

// Two to four numbers; none for any other text. 1.2 is lower than 1.2.0.
std::optional<QVersionNumber> parseVersion(const QString& text);

// One entry of a table of bundle versions, with the versions of the program that it is made for.
struct BundleVersion {
    QString Hash;  // 32 hexadecimal digits
    Engine::DateTime CreatedAt;
    QString MinVersion;
    QString MaxVersion;

    std::optional<QVersionNumber> Min() const { return parseVersion(MinVersion); }
    std::optional<QVersionNumber> Max() const { return parseVersion(MaxVersion); }

    static void Fields(auto& model, auto& field)
    {
        field("Hash", model.Hash);
        field("CreatedAt", model.CreatedAt);
        field("MinVersion", model.MinVersion);
        field("MaxVersion", model.MaxVersion);
    }
};

// What loaders report when artwork is missing.
enum class AssetErrorType : qint32 { NULL_SPRITEATLAS = 0, NULL_SPRITE = 1, NULL_TEXTURE = 2, NULL_GIF = 3 };
enum class BundleErrorType : qint32 { NO_BUNDLE = 0, EMPTY_BUNDLE = 1, NULL_BUNDLE = 2, FAILED = 3 };
enum class RetrieverType : qint32 { ONLINE = 0, OFFLINE = 1, LOADER = 2 };

struct IEntityCallback {
    virtual ~IEntityCallback() = default;

    QString Message;
    QString BundlePath;

protected:
    IEntityCallback(const QString& message, const QString& bundle) : Message(message), BundlePath(bundle) {}
};

// From the components that show pictures.
struct AssetCallback : IEntityCallback {
    AssetCallback(AssetErrorType callbackType, const QString& message, const QString& bundlePath,
                  const QString& assetName)
        : IEntityCallback(message, bundlePath), CallbackType(callbackType), AssetName(assetName)
    {
    }
    AssetErrorType CallbackType;
    QString AssetName;
};

// From those who fetch bundles.
struct BundleCallback : IEntityCallback {
    BundleCallback(RetrieverType retrieverType, BundleErrorType callbackType, const QString& message,
                   const QString& bundleName)
        : IEntityCallback(message, bundleName), RetrieverType(retrieverType), CallbackType(callbackType)
    {
    }
    Core::RetrieverType RetrieverType;
    BundleErrorType CallbackType;
};

}  // namespace Core
