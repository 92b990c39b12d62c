#pragma once
#include "engine/config/config_file.h"

namespace Config {

class MapConfig : public ConfigFile {
public:
    QString mapController;  // the layout's file
    double initialZoom = 0;
    QString tileAddress;  // of vector tiles, with {z}, {x} and {y}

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
    }
};

}  // namespace Config
