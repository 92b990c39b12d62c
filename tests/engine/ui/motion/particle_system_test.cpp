/*
 * Runs a particle system in the shared scene frame by frame and checks how many particles live,
 * when a run ends and whether changed particles are taken back. The fixture adds the system before
 * each test and clears the scene afterwards, so nothing is carried from one test to the next. An
 * audio source in the same scene is checked for the playing state that it reports.
 */
#include "engine/object/scene.h"
#include "engine/ui/motion/particle_system.h"
#include "engine/ui/sound/audio_source.h"
#include "tests/support/loop.h"

using namespace Engine;

namespace {

class ParticleTest : public TestSupport::LoopTest {
protected:
    ParticleTest() : system(Scene::instance().add(new ParticleSystem, nullptr)) {}
    ~ParticleTest() override { Scene::instance().clear(); }
    // Counts frames as sixtieths of a second. The bound of 6000 frames, or 100 seconds, keeps an
    // end that does not come from hanging the test.
    double secondsUntil(const Task<>& end)
    {
        int frames = 0;
        for (; !end.isDone() && frames < 6000; ++frames)
            frame();
        return frames / 60.0;
    }
    ParticleSystem* system;
};

TEST_F(ParticleTest, ABurstEndsInTimeWhateverHappensToIt)
{
    // Without variation all particles live exactly two seconds. That is longer than the duration
    // of one, so the end waits for the last particle.
    system->variation = 0;
    system->startLifetime = 2;
    system->duration = 1;
    system->play();
    frame();
    EXPECT_EQ(system->particles().size(), 12U);
    system->setActive(false);
    EXPECT_NEAR(secondsUntil(system->ended()), 2, 0.05) << "also while nobody sees it";

    system->burst = 0;
    system->rateOverTime = 20;
    system->simulationSpeed = 4;
    system->maxParticles = 15;
    system->play();
    // At four times the speed this counts as one second, in which a rate of 20 would make 20
    // particles, but the maximum holds them at 15. The last ones then need 2 / 4 = 0.5 seconds to
    // go.
    pass(0.25);
    EXPECT_EQ(system->particles().size(), 15U);
    EXPECT_NEAR(secondsUntil(system->ended()), 0.5, 0.1);
    EXPECT_TRUE(system->ended().isDone());

    system->looping = true;
    system->play();
    // Taken while the system still exists. A looping run has no end of its own, so only destroying
    // the system completes this task.
    const Task<> end = system->ended();
    pass(2);
    EXPECT_FALSE(end.isDone());
    system->destroy();
    frame();
    EXPECT_TRUE(end.isDone());
}

TEST_F(ParticleTest, LivingParticlesCanBeSteered)
{
    system->startSpeed = 0;
    system->play();
    frame();
    // This is a copy: changes to it, and its new length, reach the system only through
    // setParticles().
    std::vector<Particle> particles = system->particles();
    for (Particle& particle : particles)
        particle.position = QPointF(100, 50);
    particles.resize(5);
    system->setParticles(particles);
    frame();
    EXPECT_EQ(system->particles().size(), 5U);
    EXPECT_EQ(system->particles().front().position, QPointF(100, 50));
}

TEST_F(ParticleTest, WithoutASoundDeviceAllElseGoesOn)
{
    auto* const source = Scene::instance().add(new AudioSource, nullptr);
    source->setLoop(true);
    source->play();
    EXPECT_FALSE(source->isPlaying()) << "there is no clip";
    source->play(QUrl(QStringLiteral("qrc:/none.wav")));
    EXPECT_TRUE(source->isPlaying());
    // A new clip stops what is playing, even when it loops.
    source->setClip(QUrl(QStringLiteral("qrc:/other.wav")));
    EXPECT_FALSE(source->isPlaying());
}

}  // namespace
