// Packs artwork into bundles when the project is built.
//
//     pack_bundles bundle FOLDER BUNDLE     one folder into one bundle
//     pack_bundles table ART PACKED         the table of versions beside the packed bundles
#include "tools/pack_bundles/bundle_packer.h"

#include <QGuiApplication>

#include <cstdio>
#include <exception>

int main(int argc, char** argv)
{
    qputenv("QT_QPA_PLATFORM", "offscreen");
    const QGuiApplication application(argc, argv);
    const QStringList words = QGuiApplication::arguments().mid(1);
    try {
        if (words.size() == 3 && words[0] == QLatin1String("bundle")) {
            packBundle(words[1], words[2]);
            return 0;
        }
        if (words.size() == 3 && words[0] == QLatin1String("table")) {
            writeVersionTable(words[1], words[2]);
            return 0;
        }
        std::fprintf(stderr, "Usage: pack_bundles bundle FOLDER BUNDLE | table ART PACKED\n");
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
    }
    return 1;
}
