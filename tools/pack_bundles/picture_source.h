#pragma once
#include "tools/pack_bundles/bundle_index.h"

#include <QImage>

// A picture as it goes into a bundle.
struct DrawnPicture {
    QString name;
    QImage image;
    BundleIndex::Picture look;  // its border in pixels of the image
};

// Draws a source (SVG, PNG, JPEG) at the resolution that the index gives. Throws an Engine::Error when it cannot.
DrawnPicture drawPicture(const QString& path, const BundleIndex& index);

// One emoji in its own colours, without the room around it. Throws an Engine::Error when the font lacks it.
DrawnPicture drawEmoji(const QString& name, const QString& emoji, const BundleIndex& index);
