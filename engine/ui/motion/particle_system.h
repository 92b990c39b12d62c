#pragma once
#include "engine/async/task.h"
#include "engine/ui/look/image.h"

#include <vector>

namespace Engine {

struct Particle {
    QPointF position;     // from the system's pivot, y upward, in its units
    QPointF velocity;     // units a second
    double lifetime = 1;  // seconds, all of it
    double remainingLifetime = 1;
    double size = 1;           // times the system's own
    double angle = 0;          // degrees, counter-clockwise
    double spin = 0;           // degrees a second
    QColor color = Qt::white;  // multiplied by the system's
};

// Many small pictures that fly and fade. Its own picture and size are those of one particle. All of them are one
// drawing, made anew each frame while any lives; a system at rest costs nothing.
//
// It lives by the main loop, not by the drawing: a burst ends in time also while it is hidden or there is no display.
// Particles move after the tweens; in a late frame hook the living ones can be read and written back.
class ParticleSystem : public Engine::Image {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool emissionEnabled MEMBER emissionEnabled FINAL)
    Q_PROPERTY(double rateOverTime MEMBER rateOverTime FINAL)  // new ones a second
    Q_PROPERTY(int burst MEMBER burst FINAL)                   // new ones at the start
    Q_PROPERTY(double duration MEMBER duration FINAL)          // seconds of emission
    Q_PROPERTY(bool looping MEMBER looping FINAL)              // emission begins again when it is over
    Q_PROPERTY(bool playOnEnable MEMBER playOnEnable FINAL)
    Q_PROPERTY(int maxParticles MEMBER maxParticles FINAL)
    Q_PROPERTY(double simulationSpeed MEMBER simulationSpeed FINAL)  // its seconds a real one
    Q_PROPERTY(double startLifetime MEMBER startLifetime FINAL)
    Q_PROPERTY(double startSpeed MEMBER startSpeed FINAL)  // units a second
    Q_PROPERTY(double direction MEMBER direction FINAL)    // degrees; 90 is upward
    Q_PROPERTY(double spread MEMBER spread FINAL)          // degrees to both sides together
    Q_PROPERTY(double variation MEMBER variation FINAL)    // of speed, size and life: 0.3 is 30 % less or more
    Q_PROPERTY(double spin MEMBER spin FINAL)              // at most, degrees a second
    Q_PROPERTY(double gravity MEMBER gravity FINAL)        // units a second, each second, downward
    Q_PROPERTY(double fading MEMBER fading FINAL)          // the part of a life in which it fades out

public:
    explicit ParticleSystem(QQuickItem* parent = nullptr);
    ~ParticleSystem() override;

    bool emissionEnabled = true;
    double rateOverTime = 0;
    int burst = 12;
    double duration = 1;
    bool looping = false;
    bool playOnEnable = false;
    int maxParticles = 200;
    double simulationSpeed = 1;
    double startLifetime = 1;
    double startSpeed = 400;
    double direction = 90;
    double spread = 360;
    double variation = 0.3;
    double spin = 180;
    double gravity = 0;
    double fading = 0.3;

    // From the beginning. What still flies goes on.
    void play();
    // No new ones; those that live end as they would.
    void stop();
    // Whether it emits or any particle lives.
    bool isAlive() const { return m_emitting || !m_particles.empty(); }
    // Done when it is no longer alive, or is destroyed. One that loops ends only by stop().
    Task<> ended();

    const std::vector<Particle>& particles() const { return m_particles; }
    void setParticles(std::vector<Particle> particles);

protected:
    void onEnabled() override;
    void onDestroyed() override;
    void buildMesh(Mesh& mesh) const override;

private:
    friend class ParticleRunner;
    void advance(double seconds);
    void emitOne();
    void tellEnd();

    std::vector<Particle> m_particles;
    std::vector<TaskSource<>> m_waiting;
    bool m_emitting = false;
    double m_time = 0;  // since play(), in its own seconds
    double m_owed = 0;  // parts of a particle that the rate has made
};

}  // namespace Engine
