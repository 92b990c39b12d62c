#pragma once
#include <QString>

// Packs one folder into one bundle file:
//
//     FOLDER/star.svg          a sprite "star" of the atlas that bears the bundle's name
//     FOLDER/plain/rug.svg     a picture "rug.png" by itself
//     FOLDER/spinner.gif       any other file as it is
//     FOLDER/index.json        resolutions and more, see BundleIndex
//
// The same folder always gives the same bytes. Throws an Engine::Error that says what is wrong.
void packBundle(const QString& folder, const QString& bundle);

// Writes "version.json" for the packed bundles beside them, and removes bundles that have lost their folder below
// `art`.
void writeVersionTable(const QString& art, const QString& packed);
