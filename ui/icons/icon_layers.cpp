/*
 * Puts a sprite on an icon layer from a list of candidate names and switches the layer to match.
 */
#include "ui/icons/icon_layers.h"

namespace UI::IconLayers {

bool show(Layer* layer, bool wanted, const QString& atlas, const QStringList& names)
{
    // any_of stops at the first name that loads, so later names serve as fallbacks.
    const bool shown = wanted && std::any_of(names.begin(), names.end(), [&](const QString& name) {
                           return !name.isEmpty() && layer->LoadSprite(atlas, atlas, name);
                       });
    layer->object()->setActive(shown);
    return shown;
}

}  // namespace UI::IconLayers
