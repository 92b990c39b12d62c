#pragma once
#include "engine/config/config_file.h"

#include <QList>

namespace Core {

// The layouts of personalised offers that the program can show.
class PersonalizedOffersConfig : public Engine::ConfigFile {
public:
    struct Blueprint {
        QString OfferId;   // the backend's code for this kind of offer
        QString Template;  // the layout's file
        static void Fields(auto& model, auto& field)
        {
            field("OfferId", model.OfferId);
            field("Template", model.Template);
        }
    };
    QList<Blueprint> blueprints;

    void Check() const override {}

    static void Fields(auto& model, auto& field) { field("blueprints", model.blueprints); }
};

}  // namespace Core
