/*
 * Gives roads and areas their look by kind: exact, case-sensitive comparisons in a row, where the
 * first match returns and an unmatched kind reaches the last line.
 */
#include "engine/map/map_style.h"

namespace Engine {

RoadStyle MapStyle::road(QStringView kind) const
{
    if (kind == u"motorway" || kind == u"trunk" || kind == u"primary")
        return {5.2f, 3.0f, 2.4f, 3, QColor(0xff, 0xf3, 0xd2)};
    if (kind == u"secondary" || kind == u"tertiary")
        return {3.7f, 2.2f, 2.2f, 2, QColor(0xff, 0xfe, 0xfb)};
    if (kind == u"service")
        return {1.4f, 0.8f, 1.6f, 1, QColor(0xff, 0xfe, 0xfb)};
    // Without casing MeshPen::road() draws the fill alone, and rank 0 takes the first layer of its
    // table.
    if (kind == u"path" || kind == u"footway" || kind == u"track")
        return {0.75f, 1.0f, 0, 0, QColor(0xfa, 0xf5, 0xe6)};
    return {2.45f, 1.2f, 2.0f, 1, QColor(0xff, 0xfe, 0xfb)};
}

QColor MapStyle::area(QStringView kind) const
{
    if (kind == u"park" || kind == u"wood" || kind == u"forest")
        return park;
    if (kind == u"garden")
        return garden;
    if (kind == u"grass" || kind == u"meadow")
        return grass;
    if (kind == u"residential")
        return block;
    if (kind == u"square" || kind == u"pedestrian")
        return square;
    return {};
}

}  // namespace Engine
