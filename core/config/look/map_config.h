#pragma once
#include "engine/config/config_file.h"

namespace Core {

class MapConfig : public Engine::ConfigFile {
public:
    QString mapController;  // the layout's file
    double initialZoom = 0;
    QString tileAddress;       // of vector tiles, with {z}, {x} and {y}
    int tileMaximumZoom = 14;  // closer views come from the tiles of this one
    QString tileCredit;        // the line that their source asks for

    void Check() const override
    {
        if (mapController.isEmpty())
            report(QStringLiteral("no map controller defined!"));
    }

    static void Fields(auto& model, auto& field)
    {
        field("mapController", model.mapController);
        field("initialZoom", model.initialZoom);
        field("tileAddress", model.tileAddress);
        field("tileMaximumZoom", model.tileMaximumZoom);
        field("tileCredit", model.tileCredit);
    }
};

}  // namespace Core
