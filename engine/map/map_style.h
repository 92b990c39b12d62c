#pragma once
#include <QColor>
#include <QString>

namespace Engine {

struct RoadStyle {
    float halfWidth = 0;     // in map pixels at zoom 16; doubles with every zoom
    float minimumWidth = 0;  // half width in layout units that it keeps from farther away
    float casing = 0;        // border in layout units
    int rank = 0;            // higher ones are drawn over lower ones
    QColor fill;
};

// Colours and widths of the map.
struct MapStyle {
    QColor ground = QColor(0xe9, 0xee, 0xf5);
    QColor haze = QColor(0xf4, 0xf8, 0xfd);
    QColor sky = QColor(0xcf, 0xe6, 0xf8);
    QColor park = QColor(0xbf, 0xe6, 0xb8);
    QColor garden = QColor(0xdb, 0xee, 0xd3);
    QColor grass = QColor(0xcb, 0xea, 0xc3);
    QColor block = QColor(0xf1, 0xed, 0xe8);
    QColor square = QColor(0xf3, 0xec, 0xdf);
    QColor water = QColor(0x8f, 0xd0, 0xf2);
    QColor casing = QColor(0xcc, 0xd5, 0xe3);
    QColor roof = QColor(0xd9, 0xe0, 0xee);
    QColor litWall = QColor(0xc6, 0xcf, 0xe2);
    QColor darkWall = QColor(0x9f, 0xab, 0xc6);
    QColor shadow = QColor(0xdc, 0xda, 0xda);
    QColor litLeaves = QColor(0x9b, 0xd6, 0x8d);
    QColor darkLeaves = QColor(0x5f, 0xae, 0x6c);
    QString font = QStringLiteral("Inter");
    QColor streetName = QColor(0x5b, 0x6b, 0x8c);
    QColor placeName = QColor(0x1d, 0x35, 0x57);
    QColor nameBorder = QColor(0xff, 0xff, 0xff);

    // Unknown kinds get the look of the plainest road, and no colour for an area.
    RoadStyle road(QStringView kind) const;
    QColor area(QStringView kind) const;
};

}  // namespace Engine
