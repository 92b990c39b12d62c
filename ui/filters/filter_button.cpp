/*
 * Binds one collection to its toggle, with label key and sprite both derived from the collection's
 * name.
 */
#include "ui/filters/filter_button.h"

namespace UI {

void FilterButton::onCreated()
{
    Behaviour::onCreated();
    toggle = get<Engine::Toggle>();
}

void FilterButton::Init(const QString& collectionName)
{
    CollectionName = collectionName;
    // Init() works even if onCreated() has not run yet.
    if (!toggle)
        toggle = get<Engine::Toggle>();
    // "a.b" gives the key "a_b".
    label->SetKey(QString(collectionName).replace('.', '_'));
    object()->setActive(runtimeTextureLoader->LoadSprite(QLatin1String(COLLECTIONS_ASSET_BUNDLE_NAME),
                                                         QLatin1String(COLLECTIONS_SPRITE_ATLAS_NAME), collectionName));
}

}  // namespace UI
