/*
 * Resolves picture names of layouts against the bundles of the assets service.
 * namePicturesForLayouts registers find with Image, once however often it is called.
 * showPicturesAnew goes through the images of the scene and sets the names they already have once
 * more.
 */
#include "core/assets/picture_names.h"

#include "core/assets/assets_service_loader.h"
#include "engine/object/scene.h"
#include "engine/ui/look/image.h"

namespace Core {
namespace {

Engine::Sprite find(const QString& picture)
{
    IAssetsService* const service = AssetsServiceLoader::AssetsService();
    if (!service)
        return {};
    // Splits at the first slash: "a/b/c" means "b/c" in bundle "a". A name without a slash leaves
    // this part empty and finds nothing.
    const QString name = picture.section(u'/', 1);
    const auto bundle = service->Bundles().find(picture.section(u'/', 0, 0));
    if (name.isEmpty() || bundle == service->Bundles().end())
        return {};
    // The atlas bears the name of the bundle and comes first, so its sprite wins over a single
    // picture of the same name.
    const auto atlas = bundle->second->LoadAsset<Engine::SpriteAtlas>(bundle->first);
    const Engine::Sprite sprite = atlas ? atlas->sprite(name) : Engine::Sprite();
    if (!sprite.isNull())
        return sprite;
    if (const auto plain = bundle->second->LoadAsset<Engine::Sprite>(name))
        return *plain;
    // The image writes the log's line; a published bundle that lacks a picture must be heard of as well.
    const QString path = QStringLiteral("Bundles/") + bundle->first;
    service->LogErrorAsset(AssetCallback(atlas ? AssetErrorType::NULL_SPRITE : AssetErrorType::NULL_TEXTURE,
                                         QStringLiteral("Bundle:%1 -> no sprite: %2").arg(path, name), path, name));
    return {};
}

}  // namespace

void namePicturesForLayouts()
{
    static bool isKnown = false;
    if (!std::exchange(isKnown, true))
        Engine::Image::addFinder(find);
}

void showPicturesAnew(const QString& bundle)
{
    for (Engine::Image* const image : Engine::Scene::instance().findAll<Engine::Image>()) {
        // The slash keeps bundle "assets" from matching "assets_lists/tile".
        if (image->picture().startsWith(bundle + u'/'))
            image->setPicture(image->picture());
    }
}

}  // namespace Core
