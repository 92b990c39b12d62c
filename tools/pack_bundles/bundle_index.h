#pragma once
#include "engine/text/ordered_map.h"

#include <QList>
#include <QString>

// What "index.json" in a bundle's folder says. Everything may be left out.
//
//     {
//         "size": 128,                                    the longest side of each picture, in pixels
//         "pictures": {
//             "button": {"size": 512, "border": [40, 40, 40, 40]},
//             "pin": {"pivot": [0.5, 0]}
//         }
//     }
struct BundleIndex {
    struct Picture {
        int Size = 0;          // 0: as all others
        QList<double> Border;  // left, top, right, bottom in units of the drawing: what is not stretched
        QList<double> Pivot;   // (0, 0) is the lower left corner; the centre when left out
        double PixelsPerUnit = 100;

        static void Fields(auto& model, auto& field)
        {
            field("size", model.Size);
            field("border", model.Border);
            field("pivot", model.Pivot);
            field("pixelsPerUnit", model.PixelsPerUnit);
        }
    };
    int Size = 0;  // 0: as large as it was drawn, times the scale
    double Scale = 1;
    QList<QString> Order;  // the first sprites of the atlas, for those that are shown by number; others by name
    Engine::OrderedMap<Picture> Pictures;
    Engine::OrderedMap<QString> Emoji;  // sprites that are drawn from the emoji font, by their names: {"sun": "☀️"}
    QString MinVersion = QStringLiteral("0.0.0");
    QString MaxVersion = QStringLiteral("999.0.0");
    QString CreatedAt = QStringLiteral("2024-05-01T00:00:00Z");

    static void Fields(auto& model, auto& field)
    {
        field("size", model.Size);
        field("scale", model.Scale);
        field("order", model.Order);
        field("pictures", model.Pictures);
        field("emoji", model.Emoji);
        field("minVersion", model.MinVersion);
        field("maxVersion", model.MaxVersion);
        field("createdAt", model.CreatedAt);
    }

    // Throws an Engine::Error that names the file when it cannot be read.
    static BundleIndex ofFolder(const QString& folder);
};
