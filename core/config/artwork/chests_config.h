#pragma once
#include "core/assets/asset_types.h"
#include "engine/config/config_file.h"

namespace Core {

// The chest that stands on the map.
class ChestsConfig : public Engine::ConfigFile {
public:
    QString Chest;  // the marker layout's file; its name without extension names the pool of such markers
    AssetType ClosedTexture;
    AssetType OpenedTexture;

    void Check() const override {}

    static void Fields(auto& model, auto& field)
    {
        field("Chest", model.Chest);
        field("ClosedTexture", model.ClosedTexture);
        field("OpenedTexture", model.OpenedTexture);
    }
};

}  // namespace Core
