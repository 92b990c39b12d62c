#pragma once
#include <QList>
#include <QString>

namespace Engine {

// What a bundle says of its sprites. An atlas "name.spriteatlas" is such a text; "pictures.json" holds the looks of
// pictures that are no part of an atlas.
struct AtlasFile {
    struct Entry {
        QString Name;
        int Page = 0;          // which of the pages holds it
        QList<double> Rect;    // x, y, width, height in pixels of the page, from its lower left corner
        QList<double> Border;  // left, top, right, bottom: what a nine-sliced image does not stretch
        QList<double> Pivot;   // (0, 0) is the lower left corner; the centre when left out
        double PixelsPerUnit = 100;

        static void Fields(auto& model, auto& field)
        {
            field("name", model.Name);
            field("page", model.Page);
            field("rect", model.Rect);
            field("border", model.Border);
            field("pivot", model.Pivot);
            field("pixelsPerUnit", model.PixelsPerUnit);
        }
    };
    QList<QString> Pages;  // asset names of the pictures
    QList<Entry> Sprites;  // in the order in which they are counted

    static void Fields(auto& model, auto& field)
    {
        field("pages", model.Pages);
        field("sprites", model.Sprites);
    }
};

}  // namespace Engine
