/*
 * Plays a GIF stored as raw bytes in a bundle on the GifImage beside it, starting at creation and
 * again whenever the bundle gets a newer version.
 */
#include "core/assets/gif_bundle_loader.h"

#include "core/assets/gif_image.h"
#include "engine/text/logging.h"

namespace Core {

void GifBundleLoader::onCreated()
{
    BundleLoader::onCreated();
    // bundleType must be filled by now: without a name nothing is subscribed, and a later bundle
    // would not show by itself.
    follow();
}

bool GifBundleLoader::show(Bundle& bundle, bool changed)
{
    const QString& name = bundleType.EntityName;
    auto* const player = get<GifImage>();
    if (!player || name.isEmpty()) {
        const char* const missing = player ? "Empty entity asset name" : "there is no GifImage to play on";
        Engine::Log::error("{0}: {1}: {2}", object()->name(), missing, bundleType.FullName);
        return false;
    }
    const auto bytes = bundle.LoadAsset<QByteArray>(name);
    const auto gif = bytes ? GifConverter::LoadGifSprite(bundleType.FullName, *bytes, changed) : nullptr;
    if (!gif) {
        const QString path = bundleType.RootName + u'/' + bundleType.BundleName;
        // Missing bytes and bytes that do not convert end in the same report. The player is not
        // touched before Initialize, so the previous GIF stays.
        logError(AssetErrorType::NULL_GIF, QStringLiteral("Bundle:%1 -> no gif:%2").arg(path, name), path, name);
        return false;
    }
    player->Initialize(gif);
    return true;
}

}  // namespace Core
