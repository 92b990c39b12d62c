#include "core/assets/gif_bundle_loader.h"

#include "core/assets/gif_image.h"

namespace BundlesLoader::Bundles::Loaders {

void GifBundleLoader::onCreated()
{
    BundleLoader::onCreated();
    follow();
}

bool GifBundleLoader::show(Service::Bundle& bundle, bool changed)
{
    const QString& name = bundleType.EntityName;
    auto* const player = get<Gif::GifImage>();
    if (!player || name.isEmpty()) {
        const char* const missing = player ? "Empty entity asset name" : "there is no GifImage to play on";
        qCritical("%s: %s: %s", qPrintable(object()->name()), missing, qPrintable(bundleType.FullName));
        return false;
    }
    const auto bytes = bundle.LoadAsset<QByteArray>(name);
    const auto gif = bytes ? Gif::GifConverter::LoadGifSprite(bundleType.FullName, *bytes, changed) : nullptr;
    if (!gif) {
        const QString path = bundleType.RootName + u'/' + bundleType.BundleName;
        LogError(Callbacks::AssetErrorType::NULL_GIF, QStringLiteral("Bundle:%1 -> no gif:%2").arg(path, name), path,
                 name);
        return false;
    }
    player->Initialize(gif);
    return true;
}

}  // namespace BundlesLoader::Bundles::Loaders
