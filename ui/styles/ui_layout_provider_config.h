/*
 * Holds the list that leads from a layout's ID to the file of its config, which
 * UILayoutProvider::find() follows.
 */
#pragma once
#include "core/config/look/style_ids.h"
#include "engine/config/config_file.h"

#include <QList>
#include <QMap>

namespace UI {

struct UILayoutReference {
    Core::UILayoutID ID = Core::UILayoutID::Light;
    QString Config;  // the file of its UILayoutConfig
    static void Fields(auto& model, auto& field)
    {
        field.text("ID", model.ID);
        field("Config", model.Config);
    }
};

// The layouts that there are.
class UILayoutProviderConfig : public Engine::ConfigFile {
public:
    QList<UILayoutReference> layouts;

    // Builds a new map at each call. insert() replaces, so of two entries with one ID the last
    // counts, whereas in a UILayoutConfig the first does.
    QMap<Core::UILayoutID, UILayoutReference> Layouts() const
    {
        QMap<Core::UILayoutID, UILayoutReference> byId;
        for (const UILayoutReference& layout : layouts)
            byId.insert(layout.ID, layout);
        return byId;
    }
    void Check() const override;

    static void Fields(auto& model, auto& field) { field("layouts", model.layouts); }
};

}  // namespace UI
