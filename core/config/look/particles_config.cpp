/*
 * Builds the lookup of particle templates by type and checks the list behind it for gaps, repeats
 * and empty templates.
 */
#include "core/config/look/particles_config.h"

#include "engine/text/enum_names.h"

namespace Core {

using Particles::ParticleType;

QMap<ParticleType, QString> ParticlesConfig::ParticleTemplates() const
{
    QMap<ParticleType, QString> byType;
    // A later entry of the same type replaces an earlier one.
    for (const ParticleTemplate& particle : particles)
        byType.insert(particle.Type, particle.Template);
    return byType;
}

void ParticlesConfig::Check() const
{
    if (particles.isEmpty())
        return report(QStringLiteral("no particles defined in config!"));
    QStringList types;
    // One flag serves the whole list, so several empty templates give a single report.
    bool isComplete = true;
    for (const ParticleTemplate& particle : particles) {
        types += Engine::enumName(particle.Type);
        isComplete = isComplete && !particle.Template.isEmpty();
    }
    if (!isComplete)
        report(QStringLiteral("Config contains null references"));
    reportDuplicates(types);
    // Counts from 0 to 5, which holds while the ParticleType numbers have no gaps and
    // InfluenceCollectedDynamic stays the last.
    for (int i = 0; i <= int(ParticleType::InfluenceCollectedDynamic); ++i) {
        const QString type = Engine::enumName(ParticleType(i));
        if (!types.contains(type))
            report(QStringLiteral("Missed particles with identifier: %1").arg(type));
    }
}

}  // namespace Core
