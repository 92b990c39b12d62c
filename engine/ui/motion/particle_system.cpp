/*
 * Simulates particles on the main loop and turns them into one mesh. play() and setParticles()
 * enter a system in the shared runner, which advances it each frame and drops it once it neither
 * emits nor has particles. advance() moves and removes the old particles, emits new ones, asks for
 * a redraw and finally releases those who wait in ended(). The mesh is built separately from
 * whatever particles exist then.
 */
#include "engine/ui/motion/particle_system.h"

#include "engine/async/main_loop.h"
#include "engine/ui/look/mesh.h"
#include "engine/ui/motion/timeline.h"

#include <QPointer>
#include <QRandomGenerator>
#include <QtMath>

namespace Engine {

// Moves the systems that are alive, after the tweens.
class ParticleRunner {
public:
    static ParticleRunner& instance()
    {
        static ParticleRunner* const runner = new ParticleRunner;
        return *runner;
    }
    void add(ParticleSystem* system)
    {
        // Entered twice, a system would advance twice a frame.
        if (std::find(m_alive.begin(), m_alive.end(), system) == m_alive.end())
            m_alive.emplace_back(system);
    }

private:
    ParticleRunner()
    {
        Tween::stop(nullptr);  // the tweens' step comes before this one
        MainLoop::instance().during(Phase::Tweens, [this](float frameTime) { run(double(frameTime)); });
    }
    void run(double frameTime)
    {
        // Goes through a copy, since add() may be called while a system advances and would
        // invalidate the loop. A system added then takes its first step in the next frame. The
        // guarded pointers turn null if a system is deleted meanwhile.
        const auto alive = m_alive;
        for (const QPointer<ParticleSystem>& system : alive) {
            if (system && !system->isDestroyed())
                system->advance(frameTime * std::max(0.01, system->simulationSpeed));
        }
        std::erase_if(m_alive, [](const auto& system) { return !system || !system->isAlive(); });
    }
    std::vector<QPointer<ParticleSystem>> m_alive;
};

ParticleSystem::ParticleSystem(QQuickItem* parent) : Image(parent) { setCatchesPointers(false); }
ParticleSystem::~ParticleSystem() = default;

void ParticleSystem::onEnabled()
{
    Image::onEnabled();
    if (playOnEnable)
        play();
}

void ParticleSystem::onDestroyed()
{
    Image::onDestroyed();
    // Waiters are released here even if particles still live, because the runner no longer
    // advances a destroyed system.
    tellEnd();
}

void ParticleSystem::play()
{
    m_time = 0;
    // The burst is only owed here and comes out in the next advance(); a stop() before that step
    // means it never appears.
    m_owed = burst;
    m_emitting = true;
    ParticleRunner::instance().add(this);
}

void ParticleSystem::stop() { m_emitting = false; }

Task<> ParticleSystem::ended()
{
    TaskSource<> source;
    // With nothing alive no later step would report the end, so the task is completed at once.
    if (isAlive() && !isDestroyed()) {
        m_waiting.push_back(source);
        ParticleRunner::instance().add(this);
    } else {
        source.set();
    }
    return source.task();
}

void ParticleSystem::tellEnd()
{
    // The list is emptied before anyone is told, so a waiter that calls ended() again joins a
    // fresh list and not the one being walked.
    for (const auto& source : std::exchange(m_waiting, {}))
        source.set();
}

void ParticleSystem::setParticles(std::vector<Particle> particles)
{
    m_particles = std::move(particles);
    if (!m_particles.empty())
        ParticleRunner::instance().add(this);
    update();
}

void ParticleSystem::emitOne()
{
    auto* const dice = QRandomGenerator::global();
    // With variation 0.3, a speed of 400 comes out between 280 and 520.
    const auto varied = [&](double value) { return value * (1 + variation * (2 * dice->generateDouble() - 1)); };
    // Direction 90 with spread 60 gives angles from 60 to 120 degrees.
    const double way = qDegreesToRadians(direction + spread * (dice->generateDouble() - 0.5));
    const double speed = varied(startSpeed);
    Particle particle;
    particle.velocity = QPointF(std::cos(way), std::sin(way)) * speed;
    // Kept above zero, because buildMesh() divides by the lifetime.
    particle.lifetime = particle.remainingLifetime = std::max(0.01, varied(startLifetime));
    particle.size = varied(1);
    particle.angle = spin != 0 ? dice->bounded(360.0) : 0;
    particle.spin = spin * (2 * dice->generateDouble() - 1);
    m_particles.push_back(particle);
}

void ParticleSystem::advance(double seconds)
{
    const bool hadAny = !m_particles.empty();
    // Old particles move before new ones are made, so a new one is first drawn at the pivot with
    // its full life.
    for (Particle& particle : m_particles) {
        particle.remainingLifetime -= seconds;
        particle.velocity.ry() -= gravity * seconds;
        particle.position += particle.velocity * seconds;
        particle.angle += particle.spin * seconds;
    }
    std::erase_if(m_particles, [](const Particle& particle) { return particle.remainingLifetime <= 0; });

    if (m_emitting) {
        // Only the part of the step within the duration counts: at rate 10 and duration 1, a step
        // of 0.1 from time 0.95 owes 0.5 of a particle. Fractions carry over to the next step.
        m_owed += rateOverTime * std::min(seconds, std::max(0.0, duration - m_time));
        m_time += seconds;
        // The debt is paid off even when emission is disabled or the limit is reached. Those
        // particles are lost, so there is no sudden flood afterwards.
        for (; m_owed >= 1; --m_owed) {
            if (emissionEnabled && int(m_particles.size()) < std::min(maxParticles, 16000))
                emitOne();
        }
        // Checked after emitting, so that even a duration of 0 lets the burst out. When looping,
        // the next burst is owed to the following step.
        if (m_time >= duration) {
            m_emitting = looping;
            m_time = 0;
            m_owed += looping ? burst : 0;
        }
    }
    // `hadAny` covers the step in which the last particle dies: one more redraw is needed to clear
    // it.
    if (hadAny || !m_particles.empty())
        update();
    if (!isAlive())
        tellEnd();
}

void ParticleSystem::buildMesh(Mesh& mesh) const
{
    const QRectF source = span().source;
    const QPointF pivot = transformOriginPoint();
    const QPointF half(width() / 2, height() / 2);
    for (const Particle& particle : m_particles) {
        const double left = particle.remainingLifetime / particle.lifetime;
        QColor tint = particle.color;
        // With fading 0.3, a particle with 0.15 of its life left has half its alpha. Fading 0
        // skips the division.
        tint.setAlphaF(tint.alphaF() * float(fading > 0 ? std::clamp(left / fading, 0.0, 1.0) : 1));
        const auto fill = packed(color(), tint);
        const double angle = qDegreesToRadians(particle.angle);
        // The axes of the turned picture. On the item y grows downward, so the sine is negated
        // here to turn counter-clockwise: at 90 degrees the picture's right side points up. The
        // position's y is flipped below for the same reason.
        const QPointF across = QPointF(std::cos(angle), -std::sin(angle)) * half.x() * particle.size;
        const QPointF down = QPointF(std::sin(angle), std::cos(angle)) * half.y() * particle.size;
        const QPointF middle = pivot + QPointF(particle.position.x(), -particle.position.y());
        const auto corner = [&](double x, double y) {
            const QPointF at = middle + across * x + down * y;
            Vertex vertex;
            vertex.x = float(at.x());
            vertex.y = float(at.y());
            vertex.u = float(source.x() + source.width() * (x + 1) / 2);
            vertex.v = float(source.y() + source.height() * (y + 1) / 2);
            vertex.fill = fill;
            return vertex;
        };
        // The same corner order as in addRounded(): top left, top right, bottom left, bottom
        // right.
        mesh.addQuad({corner(-1, -1), corner(1, -1), corner(-1, 1), corner(1, 1)});
    }
}

}  // namespace Engine
