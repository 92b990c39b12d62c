#pragma once
#include "core/config/interface_names.h"
#include "engine/config/config_file.h"

#include <QList>
#include <QMap>

namespace Core {

struct ParticleTemplate {
    Particles::ParticleType Type = Particles::ParticleType::CashClickedStationary;
    QString Template;  // the layout's file
    static void Fields(auto& model, auto& field)
    {
        field.text("Type", model.Type);
        field("Template", model.Template);
    }
};

// The bursts of cash, coins and influence, and what they are drawn on.
class ParticlesConfig : public Engine::ConfigFile {
public:
    QList<ParticleTemplate> particles;
    QString screenCanvas;  // the layout's file

    QMap<Particles::ParticleType, QString> ParticleTemplates() const;
    QString Canvas() const { return screenCanvas; }
    void Check() const override;

    static void Fields(auto& model, auto& field)
    {
        field("particles", model.particles);
        field("screenCanvas", model.screenCanvas);
    }
};

}  // namespace Core
