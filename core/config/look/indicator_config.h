/*
 * Stores indicators as a list of type and template pairs; Gifs turns that list into a map when
 * asked, and Check looks over the list itself, where repeated types are still visible.
 */
#pragma once
#include "core/config/interface_names.h"
#include "engine/config/config_file.h"

#include <QList>
#include <QMap>

namespace Core {

// What turns while something loads.
class IndicatorConfig : public Engine::ConfigFile {
public:
    struct Indicator {
        LoadingIndicatorType Type = LoadingIndicatorType::Default;
        QString GifTemplate;  // the layout's file
        static void Fields(auto& model, auto& field)
        {
            field.text("Type", model.Type);
            field("GifTemplate", model.GifTemplate);
        }
    };
    QList<Indicator> gifs;

    QMap<LoadingIndicatorType, QString> Gifs() const;
    void Check() const override;

    static void Fields(auto& model, auto& field) { field("gifs", model.gifs); }
};

}  // namespace Core
