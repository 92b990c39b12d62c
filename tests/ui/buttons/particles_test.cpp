/*
 * Checks how long a particle burst lasts and how bursts move and end. One test is a plain
 * calculation over emitter settings. The other starts burst after burst through the controller,
 * measures the particles on screen frame by frame, then lets time pass until the returned task is
 * done and the burst has left the scene.
 */
#include "engine/config/configs.h"
#include "tests/ui/buttons/widget_test.h"
#include "ui/particles/particle_burst.h"
#include "ui/particles/ui_particle_controller.h"
#include "ui/text/text_sprites.h"

using Core::Particles::ParticleType;
using UI::Particles::UIParticleController;
using UI::DynamicParticle;
using UI::StaticParticle;
using Burst = UI::Particle;

namespace {

TEST(BurstTime, FollowsFromWhatTheSystemEmits)
{
    // The fifth number of a row is the expected result and the sixth the cap on particles. Rows
    // one and four differ in lifetime alone: 3 gives 0.01 seconds, 1 gives 0.
    const struct {
        double lifetime, duration, rate, speed, seconds;
        int maximum;
    } cases[] = {
        {3, 1, 10, 5, 0.01, 50}, {8, 5, 0.5, 15, 2, 200}, {100, 100, 1, 5, 10, 200},
        {1, 1, 10, 5, 0, 50},    {3, 9, 1, 1, 1, 2},
    };
    for (const auto& c : cases) {
        Engine::ParticleSystem system;
        system.startLifetime = c.lifetime;
        system.duration = c.duration;
        system.rateOverTime = c.rate;
        system.simulationSpeed = c.speed;
        system.maxParticles = c.maximum;
        EXPECT_DOUBLE_EQ(Burst::LastingTime(system), c.seconds) << c.lifetime;
    }
}

class ParticlesTest : public WidgetTest {
protected:
    ParticlesTest() { UI::TextSprites::Load(); }
    static std::size_t bursts() { return Engine::Scene::instance().findAll<Burst>().size(); }
};

TEST_F(ParticlesTest, EveryBurstEndsAndWhatIsCollectedFliesToItsAmount)
{
    const UIParticleController controller(Engine::Configs::Default());
    for (int i = 0; i <= int(ParticleType::InfluenceCollectedDynamic); ++i) {
        const auto type = ParticleType(i);
        const QPointF begin(300, -900);
        const QPointF end = controller.Positions.at(type)->screenPosition();
        // Relies on the order of the enum: from CashCollectedDynamic up to the last type of the
        // loop, the types need a target as well as a start.
        const bool flies = type >= ParticleType::CashCollectedDynamic;
        const Engine::Task<> burst = controller.ExecuteParticle(
            type, flies ? std::make_shared<DynamicParticle>(begin, end) : std::make_shared<StaticParticle>(begin));
        // Long enough for each particle to set out, whatever its life.
        double farthest = 0;
        for (int frames = 0; frames < 48; ++frames) {
            frame();
            // This takes whatever system the scene holds, so the previous round must have left
            // none behind; the check for zero bursts below covers that.
            const auto* const system = Engine::Scene::instance().find<Engine::ParticleSystem>();
            ASSERT_TRUE(system);
            for (const Engine::Particle& particle : system->particles()) {
                const QPointF place = system->toScreen(particle.position);
                farthest = std::max(farthest, QLineF(begin, place).length());
                if (flies) {
                    // The ways to both ends add up to the direct distance only on the straight
                    // line between them. With ends 100 apart, a particle 10 beside the middle
                    // gives about 102 and fails.
                    const double way = QLineF(begin, place).length() + QLineF(place, end).length();
                    EXPECT_NEAR(way, QLineF(begin, end).length(), 1) << i;
                }
            }
        }
        EXPECT_GT(farthest, 1) << i;
        EXPECT_FALSE(burst.isDone());
        pass(3);
        EXPECT_TRUE(burst.isDone());
        EXPECT_EQ(bursts(), 0u);
    }
    // A refused type still returns a task that is already done, so a caller waiting for it is not
    // held up.
    TestSupport::expectLog(QStringLiteral("No config supplied for type: CoinsCollectedDynamic"));
    EXPECT_TRUE(controller.ExecuteParticle(ParticleType::CoinsCollectedDynamic, nullptr).isDone());
    TestSupport::expectLog(QStringLiteral("No particles with specified type: 77"));
    EXPECT_TRUE(controller.ExecuteParticle(ParticleType(77), std::make_shared<StaticParticle>()).isDone());
}

}  // namespace
